import type { BootStyle, HatStyle, RobeStyle } from '../../art/figures/human/look'
import type { EquipSlot, QualityTier, StatKey, WeaponType } from '../words'

/** What a hero who wears the piece looks like. */
export interface EquipLook {
  robeStyle?: RobeStyle
  hatStyle?: HatStyle
  boots?: BootStyle
  hue?: string
}

/** What all pieces of one kind of equipment share. */
export interface EquipmentTemplate {
  id: string
  name: string
  slot: EquipSlot
  /** The hero's level from which on it can be worn. */
  lv: number
  price: number
  icon: EquipSlot
  /** A colour; for weapons the weapon type. */
  color: string
  stats: { [stat in StatKey]?: number }
  kind: 'equip'
  wtype?: WeaponType
  desc: string
  look?: EquipLook
  artifact?: true
  q: QualityTier
}

/** The quality of each tier's pieces. Artifacts stand above the tiers and are all 极品. */
const TIER_Q = [0, 0, 1, 1, 2, 2, 3, 4] as const

/** The tier, from 0 to 7, that ends the id of an ordinary template: 5 for `w_bow_5`. Artifacts have none. */
export function equipTier(id: string): number | null {
  const digit = /^(?:w_[a-z]+|[ahbn])_(\d)$/.exec(id)?.[1]
  return digit === undefined ? null : Number(digit)
}

/** One row of the catalogue. */
export function eq(
  id: string,
  name: string,
  slot: EquipSlot,
  lv: number,
  stats: EquipmentTemplate['stats'],
  price: number,
  icon: EquipSlot,
  color: string,
  extra: Partial<EquipmentTemplate> = {},
): EquipmentTemplate {
  const tier = equipTier(id)
  const q = tier === null ? (extra.artifact ? 4 : 0) : (TIER_Q[tier] ?? 0)
  return { id, name, slot, lv, price, icon, color, stats, kind: 'equip', desc: '', q, ...extra }
}
