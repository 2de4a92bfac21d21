import { shade } from '../../../core'
import { spec } from '../../light'
import { PAL } from '../../palette'
import { type Brush, type Line, onSide } from '../brush'
import type { Face } from './look'
import type { HumanPose } from './pose'

type Radii = readonly [rx: number, ry: number]
type Three<Row> = readonly [Row, Row, Row]

interface Eye {
  white: Radii
  iris: Radii
  pupil: Radii
  /** The large highlight, and its height. */
  shine: Radii
  shineY: number
  /** The height of the small highlight. */
  glintY: number
  /** How high the upper lashes arch, and their width. */
  arch: number
  lash: number
}

/** The radii of a head, and how far its features lie apart. */
// biome-ignore format: a table
const shapes: Three<{ rx: number; ry: number; wide: number }> = [
  { rx: 9.6,   ry: 9.2,   wide: 1 },
  { rx: 9.888, ry: 9.476, wide: 1.03 },
  { rx: 9.264, ry: 9.66,  wide: 0.965 },
]

/** Standard, slender, large and round. */
// biome-ignore format: a table
const eyes: Three<Eye> = [
  { white: [2.5, 3],   iris: [1.9, 2.3], pupil: [1, 1.4],   shine: [0.9, 1.15], shineY: 0.5, glintY: 2.3, arch: 1.9, lash: 1.1 },
  { white: [2.5, 2.1], iris: [1.9, 1.6], pupil: [1, 1.1],   shine: [0.9, 0.8],  shineY: 0.7, glintY: 1.9, arch: 1.4, lash: 1 },
  { white: [2.7, 3.6], iris: [2.1, 2.9], pupil: [1.2, 1.9], shine: [1, 1.3],    shineY: 0.5, glintY: 2.3, arch: 2.2, lash: 1.1 },
]

/** A sword, a willow leaf, and a straight thick one; from the outer end. */
// biome-ignore format: a table
const brows: Three<{ width: number; line: Line }> = [
  { width: 1.3, line: [[6.4, -1.5], [3.6, -2.9, 1.3, -1.7]] },
  { width: 1,   line: [[6, -1.9],   [3.4, -2.7, 1.2, -1.9]] },
  { width: 1.7, line: [[5.9, -1.7], [1.5, -2.1]] },
]

const LIPS = '#B5493E'

/** A smile, a flat line, and a laugh. */
// biome-ignore format: a table
const mouths: Three<(brush: Brush) => void> = [
  (brush) => brush.line([-2.3, 6.1], [0, 7.4, 2.3, 6.1]).stroke(LIPS, 1.4),
  (brush) => brush.line([-1.5, 6.4], [1.5, 6.4]).stroke(LIPS, 1.2),
  (brush) => {
    brush.outline([-2.2, 5.9], [0, 8.4, 2.2, 5.9], [0, 6.7, -2.2, 5.9]).flat('#A63E33')
    brush.line([-2.2, 5.9], [0, 8.4, 2.2, 5.9]).stroke(PAL.ink, 0.8)
  },
]

/** What the face has for one of its parts; the first kind when it doesn't say. */
function chosen<Row>(rows: Three<Row>, { face }: HumanPose, part: keyof Face): Row {
  const kind = face?.[part]
  return kind === 1 || kind === 2 ? rows[kind] : rows[0]
}

export function headShape(c: HumanPose): { rx: number; ry: number; wide: number } {
  return chosen(shapes, c, 'shape')
}

export function drawFace(ctx: CanvasRenderingContext2D, brush: Brush, c: HumanPose): void {
  const { wide } = headShape(c)
  const sides = [-wide, wide]
  for (const side of sides) brush.oval(5.4 * side, 3.2, 2.6, 1.7).flat('rgba(232,108,108,0.34)')
  const brow = chosen(brows, c, 'brow')
  for (const side of sides) brush.line(...onSide(side, brow.line)).stroke(shade(c.hair, 0.12), brow.width)
  for (const side of sides) drawEye(brush, 3.7 * side, chosen(eyes, c, 'eyes'))
  brush.line([0, 1.4], [-0.9, 4], [0.9, 4]).stroke(shade(c.skin, -0.24), 0.9)
  chosen(mouths, c, 'mouth')(brush)
  spec(ctx, 0, c.headY + 0.5 * c.s, 9 * c.s, '#FFFFFF', 0.05)
}

/** Both eyes catch the light from the upper left, so they aren't mirror images. */
function drawEye(brush: Brush, x: number, { white, iris, pupil, shine, shineY, glintY, arch, lash }: Eye): void {
  brush.oval(x, 1.2, ...white).flat('#FBF7EF')
  brush.oval(x, 1.5, ...iris).flat('#3A2A48')
  brush.oval(x, 1.6, ...pupil).flat('#140F1A')
  brush.oval(x - 0.7, shineY, ...shine).flat('rgba(255,255,255,0.95)')
  brush.oval(x + 0.7, glintY, 0.4, 0.5).flat('rgba(255,255,255,0.55)')
  const corner = white[0] - 0.1
  brush.line([x - corner, 0.1], [x, 0.1 - arch, x + corner, 0.1]).stroke(PAL.ink, lash)
}
