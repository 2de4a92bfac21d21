import { DATA } from '../../data'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { World } from '../../world'

/** An errand under way can be given up, the story can't. */
export function canAbandonQuest(p: PlayerRecord, id: string): boolean {
  const quest = DATA.quest(id)
  return quest !== undefined && !quest.main && p.quests[id]?.state === 'active'
}

/** Gives an errand up, with its letter. Its giver offers it again, from the beginning. */
export function abandonQuest(p: PlayerRecord, id: string): boolean {
  const quest = DATA.quest(id)
  if (!quest || !canAbandonQuest(p, id)) return false
  const letter = E.letterOf(quest)
  if (letter) E.bagRemove(p, letter.item, E.bagCount(p, letter.item))
  delete p.quests[id]
  if (World.autoQuest?.q?.id === id) World.stopAutoQuest('已放弃任务')
  YT.sfx('back')
  YT.UI?.toast(`已放弃任务：${quest.name}`)
  return true
}
