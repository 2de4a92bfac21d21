import { path, rgba } from '../core'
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
