import { rimLight, softAO } from '../../light'
import { PAL } from '../../palette'
import { ell, fs, rrect } from '../../shading'
import { TOK } from '../../tokens'

type Point = readonly [x: number, y: number]
type Curve = readonly [controlX: number, controlY: number, x: number, y: number]
type Swing = readonly [controlX: number, controlY: number, controlX2: number, controlY2: number, x: number, y: number]
type Arc = readonly [x: number, y: number, r: number, from: number, to: number]

/** Begins at a point, and goes straight to the next ones or in curves through control points. */
export type Line = readonly (Point | Curve)[]

/** A line that may also swing through two control points or follow a circle. */
export type FreeLine = readonly (Point | Curve | Swing | Arc)[]

/** A stretch of a circle, clockwise. The angles are half turns: 0 lies right, 1 left, 1.5 on top. */
export function arc(x: number, y: number, r: number, from: number, to: number): Arc {
  return [x, y, r, from, to]
}

const end = (step: Point | Curve): Point => (step.length === 2 ? step : [step[2], step[3]])

/** A line that is drawn for the right side, on the side asked for: -1 left, 1 right. */
export function onSide(side: number, line: Line): Line {
  return line.map((step) =>
    step.length === 2 ? [side * step[0], step[1]] : [side * step[0], step[1], side * step[2], step[3]],
  )
}

/** A line and its mirror image. */
export function pair(...line: Line): Line[] {
  return [line, onSide(-1, line)]
}

/** A symmetrical outline from one half: down its line, and up again on the other side. */
export function whole(half: Line): Line {
  const back: (Point | Curve)[] = []
  let from: Point | undefined
  for (const step of half) {
    if (from) back.unshift(step.length === 2 ? from : [-step[0], step[1], ...from])
    const [x, y] = end(step)
    from = [-x, y]
  }
  return from ? [...half, from, ...back] : half
}

/**
 * Draws in figure units: lengths grow with the figure, its ink outlines don't. Only the paths are moved and scaled, not the
 * context, because the light falls over the figure as a whole.
 */
export class Brush {
  private readonly ctx: CanvasRenderingContext2D
  private readonly s: number
  private readonly y0: number

  /** The origin can lie lower than that of the context, by so many pixels. */
  constructor(ctx: CanvasRenderingContext2D, { s }: { s: number }, y0 = 0) {
    this.ctx = ctx
    this.s = s
    this.y0 = y0
  }

  oval(x: number, y: number, rx: number, ry = rx): this {
    ell(this.ctx, x * this.s, this.y(y), rx * this.s, ry * this.s)
    return this
  }

  box(x: number, y: number, w: number, h: number, corner = 0): this {
    rrect(this.ctx, x * this.s, this.y(y), w * this.s, h * this.s, corner * this.s)
    return this
  }

  line(line: FreeLine): this {
    const { ctx, s } = this
    ctx.beginPath()
    for (const step of line) {
      if (step.length === 5) ctx.arc(step[0] * s, this.y(step[1]), step[2] * s, step[3] * Math.PI, step[4] * Math.PI)
      else if (step.length === 6)
        ctx.bezierCurveTo(step[0] * s, this.y(step[1]), step[2] * s, this.y(step[3]), step[4] * s, this.y(step[5]))
      else if (step.length === 4) ctx.quadraticCurveTo(step[0] * s, this.y(step[1]), step[2] * s, this.y(step[3]))
      // This starts a path at its point when there is none yet.
      else ctx.lineTo(step[0] * s, this.y(step[1]))
    }
    return this
  }

  straight(x0: number, y0: number, x1: number, y1: number): this {
    return this.line([
      [x0, y0],
      [x1, y1],
    ])
  }

  outline(line: FreeLine): this {
    this.line(line).ctx.closePath()
    return this
  }

  /** Fills the shape with the light and dark of a material, cloth unless named. */
  fill(color: string, material?: string): this {
    fs(this.ctx, color, null, 0, material)
    return this
  }

  flat(color: string): this {
    this.ctx.fillStyle = color
    this.ctx.fill()
    return this
  }

  /** An outline, so many pixels wide at every scale. */
  ink(width: number, color = PAL.ink): this {
    fs(this.ctx, null, color, width)
    return this
  }

  stroke(color: string, width: number): this {
    fs(this.ctx, null, color, width * this.s)
    return this
  }

  /** Light along the shape's edge, from its lit corner to the one where it fades out. */
  rim([x0, y0]: Point, [x1, y1]: Point): this {
    const { ctx, s } = this
    const { color, alpha, w } = TOK.rim
    rimLight(ctx, color, w * s, alpha, x0 * s, this.y(y0), x1 * s, this.y(y1))
    return this
  }

  /** The soft dark where two parts overlap. */
  shade(x: number, y: number, rx: number, ry: number, alpha: number): this {
    softAO(this.ctx, x * this.s, this.y(y), rx * this.s, ry * this.s, alpha)
    return this
  }

  private y(y: number): number {
    return this.y0 + y * this.s
  }
}
