import { DATA } from '../../data'
import type { PlayerRecord } from '../../rules/records'
import { Tower } from './tower'

/** How far a hero has come down the well. */
export interface TowerState {
  /** The lowest floor ever won, and the next to fight. */
  best: number
  cur: number
  /** The week to which the next two belong. */
  weekKey: string
  weekBest: number
  weekClaimed: boolean
  /** The floors whose milestone is paid. */
  ms: { [floor: number]: true }
  /** Where the testers sent the hero for one fight. */
  _jump?: number
}

export function newState(): TowerState {
  return { best: 0, cur: 1, weekKey: '', weekBest: 0, weekClaimed: false, ms: {} }
}

/** The hero's record, in which this week has begun. */
export function ensure(p: PlayerRecord): TowerState {
  p.tower ??= newState()
  const state = p.tower
  const weekKey = Tower.weekKey()
  if (state.weekKey !== weekKey) Object.assign(state, { weekKey, weekBest: 0, weekClaimed: false })
  state.ms ??= {}
  if (!(state.cur >= 1)) state.cur = 1
  return state
}

/** The week of the device's calendar. It begins on Monday. */
export function weekKey(): string {
  if (Tower._weekKey !== null) return Tower._weekKey
  const now = new Date()
  // The calendar's first day, in 1970, was a Thursday.
  const days = Date.UTC(now.getFullYear(), now.getMonth(), now.getDate()) / 86400000
  return `W${Math.floor((days + 3) / 7)}`
}

/** The well wakes when the story is told. */
export function unlocked(p: PlayerRecord | null): boolean {
  return Tower.mainlineDone(p)
}

export function mainlineDone(p: PlayerRecord | null): boolean {
  return DATA.QUESTS.every(({ id, main }) => !main || p?.quests?.[id]?.state === 'done')
}
