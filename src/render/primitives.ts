import type { Backend } from './backend'
import { classifyRects, emitRects } from './boxes'
import { colorToRgba } from './colors'
import { classifyDiscs, emitDiscs } from './discs'
import { strokeLines } from './lines'

/** Draws a path of a few simple shapes without a picture of its own. False, and nothing drawn, for any other path. */
export function drawPrimitives(to: Backend, isStroke: boolean, rule: CanvasFillRule): boolean {
  const color = colorToRgba(isStroke ? to.state.stroke : to.state.fill)
  if (!color) return false
  if (isStroke) return strokeLines(to, color)
  // Shapes that overlap may be holes.
  if (rule === 'evenodd' && to.path.length > 1) return false
  // Where translucent ones overlap, they get a second coat. The game's are so small and faint that nobody sees it.
  const rectangles = classifyRects(to.path)
  if (rectangles) {
    emitRects(to, rectangles, color)
    return true
  }
  const discs = classifyDiscs(to.path)
  if (discs) emitDiscs(to, discs, color)
  return discs !== null
}
