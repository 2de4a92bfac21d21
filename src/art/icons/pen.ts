import { PAL } from '../palette'
import { TOK } from '../tokens'

/** White at an alpha: the light on a thing. */
export function white(alpha: number): string {
  return `rgba(255,255,255,${alpha})`
}

/**
 * Draws an icon shape by shape: `pen.circle(28, 31, 14).fill(col).ink(2)`. Fills are flat. Lines end bluntly until the
 * first ink outline or `roundEnds`, and from then on they are round.
 */
export class Pen {
  readonly ctx: CanvasRenderingContext2D
  private shape = new Path2D()

  constructor(ctx: CanvasRenderingContext2D) {
    this.ctx = ctx
    ctx.lineJoin = 'round'
  }

  /** A shape in the notation of SVG paths. */
  path(commands: string): this {
    this.shape = new Path2D(commands)
    return this
  }

  circle(x: number, y: number, r: number): this {
    return this.oval(x, y, r, r)
  }

  /** Circles that lie apart, as one shape. */
  circles(...circles: [x: number, y: number, r: number][]): this {
    this.shape = new Path2D()
    for (const [x, y, r] of circles) {
      this.shape.moveTo(x + r, y)
      this.shape.arc(x, y, r, 0, Math.PI * 2)
    }
    return this
  }

  /** An ellipse, turned clockwise. */
  oval(x: number, y: number, rx: number, ry: number, turn = 0): this {
    this.shape = new Path2D()
    this.shape.ellipse(x, y, rx, ry, turn, 0, Math.PI * 2)
    this.shape.closePath()
    return this
  }

  /** A stretch of a circle, clockwise from 3 o'clock. */
  arc(x: number, y: number, r: number, from: number, to: number): this {
    this.shape = new Path2D()
    this.shape.arc(x, y, r, from, to)
    return this
  }

  /** Eight strokes that point away from a point. The first is turned clockwise from 3 o'clock. */
  rays(x: number, y: number, turn: number, from: number, to: number): this {
    this.shape = new Path2D()
    for (let k = 0; k < 8; k++) {
      const [dx, dy] = [Math.cos(turn + (k * Math.PI) / 4), Math.sin(turn + (k * Math.PI) / 4)]
      this.shape.moveTo(x + from * dx, y + from * dy)
      this.shape.lineTo(x + to * dx, y + to * dy)
    }
    return this
  }

  box(x: number, y: number, w: number, h: number, corner = 0): this {
    const c = corner
    const [across, down] = [w - 2 * c, h - 2 * c]
    const there = `h${across}q${c} 0 ${c} ${c}v${down}q0 ${c} ${-c} ${c}`
    const back = `h${-across}q${-c} 0 ${-c} ${-c}v${-down}q0 ${-c} ${c} ${-c}`
    return this.path(`M${x + c} ${y}${there}${back}Z`)
  }

  fill(color: string | CanvasGradient): this {
    this.ctx.fillStyle = color
    this.ctx.fill(this.shape)
    return this
  }

  /** A line along the shape, dashed by lengths on and off. */
  stroke(color: string, width: number, dash: number[] = []): this {
    this.ctx.strokeStyle = color
    this.ctx.lineWidth = width
    this.ctx.setLineDash(dash)
    this.ctx.stroke(this.shape)
    this.ctx.setLineDash([])
    return this
  }

  /** The outline of a finished shape. */
  ink(width: number, color = PAL.ink): this {
    return this.roundEnds().stroke(color, width)
  }

  /** A line with a dark casing. */
  cased(color: string, casing: number, width: number): this {
    return this.stroke(PAL.ink, casing).stroke(color, width)
  }

  roundEnds(): this {
    this.ctx.lineCap = TOK.outline.cap
    return this
  }

  /** Draws around a point as the origin, turned clockwise and then scaled. Line ends that turn round there stay so. */
  frame(x: number, y: number, turn: number, scale: number, draw: () => void): void {
    const { ctx } = this
    const outside = ctx.getTransform()
    ctx.translate(x, y)
    ctx.rotate(turn)
    ctx.scale(scale, scale)
    draw()
    ctx.setTransform(outside)
  }

  /** A text centred on a point. */
  text(text: string, x: number, y: number, font: string, color: string): void {
    Object.assign(this.ctx, { font, fillStyle: color, textAlign: 'center', textBaseline: 'middle' })
    this.ctx.fillText(text, x, y)
  }
}
