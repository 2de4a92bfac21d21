/*
 * Draws the golden frame, the curls in its corners and the title. Frame and curls belong to WAYS
 * and the title to PLACES, so they may land on different canvases, and each sets the canvas state
 * it needs.
 */
import { BRUSH_FACE, boxOutline, type Ink, line, outlined } from '../../../core'
import { HEIGHT, WIDTH } from './grid'

type Ctx = CanvasRenderingContext2D

// The scroll that the picture is mounted on.

export function border(ctx: Ctx): void {
  boxOutline(ctx, 'rgba(233,184,75,0.5)', 2, 3, 3, WIDTH - 6, HEIGHT - 6)
  boxOutline(ctx, 'rgba(233,184,75,0.18)', 1, 8, 8, WIDTH - 16, HEIGHT - 16)
}

const TITLE: Ink = {
  font: `bold 15px ${BRUSH_FACE}`,
  fill: 'rgba(255,233,168,0.9)',
  outline: 'rgba(16,10,6,0.7)',
  width: 4,
}

export function title(ctx: Ctx): void {
  // Anchored at its lower right end, the title grows to the left and keeps its distance from the
  // frame.
  ctx.textAlign = 'right'
  ctx.textBaseline = 'bottom'
  outlined(ctx, TITLE, '三界山河', WIDTH - 16, HEIGHT - 14)
}

export function corners(ctx: Ctx): void {
  ctx.lineCap = 'round'
  for (const kx of [1, -1]) for (const ky of [1, -1]) corner(ctx, kx, ky)
}

/** A curl in the corner that lies against the two directions. */
function corner(ctx: Ctx, kx: number, ky: number): void {
  // Signs choose the corner and mirror the curl. With kx = 1 and ky = -1 it is the lower left, at
  // (12, 388), and the first stroke runs from (23, 388) to (19, 371).
  const [x, y] = [kx > 0 ? 12 : WIDTH - 12, ky > 0 ? 12 : HEIGHT - 12]
  const color = 'rgba(233,184,75,0.25)'
  line(ctx, color, 1.4, [x + 11 * kx, y], [x + 19 * kx, y + 9 * ky, x + 7 * kx, y + 17 * ky])
  line(ctx, color, 1.4, [x, y + 11 * ky], [x + 9 * kx, y + 19 * ky, x + 17 * kx, y + 7 * ky])
}
