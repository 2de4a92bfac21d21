import type { MapId } from './words'

export interface BlackMarketSpot {
  map: MapId
  /** The merchant's tile. */
  x: number
  y: number
  /** What people call the hideout. */
  label: string
}

const hideout = (map: MapId, x: number, y: number, label: string): BlackMarketSpot => ({ map, x, y, label })

/** The merchant moves on to the next one every day. */
// biome-ignore format: a table
export const BLACK_SPOTS: readonly BlackMarketSpot[] = [
  hideout('jianye',  19, 25, '临江城·杂货铺后巷'),
  hideout('changan', 10, 13, '长安·西市暗巷'),
  hideout('donghai', 13, 25, '碧波湾·栈桥后'),
  hideout('huaguo',  12, 21, '花果山·花丛后'),
  hideout('difu',    20, 18, '地府·判官殿侧'),
  hideout('dayanta', 14, 25, '大雁塔·香客棚后'),
]

/** What the merchant may have. The last three lines are advanced scrolls. */
// biome-ignore format: a table
export const BLACK_STOCK: readonly [string, ...string[]] = [
  'p_fuse', 'p_moonnet', 'p_net', 'xldan', 'jiuzhuan', 'foguang', 'tianshu',
  'ess_hgs', 'ess_lg', 'p_tmap', 'dadao', 'jc3', 'mj_yanbao', 'mj_leiyu',
  'mj_soul', 'mj_thunderbolt', 'lingliang', 'mj_shenyou', 'mj_bishe', 'mj_mozxin', 'mj_zaisheng',
  'mj_gqiangli', 'mj_gbishe', 'mj_gfanji', 'mj_gzaisheng', 'mj_gyezhan', 'mj_gjixue', 'mj_gmanli',
  'mj_gjingang', 'mj_gmozxin', 'mj_gxunjie', 'mj_gjianti', 'mj_glingyun', 'mj_gmingcha', 'mj_gqingyu',
  'mj_gningshen', 'mj_gfenzhen', 'mj_gzhaojia', 'mj_gxingyun', 'mj_gqugui', 'mj_gpoja', 'mj_gpomo',
]
