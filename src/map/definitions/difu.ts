import { TT } from '../tiles'
import type { MapDefinition } from './definition'
import { area, landmark, portal, wild } from './rows'

/** The realm of the dead. Whoever comes down the long way passes the judge's hall and the bridge of forgetting. */
// biome-ignore format: a plan
export const difu: MapDefinition = {
  id: 'difu', name: '地府', w: 44, h: 42,
  theme: 'mountain', bgm: 'difu',
  ground: TT.BONE, edge: TT.WALL, tint: 'ghost',
  weather: { ghostfire: 0.55, fog: 0.4 },
  spawn: { x: 6, y: 20 },

  paths: [
    area(4, 2, 6, 34),
  ],
  landmarks: [
    landmark(15, 12, 'dragonPalace', '阎罗殿'),
    landmark(10, 30, 'bridge'),
  ],

  deco: { rock: 30, bush: 24, flowerRed: 30, soulLamp: 24, tombstone: 10 },

  portals: [
    portal(6,  1, area(4,  0, 5, 3), 'guojing',  22,  2, '西岭古道'),
    portal(1, 20, area(0, 18, 3, 4), 'tiangong',  3, 20, '天宫'),
  ],
  boss: { x: 30, y: 34, id: 'yanluowang' },
  encounter: 0.062,
  monsters: [
    wild('guijiang', 30, 34, 40),
    wild('niutou',   26, 34, 40),
    wild('mamian',   24, 34, 41),
    wild('xunyou',   10, 37, 44),
    wild('moqilin',  10, 35, 42),
  ],
}
