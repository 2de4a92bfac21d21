/*
 * Paints the pattern on a creature's body, with x in body widths from the middle and y in body
 * heights, negative upward from the feet. `marking` picks the painter and hands on the record's
 * colour; where that is undefined, the painter's default parameter steps in, mostly a shade of the
 * body colour. Shapes may run past the body's edge, since the clip cuts them off.
 */
import { oval, rgba, shade, table } from '../../../core'
import { ell, fs } from '../../shading'
import { Brush } from '../brush'
import type { Ctx, Figure } from './figure'
import type { Pattern } from './spec'

type Marking = (ctx: Ctx, figure: Figure, color?: string) => void

/** What can mark a body. Any other is covered with scales. */
export const MARKINGS = table<Marking>({ stripes, spots, flame, rosette, runes } satisfies {
  [kind in Pattern]: Marking
})

/** The caller clips to the body. */
export function marking(ctx: Ctx, it: Figure): void {
  const { pattern = 'scales', patternColor } = it.spec
  // 'scales' has no row in the table, so a missing pattern and an unknown one both end here.
  const draw = MARKINGS[pattern] ?? scales
  draw(ctx, it, patternColor)
}

function stripes(ctx: Ctx, { bw, bh, bc }: Figure, color = shade(bc, -0.35)): void {
  const brush = new Brush(ctx, bw, bh)
  for (const i of [-2, -1, 0, 1, 2]) brush.line([0.2 * i, -1], [0.22 * i, -0.5, 0.18 * i, 0]).stroke(color, 0.09)
}

type Places = readonly (readonly [x: number, y: number])[]
const SPOTS: Places = [
  [-0.28, -0.72],
  [0.14, -0.8],
  [0.32, -0.45],
  [-0.12, -0.5],
]
const RINGS: Places = [
  [-0.3, -0.74],
  [0.24, -0.64],
  [-0.04, -0.44],
  [0.33, -0.3],
  [-0.32, -0.3],
]

function spots(ctx: Ctx, { bw, bh, bc }: Figure, color = shade(bc, -0.3)): void {
  // Both radii are shares of the width, so a tall body gets spots further apart, not longer ones.
  for (const [x, y] of SPOTS) oval(ctx, color, x * bw, y * bh, 0.08 * bw, 0.07 * bw)
}

function rosette(ctx: Ctx, { bw, bh, bc }: Figure, color = shade(bc, -0.36)): void {
  for (const [x, y] of RINGS) {
    ell(ctx, x * bw, y * bh, 0.075 * bw, 0.075 * bw)
    // The floor keeps rings visible on small bodies: a width of 20 would give 0.9 and gets 1.2, a
    // width of 40 gives 1.8.
    fs(ctx, null, color, Math.max(1.2, 0.045 * bw))
  }
}

function flame(ctx: Ctx, { bw, bh }: Figure, color = '#FF7A2B'): void {
  new Brush(ctx, bw, bh).outline([-0.3, 0], [-0.1, -0.5, -0.22, -0.9], [0, -0.55, 0.05, -0.2]).flat(color)
}

function runes(ctx: Ctx, { bw, bh, bc }: Figure, color = shade(bc, -0.3)): void {
  const brush = new Brush(ctx, bw, bh)
  for (const x of [-0.3, 0, 0.3]) {
    brush.line([x, -0.88], [x + 0.13, -0.6, x - 0.06, -0.3]).ink(Math.max(1, 0.03 * bw), color)
  }
}

/** Half discs with the flat side down, each row shifted by half a scale. */
function scales(ctx: Ctx, { bw, bh, bc }: Figure): void {
  const pitch = 0.17 * bw
  const r = 0.34 * pitch
  ctx.beginPath()
  for (let row = 0; ; row++) {
    const y = -0.82 * bh + row * 0.62 * pitch
    // This is the only way out of the endless loop, so `bw` must be above 0 for the rows to
    // advance. With `bw` and `bh` at 40, rows start at -32.8 and step by 4.2, and the eighth at
    // -3.3 is the last above -2.
    if (y >= -0.05 * bh) break
    for (let x = -0.42 * bw + (row % 2) * 0.5 * pitch; x < 0.42 * bw; x += pitch) {
      // Without this move, the path would join each scale to the one before it.
      ctx.moveTo(x - r, y)
      ctx.arc(x, y, r, Math.PI, 2 * Math.PI)
    }
  }
  ctx.fillStyle = rgba(shade(bc, -0.16), 0.45)
  ctx.fill()
}
