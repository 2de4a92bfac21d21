import { TT } from '../tiles'
import type { MapDefinition } from './definition'
import { area, landmark, portal, wild } from './rows'

/** A bay with wide beaches. The way from the town runs down to the water and, for those who dare, on below it. */
// biome-ignore format: a plan
export const donghai: MapDefinition = {
  id: 'donghai', name: '碧波湾', w: 40, h: 40,
  theme: 'field', bgm: 'donghai',
  ground: TT.SAND, edge: TT.WATER, tint: 'sea',
  weather: { mist: 0.5, spray: 0.55 },
  spawn: { x: 20, y: 4 },

  paths: [
    area(18,  2,  5, 34), // from the town to the sea
    area(28, 18, 12,  5), // to the old road in the east
  ],
  water: [
    area(26, 22,  9,  8), // the lagoon
    area( 5, 28,  7,  6), // the fishermen's cove
  ],
  sand: [
    area(14,  8, 12, 10),
    area(24, 18, 14, 14),
  ],
  landmarks: [
    landmark(6, 8, 'lighthouse'),
  ],

  deco: { tree: 26, rock: 22, bush: 60, flower: 60, boat: 2, coral: 10, pearl: 8 },
  treeKinds: ['palm', 'palm', 'willow', 'pine'],

  portals: [
    portal(20,  1, area(18,  0, 5, 4), 'jianye',   20, 32, '临江城'),
    portal(38, 20, area(36, 18, 4, 5), 'guojing',   2, 20, '西岭古道'),
    portal(20, 38, area(18, 35, 5, 4), 'longgong', 21,  2, '龙宫'),
  ],
  encounter: 0.055,
  monsters: [
    wild('haiturtle',   30, 2,  8),
    wild('juwa',        26, 3,  9),
    wild('haimaochong', 24, 4, 10),
    wild('paopao',      10, 2,  3),
    wild('huoling',     10, 6, 11),
    wild('shuijing',    10, 7, 12),
  ],
}
