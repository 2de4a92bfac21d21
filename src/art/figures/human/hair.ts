import { kept, rgba, shade, table } from '../../../core'
import { arc, type Brush, type Line, pair } from '../brush'
import { headShape } from './face'
import { hatStyle } from './hats'
import type { HumanPose } from './pose'

type Ctx = CanvasRenderingContext2D

/** By the number in a look. */
// biome-ignore format: a table
const styles = table<(brush: Brush, c: HumanPose) => void>({
  /** Shaven. */
  0(brush, { skin }) {
    brush.oval(0, -2.6, 9.4, 6.6).flat(shade(skin, -0.05))
  },
  /** Tied up in a topknot, for which a hat leaves no room. */
  1(brush, c) {
    brush.outline(arc(0, -1.6, 9.4, 1.03, 1.97), [7.4, 2.6], [0, -3.4, -7.4, 2.6]).fill(c.hair).ink(1)
    if (hatStyle(c)) return
    brush.oval(0, -11, 4.4, 4).fill(c.hair).ink(1.1)
    brush.box(-4.6, -12.4, 9.2, 2, 1).flat(c.trim)
  },
  /** Long, with locks down to the jaw. */
  2(brush, { hair }) {
    brush.outline(arc(0, -1.4, 9.4, 1, 2)).fill(hair).ink(1)
    for (const lock of pair([9.8, -2.5], [12, 5, 9, 8.5], [6.8, 2])) brush.outline(...lock).fill(hair)
  },
  /** Two buns, tied with ribbons. */
  3(brush, { hair, trim }) {
    brush.outline(arc(0, -1.6, 9.4, 1.02, 1.98)).fill(hair).ink(1)
    for (const x of [-8.6, 8.6]) {
      brush.oval(x, -6, 4.6, 4.2).fill(hair).ink(1.1)
      brush.oval(x, -6, 1.8, 1.6).flat(trim)
    }
  },
  /** Flat, to carry a crown. */
  4(brush, { hair }) {
    brush.outline(arc(0, -1.6, 9.4, 1.02, 1.98)).fill(hair).ink(1)
  },
  /** Flowing past the chin, under a headband. */
  5(brush, { hair, trim }) {
    brush.outline(arc(0, -1.4, 9.4, 1, 2)).fill(hair).ink(1)
    for (const lock of pair([9.6, -1], [14.5, 10, 9, 15], [6.6, 3])) brush.outline(...lock).fill(hair)
    brush.line([-9.4, -6], [9.4, -6]).stroke(trim, 1.8)
  },
})

/** Single strands that stand out by their tone. */
// biome-ignore format: a table
const strands: { tone: number; line: Line }[] = [
  { tone: -0.3, line: [[-4.5, -8],  [-6.2, -5, -5.6, -2.2]] },
  { tone: -0.3, line: [[3.6, -8.4], [5.8, -5.4, 5.2, -2.6]] },
  { tone: 0.42, line: [[0.8, -8.6], [2.2, -6.2, 1.8, -3.8]] },
]

export function drawHair(ctx: Ctx, brush: Brush, c: HumanPose): void {
  const style = typeof c.o.hairStyle === 'number' ? c.o.hairStyle : 1
  const shaven = style === 0
  kept(ctx, () => {
    if (shaven) stayOnSkull(ctx, brush, c)
    // Hair trails behind the motion.
    ctx.translate(c.hairSway, 0)
    styles[style]?.(brush, c)
    drawSheen(ctx, brush, c.hair)
    if (shaven || hatStyle(c)) return
    for (const { tone, line } of strands) brush.line(...line).stroke(shade(c.hair, tone), 1)
  })
}

/** Stubble covers neither the outline of the head nor what lies beyond. */
function stayOnSkull(ctx: Ctx, brush: Brush, c: HumanPose): void {
  const { rx, ry } = headShape(c)
  const ink = 0.75 / c.s
  brush.oval(0, 0, rx - ink, ry - ink)
  ctx.clip()
}

/** Light on the crown, which on a shaven head is the shadow of the hair. It ends where the hair does. */
function drawSheen(ctx: Ctx, brush: Brush, hair: string): void {
  kept(ctx, () => {
    brush.oval(0, -1.6, 9.1)
    ctx.clip()
    brush.oval(0, -7.5, 7.5, 3.2).flat(rgba(shade(hair, 0.3), 0.5))
  })
}
