import type { DynamicNpc } from '../../data/people/person'
import type { MapId } from '../../data/words'
import { YT } from '../../namespace'
import { feetOn } from '../points'
import { World } from '../world'
import type { AutoQuestState } from './state'

/** Begins a run in place of whatever else leads the hero. The map of a treasure stays in the bag. */
export function begin(run: Pick<AutoQuestState, 'q' | 'sys' | 'onlyThis'>, title: string): void {
  World.cancelTreasureHunt()
  World.callOff()
  World.autoQuest = { ...run, actionCd: 0, wanderT: 0, dialogNpc: null }
  YT.UI?.setAutoQuestIndicator(true)
  YT.UI?.toast(`开始自动执行：${title}`)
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

/** Whether the hero is with a person. If not, the way there goes on, across maps if need be. */
export function joins(npc: DynamicNpc): boolean {
  if (!reaches(npc.map)) return false
  if (World.npcNear?.id === npc.id) return true
  World.target = feetOn(npc)
  return false
}

/** Whether the hero is with a person and may act there. */
export function meets(npc: DynamicNpc): boolean {
  return joins(npc) && act()
}
