import { table } from '../../core'

/** What the layers of air and water need to know of a map. */
export interface Land {
  id: string
  /** Its size in tiles. */
  w: number
  h: number
  /** One entry for each tile, row by row; where there is water it isn't 0. */
  waterMask?: ArrayLike<number> | null
  def: {
    tint?: string
    /** How strong each weather is, from 0 to 1. */
    weather?: { mist?: number; fog?: number }
  }
}

/** Draws a layer over the view whose upper left corner is (camX, camY) in the world, `t` seconds on the world's clock. */
export type LandPainter = (
  ctx: GameContext,
  land: Land,
  camX: number,
  camY: number,
  viewW: number,
  viewH: number,
  t: number,
) => void

/** The air of a place. */
interface Air {
  /** How much mist there is when the weather brings none, from 0 to 1. */
  mist: number
  /** Red, green and blue of the mist. */
  mistColor: string
  /** How much of its strength the mist keeps; over the sea it would hide too much. */
  mistKept: number
  /** How strong the light is that falls through the clouds. */
  shafts: number
}

const WHITE = '233,240,238'

const air = (mist: number, shafts: number, mistColor = WHITE, mistKept = 1): Air => ({
  mist,
  mistColor,
  mistKept,
  shafts,
})

// biome-ignore format: a table
const airs = table<Air>({
  plain:  air(0.30, 0.80),
  forest: air(0.45, 1.00),
  jiang:  air(0.35, 0.60),
  tang:   air(0.30, 0.70),
  temple: air(0.45, 0.55, '216,206,190'),
  heaven: air(0.40, 1.25),
  moon:   air(0.50, 0.65),
  ghost:  air(0.75, 0.45, '140,180,225'),
  sea:    air(0.50, 0.28, '185,222,238', 0.55),
})

const CLEAR = air(0, 0.6)

/** The air over a map, by its tint. */
export function airOver(land: Land): Air {
  return airs[land.def.tint ?? ''] ?? CLEAR
}
