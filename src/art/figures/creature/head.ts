import { shade, table } from '../../../core'
import { rimLight, spec as shine } from '../../light'
import { fs, rrect } from '../../shading'
import { TOK } from '../../tokens'
import type { Ctx, Figure, Layer } from './figure'
import { block, flat, inked, line, type Outline, oval, shape } from './outlines'
import type { HeadShape } from './spec'

/** An outline in units of the head, from its centre, and what is put on it. */
type Head = readonly [outline: Outline, ...details: Layer[]]

const PLAIN: Head = [oval(0, 0, 1, 0.94)]

// biome-ignore format: tables
export const HEADS = table<Head>({
  round: PLAIN,
  snout: [block(-1.05, -0.85, 2.1, 1.65, 0.6),
          muzzle(oval(0.78, 0.16, 0.44, 0.36), oval(0.86, 0.06, 0.1, 0.12), oval(0.62, 0.06, 0.1, 0.12))],
  beak:  [oval(0, 0, 1, 0.92),
          beak(shape([0.72, -0.1], [1.85, 0.12], [0.72, 0.42]), '#E8A22B')],
  skull: [oval(0, 0, 1, 1),
          jaw],
  long:  [block(-1.5, -0.95, 2.7, 1.9, 0.6),
          muzzle(oval(1.1, 0.12, 0.36, 0.3), oval(1.18, 0.04, 0.09, 0.11), oval(0.98, 0.04, 0.09, 0.11))],
  crest: [oval(0, 0, 0.96, 0.9),
          beak(shape([0.62, -0.04], [1.7, 0.16], [0.62, 0.42])),
          plumes],
  fangs: [block(-1.2, -0.95, 2.4, 2.1, 0.42),
          fangs],
  mask:  [shape([-0.96, -0.5], [-0.9, -1, 0, -0.98], [0.9, -1, 0.96, -0.5], [0.6, 0.3, 0, 0.86], [-0.6, 0.3, -0.96, -0.5])],
} satisfies { [shape in HeadShape]: Head })

export function head(ctx: Ctx, it: Figure): void {
  const { hr, hc } = it
  const { light, rim } = TOK
  const [outline, ...details] = HEADS[it.spec.head?.shape ?? 'round'] ?? PLAIN
  outline(ctx, hr, hr)
  fs(ctx, hc, null, 0, 'skin')
  const [x, y] = [light.dx * hr, light.dy * hr]
  rimLight(ctx, rim.color, rim.w, 0.8 * rim.alpha, x, y, -x, -y)
  inked(ctx, null, it.boss ? 1.9 : 1.4)
  for (const detail of details) detail(ctx, it)
}

export function headSheen(ctx: Ctx, { hr }: Figure): void {
  shine(ctx, 0, -0.45 * hr, 0.85 * hr, '#FFFFFF', 0.12)
}

function muzzle(nose: Outline, ...nostrils: Outline[]): Layer {
  return (ctx, { hr, hc }) => {
    nose(ctx, hr, hr)
    inked(ctx, shade(hc, 0.2), 1.1)
    for (const nostril of nostrils) {
      nostril(ctx, hr, hr)
      flat(ctx, TOK.outline.color)
    }
  }
}

/** Without a colour of its own, only a bird's head has one. */
function beak(outline: Outline, standard?: string): Layer {
  return (ctx, { spec, hr }) => {
    const color = spec.beak || standard
    if (!color) return
    outline(ctx, hr, hr)
    inked(ctx, color, 1.2)
  }
}

function jaw(ctx: Ctx, { hr, hc }: Figure): void {
  rrect(ctx, -0.55 * hr, 0.42 * hr, 1.1 * hr, 0.6 * hr, 2)
  inked(ctx, hc, 1.2)
}

function plumes(ctx: Ctx, { spec, hr, hc }: Figure): void {
  for (const i of [-1, 0, 1]) {
    line([0.2 * i, -0.72], [0.44 * i, -1.5, 0.66 * i, -1.94])(ctx, hr, hr)
    fs(ctx, null, spec.crest || shade(hc, 0.24), 1.3)
  }
}

function fangs(ctx: Ctx, { hr }: Figure): void {
  for (const i of [-1, 1]) {
    shape([0.36, 0.28], [0.6, 0.28], [0.44, 0.84])(ctx, i * hr, hr)
    flat(ctx, '#FFFFFF')
    inked(ctx, null, 1)
  }
}
