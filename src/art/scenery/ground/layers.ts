import { box, line, oval, TILE } from '../../../core'

/** One square of ground in the making. */
export interface Square {
  ctx: CanvasRenderingContext2D
  /** Which of its pictures this is; for water, the moment. */
  variant: number
  /** The next random number. The order in which they are taken is part of every picture. */
  r(): number
}

/** Something laid over a square. Each begins with thin lines of flat ends. */
export type Layer = (square: Square) => void

export function times(n: number, draw: (k: number) => void): void {
  for (let k = 0; k < n; k++) draw(k)
}

/** Dots strewn over the square, all of one radius or of up to `more` above it. */
export function speckle(n: number, color: string, radius: number, more = 0): Layer {
  return ({ ctx, r }) => times(n, () => oval(ctx, color, TILE * r(), TILE * r(), more ? radius + more * r() : radius))
}

/** Cracks from side to side. Each starts within `span` of the top and ends within `span` of the bottom. */
export function fissures(n: number, color: string, span = TILE): Layer {
  return ({ ctx, r }) =>
    times(n, () => line(ctx, color, 1, [TILE * r(), span * r()], [TILE * r(), TILE - span + span * r()]))
}

/** The light that lies on a polished floor. */
export function sheen(color: string, h = 3): Layer {
  return ({ ctx }) => box(ctx, color, 2, 2, 28, h)
}
