import type { Backend } from './backend'
import { BAKE_MAX_SIDE } from './bakes'
import { type Rgba, WHITE } from './colors'
import { type Box, grown, isEmpty, moved, overlap } from './geometry'
import { compSupported } from './quads'
import { FRESH, type State } from './recorder'
import { applyState, shadowPad } from './shadow'
import { fk2, Gradient, Pattern, type Style, styleKeyFrom } from './styles'

/** A shape or a text, seen from a pixel of the canvas: whatever looks the same from there is baked only once. */
interface Print {
  /** Tells all that the state doesn't tell, but not where the pixel lies. */
  readonly key: string
  readonly x: number
  readonly y: number
  readonly isStroke: boolean
  readonly paint: Style
  /** What the paint turns into where it is white. */
  readonly color?: Rgba
  /** The pixels that it may touch, without its shadow; null when it touches none. */
  bounds(): Box | null
  /** Draws it on a canvas of its own, whose corner lies at a pixel of the game's. */
  draw(ctx: CanvasRenderingContext2D, left: number, top: number): void
}

/** Whether a picture of its own can stand for what the state has drawn. */
export function isBakeable({ blur, clips, mode }: State, style: Style): boolean {
  const isKnown = typeof style === 'string' || style instanceof Gradient || style instanceof Pattern
  return isKnown && !clips.length && compSupported(mode) && !(blur > 0 && mode === 'lighter')
}

/** Draws what was baked before, or bakes it. When that can't be, it tells why, and nothing is drawn. */
export function drawPrint(to: Backend, print: Print): 'toobig' | 'budget' | null {
  const { bakes, state } = to
  const { x, y, paint, color = WHITE } = print
  const shadow = state.blur > 0 ? `${state.blur}:${state.shadowColor}` : ''
  const pen = print.isStroke ? penKey(state) : ''
  const key = `${print.key}|${styleKeyFrom(paint, state.transform, x, y)}|${shadow}|${pen}`
  let baked = bakes.find(key)
  if (!baked) {
    const bounds = print.bounds()
    const box = bounds && grown(bounds, shadowPad(state))
    if (!box || isEmpty(overlap(box, to.screen))) return null
    const [left, top] = [Math.floor(box.left), Math.floor(box.top)]
    const [w, h] = [Math.ceil(box.right) - left, Math.ceil(box.bottom) - top]
    if (w > BAKE_MAX_SIDE || h > BAKE_MAX_SIDE) return 'toobig'
    if (!bakes.hasBudget) return 'budget'
    const draw = (ctx: CanvasRenderingContext2D) => {
      const transform = moved(state.transform, -left, -top)
      const style = print.isStroke ? { fill: FRESH.fill, stroke: paint } : { fill: paint, stroke: FRESH.stroke }
      applyState(ctx, { ...state, ...style, transform, alpha: 1, mode: 'source-over' })
      print.draw(ctx, left, top)
    }
    baked = bakes.make(key, w, h, draw, left - x, top - y)
  }
  to.blit(baked.texture, x + baked.dx, y + baked.dy, color)
  return null
}

/** Whatever shapes a stroke. The transform turns and stretches the pen too. */
function penKey({ dash, lineCap, lineJoin, lineWidth, miterLimit, transform: { a, b, c, d } }: State): string {
  return `${lineWidth},${lineCap},${lineJoin},${miterLimit},${dash.join('+')},${fk2(a)},${fk2(b)},${fk2(c)},${fk2(d)}`
}
