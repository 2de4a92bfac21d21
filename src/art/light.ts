import { flatDisc, glow, kept, oval, rgba, tones } from '../core'
import { gradient, type ShadedContext } from './gradients'
import { TOK } from './tokens'

type Ctx = CanvasRenderingContext2D

/** A soft spot of light. */
export function spec(ctx: Ctx, x: number, y: number, r: number, color: string, a = 0.5): void {
  oval(ctx, glow(ctx, [x, y, 0], [x, y, r], { 0: rgba(color, a), 1: rgba(color, 0) }), x, y, r)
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
  return gradient(ctx, '_rimGrads', [color, alpha, x0, y0, x1, y1].join('|'), () =>
    tones(ctx, [x0, y0], [x1, y1], { 0: rgba(color, alpha), 0.55: rgba(color, alpha * 0.35), 1: rgba(color, 0) }),
  )
}

/** The soft dark where two parts overlap. */
export function softAO(ctx: ShadedContext, x: number, y: number, rx: number, ry: number, a = 0.3): void {
  const ink = (alpha: string | number) => `rgba(${TOK.shadow.ink},${alpha})`
  const key = `${TOK.shadow.ink}|${rx.toFixed(2)}|${ry.toFixed(2)}|${a.toFixed(3)}`
  const dark = gradient(ctx, '_aoGrads', key, () =>
    glow(ctx, [0, 0, 0], [0, 0, rx], { 0: ink(a), 0.7: ink((a * 0.5).toFixed(3)), 1: ink(0) }),
  )
  flatDisc(ctx, dark, x, y, rx, ry)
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
  oval(ctx, `rgba(${TOK.shadow.ink},${alpha})`, x, y, rx, ry)
}
