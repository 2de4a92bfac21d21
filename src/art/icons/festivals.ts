import { shade } from '../../core'
import { PAL } from '../palette'
import type { IconFamily } from './painter'

const PAPER = '#F6E8C8'

/** What festivals are paid in. */
export const festivals = {
  mooncake(pen, col) {
    const rim = (angle: number, r: number) =>
      `${28 + r * Math.cos((angle * Math.PI) / 6)} ${30 + r * Math.sin((angle * Math.PI) / 6)}`
    const scallops = Array.from({ length: 12 }, (_, n) => `Q${rim(n + 0.5, 19.4)} ${rim(n + 1, 16)}`)
    pen
      .path(`M${rim(0, 16)}${scallops.join('')}Z`)
      .fill(col)
      .ink(2)
    pen.circle(28, 30, 10.5).stroke(shade(col, -0.42), 1.8)
    pen.circle(28, 30, 5.2).fill(shade(col, -0.2)).ink(1.4)
    pen.circles([28, 17.5, 1.7], [40.5, 30, 1.7], [28, 42.5, 1.7], [15.5, 30, 1.7]).fill(shade(col, -0.5))
    pen.arc(28, 30, 12.6, -2.4, -1.2).roundEnds().stroke('rgba(255,244,214,0.85)', 2.2)
  },
  firework(pen, col) {
    pen.frame(28, 30, 0, 1, () => {
      pen.rays(0, 0, 0.35, 5.5, 15.5).roundEnds().cased(col, 3.4, 1.6)
      for (let k = 0; k < 8; k++) {
        const angle = (k * Math.PI) / 4 + 0.35
        pen.circle(17.1 * Math.cos(angle), 17.1 * Math.sin(angle), 1.7).fill(shade(col, 0.25))
      }
      pen.circle(0, 0, 4.6).fill(shade(col, 0.35)).ink(1.6)
      pen.circle(-1.2, -1.2, 1.6).fill('#FFF3D8')
      pen.path('M-17 19-6 8').stroke(shade(col, -0.25), 1.4, [3, 3])
    })
  },
  candypouch(pen, col) {
    const fold = shade(col, -0.35)
    pen.path('M28 19C39 22 43 33 41 40C39 46 17 46 15 40C13 33 17 22 28 19Z').fill(col).ink(2)
    pen.path('M21 21.5Q28 26 35 21.5').stroke(PAL.ink, 1.6)
    pen.path('M22 31Q24 36 22 41M34 31Q32 36 34 41').stroke(fold, 1.3)
    pen.circle(24.5, 16.5, 3.4).fill(PAPER).stroke(fold, 1.3)
    pen.circle(31.5, 15.5, 3).fill(PAPER).stroke(fold, 1.3)
    pen.path('M20.5 15.2 17.5 13.6M35.2 14.6 38.2 13').stroke(shade(col, -0.2), 1.2)
    pen.arc(26, 36, 9, -2.6, -1.7).stroke('rgba(255,244,214,0.8)', 2)
  },
  giftbox(pen, col) {
    pen.box(14, 24, 28, 22).fill(col).ink(2)
    pen.box(11.5, 16, 33, 9).fill(col).ink(2)
    pen.path('M13.5 25H42.5').stroke(shade(col, -0.35), 1.4)
    pen.box(25, 16, 6, 30).fill(PAPER).stroke(PAL.ink, 1.4)
    pen.path('M28 16C21 8 14 12 20 16.5ZM28 16C35 8 42 12 36 16.5Z').fill(PAPER).stroke(PAL.ink, 1.4)
    pen.circle(28, 15.5, 2.6).fill(shade(PAPER, -0.12)).ink(1.4)
  },
} satisfies IconFamily
