import type { Element } from '../words'
import type { SkillType } from './types'

export type SkillTarget = 'enemy' | 'allEnemy' | 'ally' | 'allAlly' | 'self' | 'lowestAlly' | 'deadAlly'

/** Chooses the element, the projectile's path, the drawn effect and the sound of a skill. */
export type EffectFamily =
  'slash' | 'claw' | 'water' | 'wind' | 'thunder' | 'fire' | 'seal' | 'heal' | 'buff' | 'dark' | 'poison'

/** What a pet's passive does, by the name that stats and battle read. */
export type PassiveEffect =
  | 'physMul'
  | 'magicMul'
  | 'critAdd'
  | 'spdMul'
  | 'hpMul'
  | 'atkMul'
  | 'defMul'
  | 'sprMul'
  | 'hitAdd'
  | 'dodgeAdd'
  | 'mpMul'
  | 'regen'
  | 'counter'
  | 'thorns'
  | 'leech'
  | 'parry'
  | 'critResist'
  | 'nightMul'
  | 'darkMul'
  | 'defPen'
  | 'sprPen'
  | 'firstTurn'
  | 'killHeal'
  | 'revive'

/** The merged effects of a pet's passives. */
export type PassiveEffects = { [effect in PassiveEffect]?: number }

/** What only some skills have. */
export interface SkillExtras {
  /** The caster sits out the next round. */
  rest?: true
  /** Factor on the caster's hit value. */
  acc?: number
  /** Share of the maximum health that the cast costs. */
  selfCost?: number
  /** Rounds that the status lasts. */
  turns?: number
  /** The seal is a sleep, which a physical hit ends. */
  sleep?: true
  /** Base chance of the seal. */
  rate?: number
  /** The stat that a buff raises, and by which share. */
  stat?: 'atk' | 'def' | 'spr' | 'spd' | 'crit'
  value?: number
  /** Base of a fixed damage. */
  fixed?: number
  /** Share of the maximum health that the poison takes each round. */
  dot?: number
  /** Share of the damage that heals the caster. */
  drain?: number
  /** Half physical, half magical. */
  hybrid?: true
  /** The multiplier that a hero's passive raises. */
  heroPassive?: 'hpMul' | 'atkMul' | 'defMul' | 'sprMul' | 'spdMul'
  /** The effects of a pet's passive. */
  passive?: PassiveEffects
}

export interface SkillDefinition extends SkillExtras {
  id: string
  name: string
  /** The hero's level that unlocks it; 0 when nothing locks it. */
  lv: number
  type: SkillType
  /** Mana, paid once a cast. */
  cost: number
  target: SkillTarget
  /** Multiplier of the base amount. */
  power: number
  /** Strikes a cast. */
  hits: number
  fx: EffectFamily
  color: string
  desc: string
  element: Element
  /** The effect of a pet's passive, and whether it is the basic or the advanced one. */
  pvMech?: PassiveEffect
  pvTier?: 1 | 2
}

/** What each family is made of. */
// biome-ignore format: a table
export const ELEMENT_OF_FAMILY: { readonly [family in EffectFamily]: Element } = {
  fire: 'fire', water: 'water', thunder: 'metal', poison: 'wood',
  slash: 'none', claw: 'none', wind: 'none', dark: 'none', seal: 'none', heal: 'none', buff: 'none',
}

/** Makes a skill; it enters no table. */
export function S(
  id: string,
  name: string,
  lv: number,
  type: SkillType,
  cost: number,
  target: SkillTarget,
  power: number,
  hits: number | undefined,
  fx: EffectFamily,
  color: string,
  desc: string,
  extras?: SkillExtras,
): SkillDefinition {
  const element = ELEMENT_OF_FAMILY[fx]
  return { id, name, lv, type, cost, target, power, hits: hits || 1, fx, color, desc, element, ...extras }
}
