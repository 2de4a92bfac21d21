import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { TOWER_DATA, type WeeklyBand } from './data'
import { ensure } from './record'

/** The chest for whoever has passed a floor. */
export function weeklyBandOf(floor: number): WeeklyBand | null {
  return TOWER_DATA.weeklyBands.findLast(({ f }) => f <= floor) ?? null
}

/** The next chest, for whoever comes deeper than this floor. */
export function weeklyBandBelow(floor: number): WeeklyBand | null {
  return TOWER_DATA.weeklyBands.find(({ f }) => f > floor) ?? null
}

/** The chest that the hero can take now. */
function weeklyChest(p: PlayerRecord): WeeklyBand | null {
  const { weekBest, weekClaimed } = ensure(p)
  return weekClaimed ? null : weeklyBandOf(weekBest)
}

export function weeklyClaimable(p: PlayerRecord): boolean {
  return weeklyChest(p) !== null
}

/** Pays the chest of this week, once. */
export function claimWeekly(p: PlayerRecord): WeeklyBand | null {
  const chest = weeklyChest(p)
  if (!chest) return null
  const state = ensure(p)
  state.weekClaimed = true
  p.money += chest.money
  for (const { id, n } of chest.items) E.bagAdd(p, id, n)
  YT.UI?.toast(`周常宝箱（最高第 ${state.weekBest} 层）：${chest.label}`)
  return chest
}
