import { TT } from '../tiles'
import type { MapDefinition } from './definition'
import { area, house, landmark, portal } from './rows'

/** A rainy town on the river, where every journey begins. Shops line the market street, the gate looks to the sea. */
// biome-ignore format: a plan
export const jianye: MapDefinition = {
  id: 'jianye', name: '临江城', w: 40, h: 34,
  theme: 'city', bgm: 'city', safeCity: true,
  ground: TT.QING, edge: TT.WALL, tint: 'jiang', arch: 'jiangnan',
  weather: { rain: 0.7, petals: 0.12, splash: 0.3 },
  spawn: { x: 17, y: 20 },

  roads: [
    area( 2, 16, 36,  2), // the market street, with the lamps
    area(19,  2,  2, 29), // down to the gate
  ],
  water: [
    area(31, 24,  7,  7), // the harbour, where the boats lie
  ],
  buildings: [
    house( 5,  6, 5, 4, 'inn',    '客栈'),
    house(25,  6, 5, 4, 'shop',   '药铺'),
    house(25, 22, 6, 4, 'shop',   '铁匠铺'),
    house( 5, 22, 6, 4, 'shop',   '布庄'),
    house(24, 27, 5, 4, 'temple', '临江府'),
    house(13, 11, 4, 3, 'home'),
    house(13, 26, 4, 3, 'home'),
    house(31,  6, 4, 3, 'home'),
    house( 6, 28, 4, 3, 'home'),
    house(28, 17, 4, 3, 'home'),
  ],
  landmarks: [
    landmark(15,  3, 'tower',  '钟鼓楼'),
    landmark(18, 29, 'pailou', '临江'),
  ],
  gate: { x: 18, y: 32, sign: '临江' },

  deco: {
    tree: 8, bush: 46, flower: 38, lamp: 14, well: 1, lion: 2,
    wupeng: 2, reed: 8, mooring: 4, netrack: 2, creel: 3,
  },
  treeKinds: ['willow', 'osmanthus', 'willow', 'peach'],

  portals: [
    portal(20, 33, area(18, 31, 5, 3), 'donghai', 20,  2, '碧波湾'),
    portal(37, 17, area(37, 16, 3, 3), 'changan',  3, 18, '长安城'),
  ],
  encounter: 0,
  monsters: [],
}
