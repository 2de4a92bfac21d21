import { TT } from '../tiles'
import type { MapDefinition } from './definition'
import { area, house, landmark, portal, spot } from './rows'

/** The capital: palace in the north-west, arena in the south-east, and between them two avenues with the best shops. */
// biome-ignore format: a plan
export const changan: MapDefinition = {
  id: 'changan', name: '长安城', w: 44, h: 38,
  theme: 'city', bgm: 'changan', safeCity: true,
  ground: TT.XUAN, edge: TT.WALL, tint: 'tang', arch: 'tang',
  weather: { petals: 0.3, mist: 0.5 },
  spawn: { x: 6, y: 18 },

  roads: [
    area( 2, 18, 40,  2), // from the ferry to the east wall
    area(21,  2,  2, 34), // the avenue of the red bird
  ],
  buildings: [
    house(10, 13, 6, 4, 'shop',   '长安药铺'),
    house(28,  8, 6, 4, 'shop',   '神兵铺'),
    house( 8, 25, 6, 4, 'shop',   '锦绣阁'),
    house(28, 25, 6, 4, 'inn',    '悦来客栈'),
    house(34, 14, 5, 4, 'home',   '王府'),
    house( 4, 14, 5, 4, 'temple', '观星台'),
    house(24,  8, 4, 3, 'home'),
    house(24, 31, 5, 4, 'home'),
    house(13, 31, 4, 3, 'home'),
  ],
  landmarks: [
    landmark( 8,  4, 'palace', '皇宫'),
    landmark(31, 33, 'arena'),
    landmark(39, 24, 'pagoda', '大雁塔'),
    landmark(20, 15, 'pailou', '朱雀'),
  ],
  gate: { x: 19, y: 36, sign: '长安' },

  deco: { bush: 66, flower: 56, lamp: 22, well: 2, lion: 2, huaBiao: 4, banner: 3 },
  decoExplicit: {
    stall: [spot(17, 13, 0), spot(25, 13, 1)], // the market, on both sides of the avenue
  },
  bannerColor: '#C8352B', bannerCh: '唐',

  portals: [
    portal( 2, 18, area( 0, 17, 4, 3), 'jianye',  36, 17, '临江城'),
    portal(39, 33, area(37, 32, 5, 3), 'dayanta', 20, 36, '大雁塔'), // inside the wall, beyond the arena
  ],
  encounter: 0,
  monsters: [],
}
