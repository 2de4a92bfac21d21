/*
 * Paints the tail, rooted at the body's rear on the side of negative x. `tail` works out the sway
 * once and passes it to a row of TAILS, which adds it to the height of its outer points and
 * control points, so the tail bends instead of shifting as a whole. The painter calls it before
 * the body, which then covers the root.
 */
import { shade, table } from '../../../core'
import { layerTone } from '../../shading'
import { Brush } from '../brush'
import type { Ctx, Figure } from './figure'
import type { TailKind } from './spec'

/** In units of the body. The outer points sway by `w`, the root stays. */
type Tail = (brush: Brush, w: number, tone: string) => void

/** From the lowest of three to the highest. */
const THREE = [-1, 0, 1]

// biome-ignore format: tables
export const TAILS = table<Tail>({
  thin,
  bushy(brush, w, tone) {
    brush.outline([-0.38, -0.75], [-0.95, -1 + w, -0.72, -1.75 + w], [-0.5, -1.5 + w, -0.34, -0.45]).fill(tone).ink(1.2)
  },
  fish(brush, w, tone) {
    brush.outline([-0.36, -0.5], [-0.8, -1.1 + w, -0.62, -1.6 + w],  [-0.75, -0.7 + w, -0.36, -0.1]).fill(tone).ink(1.1)
    brush.outline([-0.36, -0.5], [-0.8, -0.1 + w, -0.66, -0.85 + w], [-0.6, -0.35 + w, -0.36, -0.1]).fill(tone).ink(1.1)
  },
  curl(brush, w, tone) {
    brush.line([-0.4, -0.4], [-0.95, -0.9 + w, -0.2, -1.6 + w, -0.85, -1.15 + w]).ink(3.4, tone)
  },
  fan(brush, w, tone) {
    for (const i of THREE) {
      // The lower end of the root gives way by half the sway. Blades go from low to high, each
      // over the last, with tips from -1.53 up to -1.87 at rest.
      brush.outline([-0.36, -0.52],
                    [-0.95 - 0.16 * i, -1 - 0.09 * i + w, -0.7 - 0.34 * i, -1.7 - 0.17 * i + w],
                    [-0.5 - 0.08 * i, -0.85 + w, -0.32, -0.26 + w / 2])
      brush.fill(shade(tone, 0.03 * i)).ink(1)
    }
  },
  dragon(brush, w, tone) {
    brush.line([-0.4, -0.4], [-1.05, -0.7 + w, -0.3, -1.35 + w, -0.92, -1.05 + w]).ink(3.6, tone)
    for (const i of THREE) {
      // The blades start where the line above ends and carry the same `w`, so they stay attached
      // as it sways.
      brush.outline([-0.92, -1.05 + w],
                    [-1.28 - 0.06 * i, -1.24 - 0.14 * i + w, -1.1 - 0.14 * i, -0.8 - 0.16 * i + w])
      brush.fill(shade(tone, 0.03 * i)).ink(1)
    }
  },
} satisfies { [kind in TailKind]: Tail })

function thin(brush: Brush, w: number, tone: string): void {
  brush.line([-0.42, -0.35], [-0.85, -0.7 + w, -0.95, -1.25 + w]).ink(2.6, tone)
}

export function tail(ctx: Ctx, { spec, t, bw, bh, bc }: Figure): void {
  const { type, color = bc } = spec.tail ?? {}
  if (!type || type === 'none') return
  const draw = TAILS[type] ?? thin
  const sway = 4 * Math.sin(2.4 * t)
  // The brush multiplies heights by `bh`, so the division keeps the sway at 4 pixels either way:
  // at `bh` 40 it is 0.1 units.
  draw(new Brush(ctx, bw, bh), sway / bh, layerTone(color, -0.1))
}
