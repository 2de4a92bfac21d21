import { DATA } from '../../data'
import type { DynamicNpc } from '../../data/people/person'
import type { QuestDefinition } from '../../data/quests/quest'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'

/** Takes a quest, and the letter that goes with it. False for one that is taken already, or that the story holds back. */
export function takeQuest(p: PlayerRecord, quest: QuestDefinition, words = '接受了任务'): boolean {
  if (p.quests[quest.id] || !E.mainQuestReady(p, quest)) return false
  p.quests[quest.id] = { state: 'active', prog: 0 }
  YT.sfx('quest')
  YT.UI?.toast(`${words}：${quest.name}`)
  grantDeliveryItem(p, quest)
  return true
}

/** Hands out the letter that a quest sends to somebody, unless the hero has one. Who gives another one is named. */
export function grantDeliveryItem(p: PlayerRecord, quest: QuestDefinition, fromName?: string): boolean {
  const letter = E.letterOf(quest)
  if (!letter || E.bagCount(p, letter.item) > 0) return false
  E.bagAdd(p, letter.item)
  const name = DATA.itemName(letter.item)
  YT.UI?.toast(fromName ? `「${fromName}」又交给你一封「${name}」` : `收下了「${name}」`)
  return true
}

/** Whether the giver of a letter under way has written it once more, since the hero has lost it. */
export function replaceLetter(p: PlayerRecord, quest: QuestDefinition, npc: DynamicNpc): boolean {
  return quest.giver === npc.id && isOnItsWay(p, quest) && grantDeliveryItem(p, quest, npc.name)
}

/** Gives the letter to its reader. False only when he waits for one that the hero hasn't. */
export function handOver(p: PlayerRecord, quest: QuestDefinition, npc: DynamicNpc): boolean {
  const letter = E.letterOf(quest)
  const state = p.quests[quest.id]
  if (!letter || !state || letter.npc !== npc.id || !isOnItsWay(p, quest)) return true
  if (!E.bagRemove(p, letter.item)) return false
  state.prog = 1
  YT.sfx('quest')
  YT.UI?.toast(`已将「${DATA.itemName(letter.item)}」交给${npc.name}`)
  YT.UI?.updateHUD()
  return true
}

function isOnItsWay(p: PlayerRecord, quest: QuestDefinition): boolean {
  return p.quests[quest.id]?.state === 'active' && !E.questDone(p, quest)
}
