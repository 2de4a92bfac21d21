import { lateTable, shade } from '../../core'
import { PAL } from '../palette'
import { type Color, DYES, darker, lighter, own, white } from './colors'
import { blunt, cased, faint, fill, type Glyph, line, scaled, solid, turned, whorl } from './glyph'
import { knobs } from './motifs'
import { arc, around, box, disc, glint, oval, type Shape } from './shapes'

const fringe = [14, 19, 24, 29, 34].map((x) => `M${x} 20l2.5-4.5M${x} 44l2.5 4.5`)
const spokes = [0, 0.5, 1.05, 1.57].map((turn) => `M10 12L${around(10, 12, 40, turn)}`)
const pumpkin = 'M6 18Q3 28 11 33Q14 42 24 42Q33 47 40 40Q49 38 50 28Q54 22 50 18Z'

/** What monsters leave behind. */
const remains = lateTable<Glyph>(() => ({
  // Turtle shell.
  guike: [
    solid('M45 37A17 17 0 0 0 11 37Z'),
    solid('M28 21 35 25V32L28 36 21 32V25Z', own, 1.5, darker(0.32)),
    line('M35 25 42 24M35 32 42 33M28 36V43M21 32 14 33M21 25 14 24', 1.4, darker(0.32)),
    solid(box(9, 37, 38, 7, 3), darker(0.22), 1.8),
  ],
  // Frog skin with warts.
  wapi: [
    solid('M14 16Q28 10 42 16L44 34Q40 31 37 35Q33 39 28 36Q23 39 19 35Q16 31 12 34Z'),
    fill([disc(21, 24, 2.6), disc(31, 20, 2.2), disc(35, 28, 2.8), disc(25, 31, 2.2)], darker(0.3)),
  ],
  // Cocoon with a loose thread.
  chongsi: [
    solid(oval(26, 30, 14, 10.5, -0.25)),
    line('M16 27Q26.5 21.5 37 22M14 33Q25 27.5 36 28M17 38Q25.5 33 34 34', 1.5, darker(0.3)),
    line('M37 24Q44 18 41 10', 1.6, lighter(0.35)),
  ],
  // Fringed hide, half rolled up.
  shoupi: [
    solid('M12 20 38 16 40 40 12 44Z'),
    line(fringe, 1.6, lighter(0.35)),
    solid(disc(40, 28, 9), darker(0.18)),
    solid(disc(40, 28, 3.5), own, 1.4, darker(0.3)),
  ],
  // Leg bone of a tiger.
  hugu: turned(28, 28, -0.6, [
    solid(box(-3.2, -13, 6.4, 26, 3), own, 1.8),
    knobs(own, 4.6, 1.8, [-4, -13], [4, -13], [-4, 13], [4, 13]),
  ]),
  // Cobweb in a corner, with its spider.
  zhusi: [
    blunt(line([...spokes, 'M24 12Q10 12 10 26M34 12Q10 12 10 36M44 12Q10 12 10 46M44 28Q46 37 41.5 44'], 1.6)),
    solid(oval(41, 46.5, 3.6, 2.8), own, 1.2),
    solid(disc(41, 42.5, 2.1), own, 1),
    line('M40 45.5 37.6 43.5M42 45.5 44.4 43.5M40 47.5 37.4 48.9M42 47.5 44.6 48.9', 1.1, darker(0.35)),
  ],
  // Gall bladder of a snake.
  shedan: [
    line('M28 19Q34 12 42 12', 4),
    line('M28.5 17Q34 10.5 42 10.5', 1.4, darker(0.3)),
    solid('M24 18Q13 26 14 36Q15 46 26 46Q37 46 38 36Q39 27 32 18Z'),
    fill(oval(22, 30, 3.4, 6, -0.4), white(0.35)),
  ],
  // Skull over crossed bones.
  shigu: turned(28, 33, 0, [
    bone(-0.7),
    bone(0.7),
    solid(disc(0, -10, 8.2), own, 1.8),
    solid(box(-2.6, -4.6, 5.2, 3.4, 1), own, 1.2),
    fill([disc(-3, -11, 1.7), disc(3, -11, 1.7)], PAL.ink),
  ]),
  // Burning drop of rock oil.
  shiyou: [
    solid('M28 12Q41 28 41 37A13 13 0 0 1 15 37Q15 28 28 12Z'),
    fill(oval(22, 34, 3, 7, 0.35), white(0.28)),
    solid('M28 2Q33.5 6.5 30.5 10.5Q28 13.5 25.5 10.5Q22.5 6.5 28 2Z', PAL.gold, 1.4, PAL.red),
  ],
  // Butterfly wings strewn with dust.
  chifen: [
    faint(0.4, [
      fill(oval(20, 24, 11, 7, -0.7)),
      fill(oval(36, 24, 11, 7, 0.7)),
      fill(oval(21, 36, 8, 5.5, -0.5)),
      fill(oval(35, 36, 8, 5.5, 0.5)),
    ]),
    blunt(line('M28 20V40', 1.6)),
    fill([disc(18, 20, 2), disc(38, 19, 2), disc(22, 33, 2), disc(36, 34, 2), disc(28, 27, 2)]),
    fill([disc(15, 43, 1.6), disc(41, 42, 1.6), disc(25, 16, 1.6), disc(33, 15, 1.6)], white(0.85)),
  ],
  huaban: [hbPetal(22, 22, -0.5, 1.15), hbPetal(37, 30, 0.6, 1), hbPetal(24, 40, 2.5, 0.85)],
  longlin: [llScale(21, 22, 0.95, darker(0.22)), llScale(35, 22, 0.95, darker(0.22)), llScale(28, 36, 1.05, own)],
  // Tail feather of a phoenix, with its eye.
  fengyu: turned(28, 28, 0.5, [
    line('M0 20Q-2-6 4-20', 2.4, darker(0.35)),
    line([0, 1, 2, 3, 4, 5, 6].map(barb), 1.5),
    fill(disc(3.4, -17, 3), PAL.gold),
    fill(disc(3.4, -17, 1.3), PAL.ink),
  ]),
  // Ox horn with its rings of growth.
  niujiao: turned(28, 28, -0.35, [
    solid('M-16 12Q-18-10-2-18Q10-22 18-18Q8-16 2-10Q-8-2-8 12Z'),
    line('M-14 6H-9M-13 0-7-1M-10-7-4-8M-5-13 0-14', 1.6, darker(0.3)),
    fill(disc(17, -18, 1.6), PAL.ink),
  ]),
  // Crystal under a star.
  tianshu: [
    solid('M28 8 40 24 33 48H23L16 24Z'),
    fill('M28 8 33 24 28 48 23 24Z', white(0.45)),
    line('M16 24H40', 1.4, darker(0.3)),
    fill(glint(28, 9, 7, 2), white(0.9)),
  ],
  // Core of a demon, with its aura.
  yaodan: [
    solid(disc(28, 28, 15)),
    line(arc(28, 28, 9, 0.4, 3.4), 2.2, lighter(0.45)),
    line(arc(28, 28, 4.5, 3.6, 6.6), 2.2, lighter(0.45)),
    fill(disc(23, 23, 3), white(0.5)),
    line(arc(28, 28, 19, 1.2, 2.4), 1.6, lighter(0.2)),
    line(arc(28, 28, 19, 4.4, 5.4), 1.6, lighter(0.2)),
  ],
  // Clam with a pearl.
  bengke: [
    solid('M28 47Q9 41 7 17Q17 30 28 40Z'),
    solid('M28 47Q47 41 49 17Q39 30 28 40Z', darker(0.14)),
    line('M24 43 13 24M32 43 43 24', 1.3, darker(0.3)),
    solid(disc(28, 25, 6.5), PAL.white, 1.5),
    fill(disc(25.8, 22.8, 2), white(0.7)),
    solid(box(22, 43, 12, 7, 3), darker(0.3), 1.6),
  ],
  // Mushroom with clouds on its cap.
  lingzhi: [
    solid(box(24, 32, 8, 14, 3), darker(0.25), 1.8),
    solid('M8 34Q6 20 20 16Q30 8 40 14Q50 20 47 30Q44 36 34 35Q20 40 8 34Z'),
    line('M14 30Q24 24 34 28M18 24Q28 18 38 22', 1.6, lighter(0.4)),
  ],
  // Bent bone with spines.
  yaogu: turned(28, 28, -0.5, [
    cased('M-14 10Q0-13 14-10', 8.8, 5.6),
    solid('M-7.2-6-8-15-0.8-6ZM0.8-8 9-16 7.2-8Z', own, 1.5),
    knobs(own, 4.2, 1.7, [-16, 7.5], [-11.5, 12.5], [12, -12.5], [16.5, -7.5]),
  ]),
  // Water bead that holds waves.
  ningbo: [
    solid(disc(28, 28, 16)),
    line('M15 26Q20 21 26 26Q34 31 41 26M17 34Q23 29 29 34Q35 38 40 34', 1.8, PAL.blue),
    fill(disc(22, 21, 3.4), white(0.55)),
  ],
  // Snow crystal around a cold light.
  bingpo: [
    whorl(6, cased('M0 0V-22M-6-20 0-14 6-20', 6.4, 3.2)),
    solid('M28 18 36.7 23V33L28 38 19.3 33V23Z', lighter(0.5), 1.8),
    fill('M28 22 32 28 28 34 24 28Z', white(0.9)),
  ],
  // Stone broken open: ice, and an ancient breath in it.
  xuanyan: [
    solid('M6 32 11 16 25 8 41 11 50 25 47 41 33 49 15 46Z', darker(0.2)),
    fill('M11 16 25 8 41 11 50 25 40 21 25 18 15 24Z', lighter(0.2)),
    solid('M14 32 17 23 22 25 27 17 32 21 39 19 40 27 44 32 38 36 36 42 29 39 21 42 20 36Z', lighter(0.62), 1.6),
    line('M35 31A6 6 0 1 1 29 25Q33 27 30 31', 2.4, white(0.95)),
  ],
  // Feather of a crane, light as a cloud.
  yunyu: turned(28, 28, 0.75, [
    cased('M2 28Q-1 20 0 8', 4.6, 2.2, darker(0.35)),
    solid('M0 16Q-9 14-9 4L-5 2-9 0Q-11-14 4-28Q12-16 9-4L5-3 8 0Q8 12 0 16Z', lighter(0.5)),
    fill('M-8.6-10Q-6-19 4-28Q10-19 10-11Q1-15-8.6-10Z', darker(0.6)),
    line('M3-22Q-2-4 0 16', 1.8, darker(0.35)),
  ]),
  // Sting of a giant wasp, with its venom.
  fengzhen: [
    solid('M43 33Q43 48 18 49Q30 43 29 33Z', lighter(0.7), 1.8),
    solid('M7 17Q10 4 25 5Q45 8 44 27Q44 33 42 37Q34 41 29 35Q30 27 22 27Q9 28 7 17Z'),
    fill(
      'M19 5Q16 15 19 27L25 27Q22 15 26 5ZM35 10Q28 17 27 28L30 31Q32 21 41 16ZM44 27Q36 27 30 32L29 35Q36 32 43 33Z',
      PAL.ink,
    ),
    line('M11 15Q12 10 15 9', 2.4, white(0.7)),
    solid(disc(13.5, 50, 3), '#8FC24A', 1.4),
  ],
  // Breath of a clam, in which a tower appears.
  shenqi: [
    solid(box(22, 17, 12, 8), lighter(0.4), 1.4, darker(0.42)),
    solid(box(19, 28, 18, 10), lighter(0.4), 1.4, darker(0.42)),
    solid('M16 18Q25 16 28 6Q31 16 40 18ZM11 30Q21 28 23 23H33Q35 28 45 30Z', darker(0.42), 1.4, darker(0.42)),
    solid('M6 44Q6 37 13 38Q17 31 24 36Q30 31 35 37Q42 34 44 39Q51 39 50 45Q49 50 42 49H14Q6 50 6 44Z'),
    line('M14 44Q18 40 22 44M30 44Q34 40 39 44', 2, white(0.8)),
  ],
  // Gauze of the sea people, hung with pearls.
  jiaoxiao: [
    gauze('M10 16Q20 6 31 14Q42 22 51 12L50 41Q41 50 31 42Q20 34 12 43Z', darker(0.2), 0.7),
    gauze('M5 12Q15 2 26 10Q37 18 47 8L44 32Q35 41 25 33Q15 26 7 35Z', lighter(0.25), 0.75),
    line('M6 20Q16 10 26 18Q36 26 46 16M7 28Q16 18 26 26Q36 33 45 25', 1.8, white(0.65)),
    knobs(PAL.white, 2.6, 1.2, [12, 45], [21, 41], [31, 45], [41, 48], [50, 43]),
  ],
  // Black crystal that swallows light.
  yuanjing: [
    solid('M17 50 5 31 8 22 16 25 25 46Z', lighter(0.15)),
    solid('M35 50 39 30 47 24 51 31 44 48Z', darker(0.1)),
    solid('M18 51 17 20 29 4 40 17 38 51Z'),
    fill('M29 4 40 17 30 22 17 20Z', lighter(0.5)),
    fill('M17 20 30 22 29 50H18Z', lighter(0.2)),
    line('M29 4 30 22 29 50', 1.4, darker(0.4)),
  ],
  // A scale as large as a sail.
  kunlin: [
    turned(29, 25, 0.12, [
      solid('M-21-14Q0-28 21-14Q25 13 0 25Q-25 13-21-14Z'),
      fill('M-21-14Q0-28 21-14L21-8Q0-21-21-8Z', lighter(0.6)),
      line('M-18-2Q0-14 18-2M-15 6Q0-4 15 6M-11 13Q0 5 11 13', 2, lighter(0.35)),
    ]),
    solid('M4 44Q10 36 18 42Q26 48 34 42Q42 36 52 43Q51 51 44 51H12Q5 51 4 44Z', PAL.water),
    line('M10 44Q14 41 18 45M36 45Q41 41 46 44', 1.8, white(0.8)),
  ],
  // Silk that festoons a gate.
  hongchou: [
    solid('M22 30 13 50 20 47 25 52 29 33ZM34 30 43 50 36 47 31 52 27 33Z', darker(0.25), 1.8),
    solid('M4 7Q8 27 24 28L25 17Q14 18 11 6ZM52 7Q48 27 32 28L31 17Q42 18 45 6Z', darker(0.1)),
    solid(disc(28, 23, 11)),
    line('M28 23Q20 22 20 15M28 23Q29 15 36 15M28 23Q36 24 36 31M28 23Q27 31 20 31', 1.8, darker(0.4)),
    fill(disc(28, 23, 2.6), PAL.gold),
  ],
  // Slice of a pumpkin with its seeds.
  nanguapian: [
    solid('M9 19 4 11 9 8 15 18Z', DYES.leaf, 1.8),
    fill(pumpkin, darker(0.22)),
    fill('M6 18Q9 37 28 38Q47 37 50 18Z', lighter(0.25)),
    fill('M13 18Q17 29 28 29Q40 29 44 18Z', darker(0.35)),
    line(pumpkin, 2, PAL.ink),
    solid(oval(20, 23, 2.4, 3.8, -0.5), DYES.cream, 1.2),
    solid(oval(28, 26, 2.4, 3.8), DYES.cream, 1.2),
    solid(oval(36, 23, 2.4, 3.8, 0.5), DYES.cream, 1.2),
  ],
  // Pine twig with a cone and snow.
  dongsongzhi: [
    cased('M10 51Q22 40 30 23M21 39 35 37', 6, 3, PAL.wood),
    tuft(20, 37, -1),
    tuft(34, 37, 1.4),
    tuft(30, 23, 0.2),
    solid(oval(27, 46, 5, 7, -0.2), PAL.wood, 1.8),
    line('M23 44 31 42M23 49 31 47', 1.4, shade(PAL.wood, -0.4)),
    fill([disc(10, 22, 2.4), disc(30, 6, 2.4), disc(45, 23, 2.4)], white(0.95)),
  ],
}))

/** A sealed jar, for whatever has no picture of its own. */
const jar: Glyph = [
  solid('M15 22Q5 33 14 45Q17 49 28 49Q39 49 42 45Q51 33 41 22Z'),
  line('M17 29Q12 35 16 41', 3, white(0.4)),
  solid('M13 25Q12 9 28 9Q44 9 43 25L38 22 33 27 28 22 23 27 18 22Z', PAL.red, 1.8),
  line('M15 18Q28 22 41 18', 2.4, PAL.gold),
]

export const materials = {
  mat: (id: string): Glyph => remains(id) ?? jar,
}

/** One of two crossed bones. */
function bone(turn: number): Glyph {
  const ends = knobs(own, 2.8, 1.4, [-13, -2.2], [-13, 2.2], [13, -2.2], [13, 2.2])
  return turned(0, 0, turn, [solid(box(-13, -2.4, 26, 4.8, 2.4), own, 1.6), ends])
}

/** A petal with its midrib. Its lines are as strong at every scale. */
function hbPetal(x: number, y: number, turn: number, scale: number): Glyph {
  const leaf = solid('M0-10Q8-4 0 10Q-8-4 0-10Z', own, 1.8 / scale)
  return turned(x, y, turn, scaled(scale, [leaf, line('M0-7V7', 1.2 / scale, darker(0.25))]))
}

/** A dragon's scale. */
function llScale(x: number, y: number, scale: number, color: Color): Glyph {
  const plate = solid('M-11-8Q0-14 11-8Q13 6 0 12Q-13 6-11-8Z', color, 1.8 / scale)
  return turned(x, y, 0, scaled(scale, [plate, line('M-6-4Q0-8 6-4', 1.3 / scale, white(0.45))]))
}

/** The barbs on both sides of a feather, counted from its foot. */
function barb(k: number): Shape {
  const [x, y, out] = [0.5 - k / 4, 16 - (32 * k) / 6, 9 - 10 * Math.abs(k / 6 - 0.45)]
  return `M${-out} ${y - 3}L${x} ${y} ${out} ${y - 3}`
}

function gauze(shape: Shape, color: Color, alpha: number): Glyph {
  return [faint(alpha, fill(shape, color)), line(shape, 1.8, PAL.ink)]
}

/** Needles at the end of a twig. */
function tuft(x: number, y: number, turn: number): Glyph {
  return turned(x, y, turn, cased('M0 0-13-9M0 0-8-15M0 0V-18M0 0 8-15M0 0 13-9', 5.6, 2.8))
}
