import type { Sprite } from '../art/pictures'
import type { MapDefinition } from './definitions/definition'
import type { DecorationName } from './generation/decoration/catalogue'

/** Something that stands on a map. */
export interface MapObject {
  type: string
  /** Its tile; of houses, landmarks and gates the top left one. */
  tx: number
  ty: number
  /** The footprint of houses, landmarks and gates, in tiles. */
  tw?: number
  th?: number
  /** The kind of a tree. */
  kind?: string
  /** The variant. */
  v?: number
  /** The picture. A guardian has none here. */
  sprite: Sprite | null
  /** The second picture of a banner, which sways. */
  sprite2?: Sprite
  /** From the tile's corner to the picture's, in pixels. */
  ox?: number
  oy?: number
  /** The list of objects is sorted by it. */
  sortY: number
  /** The height at which the picture's root stands on the map, in pixels. */
  vb: number
  /** Tiles that block, counted from its own. */
  solid?: [dx: number, dy: number][]
  /** The kind under which it was scattered. */
  decoCat?: DecorationName
  /** Placed by hand. */
  explicit?: true
}

/** A walkable map. It never changes, and is the same on every device. Arrays hold the tiles row by row. */
export interface MapInstance {
  def: MapDefinition
  id: string
  name: string
  w: number
  h: number
  /** The code of the ground. */
  ground: Uint8Array
  /** 1 where one can't walk. */
  coll: Uint8Array
  objs: MapObject[]
  /** Where the guardian stands. */
  bossObj: MapObject | null
  /** 1 where the ground is water. */
  waterMask: Uint8Array
}
