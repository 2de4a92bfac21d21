import { placed, table } from '../../../core'
import { sideTone } from '../../shading'
import { Brush, type Outline } from '../brush'
import { type Ctx, type Figure, SIDES } from './figure'
import type { EarKind, HornKind } from './spec'

type Ear = readonly [outline: Outline, ink: number]

/** A right ear in units of the head, from its root. */
// biome-ignore format: tables
export const EARS = table<Ear>({
  point: [(ear) => ear.outline([-0.34, 0.3], [0.34, 0.3], [0.1, -1.05]),                 1.2],
  round: [(ear) => ear.oval(0, -0.3, 0.36, 0.4),                                         1.2],
  long:  [(ear) => ear.box(-0.22, -1.5, 0.44, 1.7, 0.22),                                1.2],
  fin:   [(ear) => ear.outline([0, 0.2], [-1.3, -0.9, -0.5, -1.3], [0.1, -0.6, 0, 0.2]), 1.1],
} satisfies { [kind in EarKind]: Ear })

export function ears(ctx: Ctx, { spec, hr, hc }: Figure): void {
  const { type = 'none', color = hc } = spec.ears ?? {}
  const ear = EARS[type]
  if (!ear) return
  const [outline, ink] = ear
  for (const side of SIDES) {
    placed(ctx, 0.72 * side * hr, -0.6 * hr, 0, () => {
      // Fins are no mirrored pair: both sweep backward.
      const shape = outline(new Brush(ctx, type === 'fin' ? hr : side * hr, hr))
      shape.fill(sideTone(color, side)).ink(ink)
    })
  }
}

type Horn = (brush: Brush, tone: string) => void

/** A right horn in units of the head, from its centre: hard with an edge of ink, or branches. */
// biome-ignore format: tables
export const HORNS = table<Horn>({
  spike:  (brush, tone) => brush.outline([0.12, -0.66], [0.48, -0.66], [0.52, -1.5]).fill(tone).ink(1.1),
  curved: (brush, tone) => brush.line([0.34, -0.7], [1.15, -1.15, 0.55, -1.7]).stroke(tone, 0.3),
  antler: (brush, tone) => {
    brush.line([0.3, -0.7], [0.62, -1.35]).stroke(tone, 0.18)
    brush.line([0.45, -1], [0.95, -1.15]).stroke(tone, 0.18)
  },
  // A single one at the crown: the second covers the first.
  gem:    (brush, tone) => brush.oval(0, -1.02, 0.26, 0.3).fill(tone).ink(1.1),
} satisfies { [kind in HornKind]: Horn })

export function horns(ctx: Ctx, { spec, hr }: Figure): void {
  const { type = 'none', color = '#EADFC2' } = spec.horns ?? {}
  for (const side of SIDES) HORNS[type]?.(new Brush(ctx, side * hr, hr), sideTone(color, side))
}
