import type { CreatureSpec } from '../../art/figures/creature/spec'
import type { Element } from '../words'

export interface Growth {
  hp: number
  atk: number
  def: number
  spd: number
  spr: number
}

export interface Drop {
  /** An item or an equipment template. */
  id: string
  /** Chance that one defeated monster drops a piece. */
  rate: number
}

/** What the table says of a species. */
export interface Species {
  id: string
  name: string
  /** The level at which the species has the stats below. */
  lv: number
  hp: number
  mp: number
  atk: number
  def: number
  spd: number
  spr: number
  exp: number
  /** Silver for a victory. */
  money: number
  /** Can be caught as a pet. */
  capture: boolean
  /** A caught pet knows them in this order. */
  skills: string[]
  art: CreatureSpec
  /** Gain of each stat per level. */
  growth: Growth
  drops: Drop[]
  desc: string
}

export interface MonsterDefinition extends Species {
  boss?: true
  /** How it chooses its moves, unless like any wild monster or boss. */
  ai?: 'aggressive' | 'trickster'
  element: Element
  rare?: true
  /** Factor of the experience that it brings, unless 1. */
  expRate?: number
  /** A pet of that level can become the species `to`. */
  evolve?: { to: string; lv: number }
}

/** One row of the table. */
export function M(
  id: string,
  name: string,
  lv: number,
  hp: number,
  mp: number,
  atk: number,
  def: number,
  spd: number,
  spr: number,
  exp: number,
  money: number,
  capture: boolean,
  skills: string[],
  art: CreatureSpec,
  growth: Growth,
  drops: Drop[] = [],
  desc = '',
): Species {
  return { id, name, lv, hp, mp, atk, def, spd, spr, exp, money, capture, skills, art, growth, drops, desc }
}
