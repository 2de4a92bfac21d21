import { round } from '../../core'
import type { AmbientParticle as Particle } from './particle'
import { disc, puff } from './sprites'

type Ctx = GameContext
type Picture = HTMLCanvasElement

/** A square picture around a point. */
export function stamp(ctx: Ctx, picture: Picture, x: number, y: number, size: number): void {
  ctx.drawImage(picture, x - size / 2, y - size / 2, size, size)
}

/**
 * A picture turned about the particle; the box is counted from there. The context is turned back by hand: with hundreds
 * of drops in each frame, a saved state for each would be dear.
 */
export function turned(
  ctx: Ctx,
  picture: Picture,
  { x, y }: Particle,
  angle: number,
  left: number,
  top: number,
  w: number,
  h: number,
): void {
  ctx.translate(x, y)
  ctx.rotate(angle)
  ctx.drawImage(picture, left, top, w, h)
  ctx.rotate(-angle)
  ctx.translate(-x, -y)
}

/** A streak that the particle leaves behind, as far as (dx, dy). */
export function streak(ctx: Ctx, picture: Picture, p: Particle, dx: number, dy: number, width: number): void {
  const length = Math.hypot(dx, dy) || 1
  turned(ctx, picture, p, Math.atan2(dx, -dy), -width / 2, -length, width, length)
}

/** A disc of light. */
export function shine(ctx: Ctx, color: string, x: number, y: number, r: number, strength: number): void {
  if (strength <= 0.01) return
  ctx.globalAlpha = strength
  stamp(ctx, disc(color), x, y, 2 * r)
}

/** A small light with a halo, whose part of the strength is given. The radii grow with the particle. */
export function spark(ctx: Ctx, p: Particle, strength: number, r: number, haloR: number, haloPart: number): void {
  shine(ctx, p.c, p.x, p.y, r * p.s, strength)
  shine(ctx, p.c, p.x, p.y, haloR * p.s, haloPart * strength)
}

/** How brightly a light shines that comes and goes between `least` and `least + more`. */
export function twinkle({ ph }: Particle, time: number, pace: number, least: number, more: number): number {
  return least + more * Math.abs(Math.sin(pace * time + ph))
}

/** Where the balls of a bank of fog lie, as parts of its size, and how large they are. */
const PUFFS = [
  [0, 0, 1],
  [0.26, 0.14, 0.72],
  [-0.24, -0.12, 0.64],
  [0.1, -0.2, 0.55],
] as const

/** A bank of fog. Its balls go by steps of 32 pixels, so that there are few pictures, none of them scaled. */
export function bank(ctx: Ctx, { x, y, c, w = 0, h = 0 }: Particle): void {
  const pictures = puff(c)
  for (const [dx, dy, part] of PUFFS) {
    const size = Math.max(48, 32 * round((w * part) / 32))
    ctx.drawImage(pictures(size), round(x + dx * w - size / 2), round(y + dy * h - size / 2))
  }
}
