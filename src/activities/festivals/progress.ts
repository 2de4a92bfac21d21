import { DATA } from '../../data'
import { YT } from '../../namespace'
import type { PlayerRecord } from '../../rules/records'
import { current } from './calendar'
import { FEST_DATA } from './catalogue'
import type { FestivalState, FestivalTask } from './festival'
import { ensure } from './state'
import { pay } from './tokens'

/** Every defeated monster counts, also the festival's boss, which has a task and a reward of its own besides. */
export function onKill(p: PlayerRecord, monster: string): void {
  const fest = current()
  if (!fest) return
  const state = ensure(p, fest.id)
  for (const task of fest.quests) {
    if (task.type === 'kill') advance(state, task, 1)
    if (task.type === 'boss' && task.bossId === monster) advance(state, task, task.need)
  }
  if (fest.boss?.monId === monster) bossReward(p, fest.id)
}

/** Every caught monster counts. */
export function onCapture(p: PlayerRecord): void {
  const fest = current()
  if (!fest) return
  const state = ensure(p, fest.id)
  for (const task of fest.quests) if (task.type === 'capture') advance(state, task, 1)
}

function advance({ quests }: FestivalState, { id, need }: FestivalTask, steps: number): void {
  quests[id] ??= { prog: 0, claimed: false }
  const task = quests[id]
  if (!task.claimed) task.prog = Math.min(need, task.prog + steps)
}

/** Pays for a defeat of the festival's boss: richly for the first one ever, a little once on every later day. */
export function bossReward(p: PlayerRecord, id: string): void {
  const fest = FEST_DATA[id]
  if (!fest?.boss) return
  const { monId, firstCoin, firstItems, coin } = fest.boss
  const { name } = DATA.monster(monId)
  const state = ensure(p, id)
  if (!state.bossKilled) {
    state.bossKilled = true
    YT.UI?.sysMsg('sys', `首降「${name}」！${pay(p, fest, firstCoin, firstItems)} 与贺礼已放入背包`)
  } else if (state.bossDay !== state.day) {
    YT.UI?.toast(`降服${name}：${pay(p, fest, coin)}`)
  }
  state.bossDay = state.day
}
