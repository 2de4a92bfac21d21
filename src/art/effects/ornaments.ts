import { clamp, kept, path, rgba, rounded, shade, shape, stroke, tones } from '../../core'
import { PAL } from '../palette'

type Ctx = CanvasRenderingContext2D

// biome-ignore format: a table
const PUFFS = [
  [  0,   0, 26],
  [ 22,   4, 20],
  [-22,   4, 18],
  [ 10, -12, 18],
  [-10, -10, 15],
] as const

/** A white cloud whose puffs bob with the time, in seconds. */
export function cloud(ctx: Ctx, x: number, y: number, s: number, alpha: number, t: number): void {
  kept(ctx, () => {
    ctx.translate(x, y)
    ctx.scale(s, s)
    ctx.globalAlpha = alpha
    // One shape, or the puffs would shine through each other.
    ctx.beginPath()
    for (const [i, [px, py, r]] of PUFFS.entries()) {
      const bobbing = py + 1.2 * Math.sin(0.5 * t + i)
      ctx.moveTo(px + r, bobbing)
      ctx.arc(px, bobbing, r, 0, 2 * Math.PI)
    }
    ctx.fillStyle = '#FFFFFF'
    ctx.fill()
  })
}

/** A framed box with a curl of cloud in each corner. */
export function panel(
  ctx: Ctx,
  x: number,
  y: number,
  w: number,
  h: number,
  { base = 'rgba(52,36,24,0.94)', edge = PAL.gold, r = 8 }: { base?: string; edge?: string; r?: number } = {},
): void {
  kept(ctx, () => {
    rounded(ctx, base, x, y, w, h, r)
    path.roundRect(ctx, x + 3, y + 3, w - 6, h - 6, Math.max(0, r - 2))
    stroke(ctx, edge, 2)
    path.roundRect(ctx, x + 7, y + 7, w - 14, h - 14, Math.max(0, r - 4))
    stroke(ctx, rgba(edge, 0.35), 1)
    for (const right of [1, -1]) {
      for (const down of [1, -1]) {
        kept(ctx, () => {
          ctx.translate(right > 0 ? x + 5 : x + w - 5, down > 0 ? y + 5 : y + h - 5)
          ctx.scale(right, down)
          shape(ctx, edge, [0, 0], [9.8, 1, 10.5, 2.52], [4.2, 4.2, 2.8, 10.5], [1, 9.8, 0, 0])
        })
      }
    }
  })
}

/** A gauge with a gloss on it, filled to a ratio. */
export function bar(
  ctx: Ctx,
  x: number,
  y: number,
  w: number,
  h: number,
  ratio: number,
  color: string,
  bg = 'rgba(20,12,8,0.75)',
): void {
  kept(ctx, () => {
    rounded(ctx, bg, x, y, w, h, h / 2)
    const filled = clamp(ratio, 0, 1) * (w - 2)
    // A ratio that is no number fills nothing.
    if (!(filled > 0.5)) return
    const sheen = tones(ctx, [x, y], [x, y + h], { 0: shade(color, 0.35), 0.5: color, 1: shade(color, -0.25) })
    rounded(ctx, sheen, x + 1, y + 1, filled, h - 2, (h - 2) / 2)
    rounded(ctx, 'rgba(255,255,255,0.28)', x + 2, y + 1.5, Math.max(0, filled - 2), 0.38 * (h - 2), 0.19 * (h - 2))
  })
}

/** A line of cloud waves, upside down if told so. It is as long as its whole waves. */
export function cloudBand(ctx: Ctx, x: number, y: number, w: number, color: string, flip = false): void {
  kept(ctx, () => {
    ctx.translate(x, y)
    if (flip) ctx.scale(1, -1)
    ctx.beginPath()
    ctx.moveTo(0, 0)
    for (let i = 0; i < w - 22; i += 26) {
      ctx.quadraticCurveTo(i + 6, -10, i + 14, 0)
      ctx.quadraticCurveTo(i + 20, 6, i + 26, 0)
    }
    stroke(ctx, color, 2)
  })
}
