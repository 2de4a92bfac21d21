import { TT } from '../tiles'
import type { MapDefinition } from './definition'
import { area, landmark, portal, spot, wild } from './rows'

/** The grounds of the great pagoda in blowing sand: pilgrims burn incense below it, and something stirs inside. */
// biome-ignore format: a plan
export const dayanta: MapDefinition = {
  id: 'dayanta', name: '大雁塔', w: 44, h: 38,
  theme: 'city', bgm: 'dayanta',
  ground: TT.SHA, edge: TT.WALL, tint: 'temple',
  weather: { sand: 0.7, embers: 0.22 },
  spawn: { x: 22, y: 34 },

  roads: [
    area(20,  2,  4, 34),
    area( 4, 20, 36,  2),
  ],
  landmarks: [
    landmark(19,  4, 'pagoda', '大雁塔'),
    landmark( 6, 14, 'tower',  '镇妖塔'),
    landmark(19, 20, 'pailou', '塔院'),
  ],

  deco: { tree: 18, rock: 16, bush: 38, flower: 34, lamp: 16, lion: 2, banner: 4, incense: 4 },
  decoExplicit: {
    sutra: [ // in pairs along the pilgrims' way
      spot(17, 24), spot(17, 28),
      spot(26, 24), spot(26, 28),
    ],
  },
  bannerColor: '#C8A24A', bannerCh: '佛',

  portals: [
    portal(20, 37, area(18, 36, 5, 2), 'changan', 38, 33, '长安城'),
    portal(42, 20, area(41, 18, 3, 4), 'kunlun',   2, 20, '昆仑虚'),
  ],
  boss: { x: 22, y: 16, id: 'shouta' },
  encounter: 0.052,
  monsters: [
    wild('taling',   28, 54, 58),
    wild('jingfan',  26, 54, 59),
    wild('luohan',   24, 55, 60),
    wild('yecha',    12, 54, 58),
    wild('guijiang', 10, 54, 60),
  ],
}
