import type { MapId, QualityTier } from '../words'

type ItemKind = 'use' | 'capture' | 'tmap' | 'mat' | 'gem'

/** What using the item does. */
export interface ItemUse {
  hp?: number
  mp?: number
  /** The whole party gets it. */
  all?: true
  /** Revives a fallen ally with this share of its health. */
  revive?: number
  cleanse?: true
  /** Experience for every pet of the team. */
  petExp?: number
  /** Loyalty for one pet. */
  petFood?: number
  /** The skill that a scroll teaches. */
  petSkill?: string
  /** The taught skill is never displaced. */
  mjKeep?: boolean
  /** Starts a treasure hunt. */
  tmap?: true
}

export interface CaptureTool {
  /** Multiplier of the chance to catch. */
  mul: number
  /** A further multiplier at night. */
  night?: number
  /** Factor for rare species, in place of the usual one. */
  rareFix?: number
}

export interface ItemDefinition {
  id: string
  name: string
  kind: ItemKind
  q: QualityTier
  price: number
  /** What one piece fetches. */
  sell: number
  /** The picture's kind. */
  icon: string
  color: string
  desc: string
  use?: ItemUse
  /** Of use in a battle, where `src/battle/items.ts` says what it does. */
  battle?: true
  capture?: CaptureTool
  noSell?: boolean
  quest?: true
  /** The essence of this map. */
  essence?: MapId
  /** Which gem it is, and its level. */
  gem?: string
  lv?: number
}

/** One row of the catalogue; what only some items have stands in `extra`. */
export function row(
  id: string,
  name: string,
  kind: ItemKind,
  q: QualityTier,
  price: number,
  sell: number,
  icon: string,
  color: string,
  extra: Partial<ItemDefinition> | undefined,
  desc: string,
): ItemDefinition {
  return { id, name, kind, q, price, sell, icon, color, desc, ...extra }
}
