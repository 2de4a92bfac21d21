import { Quests } from '../../activities'
import type { QuestDefinition } from '../../data/quests/quest'
import { YT } from '../../namespace'
import { E } from '../../rules'
import { UI } from '../ui'

/** Whether the hero has done what an accepted quest asks for. */
export function questDoneFor(quest: QuestDefinition): boolean {
  const { player } = YT.Game
  return player !== null && E.questDone(player, quest)
}

/** Whether the hero may give up a quest. */
export function canAbandonQuest(id: string): boolean {
  const { player } = YT.Game
  return player !== null && Quests.canAbandonQuest(player, id)
}

/** Gives up an errand of the hero's. */
export function abandonQuest(id: string): boolean {
  const { player } = YT.Game
  if (!player || !Quests.abandonQuest(player, id)) return false
  UI.updateHUD()
  UI.updateQuestTracker()
  return true
}
