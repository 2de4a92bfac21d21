import type { Rgba } from './colors'
import type { Matrix } from './geometry'
import { stats } from './stats'
import type { Texture } from './textures'

const MAX_QUADS = 4096
/** Two triangles, from the top left corner to the bottom right one. */
const VERTS_PER_QUAD = 6
/** The place in pixels, the place in the texture from 0 to 1, and a premultiplied tint. */
const FLOATS_PER_VERT = 8
const FLOATS_PER_QUAD = VERTS_PER_QUAD * FLOATS_PER_VERT

/** All quads of a frame. Only one renderer is in the middle of a frame at a time. */
export const BATCH_F32 = new Float32Array(MAX_QUADS * FLOATS_PER_QUAD)

export const QUAD_BYTES = { vertex: 4 * FLOATS_PER_VERT, all: BATCH_F32.byteLength }

/** How a quad and what lies beneath it are weighed in each composite mode. Colours are premultiplied. */
const BLENDS = {
  'source-over': ['ONE', 'ONE_MINUS_SRC_ALPHA'],
  lighter: ['ONE', 'ONE'],
  multiply: ['DST_COLOR', 'ONE_MINUS_SRC_ALPHA'],
  'source-atop': ['DST_ALPHA', 'ONE_MINUS_SRC_ALPHA'],
  'destination-out': ['ZERO', 'ONE_MINUS_SRC_ALPHA'],
  'destination-over': ['ONE_MINUS_DST_ALPHA', 'ONE'],
  /** Not one of a canvas's modes: puts pixels in the place of those beneath. */
  replace: ['ONE', 'ZERO'],
} as const

export type Blend = keyof typeof BLENDS

/** Whether the GPU composes as a plain canvas does. */
export function compSupported(mode: string): mode is Blend {
  return mode !== 'replace' && Object.hasOwn(BLENDS, mode)
}

/** Quads that share a texture and a composite mode. */
interface Segment {
  readonly first: number
  readonly count: number
  readonly texture: Texture
  readonly mode: Blend
}

/** Notes down the quads of a frame in their order, and has the GPU draw them all at once. */
export class Quads {
  /** Has to run before the next quad: what was drawn elsewhere meanwhile lies beneath it. */
  interrupt: (() => void) | null = null
  private readonly gl: WebGLRenderingContext
  private readonly onDrawn: () => void
  private segments: Segment[] = []
  /** The run that is being written: its texture and mode, where it begins, and how many quads it has. */
  private texture: Texture | null = null
  private mode: Blend = 'source-over'
  private base = 0
  private count = 0
  /** The mode that the GPU is set to. */
  private blend: Blend | null = null
  /** Where the last quad begins in the store. */
  private at = 0

  constructor(gl: WebGLRenderingContext, onDrawn: () => void) {
    this.gl = gl
    this.onDrawn = onDrawn
  }

  /** Adds a quad. Its corners, its place in the texture and its tint have to follow. */
  begin(texture: Texture, mode: Blend): void {
    this.interrupt?.()
    const isFull = this.base + this.count === MAX_QUADS
    if (isFull || texture !== this.texture || mode !== this.mode) this.close()
    if (isFull) this.drain()
    this.texture = texture
    this.mode = mode
    this.at = (this.base + this.count++) * FLOATS_PER_QUAD
    stats.quads++
  }

  /** In pixels of the canvas: top left, top right, bottom right, bottom left. */
  corners(x0: number, y0: number, x1: number, y1: number, x2: number, y2: number, x3: number, y3: number): void {
    this.pairs(this.at, x0, y0, x1, y1, x2, y2, x3, y3)
  }

  /** The corners of a rectangle under a transform. */
  rectangle(m: Matrix, x: number, y: number, w: number, h: number): void {
    const left = m.a * x + m.c * y + m.e
    const top = m.b * x + m.d * y + m.f
    const [ux, uy, vx, vy] = [m.a * w, m.b * w, m.c * h, m.d * h]
    this.pairs(this.at, left, top, left + ux, top + uy, left + ux + vx, top + uy + vy, left + vx, top + vy)
  }

  /** The part of the texture, from 0 to 1 across it. */
  part(u0: number, v0: number, u1: number, v1: number): void {
    this.pairs(this.at + 2, u0, v0, u1, v0, u1, v1, u0, v1)
  }

  /** Premultiplied, from 0 to 1. */
  tint(r: number, g: number, b: number, a: number): void {
    const end = this.at + FLOATS_PER_QUAD
    for (let i = this.at + 4; i < end; i += FLOATS_PER_VERT) {
      BATCH_F32[i] = r
      BATCH_F32[i + 1] = g
      BATCH_F32[i + 2] = b
      BATCH_F32[i + 3] = a
    }
  }

  /** The colour that white turns into, under an opacity from 0 to 1. */
  color([r, g, b, a]: Rgba, opacity: number): void {
    const alpha = (opacity * a) / 255
    const share = alpha / 255
    this.tint(r * share, g * share, b * share, alpha)
  }

  /** Writes a pair of numbers for each corner, from a place in the first vertex on. */
  private pairs(
    at: number,
    x0: number,
    y0: number,
    x1: number,
    y1: number,
    x2: number,
    y2: number,
    x3: number,
    y3: number,
  ): void {
    BATCH_F32[at] = x0
    BATCH_F32[at + 1] = y0
    BATCH_F32[at + 8] = x1
    BATCH_F32[at + 9] = y1
    BATCH_F32[at + 16] = x2
    BATCH_F32[at + 17] = y2
    BATCH_F32[at + 24] = x0
    BATCH_F32[at + 25] = y0
    BATCH_F32[at + 32] = x2
    BATCH_F32[at + 33] = y2
    BATCH_F32[at + 40] = x3
    BATCH_F32[at + 41] = y3
  }

  /** Ends the run that is being written. */
  close(): void {
    const { texture, mode, base, count } = this
    if (!count || !texture) return
    this.segments.push({ first: base, count, texture, mode })
    this.base += count
    this.count = 0
    stats.batches++
  }

  /** Has the GPU draw all that is noted down. */
  drain(): void {
    this.close()
    if (this.segments.length) {
      const { gl } = this
      gl.bufferSubData(gl.ARRAY_BUFFER, 0, BATCH_F32.subarray(0, this.base * FLOATS_PER_QUAD))
      stats.vboUploads++
      for (const segment of this.segments) this.draw(segment)
      this.segments = []
      this.base = 0
    }
    this.onDrawn()
  }

  private draw({ first, count, texture, mode }: Segment): void {
    const { gl } = this
    if (mode !== this.blend) {
      const [source, ground] = BLENDS[mode]
      gl.blendFunc(gl[source], gl[ground])
      this.blend = mode
    }
    gl.bindTexture(gl.TEXTURE_2D, texture.handle)
    gl.drawArrays(gl.TRIANGLES, first * VERTS_PER_QUAD, count * VERTS_PER_QUAD)
    stats.drawCalls++
  }

  /** The context was lost, and with it whatever wasn't drawn yet. */
  forget(): void {
    this.segments = []
    this.texture = null
    this.base = 0
    this.count = 0
    this.blend = null
  }
}
