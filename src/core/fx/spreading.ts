import { ease } from '../numbers'
import { arc } from '../strokes'
import type { FxRecord } from './fx'
import { glowing, light, shiningCircle } from './light'
import { glow } from './list'

const TURN = 2 * Math.PI

/** A wave that runs out from a point, with a weaker one inside it. */
export function ring(x: number, y: number, color: string, maxR: number, life?: number): FxRecord {
  return light({
    x,
    y,
    life: life || 0.42,
    draw(ctx, p) {
      const r = maxR * ease.outCubic(p)
      ctx.globalAlpha = (1 - p) * 0.95
      shiningCircle(ctx, color, 6 * (1 - p) + 2, x, y, r)
      ctx.globalAlpha = (1 - p) * 0.5
      shiningCircle(ctx, color, 2, x, y, 0.62 * r)
    },
  })
}

/** Sparks in all directions, which fall. */
export function burst(
  x: number,
  y: number,
  color: string,
  count?: number,
  spread?: number,
  life?: number,
  size?: number,
): FxRecord {
  const sparks = Array.from({ length: count || 10 }, () => {
    const angle = TURN * Math.random()
    const speed = (0.35 + 0.65 * Math.random()) * (spread || 90)
    return {
      vx: Math.cos(angle) * speed,
      vy: Math.sin(angle) * speed - 30,
      size: (size || 4) * (0.5 + Math.random()),
    }
  })
  return spray(x, y, color, { sparks, fall: 130, shrink: 0.55, life: life || 0.5, alpha: (p) => 1 - p * p })
}

/** What a hit throws off. */
export interface Particles {
  n?: number
  /** Speed in pixels a second. */
  spread?: number
  /** Pixels fallen after one second; below 0 they rise. */
  grav?: number
  size?: number
  life?: number
}

/** Splashes, embers or drops that fly up from a hit. */
export function impact(x: number, y: number, color: string, { n, spread, grav, size, life }: Particles = {}): FxRecord {
  const sparks = Array.from({ length: n || 8 }, () => {
    const slant = (Math.random() - 0.5) * 0.9 * Math.PI
    const speed = (0.4 + 0.6 * Math.random()) * (spread || 120)
    return {
      vx: Math.sin(slant) * speed,
      vy: -Math.cos(slant) * speed,
      size: (size || 3.2) * (0.6 + 0.8 * Math.random()),
    }
  })
  return spray(x, y, color, {
    sparks,
    fall: grav ?? 130,
    shrink: 0.5,
    life: life || 0.5,
    alpha: (p) => 0.9 * (1 - p),
  })
}

interface Spray {
  /** Speeds are pixels a second. */
  sparks: { vx: number; vy: number; size: number }[]
  /** Pixels after one second. */
  fall: number
  /** The share of their size that they lose. */
  shrink: number
  life: number
  alpha(p: number): number
}

function spray(x: number, y: number, color: string, { sparks, fall, shrink, life, alpha }: Spray): FxRecord {
  const sprite = glow(color, 16)
  const record = light({
    x,
    y,
    life,
    draw(ctx, p) {
      const age = p * record.life
      ctx.globalAlpha = alpha(p)
      for (const { vx, vy, size } of sparks) {
        glowing(ctx, sprite, x + vx * age, y + vy * age + fall * age * age, size * 2.2 * (1 - shrink * p))
      }
    },
  })
  return record
}

/** The after-glow of a hit: a ring on the ground, and motes that rise from it. */
export function follow(x: number, y: number, color: string, opt: { life?: number; delay?: number } = {}): FxRecord {
  const sprite = glow(color, 12)
  const motes = Array.from({ length: 6 }, () => ({
    dx: (Math.random() - 0.5) * 44,
    dy: 6 + 16 * Math.random(),
    speed: 24 + 30 * Math.random(),
    phase: TURN * Math.random(),
    size: 1.3 + 1.7 * Math.random(),
  }))
  return light({
    x,
    y,
    life: opt.life || 0.62,
    delay: opt.delay ?? 0.2,
    layer: 'behind',
    draw(ctx, p) {
      ctx.globalAlpha = (1 - p) * 0.38
      arc(ctx, color, 2, x, y, 13 + 22 * p, 0, TURN)
      for (const { dx, dy, speed, phase, size } of motes) {
        ctx.globalAlpha = (1 - p) * (0.35 + 0.3 * Math.sin(9 * p + phase))
        glowing(ctx, sprite, x + dx * (0.5 + 0.5 * p), y - dy - speed * p, size * 2.4 * (1 - 0.5 * p))
      }
    },
  })
}
