import { TT } from '../tiles'
import type { MapDefinition } from './definition'
import { area, landmark, portal, spot, wild } from './rows'

/** The snowbound mountain of the gods, with the queen mother's palace and the fair that gathers below it. */
// biome-ignore format: a plan
export const kunlun: MapDefinition = {
  id: 'kunlun', name: '昆仑虚', w: 42, h: 40,
  theme: 'mountain', bgm: 'kunlun',
  ground: TT.SILVER, edge: TT.WALL, tint: 'heaven',
  weather: { snow: 0.85, cloud: 0.35 },
  spawn: { x: 4, y: 20 },

  paths: [
    area( 0, 19, 42,  3), // across the mountain
    area(19,  8,  4, 26), // up to the beast's lair
  ],
  water: [
    area(28,  5,  9,  6), // the jade lake
  ],
  landmarks: [
    landmark( 6,  4, 'palace',   '瑶池宫'),
    landmark(30, 26, 'pavilion', '雪亭'),
    landmark(16, 33, 'statue',   '石鹤'),
  ],

  deco: { tree: 26, rock: 44, bush: 14, flower: 34, lamp: 8, pearl: 10, crane: 6, incense: 4 },
  decoExplicit: {
    stall: [spot(14, 21, 0), spot(24, 21, 1)], // the fair
  },
  treeKinds: ['pine', 'plain', 'pine', 'pine'],

  portals: [
    portal( 1, 20, area( 0, 18, 3, 4), 'dayanta', 41, 20, '大雁塔'),
    portal(40, 20, area(39, 19, 3, 4), 'guixu',    2, 21, '归墟'),
  ],
  boss: { x: 20, y: 6, id: 'qiongqi' },
  encounter: 0.058,
  monsters: [
    wild('xuemei',      28, 57, 63),
    wild('bingyanshou', 26, 59, 64),
    wild('yunhe',       24, 61, 66),
    wild('qinyuan',     10, 62, 66),
  ],
}
