import { kept, line, shade } from '../../core'
import { inked } from './carpentry'

type Ctx = CanvasRenderingContext2D

/** A ridge of half-height h around height y, with a horn at each end that curls towards the middle. */
function ridge(ctx: Ctx, x0: number, x1: number, y: number, h: number, color: string): void {
  const ink = shade(color, -0.38)
  inked(ctx, color, ink, 1.2, [x0 - 2, y + h], [x1 + 2, y + h], [x1 - 2, y - 0.7 * h], [x0 + 2, y - 0.7 * h])
  line(ctx, 'rgba(255,255,255,0.20)', 1.4, [x0 + 3, y - 0.2 * h], [x1 - 3, y - 0.2 * h])
  horn(ctx, x0 - 3, y + 0.4 * h, 1, h, color, ink)
  horn(ctx, x1 + 3, y + 0.4 * h, -1, h, color, ink)
}

/** It rises from its foot at (x, y) and curls to the side: 1 right, -1 left. */
function horn(ctx: Ctx, x: number, y: number, side: number, h: number, color: string, ink: string): void {
  const at = (dx: number, dy: number) => [x + side * dx, y + dy * h] as const
  inked(
    ctx,
    shade(color, 0.12),
    ink,
    1,
    at(0, 0.8),
    [...at(-1.5, -0.8), ...at(4, -1.7)],
    [...at(7, -2.3), ...at(8.5, -1.6)],
    [...at(5.5, -1.6), ...at(3.5, -0.5)],
    [...at(2.5, 0), ...at(3.5, 0.8)],
  )
}

/**
 * A roof that ends at its ridge, which lies around (x, y) and reaches so far to both sides: as far as the roof is wide there,
 * or it would hang in the air.
 */
export function ridged(
  ctx: Ctx,
  x: number,
  y: number,
  reach: number,
  h: number,
  color: string,
  roof: () => void,
): void {
  kept(ctx, () => {
    ctx.beginPath()
    ctx.rect(x - 500, y, 1000, 500)
    ctx.clip()
    roof()
  })
  ridge(ctx, x - reach, x + reach, y, h, color)
}

/** A roof with swept eaves over a wall of width w, whose top is at `top`. The centre line is x = 0. */
export function drawRoof(ctx: Ctx, top: number, w: number, fill: string, ink: string): void {
  const corner = w / 2 + 16
  const eaves = top + 4
  ridged(ctx, 0, top - 42, 0.2 * w, 4, ink, () => {
    const left = [-w / 3, top - 35.2, 0, top - 48] as const
    const right = [w / 3, top - 35.2, corner, eaves] as const
    inked(ctx, fill, ink, 2.4, [-corner, eaves], left, right, [0, top + 12.8, -corner, eaves])
    for (let i = 1; i <= 13; i++) {
      const x = corner * (i / 7 - 1)
      line(ctx, 'rgba(120,80,20,0.45)', 1, [x, eaves], [0.16 * x, top - 46.4])
    }
  })
}
