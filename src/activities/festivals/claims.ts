/*
 * Pays festival tasks and the bonus for a full list. Both claims need an open festival, fetch the
 * hero's state through ensure, mark it as claimed and only then pay. A refusal returns false
 * without sound or message.
 */
import { YT } from '../../namespace'
import type { PlayerRecord } from '../../rules/records'
import { active } from './calendar'
import { FEST_DATA } from './catalogue'
import { bonusClaimable, ensure, questClaimable, questProg } from './state'
import { pay } from './tokens'

/** Pays for a task, once. What was collected for it stays in the bag. */
export function claim(p: PlayerRecord, id: string, taskId: string): boolean {
  const fest = FEST_DATA[id]
  const task = fest?.quests.find((one) => one.id === taskId)
  if (!fest || !task || !active(id)) return false
  const state = ensure(p, id)
  if (!questClaimable(p, fest, state, task)) return false
  state.quests[task.id] = { prog: questProg(p, fest, state, task), claimed: true }
  // The payment happens inside this text: pay hands out the tokens and returns the words for them,
  // so dropping the message would drop the reward.
  announce(`领取「${task.name}」：${pay(p, fest, task.coin)}`)
  return true
}

/** Pays once more to whoever has claimed every task. */
export function claimBonus(p: PlayerRecord, id: string): boolean {
  const fest = FEST_DATA[id]
  if (!fest?.bonus || !active(id)) return false
  const state = ensure(p, id)
  if (!bonusClaimable(p, fest, state)) return false
  // Set before paying, so a second claim finds the bonus taken.
  state.bonus = true
  announce(`全清豪礼：${pay(p, fest, fest.bonus.coin, fest.bonus.items)} 与贺礼已放入背包`)
  return true
}

function announce(text: string): void {
  YT.sfx('buy')
  YT.UI?.toast(text)
  YT.UI?.updateHUD()
}
