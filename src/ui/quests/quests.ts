import type { QuestDefinition } from '../../data/quests/quest'
import { YT } from '../../namespace'
import { E } from '../../rules'

/** Whether the hero has done what an accepted quest asks for. */
export function questDoneFor(quest: QuestDefinition): boolean {
  const { player } = YT.Game
  return player !== null && E.questDone(player, quest)
}
