import { shade, table } from '../../core'
import { PAL } from '../palette'
import { essSpike, tgStar } from './motifs'
import type { IconFamily, IconPainter } from './painter'
import { white } from './pen'

/** What tells the crystals of one map from those of another. Those of Kunlun and Guixu bear no sign. */
const signs = table<IconPainter>({
  /** Ripples of the tide inside the crystal. */
  ess_dh(pen) {
    pen.path('M22 30Q25 27 28 30Q31 33 34 30M23 36Q25.5 33.5 28 36Q30.5 38.5 33 36').stroke(PAL.blue, 1.6)
  },
  /** Lines of the forge, and a cold glint. */
  ess_gj(pen, col) {
    pen.path('M21 26H35M22 32H34').stroke(shade(col, -0.3), 1.5)
    pen.path('M26 17 29 22 27 24.5Z').fill(white(0.6))
  },
  /** Marrow that seeps from the tip. */
  ess_hgs(pen, col) {
    pen.path('M28 17Q31.5 20.5 30.5 23A2.5 2.5 0 0 1 25.5 23Q24.5 20.5 28 17Z').fill(shade(col, 0.4)).ink(1.1)
  },
  /** Crystal sand at the foot. */
  ess_lg(pen, col) {
    const grain = 'l2.4 3.4-2.4 3.4-2.4-3.4Z'
    pen.path(`M13 41.6${grain}M43 39.6${grain}M22 45.6${grain}M36 45.6${grain}`).fill(col)
  },
  /** Flame of a soul. */
  ess_df(pen, col) {
    pen
      .path('M41 15Q45.5 21 42.8 26Q41 28.8 39.2 26Q36.5 21 41 15Z')
      .fill('rgba(235,244,255,0.55)')
      .ink(1.2, shade(col, 0.25))
  },
  ess_tg(pen) {
    tgStar(pen, 13, 16, 3.2)
    tgStar(pen, 44, 14, 2.8)
    tgStar(pen, 15, 34, 2.6)
    tgStar(pen, 43, 33, 2.4)
    tgStar(pen, 28, 8, 2.8)
  },
  /** Crescent moon and osmanthus blossoms. */
  ess_yg(pen, col) {
    pen.path('M35 6Q21 14 35 24Q28 15 35 6Z').fill(white(0.92)).ink(1.2, shade(col, -0.2))
    pen.circles([40, 20, 1.8], [43, 27, 1.4]).fill(PAL.gold)
  },
  /** Halo round the tip. */
  ess_dyt(pen) {
    pen.oval(28, 18, 12, 4.5).stroke(PAL.gold2, 2)
    pen.circle(28, 10.5, 2.2).fill(white(0.9))
  },
})

export const essences = {
  essence(pen, col, id) {
    pen.path('M12 50Q28 42 44 50Q40 53 28 53Q16 53 12 50Z').fill(shade(col, -0.4)).ink(1.8)
    essSpike(pen, 18, 11, 20, shade(col, -0.18))
    essSpike(pen, 38, 10, 15, shade(col, -0.28))
    essSpike(pen, 28, 13, 32, col)
    signs[id]?.(pen, col, id)
  },
  /** A pill that breathes out spirit. */
  pill(pen, col) {
    pen.circle(28, 32, 15).fill(col).ink(2)
    pen.path('M14.5 28Q28 33 41.5 28').stroke(shade(col, -0.35), 1.8)
    pen.path('M22 15Q19 10 23 5M32 16Q36 11 32 6').stroke(shade(col, 0.3), 1.8)
    pen.circle(22.5, 26, 3.4).fill(white(0.5))
  },
  /** Molten metal that runs over the lip. */
  crucible(pen, col) {
    pen.path('M11 22Q12 43 28 44Q44 43 45 22Z').fill(col).ink(2)
    pen.oval(28, 22, 17, 6.5).fill(shade(col, -0.35)).ink(2)
    pen.oval(28, 22, 13.5, 5).fill(PAL.gold).ink(1.2, PAL.gold2)
    pen.circles([22, 21, 1.8], [31, 20, 1.4], [35, 23, 1.6]).stroke(PAL.red2, 1.3)
    pen.circle(46, 30, 2.2).fill(PAL.gold)
    pen.path('M44.5 25Q46.5 27 46 28.5').stroke(PAL.gold2, 1.2)
    pen.path('M17 30Q18 37 23 40').stroke(white(0.3), 2.4)
  },
  /** Silver is shown as one gold coin, whatever it is for. */
  coin(pen) {
    pen.circle(28, 28, 18).fill(PAL.gold).ink(2.2, '#9A6E18')
    pen.circle(28, 28, 13).fill('#F6E3A8')
    pen.box(23, 23, 10, 10).fill('#8A5F14')
  },
} satisfies IconFamily
