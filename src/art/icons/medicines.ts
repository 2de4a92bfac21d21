import { shade, table } from '../../core'
import { PAL } from '../palette'
import { CORK, LEAF } from './motifs'
import type { IconFamily } from './painter'
import { type Pen, white } from './pen'

type Draw = (pen: Pen, col: string) => void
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
function flask(cork: Box, neck: Box, [x, y, rx, ry]: Box, label: Box, sealed = false): Draw {
  return (pen, col) => {
    pen
      .box(...cork, 2)
      .fill(CORK)
      .ink(1.5)
    pen
      .box(...neck)
      .fill(col)
      .stroke(PAL.ink, 1.5)
    pen.oval(x, y, rx, ry).fill(col).ink(2)
    pen
      .box(...label)
      .fill(PAL.gold)
      .stroke(PAL.ink, 1.4)
    if (sealed) pen.path('M19 36.5H37').stroke(PAL.red2, 1.8)
    pen.box(33, 26, 4, 16, 2).fill(white(0.4))
  }
}

const medicines = table<Draw>({
  baozi(pen, col) {
    pen.path('M13 33Q13 19 28 19Q43 19 43 33Q43 46 28 46Q13 46 13 33Z').fill(col).ink(2)
    pen.path('M28 20 16 27M28 20 22 24M28 20V23M28 20 34 24M28 20 40 27').roundEnds().stroke(shade(col, -0.3), 1.6)
    pen.path('M20 8Q17 4 21 2M35 9Q38 5 35 2').stroke(shade(col, 0.3), 1.7)
  },
  ...flasks,
  /** Honey pill under osmanthus blossoms. */
  guiwan(pen, col) {
    pen.circle(28, 31, 14).fill(col).ink(2)
    pen.circle(23, 26, 4).fill(white(0.35))
    pen.oval(19, 14, 5.5, 2.6, -0.55).fill(LEAF).stroke(PAL.ink, 1.2)
    pen.circles([33, 12, 2.2], [37, 15, 2.2], [31, 17, 2.2], [36, 19, 2.2]).fill(PAL.gold)
    pen.circle(34, 15.5, 1.6).fill(PAL.gold2)
  },
  /** Radiant pill on a lotus base. */
  dadao(pen, col) {
    pen.path('M13 44Q28 37 43 44Q38 49 28 49Q18 49 13 44Z').fill(shade(col, -0.35)).ink(1.8)
    pen.rays(28, 30, 0.39, 15.5, 19.5).roundEnds().stroke(shade(col, 0.25), 2)
    pen.circle(28, 30, 13).fill(col).ink(2)
    pen.circle(23.5, 25.5, 3.6).fill(white(0.45))
  },
  /** Pill of nine turns: a spiral, and two beads on their way round. */
  jiuzhuan(pen, col) {
    pen.circle(28, 28, 15).fill(col).ink(2)
    pen.arc(28, 28, 10, 0.3, 5.9).stroke(shade(col, -0.3), 1.7)
    pen.arc(28, 28, 5.5, 3.4, 9).stroke(shade(col, -0.3), 1.7)
    pen.circle(28, 28, 2.2).fill(white(0.8))
    for (const angle of [0.3, 3.6]) pen.circle(28 + 10 * Math.cos(angle), 28 + 10 * Math.sin(angle), 2).fill(PAL.gold)
  },
  /** Relic in a ring of light. */
  foguang(pen, col) {
    pen.rays(28, 28, 0, 19, 24).roundEnds().stroke(PAL.gold, 2)
    pen.circle(28, 28, 16.5).stroke(PAL.gold, 1.6)
    pen.circle(28, 28, 10.5).fill(col).ink(2)
    pen.circle(24.5, 24.5, 2.8).fill(white(0.65))
    pen.circle(28, 28, 1.8).fill(PAL.red2)
  },
})

function bottle(pen: Pen, col: string): void {
  pen.box(23, 6, 10, 8).fill(CORK)
  pen.path('M20 14Q14 20 14 30V44Q14 51 21 51H35Q42 51 42 44V30Q42 20 36 14Z').fill(col).ink(2)
  pen.box(18, 26, 5, 18, 2.5).fill(white(0.45))
  pen.box(21, 12, 14, 4).fill(PAL.gold)
}

export const potions = {
  potion: (pen, col, id) => (medicines[id] ?? bottle)(pen, col),
} satisfies IconFamily
