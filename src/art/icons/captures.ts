import { PAL } from '../palette'
import { darker, white } from './colors'
import { blunt, cased, fill, type Glyph, line, solid, turned } from './glyph'
import { knobs } from './motifs'
import { box, disc, glint, oval, type Shape } from './shapes'

/** The threads of the capture net, slightly bowed. */
const netGrid = [
  ...[0, 1, 2, 3].map((i) => `M${14 + 8 * i} ${10 + i / 2}Q${12.5 + 8 * i} 28 ${14 + 8 * i} ${46 - i / 2}`),
  ...[0, 1, 2, 3].map((i) => `M${10 + i / 2} ${16 + 8 * i}Q28 ${14.5 + 8 * i} ${46 - i / 2} ${16 + 8 * i}`),
]

/** Those of the moon net, which leave room for the sky. */
const mnGrid = [
  ...[14, 22, 30, 38].map((x) => `M${x} 16Q${x - 1.5} 30 ${x} 46`),
  ...[20, 28, 36, 44].map((y) => `M10 ${y}Q28 ${y - 1.5} 46 ${y}`),
]

/** Where threads cross, no casing lies over them. */
function mesh(threads: Shape[]): Glyph {
  return blunt([threads.map((thread) => line(thread, 3.4, PAL.ink)), threads.map((thread) => line(thread, 1.6))])
}

/** What catches a monster. */
export const captures = {
  rope: () => [
    blunt([
      cased(oval(28, 36, 16, 7), 8, 4.5),
      cased(oval(28, 30, 14, 6), 8, 4.5),
      cased(oval(28, 24, 12, 5), 8, 4.5),
      cased('M28 19Q31 16 35 13', 5.5, 2.8),
      cased(oval(40, 11, 8, 5.5, -0.4), 6.5, 3.5),
      cased('M46 15Q49 19 47 23', 5, 2.5),
    ]),
  ],
  net: () => [mesh(netGrid), knobs(PAL.stone, 2.6, 1.4, [11, 11], [45, 11], [11, 45], [45, 45])],
  moonnet: () => [
    mesh(mnGrid),
    solid('M41 4Q29 11 41 20Q35 12 41 4Z', white(0.92), 1.2, darker(0.25)),
    fill(glint(15, 10, 2.6, 0.9), white(0.85)),
    fill(glint(22, 7, 2.6, 0.9), white(0.85)),
  ],
  // A talisman with cinnabar strokes.
  fuse: () => [
    turned(28, 28, -0.08, [
      solid(box(-11, -19, 22, 38, 2)),
      line('M0-12V13M-6-7H6M-5 1H5', 2, PAL.red2),
      line(disc(0, 8, 3.5), 2, PAL.red2),
      fill(disc(0, -15, 1.7), PAL.red2),
    ]),
    fill([disc(13, 10, 1.6), disc(44, 13, 1.6), disc(12, 44, 1.6)], white(0.8)),
  ],
}
