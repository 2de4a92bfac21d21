import { type Table, table } from '../core'
import { DATA } from '../data'
import type { Attributes } from '../data/words'
import { type Outcome, refuse } from './outcome'
import { capPools } from './pools'
import type { PlayerRecord } from './records'
import { K } from './stats'

type Attribute = keyof Attributes

/** Silver for taking all spent points back. */
export const RESET_COST = 5000

/** In the order of display, which is also that of a new pet's random draws. */
export const ATTRIBUTES: readonly Attribute[] = ['con', 'mag', 'str', 'end', 'agi']

export const statName: { [name in Attribute]: string } = {
  con: '体质',
  mag: '魔力',
  str: '力量',
  end: '耐力',
  agi: '敏捷',
}

export const statDesc: { [name in Attribute]: string } = {
  con: '影响气血上限与少量防御',
  mag: '影响魔法上限与灵力',
  str: '影响物理攻击',
  end: '影响物理防御',
  agi: '影响速度与躲避',
}

/** The order in which one tap hands out each sect's points. */
// biome-ignore format: a table
export const STAT_PLAN: Table<Attribute[]> = table({
  datang:       ['str', 'end', 'con', 'agi', 'mag'],
  longgong:     ['mag', 'con', 'end', 'agi', 'str'],
  huasheng:     ['mag', 'con', 'end', 'agi', 'str'],
  fangcun:      ['agi', 'mag', 'con', 'end', 'str'],
  putuo:        ['mag', 'con', 'end', 'agi', 'str'],
  shituoling:   ['str', 'end', 'con', 'agi', 'mag'],
  mowangzhai:   ['mag', 'con', 'end', 'agi', 'str'],
  yincao:       ['str', 'con', 'end', 'agi', 'mag'],
  pansidong:    ['agi', 'mag', 'con', 'end', 'str'],
  tiangong:     ['str', 'mag', 'con', 'end', 'agi'],
  wuzhuangguan: ['agi', 'mag', 'con', 'end', 'str'],
  nver:         ['agi', 'str', 'con', 'end', 'mag'],
})

/** That of a sect without a plan. */
const COMMON_PLAN: Attribute[] = ['str', 'con', 'end', 'agi', 'mag']

interface AllocationPlan {
  total: number
  list: { k: Attribute; name: string; add: number }[]
}

/** How one tap would spend the free points: one each in turn. */
export function allocPlan(p: PlayerRecord): AllocationPlan {
  const order = STAT_PLAN[p.sect] ?? COMMON_PLAN
  const total = Math.max(0, p.points || 0)
  const list = order
    .map((k, i) => ({ k, name: statName[k], add: Math.ceil((total - i) / order.length) }))
    .filter(({ add }) => add > 0)
  return { total, list }
}

/** Spends all free points; how many there were. */
export function autoAllocate(p: PlayerRecord): number {
  const { total, list } = allocPlan(p)
  if (!total) return 0
  for (const { k, add } of list) p.base[k] += add
  p.points -= total
  capPools(p)
  return total
}

/** How far an attribute is above the sect's start. */
function spentOn(p: PlayerRecord, k: Attribute): number {
  return Math.max(0, p.base[k] - (DATA.sect(p.sect).base[k] || 0))
}

/** The points that could be taken back. */
export function spentPoints(p: PlayerRecord): number {
  return ATTRIBUTES.reduce((sum, k) => sum + spentOn(p, k), 0)
}

/** Takes every attribute back to the sect's start, for a fee. */
export function resetAlloc(p: PlayerRecord): Outcome<{ refunded: number }> {
  const refunded = spentPoints(p)
  if (!refunded) return refuse('nothing')
  if ((p.money || 0) < RESET_COST) return refuse('no-money')
  for (const k of ATTRIBUTES) p.base[k] -= spentOn(p, k)
  p.money -= RESET_COST
  p.points = (p.points || 0) + refunded
  capPools(p)
  return { ok: true, refunded }
}

/** Spends one point, if there is one. A point in 体质 or 魔力 also fills what it adds. */
export function addPoint(p: PlayerRecord, stat: string): boolean {
  if (!(p.points > 0) || !Object.hasOwn(p.base, stat)) return false
  p.base[stat as Attribute]++
  p.points--
  if (stat === 'con') p.hp += K.hpCon
  if (stat === 'mag') p.mp += K.mpMag
  capPools(p)
  return true
}

/** Takes one point back, for nothing. None goes below the sect's start. */
export function takeBackPoint(p: PlayerRecord, k: Attribute): boolean {
  if (!spentOn(p, k)) return false
  p.base[k]--
  p.points = (p.points || 0) + 1
  capPools(p)
  return true
}
