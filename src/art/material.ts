import { arc, box, kept, line, oval, type Point, placed, rgba, rounded, seeded, shade, stroke, tones } from '../core'
import { spec } from './light'
import { isHex } from './shading'
import { MAT, type Texture, TOK } from './tokens'

type Ctx = CanvasRenderingContext2D

/** The box to cover, its colour, and the next random number. The order of the draws is part of each texture. */
interface Area extends Required<Omit<Texture, 'dir'>> {
  dir: 'h' | 'v'
  x: number
  y: number
  w: number
  h: number
  /** The colour, moved towards white or black, at an alpha. */
  tone(amount: number, alpha: number): string
  color: string
  rand(): number
}

const textures: { [mat: string]: (ctx: Ctx, area: Area) => void } = { cloth, wood, stone, metal, jade, water }

/** The texture of a material over a box. The caller clips to the shape. */
export function material(
  ctx: Ctx,
  mat: string,
  x: number,
  y: number,
  w: number,
  h: number,
  color: string,
  seed = 7,
): void {
  const preset = Object.hasOwn(MAT, mat) ? MAT[mat as keyof typeof MAT] : undefined
  const draw = preset?.tex && textures[mat]
  if (!draw || !isHex(color)) return
  kept(ctx, () => {
    ctx.lineJoin = TOK.outline.join
    ctx.lineCap = TOK.outline.cap
    const tone = (amount: number, alpha: number) => rgba(shade(color, amount), alpha)
    draw(ctx, { n: 0, band: 0, ov: 0, dir: 'h', ...preset.tex, x, y, w, h, color, tone, rand: seeded(seed) } as Area)
  })
}

/** The light from above and the shadow below on one square of ground. */
export function tileFinish(ctx: Ctx, T: number): void {
  const finish = {
    0: 'rgba(255,255,255,0.12)',
    0.4: 'rgba(255,255,255,0)',
    0.75: 'rgba(0,0,0,0)',
    1: 'rgba(0,0,0,0.16)',
  }
  box(ctx, tones(ctx, [0, 0], [0, T], finish), 0, 0, T, T)
}

/** Threads crossing aslant: dark ones one way, sparser light ones the other. */
function cloth(ctx: Ctx, { x, y, w, h, a, n, tone }: Area): void {
  const threads = (step: number, lean: number, color: string) => {
    for (let i = -(Math.ceil(h / step) + 1); i * step < w; i++) {
      const at = x + i * step
      line(ctx, color, 1, [at, y - 2], [at + lean * (h + 4), y + h + 2])
    }
  }
  const step = Math.max(4, h / n)
  threads(step, 1, tone(-0.3, a))
  threads(step * 1.6, -1, tone(0.3, 0.8 * a))
}

/** Grain along the plank, and a knot when there is room. */
function wood(ctx: Ctx, { x, y, w, h, a, n, dir, tone, rand }: Area): void {
  const [len, span] = dir === 'v' ? [h, w] : [w, h]
  const at = (along: number, across: number): Point => (dir === 'v' ? [x + across, y + along] : [x + along, y + across])
  for (let r = 0; r < n; r++) {
    const base = ((r + 0.5) * span) / n + (rand() - 0.5) * 2
    const wave = (rand() - 0.5) * 3
    const grain = (color: string, width: number, off: number) =>
      line(ctx, color, width, at(0, base + off), [...at(len / 2, base + wave + off), ...at(len, base + off)])
    grain(tone(-0.32, a), 1 + 2 * a, 0)
    grain(tone(0.28, 0.9 * a), 0.8, 1.6)
  }
  if (len <= 18 || span <= 14) return
  const knot = [x + w * (0.25 + 0.5 * rand()), y + h * (0.25 + 0.5 * rand()), 2.2 + 1.2 * rand()] as const
  arc(ctx, tone(-0.36, a), 1, ...knot, 0, 6.2832)
}

/** Grains, and one crack that turns three times. */
function stone(ctx: Ctx, { x, y, w, h, a, n, tone, rand }: Area): void {
  for (let i = 0; i < n; i++) {
    const grain = [x + rand() * w, y + rand() * h, 0.8 + 1.6 * rand()] as const
    oval(ctx, tone(rand() < 0.7 ? -0.3 : 0.32, a), ...grain)
  }
  ctx.beginPath()
  let px = x + w * (0.15 + 0.4 * rand())
  let py = y + h * (0.15 + 0.4 * rand())
  ctx.moveTo(px, py)
  for (let i = 0; i < 3; i++) {
    px += (rand() - 0.3) * 0.22 * w
    py += (rand() - 0.3) * 0.22 * h
    ctx.lineTo(Math.min(x + w, Math.max(x, px)), Math.min(y + h, Math.max(y, py)))
  }
  stroke(ctx, tone(-0.36, a), 1)
}

/** Brushed lines under one sharp band of light. */
function metal(ctx: Ctx, { x, y, w, h, a, n, band, tone, rand }: Area): void {
  for (let i = 0; i < n; i++) {
    const at = y + rand() * h
    line(ctx, tone(0.42, 0.7 * a), 0.7, [x + 0.08 * w, at], [x + 0.92 * w, at])
  }
  const bw = Math.max(2, band * w)
  placed(ctx, x + 0.24 * w, y + 0.18 * h, -0.5, () => {
    const shine = tones(ctx, [0, -bw], [0, bw], { 0: tone(0.78, 0), 0.5: tone(0.78, 0.72), 1: tone(0.78, 0) })
    rounded(ctx, shine, -0.06 * w, -bw / 2, 0.8 * w, bw, bw / 2)
  })
}

/** Clouded depths under a broad soft glow. */
function jade(ctx: Ctx, { x, y, w, h, a, ov, tone, color, rand }: Area): void {
  box(ctx, tone(0.35, ov), x, y, w, h)
  for (let i = 0; i < 3; i++) {
    const fleck: Point = [x + w * (0.2 + 0.6 * rand()), y + h * (0.25 + 0.5 * rand())]
    spec(ctx, ...fleck, w * (0.14 + 0.12 * rand()), shade(color, 0.45), 0.7 * a)
  }
  spec(ctx, x + 0.32 * w, y + 0.22 * h, 0.42 * w, '#FFFFFF', 0.85 * a)
}

/** A bright surface with pairs of ripples. */
function water(ctx: Ctx, { x, y, w, h, a, n, ov, tone, rand }: Area): void {
  box(ctx, tone(0.3, ov), x, y, w, 0.35 * h)
  for (let i = 0; i < n; i++) {
    const wy = y + ((i + 0.5) * h) / n + (rand() - 0.5) * 2
    const wx = x + w * (0.06 + 0.5 * rand())
    line(ctx, tone(0.45, a), 1.2, [wx, wy], [wx + 6, wy - 2.4, wx + 12, wy])
    line(ctx, tone(-0.28, 0.8 * a), 1.2, [wx + 16, wy + 2.2], [wx + 22, wy - 0.2, wx + 28, wy + 2.2])
  }
}
