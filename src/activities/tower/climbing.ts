import type { BattleResult } from '../../battle/result'
import { DATA } from '../../data'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { World } from '../../world'
import { amountOf } from '../amounts'
import { essenceFor, floorMoney, milestoneAt } from './floors'
import { ensure, type TowerState } from './record'
import { Tower } from './tower'

/** Goes down to the next floor. */
export function startFloor(): void {
  const { player, state } = YT.Game
  if (!player || state === 'battle' || !Tower.unlocked(player)) return
  const record = ensure(player)
  const floor = record._jump ?? record.cur
  delete record._jump
  World.startTower(floor)
}

/** What a floor pays. A defeat takes nothing: the same floor waits. */
export function onBattleEnd({ result, towerFloor: floor }: BattleResult): void {
  const { player } = YT.Game
  if (!floor || !player) return
  const record = ensure(player)
  const isWon = result === 'win'
  Tower._resume = isWon
  if (isWon) passFloor(player, record, floor)
  else YT.UI?.toast(`镇魔井中败退……已通过的层数与奖励都已保住，最佳第 ${record.best} 层`)
}

function passFloor(p: PlayerRecord, record: TowerState, floor: number): void {
  const essence = essenceFor(floor)
  p.money += floorMoney(floor)
  E.bagAdd(p, essence)
  record.best = Math.max(record.best, floor)
  record.weekBest = Math.max(record.weekBest, floor)
  record.cur = Math.max(record.cur, floor + 1)
  YT.UI?.toast(`第 ${floor} 层通过！银两 ${floorMoney(floor)}、${DATA.itemName(essence)} ×1`)

  const prize = record.ms[floor] ? null : milestoneAt(floor)
  if (!prize) return
  record.ms[floor] = true
  for (const { id, n } of prize) E.bagAdd(p, id, n)
  YT.UI?.toast(`里程碑奖励：${prize.map(amountOf).join('、')}`)
}

/** Offers the next floor to whoever has won one, once he stands in the world again. */
export function tick(): void {
  if (!Tower._resume || YT.Game.state !== 'world') return
  Tower._resume = false
  YT.UI?.openTower()
}

/** Sends the hero to any floor for one fight, for the testers. */
export function gmJump(floor: number): string {
  const { player } = YT.Game
  if (!player) return '无角色'
  const jump = Math.max(1, Math.floor(floor))
  ensure(player)._jump = jump
  return `镇魔井：下一场为第 ${jump} 层（进度轴不变）`
}
