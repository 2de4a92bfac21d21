import type { Rgba } from './colors'
import type { Matrix } from './geometry'
import { type Sheet, smoothen, type Texture } from './sheets'
import { stats } from './stats'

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

/** Quads that are drawn from one sheet in one way. */
interface Segment {
  readonly first: number
  readonly count: number
  readonly sheet: Sheet
  readonly mode: Blend
  readonly isSmooth: boolean
}

/** Notes down the quads of a frame in their order, and has the GPU draw them all at once. */
export class Quads {
  /** Has to run before the next quad: what was drawn elsewhere meanwhile lies beneath it. */
  interrupt: (() => void) | null = null
  private readonly gl: WebGLRenderingContext
  private readonly onDrawn: () => void
  private segments: Segment[] = []
  /** The run that is being written: how it is drawn, where it begins, and how many quads it has. */
  private sheet: Sheet | null = null
  private mode: Blend = 'source-over'
  private isSmooth = true
  private base = 0
  private count = 0
  /** The mode that the GPU is set to. */
  private blend: Blend | null = null
  /** Where the last quad begins in the store, and what it is drawn from. */
  private at = 0
  private texture: Texture | null = null

  constructor(gl: WebGLRenderingContext, onDrawn: () => void) {
    this.gl = gl
    this.onDrawn = onDrawn
  }

  /** Adds a quad. Its corners, its place in the texture and its tint have to follow. */
  begin(texture: Texture, mode: Blend, isSmooth = true): void {
    this.interrupt?.()
    const isFull = this.base + this.count === MAX_QUADS
    const { sheet } = texture
    if (isFull || sheet !== this.sheet || mode !== this.mode || isSmooth !== this.isSmooth) this.close()
    if (isFull) this.drain()
    this.sheet = sheet
    this.mode = mode
    this.isSmooth = isSmooth
    this.texture = texture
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
    const { texture } = this
    if (!texture) return
    const { sheet, x, y, w, h } = texture
    const left = (x + u0 * w) / sheet.w
    const top = (y + v0 * h) / sheet.h
    const right = (x + u1 * w) / sheet.w
    const bottom = (y + v1 * h) / sheet.h
    this.pairs(this.at + 2, left, top, right, top, right, bottom, left, bottom)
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
    const { sheet, mode, isSmooth, base, count } = this
    if (!count || !sheet) return
    this.segments.push({ first: base, count, sheet, mode, isSmooth })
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

  private draw({ first, count, sheet, mode, isSmooth }: Segment): void {
    const { gl } = this
    if (mode !== this.blend) {
      const [source, ground] = BLENDS[mode]
      gl.blendFunc(gl[source], gl[ground])
      this.blend = mode
    }
    gl.bindTexture(gl.TEXTURE_2D, sheet.handle)
    if (sheet.isSmooth !== isSmooth) smoothen(gl, sheet, isSmooth)
    gl.drawArrays(gl.TRIANGLES, first * VERTS_PER_QUAD, count * VERTS_PER_QUAD)
    stats.drawCalls++
  }

  /** The context was lost, and with it whatever wasn't drawn yet. */
  forget(): void {
    this.segments = []
    this.sheet = null
    this.base = 0
    this.count = 0
    this.blend = null
  }
}
