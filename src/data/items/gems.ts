import { type Table, table } from '../../core'
import { EQ_AFF } from '../equipment'
import type { StatKey } from '../words'

export interface GemDefinition {
  /** The material that it is made of. */
  base: string
  name: string
  /** What it is good for, in one character. */
  dir: string
  color: string
  /** What it adds at each level. */
  stats: { readonly [stat in StatKey]?: readonly [number, number, number] }
  desc: string
}

const gem = (
  base: string,
  name: string,
  dir: string,
  color: string,
  stats: GemDefinition['stats'],
  desc: string,
): GemDefinition => ({ base, name, dir, color, stats, desc })

// biome-ignore format: table
const gems = [
  gem('yaogu',   '妖骨石', '攻', '#C0B29A', { atk: [4, 8, 13] },                   '妖骨炼成的攻击宝石。'),
  gem('bengke',  '蚌壳石', '御', '#9FD8E8', { def: [4, 8, 13] },                   '蚌壳炼成的防御宝石。'),
  gem('lingzhi', '灵芝石', '生', '#C8654A', { hp: [30, 60, 100] },                 '灵芝炼成的气血宝石。'),
  gem('xianlu',  '仙露石', '灵', '#BFE8FF', { mp: [25, 45, 75], spr: [2, 4, 7] },  '仙露炼成的灵息宝石。'),
  gem('guike',   '玄龟石', '坚', '#5B8C3A', { def: [3, 6, 10], hp: [20, 40, 65] }, '龟壳炼成的坚壁宝石。'),
  gem('wapi',    '灵蛙石', '闪', '#5E9C46', { dodge: [2, 3, 5] },                  '蛙皮炼成的闪避宝石。'),
  gem('chongsi', '缠丝玉', '疾', '#D8A04A', { spd: [3, 6, 9] },                    '虫丝炼成的身法宝石。'),
  gem('shoupi',  '兽皮符', '血', '#8A6A52', { hp: [25, 50, 80] },                  '兽皮炼成的血气宝石。'),
  gem('hugu',    '虎魄石', '煞', '#E0A04A', { atk: [3, 6, 10], crit: [1, 1, 2] },  '虎骨炼成的虎煞宝石。'),
  gem('zhusi',   '蛛丝珠', '准', '#C8A0D0', { hit: [2, 3, 5] },                    '蛛丝炼成的命中宝石。'),
  gem('shedan',  '蛇胆晶', '暴', '#4E8A5E', { crit: [1, 2, 3] },                   '蛇胆炼成的会心宝石。'),
  gem('shigu',   '阴骨砂', '魂', '#B8C8B8', { mp: [20, 35, 55], spr: [1, 3, 5] },  '尸骨炼成的魂息宝石。'),
  gem('shiyou',  '火油晶', '烈', '#8A8A70', { atk: [2, 4, 7], spd: [2, 3, 5] },    '石油炼成的烈性宝石。'),
  gem('chifen',  '蝶粉石', '舞', '#E88FC0', { dodge: [1, 2, 3], spd: [2, 3, 5] },  '翅粉炼成的轻舞宝石。'),
  gem('huaban',  '花瓣玉', '华', '#F4A8C8', { spr: [3, 5, 8] },                    '花瓣炼成的灵华宝石。'),
  gem('ningbo',  '凝波珠', '澜', '#9FE8F4', { hp: [15, 30, 50], spd: [1, 2, 4] },  '凝波珠炼成的波澜宝石。'),
]

/** The gems by their id: "g_" and the material. */
export const GEMS: Table<GemDefinition> = table(Object.fromEntries(gems.map((made) => [`g_${made.base}`, made])))

export const GEM_LV_MAX = 3

/** The item that is this gem at this level. */
export function GEM_ID(gem: string, lv: number): string {
  return `${gem}${lv}`
}

/** What a gem adds: whole numbers in `ints`, percentage points in `pp`. */
interface GemBonus {
  ints: { [stat: string]: number }
  pp: { [stat: string]: number }
}

export function gemStats(gem: string, lv: number): GemBonus | null {
  const made = GEMS[gem]
  if (!made) return null
  const bonus: GemBonus = { ints: {}, pp: {} }
  for (const [stat, levels] of Object.entries(made.stats)) {
    const value = levels?.[lv - 1] ?? Number.NaN
    if (!Number.isFinite(value)) return null
    bonus[EQ_AFF.ppCap[stat] ? 'pp' : 'ints'][stat] = value
  }
  return bonus
}

/** Amounts that depend on a level or a quality. */
type Steps = { readonly [step: number]: number }
const by = (steps: Steps): Steps => steps

/** What the forge asks for. Silver aside, each entry counts pieces of the material in its name. */
export const GEM_CRAFT = {
  /** The level of a gem, by the quality of the essence that goes into it. */
  essLv: by({ 2: 1, 3: 2, 4: 3 }),
  /** Smelting essence for a gem of this level, crafted or upgraded. */
  jingcui: by({ 1: 5, 2: 12, 3: 25 }),
  silver: by({ 1: 500, 2: 1500, 3: 4000 }),
  baseMat: 1,

  upLonglin: 1,
  /** By the level that the gem reaches. */
  upSilver: by({ 2: 800, 3: 2000 }),

  /** A gem is taken out for a feather or for smelting essence. */
  unsocketFengyu: 1,
  unsocketJingcui: 3,

  expandTianshu: 1,
  /** Times the number that the new socket will have. */
  expandSilver: 1000,

  rerollYaodan: 1,
  rerollSilver: 2000,
  rerollAtkNiujiao: 1,
  rerollAtkSilver: 1500,
  lockPantao: 1,
  lockSilver: 3000,
}
