import { round } from '../core'
import { DATA } from '../data'
import type { StatusType } from '../data/skills/types'
import type { BattleUnit } from './units'

export interface StatusEffect {
  type: StatusType
  /** What a buff raises: the attack, when nothing else is said. */
  stat?: 'atk' | 'def' | 'spd' | 'spr' | 'crit'
  /** The share that a buff adds, or that a poison takes each round. */
  value?: number
  /** Rounds left. */
  turns: number
  /** The skill that seals. */
  name?: string
}

/** Adds a status, or strengthens the one of its kind that is there. */
export function addStatus(unit: BattleUnit, status: StatusEffect): StatusEffect {
  const held = unit.statuses.find(({ type, stat }) => type === status.type && stat === status.stat)
  if (!held) {
    unit.statuses.push(status)
    return status
  }
  held.turns = Math.max(held.turns, status.turns)
  held.value = Math.max(held.value ?? 0, status.value ?? 0)
  return held
}

export function hasStatus(unit: BattleUnit, type: StatusType): StatusEffect | null {
  return unit.statuses.find((status) => status.type === type) ?? null
}

/** What keeps a unit from acting, as the log tells it. */
export function holdOf(unit: BattleUnit): string | null {
  return DATA.HOLDS.find(({ by }) => hasStatus(unit, by))?.told ?? null
}

export function removeStatus(unit: BattleUnit, type: StatusType): void {
  unit.statuses = unit.statuses.filter((status) => status.type !== type)
}

export function clearDebuff(unit: BattleUnit): void {
  unit.statuses = unit.statuses.filter(({ type }) => type === 'buff')
}

/** Works the figures out anew from the plain ones, so it can be called any time. */
export function applyBuffs(unit: BattleUnit): void {
  const now = { ...unit.base }
  for (const { type, stat = 'atk', value = 0 } of unit.statuses) {
    if (type !== 'buff') continue
    if (stat === 'crit') now.crit += value
    else now[stat] *= 1 + value
  }
  unit.atk = round(now.atk)
  unit.def = round(now.def)
  unit.spd = round(now.spd)
  unit.spr = round(now.spr)
  unit.crit = now.crit
}
