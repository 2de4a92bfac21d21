import { shade } from '../../core'
import { PAL } from '../palette'
import { mnGrid, netGrid, star } from './motifs'
import type { IconFamily } from './painter'
import { white } from './pen'

/** What catches a monster. */
export const captures = {
  rope(pen, col) {
    pen.oval(28, 36, 16, 7).cased(col, 8, 4.5)
    pen.oval(28, 30, 14, 6).cased(col, 8, 4.5)
    pen.oval(28, 24, 12, 5).cased(col, 8, 4.5)
    pen.path('M28 19Q31 16 35 13').cased(col, 5.5, 2.8)
    pen.oval(40, 11, 8, 5.5, -0.4).cased(col, 6.5, 3.5)
    pen.path('M46 15Q49 19 47 23').cased(col, 5, 2.5)
  },
  net(pen, col) {
    netGrid(pen, 3.4, PAL.ink)
    netGrid(pen, 1.6, col)
    for (const x of [11, 45]) for (const y of [11, 45]) pen.circle(x, y, 2.6).fill(PAL.stone).ink(1.4)
  },
  moonnet(pen, col) {
    mnGrid(pen, 3.4, PAL.ink)
    mnGrid(pen, 1.6, col)
    pen.path('M41 4Q29 11 41 20Q35 12 41 4Z').fill(white(0.92)).ink(1.2, shade(col, -0.25))
    star(pen, 15, 10, 2.6, 0.9).fill(white(0.85))
    star(pen, 22, 7, 2.6, 0.9).fill(white(0.85))
  },
  /** A talisman with cinnabar strokes. */
  fuse(pen, col) {
    pen.frame(28, 28, -0.08, 1, () => {
      pen.box(-11, -19, 22, 38, 2).fill(col).ink(2)
      pen.path('M0-12V13M-6-7H6M-5 1H5').stroke(PAL.red2, 2)
      pen.circle(0, 8, 3.5).stroke(PAL.red2, 2)
      pen.circle(0, -15, 1.7).fill(PAL.red2)
    })
    pen.circles([13, 10, 1.6], [44, 13, 1.6], [12, 44, 1.6]).fill(white(0.8))
  },
} satisfies IconFamily
