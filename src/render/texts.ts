import { canvas, context } from '../core'
import type { Backend } from './backend'

/** Texts are measured apart: what is baked meanwhile keeps its context. */
let ruler: CanvasRenderingContext2D | undefined

export function measureText({ state }: Backend, text: string): TextMetrics {
  ruler ??= context(canvas(1, 1))
  ruler.font = state.font
  ruler.textAlign = state.textAlign
  ruler.textBaseline = state.textBaseline
  return ruler.measureText(text)
}

/** Fills a text, or strokes it. */
export function drawText(to: Backend, isStroke: boolean, text: string, x: number, y: number, maxWidth?: number): void {
  const method = isStroke ? 'strokeText' : 'fillText'
  if (maxWidth !== undefined) {
    const tag = isStroke ? 'strokeText:width' : 'text:width'
    to.shadow.draw(tag, null, (ctx) => ctx[method](text, x, y, maxWidth))
    return
  }
  to.shadow.draw('text:unbakeable', null, (ctx) => ctx[method](text, x, y))
}
