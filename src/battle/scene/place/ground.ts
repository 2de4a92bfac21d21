import { box, flatDisc, glow, line, oval, type Point, rgba, seeded, shade, shape, table, tones } from '../../../core'
import { HORIZON, scattered, spotAt } from './land'

type Ctx = GameContext
type Texture = (ctx: Ctx, w: number, h: number, base: string) => void

/** A shade of a colour, let through. */
const tone = (color: string, amount: number, alpha: number) => rgba(shade(color, amount), alpha)

/** What the ground is strewn with or made of. */
const TEXTURES = table<Texture>({
  /** Flagstones. */
  slate(ctx, w, h, base) {
    const color = tone(base, -0.16, 0.4)
    const rows = 10
    for (let row = 0; row < rows; row++) {
      const corner = (across: number, further: number): Point => {
        const { x, y } = spotAt(across, (row + further) / rows, w, h)
        return [x, y]
      }
      line(ctx, color, 1, corner(0, 0), corner(1, 0))
      for (let at = (row % 2) / 24; at <= 1; at += 2 / 24) line(ctx, color, 1, corner(at, 0), corner(at, 1))
    }
  },

  grassy(ctx, w, h, base) {
    const color = tone(base, -0.2, 0.4)
    ctx.lineCap = 'round'
    for (const { x, y, size } of scattered(180, w, h)) {
      for (const side of [-2, 2]) line(ctx, color, 1.2 * size, [x, y], [x + side * size, y - 4 * size])
    }
  },

  /** Ripples. */
  wet(ctx, w, h) {
    const color = tone('#BFE8F0', 0, 0.3)
    for (const { x, y, size } of scattered(68, w, h)) {
      line(ctx, color, 1.4 * size, [x - 9 * size, y], [x, y - 2.4 * size, x + 9 * size, y])
    }
  },

  /** Fissures. */
  dark(ctx, w, h, base) {
    const color = tone(base, -0.28, 0.5)
    const random = seeded(0x5e4611)
    for (const { x, y, size } of scattered(44, w, h)) {
      line(ctx, color, size, [x, y], [x + 26 * size * (random() - 0.5), y + 10 * size * (random() - 0.5)])
    }
  },

  /** Golden seams. */
  jade(ctx, w, h) {
    for (let seam = 1; seam < 9; seam++) {
      const { y } = spotAt(0, seam / 9, w, h)
      line(ctx, tone('#C8A23E', 0, 0.35), 1, [0, y], [w, y])
    }
  },

  frost(ctx, w, h) {
    for (const { x, y, size } of scattered(120, w, h)) {
      box(ctx, tone('#FFFFFF', 0, 0.4), x, y, 1.4 * size, 1.4 * size)
    }
  },

  sand(ctx, w, h, base) {
    for (const { x, y, size } of scattered(180, w, h)) oval(ctx, tone(base, -0.2, 0.4), x, y, 1.7 * size, 1.2 * size)
  },
})

/** Where the enemies and the heroes stand: shares of the height and of the width, and pixels. */
// biome-ignore format: a table
const PLATFORMS = [
  { y: 0.4,  halfWidth: 0.44, depth: 96 },
  { y: 0.61, halfWidth: 0.40, depth: 74 },
]

/** The ground on which the fight takes place, in its light and its dark colour. */
export function drawStage(
  ctx: Ctx,
  w: number,
  h: number,
  kind: string,
  [light = '', dark = '']: readonly string[],
): void {
  const far = HORIZON * h
  const land = [
    [0, far],
    [0.5 * w, far - 0.05 * h, w, far],
    [w, h],
    [0, h],
  ] as const
  shape(ctx, tones(ctx, [0, 0.55 * h], [0, h], { 0: light, 1: dark }), ...land)
  TEXTURES[kind]?.(ctx, w, h, light)
  // The distance lies in a haze.
  const haze = { 0: tone(light, 0.4, 0.6), 1: tone(light, 0.4, 0) }
  shape(ctx, tones(ctx, [0, far - 0.025 * h], [0, far + 0.08 * h], haze), ...land)
  for (const { y, halfWidth, depth } of PLATFORMS) {
    const r = halfWidth * w
    const shine = { 0: tone(light, 0.3, 0.42), 0.6: tone(light, 0.3, 0.24), 1: tone(light, 0.3, 0) }
    flatDisc(ctx, glow(ctx, [0, 0, 0], [0, 0, r], shine), 0.5 * w, y * h, r, depth)
  }
}
