import type { Backend } from './backend'
import { grown } from './geometry'
import { pathBBox, replayPath } from './paths'
import { shadowPad } from './shadow'

/** Fills the recorded path, or strokes it. */
export function drawPath(to: Backend, isStroke: boolean, rule: CanvasFillRule = 'nonzero'): void {
  const { path, shadow, state } = to
  const bounds = pathBBox(path)
  if (!bounds) return
  const { a, b, c, d, e, f } = state.transform
  // Mitres and square caps reach beyond half the width.
  const reach = isStroke
    ? state.lineWidth * Math.max(Math.hypot(a, b), Math.hypot(c, d)) * (state.lineJoin === 'miter' ? 5 : 1)
    : 0
  shadow.draw('path:unbakeable', grown(bounds, reach + shadowPad(state)), (ctx) => {
    replayPath(ctx, path)
    ctx.setTransform(a, b, c, d, e, f)
    if (isStroke) ctx.stroke()
    else ctx.fill(rule)
  })
}
