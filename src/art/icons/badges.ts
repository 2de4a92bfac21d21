import { BRUSH_FACE, shade, table } from '../../core'
import { Art } from '../art'
import { PAL } from '../palette'
import type { IconFamily, IconPainter } from './painter'
import { type Pen, white } from './pen'

const buttons = table<IconPainter>({
  /** A tied bundle. */
  bag(pen, col) {
    pen.path('M28 14C40 18 46 30 42 40C38 50 18 50 14 40C10 30 16 18 28 14Z').fill(col).ink(2)
    pen.path('M22 15Q28 21 34 15').stroke(PAL.ink, 2.4)
    pen.path('M16 34H40').stroke(PAL.gold2, 2.2)
  },
  book(pen, col) {
    pen.path('M28 18Q18 12 10 16V42Q18 38 28 44Z').fill(col).ink(2)
    pen.path('M28 18Q38 12 46 16V42Q38 38 28 44Z').fill(shade(col, -0.12)).ink(2)
    pen.path('M28 18V44').stroke(PAL.ink, 2)
  },
  more(pen, col) {
    for (const y of [11, 31]) for (const x of [11, 31]) pen.box(x, y, 14, 14, 4).fill(col).stroke(PAL.ink, 1.6)
  },
  /** Festivals: the full moon with its osmanthus tree, over clouds. */
  moon(pen, col) {
    pen.circle(28, 27, 15).fill(col).ink(2)
    pen.circles([22.5, 21.5, 4.2], [33, 31, 2.6]).fill(white(0.5))
    pen.circles([34, 20, 2.4], [24, 33, 1.9]).fill(shade(col, -0.32))
    pen.path('M12 44Q22 39 32 44M28 48Q38 43 46 48').stroke(shade(col, -0.5), 2.6)
  },
  gear(pen, col) {
    for (let k = 0; k < 8; k++)
      pen.frame(28, 28, (k * Math.PI) / 4, 1, () => pen.box(11.6, -3.4, 6.8, 6.8, 1.6).fill(col))
    pen.circle(28, 28, 11).fill(col).stroke(PAL.ink, 2)
    pen.circle(28, 28, 5).fill(PAL.ink)
  },
  medal(pen) {
    const star = Array.from({ length: 10 }, (_, i) => {
      const [angle, r] = [(i * Math.PI) / 5 - Math.PI / 2, i % 2 ? 2.6 : 6]
      return `${28 + r * Math.cos(angle)} ${36 + r * Math.sin(angle)}`
    })
    pen.path('M20 10 27 26 17 34 13 14ZM36 10 29 26 39 34 43 14Z').fill(PAL.red)
    pen.circle(28, 36, 11).fill(PAL.gold).ink(2)
    pen.path(`M${star.join('L')}Z`).fill('#FFF3D6')
  },
  /** Check-in: today's page of the calendar, ticked off. */
  sign(pen, col) {
    pen.box(10, 14, 36, 32, 4).fill(PAL.cloud).ink(2)
    pen.box(10, 14, 36, 9, 4).fill(col)
    pen.box(10, 19, 36, 4).fill(col)
    pen.path('M18 10V18M38 10V18').stroke(PAL.ink, 2.4)
    pen.path('M19 34 25 40 37 26').stroke('#4C9A5A', 3)
  },
  gift(pen, col) {
    pen.box(13, 26, 30, 19, 3).fill(col).ink(2)
    pen.box(11, 18, 34, 8, 2.5).fill(shade(col, 0.14)).ink(2)
    pen.box(25, 19, 6, 26).fill(PAL.gold2).stroke(PAL.ink, 1.6)
    for (const x of [23, 33]) pen.circle(x, 13.5, 4).fill(PAL.red).ink(1.8)
    pen.circle(28, 14.5, 2.6).fill(PAL.gold2).ink(1.6)
  },
})

function disc(pen: Pen, col: string): void {
  pen.circle(28, 28, 12).fill(col).ink(2)
}

/** What stands on the buttons of the menus and on achievements. */
export const badges = {
  menu: (pen, col, id) => (buttons[id] ?? disc)(pen, col, id),
  /** Where the treasure lies. */
  map(pen, col) {
    pen.frame(28, 28, -0.08, 1, () => {
      pen.path('M-21-15 21-17 23 15-19 17Z').fill(col).ink(2.2, '#6A4E28')
      pen.path('M21-17 23 15 6 16 8-16Z').fill(shade(col, 0.22))
      pen.path('M0-16 1 16').stroke('rgba(106,78,40,0.55)', 1.4)
      pen.path('M-13 9Q-4-2 2 3Q8 8 11-6').stroke('#7A5A2E', 2, [4, 3])
      pen.circle(-13, 9, 2.4).fill('#5A4020')
      pen.path('M8-10 15-2M15-10 8-2').stroke('#C03828', 3)
    })
  },
  /** Always steel: achievements not yet reached look the same. */
  sword(pen) {
    pen.frame(28, 43.68, 0, 1.5, () => Art.drawWeapon(pen.ctx, 'sword', 1))
  },
  flag(pen, col) {
    pen.path('M17 50V8').roundEnds().stroke('#6B4A2E', 3.4)
    pen.circle(17, 6.5, 3.4).fill(PAL.gold).ink(1.4)
    pen.path('M20 10Q31 14 42 10Q45 18 42 27Q31 31 20 27Z').fill(col).ink(2)
    pen.path('M25 16H37M25 21H37').stroke(shade(col, -0.28), 1.4)
  },
} satisfies IconFamily

/** Stands in for a picture that nobody has painted, so that its absence shows. */
export function placeholder(pen: Pen): void {
  pen.circle(28, 28, 17).stroke(PAL.ink, 2)
  pen.text('？', 28, 29, `bold 22px ${BRUSH_FACE}`, PAL.ink)
}
