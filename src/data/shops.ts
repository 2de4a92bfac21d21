import { table } from '../core'
import type { WeaponType } from './words'

export interface ShopDefinition {
  name: string
  /** The shop has a forge. */
  forge?: true
  /** Items and equipment templates, as they stand on the shelf. */
  items: string[]
}

// biome-ignore format: a table
const weaponTypes: WeaponType[] = ['blade', 'sword', 'spear', 'axe', 'fan', 'staff', 'ring', 'hammer', 'claw', 'whip', 'bow']

const weapons = (tier: number): string[] => weaponTypes.map((type) => `w_${type}_${tier}`)
/** Armour, helm, boots and necklace. */
const clothes = (tier: number): string[] => ['a', 'h', 'b', 'n'].map((piece) => `${piece}_${tier}`)

// biome-ignore format: a table
const artifacts = [
  'sp_blade', 'sp_staff', 'sp_sword', 'sp_fan', 'sp_claw', 'sp_bow', 'sp_hammer', 'sp_axe',
  'sp_armor', 'sp_helm', 'sp_boot', 'sp_neck',
]
// biome-ignore format: a table
const scrolls = [
  'mj_waterjet', 'mj_flame', 'mj_gust', 'mj_defend',
  'mj_xingyun', 'mj_xunjie', 'mj_jianti', 'mj_manli', 'mj_jingang', 'mj_lingyun', 'mj_mingcha', 'mj_qingyu', 'mj_ningshen',
  'mj_fenzhen', 'mj_jixue', 'mj_zhaojia', 'mj_yezhan', 'mj_qugui', 'mj_poja', 'mj_pomo', 'mj_xiansheng', 'mj_shiling',
]

/** The shops by their id. The black market isn't one of them: its goods change every day. */
// biome-ignore format: a table
export const SHOPS = table<ShopDefinition>({
  yao:    { name: '临江药铺',                items: ['baozi', 'jc1', 'guiwan', 'foguang'] },
  wu:     { name: '临江铁匠铺', forge: true, items: [...weapons(0), ...weapons(1)] },
  fu:     { name: '临江布庄',                items: [...clothes(0), ...clothes(1)] },
  yao2:   { name: '长安药铺',                items: ['jc1', 'jc2', 'jc3', 'guiwan', 'dadao', 'jiuzhuan', 'foguang', 'baozi', 'p_net', 'p_moonnet'] },
  zahuo:  { name: '临江杂货铺',              items: ['p_rope', 'p_net', 'baozi', 'jc1', 'guiwan', 'lingliang', 'mj_bite', 'mj_venom', 'mj_qiangli', 'mj_fanji'] },
  zahuo2: { name: '天宫杂货铺',              items: ['p_fuse', 'p_moonnet', 'dadao', ...scrolls] },
  wu2:    { name: '神兵铺',     forge: true, items: [...weapons(2), ...weapons(3)] },
  fu2:    { name: '锦绣阁',                  items: [...clothes(2), ...clothes(3)] },
  wu3:    { name: '天宫武库',   forge: true, items: [...weapons(4), ...weapons(5)] },
  fu3:    { name: '云锦阁',                  items: [...clothes(4), ...clothes(5)] },
  wu4:    { name: '镇塔武库',   forge: true, items: [...weapons(6), ...clothes(6), ...artifacts] },
  xishi:  { name: '蟠桃会西市', forge: true, items: [...weapons(7), ...clothes(7), 'jc3', 'dadao', 'jiuzhuan', 'xldan', 'p_moonnet'] },
})
