import type { LandmarkType } from '../../art/scenery'
import type { TrackName } from '../../audio/sequencer'
import type { MapId } from '../../data/words'
import type { Weather } from '../../world/weather/kinds'
import type { DecorationName } from '../generation/decoration/catalogue'

/** A rectangle of tiles: its top left tile and its size. */
export interface Rect {
  x: number
  y: number
  w: number
  h: number
}

export interface BuildingRow extends Rect {
  style: 'inn' | 'shop' | 'temple' | 'home'
  /** What its signboard says. */
  sign: string
  /** A palette of its own. */
  arch?: string
}

export interface LandmarkRow {
  x: number
  y: number
  type: LandmarkType
  sign?: string
}

/** Under which names a map counts its decoration. */
export type DecorationCount = Exclude<DecorationName, 'redFlower'> | 'flowerRed'

/** A piece of decoration with its place. */
export interface DecoEntry {
  x: number
  y: number
  /** The kind of a tree. */
  kind?: string
  /** The variant. */
  v?: number
  /** The cloth and the character of a banner. */
  color?: string
  ch?: string
}

export interface MapPortal {
  x: number
  y: number
  to: MapId
  /** Where one arrives on that map. */
  tx: number
  ty: number
  /** What is cut into the edge of the map to reach the portal. */
  gap?: Rect
  label: string
}

/** The guardian of a map. */
export interface MapBoss {
  x: number
  y: number
  /** The species. */
  id: string
}

/** A species that roams a map. */
export interface EncounterEntry {
  id: string
  /** Its weight among the others. */
  w: number
  /** Its levels. */
  min: number
  max: number
}

/** A place as it is written down; `Maps.get` makes it walkable. Places are tiles. */
export interface MapDefinition {
  id: MapId
  name: string
  w: number
  h: number
  theme: 'city' | 'field' | 'mountain'
  /** The music. */
  bgm: TrackName
  /** Where the defeated wake up. */
  safeCity?: boolean
  /** The codes of the ground and of the two outermost rings. */
  ground: number
  edge: number
  /** How often wild monsters appear. */
  encounter: number
  /** The mood: paving, haze, light, portals. */
  tint: string
  /** The palette of the houses. */
  arch?: string
  /** What drifts through the air, each with its strength. */
  weather?: { [kind in Weather]?: number }
  spawn: { x: number; y: number }
  roads?: Rect[]
  paths?: Rect[]
  water?: Rect[]
  sand?: Rect[]
  buildings?: BuildingRow[]
  landmarks?: LandmarkRow[]
  /** How many pieces of each kind of decoration are scattered. */
  deco: { [category in DecorationCount]?: number }
  /** Decoration with fixed places; its kinds aren't scattered. */
  decoExplicit?: { [category: string]: DecoEntry[] | undefined }
  treeKinds?: string[]
  bannerColor?: string
  bannerCh?: string
  portals?: MapPortal[]
  gate?: { x: number; y: number; sign: string }
  boss?: MapBoss
  monsters: EncounterEntry[]
  /** What lies beyond the edge, unless the theme says it. */
  barrier?: 'wall' | 'cliff' | 'water'
}
