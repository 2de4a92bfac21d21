import type { DynamicNpc } from '../../data/people/person'
import type { QuestDefinition } from '../../data/quests/quest'
import type { MapId } from '../../data/words'

/** What the autopilot is doing: a quest, or one of the daily activities. */
export interface AutoQuestState {
  q?: QuestDefinition
  sys?: DailyRun
  /** Ends with this quest instead of following the story. */
  onlyThis: boolean
  /** Seconds until the next talk, purchase or other single action. */
  actionCd: number
  /** Seconds until the next change of direction while hunting. */
  wanderT: number
  /** Where it walks meanwhile. */
  wander?: { x: number; y: number }
  /** Whose talk it began. */
  dialogNpc: string | null
  /** The quest it wants to take there. */
  wantQid?: string
  /** The map on which it was told that nobody heals. */
  noRest?: MapId
  route?: CollectRoute | null
  routeQ?: string
  /** A question about a guardian is open. */
  bossConfirm?: true | null
}

export type DailyRun = 'ghost' | 'sect'

/** Where an item comes from. */
export type CollectRoute = { type: 'shop'; npc: DynamicNpc } | { type: 'drop'; map: MapId; min: number; mid: string }

/** Searching or digging at the spot of a quest. */
export interface ChannelState {
  qid: string
  t: number
  dur: number
  kind: 'explore' | 'dig'
  name: string
}
