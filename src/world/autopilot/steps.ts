import type { DynamicNpc } from '../../data/people/person'
import type { MapId } from '../../data/words'
import { YT } from '../../namespace'
import { pointOf } from '../points'
import { World } from '../world'
import type { AutoQuestState } from './state'

/** Begins a run in place of whatever else walks the hero. The map of a treasure stays in the bag. */
export function begin(run: Pick<AutoQuestState, 'q' | 'sys' | 'onlyThis'>, title: string): void {
  World.cancelTreasureHunt()
  World.travelMap = null
  World.autoQuest = { ...run, actionCd: 0, wanderT: 0, dialogNpc: null }
  YT.UI?.setAutoQuestIndicator(true)
  YT.UI?.toast(`开始自动执行：${title}`)
}

/** Whether another map or a battle is about to come, or the map has only just appeared. */
export function inTransition(): boolean {
  return World.fade > 0 || World.pending !== null
}

export function halt(): void {
  World.target = null
  World.path = null
  World.pathKey = null
}

/** Takes a single action, such as a talk or a purchase; false when the last one was too recent. */
export function act(): boolean {
  if (!World.autoReady()) return false
  World.autoActed()
  return true
}

/** Whether the hero is on a map. If not, the way there goes on. */
export function reaches(map: MapId): boolean {
  if (World.map?.id === map) return true
  World.autoTravelTo(map)
  return false
}

/** Whether the hero is with a person and may act there. If not, the way there goes on, across maps if need be. */
export function meets(npc: DynamicNpc): boolean {
  if (!reaches(npc.map)) return false
  if (World.npcNear?.id === npc.id) return act()
  World.target = pointOf(npc, 28)
  return false
}
