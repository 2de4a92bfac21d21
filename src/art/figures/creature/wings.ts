import { placed, shade, table } from '../../../core'
import { layerTone, sideTone } from '../../shading'
import { Brush, type Outline } from '../brush'
import { type Ctx, SIDES } from './figure'
import type { CreatureSpec, WingKind } from './spec'

type Wing = readonly [outline: Outline, ink: number]

/** Any other kind. */
const PLAIN: Wing = [(wing) => wing.oval(0.5, -0.18, 0.46, 0.3, -0.35), 1.1]

/** A left wing in units of the body, from its root. */
// biome-ignore format: tables
export const WINGS = table<Wing>({
  bat:       [(wing) => wing.outline([0, 0], [0.5, -0.5, 1.05, -0.1], [0.8, 0.18], [0.62, -0.12], [0.36, 0.22]), 1.2],
  feather:   [(wing) => wing.outline([0, 0], [0.7, -0.85, 1.2, -0.2], [0.7, 0.1, 0, 0]),                         1.2],
  butterfly: [(wing) => wing.oval(0.55, -0.35, 0.5, 0.55),                                                       1.2],
  cloud:     [(wing) => wing.oval(0.6, 0, 0.5, 0.24, -0.3),                                                      1.1],
} satisfies { [kind in WingKind]: Wing })

/** The pair behind the body (-1) or the pair in front of it (1). Each wing rises across the back to the other side. */
export function drawWings(
  ctx: Ctx,
  wings: CreatureSpec['wings'],
  bw: number,
  bh: number,
  t: number,
  layer: -1 | 1,
): void {
  if (!wings?.type || wings.type === 'none') return
  const [outline, ink] = WINGS[wings.type] ?? PLAIN
  const behind = (color: string) => (layer < 0 ? layerTone(color, -0.12) : color)
  const flap = 0.42 * Math.sin((wings.speed || 6) * t) * (layer < 0 ? 0.7 : 1)
  for (const side of SIDES) {
    placed(ctx, side * 0.34 * bw, -0.75 * bh, side * (0.5 + flap), () => {
      const wing = outline(new Brush(ctx, -side * bw, bh))
      wing.fill(behind(sideTone(wings.color || '#FFFFFF', side))).ink(ink)
      if (wings.type !== 'butterfly') return
      wing.oval(0.5, 0.18, 0.34, 0.36)
      wing.fill(behind(wings.color2 || shade(wings.color || '#E88FC0', -0.2))).ink(1.1)
    })
  }
}
