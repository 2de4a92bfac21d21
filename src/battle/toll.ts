import { round } from '../core'
import { E } from '../rules'
import type { PlayerRecord } from '../rules/records'
import type { Battle } from './battle'
import type { BattleResult } from './result'

/** Up to this level a defeat costs nothing. */
const SPARED_LV = 10

/** What a defeat takes from the hero's record, in the order in which it is told. */
// biome-ignore format: a table
export const TOLLS = [
  { of: 'exp',   name: '经验', loss: (p: PlayerRecord) => Math.min(p.exp, round(E.expNeed(p.lv) * 0.08)) },
  { of: 'money', name: '银两', loss: (p: PlayerRecord) => round(p.money * 0.05) },
] as const

/** What was lost, as negative numbers. */
export type Losses = { [of in (typeof TOLLS)[number]['of']]?: number }

/** Takes what a defeat costs. The tower takes nothing. */
export function takeToll({ player, towerFloor }: Battle, result: BattleResult): void {
  result.noPenalty = Boolean(towerFloor) || player.lv <= SPARED_LV
  if (result.noPenalty) return
  for (const { of, loss } of TOLLS) {
    const lost = loss(player)
    player[of] = (player[of] ?? 0) - lost
    result[of] = (result[of] ?? 0) - lost
  }
}
