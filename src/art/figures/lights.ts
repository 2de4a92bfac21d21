import { glow, kept, oval } from '../../core'
import { spec } from '../light'
import { TOK } from '../tokens'

type Ctx = CanvasRenderingContext2D

/** Light around a point of the centre line, as wide and as high as its radii. */
export function halo(ctx: Ctx, y: number, rx: number, ry: number, color: string, rim = 'rgba(0,0,0,0)'): void {
  oval(ctx, glow(ctx, [0, y, 2], [0, y, rx], { 0: color, 1: rim }), 0, y, rx, ry)
}

/** The faint cool light that sets every figure off from what is behind it. */
export function backLight(ctx: Ctx, y: number, rx: number, ry: number): void {
  kept(ctx, () => {
    ctx.globalCompositeOperation = 'lighter'
    halo(ctx, y, rx, ry, 'rgba(170,205,255,0.1)', 'rgba(170,205,255,0)')
  })
}

/** A spell in the making, from 0 to 1. */
export function castLight(ctx: Ctx, x: number, y: number, r: number, cast: number): void {
  if (cast <= 0.05) return
  kept(ctx, () => {
    ctx.globalCompositeOperation = 'lighter'
    spec(ctx, x, y, r, TOK.cast.glow, TOK.cast.alpha * cast)
  })
}
