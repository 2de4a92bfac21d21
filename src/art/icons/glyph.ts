import { baked, kept } from '../../core'
import { PAL } from '../palette'
import { type Color, own } from './colors'
import { lines, type Shape, traced } from './shapes'

/** The side of the square on which icons are drawn. */
export const SIZE = 56

type Circle = [x: number, y: number, r: number]
type Layer = (ctx: CanvasRenderingContext2D, asked: string) => void

/** What an icon shows when it is asked for in a colour: a layer, or several from back to front. */
export type Glyph = Layer | readonly Glyph[]

export function painted(glyph: Glyph, color: string): HTMLCanvasElement {
  return baked(SIZE, SIZE, (ctx) => {
    ctx.lineJoin = 'round'
    ctx.lineCap = 'round'
    paint(glyph, ctx, color)
  })
}

function paint(glyph: Glyph, ctx: CanvasRenderingContext2D, asked: string): void {
  if (typeof glyph === 'function') glyph(ctx, asked)
  else for (const part of glyph) paint(part, ctx, asked)
}

const mixed = (color: Color, asked: string) => (typeof color === 'string' ? color : color(asked))

export function fill(shape: Shape, color = own): Glyph {
  return (ctx, asked) => {
    ctx.fillStyle = mixed(color, asked)
    ctx.fill(traced(shape))
  }
}

/** One stroke after the other: where those of one path cross at a low angle, browsers leave holes. */
export function line(shape: Shape, width: number, color = own): Glyph {
  return (ctx, asked) => {
    ctx.strokeStyle = mixed(color, asked)
    ctx.lineWidth = width
    for (const part of lines(shape)) ctx.stroke(part)
  }
}

/** A filled shape within its outline. */
export function solid(shape: Shape, color = own, width = 2, edge: Color = PAL.ink): Glyph {
  return [fill(shape, color), line(shape, width, edge)]
}

/** A line with a dark casing. */
export function cased(shape: Shape, casing: number, width: number, color = own): Glyph {
  return [line(shape, casing, PAL.ink), line(shape, width, color)]
}

/** A filled shape, lit from within: its colour changes from one circle to another. */
export function lit(shape: Shape, core: Circle, rim: Circle, inner: Color, outer: Color): Glyph {
  return (ctx, asked) => {
    const light = ctx.createRadialGradient(...core, ...rim)
    light.addColorStop(0, mixed(inner, asked))
    light.addColorStop(1, mixed(outer, asked))
    ctx.fillStyle = light
    ctx.fill(traced(shape))
  }
}

/** A text centred on a point. */
export function text(letters: string, x: number, y: number, font: string, color: string): Glyph {
  return (ctx) => {
    Object.assign(ctx, { font, fillStyle: color, textAlign: 'center', textBaseline: 'middle' })
    ctx.fillText(letters, x, y)
  }
}

/** A glyph in another colour than the icon is asked for. */
export function tinted(color: Color, glyph: Glyph): Glyph {
  return (ctx, asked) => paint(glyph, ctx, mixed(color, asked))
}

/** A glyph that has a point as its origin, and is turned clockwise about it. */
export function turned(x: number, y: number, turn: number, glyph: Glyph): Glyph {
  return apart(glyph, (ctx) => {
    ctx.translate(x, y)
    ctx.rotate(turn)
  })
}

export function scaled(scale: number, glyph: Glyph): Glyph {
  return apart(glyph, (ctx) => ctx.scale(scale, scale))
}

/** A glyph that is repeated all round the middle of the icon, which is its origin. */
export function whorl(times: number, glyph: Glyph): Glyph {
  return Array.from({ length: times }, (_, k) => turned(28, 28, (2 * k * Math.PI) / times, glyph))
}

export function faint(alpha: number, glyph: Glyph): Glyph {
  return apart(glyph, (ctx) => {
    ctx.globalAlpha = alpha
  })
}

export function dashed(on: number, off: number, glyph: Glyph): Glyph {
  return apart(glyph, (ctx) => ctx.setLineDash([on, off]))
}

/** A glyph whose lines end square, not round. */
export function blunt(glyph: Glyph): Glyph {
  return apart(glyph, (ctx) => {
    ctx.lineCap = 'butt'
  })
}

/** A glyph with a drawing state of its own. */
function apart(glyph: Glyph, prepare: (ctx: CanvasRenderingContext2D) => void): Glyph {
  return (ctx, asked) =>
    kept(ctx, () => {
      prepare(ctx)
      paint(glyph, ctx, asked)
    })
}
