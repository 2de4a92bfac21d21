import { TT } from '../tiles'
import type { MapDefinition } from './definition'
import { area, landmark, portal, wild } from './rows'

/** Where all waters end: wrecks and tombstones on a floor of bones, and the nine-headed snake in the last corner. */
// biome-ignore format: a plan
export const guixu: MapDefinition = {
  id: 'guixu', name: '归墟', w: 44, h: 42,
  theme: 'field', bgm: 'guixu',
  ground: TT.BONE, edge: TT.WATER, tint: 'ghost',
  weather: { fog: 0.55, bubbles: 0.45, ghostfire: 0.25 },
  spawn: { x: 4, y: 21 },

  paths: [
    area( 0, 20, 44,  3),
    area(32, 10,  4, 26), // from the abyss to the snake
  ],
  water: [
    area( 6,  6,  8,  6),
    area(12, 32, 10,  7),
  ],
  landmarks: [
    landmark(30,  4, 'cave',   '沉渊海眼'),
    landmark( 8, 26, 'statue', '归墟碑'),
  ],

  deco: { rock: 52, bush: 10, coral: 20, pearl: 14, boat: 3, soulLamp: 12, tombstone: 6 },

  portals: [
    portal(1, 21, area(0, 19, 3, 4), 'kunlun', 39, 20, '昆仑虚'),
  ],
  boss: { x: 33, y: 34, id: 'xiangliu' },
  encounter: 0.06,
  monsters: [
    wild('shenyao', 28, 62, 67),
    wild('jiaoren', 26, 63, 68),
    wild('yuanmo',  24, 66, 70),
    wild('kunchu',  10, 67, 70),
  ],
}
