import { round, type Table, table } from '../../core'
import type { StatKey } from '../words'

/** From the first to the second number, both included. */
type Span = readonly [min: number, max: number]

interface AffixTable {
  /** The stats that a random line can raise. Every seeded roll picks by the place in this list. */
  pool: readonly StatKey[]
  /** What a level adds to the cap of a whole-number stat. */
  kInt: Table<number>
  /** Caps of the stats that count in percentage points, by quality. */
  ppCap: Table<readonly number[]>
  /** What the quality does to the caps of whole-number stats. */
  qMul: readonly number[]
  /** A value is drawn between these shares of the cap; beyond the cap it counts as the cap. */
  roll: Span
}

// biome-ignore format: table
export const EQ_AFF: AffixTable = {
  pool:  ['hp', 'mp', 'atk', 'def', 'spd', 'spr', 'hit', 'dodge', 'crit'],
  kInt:  table({ hp: 0.6, mp: 0.45, atk: 0.5, def: 0.45, spd: 0.4, spr: 0.4 }),
  ppCap: table({ hit: [2, 2, 3, 4, 5], dodge: [2, 2, 3, 4, 5], crit: [1, 1, 1, 2, 3] }),
  qMul:  [1, 1.1, 1.2, 1.32, 1.45],
  roll:  [0.7, 1.2],
}

// The lists below go by quality, from 凡品 to 极品.

// biome-ignore format: table
/** How many random lines a new piece gets. */
export const EQ_QTY: readonly Span[] = [[0, 2], [1, 3], [1, 4], [2, 5], [3, 5]]

// biome-ignore format: table
/** How many sockets a new piece gets. */
export const EQ_SOCK: readonly Span[] = [[0, 1], [0, 1], [1, 2], [1, 3], [2, 3]]

/** The most sockets that a piece can be given. */
export const SOCK_CAP: readonly number[] = [1, 1, 2, 3, 3]

/** The smelting essence that a piece yields, and how much more for each level of enhancement. */
export const SALVAGE: { readonly base: readonly number[]; readonly enhBonus: number } = {
  base: [2, 4, 8, 14, 25],
  enhBonus: 1,
}

/** The largest value of one random line, for the level of the template and the quality of the piece. */
export function affCap(stat: string, lv: number, q: number): number {
  const points = EQ_AFF.ppCap[stat]
  if (points) return points[q] || 1
  const perLevel = EQ_AFF.kInt[stat]
  if (!perLevel || !(lv > 0)) return 0
  // From left to right: in another order some products land on the other side of a half.
  return Math.max(1, round(lv * perLevel * (EQ_AFF.qMul[q] ?? 1) * 1.25))
}

/** One random value. It takes exactly one draw, or none where nothing can be rolled: seeded rolls count on it. */
export function affRoll(stat: string, lv: number, q: number, rng: () => number): number {
  const cap = affCap(stat, lv, q)
  if (cap <= 0) return 0
  const [low, high] = EQ_AFF.roll
  return Math.max(1, Math.min(cap, round(cap * (low + (high - low) * rng()))))
}
