import { TT } from '../tiles'
import type { MapDefinition } from './definition'
import { area, landmark, portal, wild } from './rows'

/** The mountain of the monkeys, thick with peach trees. Their cave lies in the south, their king waits on the summit. */
// biome-ignore format: a plan
export const huaguo: MapDefinition = {
  id: 'huaguo', name: '花果山', w: 40, h: 46,
  theme: 'mountain', bgm: 'huaguo',
  ground: TT.GRASS, edge: TT.WATER, tint: 'forest',
  weather: { petals: 0.5, fireflies: 0.38 },
  spawn: { x: 3, y: 22 },

  paths: [
    area( 0, 21, 14,  3), // in from the west
    area(11,  6,  3, 34), // up and down the slope
  ],
  water: [
    area(26, 34, 10,  8),
    area( 4,  6,  8,  6),
  ],
  sand: [
    area( 0, 20,  5,  5),
  ],
  landmarks: [
    landmark(16, 30, 'cave'),
  ],

  deco: { tree: 80, rock: 58, bush: 56, flower: 42 },
  treeKinds: ['peach', 'pine', 'peach', 'willow'],

  portals: [
    portal(1, 20, area(0, 19, 4, 3), 'guojing',  43, 20, '西岭古道'),
    portal(1, 25, area(0, 24, 4, 3), 'tiangong', 22, 36, '天宫'),
  ],
  boss: { x: 20, y: 5, id: 'meihouwang' },
  encounter: 0.058,
  monsters: [
    wild('houjing',  30, 19, 26),
    wild('shiguai',  26, 21, 27),
    wild('hudie',    24, 22, 28),
    wild('huayao',   10, 19, 25),
    wild('fengling', 10, 24, 28),
    wild('shimao',    5, 21, 27),
  ],
}
