import { PAL } from '../../palette'
import { fs, rrect } from '../../shading'
import type { Ctx } from './figure'

/** Begins a path. An outline is written in units of the part it belongs to; a negative width mirrors it. */
export type Outline = (ctx: Ctx, w: number, h: number) => void

/** The end of a straight line, or of a curve after its one or two control points. The first one is the start. */
export type Segment =
  | readonly [x: number, y: number]
  | readonly [cx: number, cy: number, x: number, y: number]
  | readonly [cx0: number, cy0: number, cx1: number, cy1: number, x: number, y: number]

export function line(...segments: Segment[]): Outline {
  return (ctx, w, h) => {
    ctx.beginPath()
    for (const s of segments) {
      // lineTo starts a path at its point when there is none yet.
      if (s.length === 2) ctx.lineTo(s[0] * w, s[1] * h)
      else if (s.length === 4) ctx.quadraticCurveTo(s[0] * w, s[1] * h, s[2] * w, s[3] * h)
      else ctx.bezierCurveTo(s[0] * w, s[1] * h, s[2] * w, s[3] * h, s[4] * w, s[5] * h)
    }
  }
}

export function shape(...segments: Segment[]): Outline {
  const edge = line(...segments)
  return (ctx, w, h) => {
    edge(ctx, w, h)
    ctx.closePath()
  }
}

/** An ellipse by its centre and radii, turned by `tilt` radians. */
export function oval(cx: number, cy: number, rx: number, ry: number, tilt = 0): Outline {
  return (ctx, w, h) => {
    ctx.beginPath()
    ctx.ellipse(cx * w, cy * h, Math.abs(rx * w), ry * h, w < 0 ? -tilt : tilt, 0, 2 * Math.PI)
    ctx.closePath()
  }
}

/** A box with round corners; their radius is in units of the width. */
export function block(x: number, y: number, width: number, height: number, corner: number): Outline {
  return (ctx, w, h) => {
    const left = w < 0 ? x + width : x
    rrect(ctx, left * w, y * h, Math.abs(width * w), height * h, corner * Math.abs(w))
  }
}

/** Fills the current path with light and dark, and outlines it in ink. */
export function inked(ctx: Ctx, fill: string | null, width: number, mat?: string): void {
  fs(ctx, fill, PAL.ink, width, mat)
}

/** Fills the current path with one plain colour. */
export function flat(ctx: Ctx, color: string): void {
  ctx.fillStyle = color
  ctx.fill()
}
