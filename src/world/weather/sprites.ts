/*
 * Small pictures are painted here once for each colour and kept, and the weather kinds then
 * stretch, turn and fade them. The empty rim around each shape counts in the sizes that callers
 * compute, so a changed radius means changed factors there. Each new colour costs another canvas,
 * which suits short, fixed palettes.
 */
import { arc, baked, box, glow, line, oval, rgba, shape } from '../../core'
import { perKey } from '../drawing/caches'

type Ctx = CanvasRenderingContext2D

/** What drifts through the air, each painted once in each of its colours. */
const inColors = (w: number, h: number, paint: (ctx: Ctx, color: string) => void) =>
  perKey((color: string) => baked(w, h, (ctx) => paint(ctx, color)))

const ring = (ctx: Ctx, color: string, width: number, middle: number, r: number) =>
  arc(ctx, color, width, middle, middle, r, 0, 2 * Math.PI)

/**
 * The disc fills nine tenths of its picture: drawn 10 pixels wide, it shows 9.
 */
export const disc = inColors(8, 8, (ctx, color) => oval(ctx, color, 4, 4, 3.6))

export const drop = inColors(4, 32, (ctx, color) => box(ctx, color, 1, 0, 2, 32))

export const grain = inColors(4, 16, (ctx, color) => box(ctx, color, 1, 0, 2, 16))

/**
 * The points lie evenly around (8, 6), the middle of the picture, so a petal turns on the spot.
 */
export const petal = inColors(16, 12, (ctx, color) =>
  shape(ctx, color, [8, 3.4], [13, 3.4, 13, 6], [13, 8.6, 8, 8.6], [3, 8.6, 3, 6], [3, 3.4, 8, 3.4]),
)

export const osmanthus = inColors(16, 16, (ctx, color) => {
  for (let k = 0; k < 4; k++) {
    const angle = 1.5708 * k
    // Turned by the same angle as its place, each leaf points away from the middle.
    oval(ctx, color, 8 + 2.6 * Math.cos(angle), 8 + 2.6 * Math.sin(angle), 2, 1.2, angle)
  }
  oval(ctx, 'rgba(120,80,10,0.75)', 8, 8, 0.9)
})

export const bubble = inColors(12, 12, (ctx, color) => {
  ring(ctx, color, 1, 6, 3.4)
  oval(ctx, '#FFFFFF', 5, 5, 0.8)
})

export const cross = inColors(12, 12, (ctx, color) => {
  line(ctx, color, 0.8, [1, 6], [11, 6])
  line(ctx, color, 0.8, [6, 1], [6, 11])
})

// biome-ignore format: a table
const BILLOWS = [
  [0, 0, 0.5], [0.36, -0.12, 0.36], [-0.38, -0.08, 0.34], [0.16, 0.14, 0.32], [-0.14, 0.16, 0.28], [0.02, 0.22, 0.3],
] as const

export const cloud = inColors(96, 72, (ctx, color) => {
  // The balls overlap in full colour; opacity comes later for the picture as a whole, so no seams
  // show.
  for (const [x, y, r] of BILLOWS) oval(ctx, color, 48 + 48 * x, 36 + 48 * y, 48 * r)
})

export const spray = inColors(16, 16, (ctx, color) => ring(ctx, color, 1.2, 8, 7))

export const splash = inColors(24, 24, (ctx, color) => {
  ring(ctx, color, 1.2, 12, 10)
  ring(ctx, color, 1.2, 12, 5)
})

/** A soft ball of fog, by its colour and width. Fading to a transparent black would leave soot around it. */
export const puff = perKey((color: string) =>
  perKey((size: number) =>
    baked(size, size, (ctx) => {
      const r = size / 2
      // The light falls with the square of the distance left to the rim: at a quarter of the way,
      // 0.75 * 0.75 ≈ 0.56.
      const soft = {
        0: color,
        0.25: rgba(color, 0.56),
        0.5: rgba(color, 0.25),
        0.75: rgba(color, 0.06),
        1: rgba(color, 0),
      }
      box(ctx, glow(ctx, [r, r, 0], [r, r, r], soft), 0, 0, size, size)
    }),
  ),
)
