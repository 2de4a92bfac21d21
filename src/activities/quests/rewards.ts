import { emit } from '../../core'
import type { QuestDefinition } from '../../data/quests/quest'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'

declare module '../../core/events' {
  interface GameEvents {
    /** A quest has been handed in and paid. */
    'quest:done': undefined
  }
}

/** Ends a quest and pays for it. False while something is left to do. */
export function handIn(p: PlayerRecord, quest: QuestDefinition): boolean {
  const state = p.quests[quest.id]
  if (state?.state !== 'active' || !E.questDone(p, quest)) return false
  giveReward(p, quest)
  state.state = 'done'
  emit('quest:done', undefined)
  YT.UI?.sysMsg('quest', `任务完成：${quest.name}`)
  return true
}

/** Pays a quest, and takes what was to be collected. Equipment is made for the level that the experience has brought. */
export function giveReward(p: PlayerRecord, { type, target, need, reward }: QuestDefinition): void {
  E.gainExp(p, reward.exp)
  p.money += reward.money
  for (const row of reward.items) {
    if ('eq' in row) E.bagAddInst(p, E.rollQuestEquip(p, row.eq))
    else E.bagAdd(p, row.id, row.n)
  }
  if (type === 'collect' && target.item) E.bagRemove(p, target.item, need)
  YT.sfx('quest')
}
