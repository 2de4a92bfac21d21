import { table } from '../core'
import { BAL } from './tuning'

export { ELEMENT_OF_FAMILY as ELEM_OF_FX } from '../data/skills/skill'

/** What each element overcomes. */
export const ELEM_CYCLE = table({ metal: 'wood', wood: 'earth', earth: 'water', water: 'fire', fire: 'metal' })

export const ELEM_CHAR = table({ metal: '金', wood: '木', water: '水', fire: '火', earth: '土', none: '无' })

/** The factor of a blow. Elements that don't meet in the cycle, and those who have none, change nothing. */
export function elemMul(attacking = 'none', defending = 'none'): number {
  if (ELEM_CYCLE[attacking] === defending) return 1 + BAL.elemAdv
  if (ELEM_CYCLE[defending] === attacking) return 1 - BAL.elemDis
  return 1
}

/** What overcomes an element. */
export function elemCounterOf(element?: string): string {
  return Object.keys(ELEM_CYCLE).find((stronger) => ELEM_CYCLE[stronger] === element) ?? 'none'
}
