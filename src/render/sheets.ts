import type { Picture } from './dirty'
import type { Uploads } from './uploads'

interface Size {
  readonly width: number
  readonly height: number
}

/** Pixels that the GPU draws from at one time: one picture, or many small ones side by side. */
export interface Sheet {
  readonly handle: WebGLTexture | null
  readonly w: number
  readonly h: number
  /** Whether enlarged pixels pass into one another: the quads that are drawn from it decide. */
  isSmooth: boolean
  /** Given back. */
  isGone: boolean
}

/** A picture's place on a sheet, in pixels. */
export interface Texture {
  sheet: Sheet
  x: number
  y: number
  readonly w: number
  readonly h: number
  /** What lies around it doesn't pass into its edges. */
  hasRim: boolean
}

/** A new sheet, which is bound and has no pixels yet. */
export function newSheet(gl: WebGLRenderingContext, { width: w, height: h }: Size, repeats = false): Sheet {
  const handle = gl.createTexture()
  gl.bindTexture(gl.TEXTURE_2D, handle)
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

/** The sizes of the shared sheets, which every GPU allows. The title needs few pictures, and comes sooner with a small one. */
const SHEETS = [
  { width: 1024, height: 256 },
  { width: 2048, height: 2048 },
  { width: 2048, height: 2048 },
  { width: 2048, height: 2048 },
]
/** The largest pictures that share them. */
const LARGEST = { w: 2046, h: 512 }

/** Where a picture with a margin of one pixel has room. */
interface Room {
  readonly sheet: Sheet
  readonly x: number
  readonly y: number
  readonly w: number
  readonly h: number
}

/** Rooms side by side. */
interface Row {
  readonly sheet: Sheet
  readonly y: number
  readonly h: number
  /** Where the next room begins. */
  x: number
}

/**
 * Sheets that small pictures share: a run of quads is drawn from a few sheets, and each run costs a call. When there is no
 * room left, a picture gets a sheet of its own.
 */
export class SharedSheets {
  private readonly gl: WebGLRenderingContext
  private readonly uploads: Uploads
  private count = 0
  private rows: Row[] = []
  private free: Room[] = []
  private rooms = new Map<Texture, Room>()
  /** Through it, the GPU reads a sheet. */
  private window: WebGLFramebuffer | null = null

  constructor(gl: WebGLRenderingContext, uploads: Uploads) {
    this.gl = gl
    this.uploads = uploads
  }

  /**
   * Puts a picture on a sheet. Null when it is too large to share one, or when all are full. One that is drawn between
   * pixels, or larger than it is, needs a rim.
   */
  add(picture: Picture, hasRim = true): Texture | null {
    const { width: w, height: h } = picture
    if (w > LARGEST.w || h > LARGEST.h || (hasRim && !this.uploads.canRim)) return null
    const room = this.roomFor(w + 2, h + 2)
    if (!room) return null
    const { gl } = this
    const { sheet, x, y } = room
    gl.bindTexture(gl.TEXTURE_2D, sheet.handle)
    this.uploads.put(picture, x + 1, y + 1)
    if (hasRim) this.uploads.putRim(picture, x + 1, y + 1)
    const texture = { sheet, x: x + 1, y: y + 1, w, h, hasRim }
    this.rooms.set(texture, room)
    return texture
  }

  /** Moves a picture here from its own sheet. It needs no upload, and gets no rim. False when there is no room. */
  take(texture: Texture): boolean {
    const { w, h } = texture
    const room = w <= LARGEST.w && h <= LARGEST.h && this.roomFor(w + 2, h + 2)
    if (!room) return false
    const { gl } = this
    const { sheet, x, y } = room
    this.window ??= gl.createFramebuffer()
    gl.bindFramebuffer(gl.FRAMEBUFFER, this.window)
    gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, texture.sheet.handle, 0)
    gl.bindTexture(gl.TEXTURE_2D, sheet.handle)
    gl.copyTexSubImage2D(gl.TEXTURE_2D, 0, x + 1, y + 1, 0, 0, w, h)
    gl.bindFramebuffer(gl.FRAMEBUFFER, null)
    Object.assign(texture, { sheet, x: x + 1, y: y + 1, hasRim: false })
    this.rooms.set(texture, room)
    return true
  }

  /** Makes room where a picture was. Nothing may be drawn from it any more. */
  remove(texture: Texture): void {
    const room = this.rooms.get(texture)
    if (room) this.free.push(room)
    this.rooms.delete(texture)
  }

  private roomFor(w: number, h: number): Room | undefined {
    const size = ({ w, h }: Room) => w * h
    const fitting = this.free.filter((room) => room.w >= w && room.h >= h && size(room) < 1.5 * w * h + 64)
    const best = fitting.sort((one, other) => size(one) - size(other))[0]
    if (best) this.free.splice(this.free.indexOf(best), 1)
    return best ?? this.newRoom(w, h)
  }

  private newRoom(w: number, h: number): Room | undefined {
    const fits = (row: Row) => row.h >= h && row.h < 1.5 * h + 8 && row.x + w <= row.sheet.w
    const row = this.rows.filter(fits).sort((one, other) => one.h - other.h)[0] ?? this.newRow(w, h)
    if (!row) return undefined
    const room = { sheet: row.sheet, x: row.x, y: row.y, w, h: row.h }
    row.x += w
    return room
  }

  /** A row below the others, or on a new sheet. */
  private newRow(w: number, h: number): Row | undefined {
    const last = this.rows.at(-1)
    let row = last && { sheet: last.sheet, y: last.y + last.h, h, x: 0 }
    if (!row || row.y + h > row.sheet.h || w > row.sheet.w) {
      let size = SHEETS[this.count++]
      while (size && (size.width < w || size.height < h)) size = SHEETS[this.count++]
      if (!size) return undefined
      row = { sheet: newSheet(this.gl, size), y: 0, h, x: 0 }
      this.uploads.clear(size.width, size.height)
    }
    this.rows.push(row)
    return row
  }

  /** The context has lost them. */
  forget(): void {
    this.count = 0
    this.rows = []
    this.free = []
    this.rooms.clear()
    this.window = null
  }
}
