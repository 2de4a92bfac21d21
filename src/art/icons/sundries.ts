import { shade } from '../../core'
import { PAL } from '../palette'
import { CORK, head, LEAF } from './motifs'
import type { IconFamily } from './painter'
import { white } from './pen'

/** Single things that heroes are given or sent for, and the pet that they are for. */
export const sundries = {
  letter(pen, col) {
    pen.frame(28, 28, 0.05, 1, () => {
      pen.box(-18, -13, 36, 27, 2).fill(col).ink(2)
      pen.path('M-18-13 0 2 18-13').stroke(shade(col, -0.3), 1.6)
      pen.circle(0, 4, 4.4).fill(PAL.red2).ink(1.2)
      pen.path('M-2.4 4H2.4M0 1.6V6.4').stroke(PAL.gold, 1.1)
    })
  },
  peach(pen, col) {
    pen.path('M28 12Q14 12 12 28Q11 44 28 47Q45 44 44 28Q42 12 28 12Z').fill(col).ink(2)
    pen.path('M28 15Q26 30 28 44').stroke(shade(col, -0.25), 1.6)
    pen.oval(19, 10, 7, 3, -0.5).fill(LEAF).stroke(PAL.ink, 1.2)
    pen.oval(37, 9, 7, 3, 0.45).fill(LEAF).stroke(PAL.ink, 1.2)
    pen.oval(20, 24, 3.4, 6, 0.5).fill(white(0.4))
  },
  /** A jade vase with a drop of dew. */
  dew(pen, col) {
    pen.path('M22 12H34Q36 18 40 24Q45 32 40 40Q35 48 28 48Q21 48 16 40Q11 32 16 24Q20 18 22 12Z').fill(col).ink(2)
    pen.box(21.5, 6, 13, 7, 2).fill(CORK).ink(1.5)
    pen.circle(28, 36, 6.5).fill(white(0.75))
    pen.path('M24 37Q26 35 28 37Q30 39 32 37').stroke(PAL.blue, 1.4)
    pen.oval(18, 30, 2.4, 5, 0.35).fill(white(0.4))
  },
  pet(pen, col) {
    pen.oval(28, 34, 15, 13).fill(col).ink(2)
    pen.oval(28, 20, 11, 10).fill(shade(col, 0.15)).ink(2)
    for (const x of [24, 32]) pen.oval(x, 19, 2, 2.6).fill(PAL.ink)
  },
  /** A sheaf of grain. */
  herb(pen, col) {
    pen.frame(28, 28, -0.12, 1, () => {
      pen.path('M-9 20-13-12M0 22V-16M9 20 13-12').roundEnds().stroke('#6A8A3A', 3)
      head(pen, -13, -18, col)
      head(pen, 0, -22, col)
      head(pen, 13, -18, col)
      pen.path('M-10 12Q0 16 10 12').stroke('#8A5F2A', 4)
    })
  },
} satisfies IconFamily
