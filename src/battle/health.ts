import { round } from '../core'
import { E } from '../rules'
import type { Fighter } from './fighter'

/** The share of its health that a fighter has left. */
export function health({ hp, maxHp }: Fighter): number {
  return hp / maxHp
}

/** Gives health back, and tells how much was missing of it. */
export function mend(unit: Fighter, amount: number): number {
  const before = unit.hp
  unit.hp = Math.min(unit.maxHp, before + amount)
  return unit.hp - before
}

/** Has someone stand again with a share of his health, free of what weakened him. */
export function standUp(unit: Fighter, share: number): void {
  unit.alive = true
  unit.alpha = 1
  unit.hp = Math.min(unit.maxHp, round(unit.maxHp * share))
  E.clearDebuff(unit)
}
