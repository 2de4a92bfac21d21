import type { State } from './recorder'

/** What strokes solid lines of one width, whichever way they run. */
export interface Pen {
  /** In pixels of the canvas, at least 1: a thinner line would slip between the pixels. */
  readonly width: number
  /** A line thinner than a pixel is as much fainter. */
  readonly opacity: number
}

/** The state's pen. Null for dashes, and where the transform flattens lines of some directions. */
export function penOf({ dash, lineWidth, transform }: State): Pen | null {
  const [x, y] = [Math.hypot(transform.a, transform.b), Math.hypot(transform.c, transform.d)]
  const width = (lineWidth * (x + y)) / 2
  const isEven = Math.abs(x - y) <= 0.12 * Math.max(x, y)
  return isEven && !dash.length && width > 0 ? { width: Math.max(1, width), opacity: Math.min(1, width) } : null
}
