import { lerp, table } from '../../../core'
import { ell, rrect } from '../../shading'
import type { Ctx, Figure, Layer } from './figure'
import { flat, inked } from './outlines'
import type { Mouth } from './spec'

/** Where the eyes stand, in units of the head. */
function places(n: number): number[] {
  if (n === 1) return [0]
  if (n === 2) return [-0.38, 0.38]
  return Array.from({ length: Math.max(0, n) }, (_, i) => lerp(-0.5, 0.5, i / (n - 1)))
}

/** Their size is their own: a small head has them as large as a big one. */
export function eyes(ctx: Ctx, { spec, hr }: Figure): void {
  const { n = 2, size, white, pupil, angry } = spec.eyes ?? {}
  const e = size || 2.6
  for (const place of places(n)) {
    const x = place * hr
    ell(ctx, x, -0.08 * hr, e, 1.15 * e)
    inked(ctx, white || '#FFFFFF', 0.9)
    ell(ctx, x, -0.02 * hr, 0.55 * e, 0.75 * e)
    flat(ctx, pupil || '#1E1A14')
    ell(ctx, x - 0.18 * e, -0.2 * hr, 0.2 * e, 0.26 * e)
    flat(ctx, 'rgba(255,255,255,0.92)')
    if (angry) stroke(ctx, 1.3, [x - 1.1 * e, -0.62 * hr], [x + 0.9 * e, -0.34 * hr])
  }
}

type Point = readonly [x: number, y: number]

function stroke(ctx: Ctx, width: number, from: Point, to: Point): void {
  ctx.beginPath()
  ctx.moveTo(...from)
  ctx.lineTo(...to)
  inked(ctx, null, width)
}

export const MOUTHS = table<Layer>({
  teeth(ctx, { hr }) {
    rrect(ctx, -0.42 * hr, 0.34 * hr, 0.84 * hr, 0.3 * hr, 1.5)
    flat(ctx, '#FFFFFF')
    for (const x of [0, -0.2 * hr, 0.2 * hr]) stroke(ctx, 0.8, [x, 0.34 * hr], [x, 0.64 * hr])
  },
  grin(ctx, { hr }) {
    ctx.beginPath()
    ctx.arc(0, 0.28 * hr, 0.36 * hr, 0.1 * Math.PI, 0.9 * Math.PI)
    inked(ctx, null, 1.2)
  },
} satisfies { [kind in Mouth]: Layer })

export function mouth(ctx: Ctx, it: Figure): void {
  if (it.spec.mouth) MOUTHS[it.spec.mouth]?.(ctx, it)
}
