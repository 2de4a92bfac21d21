/** The names of a creature's parts, and the record that puts one together. A missing part has its default. */

export type BodyShape = 'round' | 'tall' | 'snake' | 'quad' | 'coil' | 'avian' | 'insect' | 'humanoid' | 'float'
export type HeadShape = 'round' | 'snout' | 'beak' | 'skull' | 'long' | 'crest' | 'fangs' | 'mask'
export type TailKind = 'thin' | 'bushy' | 'fish' | 'curl' | 'fan' | 'dragon'
export type Pattern = 'stripes' | 'spots' | 'flame' | 'rosette' | 'runes'
export type WingKind = 'bat' | 'feather' | 'butterfly' | 'cloud'
export type EarKind = 'point' | 'round' | 'long' | 'fin'
export type HornKind = 'spike' | 'curved' | 'antler' | 'gem'
export type Feature = 'whiskers' | 'finridge' | 'mane'
export type Mouth = 'teeth' | 'grin'
export type Aura = 'fire' | 'ghost' | 'holy' | 'dark'

/** Sizes are pixels at scale 1. The feet stand at the origin, y grows downward, and the figure looks towards +x. */
export interface CreatureSpec {
  body?: { w?: number; h?: number; color?: string; belly?: string; shape?: BodyShape }
  /** `x` and `y` are the centre. */
  head?: { r?: number; color?: string; shape?: HeadShape; x?: number; y?: number }
  eyes?: { n?: number; size?: number; white?: string; pupil?: string; angry?: boolean }
  ears?: { type?: EarKind | 'none'; color?: string }
  horns?: { type?: HornKind | 'none'; color?: string }
  legs?: { n?: number; color?: string; len?: number }
  arms?: { color?: string }
  tail?: { type?: TailKind | 'none'; color?: string }
  /** `color2` is the lower pair of a butterfly, `speed` the beat in radians a second. */
  wings?: { type?: WingKind | 'none'; color?: string; color2?: string; speed?: number }
  shell?: { color?: string }
  spikes?: { count?: number; color?: string }
  pattern?: Pattern
  patternColor?: string
  aura?: Aura | 'none'
  mouth?: Mouth
  feature?: Feature
  featureColor?: string
  /** The colour of the plumes on a crested head. */
  crest?: string
  beak?: string
}

/** Each amount from 0 to 1. */
export interface CreaturePose {
  moving?: boolean
  cast?: number
  hurt?: number
  downed?: number
}
