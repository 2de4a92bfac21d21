import type { SkillDefinition } from '../data/skills/skill'
import type { Battle } from './battle'
import type { Fighter } from './fighter'

export interface DamageRoll {
  dmg: number
  crit: boolean
  /** The factor of the elements: 1 is neutral. */
  elem: number
}

export type DamageKind = 'phys' | 'magic' | 'fixed'

export function rollHit(_attacker: Fighter, _target: Fighter, _skill: SkillDefinition): boolean {
  return false
}

export function calcDamage(
  _battle: Battle,
  _attacker: Fighter,
  _target: Fighter,
  _skill: SkillDefinition,
  _strike = 0,
  _charged = false,
): DamageRoll {
  return { dmg: 1, crit: false, elem: 1 }
}

export function damage(
  _battle: Battle,
  _target: Fighter,
  _amount: number,
  _crit: boolean,
  _kind: DamageKind,
  _elem = 1,
): void {}

export function miss(_target: Fighter): void {}
