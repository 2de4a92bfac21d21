/*
 * Draws the recorded path in the first of three ways that works: as primitives, as a baked print,
 * or on the shadow canvas. The first two report whether they managed, and the last takes what is
 * left. The path itself stays unchanged, so it can be filled and then stroked.
 */
import type { Backend } from './backend'
import { colorToRgba } from './colors'
import { type Box, grown } from './geometry'
import { opsKey, type Path, pathBBox, replayPath } from './paths'
import { drawPrimitives } from './primitives'
import { drawPrint, isBakeable } from './prints'
import { strokeReach } from './reach'
import type { State } from './recorder'
import { shadowPad } from './shadow'
import { f2, Gradient } from './styles'
import { noteBigPath } from './trace'

/** Fills the recorded path, or strokes it. */
export function drawPath(to: Backend, isStroke: boolean, rule: CanvasFillRule = 'nonzero'): void {
  const { path, state } = to
  if (!path.length) return
  const isOrdinary = isBakeable(state, isStroke ? state.stroke : state.fill)
  if (isOrdinary && !(state.blur > 0) && drawPrimitives(to, isStroke, rule)) return
  // Null means that it is drawn; otherwise the word becomes part of the tag for the fallback.
  const problem = isOrdinary ? printPath(to, isStroke, rule) : 'unbakeable'
  if (!problem) return
  const box = boundsOf(path, isStroke, state)
  to.shadow.draw(`path:${problem}`, box && grown(box, shadowPad(state)), (ctx) => draw(ctx, to, isStroke, rule))
}

/** A path of one colour is baked white, and takes any colour then. */
function printPath(to: Backend, isStroke: boolean, rule: CanvasFillRule): string | null {
  const { path, state } = to
  const style = isStroke ? state.stroke : state.fill
  // A blurred shadow has a colour of its own, which tinting a white picture would spoil, so the
  // real style is painted then.
  const color = state.blur > 0 ? null : colorToRgba(style)
  const { light = style, alpha = 1 } = style instanceof Gradient && !(state.blur > 0) ? style.strongest : {}
  const [x, y] = startOf(path)
  if (to.debugs === 'paths') noteBigPath(path, isStroke, boundsOf(path, isStroke, state))
  return drawPrint(to, {
    key: `P${rule}|${opsKey(path, x, y)}`,
    x,
    y,
    isStroke,
    paint: color ? '#fff' : light,
    color: color ?? [255, 255, 255, 255 * alpha],
    bounds: () => boundsOf(path, isStroke, state),
    // The print passes its upper left corner, which `draw` moves to the origin of the picture.
    draw: (ctx, left, top) => draw(ctx, to, isStroke, rule, left, top),
  })
}

function draw(
  ctx: CanvasRenderingContext2D,
  { path, state }: Backend,
  isStroke: boolean,
  rule: CanvasFillRule,
  left = 0,
  top = 0,
): void {
  replayPath(ctx, path, -left, -top)
  const { a, b, c, d, e, f } = state.transform
  // Set after the replay: the points are already in place, and this transform now shapes only the
  // pen and the style. A scale of 2 doubles the line width without moving the path.
  ctx.setTransform(a, b, c, d, e - left, f - top)
  if (isStroke) ctx.stroke()
  else ctx.fill(rule)
}

/** The pixel from which a path is seen: its first point. */
function startOf(path: Path): [x: number, y: number] {
  // Passes over `closePath`, which has no numbers. For an arc, the point found is its centre.
  const step = path.find(({ args }) => args.length)
  if (!step) return [0, 0]
  const { args, at } = step
  const [x = 0, y = 0] = args
  return [Math.floor(f2(at.a * x + at.c * y + at.e)), Math.floor(f2(at.b * x + at.d * y + at.f))]
}

function boundsOf(path: Path, isStroke: boolean, state: State): Box | null {
  const box = pathBBox(path)
  // A path without bounds stays null, which the shadow canvas takes as the whole canvas.
  return box && isStroke ? grown(box, strokeReach(path, state)) : box
}
