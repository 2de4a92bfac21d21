import { kept, table } from '../../../core'
import { fs, sideTone } from '../../shading'
import { type Ctx, type Figure, SIDES } from './figure'
import { block, inked, line, type Outline, oval, shape } from './outlines'
import type { EarKind, HornKind } from './spec'

type Ear = readonly [outline: Outline, ink: number]

/** A right ear in units of the head, from its root. */
// biome-ignore format: tables
export const EARS = table<Ear>({
  point: [shape([-0.34, 0.3], [0.34, 0.3], [0.1, -1.05]),                 1.2],
  round: [oval(0, -0.3, 0.36, 0.4),                                       1.2],
  long:  [block(-0.22, -1.5, 0.44, 1.7, 0.22),                            1.2],
  fin:   [shape([0, 0.2], [-1.3, -0.9, -0.5, -1.3], [0.1, -0.6, 0, 0.2]), 1.1],
} satisfies { [kind in EarKind]: Ear })

export function ears(ctx: Ctx, { spec, hr, hc }: Figure): void {
  const { type = 'none', color = hc } = spec.ears ?? {}
  const ear = EARS[type]
  if (!ear) return
  const [outline, ink] = ear
  for (const side of SIDES) {
    kept(ctx, () => {
      ctx.translate(0.72 * side * hr, -0.6 * hr)
      // Fins are no mirrored pair: both sweep backward.
      outline(ctx, type === 'fin' ? hr : side * hr, hr)
      inked(ctx, sideTone(color, side), ink)
    })
  }
}

type Horn = (ctx: Ctx, w: number, h: number, tone: string) => void

/** Hard and smooth, with an edge of ink. */
function cut(outline: Outline): Horn {
  return (ctx, w, h, tone) => {
    outline(ctx, w, h)
    inked(ctx, tone, 1.1)
  }
}

/** Branches as thick as a share of the head. */
function grown(thick: number, ...branches: Outline[]): Horn {
  return (ctx, w, h, tone) => {
    for (const branch of branches) {
      branch(ctx, w, h)
      fs(ctx, null, tone, thick * h)
    }
  }
}

/** A right horn in units of the head, from its centre. */
// biome-ignore format: tables
export const HORNS = table<Horn>({
  spike:  cut(shape([0.12, -0.66], [0.48, -0.66], [0.52, -1.5])),
  curved: grown(0.3,  line([0.34, -0.7], [1.15, -1.15, 0.55, -1.7])),
  antler: grown(0.18, line([0.3, -0.7], [0.62, -1.35]), line([0.45, -1], [0.95, -1.15])),
  // A single one at the crown: the second covers the first.
  gem:    cut(oval(0, -1.02, 0.26, 0.3)),
} satisfies { [kind in HornKind]: Horn })

export function horns(ctx: Ctx, { spec, hr }: Figure): void {
  const { type = 'none', color = '#EADFC2' } = spec.horns ?? {}
  for (const side of SIDES) HORNS[type]?.(ctx, side * hr, hr, sideTone(color, side))
}
