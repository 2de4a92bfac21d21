import { rgba, shade, table } from '../../core'
import { PAL } from '../palette'
import { hbPetal, LEAF, llScale } from './motifs'
import type { IconFamily, IconPainter } from './painter'
import { type Pen, white } from './pen'

/** Pearls, and the round ends of bones. Each covers the one before. */
function knobs(pen: Pen, col: string, r: number, outline: number, ...centres: [x: number, y: number][]): void {
  for (const [x, y] of centres) pen.circle(x, y, r).fill(col).ink(outline)
}

/** What monsters leave behind. */
const remains = table<IconPainter>({
  /** Turtle shell. */
  guike(pen, col) {
    const seam = shade(col, -0.32)
    pen.path('M45 37A17 17 0 0 0 11 37Z').fill(col).ink(2)
    pen.path('M28 21 35 25V32L28 36 21 32V25Z').fill(col).ink(1.5, seam)
    pen.path('M35 25 42 24M35 32 42 33M28 36V43M21 32 14 33M21 25 14 24').stroke(seam, 1.4)
    pen.box(9, 37, 38, 7, 3).fill(shade(col, -0.22)).ink(1.8)
  },
  /** Frog skin with warts. */
  wapi(pen, col) {
    pen.path('M14 16Q28 10 42 16L44 34Q40 31 37 35Q33 39 28 36Q23 39 19 35Q16 31 12 34Z').fill(col).ink(2)
    pen.circles([21, 24, 2.6], [31, 20, 2.2], [35, 28, 2.8], [25, 31, 2.2]).fill(shade(col, -0.3))
  },
  /** Cocoon with a loose thread. */
  chongsi(pen, col) {
    pen.oval(26, 30, 14, 10.5, -0.25).fill(col).ink(2)
    pen.path('M16 27Q26.5 21.5 37 22M14 33Q25 27.5 36 28M17 38Q25.5 33 34 34').stroke(shade(col, -0.3), 1.5)
    pen.path('M37 24Q44 18 41 10').stroke(shade(col, 0.35), 1.6)
  },
  /** Fringed hide, half rolled up. */
  shoupi(pen, col) {
    const fringe = [0, 5, 10, 15, 20].map((x) => `M${14 + x} 20l2.5-4.5M${14 + x} 44l2.5 4.5`)
    pen.path('M12 20 38 16 40 40 12 44Z').fill(col).ink(2)
    pen.path(fringe.join('')).stroke(shade(col, 0.35), 1.6)
    pen.circle(40, 28, 9).fill(shade(col, -0.18)).ink(2)
    pen.circle(40, 28, 3.5).fill(col).ink(1.4, shade(col, -0.3))
  },
  /** Leg bone of a tiger. */
  hugu(pen, col) {
    pen.frame(28, 28, -0.6, 1, () => {
      pen.box(-3.2, -13, 6.4, 26, 3).fill(col).ink(1.8)
      knobs(pen, col, 4.6, 1.8, [-4, -13], [4, -13], [-4, 13], [4, 13])
    })
  },
  /** Cobweb in a corner, with its spider. */
  zhusi(pen, col) {
    const spokes = [0, 0.5, 1.05, 1.57].map((turn) => `M10 12l${40 * Math.cos(turn)} ${40 * Math.sin(turn)}`)
    const threads = [14, 24, 34].map((r) => `M${10 + r} 12Q10 12 10 ${12 + r}`)
    pen.path(`${spokes.join('')}${threads.join('')}M44 28Q46 37 41.5 44`).stroke(col, 1.6)
    pen.oval(41, 46.5, 3.6, 2.8).fill(col).ink(1.2)
    pen.circle(41, 42.5, 2.1).fill(col).ink(1)
    pen.path('M40 45.5 37.6 43.5M42 45.5 44.4 43.5M40 47.5 37.4 48.9M42 47.5 44.6 48.9').stroke(shade(col, -0.35), 1.1)
  },
  /** Gall bladder of a snake. */
  shedan(pen, col) {
    pen.path('M28 19Q34 12 42 12').roundEnds().stroke(col, 4)
    pen.path('M28.5 17Q34 10.5 42 10.5').stroke(shade(col, -0.3), 1.4)
    pen.path('M24 18Q13 26 14 36Q15 46 26 46Q37 46 38 36Q39 27 32 18Z').fill(col).ink(2)
    pen.oval(22, 30, 3.4, 6, -0.4).fill(white(0.35))
  },
  /** Skull over crossed bones. */
  shigu(pen, col) {
    pen.frame(28, 33, 0, 1, () => {
      for (const turn of [-0.7, 0.7])
        pen.frame(0, 0, turn, 1, () => {
          pen.box(-13, -2.4, 26, 4.8, 2.4).fill(col).ink(1.6)
          knobs(pen, col, 2.8, 1.4, [-13, -2.2], [-13, 2.2], [13, -2.2], [13, 2.2])
        })
      pen.circle(0, -10, 8.2).fill(col).ink(1.8)
      pen.box(-2.6, -4.6, 5.2, 3.4, 1).fill(col).ink(1.2)
      pen.circles([-3, -11, 1.7], [3, -11, 1.7]).fill(PAL.ink)
    })
  },
  /** Burning drop of rock oil. */
  shiyou(pen, col) {
    pen.path('M28 12Q41 28 41 37A13 13 0 0 1 15 37Q15 28 28 12Z').fill(col).ink(2)
    pen.oval(22, 34, 3, 7, 0.35).fill(white(0.28))
    pen.path('M28 2Q33.5 6.5 30.5 10.5Q28 13.5 25.5 10.5Q22.5 6.5 28 2Z').fill(PAL.gold).ink(1.4, PAL.red)
  },
  /** Butterfly wings strewn with dust. */
  chifen(pen, col) {
    const wing = rgba(col, 0.4)
    pen.oval(20, 24, 11, 7, -0.7).fill(wing)
    pen.oval(36, 24, 11, 7, 0.7).fill(wing)
    pen.oval(21, 36, 8, 5.5, -0.5).fill(wing)
    pen.oval(35, 36, 8, 5.5, 0.5).fill(wing)
    pen.path('M28 20V40').stroke(col, 1.6)
    pen.circles([18, 20, 2], [38, 19, 2], [22, 33, 2], [36, 34, 2], [28, 27, 2]).fill(col)
    pen.circles([15, 43, 1.6], [41, 42, 1.6], [25, 16, 1.6], [33, 15, 1.6]).fill(white(0.85))
  },
  huaban(pen, col) {
    hbPetal(pen, 22, 22, -0.5, 1.15, col)
    hbPetal(pen, 37, 30, 0.6, 1, col)
    hbPetal(pen, 24, 40, 2.5, 0.85, col)
  },
  longlin(pen, col) {
    for (const x of [21, 35]) llScale(pen, x, 22, 0.95, shade(col, -0.22))
    llScale(pen, 28, 36, 1.05, col)
  },
  /** Tail feather of a phoenix, with its eye. */
  fengyu(pen, col) {
    const barbs = [0, 1, 2, 3, 4, 5, 6].map((k) => {
      const [x, y, out] = [0.5 - k / 4, 16 - (32 * k) / 6, 9 - 10 * Math.abs(k / 6 - 0.45)]
      return `M${-out} ${y - 3}L${x} ${y} ${out} ${y - 3}`
    })
    pen.frame(28, 28, 0.5, 1, () => {
      pen.path('M0 20Q-2-6 4-20').roundEnds().stroke(shade(col, -0.35), 2.4)
      pen.path(barbs.join('')).stroke(col, 1.5)
      pen.circle(3.4, -17, 3).fill(PAL.gold)
      pen.circle(3.4, -17, 1.3).fill(PAL.ink)
    })
  },
  /** Ox horn with its rings of growth. */
  niujiao(pen, col) {
    pen.frame(28, 28, -0.35, 1, () => {
      pen.path('M-16 12Q-18-10-2-18Q10-22 18-18Q8-16 2-10Q-8-2-8 12Z').fill(col).ink(2)
      pen.path('M-14 6H-9M-13 0-7-1M-10-7-4-8M-5-13 0-14').stroke(shade(col, -0.3), 1.6)
      pen.circle(17, -18, 1.6).fill(PAL.ink)
    })
  },
  /** Crystal under a star. */
  tianshu(pen, col) {
    pen.path('M28 8 40 24 33 48H23L16 24Z').fill(col).ink(2)
    pen.path('M28 8 33 24 28 48 23 24Z').fill(white(0.45))
    pen.path('M16 24H40').stroke(shade(col, -0.3), 1.4)
    pen.path('M28 2 30 7 35 9 30 11 28 16 26 11 21 9 26 7Z').fill(white(0.9))
  },
  /** Core of a demon, with its aura. */
  yaodan(pen, col) {
    pen.circle(28, 28, 15).fill(col).ink(2)
    pen.arc(28, 28, 9, 0.4, 3.4).stroke(shade(col, 0.45), 2.2)
    pen.arc(28, 28, 4.5, 3.6, 6.6).stroke(shade(col, 0.45), 2.2)
    pen.circle(23, 23, 3).fill(white(0.5))
    pen.arc(28, 28, 19, 1.2, 2.4).stroke(shade(col, 0.2), 1.6)
    pen.arc(28, 28, 19, 4.4, 5.4).stroke(shade(col, 0.2), 1.6)
  },
  /** Clam with a pearl. */
  bengke(pen, col) {
    const fold = shade(col, -0.3)
    pen.path('M28 47Q9 41 7 17Q17 30 28 40Z').fill(col).ink(2)
    pen.path('M28 47Q47 41 49 17Q39 30 28 40Z').fill(shade(col, -0.14)).ink(2)
    pen.path('M24 43 13 24M32 43 43 24').stroke(fold, 1.3)
    pen.circle(28, 25, 6.5).fill(PAL.white).ink(1.5)
    pen.circle(25.8, 22.8, 2).fill(white(0.7))
    pen.box(22, 43, 12, 7, 3).fill(fold).ink(1.6)
  },
  /** Mushroom with clouds on its cap. */
  lingzhi(pen, col) {
    pen.box(24, 32, 8, 14, 3).fill(shade(col, -0.25)).ink(1.8)
    pen.path('M8 34Q6 20 20 16Q30 8 40 14Q50 20 47 30Q44 36 34 35Q20 40 8 34Z').fill(col).ink(2)
    pen.path('M14 30Q24 24 34 28M18 24Q28 18 38 22').stroke(shade(col, 0.4), 1.6)
  },
  /** Bent bone with spines. */
  yaogu(pen, col) {
    pen.frame(28, 28, -0.5, 1, () => {
      pen.path('M-14 10Q0-13 14-10').roundEnds().cased(col, 8.8, 5.6)
      pen.path('M-7.2-6-8-15-0.8-6ZM0.8-8 9-16 7.2-8Z').fill(col).ink(1.5)
      knobs(pen, col, 4.2, 1.7, [-16, 7.5], [-11.5, 12.5], [12, -12.5], [16.5, -7.5])
    })
  },
  /** Water bead that holds waves. */
  ningbo(pen, col) {
    pen.circle(28, 28, 16).fill(col).ink(2)
    pen.path('M15 26Q20 21 26 26Q34 31 41 26M17 34Q23 29 29 34Q35 38 40 34').stroke(PAL.blue, 1.8)
    pen.circle(22, 21, 3.4).fill(white(0.55))
  },
  /** Snow crystal around a cold light. */
  bingpo(pen, col) {
    for (let k = 0; k < 6; k++)
      pen.frame(28, 28, (k * Math.PI) / 3, 1, () =>
        pen.path('M0 0V-22M-6-20 0-14 6-20').roundEnds().cased(col, 6.4, 3.2),
      )
    pen.path('M28 18 36.7 23V33L28 38 19.3 33V23Z').fill(shade(col, 0.5)).ink(1.8)
    pen.path('M28 22 32 28 28 34 24 28Z').fill(white(0.9))
  },
  /** Stone broken open: ice, and an ancient breath in it. */
  xuanyan(pen, col) {
    pen.path('M6 32 11 16 25 8 41 11 50 25 47 41 33 49 15 46Z').fill(shade(col, -0.2)).ink(2)
    pen.path('M11 16 25 8 41 11 50 25 40 21 25 18 15 24Z').fill(shade(col, 0.2))
    pen
      .path('M14 32 17 23 22 25 27 17 32 21 39 19 40 27 44 32 38 36 36 42 29 39 21 42 20 36Z')
      .fill(shade(col, 0.62))
      .ink(1.6)
    pen.path('M35 31A6 6 0 1 1 29 25Q33 27 30 31').stroke(white(0.95), 2.4)
  },
  /** Feather of a crane, light as a cloud. */
  yunyu(pen, col) {
    const quill = shade(col, -0.35)
    pen.frame(28, 28, 0.75, 1, () => {
      pen.path('M2 28Q-1 20 0 8').roundEnds().cased(quill, 4.6, 2.2)
      pen.path('M0 16Q-9 14-9 4L-5 2-9 0Q-11-14 4-28Q12-16 9-4L5-3 8 0Q8 12 0 16Z').fill(shade(col, 0.5)).ink(2)
      pen.path('M-8.6-10Q-6-19 4-28Q10-19 10-11Q1-15-8.6-10Z').fill(shade(col, -0.6))
      pen.path('M3-22Q-2-4 0 16').stroke(quill, 1.8)
    })
  },
  /** Sting of a giant wasp, with its venom. */
  fengzhen(pen, col) {
    pen.path('M43 33Q43 48 18 49Q30 43 29 33Z').fill(shade(col, 0.7)).ink(1.8)
    pen.path('M7 17Q10 4 25 5Q45 8 44 27Q44 33 42 37Q34 41 29 35Q30 27 22 27Q9 28 7 17Z').fill(col).ink(2)
    pen
      .path(
        'M19 5Q16 15 19 27L25 27Q22 15 26 5ZM35 10Q28 17 27 28L30 31Q32 21 41 16ZM44 27Q36 27 30 32L29 35Q36 32 43 33Z',
      )
      .fill(PAL.ink)
    pen.path('M11 15Q12 10 15 9').stroke(white(0.7), 2.4)
    pen.circle(13.5, 50, 3).fill('#8FC24A').ink(1.4)
  },
  /** Breath of a clam, in which a tower appears. */
  shenqi(pen, col) {
    const far = shade(col, -0.42)
    pen.box(22, 17, 12, 8).fill(shade(col, 0.4)).ink(1.4, far)
    pen.box(19, 28, 18, 10).fill(shade(col, 0.4)).ink(1.4, far)
    pen.path('M16 18Q25 16 28 6Q31 16 40 18ZM11 30Q21 28 23 23H33Q35 28 45 30Z').fill(far).ink(1.4, far)
    pen
      .path('M6 44Q6 37 13 38Q17 31 24 36Q30 31 35 37Q42 34 44 39Q51 39 50 45Q49 50 42 49H14Q6 50 6 44Z')
      .fill(col)
      .ink(2)
    pen.path('M14 44Q18 40 22 44M30 44Q34 40 39 44').stroke(white(0.8), 2)
  },
  /** Gauze of the sea people, hung with pearls. */
  jiaoxiao(pen, col) {
    pen
      .path('M10 16Q20 6 31 14Q42 22 51 12L50 41Q41 50 31 42Q20 34 12 43Z')
      .fill(rgba(shade(col, -0.2), 0.7))
      .ink(1.8)
    pen
      .path('M5 12Q15 2 26 10Q37 18 47 8L44 32Q35 41 25 33Q15 26 7 35Z')
      .fill(rgba(shade(col, 0.25), 0.75))
      .ink(1.8)
    pen.path('M6 20Q16 10 26 18Q36 26 46 16M7 28Q16 18 26 26Q36 33 45 25').stroke(white(0.65), 1.8)
    knobs(pen, PAL.white, 2.6, 1.2, [12, 45], [21, 41], [31, 45], [41, 48], [50, 43])
  },
  /** Black crystal that swallows light. */
  yuanjing(pen, col) {
    pen.path('M17 50 5 31 8 22 16 25 25 46Z').fill(shade(col, 0.15)).ink(2)
    pen.path('M35 50 39 30 47 24 51 31 44 48Z').fill(shade(col, -0.1)).ink(2)
    pen.path('M18 51 17 20 29 4 40 17 38 51Z').fill(col).ink(2)
    pen.path('M29 4 40 17 30 22 17 20Z').fill(shade(col, 0.5))
    pen.path('M17 20 30 22 29 50H18Z').fill(shade(col, 0.2))
    pen.path('M29 4 30 22 29 50').stroke(shade(col, -0.4), 1.4)
  },
  /** A scale as large as a sail. */
  kunlin(pen, col) {
    pen.frame(29, 25, 0.12, 1, () => {
      pen.path('M-21-14Q0-28 21-14Q25 13 0 25Q-25 13-21-14Z').fill(col).ink(2)
      pen.path('M-21-14Q0-28 21-14L21-8Q0-21-21-8Z').fill(shade(col, 0.6))
      pen.path('M-18-2Q0-14 18-2M-15 6Q0-4 15 6M-11 13Q0 5 11 13').stroke(shade(col, 0.35), 2)
    })
    pen.path('M4 44Q10 36 18 42Q26 48 34 42Q42 36 52 43Q51 51 44 51H12Q5 51 4 44Z').fill(PAL.water).ink(2)
    pen.path('M10 44Q14 41 18 45M36 45Q41 41 46 44').stroke(white(0.8), 1.8)
  },
  /** Silk that festoons a gate. */
  hongchou(pen, col) {
    pen.path('M22 30 13 50 20 47 25 52 29 33ZM34 30 43 50 36 47 31 52 27 33Z').fill(shade(col, -0.25)).ink(1.8)
    pen.path('M4 7Q8 27 24 28L25 17Q14 18 11 6ZM52 7Q48 27 32 28L31 17Q42 18 45 6Z').fill(shade(col, -0.1)).ink(2)
    pen.circle(28, 23, 11).fill(col).ink(2)
    pen.path('M28 23Q20 22 20 15M28 23Q29 15 36 15M28 23Q36 24 36 31M28 23Q27 31 20 31').stroke(shade(col, -0.4), 1.8)
    pen.circle(28, 23, 2.6).fill(PAL.gold)
  },
  /** Slice of a pumpkin with its seeds. */
  nanguapian(pen, col) {
    const slice = 'M6 18Q3 28 11 33Q14 42 24 42Q33 47 40 40Q49 38 50 28Q54 22 50 18Z'
    pen.path('M9 19 4 11 9 8 15 18Z').fill(LEAF).ink(1.8)
    pen.path(slice).fill(shade(col, -0.22))
    pen.path('M6 18Q9 37 28 38Q47 37 50 18Z').fill(shade(col, 0.25))
    pen.path('M13 18Q17 29 28 29Q40 29 44 18Z').fill(shade(col, -0.35))
    pen.path(slice).ink(2)
    for (const side of [-1, 0, 1])
      pen
        .oval(28 + 8 * side, 26 - 3 * Math.abs(side), 2.4, 3.8, side / 2)
        .fill('#F6E8C8')
        .ink(1.2)
  },
  /** Pine twig with a cone and snow. */
  dongsongzhi(pen, col) {
    const tuft = (x: number, y: number, turn: number) =>
      pen.frame(x, y, turn, 1, () =>
        pen.path('M0 0-13-9M0 0-8-15M0 0V-18M0 0 8-15M0 0 13-9').roundEnds().cased(col, 5.6, 2.8),
      )
    pen.path('M10 51Q22 40 30 23M21 39 35 37').roundEnds().cased(PAL.wood, 6, 3)
    tuft(20, 37, -1)
    tuft(34, 37, 1.4)
    tuft(30, 23, 0.2)
    pen.oval(27, 46, 5, 7, -0.2).fill(PAL.wood).ink(1.8)
    pen.path('M23 44 31 42M23 49 31 47').stroke(shade(PAL.wood, -0.4), 1.4)
    pen.circles([10, 22, 2.4], [30, 6, 2.4], [45, 23, 2.4]).fill(white(0.95))
  },
})

/** A sealed jar, for whatever has no picture of its own. */
function jar(pen: Pen, col: string): void {
  pen.path('M15 22Q5 33 14 45Q17 49 28 49Q39 49 42 45Q51 33 41 22Z').fill(col).ink(2)
  pen.path('M17 29Q12 35 16 41').stroke(white(0.4), 3)
  pen.path('M13 25Q12 9 28 9Q44 9 43 25L38 22 33 27 28 22 23 27 18 22Z').fill(PAL.red).ink(1.8)
  pen.path('M15 18Q28 22 41 18').stroke(PAL.gold, 2.4)
}

export const materials = {
  mat: (pen, col, id) => (remains[id] ?? jar)(pen, col, id),
} satisfies IconFamily
