import { shade } from '../../core'
import { PAL } from '../palette'
import { type Pen, white } from './pen'

export const CORK = '#D9D2C0'
export const LEAF = '#5E8C3A'

/** A star of four points at the distance r. Its waist lies at w from the centre on both axes. */
export function star(pen: Pen, x: number, y: number, r: number, w: number): Pen {
  const k = r - w
  return pen.path(`M${x} ${y - r}l${w} ${k} ${k} ${w} ${-k} ${w} ${-w} ${k} ${-w} ${-k} ${-k} ${-w} ${k} ${-w}Z`)
}

/** The golden star that marks a gem's level. */
export function gstar(pen: Pen, x: number, y: number, r: number): void {
  star(pen, x, y, r, 0.35 * r)
    .fill(PAL.gold)
    .ink(1, PAL.gold2)
}

/** A white glint. */
export function tgStar(pen: Pen, x: number, y: number, r: number): void {
  star(pen, x, y, r, 0.32 * r).fill(white(0.9))
}

/** The slightly bowed mesh of the capture net. */
export function netGrid(pen: Pen, width: number, color: string): void {
  for (const i of [0, 1, 2, 3]) {
    const [x, from, to] = [14 + 8 * i, 10 + i / 2, 46 - i / 2]
    pen.path(`M${x} ${from}Q${x - 1.5} 28 ${x} ${to}`).stroke(color, width)
  }
  for (const i of [0, 1, 2, 3]) {
    const [y, from, to] = [16 + 8 * i, 10 + i / 2, 46 - i / 2]
    pen.path(`M${from} ${y}Q28 ${y - 1.5} ${to} ${y}`).stroke(color, width)
  }
}

/** The mesh of the moon net, which leaves room for the sky. */
export function mnGrid(pen: Pen, width: number, color: string): void {
  for (const x of [14, 22, 30, 38]) pen.path(`M${x} 16Q${x - 1.5} 30 ${x} 46`).stroke(color, width)
  for (const y of [20, 28, 36, 44]) pen.path(`M10 ${y}Q28 ${y - 1.5} 46 ${y}`).stroke(color, width)
}

/** An ear of grain. */
export function head(pen: Pen, cx: number, top: number, col: string): void {
  for (const row of [0, 1, 2]) {
    const [out, y] = [5 - 1.2 * row, top + 5.5 * row]
    pen.oval(cx - out, y, 4.2, 2.6).fill(col)
    pen.oval(cx + out, y, 4.2, 2.6).fill(col)
  }
  pen.oval(cx, top - 3, 4.6, 2.8).fill(shade(col, 0.25))
}

/** A petal with its midrib. Its lines are as strong at every scale. */
export function hbPetal(pen: Pen, x: number, y: number, turn: number, scale: number, col: string): void {
  pen.frame(x, y, turn, scale, () => {
    pen
      .path('M0-10Q8-4 0 10Q-8-4 0-10Z')
      .fill(col)
      .ink(1.8 / scale)
    pen.path('M0-7V7').stroke(shade(col, -0.25), 1.2 / scale)
  })
}

/** A dragon's scale. */
export function llScale(pen: Pen, x: number, y: number, scale: number, color: string): void {
  pen.frame(x, y, 0, scale, () => {
    pen
      .path('M-11-8Q0-14 11-8Q13 6 0 12Q-13 6-11-8Z')
      .fill(color)
      .ink(1.8 / scale)
    pen.path('M-6-4Q0-8 6-4').stroke(white(0.45), 1.3 / scale)
  })
}

/** A crystal that stands on the line y = 46, with its lit facet. */
export function essSpike(pen: Pen, x: number, w: number, h: number, color: string): void {
  const [left, right, shoulder] = [x - 0.16 * w, x + 0.16 * w, 46 - 0.58 * h]
  pen
    .path(`M${x - w / 2} 46L${left} ${shoulder} ${x} ${46 - h} ${right} ${shoulder} ${x + w / 2} 46Z`)
    .fill(color)
    .ink(1.8)
  pen.path(`M${left} ${shoulder}L${x} ${46 - h} ${x} ${46 - 0.3 * h} ${left} ${46 - 0.2 * h}Z`).fill(white(0.32))
}
