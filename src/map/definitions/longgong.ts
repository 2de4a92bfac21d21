import { TT } from '../tiles'
import type { MapDefinition } from './definition'
import { area, landmark, portal, wild } from './rows'

/** The dragon king's court on the sea bed, among corals and pearls: one broad way leads down past his hall. */
// biome-ignore format: a plan
export const longgong: MapDefinition = {
  id: 'longgong', name: '龙宫', w: 42, h: 40,
  theme: 'field', bgm: 'longgong',
  ground: TT.CORAL, edge: TT.WATER, tint: 'sea',
  weather: { bubbles: 0.85, fog: 0.4 },
  spawn: { x: 21, y: 6 },

  paths: [
    area(18,  2, 6, 30),
  ],
  water: [
    area( 4,  4, 8,  6),
    area(30, 30, 8,  6),
  ],
  landmarks: [
    landmark(5, 11, 'dragonPalace', '龙王殿'),
  ],

  deco: { rock: 18, bush: 36, flower: 28, lamp: 10, well: 1, lion: 2, coral: 22, pearl: 16, huaBiao: 4 },

  portals: [
    portal(21, 1, area(19, 0, 5, 4), 'donghai', 20, 37, '碧波湾'),
  ],
  boss: { x: 28, y: 32, id: 'longwang' },
  encounter: 0.06,
  monsters: [
    wild('jiaolong',  30, 27, 34),
    wild('furong',    26, 28, 35),
    wild('jinchan',   24, 27, 34),
    wild('bishui',    10, 28, 36),
    wild('yecha',     10, 30, 36),
    wild('xuanjia',    4, 33, 36),
    wild('fenghuang',  4, 30, 36),
  ],
}
