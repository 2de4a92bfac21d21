import { lateTable } from '../../core'
import { PAL } from '../palette'
import { type Color, darker, lighter, own, white } from './colors'
import { fill, type Glyph, line, solid } from './glyph'
import { arc, box, disc, glint, oval } from './shapes'

/** What tells the crystals of one map from those of another. Those of Kunlun and Guixu bear no sign. */
const signs = lateTable<Glyph>(() => ({
  // Ripples of the tide inside the crystal.
  ess_dh: line('M22 30Q25 27 28 30Q31 33 34 30M23 36Q25.5 33.5 28 36Q30.5 38.5 33 36', 1.6, PAL.blue),
  // Lines of the forge, and a cold glint.
  ess_gj: [line('M21 26H35M22 32H34', 1.5, darker(0.3)), fill('M26 17 29 22 27 24.5Z', white(0.6))],
  // Marrow that seeps from the tip.
  ess_hgs: solid('M28 17Q31.5 20.5 30.5 23A2.5 2.5 0 0 1 25.5 23Q24.5 20.5 28 17Z', lighter(0.4), 1.1),
  // Crystal sand at the foot.
  ess_lg: fill(['M13 41.6', 'M43 39.6', 'M22 45.6', 'M36 45.6'].map((top) => `${top}l2.4 3.4-2.4 3.4-2.4-3.4Z`)),
  // Flame of a soul.
  ess_df: solid('M41 15Q45.5 21 42.8 26Q41 28.8 39.2 26Q36.5 21 41 15Z', 'rgba(235,244,255,0.55)', 1.2, lighter(0.25)),
  ess_tg: [tgStar(13, 16, 3.2), tgStar(44, 14, 2.8), tgStar(15, 34, 2.6), tgStar(43, 33, 2.4), tgStar(28, 8, 2.8)],
  // Crescent moon and osmanthus blossoms.
  ess_yg: [
    solid('M35 6Q21 14 35 24Q28 15 35 6Z', white(0.92), 1.2, darker(0.2)),
    fill([disc(40, 20, 1.8), disc(43, 27, 1.4)], PAL.gold),
  ],
  // Halo round the tip.
  ess_dyt: [line(oval(28, 18, 12, 4.5), 2, PAL.gold2), fill(disc(28, 10.5, 2.2), white(0.9))],
}))

export const essences = {
  essence: (id: string): Glyph => [
    solid('M12 50Q28 42 44 50Q40 53 28 53Q16 53 12 50Z', darker(0.4), 1.8),
    essSpike(18, 11, 20, darker(0.18)),
    essSpike(38, 10, 15, darker(0.28)),
    essSpike(28, 13, 32, own),
    signs(id) ?? [],
  ],
  // A pill that breathes out spirit.
  pill: () => [
    solid(disc(28, 32, 15)),
    line('M14.5 28Q28 33 41.5 28', 1.8, darker(0.35)),
    line('M22 15Q19 10 23 5M32 16Q36 11 32 6', 1.8, lighter(0.3)),
    fill(disc(22.5, 26, 3.4), white(0.5)),
  ],
  // Molten metal that runs over the lip.
  crucible: () => [
    solid('M11 22Q12 43 28 44Q44 43 45 22Z'),
    solid(oval(28, 22, 17, 6.5), darker(0.35)),
    solid(oval(28, 22, 13.5, 5), PAL.gold, 1.2, PAL.gold2),
    line([arc(22, 21, 1.8), arc(31, 20, 1.4), arc(35, 23, 1.6)], 1.3, PAL.red2),
    fill(disc(46, 30, 2.2), PAL.gold),
    line('M44.5 25Q46.5 27 46 28.5', 1.2, PAL.gold2),
    line('M17 30Q18 37 23 40', 2.4, white(0.3)),
  ],
  // Silver is shown as one gold coin, whatever it is for.
  coin: () => [
    solid(disc(28, 28, 18), PAL.gold, 2.2, '#9A6E18'),
    fill(disc(28, 28, 13), '#F6E3A8'),
    fill(box(23, 23, 10, 10), '#8A5F14'),
  ],
}

/** A white glint. */
function tgStar(x: number, y: number, r: number): Glyph {
  return fill(glint(x, y, r), white(0.9))
}

/** A crystal that stands on the line y = 46, with its lit facet. */
function essSpike(x: number, w: number, h: number, color: Color): Glyph {
  const [left, right, shoulder] = [x - 0.16 * w, x + 0.16 * w, 46 - 0.58 * h]
  return [
    solid(`M${x - w / 2} 46L${left} ${shoulder} ${x} ${46 - h} ${right} ${shoulder} ${x + w / 2} 46Z`, color, 1.8),
    fill(`M${left} ${shoulder}L${x} ${46 - h} ${x} ${46 - 0.3 * h} ${left} ${46 - 0.2 * h}Z`, white(0.32)),
  ]
}
