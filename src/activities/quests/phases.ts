import { DATA } from '../../data'
import type { DynamicNpc } from '../../data/people/person'
import type { QuestDefinition } from '../../data/quests/quest'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'

/** Where a person's quests stand: to hand in, under way, on offer, all done, or there never was any. */
type QuestPhase = 'ready' | 'progress' | 'offer' | 'after' | 'none'

export interface QuestPhaseInfo {
  /** The quest that the person is concerned with now. */
  q?: QuestDefinition
  phase: QuestPhase
  /** The last one that was done for the person. */
  done?: QuestDefinition
}

/** What a person's quests amount to. Of several that are as far, the first of the table counts. */
export function pickQuestInfo(p: PlayerRecord, { id }: Pick<DynamicNpc, 'id'>): QuestPhaseInfo {
  const stateOf = (quest: QuestDefinition) => p.quests[quest.id]?.state
  const given = DATA.QUESTS.filter(({ giver }) => giver === id)
  const active = given.filter((quest) => stateOf(quest) === 'active')
  const done = given.findLast((quest) => stateOf(quest) === 'done')

  const ready =
    active.find((quest) => E.questDone(p, quest)) ??
    // Whoever waits for a letter asks for it, even if the hero has lost it.
    DATA.QUESTS.find((quest) => stateOf(quest) === 'active' && E.letterOf(quest)?.npc === id)
  if (ready) return { q: ready, phase: 'ready', done }
  if (active[0]) return { q: active[0], phase: 'progress', done }
  const offered = given.find((quest) => !stateOf(quest) && E.mainQuestReady(p, quest))
  if (offered) return { q: offered, phase: 'offer', done }
  return { phase: done ? 'after' : 'none', done }
}

export function pickQuestAt(p: PlayerRecord, npc: Pick<DynamicNpc, 'id'>): QuestDefinition | undefined {
  return pickQuestInfo(p, npc).q
}
