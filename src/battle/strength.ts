import { DATA } from '../data'
import type { SkillDefinition } from '../data/skills/skill'
import type { Force } from '../data/skills/types'
import { E } from '../rules'
import { elemMul } from './elements'
import type { Fighter } from './fighter'
import { BAL } from './tuning'

// What a blow is worth before any luck: the rules roll their dice on it, and the AI plans with it.

/** Of a fixed damage: without a value of its own, per level of the attacker, and the share that reaches a boss. */
const FIXED = { base: 60, perLevel: 3.5, onBoss: 0.55 }

/** Strength against resistance. Below 0 the target is too tough. */
export function clash(attacker: Fighter, target: Fighter, force: Force = 'arms'): number {
  const { K } = E
  const { defPen = 0, sprPen = 0 } = attacker.passives ?? {}
  if (force === 'spirit') return attacker.spr * K.magicA - target.spr * (1 - sprPen) * K.magicB
  return attacker.atk * K.physA - target.def * (1 - defPen) * K.physB
}

/** Enemies strike a little softer than the hero's side. */
export function sideFactor({ side }: Fighter): number {
  return side === 'enemy' ? E.K.enemyBonus : 1
}

export function powerOf(attacker: Fighter, skill: SkillDefinition): number {
  return (skill.power || 1) * E.skillMul(attacker.ref, skill)
}

/** What gets through any resistance, at a power of 1. */
export function leastDamage({ spr, atk }: Fighter, skill: SkillDefinition): number {
  return DATA.kindOf(skill).force === 'spirit' ? spr * E.K.minMagic : atk * E.K.minPhys
}

/** Damage that no resistance, passive or guard changes. */
export function fixedDamage({ lv }: Fighter, { boss }: Fighter, { fixed = FIXED.base }: SkillDefinition): number {
  return (fixed + lv * FIXED.perLevel) * (boss ? FIXED.onBoss : 1)
}

/** What one strike of a skill should take from a target, as the AI sees it: it thinks of no passives and levels. */
export function estimateDamage(actor: Fighter, target: Fighter, skill: SkillDefinition): number {
  const elem = elemMul(skill.element, target.element)
  const { damage, force } = DATA.kindOf(skill)
  if (damage === 'fixed') return Math.max(1, fixedDamage(actor, target, skill) * elem)
  const power = powerOf(actor, skill)
  const guard = target.guarding ? BAL.guardMul : 1
  const amount = clash(actor, target, force) * sideFactor(actor) * elem * power * guard
  return Math.max(amount, leastDamage(actor, skill) * power, 1)
}
