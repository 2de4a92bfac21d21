import type { DynamicNpc } from '../data/people/person'
import type { QuestDefinition, QuestGoal, QuestState } from '../data/quests/quest'
import type { PlayerRecord } from '../rules/records'

export interface QuestMark {
  m: '!' | '?'
  gold: boolean
}

export type GoalTarget = { kind: 'hunt' } | { kind: 'portal' | 'npc' | 'boss' | 'spot'; x: number; y: number }

export function markerFor(_n: DynamicNpc): QuestMark | undefined {
  return undefined
}

export function questTurnInReady(_def: QuestDefinition, _st: QuestState, _p: PlayerRecord): boolean {
  return false
}

export function questReady(_qd: QuestDefinition, _pq: PlayerRecord['quests']): boolean {
  return false
}

export function goalInfo(_qid?: string): QuestGoal | undefined {
  return undefined
}

export function goalTarget(_qid?: string): GoalTarget | undefined {
  return undefined
}
