import { round } from '../../core'
import type { Goods } from '../../data/words'
import { E } from '../../rules'
import type { MonsterRef } from '../../rules/units'
import { TOWER_DATA, type TowerAffix } from './data'

// Everything about a floor follows from its number.

export interface TowerFloorInfo {
  floor: number
  boss: boolean
  /** The name of the trait, if there is one. */
  affix: string
  lv: number
}

export function floorInfo(floor: number): TowerFloorInfo {
  return { floor, boss: isBossFloor(floor), affix: affixOf(floor)?.name ?? '', lv: floorLevel(floor) }
}

export function floorLevel(floor: number): number {
  return Math.min(60, 54 + Math.ceil(floor / 12))
}

/** How much stronger monsters are than their level says. */
export function floorMult(floor: number): number {
  return 1 + 0.05 * Math.max(0, floor - 60)
}

export function isBossFloor(floor: number): boolean {
  return floor % 10 === 0
}

/** The trait of floors 5, 15, 25 and so on: one after the other. */
export function affixOf(floor: number): TowerAffix | null {
  const { affixes } = TOWER_DATA
  return floor % 10 === 5 ? (affixes[((floor - 5) / 10) % affixes.length] ?? null) : null
}

/** Who holds a floor. */
export function battleRefs(floor: number): MonsterRef[] {
  const { bosses, roster } = TOWER_DATA
  if (isBossFloor(floor)) return [scaledRef(bosses[(floor / 10 - 1) % bosses.length] ?? '', floor, null)]
  const first = (7 * floor) % roster.length
  const second = (first + 5) % roster.length
  return [first, second].map((i) => scaledRef(roster[i] ?? '', floor, affixOf(floor)))
}

/** A monster as strong as its floor, and with its trait. */
export function scaledRef(monster: string, floor: number, affix: TowerAffix | null): MonsterRef {
  const ref = E.monsterRef(monster, floorLevel(floor))
  for (const name of E.ATTRIBUTES) {
    ref.base[name] = round(ref.base[name] * floorMult(floor))
    ref.base[name] = round(ref.base[name] * (affix?.times[name] ?? 1))
  }
  if (affix) ref.name += `·${affix.name}`
  return ref
}

/** What every victory on a floor pays. */
export function floorMoney(floor: number): number {
  return TOWER_DATA.floorMoney + TOWER_DATA.floorMoneyPer * floor
}

export function essenceFor(floor: number): string {
  return TOWER_DATA.essenceBands.find(({ upto }) => upto >= floor)?.id ?? 'ess_dyt'
}

/** What the first victory on a floor pays besides. */
export function milestoneAt(floor: number): Goods[] | null {
  const { milestones, milestoneTail } = TOWER_DATA
  return milestones[floor] ?? (floor > 100 && floor % 5 === 0 ? milestoneTail : null)
}
