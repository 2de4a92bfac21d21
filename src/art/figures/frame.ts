import { box, boxOutline, glow, kept } from '../../core'
import { PAL } from '../palette'

type Ctx = CanvasRenderingContext2D

/** A portrait over the square at the origin: a dark ground with a glow around a height of it, and a golden frame. */
export function framed(ctx: Ctx, edge: number, ground: string, light: string, y: number, draw: () => void): void {
  const around = glow(ctx, [edge / 2, y * edge, 2], [edge / 2, 0.5 * edge, 0.7 * edge], {
    0: light,
    1: 'rgba(0,0,0,0)',
  })
  kept(ctx, () => {
    for (const fill of [ground, around]) box(ctx, fill, 0, 0, edge, edge)
    kept(ctx, draw)
    boxOutline(ctx, PAL.gold, 3, 1.5, 1.5, edge - 3, edge - 3)
  })
}
