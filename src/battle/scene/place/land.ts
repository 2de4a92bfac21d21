import { seeded } from '../../../core'

/** Where the land begins, as a share of the height. Whoever fights stands below this line, and so on the ground. */
export const HORIZON = 0.295

/** A place on the ground. What lies there is drawn larger the nearer it is. */
interface Spot {
  x: number
  y: number
  size: number
}

/** The place at a share of the land's width and of its depth, which is 0 at the horizon. */
export function spotAt(across: number, depth: number, w: number, h: number): Spot {
  const size = 0.55 + 0.9 * depth
  return { x: w * (0.5 + (across - 0.5) * (0.5 + size)), y: h * (HORIZON + (1 - HORIZON) * depth ** 1.5), size }
}

/** Places all over the ground, the same ones every time. */
export function scattered(count: number, w: number, h: number): Spot[] {
  const random = seeded(0x5e4611)
  return Array.from({ length: count }, () => spotAt(random(), random(), w, h))
}
