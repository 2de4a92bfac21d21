/** The logical screen, portrait 9:16. All drawing of the game is in these units. */
export const W = 540
export const H = 960

/** The edge of one map tile in pixels. */
export const TILE = 32

export function clamp(v: number, a: number, b: number): number {
  return v < a ? a : v > b ? b : v
}

export function lerp(a: number, b: number, t: number): number {
  return a + (b - a) * t
}

/** The nearest whole number; halves go up, also below zero. */
export function round(v: number): number {
  return Math.round(v)
}

/** Curves from 0 to 1 for a progress from 0 to 1. */
export const ease = {
  /** Starts slowly and speeds up. */
  inQuad: (t: number): number => t * t,
  /** Starts fast and settles. */
  outQuad: (t: number): number => t * (2 - t),
  /** Starts fast and settles sharply. */
  outCubic: (t: number): number => 1 - (1 - t) ** 3,
}

/** A count or an amount of money as players read it: 9999, 1.3万, 1.13亿. */
export function fmt(n: number): string {
  const whole = Math.floor(n)
  if (whole >= 1e8) return `${(whole / 1e8).toFixed(2)}亿`
  if (whole >= 1e4) return `${(whole / 1e4).toFixed(1)}万`
  return String(whole)
}

export function pad(n: number | string, len: number): string {
  return String(n).padStart(len, '0')
}
