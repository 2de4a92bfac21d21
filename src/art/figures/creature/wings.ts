import { kept, shade, table } from '../../../core'
import { layerTone, sideTone } from '../../shading'
import { type Ctx, SIDES } from './figure'
import { inked, type Outline, oval, shape } from './outlines'
import type { CreatureSpec, WingKind } from './spec'

type Wing = readonly [outline: Outline, ink: number]

/** Any other kind. */
const PLAIN: Wing = [oval(0.5, -0.18, 0.46, 0.3, -0.35), 1.1]

/** A left wing in units of the body, from its root. */
// biome-ignore format: tables
export const WINGS = table<Wing>({
  bat:       [shape([0, 0], [0.5, -0.5, 1.05, -0.1], [0.8, 0.18], [0.62, -0.12], [0.36, 0.22]), 1.2],
  feather:   [shape([0, 0], [0.7, -0.85, 1.2, -0.2], [0.7, 0.1, 0, 0]),                         1.2],
  butterfly: [oval(0.55, -0.35, 0.5, 0.55),                                                     1.2],
  cloud:     [oval(0.6, 0, 0.5, 0.24, -0.3),                                                    1.1],
} satisfies { [kind in WingKind]: Wing })

/** The second wing of a butterfly. */
const LOWER_LOBE = oval(0.5, 0.18, 0.34, 0.36)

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
    kept(ctx, () => {
      ctx.translate(side * 0.34 * bw, -0.75 * bh)
      ctx.rotate(side * (0.5 + flap))
      outline(ctx, -side * bw, bh)
      inked(ctx, behind(sideTone(wings.color || '#FFFFFF', side)), ink)
      if (wings.type !== 'butterfly') return
      LOWER_LOBE(ctx, -side * bw, bh)
      inked(ctx, behind(wings.color2 || shade(wings.color || '#E88FC0', -0.2)), 1.1)
    })
  }
}
