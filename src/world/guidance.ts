import { DATA } from '../data'
import type { DynamicNpc } from '../data/people/person'
import type { QuestDefinition, QuestGoal, QuestState } from '../data/quests/quest'
import { E } from '../rules'
import type { PlayerRecord } from '../rules/records'
import { hero } from './hero'
import { feetOn, pointOf } from './points'
import { World } from './world'

/** What stands above a person: a quest to take, one under way, or one to hand in. */
export interface QuestMark {
  m: '!' | '?'
  gold: boolean
}

export type GoalTarget = { kind: 'hunt' } | { kind: 'portal' | 'npc' | 'boss' | 'spot'; x: number; y: number }

const OFFER: QuestMark = { m: '!', gold: true }
const UNDER_WAY: QuestMark = { m: '?', gold: false }
const READY: QuestMark = { m: '?', gold: true }

/** The mark above a person. Of several quests, the one that was taken first decides. */
export function markerFor(person: DynamicNpc & { quest?: string }): QuestMark | undefined {
  const player = hero()
  if (!player) return undefined
  for (const id in player.quests) {
    const state = player.quests[id]
    if (state?.state !== 'active') continue
    // An old game may know quests that are gone.
    const quest = DATA.quest(id)
    const mark = quest && markOf(quest, state, person.id, player)
    if (mark !== undefined) return mark ?? undefined
  }
  const offer = person.quest ? DATA.quest(person.quest) : undefined
  const isOffered = offer?.giver === person.id && !player.quests[offer.id] && World.questReady(offer, player.quests)
  return isOffered ? OFFER : undefined
}

/** What an active quest makes of a person. `null` forbids any mark, `undefined` leaves it to the other quests. */
function markOf(
  quest: QuestDefinition,
  state: QuestState,
  person: string,
  player: PlayerRecord,
): QuestMark | null | undefined {
  const { type, giver } = quest
  const { item, npc } = quest.target
  // A letter is handed in to its reader.
  if (type === 'talk' && item && npc) {
    if (person === npc) return (state.prog ?? 0) < 1 && E.bagCount(player, item) > 0 ? READY : null
    return person === giver ? UNDER_WAY : undefined
  }
  const left = type === 'investigate' ? E.unvisited(quest, state) : null
  if (left?.includes(person)) return UNDER_WAY
  if (person !== giver) return undefined
  const isReady = left ? !left.length : type === 'talk' || World.questTurnInReady(quest, state, player)
  return isReady ? READY : UNDER_WAY
}

/** Whether an active quest has met its target. A talk has none. */
export function questTurnInReady(def: QuestDefinition, st: QuestState, p: PlayerRecord): boolean {
  return def.type !== 'talk' && E.questDone(p, def, st)
}

/** Whether the story lets a quest be offered. */
export function questReady(qd: QuestDefinition, pq: PlayerRecord['quests']): boolean {
  return E.mainQuestReady({ quests: pq }, qd)
}

/** Where an active quest leads: the given one, or the first of the catalogue. Of a list of people, it is the next one. */
export function goalInfo(qid?: string): QuestGoal | undefined {
  const quests = hero()?.quests
  const quest = DATA.QUESTS.find(({ id }) => (!qid || id === qid) && quests?.[id]?.state === 'active')
  if (quest?.goal.kind !== 'npcs') return quest?.goal
  const [npc] = E.unvisited(quest, quests?.[quest.id])
  return npc ? { map: quest.goal.map, kind: 'npc', npc } : quest.goal
}

/** The place of that goal on the current map; for one on another map, the portal that leads there. */
export function goalTarget(qid?: string): GoalTarget | undefined {
  const goal = World.goalInfo(qid)
  const { map } = World
  if (!goal || !map) return undefined
  if (goal.map !== map.id) {
    const portal = World.portalStep(map.def.id, goal.map)
    return portal ? { ...feetOn(portal), kind: 'portal' } : undefined
  }
  if (goal.kind === 'hunt') return { kind: 'hunt' }
  if (goal.kind === 'spot') return { ...pointOf(goal), kind: 'spot' }
  if (goal.kind === 'boss') return map.def.boss && { ...pointOf(map.def.boss, 32), kind: 'boss' }
  const npc = goal.kind === 'npc' ? DATA.npc(goal.npc) : undefined
  return npc?.map === map.id ? { ...feetOn(npc), kind: 'npc' } : undefined
}
