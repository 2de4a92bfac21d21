import { TT } from '../tiles'
import type { MapDefinition } from './definition'
import { area, landmark, portal, spot, wild } from './rows'

/** The palace in the clouds: a golden cross of ways, the throne hall at its head and a general before it. */
// biome-ignore format: a plan
export const tiangong: MapDefinition = {
  id: 'tiangong', name: '天宫', w: 44, h: 38,
  theme: 'city', bgm: 'tiangong',
  ground: TT.JADE, edge: TT.WALL, tint: 'heaven',
  weather: { cloud: 0.5 },
  spawn: { x: 22, y: 34 },

  roads: [
    area(20,  2,  4, 34),
    area( 4, 20, 36,  2),
  ],
  landmarks: [
    landmark(17,  6, 'palace',   '凌霄宝殿'),
    landmark( 6, 14, 'tower',    '望天台'),
    landmark(36, 14, 'statue',   '天兵'),
    landmark( 8, 26, 'pavilion', '仙阁'),
  ],

  deco: { tree: 36, rock: 16, bush: 28, flower: 60, lamp: 20, pearl: 16, crane: 8, incense: 6 },
  decoExplicit: {
    cloudrail: [ // in pairs along the way to the throne
      spot(17, 14), spot(17, 22), spot(17, 28),
      spot(24, 14), spot(24, 22), spot(24, 28),
    ],
  },
  treeKinds: ['pine', 'plain', 'pine', 'willow'],

  portals: [
    portal( 2, 20, area( 0, 18, 3, 4), 'difu',     1, 21, '地府'),
    portal(22, 37, area(20, 36, 5, 2), 'huaguo',   2, 25, '花果山'),
    portal(42, 20, area(41, 18, 3, 4), 'yuegong',  2, 20, '月宫'),
  ],
  boss: { x: 22, y: 16, id: 'erlang' },
  encounter: 0.05,
  monsters: [
    wild('tianbing',  30, 42, 47),
    wild('tianjiang', 26, 44, 50),
    wild('qingluan',  24, 42, 48),
    wild('huoqilin',  10, 44, 50),
  ],
}
