/** Pixels that the GPU draws from at one time: one picture, or many small ones side by side. */
export interface Sheet {
  readonly gl: WebGLRenderingContext
  readonly handle: WebGLTexture | null
  readonly w: number
  readonly h: number
  /** Whether enlarged pixels pass into one another: the quads that are drawn from it decide. */
  isSmooth: boolean
  /** Given back, or emptied: what lay on it has to come again. */
  isGone: boolean
  /** How many of its pixels belong to pictures that the frame has drawn. */
  drawn: number
}

export interface Place {
  sheet: Sheet
  x: number
  y: number
}

/** A picture's place on a sheet, in pixels. */
export interface Texture extends Place {
  readonly w: number
  readonly h: number
  /** The upper left and the lower right corner of what a quad may show of the sheet, each packed into one number. */
  readonly from: number
  readonly to: number
  /** The last frame that drew it. */
  used: number
}

/** A corner in half pixels: two whole numbers of 16 bits. */
const corner = (x: number, y: number) => x | (y << 16)

/** A picture that lies somewhere. From the middle of its outermost pixels on, it shows nothing else. */
export function textureAt({ sheet, x, y }: Place, w: number, h: number): Texture {
  const isAlone = w === sheet.w && h === sheet.h
  // One that has a sheet to itself may be repeated, so there is no end to it: it ends before it begins.
  const from = isAlone ? corner(1, 1) : corner(2 * x + 1, 2 * y + 1)
  const to = isAlone ? 0 : corner(2 * (x + w) - 1, 2 * (y + h) - 1)
  return { sheet, x, y, w, h, from, to, used: 0 }
}

/** A new sheet, which is bound and has no pixels yet. */
export function newSheet(gl: WebGLRenderingContext, w: number, h: number, repeats = false): Sheet {
  const handle = gl.createTexture()
  gl.bindTexture(gl.TEXTURE_2D, handle)
  const wrap = repeats ? gl.REPEAT : gl.CLAMP_TO_EDGE
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, wrap)
  gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, wrap)
  const sheet = { gl, handle, w, h, isSmooth: false, isGone: false, drawn: 0 }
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

/** The sides of a shared sheet, which every GPU allows, and how many there are at most: a large town fills three. */
export const SHARED_SIDE = 2048
const MOST_SHARED = 3
const TALLEST = 1088

/** Whether a picture is small enough to share a sheet. */
export const canShare = (w: number, h: number): boolean => w <= SHARED_SIDE && h <= TALLEST

/** A part of a sheet, as wide as it is. What lies left of `x` is taken. */
interface Row extends Place {
  h: number
}

/** Finds room on sheets that small pictures share: a run of quads is drawn from a few sheets, and each run costs a call. */
export class SharedSheets {
  private readonly open: (w: number, h: number) => Sheet
  private rows: Row[] = []
  /** What is free below the rows of each sheet. */
  private rests: Row[] = []

  constructor(open: (w: number, h: number) => Sheet) {
    this.open = open
  }

  /** Null when all sheets are full. */
  roomFor(w: number, h: number): Place | null {
    const fits = (row: Row) => row.h >= h && row.x + w <= SHARED_SIDE
    const lowest = this.rows.filter(fits).sort((one, other) => one.h - other.h)[0]
    // A row that is much higher would be a waste, unless there is no other.
    const row = lowest && lowest.h < 1.5 * h + 8 ? lowest : (this.newRow(h) ?? lowest)
    if (!row) return null
    const { sheet, x, y } = row
    row.x += w
    return { sheet, x, y }
  }

  private newRow(lowest: number): Row | null {
    // Pictures of almost the same height share a row, whichever comes first.
    const h = 16 * Math.ceil(lowest / 16)
    let rest = this.rests.find((one) => one.h >= h)
    if (!rest) {
      if (this.rests.length === MOST_SHARED) return null
      rest = { sheet: this.open(SHARED_SIDE, SHARED_SIDE), x: 0, y: 0, h: SHARED_SIDE }
      this.rests.push(rest)
    }
    const row = { ...rest, h }
    rest.y += h
    rest.h -= h
    this.rows.push(row)
    return row
  }

  /** Empties the sheet of which the frame has drawn least, if that was less than a quarter: most of it is holes. */
  clearEmptiest(): void {
    const [rest] = [...this.rests].sort((one, other) => one.sheet.drawn - other.sheet.drawn)
    if (!rest || rest.sheet.drawn > SHARED_SIDE ** 2 / 4) return
    const { sheet } = rest
    this.rows = this.rows.filter((row) => row.sheet !== sheet)
    Object.assign(rest, { sheet: { ...sheet }, y: 0, h: SHARED_SIDE })
    sheet.isGone = true
  }

  beginFrame(): void {
    for (const { sheet } of this.rests) sheet.drawn = 0
  }

  /** The context has lost them. */
  forget(): void {
    for (const { sheet } of this.rests) sheet.isGone = true
    this.rows = []
    this.rests = []
  }
}
