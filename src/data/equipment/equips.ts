/*
 * Computes the ordinary equipment from name and colour lists plus linear formulas, and joins it
 * with the artifacts in one catalogue. `tier` runs once for each of the eight tiers and yields
 * eleven weapons and four other pieces, so 120 rows come before the twelve artifacts. The tier
 * number picks the level, names and colours, and it also ends the id, from which `eq` reads the
 * quality.
 */
import { catalogue, type Table, table } from '../../core'
import type { EquipSlot, WeaponType } from '../words'
import { ARTIFACTS } from './artifacts'
import { type EquipmentTemplate, eq } from './template'

/**
 * One entry for each tier. The fixed length makes the type check reject a list that is too short
 * or too long.
 */
type ByTier = readonly [string, string, string, string, string, string, string, string]

// biome-ignore format: table
/** In the order in which the game lists them. */
export const SLOTS: readonly { id: EquipSlot; name: string }[] = [
  { id: 'weapon', name: '武器' },
  { id: 'armor',  name: '衣服' },
  { id: 'helm',   name: '头盔' },
  { id: 'boot',   name: '鞋子' },
  { id: 'neck',   name: '项链' },
]

/**
 * The literal types let a tier index the eight-entry tuples with a result that is known to exist;
 * a plain number would not.
 */
const TIERS = [0, 1, 2, 3, 4, 5, 6, 7] as const

/** The level at which each tier begins. */
export const EQ_TIERS = [1, 10, 20, 30, 40, 50, 60, 70] as const

// biome-ignore format: table
const WEAPONS: readonly (readonly [WeaponType, ByTier])[] = [
  ['blade',  ['青铜刀', '玄铁刀',   '寒月刀',   '斩马刀',     '青龙偃月刀', '裂空刀',   '斩神刀',     '玄天裂冰刀']],
  ['fan',    ['纸扇',   '玉骨折扇', '孔雀翎扇', '清风宝扇',   '九天玄风扇', '流云扇',   '九霄风月扇', '瑶池凝雪扇']],
  ['sword',  ['青铜剑', '玄铁剑',   '寒光剑',   '流光剑',     '倚天剑',     '秋水剑',   '太虚剑',     '昆仑雪魄剑']],
  ['staff',  ['木杖',   '檀木禅杖', '降魔锡杖', '九环锡杖',   '如意金箍杖', '降妖杖',   '如来杖',     '玉虚禅杖']],
  ['ring',   ['铜环',   '玉环',     '银环',     '金刚环',     '乾坤正气环', '乾坤环',   '混元一气环', '周天星斗环']],
  ['axe',    ['石斧',   '精钢斧',   '开山斧',   '裂地斧',     '盘古开天斧', '破山斧',   '开天斧',     '碎玉开山斧']],
  ['hammer', ['木槌',   '铁锤',     '混元锤',   '震天锤',     '雷神万钧锤', '镇魂锤',   '盘古锤',     '玄冰镇魂锤']],
  ['claw',   ['铁爪',   '精钢爪',   '玄铁鬼爪', '裂魂爪',     '幽冥修罗爪', '碎魂爪',   '修罗灭世爪', '玄霜鬼爪']],
  ['whip',   ['皮鞭',   '蛇皮鞭',   '玄铁鞭',   '九节钢鞭',   '素女情鞭',   '软红丝鞭', '千丝灭魂鞭', '苍鲸缚海鞭']],
  ['spear',  ['木枪',   '精钢枪',   '亮银枪',   '龙胆亮银枪', '丈八蛇矛',   '破军枪',   '霸王枪',     '寒渊定海枪']],
  ['bow',    ['短弓',   '猎弓',     '牛角弓',   '穿云弓',     '后羿落日弓', '落日弓',   '后羿射日弓', '射月惊鸿弓']],
]

/**
 * From here on, names and colours run in parallel: place 3 of both armour lists describes one
 * piece, 明光铠 in `#B03026`. Move entries in both lists together.
 */
const ARMOR_NAMES: ByTier = ['布衣', '皮甲', '锁子甲', '明光铠', '天罡战甲', '金刚战甲', '混天战甲', '玄冰战甲']
const ARMOR_COLORS: ByTier = ['#B8A888', '#A08858', '#C8352B', '#B03026', '#8E2018', '#7FD0FF', '#5FB4E8', '#E8F6FF']
const HELM_NAMES: ByTier = ['布帽', '皮帽', '精钢盔', '紫金冠', '凤翅紫金冠', '九龙冠', '如意金盔', '玄天冠']
const HELM_COLORS: ByTier = ['#C8B898', '#A89060', '#E9B84B', '#D89A3A', '#C8822A', '#FFE070', '#FFD24A', '#F4FAFF']
const BOOT_NAMES: ByTier = ['布鞋', '皮鞋', '战靴', '踏云靴', '流云履', '追风靴', '惊鸿履', '凌虚靴']
const BOOT_COLORS: ByTier = ['#B0A090', '#8B5E3C', '#7A5230', '#6A4428', '#5E3A20', '#BFE4FF', '#9FD0F0', '#E4F4FF']
const NECK_NAMES: ByTier = ['铜项链', '玉项链', '珍珠链', '翡翠链', '七宝玲珑链', '赤焰链', '混天绫', '雪魄链']
const NECK_COLORS: ByTier = ['#C8B090', '#8FC8A8', '#F0E0C8', '#7FC8A0', '#E8A8C8', '#FF9AD0', '#FFC0E0', '#FFE8C0']

/** The weapons' names by their type. */
export const WNAMES: Table<ByTier> = table(Object.fromEntries(WEAPONS))

/** Everything that can be worn from one level on. The first two tiers look plain. */
function tier(t: (typeof TIERS)[number]): EquipmentTemplate[] {
  const lv = EQ_TIERS[t]
  // The id must keep the form that `equipTier` parses, with a single digit at the end. For
  // `w_bow_5` it reads 5, and `eq` takes quality 2 from `TIER_Q`. An id that does not match would
  // fall to quality 0. `extra` comes last, so a `desc` in it would replace the standard one.
  const made = (
    id: string,
    name: string,
    slot: EquipSlot,
    color: string,
    price: number,
    stats: EquipmentTemplate['stats'],
    extra?: Partial<EquipmentTemplate>,
  ) => eq(`${id}_${t}`, name, slot, lv, stats, price, slot, color, { desc: `${name}（${lv}级）`, ...extra })

  // Weapons of one tier differ in name and type but not in numbers. Tier 5 gives a price of 400 +
  // 950 * 5 = 5150, with atk 63 and spr 17. The type stands in the colour field.
  const weapons = WEAPONS.map(([type, names]) =>
    made(`w_${type}`, names[t], 'weapon', type, 400 + 950 * t, { atk: 8 + 11 * t, spr: 2 + 3 * t }, { wtype: type }),
  )
  // The names match the keys of `EquipLook`, because the rows below put them into `look` by
  // shorthand.
  const [robeStyle, hatStyle, boots] =
    t < 2 ? (['lieshu', 'rujin', 'buxie'] as const) : (['jinzhuang', 'daoguan', 'zhanyu'] as const)
  // These are colours, not pieces. The first three serve as icon colour and as `hue` of the look;
  // the necklace has no look.
  const [armor, helm, boot, neck] = [ARMOR_COLORS[t], HELM_COLORS[t], BOOT_COLORS[t], NECK_COLORS[t]]
  // biome-ignore format: table
  return [
    ...weapons,
    made('a', ARMOR_NAMES[t], 'armor', armor, 350 + 800 * t, { def: 6 + 9 * t, hp: 30 + 60 * t }, { look: { robeStyle, hue: armor } }),
    made('h', HELM_NAMES[t],  'helm',  helm,  260 + 620 * t, { def: 3 + 4 * t, mp: 15 + 22 * t }, { look: { hatStyle, hue: helm } }),
    made('b', BOOT_NAMES[t],  'boot',  boot,  260 + 620 * t, { spd: 3 + 4 * t, def: 1 + 2 * t },  { look: { boots, hue: boot } }),
    made('n', NECK_NAMES[t],  'neck',  neck,  300 + 700 * t, { spr: 4 + 6 * t, hp: 15 + 30 * t }),
  ]
}

/** All templates by their id: tier by tier, then the artifacts. */
export const EQUIPS = catalogue<EquipmentTemplate>([...TIERS.flatMap(tier), ...ARTIFACTS])

/**
 * The result can be undefined, so callers must check it before they read a field.
 */
export function equip(id: string): EquipmentTemplate | undefined {
  return EQUIPS[id]
}
