import { kept, path, rgba } from '../core'
import { gradient, type ShadedContext } from './gradients'
import { TOK } from './tokens'

type Ctx = CanvasRenderingContext2D

/** A soft spot of light. */
export function spec(ctx: Ctx, x: number, y: number, r: number, color: string, a = 0.5): void {
  const light = ctx.createRadialGradient(x, y, 0, x, y, r)
  light.addColorStop(0, rgba(color, a))
  light.addColorStop(1, rgba(color, 0))
  ctx.fillStyle = light
  ctx.beginPath()
  ctx.arc(x, y, r, 0, 6.2832)
  ctx.fill()
}

/** Light along the current path, between its fill and its outline. It fades from (x0, y0) to (x1, y1). */
export function rimLight(
  ctx: ShadedContext,
  color: string,
  w?: number,
  alpha = 0.5,
  x0?: number,
  y0 = 0,
  x1 = 0,
  y1 = 0,
): void {
  kept(ctx, () => {
    ctx.strokeStyle = x0 === undefined ? color : rimGrad(ctx, color, alpha, x0, y0, x1, y1)
    ctx.lineWidth = w || 1.2
    ctx.lineJoin = 'round'
    ctx.lineCap = 'round'
    ctx.stroke()
  })
}

function rimGrad(
  ctx: ShadedContext,
  color: string,
  alpha: number,
  x0: number,
  y0: number,
  x1: number,
  y1: number,
): CanvasGradient {
  return gradient(ctx, '_rimGrads', [color, alpha, x0, y0, x1, y1].join('|'), () => {
    const rim = ctx.createLinearGradient(x0, y0, x1, y1)
    rim.addColorStop(0, rgba(color, alpha))
    rim.addColorStop(0.55, rgba(color, alpha * 0.35))
    rim.addColorStop(1, rgba(color, 0))
    return rim
  })
}

/** The soft dark where two parts overlap. */
export function softAO(ctx: ShadedContext, x: number, y: number, rx: number, ry: number, a = 0.3): void {
  const ink = (alpha: string | number) => `rgba(${TOK.shadow.ink},${alpha})`
  const key = `${TOK.shadow.ink}|${rx.toFixed(2)}|${ry.toFixed(2)}|${a.toFixed(3)}`
  const dark = gradient(ctx, '_aoGrads', key, () => {
    const made = ctx.createRadialGradient(0, 0, 0, 0, 0, rx)
    made.addColorStop(0, ink(a))
    made.addColorStop(0.7, ink((a * 0.5).toFixed(3)))
    made.addColorStop(1, ink(0))
    return made
  })
  kept(ctx, () => {
    ctx.translate(x, y)
    ctx.scale(1, Math.max(0.12, ry / rx))
    ctx.fillStyle = dark
    ctx.beginPath()
    ctx.arc(0, 0, rx, 0, 6.2832)
    ctx.fill()
  })
}

/** The flat shadow of something that stands on the ground. */
export function contactShadow(
  ctx: Ctx,
  x: number,
  y: number,
  rx: number,
  ry: number,
  alpha = TOK.alpha.objectShadow,
): void {
  ctx.fillStyle = `rgba(${TOK.shadow.ink},${alpha})`
  path.ellipse(ctx, x, y, rx, ry)
  ctx.fill()
}
