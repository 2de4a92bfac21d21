import type { Backend } from './backend'
import { classifyRects, cutApart, emitRects } from './boxes'
import { colorToRgba, type Rgba } from './colors'
import { canPart, classifyDiscs, emitDiscs, emitParted, neverTouch } from './discs'
import { strokeLines } from './lines'

/** Draws a path of a few simple shapes without a picture of its own. False, and nothing drawn, for any other path. */
export function drawPrimitives(to: Backend, isStroke: boolean, rule: CanvasFillRule): boolean {
  const { state } = to
  const color = colorToRgba(isStroke ? state.stroke : state.fill)
  if (!color) return false
  // Shapes of one path are one shape: where they overlap, a second coat must not show.
  const covers = state.mode === 'source-over' && state.alpha === 1 && color[3] === 255
  return isStroke ? strokeLines(to, color, covers) : fillSimple(to, color, covers && rule === 'nonzero', rule)
}

function fillSimple(to: Backend, color: Rgba, covers: boolean, rule: CanvasFillRule): boolean {
  const rectangles = classifyRects(to.path)
  if (rectangles) {
    const apart = covers ? rectangles : cutApart(rectangles)
    if (apart !== rectangles && rule === 'evenodd') return false
    emitRects(to, apart, color)
    return true
  }
  const discs = classifyDiscs(to.path)
  if (!discs) return false
  if (covers || neverTouch(discs)) emitDiscs(to, discs, color)
  else if (rule === 'nonzero' && canPart(discs)) emitParted(to, discs, color)
  else return false
  return true
}
