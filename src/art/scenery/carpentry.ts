import { kept, lettering, outline, type Step } from '../../core'
import { ell, fs, rrect } from '../shading'

type Ctx = CanvasRenderingContext2D

/** A shape with its outline, which has round corners. Sharp ones come from a plain `stroke`. */
export function inked(ctx: Ctx, fill: string | CanvasGradient, ink: string, width: number, ...steps: Step[]): void {
  outline(ctx, ...steps)
  fs(ctx, fill, ink, width)
}

/** A ball or a disc with its outline. */
export function ball(
  ctx: Ctx,
  fill: string,
  ink: string,
  width: number,
  x: number,
  y: number,
  rx: number,
  ry = rx,
): void {
  ell(ctx, x, y, rx, ry)
  fs(ctx, fill, ink, width)
}

/** Draws only what lies within a shape. */
export function within(ctx: Ctx, area: readonly Step[], draw: () => void): void {
  kept(ctx, () => {
    outline(ctx, ...area)
    ctx.clip()
    draw()
  })
}

/** A rounded slab with its outline. */
export function slab(
  ctx: Ctx,
  fill: string | CanvasGradient,
  ink: string,
  width: number,
  x: number,
  y: number,
  w: number,
  h: number,
  corner: number,
): void {
  rrect(ctx, x, y, w, h, corner)
  fs(ctx, fill, ink, width)
}

interface Board {
  face: string
  rim: string
  text: string
}

export const WOODEN: Board = { face: '#7A3A28', rim: '#3A1A12', text: '#F0D99B' }

/** A sign on its board, centred on a point. A text too long for the board is written smaller. */
export function signboard(
  ctx: Ctx,
  board: Board,
  x: number,
  y: number,
  w: number,
  h: number,
  size: number,
  sign: string,
): void {
  slab(ctx, board.face, board.rim, 2, x - w / 2, y - h / 2, w, h, 4)
  lettering(ctx, board.text, Math.min(size, (w - 6) / [...sign].length), sign, x, y + 1)
}
