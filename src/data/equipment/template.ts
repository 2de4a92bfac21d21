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
