import { kept } from '../../../core'
import { PAL } from '../../palette'
import { plate, type Shape, traced } from './shapes'

/** One layer of an icon. Where it has no colour of its own it takes that of the skill. */
export type Layer = (ctx: CanvasRenderingContext2D, color: string) => void

/** What an icon shows of its skill: layers from back to front, on a square of 56 pixels. */
export type Glyph = readonly Layer[]

/** Colours that the palette lacks. */
export const DYES = { paper: '#EFE3C4', leaf: '#8FAF5E', ember: '#FFE8A0' }

export function line(shape: Shape, width: number, color?: string): Layer {
  return (ctx, own) => {
    ctx.strokeStyle = color ?? own
    ctx.lineWidth = width
    ctx.stroke(traced(shape))
  }
}

export function fill(shape: Shape, color?: string): Layer {
  return (ctx, own) => {
    ctx.fillStyle = color ?? own
    ctx.fill(traced(shape))
  }
}

/** A filled shape within its outline. */
export function solid(shape: Shape, color?: string, width = 2, edge = PAL.ink): Layer {
  return stack(fill(shape, color), line(shape, width, edge))
}

export function faint(alpha: number, ...layers: Layer[]): Layer {
  const fade: Layer = (ctx) => {
    ctx.globalAlpha = alpha
  }
  return apart(fade, ...layers)
}

/** Layers turned about the upper left corner of the icon, which also moves them a little. */
export function askew(turn: number, ...layers: Layer[]): Layer {
  return apart((ctx) => ctx.rotate(turn), ...layers)
}

/** Layers whose drawing state ends with them. */
function apart(...layers: Layer[]): Layer {
  return (ctx, color) => kept(ctx, () => stack(...layers)(ctx, color))
}

/** A strip of paper with red script. */
export function talisman(turn: number, x: number, y: number, height: number, script: Shape): Layer {
  return askew(turn, solid(plate(x, y, 16, height, 2), DYES.paper, 1.8), line(script, 2, PAL.red))
}

export function stack(...layers: Layer[]): Layer {
  return (ctx, color) => {
    for (const layer of layers) layer(ctx, color)
  }
}
