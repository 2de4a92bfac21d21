import { canvas, context, lettered } from '../core'
import type { Backend } from './backend'
import { colorToRgba, WHITE } from './colors'
import { type Box, boxOf, grown } from './geometry'
import { drawPrint, isBakeable } from './prints'
import { shadowPad } from './shadow'
import { f2, fk, Pattern } from './styles'

/** Texts are measured apart: what is baked meanwhile keeps its context. */
let ruler: CanvasRenderingContext2D | undefined

/** The same labels are measured in every frame. */
const measures = lettered(new Map<string, TextMetrics>())
const MOST_MEASURES = 500

export function measureText({ state }: Backend, text: string): TextMetrics {
  const { font, textAlign, textBaseline } = state
  const key = `${font}|${textAlign}|${textBaseline}|${text}`
  let measured = measures.get(key)
  if (!measured) {
    ruler ??= context(canvas(1, 1))
    Object.assign(ruler, { font, textAlign, textBaseline })
    measured = ruler.measureText(text)
    if (measures.size >= MOST_MEASURES) measures.clear()
    measures.set(key, measured)
  }
  return measured
}

/** How often letters have changed their looks. Texts that were baked before are never found again. */
let faces = 0
lettered({
  clear() {
    faces++
  },
})

/** Fills a text, or strokes it. */
export function drawText(to: Backend, isStroke: boolean, text: string, x: number, y: number, maxWidth?: number): void {
  const { state } = to
  const method = isStroke ? 'strokeText' : 'fillText'
  if (maxWidth !== undefined) {
    const tag = isStroke ? 'strokeText:width' : 'text:width'
    to.shadow.draw(tag, null, (ctx) => ctx[method](text, x, y, maxWidth))
    return
  }
  const style = isStroke ? state.stroke : state.fill
  const isOrdinary = isBakeable(state, style) && !(style instanceof Pattern)
  const problem = isOrdinary ? printText(to, isStroke, text, x, y) : 'unbakeable'
  if (!problem) return
  const box = grown(boundsOf(to, isStroke, text, x, y), shadowPad(state))
  to.shadow.draw(problem === 'toobig' ? 'text:toobig' : 'text:unbakeable', box, (ctx) => ctx[method](text, x, y))
}

function printText(to: Backend, isStroke: boolean, text: string, x: number, y: number): string | null {
  const { font, stroke, fill, blur, textAlign, textBaseline, transform: m } = to.state
  const style = isStroke ? stroke : fill
  // Some letters bring colours of their own, so only the alpha is left to the tint.
  const color = blur > 0 ? null : colorToRgba(style)
  const [r, g, b, a] = color ?? WHITE
  // A text stands at a pixel or halfway to the next.
  const [left, top] = [f2(m.a * x + m.c * y + m.e), f2(m.b * x + m.d * y + m.f)]
  const [px, py] = [Math.floor(left), Math.floor(top)]
  const look = `${font}|${textAlign}|${textBaseline}|${fk(m.a)},${fk(m.b)},${fk(m.c)},${fk(m.d)}`
  return drawPrint(to, {
    key: `T${isStroke}|${text}|${faces}|${look}|${left - px},${top - py}`,
    x: px,
    y: py,
    isStroke,
    paint: color ? `rgb(${r},${g},${b})` : style,
    color: [255, 255, 255, a],
    bounds: () => boundsOf(to, isStroke, text, x, y),
    draw: (ctx) => ctx[isStroke ? 'strokeText' : 'fillText'](text, x, y),
  })
}

/** The pixels that a text may touch, its outline included. */
function boundsOf(to: Backend, isStroke: boolean, text: string, x: number, y: number): Box {
  const { lineJoin, lineWidth, miterLimit, transform } = to.state
  const measured = measureText(to, text)
  const [left, top] = [x - measured.actualBoundingBoxLeft, y - measured.actualBoundingBoxAscent]
  const [right, bottom] = [x + measured.actualBoundingBoxRight, y + measured.actualBoundingBoxDescent]
  const reach = isStroke ? (lineWidth / 2) * (lineJoin === 'miter' ? miterLimit : 1) : 0
  return grown(boxOf(transform, left - reach, top - reach, right - left + 2 * reach, bottom - top + 2 * reach), 2)
}
