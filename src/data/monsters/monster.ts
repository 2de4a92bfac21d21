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

export interface MonsterDefinition {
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
  money: number
  /** Can be caught as a pet. */
  capture: boolean
  skills: string[]
  art: CreatureSpec
  /** Gain of each stat per level. */
  growth: Growth
  drops: Drop[]
  desc: string
  boss?: true
  ai?: 'aggressive' | 'trickster'
  element: Element
  rare?: true
  /** A pet of that level can become the species `to`. */
  evolve?: { to: string; lv: number }
}
