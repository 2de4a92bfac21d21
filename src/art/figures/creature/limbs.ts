import { lerp, placed, shade } from '../../../core'
import { PAL } from '../../palette'
import { ell, fs, layerTone, rrect, sideTone } from '../../shading'
import { type Ctx, type Figure, SIDES } from './figure'
import type { CreatureSpec } from './spec'

/** Limbs are equally thick on all creatures: these are pixels at scale 1. */
const LEG = 5.2
const ARM = 4.8
const HAND = 3.2
const CORNER = 2.4

/** Three claws side by side, pointing down. */
function claws(ctx: Ctx, x: number, y: number, color: string): void {
  ctx.beginPath()
  for (const c of [-1.6, 0, 1.6]) {
    ctx.moveTo(x + c, y)
    ctx.lineTo(x + c, y + 2.4)
  }
  fs(ctx, null, color, 0.8)
}

/** The legs behind the body (-1) or those in front of it (1): half of them each, but one at least. */
export function drawLegs(ctx: Ctx, legs: CreatureSpec['legs'], bw: number, bh: number, layer: -1 | 1, t: number): void {
  const n = legs ? (legs.n ?? 2) : 0
  if (n < 1) return
  const count = Math.max(1, Math.floor(n / 2))
  const own = legs?.color || '#7A5C3E'
  const color = layer < 0 ? layerTone(own, -0.12) : own
  const length = legs?.len || 0.42 * bh
  const top = -0.18 * bh
  const step = 1.2 * Math.sin(2.2 * t)
  for (let i = 0; i < count; i++) {
    const root = lerp(-0.34 * bw, 0.34 * bw, count === 1 ? 0.5 : i / (count - 1)) - layer * 0.1 * bw
    const x = root + (i % 2 ? -layer : layer) * step
    const tone = sideTone(color, root < 0 ? -1 : 1)
    rrect(ctx, x - LEG / 2, top, LEG, length, CORNER)
    fs(ctx, tone, PAL.ink, 1.1)
    claws(ctx, x, top + length, shade(tone, -0.32))
  }
}

/** Both arms lean over the body. A spell raises them outward, a defeat folds them. */
export function arms(ctx: Ctx, { spec, t, bw, bh, bc, cast, downed }: Figure): void {
  if (!spec.arms) return
  const length = 0.62 * bh
  for (const side of SIDES) {
    const tone = sideTone(spec.arms.color || bc, side)
    const lean = side * (0.5 + 0.12 * Math.sin(2 * t) - 0.85 * cast + 0.5 * downed)
    placed(ctx, side * 0.42 * bw, -0.55 * bh, lean, () => {
      rrect(ctx, -ARM / 2, -ARM / 2, ARM, length, CORNER)
      fs(ctx, tone, PAL.ink, 1.2)
      ell(ctx, 0, length, HAND, HAND)
      fs(ctx, tone, PAL.ink, 1.2)
      claws(ctx, 0, length + 3, shade(tone, -0.34))
    })
  }
}
