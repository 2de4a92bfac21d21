import type { DynamicNpc } from '../data/people/person'

export interface BlackStockEntry {
  id: string
  price: number
  sold: boolean
}

export function rerollBlack(): void {}

/** Opens and closes the night market. */
export function updateMarket(): void {}

export function blackNpc(): DynamicNpc | null {
  return null
}
