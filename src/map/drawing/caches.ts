import { Bakes, baked, lettered, once } from '../../core'

/** A sprite with its shadow; the offsets lead from the sprite's corner to the corner of the whole. */
export interface Composite extends HTMLCanvasElement {
  _offX: number
  _offY: number
}

/** The ground in pieces of 8 × 8 tiles. */
export const chunks = new Bakes('chunk', 64, 64)
/** Objects with their shadows. */
export const composites = lettered(new Bakes<Composite>('obj', 160, 80))
/** Guardians, for a sixth of a second each. */
export const bossSprites = new Bakes(null, 24, 12)

/** Forgets how the map looks: another one is entered, or the effects have changed. */
export function clearChunks(): void {
  for (const cache of [chunks, composites, bossSprites]) cache.clear()
}

export function _cacheSizes(): { objComps: number; bossSprites: number; chunks: number } {
  return { objComps: composites.size, bossSprites: bossSprites.size, chunks: chunks.size }
}

type Painter = (ctx: GameContext) => void

const fitted = new Map<string, HTMLCanvasElement>()
const FITTED_MOST = 16

/**
 * A light or a shade of any size, painted once as if it were `sw` × `sh` large, so that each frame copies it as it is.
 * The key holds whatever shapes the picture, its size included.
 */
export function fitCanvas(
  key: string,
  w: number,
  h: number,
  sw: number,
  sh: number,
  paint: Painter,
): HTMLCanvasElement {
  const scaled = () =>
    baked(w, h, (ctx) => {
      ctx.scale(w / sw, h / sh)
      paint(ctx)
      ctx.resetTransform()
    })
  return once(fitted, key, scaled, FITTED_MOST)
}

const small = new Map<string, HTMLCanvasElement>()

/** A shadow from a small set of sizes, painted once. */
export function smallCanvas(key: string, w: number, h: number, paint: Painter): HTMLCanvasElement {
  return once(small, key, () => baked(w, h, paint))
}
