import { pick, randi } from '../core'
import { DATA } from '../data'
import type { Goods } from '../data/words'
import type { TreasureSpot } from './records'

/** Where the treasure of a new map lies. */
export function rollTreasureSpot(): TreasureSpot {
  return { ...pick(DATA.TREASURE_SPOTS) }
}

interface TreasureLoot {
  money: number
  items: Goods[]
  /** The dig wakes a guardian. */
  guard: boolean
}

/** What a dig brings up. */
export function rollTreasureLoot(): TreasureLoot {
  const rows = DATA.TREASURE_LOOT
  let r = Math.random() * rows.reduce((sum, row) => sum + row.w, 0)
  const row =
    rows.find(({ w }) => {
      r -= w
      return r <= 0
    }) ?? rows.at(-1)
  return {
    money: row && 'money' in row ? randi(...row.money) : 0,
    items: row && 'items' in row ? row.items.map((goods) => ({ ...goods })) : [],
    guard: Boolean(row && 'guard' in row),
  }
}
