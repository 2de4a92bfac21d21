/*
 * Paints a creature's head around the origin in units of its radius `hr`, so the caller first
 * moves the canvas to the head's centre. A row of HEADS pairs one outline with its details. The
 * outline is filled, lit at the rim and inked, and then the details run in the order of the row
 * with the same brush, later ones over earlier ones.
 */
import { shade, table } from '../../../core'
import { rimLight, spec as shine } from '../../light'
import { TOK } from '../../tokens'
import { Brush, type Line, type Outline, pair } from '../brush'
import type { Ctx, Figure } from './figure'
import type { HeadShape } from './spec'

type Detail = (brush: Brush, figure: Figure) => void

/** An outline in units of the head, from its centre, and what is put on it. */
type Head = readonly [outline: Outline, ...details: Detail[]]

/**
 * The lowest point, 0.94 below the centre, is also ROUND_CHIN in neck.ts, and the other heads have
 * theirs in CHINS there: the snout's box ends at -0.85 + 1.65 = 0.8, the skull's jaw at 0.42 + 0.6
 * = 1.02. Change both together, or the head nods too deep into the shoulders or off them.
 */
const PLAIN: Head = [(head) => head.oval(0, 0, 1, 0.94)]

// biome-ignore format: tables
export const HEADS = table<Head>({
  round: PLAIN,
  snout: [(head) => head.box(-1.05, -0.85, 2.1, 1.65, 0.6),
          muzzle([0.78, 0.16, 0.44, 0.36], [0.86, 0.06, 0.1, 0.12], [0.62, 0.06, 0.1, 0.12])],
  beak:  [(head) => head.oval(0, 0, 1, 0.92),
          beak([[0.72, -0.1], [1.85, 0.12], [0.72, 0.42]], '#E8A22B')],
  skull: [(head) => head.oval(0, 0, 1),
          jaw],
  long:  [(head) => head.box(-1.5, -0.95, 2.7, 1.9, 0.6),
          muzzle([1.1, 0.12, 0.36, 0.3], [1.18, 0.04, 0.09, 0.11], [0.98, 0.04, 0.09, 0.11])],
  crest: [(head) => head.oval(0, 0, 0.96, 0.9),
          beak([[0.62, -0.04], [1.7, 0.16], [0.62, 0.42]]),
          plumes],
  fangs: [(head) => head.box(-1.2, -0.95, 2.4, 2.1, 0.42),
          fangs],
  mask:  [(head) => head.outline([-0.96, -0.5], [-0.9, -1, 0, -0.98], [0.9, -1, 0.96, -0.5], [0.6, 0.3, 0, 0.86],
                                 [-0.6, 0.3, -0.96, -0.5])],
} satisfies { [shape in HeadShape]: Head })

export function head(ctx: Ctx, it: Figure): void {
  const { hr, hc } = it
  const { light, rim } = TOK
  const [outline, ...details] = HEADS[it.spec.head?.shape ?? 'round'] ?? PLAIN
  const brush = outline(new Brush(ctx, hr)).fill(hc, 'skin')
  const [x, y] = [light.dx * hr, light.dy * hr]
  rimLight(ctx, rim.color, rim.w, 0.8 * rim.alpha, x, y, -x, -y)
  brush.ink(it.boss ? 1.9 : 1.4)
  // Details come after the head's own fill and ink because they may cross its edge: the snout's
  // box ends at -1.05 + 2.1 = 1.05, but its nose reaches 0.78 + 0.44 = 1.22.
  for (const detail of details) detail(brush, it)
}

export function headSheen(ctx: Ctx, { hr }: Figure): void {
  shine(ctx, 0, -0.45 * hr, 0.85 * hr, '#FFFFFF', 0.12)
}

type Oval = readonly [x: number, y: number, rx: number, ry: number]

function muzzle(nose: Oval, ...nostrils: Oval[]): Detail {
  return (brush, { hc }) => {
    brush.oval(...nose)
    brush.fill(shade(hc, 0.2)).ink(1.1)
    for (const nostril of nostrils) brush.oval(...nostril).flat(TOK.outline.color)
  }
}

/** Without a colour of its own, only a bird's head has one. */
function beak(line: Line, standard?: string): Detail {
  return (brush, { spec }) => {
    const color = spec.beak || standard
    if (color)
      brush
        .outline(...line)
        .fill(color)
        .ink(1.2)
  }
}

function jaw(brush: Brush, { hr, hc }: Figure): void {
  // Dividing by `hr` undoes the brush's scale, so the corner stays 2 pixels on a head of any size:
  // at `hr` 10 it is 0.2 units.
  brush.box(-0.55, 0.42, 1.1, 0.6, 2 / hr)
  brush.fill(hc).ink(1.2)
}

function plumes(brush: Brush, { spec, hc }: Figure): void {
  for (const i of [-1, 0, 1]) {
    // The roots at -0.72 lie inside the crested head, whose top is at -0.9, so no gap shows. The
    // middle plume stands straight, the outer two lean away to 0.66 on either side.
    brush.line([0.2 * i, -0.72], [0.44 * i, -1.5, 0.66 * i, -1.94]).ink(1.3, spec.crest || shade(hc, 0.24))
  }
}

function fangs(brush: Brush): void {
  for (const fang of pair([0.36, 0.28], [0.6, 0.28], [0.44, 0.84]))
    brush
      .outline(...fang)
      .flat('#FFFFFF')
      .ink(1)
}
