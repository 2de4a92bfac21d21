import { shade, table } from '../../../core'
import { PAL } from '../../palette'
import { type Brush, type Line, pair } from '../brush'
import type { RobeStyle } from './look'
import type { HumanPose } from './pose'

/** One piece of tailoring on the cloth. */
type Mark = (brush: Brush, c: HumanPose) => void

type SleeveKind = 'wide' | 'xwide' | 'mid' | 'slim' | 'fitted'

interface Garment {
  sleeve: SleeveKind
  /** Puffs on the shoulders. */
  puffs?: boolean
  /** The left half of the outline, from the shoulder to the hem. */
  half: Line
  /** The right corner of the hem. */
  hem: [x: number, y: number]
  /** Where the trousers begin that show under a short coat. */
  trousers?: number
  /** In the order of sewing. */
  marks: Mark[]
  /** A long robe's hem is a band that swings: its top, and half its width. */
  band?: [top: number, halfWidth: number]
  /** A short coat only throws a shadow on the trousers: its radii. */
  shadow?: [rx: number, ry: number]
}

interface Sleeve {
  /** The outline on the right side when the arm hangs `d` lower than at rest. Only the cuff moves, so the cloth stretches. */
  cut(d: number): Line
  cuff?: { width: number; line(d: number): Line }
}

/** Lines in a darker tone of the robe. */
const folds =
  (dark: number, width: number, ...lines: Line[]): Mark =>
  (brush, { robe }) => {
    for (const line of lines) brush.line(...line).stroke(shade(robe, -dark), width)
  }

/** Lines in the colour of the trim. */
const braid =
  (width: number, ...lines: Line[]): Mark =>
  (brush, { trim }) => {
    for (const line of lines) brush.line(...line).stroke(trim, width)
  }

// biome-ignore format: a table
const PATCHES = [[-8, -13, 2.8, 2.6], [-3.6, -19.5, 2.6, 2.4], [1.6, -25.5, 2.4, 2.2], [-4.5, -9.5, 2.4, 2.2]] as const

/** A broad sash over one shoulder, with patches sewn on. */
const sash: Mark = (brush, { trim }) => {
  brush.outline([8.5, -32.5], [-2, -26.5, -12.6, -7.5], [-8.4, -6.2], [-1, -22.5, 5.8, -29.6]).fill(trim).ink(1)
  for (const [x, y, w, h] of PATCHES) brush.box(x, y, w, h).flat(shade(trim, -0.22))
}

const prayerBeads: Mark = (brush) => {
  for (const i of [-1.5, -0.5, 0.5, 1.5]) brush.oval(0.9 * i, -25.5 + 0.48 * i, 0.95).flat(PAL.wood)
}

// biome-ignore format: an outline
const pleats = [-9, -4.5, 0, 4.5, 9].map((x): Line => [[0.72 * x, -22], [1.4 * x, -12, 1.75 * x, -5]])

// biome-ignore format: a table
const garments: { [style in RobeStyle]: Garment } = {
  /** The long robe of scholars, with wide sleeves. */
  guangxiu: {
    half: [[-8.4, -33], [-11.5, -22, -13, -5.5]], hem: [13, -5.5], band: [-11, 13], sleeve: 'wide',
    marks: [
      folds(0.24, 1, ...pair([-6.5, -30], [-9.5, -18, -7.5, -6.5]), [[-2, -31], [-2.6, -18, -1.6, -6.5]]),
    ],
  },
  /** A short martial jacket, slit at the sides. */
  jinzhuang: {
    half: [[-8, -33], [-11.6, -24, -11.8, -12.5]], hem: [11.8, -12.5], trousers: -13, shadow: [11.9, 2.2], sleeve: 'fitted',
    marks: [
      folds(0.24, 1, ...pair([-6, -30], [-9, -22, -8.6, -11.5])),
      folds(0.35, 1, ...pair([-11.8, -18.5], [-11.8, -12.5])),
    ],
  },
  /** The Taoist's robe, the longest and widest, open at the front. */
  daopao: {
    half: [[-8.4, -33], [-13, -20, -16, -3.5]], hem: [16, -3.5], band: [-10, 14.5], sleeve: 'xwide',
    marks: [
      braid(1.6, ...pair([-4.5, -32.5], [-6.5, -20, -6, -4])),
      folds(0.35, 1.1, [[0, -18], [0, -3.5]]),
    ],
  },
  /** The narrow robe of monks. */
  sengpao: {
    half: [[-7.2, -33], [-9, -20, -10.2, -5]], hem: [10.2, -5], band: [-10.5, 10.2], sleeve: 'mid',
    marks: [sash, prayerBeads, braid(1.4, [[-6.5, -32.5], [0, -28.5, 6.5, -32.5]])],
  },
  /** The hunter's short coat, with two straps across the chest. */
  lieshu: {
    half: [[-8, -33], [-11, -26, -9.5, -20], [-10.5, -17.5, -10, -17.5]], hem: [10, -17.5], trousers: -18, shadow: [10, 2], sleeve: 'fitted', puffs: true,
    marks: [braid(1.8, ...pair([-8, -31], [8, -23]))],
  },
  /** A fitted bodice over a pleated skirt to the floor. */
  qunju: {
    half: [[-8, -33], [-9, -28, -7.2, -23], [-17, -4.5]], hem: [17, -4.5], band: [-9.5, 16], sleeve: 'slim',
    marks: [folds(0.28, 1, ...pleats), braid(1.2, [[-15.4, -2.9], [0, -1.9, 15.4, -2.9]])],
  },
}

// biome-ignore format: a table
export const sleeves: { [kind in SleeveKind]: Sleeve } = {
  wide: {
    cut: (d) => [[8, -33], [15, -26, 13.4, -17 + d], [9, -14 + d, 6.6, -18], [6.6, -31]],
    cuff: { width: 1.3, line: (d) => [[12.4, -15.4 + d], [9.4, -14.2 + d, 8, -13.2 + d]] },
  },
  xwide: {
    cut: (d) => [[8.4, -33], [17.2, -25, 14.6, -15.5 + d], [9.4, -12.2 + d, 6.8, -17.5], [6.8, -31.5]],
    cuff: { width: 1.3, line: (d) => [[13.6, -13.6 + d], [10.4, -12.4 + d, 8, -11.4 + d]] },
  },
  mid:  { cut: (d) => [[7.8, -33], [13, -26, 11.6, -17.5 + d], [8.4, -14.5 + d, 6.6, -18], [6.6, -31]] },
  slim: { cut: (d) => [[7.4, -32.5], [11.6, -26, 11, -17.5 + d], [8.6, -15 + d, 6.4, -18], [6.4, -30.5]] },
  fitted: {
    cut: (d) => [[7.6, -32.5], [12.5, -27, 12.8, -20 + d], [13, -16.6 + d, 11.8, -16.4 + d], [10.2, -19.5 + d, 6.6, -30]],
    cuff: { width: 1.2, line: (d) => [[12.6, -19.6 + d], [11.6, -18.4 + d, 10.8, -18.8 + d]] },
  },
}

const styles = table(garments)

/** What a figure wears. A style that nobody sews is the scholar's robe. */
export function garment({ robeStyle }: HumanPose): Garment {
  return styles[robeStyle] ?? garments.guangxiu
}
