import { lateTable } from '../../core'
import { PAL } from '../palette'
import { DYES, darker, lighter, own, white } from './colors'
import { fill, type Glyph, line, solid } from './glyph'
import { arc, around, box, disc, oval, rays } from './shapes'

/** The corner and size of a box, or the centre and radii of an ellipse. */
type Box = [x: number, y: number, w: number, h: number]

// biome-ignore format: a table
/** The wound medicine comes in three sizes. */
const flasks = {
  jc1: flask([23.5, 9, 9, 7],  [24.5, 15, 7, 8],  [28, 35, 13, 13], [19, 31, 18, 8]),
  jc2: flask([23.5, 6, 9, 7],  [24, 12, 8, 11],   [28, 37, 14, 15], [17, 33, 22, 9]),
  jc3: flask([22.5, 5, 11, 8], [23.5, 12, 9, 12], [28, 37, 17, 16], [15, 31, 26, 11], true),
}

/** Cork, neck, body and label; the largest flask also bears a red seal. */
function flask(cork: Box, neck: Box, [x, y, rx, ry]: Box, label: Box, sealed = false): Glyph {
  return [
    solid(box(...cork, 2), DYES.cork, 1.5),
    solid(box(...neck), own, 1.5),
    solid(oval(x, y, rx, ry)),
    solid(box(...label), PAL.gold, 1.4),
    sealed ? line('M19 36.5H37', 1.8, PAL.red2) : [],
    fill(box(33, 26, 4, 16, 2), white(0.4)),
  ]
}

const medicines = lateTable<Glyph>(() => ({
  baozi: [
    solid('M13 33Q13 19 28 19Q43 19 43 33Q43 46 28 46Q13 46 13 33Z'),
    line('M28 20 16 27M28 20 22 24M28 20V23M28 20 34 24M28 20 40 27', 1.6, darker(0.3)),
    line('M20 8Q17 4 21 2M35 9Q38 5 35 2', 1.7, lighter(0.3)),
  ],
  ...flasks,
  // Honey pill under osmanthus blossoms.
  guiwan: [
    solid(disc(28, 31, 14)),
    fill(disc(23, 26, 4), white(0.35)),
    solid(oval(19, 14, 5.5, 2.6, -0.55), DYES.leaf, 1.2),
    fill([disc(33, 12, 2.2), disc(37, 15, 2.2), disc(31, 17, 2.2), disc(36, 19, 2.2)], PAL.gold),
    fill(disc(34, 15.5, 1.6), PAL.gold2),
  ],
  // Radiant pill on a lotus base.
  dadao: [
    solid('M13 44Q28 37 43 44Q38 49 28 49Q18 49 13 44Z', darker(0.35), 1.8),
    line(rays(28, 30, 15.5, 19.5, 0.39), 2, lighter(0.25)),
    solid(disc(28, 30, 13)),
    fill(disc(23.5, 25.5, 3.6), white(0.45)),
  ],
  // Pill of nine turns: a spiral, and two beads on their way round.
  jiuzhuan: [
    solid(disc(28, 28, 15)),
    line(arc(28, 28, 10, 0.3, 5.9), 1.7, darker(0.3)),
    line(arc(28, 28, 5.5, 3.4, 9), 1.7, darker(0.3)),
    fill(disc(28, 28, 2.2), white(0.8)),
    fill(disc(...around(28, 28, 10, 0.3), 2), PAL.gold),
    fill(disc(...around(28, 28, 10, 3.6), 2), PAL.gold),
  ],
  // Relic in a ring of light.
  foguang: [
    line(rays(28, 28, 19, 24), 2, PAL.gold),
    line(disc(28, 28, 16.5), 1.6, PAL.gold),
    solid(disc(28, 28, 10.5)),
    fill(disc(24.5, 24.5, 2.8), white(0.65)),
    fill(disc(28, 28, 1.8), PAL.red2),
  ],
}))

const bottle: Glyph = [
  fill(box(23, 6, 10, 8), DYES.cork),
  solid('M20 14Q14 20 14 30V44Q14 51 21 51H35Q42 51 42 44V30Q42 20 36 14Z'),
  fill(box(18, 26, 5, 18, 2.5), white(0.45)),
  fill(box(21, 12, 14, 4), PAL.gold),
]

export const potions = {
  potion: (id: string): Glyph => medicines(id) ?? bottle,
}
