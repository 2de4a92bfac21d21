import { arc, box, boxOutline, line, oval, TILE } from '../../../core'
import { type Layer, times } from './layers'

/** Every second course is set off by half a stone. */
const stagger = (height: number, k: number) => height * (k % 2)

/** Stones in courses: the beds between them, then one upright joint in each course. */
export function courses(
  height: number,
  width: number,
  bed: string,
  joint = bed,
  offset = (k: number) => stagger(height, k),
): Layer {
  const n = Math.floor(TILE / height)
  return ({ ctx }) => {
    times(n, (k) => line(ctx, bed, width, [0, height * k + 0.5], [TILE, height * k + 0.5]))
    times(n, (k) => {
      const x = offset(k) + 0.5
      line(ctx, joint, width, [x, height * k], [x, height * (k + 1)])
    })
  }
}

/** Light on the upper edge of one stone in each course, `down` from its bed. */
export function litStones(
  height: number,
  color: string,
  w: number,
  h: number,
  down = 1.5,
  x = (k: number) => stagger(height, k) + 1.5,
): Layer {
  return ({ ctx }) => times(Math.floor(TILE / height), (k) => box(ctx, color, x(k), height * k + down, w, h))
}

/** Bricks of 16 × 8 in running bond. */
export const bricks: Layer = ({ ctx }) => {
  times(5, (k) => line(ctx, '#EAE0C8', 1.4, [0, 8 * k + 0.5], [TILE, 8 * k + 0.5]))
  times(4, (k) =>
    times(3, (c) => {
      const x = stagger(8, k) + 16 * c
      line(ctx, '#E2D6B6', 1.2, [x + 0.5, 8 * k], [x + 0.5, 8 * k + 8])
      box(ctx, 'rgba(255,255,255,0.14)', x + 1.5, 8 * k + 1, 13, 1.6)
      box(ctx, 'rgba(80,42,28,0.16)', x + 1.5, 8 * k + 6.4, 13, 1.6)
    }),
  )
}

/** Four flagstones with worn edges. */
export const flagstones: Layer = ({ ctx }) => {
  for (const [x, y, w, h] of [
    [2, 2, 14, 14],
    [18, 2, 12, 14],
    [2, 18, 14, 12],
    [18, 18, 12, 12],
  ] as const) {
    boxOutline(ctx, '#6F6B63', 1, x, y, w, h)
    box(ctx, 'rgba(255,255,255,0.18)', x + 1, y + 1, w - 2, 2)
    box(ctx, 'rgba(0,0,0,0.12)', x + 1, y + h - 3, w - 2, 2)
  }
}

/** Four slabs of unequal size, some paler than others. */
export const slabs: Layer = ({ ctx }) => {
  for (const [x, y, w, h, pale] of [
    [1, 1, 14, 12, 0.05],
    [17, 1, 13, 12, 0.09],
    [1, 15, 10, 15, 0.05],
    [13, 15, 17, 15, 0.09],
  ] as const) {
    box(ctx, `rgba(255,255,255,${pale})`, x, y, w, h)
    boxOutline(ctx, 'rgba(52,68,72,0.55)', 1, x + 0.5, y + 0.5, w - 1, h - 1)
    box(ctx, 'rgba(255,255,255,0.12)', x + 1.5, y + 1.5, w - 3, 1.6)
  }
}

/** A scroll of cloud, cut into the stone. */
export const cloudScroll: Layer = ({ ctx }) => arc(ctx, 'rgba(200,162,74,0.35)', 1, 16, 16, 4, 0.6, 2.5)

export const planks: Layer = ({ ctx }) =>
  times(5, (k) => {
    line(ctx, '#7A4F30', 1.2, [7 * k + 0.5, 0], [7 * k + 0.5, TILE])
    box(ctx, 'rgba(255,255,255,0.12)', 7 * k + 1, 0, 1.4, TILE)
  })

export const knots: Layer = ({ ctx, r }) =>
  times(2, () => {
    const [x, y] = [4 + 24 * r(), 4 + 24 * r()]
    arc(ctx, 'rgba(110,74,46,0.7)', 1.2, x, y, 2.4 + 1.4 * r(), 0, 2 * Math.PI)
    oval(ctx, '#B5895C', x, y, 1)
  })

/** Plaster over faint courses, down to the skirting. */
export const plaster: Layer = ({ ctx }) => {
  box(ctx, '#D8CBB0', 0, 23, TILE, 9)
  line(ctx, 'rgba(201,185,152,0.7)', 1, [0, 22.5], [TILE, 22.5])
  for (const y of [8, 16]) line(ctx, 'rgba(214,203,176,0.55)', 0.8, [0, y], [TILE, y])
}

/** The golden border of a carpet. */
export const border: Layer = ({ ctx }) => {
  for (const [x, y, w, h] of [
    [2, 2, 28, 2],
    [2, 28, 28, 2],
    [2, 2, 2, 28],
    [28, 2, 2, 28],
  ] as const)
    box(ctx, '#C4A24C', x, y, w, h)
}
