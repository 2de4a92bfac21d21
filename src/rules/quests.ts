import { DATA } from '../data'
import type { QuestDefinition, QuestState } from '../data/quests/quest'
import { bagCount } from './bag'
import type { PlayerRecord } from './records'

/** The link of the story that leads to this one. */
export function questBefore({ id }: Pick<QuestDefinition, 'id'>): QuestDefinition | undefined {
  return DATA.QUESTS.find(({ next }) => next === id)
}

/** Whether the story lets a player take a quest. Whoever has it already isn't asked. */
export function mainQuestReady({ quests }: Pick<PlayerRecord, 'quests'>, quest: QuestDefinition): boolean {
  const before = quest.main ? questBefore(quest) : undefined
  return !before || quests[before.id]?.state === 'done'
}

/** Whether a quest waits to be taken, as far as the hero can know: of errands one hears where they are given. */
export function isOffered(p: PlayerRecord, quest: QuestDefinition): boolean {
  if (p.quests[quest.id]) return false
  const home = DATA.npc(quest.giver)?.map
  return quest.main ? mainQuestReady(p, quest) : home !== undefined && p.visited[home] === true
}

/** The first link of the story that a player can take. */
export function nextMainQuest(p: PlayerRecord): QuestDefinition | undefined {
  return DATA.QUESTS.find((quest) => quest.main && isOffered(p, quest))
}

/** The link of the story that a player is at: the one that is taken, else the next one to take. */
export function currentMainQuest(p: PlayerRecord): QuestDefinition | undefined {
  return DATA.QUESTS.find(({ id, main }) => main && p.quests[id]?.state === 'active') ?? nextMainQuest(p)
}

/** The letter that a quest sends to a reader. */
export function letterOf({ target }: Pick<QuestDefinition, 'target'>): { item: string; npc: string } | undefined {
  const { item, npc } = target
  return item && npc ? { item, npc } : undefined
}

/** Whether what an accepted quest asks for is done, so that it can be handed in. */
export function questDone(
  p: PlayerRecord,
  { id, type, target, need }: QuestDefinition,
  state: QuestState | undefined = p.quests[id],
): boolean {
  if (!state) return false
  const prog = state.prog ?? 0
  if (type === 'collect') return bagCount(p, target.item ?? '') >= need
  if (type === 'explore' || type === 'dig') return prog >= 1
  // A letter has to reach its reader; any other talk waits for nothing.
  if (type === 'talk') return !letterOf({ target }) || prog >= 1
  return prog >= need
}

/** Whom of its list a quest still wants to hear, in that order. */
export function unvisited({ target }: QuestDefinition, state: QuestState | undefined): string[] {
  return (target.npcs ?? []).filter((npc) => !state?.talked?.[npc])
}
