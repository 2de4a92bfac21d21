import { TT } from '../tiles'
import type { MapDefinition } from './definition'
import { area, landmark, portal, spot, wild } from './rows'

/** Borderland: the old road west between lakes, fields and wolves. In the north begins the way of the dead. */
// biome-ignore format: a plan
export const guojing: MapDefinition = {
  id: 'guojing', name: '西岭古道', w: 46, h: 44,
  theme: 'field', bgm: 'guojing',
  ground: TT.GRASS, edge: TT.WATER, tint: 'plain',
  weather: { fireflies: 0.5, petals: 0.1 },
  spawn: { x: 4, y: 20 },

  paths: [
    area( 0, 19, 46,  3), // the old road
    area(12,  4,  4, 36), // the farmers' way
  ],
  water: [
    area(20,  6, 10,  7),
    area( 6, 32, 12,  6),
    area(34, 30,  9,  8),
  ],
  sand: [ // where the road leaves the map
    area( 0, 16,  6,  9),
    area(40, 18,  6,  9),
  ],
  landmarks: [
    landmark(22, 40, 'statue', '西岭界'), // the border stone
  ],

  deco: {
    tree: 54, rock: 40, bush: 62, flower: 56, reed: 16, wheat: 14, windmill: 2,
    mooring: 4, netrack: 3, creel: 4,
  },
  decoExplicit: {
    stall: [spot(8, 16, 1), spot(16, 24, 0)], // pedlars by the road
  },

  portals: [
    portal( 1, 20, area( 0, 18, 4, 5), 'donghai', 37, 20, '碧波湾'),
    portal(44, 20, area(42, 18, 4, 5), 'huaguo',   2, 20, '花果山'),
    portal(22,  1, area(20,  0, 5, 3), 'difu',     6,  2, '地府'),
  ],
  encounter: 0.052,
  monsters: [
    wild('yezhu',     28, 10, 15),
    wild('hualaohu',  26, 13, 18),
    wild('huilang',   24, 15, 20),
    wild('leique',    12, 11, 16),
    wild('xuelang',   10, 17, 20),
    wild('bingcan',    5, 14, 20),
    wild('shimao',     5, 16, 20),
    wild('zhizhujing', 4, 15, 20),
    wild('sheyao',     5, 16, 20),
    wild('jiangshi',   4, 17, 20),
  ],
}
