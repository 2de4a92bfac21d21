import { lerp } from '../core'

/** A number that a double holds exactly. */
const SEED_FACTOR = 5635527503472513 * 256

/**
 * A number in [0, 1) for a place and a seed. The products are doubles on purpose: they lose their lowest bits, and the
 * maps that players know depend on just these results.
 */
export function h2(x: number, y: number, seed: number): number {
  const n = (x * 374761393 + y * 668265263 + seed * SEED_FACTOR) | 0
  const p = (n ^ (n >>> 13)) * 1274126177
  return ((p ^ ((p >>> 0) >>> 16)) >>> 0) / 4294967296
}

/** Values that pass smoothly from one whole point to the next. */
export function smoothNoise(x: number, y: number, seed: number): number {
  const [xi, yi] = [Math.floor(x), Math.floor(y)]
  const ease = (f: number) => f * f * (3 - 2 * f)
  const [u, v] = [ease(x - xi), ease(y - yi)]
  const top = lerp(h2(xi, yi, seed), h2(xi + 1, yi, seed), u)
  return lerp(top, lerp(h2(xi, yi + 1, seed), h2(xi + 1, yi + 1, seed), u), v)
}
