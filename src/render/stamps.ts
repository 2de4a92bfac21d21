import { baked, disc } from '../core'

/** A white shape on a sheet with others. Round it lies a margin, where its soft rim ends. */
export interface Stamp {
  /** In pixels: the diameter of a disc, or the width of a line. */
  readonly size: number
  /** From the middle of the shape to the end of its margin. */
  readonly reach: number
  /** The part of the sheet, from 0 to 1 across it. */
  readonly part: readonly [u0: number, v0: number, u1: number, v1: number]
}

const SHEET = { w: 512, h: 192 }
/** The upper left corner is white all over, and so are the lines, of which a quad takes one row. */
const STRIP = 4

/** Each about a quarter larger than the one before. */
function sizes(largest: number): number[] {
  const all = [1]
  for (let size = 1; size < largest; all.push(size))
    size = Math.min(largest, Math.max(size + 0.5, Math.round(size * 1.25)))
  return all
}

/** Puts shapes one beside the other, in rows that begin at some height. */
function laidOut(all: readonly number[], top: number, heightOf: (reach: number) => number): Stamp[] {
  let [x, y, row] = [0, top, 0]
  return all.map((size) => {
    const reach = Math.ceil(size / 2) + 1
    if (x + 2 * reach > SHEET.w) [x, y, row] = [0, y + row, 0]
    const h = heightOf(reach)
    const part = [x / SHEET.w, y / SHEET.h, (x + 2 * reach) / SHEET.w, (y + h) / SHEET.h] as const
    x += 2 * reach
    row = Math.max(row, h)
    return { size, reach, part }
  })
}

const LINES = laidOut(sizes(32), STRIP, () => STRIP)
// A free row keeps the lines out of the discs' rims.
const DISCS = laidOut(sizes(128).reverse(), 2 * STRIP + 1, (reach) => 2 * reach).reverse()

/** The disc, or the line, that comes closest to a size in pixels: drawn with it, a shape has a rim one pixel soft. */
export const discStamp = (diameter: number): Stamp => closest(DISCS, diameter)
export const lineStamp = (width: number): Stamp => closest(LINES, width)

function closest(stamps: Stamp[], size: number): Stamp {
  let best = stamps[0] as Stamp
  for (const stamp of stamps) {
    if (stamp.size > 1.12 * size) break
    best = stamp
  }
  return best
}

/** A texture of its own for each shape would end the run of quads each time. */
export function stampSheet(): HTMLCanvasElement {
  const { w, h } = SHEET
  return baked(w, h, (ctx) => {
    ctx.fillStyle = '#fff'
    ctx.fillRect(0, 0, w, STRIP)
    for (const { size, reach, part } of LINES) ctx.fillRect(part[0] * w + reach - size / 2, part[1] * h, size, STRIP)
    for (const { size, reach, part } of DISCS) disc(ctx, '#fff', part[0] * w + reach, part[1] * h + reach, size / 2)
  })
}
