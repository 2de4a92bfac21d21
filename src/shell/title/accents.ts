import { baked, disc, flatDisc, glow, H, kept, line, oval, placed, rand, shape, tones, W } from '../../core'
import { MOON } from './landscape'

type Ctx = GameContext

/** Twinkling stars. */
export function stars(ctx: Ctx, t: number, count: number): void {
  kept(ctx, () => {
    ctx.globalCompositeOperation = 'lighter'
    for (let s = 0; s < count; s++) {
      ctx.globalAlpha = 0.2 + 0.4 * (0.5 + 0.5 * Math.sin(1.6 * t + s))
      oval(ctx, 'rgb(255,240,210)', (97.3 * s) % W, (53.7 * s) % 330, 1.1)
    }
  })
}

/** Two beams that sway as they fall from behind the moon to the lower left. */
export function moonShafts(ctx: Ctx, t: number): void {
  kept(ctx, () => {
    ctx.globalCompositeOperation = 'lighter'
    for (let i = 0; i < 2; i++) {
      beams[i] ??= moonBeam(460 + 70 * i, 18 + 8 * i)
      const beam = beams[i]
      const turn = 0.62 + 0.26 * i + 0.03 * Math.sin(0.18 * t + 2 * i)
      if (beam) placed(ctx, MOON.x, MOON.y, turn, () => ctx.drawImage(beam, -beam.width / 2, 0))
    }
  })
}

/** Painted when they are first seen. */
const beams: HTMLCanvasElement[] = []

/** A beam that falls from the middle of the moon, whose disc hides its beginning however the beam turns. */
function moonBeam(length: number, width: number): HTMLCanvasElement {
  const start = 0.5 * MOON.r
  return baked(2 * width + 4, length, (ctx) => {
    ctx.translate(width + 2, 0)
    ctx.globalCompositeOperation = 'lighter'
    const light = tones(ctx, [0, start], [0, length], { 0: 'rgba(255,224,150,0.04)', 1: 'rgba(255,224,150,0)' })
    // Narrower beams within the beam let it fade towards its sides.
    for (const part of [1, 0.75, 0.5, 0.25]) {
      const [near, far] = [0.35 * width * part, width * part]
      shape(ctx, light, [-near, start], [near, start], [far, length], [-far, length])
    }
    ctx.globalCompositeOperation = 'destination-out'
    disc(ctx, '#000', 0, 0, MOON.r)
  })
}

/** Clouds drift to the right and come back on the left. */
export function clouds(ctx: Ctx, t: number, isLow: boolean): void {
  cloudBand(ctx, 8 * t + 60, 292, 250, 13, 0.3)
  cloudBand(ctx, 5 * t + 480, 330, 190, 10, 0.22)
  if (!isLow) cloudBand(ctx, 6 * t + 900, 254, 300, 12, 0.18)
}

function cloudBand(ctx: Ctx, travelled: number, y: number, w: number, h: number, alpha: number): void {
  const x = (travelled % (W + 400)) - 200
  const mist = { 0: `rgba(242,228,206,${alpha})`, 1: 'rgba(242,228,206,0)' }
  flatDisc(ctx, glow(ctx, [0, 0, 0], [0, 0, w / 2], mist), x, y, w / 2, h)
}

const GEESE = [
  [86, 318, 7],
  [136, 300, 5.6],
  [178, 326, 6.4],
  [58, 344, 4.6],
] as const

export function birds(ctx: Ctx, t: number): void {
  kept(ctx, () => {
    ctx.lineCap = 'round'
    GEESE.forEach(([x, y, s], i) => {
      const flap = 0.5 * Math.sin(2.6 * t + 1.3 * i)
      // Each wing is a line of its own: one that turns sharply at the body would be a new picture for the GPU each time.
      line(ctx, 'rgba(20,16,34,0.85)', 1.8, [x - s, y], [x - 0.4 * s, y - s * (1 + flap), x, y])
      line(ctx, 'rgba(20,16,34,0.85)', 1.8, [x, y], [x + 0.4 * s, y - s * (1 - flap), x + s, y])
    })
  })
}

const PETAL_COLORS = ['#F6CAD8', '#F3DCC0', '#F9B8C4'] as const

const allPetals = Array.from({ length: 24 }, (_, i) => ({
  x: rand(0, W),
  y: rand(0, H),
  size: rand(0.5, 1.4),
  /** Pixels in sixty frames. */
  speed: rand(14, 44),
  sway: rand(0, 6.28),
  color: PETAL_COLORS[i % 3] ?? PETAL_COLORS[0],
}))

/** Petals fall by the frame: on a slow device they fall slower instead of jumping. */
export function petals(ctx: Ctx, t: number, count: number): void {
  kept(ctx, () => {
    ctx.globalAlpha = 0.55
    for (const petal of allPetals.slice(0, count)) {
      petal.y += petal.speed / 60
      petal.x += 0.6 * Math.sin(0.8 * t + petal.sway)
      if (petal.y > H + 20) {
        petal.y = -20
        petal.x = rand(0, W)
      }
      oval(ctx, petal.color, petal.x, petal.y, 5.4 * petal.size, 2.8 * petal.size, t + petal.sway)
    }
  })
}

export function fireflies(ctx: Ctx, t: number): void {
  kept(ctx, () => {
    ctx.globalCompositeOperation = 'lighter'
    for (let i = 0; i < 7; i++) {
      const x = 40 + ((83 * i) % 460) + 24 * Math.sin(0.7 * t + 2.2 * i)
      const y = 600 + ((47 * i) % 200) + 14 * Math.sin(0.9 * t + i)
      const brightness = 0.35 + 0.3 * (0.5 + 0.5 * Math.sin(2.2 * t + 1.7 * i))
      ctx.globalAlpha = brightness / 2
      oval(ctx, 'rgb(255,233,168)', x, y, 3.2)
      ctx.globalAlpha = brightness
      oval(ctx, 'rgb(255,246,210)', x, y, 1.2)
    }
  })
}
