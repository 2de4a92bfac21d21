import type { Point, Step } from '../../core'
import { rimLight, softAO } from '../light'
import { PAL } from '../palette'
import { ell, fs, rrect } from '../shading'
import { TOK } from '../tokens'

/** Begins at a point, and goes straight to the next ones or in curves through control points. */
export type Line = readonly Step[]

type Swing = readonly [controlX: number, controlY: number, controlX2: number, controlY2: number, x: number, y: number]
type Arc = readonly [x: number, y: number, r: number, from: number, to: number]

/** A stretch of a circle, clockwise. The angles are half turns: 0 lies right, 1 left, 1.5 on top. */
export function arc(x: number, y: number, r: number, from: number, to: number): Arc {
  return [x, y, r, from, to]
}

const end = (step: Step): Point => (step.length === 2 ? step : [step[2], step[3]])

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
  const back: Step[] = []
  let from: Point | undefined
  for (const step of half) {
    if (from) back.unshift(step.length === 2 ? from : [-step[0], step[1], ...from])
    const [x, y] = end(step)
    from = [-x, y]
  }
  return from ? [...half, from, ...back] : half
}

/** The path of one part. */
export type Outline = (brush: Brush) => Brush

/**
 * Draws in units of a figure or of one of its parts: lengths grow with it, its ink outlines don't. Only the paths are
 * moved and scaled, not the context, because the light falls over the figure as a whole. Scenery is flat and has one
 * size, so it is made of the core's plain strokes.
 */
export class Brush {
  private readonly ctx: CanvasRenderingContext2D
  private readonly w: number
  private readonly h: number
  private readonly y0: number

  /** Units are `w` wide and `h` high; a negative width mirrors. The origin can lie lower than that of the context. */
  constructor(ctx: CanvasRenderingContext2D, w: number, h = w, y0 = 0) {
    this.ctx = ctx
    this.w = w
    this.h = h
    this.y0 = y0
  }

  oval(x: number, y: number, rx: number, ry = rx, turn = 0): this {
    const { w, h } = this
    ell(this.ctx, x * w, this.y(y), rx * w, ry * h, w < 0 ? -turn : turn)
    return this
  }

  box(x: number, y: number, width: number, height: number, corner = 0): this {
    const { w, h } = this
    const left = w < 0 ? x + width : x
    rrect(this.ctx, left * w, this.y(y), Math.abs(width * w), height * h, corner * Math.abs(w))
    return this
  }

  /** Begins a path along the steps, which may also swing through two control points or follow a circle. */
  line(...steps: (Step | Swing | Arc)[]): this {
    const { ctx, w } = this
    ctx.beginPath()
    for (const step of steps) {
      if (step.length === 5) ctx.arc(step[0] * w, this.y(step[1]), step[2] * w, step[3] * Math.PI, step[4] * Math.PI)
      else if (step.length === 6)
        ctx.bezierCurveTo(step[0] * w, this.y(step[1]), step[2] * w, this.y(step[3]), step[4] * w, this.y(step[5]))
      else if (step.length === 4) ctx.quadraticCurveTo(step[0] * w, this.y(step[1]), step[2] * w, this.y(step[3]))
      // This starts a path at its point when there is none yet. A straight line gets softer edges than from moveTo.
      else ctx.lineTo(step[0] * w, this.y(step[1]))
    }
    return this
  }

  outline(...steps: (Step | Swing | Arc)[]): this {
    this.line(...steps).ctx.closePath()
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
    fs(this.ctx, null, color, width * Math.abs(this.w))
    return this
  }

  /** Light along the shape's edge, from its lit corner to the one where it fades out. */
  rim([x0, y0]: Point, [x1, y1]: Point): this {
    const { color, alpha, w } = TOK.rim
    rimLight(this.ctx, color, w * this.w, alpha, x0 * this.w, this.y(y0), x1 * this.w, this.y(y1))
    return this
  }

  /** The soft dark where two parts overlap. */
  shade(x: number, y: number, rx: number, ry: number, alpha: number): this {
    softAO(this.ctx, x * this.w, this.y(y), rx * this.w, ry * this.h, alpha)
    return this
  }

  private y(y: number): number {
    return this.y0 + y * this.h
  }
}
