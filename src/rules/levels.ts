import { emit, round } from '../core'
import { fillPools } from './pools'
import type { PlayerRecord } from './records'

declare module '../core/events' {
  interface GameEvents {
    /** The hero gained levels; their pools are full again. */
    levelup: { p: PlayerRecord; ups: number }
    /** Experience was lost, since the hero is at the highest level. */
    levelCap: PlayerRecord
  }
}

/** The highest level of the hero and of pets. */
export const LV_CAP = 70

/** Attribute points that the hero gets to spend. */
export const POINTS_PER_LEVEL = 5

/** Experience from this level to the next. */
export function expNeed(lv: number): number {
  return round(28 * lv ** 1.92 + 45 * lv + 40)
}

/** How many levels the experience brought. */
export function gainExp(p: PlayerRecord, amount: number): number {
  if (p.lv >= LV_CAP) {
    p.exp = 0
    emit('levelCap', p)
    return 0
  }
  p.exp += amount
  let ups = 0
  while (p.lv < LV_CAP && p.exp >= expNeed(p.lv)) {
    p.exp -= expNeed(p.lv)
    p.lv++
    p.points += POINTS_PER_LEVEL
    ups++
  }
  if (p.lv >= LV_CAP) p.exp = 0
  if (ups) {
    fillPools(p)
    emit('levelup', { p, ups })
  }
  return ups
}
