/*
 * Paints eyes and mouth around the centre of the head. Positions scale with the head's radius,
 * while the eyes' size and the line widths are in pixels. Both read their settings from the spec,
 * and a creature without a mouth gets none drawn.
 */
import { arc, lerp, line, oval, rounded, table } from '../../../core'
import { PAL } from '../../palette'
import { ell, fs } from '../../shading'
import type { Ctx, Figure, Layer } from './figure'
import type { Mouth } from './spec'

/** Where the eyes stand, in units of the head. */
function places(n: number): number[] {
  // One eye needs its own case, as the spacing below would divide 0 by 0. Three eyes lie at -0.5,
  // 0 and 0.5; zero or fewer give none.
  if (n === 1) return [0]
  if (n === 2) return [-0.38, 0.38]
  return Array.from({ length: Math.max(0, n) }, (_, i) => lerp(-0.5, 0.5, i / (n - 1)))
}

/** Their size is their own: a small head has them as large as a big one. */
export function eyes(ctx: Ctx, { spec, hr }: Figure): void {
  const { n = 2, size, white, pupil, angry } = spec.eyes ?? {}
  // A size of 0 also means the default.
  const e = size || 2.6
  for (const place of places(n)) {
    const x = place * hr
    ell(ctx, x, -0.08 * hr, e, 1.15 * e)
    fs(ctx, white || '#FFFFFF', PAL.ink, 0.9)
    oval(ctx, pupil || '#1E1A14', x, -0.02 * hr, 0.55 * e, 0.75 * e)
    oval(ctx, 'rgba(255,255,255,0.92)', x - 0.18 * e, -0.2 * hr, 0.2 * e, 0.26 * e)
    // The brow slants down to the right over every eye alike, not mirrored.
    if (angry) line(ctx, PAL.ink, 1.3, [x - 1.1 * e, -0.62 * hr], [x + 0.9 * e, -0.34 * hr])
  }
}

export const MOUTHS = table<Layer>({
  teeth(ctx, { hr }) {
    rounded(ctx, '#FFFFFF', -0.42 * hr, 0.34 * hr, 0.84 * hr, 0.3 * hr, 1.5)
    for (const x of [0, -0.2 * hr, 0.2 * hr]) line(ctx, PAL.ink, 0.8, [x, 0.34 * hr], [x, 0.64 * hr])
  },
  grin(ctx, { hr }) {
    arc(ctx, PAL.ink, 1.2, 0, 0.28 * hr, 0.36 * hr, 0.1 * Math.PI, 0.9 * Math.PI)
  },
} satisfies { [kind in Mouth]: Layer })

export function mouth(ctx: Ctx, it: Figure): void {
  if (it.spec.mouth) MOUTHS[it.spec.mouth]?.(ctx, it)
}
