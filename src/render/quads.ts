import type { Rgba } from './colors'
import type { Matrix } from './geometry'
import { type Sheet, smoothen, type Texture } from './sheets'
import { stats } from './stats'
import type { Textures } from './textures'

const MAX_QUADS = 4096
/** Its corners: top left, top right, bottom right, bottom left. */
const VERTS_PER_QUAD = 4
/**
 * The place in pixels, the place in the sheet from 0 to 1, the sheet's number in its run, a premultiplied tint, and the
 * part of the sheet that belongs to the picture: what lies around it doesn't pass into its edges.
 */
const FLOATS_PER_VERT = 8
const FLOATS_PER_QUAD = VERTS_PER_QUAD * FLOATS_PER_VERT

/** All quads of a frame. Only one renderer is in the middle of a frame at a time. */
export const BATCH_F32 = new Float32Array(MAX_QUADS * FLOATS_PER_QUAD)
/** The tint takes the place of one number: a byte for each channel. So does each corner of the picture's part. */
const WORDS = new Uint32Array(BATCH_F32.buffer)
const CHANNELS = new Uint8ClampedArray(BATCH_F32.buffer)

export const QUAD_BYTES = { vertex: 4 * FLOATS_PER_VERT, all: BATCH_F32.byteLength }

/** Two triangles for each quad, from its top left corner to the bottom right one. */
const TRIANGLES = [0, 1, 2, 0, 2, 3]
export const cornersOfAll = () =>
  new Uint16Array(MAX_QUADS * 6).map((_, i) => 4 * Math.floor(i / 6) + (TRIANGLES[i % 6] ?? 0))

/** How many sheets the quads of a run may be drawn from: each sheet more is one more question for every pixel. */
export const SHEETS_PER_RUN = 4

/** A run needs all the sheets at hand. */
const ALL_USED = 2 ** SHEETS_PER_RUN - 1

const isThere = (sheet?: Sheet): sheet is Sheet => sheet?.isGone === false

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

/** Quads that are drawn at once. */
interface Run {
  readonly first: number
  readonly count: number
  /** The sheets at hand, and those among them that the run is drawn from: a bit for each. */
  readonly sheets: readonly Sheet[]
  readonly used: number
  readonly mode: Blend
  readonly isSmooth: boolean
}

/** Notes down the quads of a frame in their order, and has the GPU draw them all at once. */
export class Quads {
  /** Has to run before the next quad: what was drawn elsewhere meanwhile lies beneath it. */
  interrupt: (() => void) | null = null
  private readonly gl: WebGLRenderingContext
  private readonly textures: Textures
  private runs: Run[] = []
  /** The sheets at hand. They stay from run to run, since changing them takes the GPU's time. */
  private sheets: readonly Sheet[] = []
  /** When each of them was last needed, in runs. */
  private readonly needed: number[] = []
  private now = 1
  /** The run that is being written: how it is drawn, where it begins, and how many quads it has. */
  private used = 0
  private mode: Blend = 'source-over'
  private isSmooth = true
  private base = 0
  private count = 0
  /** Nothing shines through the frame: its alpha is 1 everywhere. */
  private isOpaque = false
  /** 0 for a quad that only adds its light to what lies beneath, 1 for any other. */
  private cover = 1
  /** The mode that the GPU is set to, and the sheets that it has at hand. */
  private blend: Blend | null = null
  private bound: Sheet[] = []
  /** Where the last quad begins in the store, and what it is drawn from. */
  private at = 0
  private texture: Texture | null = null

  constructor(gl: WebGLRenderingContext, textures: Textures) {
    this.gl = gl
    this.textures = textures
  }

  /** Adds a quad. Its corners, its place in the texture and its tint have to follow. */
  begin(texture: Texture, wanted: Blend, isSmooth = true): void {
    // First, since whatever interrupts may need room, and takes it from pictures that the frame doesn't draw.
    this.textures.use(texture)
    this.interrupt?.()
    // Without an alpha of its own, light takes nothing from an opaque ground: it needs no run of another mode.
    const isLight = wanted === 'lighter' && this.isOpaque
    const mode = isLight ? 'source-over' : wanted
    this.cover = isLight ? 0 : 1
    if (mode === 'destination-out' || mode === 'replace') this.isOpaque = false

    const isFull = this.base + this.count === MAX_QUADS
    if (isFull || mode !== this.mode || isSmooth !== this.isSmooth) this.close()
    if (isFull) this.drain()
    const sheet = this.numberOf(texture.sheet)
    this.mode = mode
    this.isSmooth = isSmooth
    this.texture = texture
    const at = (this.base + this.count++) * FLOATS_PER_QUAD
    this.at = at
    const { from, to } = texture
    for (let i = at; i < at + FLOATS_PER_QUAD; i += FLOATS_PER_VERT) {
      BATCH_F32[i + 4] = sheet
      WORDS[i + 6] = from
      WORDS[i + 7] = to
    }
    stats.quads++
  }

  /** The sheet's place among those at hand. One that the run doesn't need makes room, or the run ends. */
  private numberOf(sheet: Sheet): number {
    let place = this.sheets.indexOf(sheet)
    if (place < 0) {
      if (this.used === ALL_USED) this.close()
      place = this.longestIdle()
      const sheets = [...this.sheets]
      sheets[place] = sheet
      this.sheets = sheets
    }
    this.used |= 1 << place
    this.needed[place] = this.now
    return place
  }

  private longestIdle(): number {
    let idle = 0
    for (let i = 0; i < SHEETS_PER_RUN; i++) {
      if ((this.needed[i] ?? 0) < (this.needed[idle] ?? 0)) idle = i
    }
    return idle
  }

  /** In pixels of the canvas: top left, top right, bottom right, bottom left. */
  corners(x0: number, y0: number, x1: number, y1: number, x2: number, y2: number, x3: number, y3: number): void {
    this.pairs(this.at, x0, y0, x1, y1, x2, y2, x3, y3)
  }

  /** The corners of a rectangle under a transform. */
  rectangle(m: Matrix, x: number, y: number, w: number, h: number): void {
    const left = m.a * x + m.c * y + m.e
    const top = m.b * x + m.d * y + m.f
    const ux = m.a * w
    const uy = m.b * w
    const vx = m.c * h
    const vy = m.d * h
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
    const at = this.at + 5
    CHANNELS[4 * at] = 255 * r
    CHANNELS[4 * at + 1] = 255 * g
    CHANNELS[4 * at + 2] = 255 * b
    CHANNELS[4 * at + 3] = 255 * a * this.cover
    const tint = WORDS[at] ?? 0
    WORDS[at + 8] = tint
    WORDS[at + 16] = tint
    WORDS[at + 24] = tint
  }

  /** The colour that white turns into, under an opacity from 0 to 1. */
  color(color: Rgba, opacity: number): void {
    const alpha = (opacity * color[3]) / 255
    const share = alpha / 255
    this.tint(color[0] * share, color[1] * share, color[2] * share, alpha)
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
    BATCH_F32[at + 24] = x3
    BATCH_F32[at + 25] = y3
  }

  /** Ends the run that is being written. */
  close(): void {
    const { sheets, used, mode, isSmooth, base, count } = this
    this.used = 0
    this.now++
    if (!count) return
    this.runs.push({ first: base, count, sheets, used, mode, isSmooth })
    this.base += count
    this.count = 0
    stats.batches++
  }

  /** Has the GPU draw all that is noted down. */
  drain(): void {
    this.close()
    // Before the next quad, the browser may take the frame and leave an empty one.
    this.isOpaque = false
    if (this.runs.length) {
      const { gl } = this
      gl.bufferSubData(gl.ARRAY_BUFFER, 0, BATCH_F32.subarray(0, this.base * FLOATS_PER_QUAD))
      stats.vboUploads++
      for (const run of this.runs) this.draw(run)
      this.runs = []
      this.base = 0
      // Uploads disturb no sheet that is at hand.
      gl.activeTexture(gl.TEXTURE0 + SHEETS_PER_RUN)
    }
    this.textures.sweep()
  }

  private draw({ first, count, sheets, used, mode, isSmooth }: Run): void {
    const { gl } = this
    if (mode !== this.blend) {
      const [source, ground] = BLENDS[mode]
      gl.blendFunc(gl[source], gl[ground])
      this.blend = mode
    }
    for (let i = 0; i < SHEETS_PER_RUN; i++) {
      // Old GPUs complain about an empty place, even when nothing is drawn from it.
      const sheet = isThere(sheets[i]) ? sheets[i] : sheets.find(isThere)
      if (sheet) this.bind(i, sheet, used & (1 << i) ? isSmooth : sheet.isSmooth)
    }
    // 6 corners of 2 bytes.
    gl.drawElements(gl.TRIANGLES, 6 * count, gl.UNSIGNED_SHORT, 12 * first)
    stats.drawCalls++
  }

  /** Hands a sheet to the GPU. */
  private bind(i: number, sheet: Sheet, isSmooth: boolean): void {
    const { bound, gl } = this
    if (sheet === bound[i] && sheet.isSmooth === isSmooth) return
    gl.activeTexture(gl.TEXTURE0 + i)
    gl.bindTexture(gl.TEXTURE_2D, sheet.handle)
    if (sheet.isSmooth !== isSmooth) smoothen(gl, sheet, isSmooth)
    bound[i] = sheet
  }

  /** Gives the whole frame one premultiplied colour. */
  clear(r: number, g: number, b: number, a: number): void {
    // What was noted down before may belong to a picture that somebody reads: it is drawn, and then covered.
    this.drain()
    this.gl.clearColor(r, g, b, a)
    this.gl.clear(this.gl.COLOR_BUFFER_BIT)
    this.isOpaque = a === 1
  }

  /** The context was lost, and with it whatever wasn't drawn yet. */
  forget(): void {
    this.runs = []
    this.sheets = []
    this.used = 0
    this.bound = []
    this.base = 0
    this.count = 0
    this.blend = null
    this.isOpaque = false
  }
}
