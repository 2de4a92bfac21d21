import { Art } from '../../art'
import type { PosedLook } from '../../art/figures/human/look'
import { baked, FXOpts, groundShadow, RenderStats } from '../../core'
import { World } from '../world'
import { newFigures } from './caches'

export { HUMAN_BAKE_MAX } from './caches'

/** Radians of a whole breath or of two steps, and how many pictures it is made of. */
export const HUMAN_CYCLE = 6.2832
export const HUMAN_BUCKETS = 16
export const HUMAN_BAKE_W = 120
export const HUMAN_BAKE_H = 132
/** Where the feet stand in the picture. */
export const HUMAN_BAKE_AX = 60
export const HUMAN_BAKE_AY = 118

/** The shadow at the feet: its radii, its offset, and how dark it is. */
export type FeetShadow = readonly [rx: number, ry: number, ox: number, oy: number, alpha: number]

/** Has every figure painted anew: the effects have changed. */
export function forgetFigures(): void {
  World._humanBakes = newFigures()
}

/** Which of the `n` moments of a cycle a phase belongs to. */
export function phaseBucket(ph: number, n?: number): number {
  const moments = n || HUMAN_BUCKETS
  const way = ((ph % HUMAN_CYCLE) + HUMAN_CYCLE) % HUMAN_CYCLE
  return Math.floor((way / HUMAN_CYCLE) * moments) % moments
}

/** The picture of a key, painted from the look when there is none yet. */
export function bakeHuman(key: string, look: PosedLook, shadow?: FeetShadow): HTMLCanvasElement {
  const known = World.bakeTouch(key)
  if (known) return known
  RenderStats.humanBakes++
  const picture = baked(HUMAN_BAKE_W, HUMAN_BAKE_H, (ctx) => {
    if (shadow && FXOpts.on('groundShadow')) groundShadow(ctx, HUMAN_BAKE_AX, HUMAN_BAKE_AY, ...shadow)
    Art.human(ctx, HUMAN_BAKE_AX, HUMAN_BAKE_AY, look)
  })
  return World._humanBakes.add(key, picture)
}

/** The picture of a key, if there is one. This frame then uses it. */
export function bakeTouch(key: string): HTMLCanvasElement | undefined {
  return World._humanBakes.use(key)
}
