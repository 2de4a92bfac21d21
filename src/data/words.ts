/** Words that many catalogues share. */

export type MapId =
  | 'jianye'
  | 'donghai'
  | 'guojing'
  | 'changan'
  | 'huaguo'
  | 'longgong'
  | 'difu'
  | 'tiangong'
  | 'yuegong'
  | 'dayanta'
  | 'kunlun'
  | 'guixu'

export type Element = 'fire' | 'water' | 'metal' | 'wood' | 'none'

/** The five attributes: constitution, magic, strength, endurance, agility. */
export interface Attributes {
  con: number
  mag: number
  str: number
  end: number
  agi: number
}

/** Stats that equipment can raise. `hit`, `dodge` and `crit` count in percentage points there. */
export type StatKey = 'hp' | 'mp' | 'atk' | 'def' | 'spd' | 'spr' | 'hit' | 'dodge' | 'crit'

export type EquipSlot = 'weapon' | 'armor' | 'helm' | 'boot' | 'neck'

export type WeaponType =
  'blade' | 'fan' | 'sword' | 'staff' | 'ring' | 'axe' | 'hammer' | 'claw' | 'whip' | 'spear' | 'bow'

/** From 凡品 (0) to 极品 (4). */
export type QualityTier = 0 | 1 | 2 | 3 | 4

/** A number of one item or equipment template. */
export interface Goods {
  id: string
  n: number
}
