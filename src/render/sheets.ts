import { canvas, context } from '../core'
import type { Picture } from './dirty'
import { stampSheet } from './stamps'

/** Pixels that the GPU draws from at one time: one picture, or many small ones side by side. */
export interface Sheet {
  readonly handle: WebGLTexture | null
  readonly w: number
  readonly h: number
  /** Whether enlarged pixels pass into one another: the quads that are drawn from it decide. */
  isSmooth: boolean
  /** Given back; whatever lay on it has to be uploaded again. */
  isGone: boolean
}

/** A picture's place on a sheet, in pixels. */
export interface Texture {
  readonly sheet: Sheet
  readonly x: number
  readonly y: number
  readonly w: number
  readonly h: number
}

/** A new sheet with a picture on it, or an empty one. */
export function newSheet(
  gl: WebGLRenderingContext,
  from: Picture | { width: number; height: number },
  repeats = false,
): Sheet {
  const handle = gl.createTexture()
  gl.bindTexture(gl.TEXTURE_2D, handle)
  const { width: w, height: h } = from
  if (from instanceof HTMLElement) gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, from)
  else gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, w, h, 0, gl.RGBA, gl.UNSIGNED_BYTE, null)
  const wrap = repeats ? gl.REPEAT : gl.CLAMP_TO_EDGE
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, wrap)
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, wrap)
  const sheet = { handle, w, h, isSmooth: false, isGone: false }
  smoothen(gl, sheet, true)
  return sheet
}

/** Sets how a sheet is enlarged and reduced. It has to be bound. */
export function smoothen(gl: WebGLRenderingContext, sheet: Sheet, isSmooth: boolean): void {
  const filter = isSmooth ? gl.LINEAR : gl.NEAREST
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, filter)
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAG_FILTER, filter)
  sheet.isSmooth = isSmooth
}

/** The side of a shared sheet, which every GPU allows, and of the largest pictures that share one. */
const SHEET_SIDE = 2048
const SHARED_SIDE = 512
const MOST_SHEETS = 3

/** A row of pictures on a shared sheet. */
interface Row {
  readonly y: number
  readonly h: number
  /** Where the next picture stands. */
  x: number
}

interface SharedSheet {
  readonly sheet: Sheet
  readonly rows: Row[]
  readonly white: Texture
}

/**
 * Sheets that small pictures share: a run of quads ends wherever the next one is drawn from another sheet, and each run
 * costs a call. A place is never written to twice. When all sheets are full, the oldest one goes.
 */
export class SharedSheets {
  private readonly gl: WebGLRenderingContext
  private readonly release: (sheet: Sheet) => void
  private readonly sheets: SharedSheet[] = []
  private framed: CanvasRenderingContext2D | undefined

  constructor(gl: WebGLRenderingContext, release: (sheet: Sheet) => void) {
    this.gl = gl
    this.release = release
  }

  /** White shapes stand on every sheet, so that they are drawn in one run with its pictures. */
  get white(): Texture {
    return (this.sheets.at(-1) ?? this.open()).white
  }

  /** Puts a picture on a sheet. Null when it is too large to share one. */
  add(picture: Picture): Texture | null {
    const { width: w, height: h } = picture
    if (w > SHARED_SIDE || h > SHARED_SIDE) return null
    let newest = this.sheets.at(-1) ?? this.open()
    let row = rowFor(newest.rows, w + 2, h + 2)
    if (!row) {
      newest = this.open()
      row = rowFor(newest.rows, w + 2, h + 2)
    }
    return row ? this.put(newest.sheet, row, picture) : null
  }

  private open(): SharedSheet {
    const sheet = newSheet(this.gl, { width: SHEET_SIDE, height: SHEET_SIDE })
    const shapes = stampSheet()
    const row = { y: 0, h: shapes.height + 2, x: 0 }
    const opened = { sheet, rows: [row], white: this.put(sheet, row, shapes) }
    this.sheets.push(opened)
    if (this.sheets.length > MOST_SHEETS) this.dropOldest()
    return opened
  }

  private put(sheet: Sheet, row: Row, picture: Picture): Texture {
    const { gl } = this
    const { width: w, height: h } = picture
    const place = { sheet, x: row.x + 1, y: row.y + 1, w, h }
    gl.bindTexture(gl.TEXTURE_2D, sheet.handle)
    gl.texSubImage2D(gl.TEXTURE_2D, 0, row.x, row.y, gl.RGBA, gl.UNSIGNED_BYTE, this.frame(picture))
    row.x += w + 2
    return place
  }

  /** The picture with its outermost pixels once more around it: they, and not its neighbours, pass into its edges. */
  private frame(picture: Picture): HTMLCanvasElement {
    const { width: w, height: h } = picture
    this.framed ??= context(canvas(1, 1))
    const ctx = this.framed
    // Setting its size empties a canvas and resets its context.
    Object.assign(ctx.canvas, { width: w + 2, height: h + 2 })
    ctx.drawImage(picture, 1, 1)
    // The first one and the last, and where they stand once more.
    const outermost = (size: number) => [
      { from: 0, to: 0 },
      { from: size - 1, to: size + 1 },
    ]
    for (const row of outermost(h)) ctx.drawImage(picture, 0, row.from, w, 1, 1, row.to, w, 1)
    for (const column of outermost(w)) {
      ctx.drawImage(picture, column.from, 0, 1, h, column.to, 1, 1, h)
      for (const row of outermost(h)) ctx.drawImage(picture, column.from, row.from, 1, 1, column.to, row.to, 1, 1)
    }
    return ctx.canvas
  }

  private dropOldest(): void {
    const oldest = this.sheets.shift()
    if (oldest) this.release(oldest.sheet)
  }

  /** The context has lost them. */
  forget(): void {
    this.sheets.length = 0
  }
}

/** The row that a picture wastes least of, or a new one below the others. */
function rowFor(rows: Row[], w: number, h: number): Row | undefined {
  let best: Row | undefined
  for (const row of rows) {
    const fits = row.h >= h && row.h < 1.5 * h + 8 && row.x + w <= SHEET_SIDE
    if (fits && row.h < (best?.h ?? Number.POSITIVE_INFINITY)) best = row
  }
  const last = rows.at(-1)
  const y = last ? last.y + last.h : 0
  if (best || y + h > SHEET_SIDE) return best
  const added = { y, h, x: 0 }
  rows.push(added)
  return added
}
