/** The colours and shapes of a human figure. Saved games keep looks, so the names of the fields never change. */

export type RobeStyle = 'guangxiu' | 'jinzhuang' | 'daopao' | 'sengpao' | 'lieshu' | 'qunju'
export type HatStyle = 'none' | 'daoguan' | 'wujin' | 'rujin' | 'douli' | 'sengmao'
export type BootStyle = 'buxie' | 'zhanyu' | 'bangtui'
export type Direction = 'down' | 'up' | 'left' | 'right'

/** Variants 0 to 2 of each part of the face. */
export interface Face {
  eyes: number
  brow: number
  mouth: number
  shape: number
}

export interface Build {
  /** Factors of width and height. */
  w?: number
  h?: number
  /** A child: small, with a large head. */
  kid?: boolean
  /** A stoop, up to 0.3. */
  hunch?: number
}

export interface Hat {
  style?: HatStyle
  col?: string
}

/** What the figure wears, part by part. */
interface Outfit {
  style?: RobeStyle
  robe?: string
  robe2?: string
  trim?: string
  pants?: string
  belt?: string
  cape?: string | null
  hat?: Hat | null
  boots?: BootStyle
}

export interface HumanLook {
  robe?: string
  /** The robe's dark tone: hem and sleeves. */
  robe2?: string
  trim?: string
  pants?: string
  belt?: string
  skin?: string
  hair?: string
  /** 0 shaven, 1 topknot, 2 long, 3 two buns, 4 a cap under a crown, 5 flowing. */
  hairStyle?: number
  robeStyle?: RobeStyle
  boots?: BootStyle
  hatColor?: string | null
  hatStyle?: HatStyle
  cape?: string | null
  /** One of the weapon painter's types, or "none". */
  weapon?: string
  weaponTint?: string
  face?: Partial<Face>
  build?: Build
  outfit?: Outfit
}

/** How the figure stands, set on a copy of its look. */
interface PoseInput {
  scale?: number
  dir?: Direction
  /** Radians of the walking or breathing cycle. */
  phase?: number
  moving?: boolean
  /** A strike above 0, a wind-up below. */
  atkPose?: number
  /** From 0 to 1. */
  cast?: number
  hurt?: number
  downed?: number
}

export type PosedLook = HumanLook & PoseInput
