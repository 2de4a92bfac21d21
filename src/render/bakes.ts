import { canvas, context } from '../core'
import { Recent } from './recent'
import type { Texture } from './sheets'
import { stats } from './stats'
import type { Textures } from './textures'

type Ctx = CanvasRenderingContext2D

/** The longest side of a baked picture, in pixels. */
export const BAKE_MAX_SIDE = 1024

/** How many pictures a frame may bake. What comes later is drawn in plain 2D. */
const BUDGET = 512

/** Small pictures have a cache of their own, so that many short-lived ones don't drive out the large ones. */
const SMALL_SIDE = 96
const MOST_SMALL = 48
const MOST_LARGE = 512

/** A picture that was used this often is there to stay, and moves to a sheet that it shares with others. */
const STEADY = 20

/** A picture that was baked, and where it lies, seen from the pixel to which it belongs. */
interface Baked {
  readonly texture: Texture
  readonly dx: number
  readonly dy: number
  uses: number
}

/**
 * What the GPU can't draw, drawn once in plain 2D and kept as a texture. The key of a picture tells everything that shapes
 * its pixels, but not where it stands.
 */
export class Bakes {
  private readonly textures: Textures
  private readonly small: Recent<string, Baked>
  private readonly large: Recent<string, Baked>
  private scratch: Ctx | null = null
  private spent = 0

  constructor(textures: Textures) {
    this.textures = textures
    const release = ({ texture }: Baked) => textures.release(texture)
    this.small = new Recent(MOST_SMALL, release)
    this.large = new Recent(MOST_LARGE, release)
  }

  find(key: string): Baked | undefined {
    const found = this.large.use(key) ?? this.small.use(key)
    if (!found || found.texture.sheet.isGone) return undefined
    if (++found.uses === STEADY) this.textures.settle(found.texture)
    stats.bakeCacheHits++
    return found
  }

  /** Whether this frame may still bake. */
  get hasBudget(): boolean {
    return this.spent < BUDGET
  }

  /** Bakes a picture of this size. Its context is as if new: no transform, no shadow, nothing drawn. */
  make(key: string, w: number, h: number, draw: (ctx: Ctx) => void, dx = 0, dy = 0): Baked {
    const ctx = this.clean(w, h)
    draw(ctx)
    const cache = w <= SMALL_SIDE && h <= SMALL_SIDE ? this.small : this.large
    const baked = { texture: this.textures.upload(ctx.canvas), dx, dy, uses: 0 }
    cache.put(key, baked)
    stats.bakes++
    this.spent++
    return baked
  }

  /** The one canvas on which all pictures are baked. */
  private clean(w: number, h: number): Ctx {
    this.scratch ??= context(canvas(w, h))
    // Setting its size empties a canvas and resets its context, even when the size stays the same.
    Object.assign(this.scratch.canvas, { width: w, height: h })
    return this.scratch
  }

  beginFrame(): void {
    this.spent = 0
  }

  /** The context has lost all textures. */
  forget(): void {
    this.small.clear()
    this.large.clear()
  }
}
