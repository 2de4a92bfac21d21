import { TT } from '../tiles'
import type { MapDefinition } from './definition'
import { area, landmark, portal, spot, wild } from './rows'

/** The cold palace on the moon, under osmanthus trees and steady snow. The hare's mortars stand where it left them. */
// biome-ignore format: a plan
export const yuegong: MapDefinition = {
  id: 'yuegong', name: '月宫', w: 40, h: 38,
  theme: 'city', bgm: 'yuegong',
  ground: TT.SILVER, edge: TT.WALL, tint: 'moon',
  weather: { snow: 1 },
  spawn: { x: 20, y: 34 },

  roads: [
    area(18,  2,  4, 34),
    area( 4, 20, 32,  2),
  ],
  water: [
    area( 8, 25,  5,  4),
  ],
  landmarks: [
    landmark(16,  6, 'palace',   '广寒宫'),
    landmark( 7, 14, 'pavilion', '赏月亭'),
    landmark(30, 14, 'cave',     '桂花洞'),
  ],

  deco: { tree: 30, flower: 52, lamp: 18, pearl: 18 },
  decoExplicit: {
    mortar: [spot(13, 22), spot(25, 9)],
  },
  treeKinds: ['osmanthus', 'osmanthus', 'willow', 'pine'],

  portals: [
    portal(1, 20, area(0, 18, 3, 4), 'tiangong', 41, 20, '天宫'),
  ],
  boss: { x: 20, y: 16, id: 'change' },
  encounter: 0.05,
  monsters: [
    wild('yutu',     30, 48, 53),
    wild('xianhe',   26, 48, 54),
    wild('taotie',   24, 48, 55),
    wild('caiyi',    10, 48, 55),
    wild('lingming', 10, 48, 54),
  ],
}
