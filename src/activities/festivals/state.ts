import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { dayKey } from './calendar'
import type { FestivalDefinition, FestivalState, FestivalTask } from './festival'

/** The state of a festival that the hero hears of for the first time. */
export function newState(): FestivalState {
  return { quests: {}, bought: {}, todayBuy: {}, day: '', bossKilled: false, bossDay: '' }
}

/** How far the hero is with a festival today: what lasts a day begins anew with each one. */
export function ensure(p: PlayerRecord, id: string): FestivalState {
  p.fest ??= {}
  p.fest[id] ??= newState()
  const state = p.fest[id]
  const today = dayKey()
  if (state.day !== today) Object.assign(state, { day: today, todayBuy: {}, bossDay: '' })
  return state
}

/** What the hero has of the number that a task needs. What is to be collected counts while it is in the bag. */
export function questProg(
  p: PlayerRecord,
  _fest: FestivalDefinition,
  { quests }: FestivalState,
  task: FestivalTask,
): number {
  return task.type === 'collect' ? E.bagCount(p, task.item) : (quests[task.id]?.prog ?? 0)
}

export function questClaimable(
  p: PlayerRecord,
  fest: FestivalDefinition,
  state: FestivalState,
  task: FestivalTask,
): boolean {
  return !state.quests[task.id]?.claimed && questProg(p, fest, state, task) >= task.need
}

export function bonusClaimable(_p: PlayerRecord, fest: FestivalDefinition, { quests, bonus }: FestivalState): boolean {
  return !bonus && fest.quests.every(({ id }) => quests[id]?.claimed)
}
