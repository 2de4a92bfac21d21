import { path, shade, tones } from '../core'
import { Art } from './art'
import { gradient, type ShadedContext } from './gradients'
import { MAT, TOK } from './tokens'

type Ctx = GameContext

export const { ellipse: ell, roundRect: rrect } = path

/** An ellipse of four Bézier arcs. */
export function ellipseBez(ctx: Ctx, cx: number, cy: number, rx: number, ry: number): void {
  const kx = 0.5522847498 * rx
  const ky = 0.5522847498 * ry
  ctx.beginPath()
  ctx.moveTo(cx + rx, cy)
  ctx.bezierCurveTo(cx + rx, cy - ky, cx + kx, cy - ry, cx, cy - ry)
  ctx.bezierCurveTo(cx - kx, cy - ry, cx - rx, cy - ky, cx - rx, cy)
  ctx.bezierCurveTo(cx - rx, cy + ky, cx - kx, cy + ry, cx, cy + ry)
  ctx.bezierCurveTo(cx + kx, cy + ry, cx + rx, cy + ky, cx + rx, cy)
  ctx.closePath()
}

export function isHex(color: unknown): color is string {
  return typeof color === 'string' && color.startsWith('#') && (color.length === 4 || color.length === 7)
}

/** The tone of a layer; those behind are darker. */
export function layerTone(color: string, k: number): string {
  return shade(color, k)
}

/** The tone of a paired part: the left one (-1) is lit, the right one (1) is not. */
export function sideTone(color: string, side: number): string {
  return shade(color, side * TOK.light.dx > 0 ? 0.1 : -0.12)
}

/** Fills and outlines the current path, which stays for the next stroke. Inside a figure the fill is shaded. */
export function fs(
  ctx: Ctx,
  fill?: string | CanvasGradient | CanvasPattern | null,
  stroke?: string | null,
  lw?: number,
  mat?: string,
): void {
  if (fill) {
    ctx.fillStyle = Art._sr && isHex(fill) ? matGrad(ctx, fill, Art._sr, mat) : fill
    ctx.fill()
  }
  if (stroke) {
    ctx.strokeStyle = stroke
    ctx.lineWidth = lw || TOK.outline.mid
    ctx.lineJoin = TOK.outline.join
    ctx.lineCap = TOK.outline.cap
    ctx.stroke()
  }
}

/** The light and dark of a material, aslant over the whole figure. */
function matGrad(ctx: ShadedContext, fill: string, [top, bottom]: [number, number], mat = 'cloth'): CanvasGradient {
  const { hi, lo } = Object.hasOwn(MAT, mat) ? MAT[mat as keyof typeof MAT] : MAT.cloth
  const { dx, dy } = TOK.light
  return gradient(ctx, '_matGrads', [fill, hi, lo, top, bottom, dx, dy].join('|'), () => {
    const cy = (top + bottom) / 2
    const half = (bottom - top) / 2
    const from = [dx * half, cy + dy * half] as const
    const to = [-dx * half, cy - dy * half] as const
    return tones(ctx, from, to, { 0: shade(fill, hi), 0.5: fill, 1: shade(fill, lo) })
  })
}
