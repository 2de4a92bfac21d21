import type { Battle } from '../battle'

/** Seconds for which the last frame of the world stands still, and for which its shards fly. */
export const SHATTER_FREEZE = 0.5
export const SHATTER_FLY = 0.75
export const SHATTER_DUR = SHATTER_FREEZE + SHATTER_FLY

/** The last frame of the world, cut into shards. */
export interface ShatterState {
  snap: HTMLCanvasElement | null
}

export function buildShatter(_snap: HTMLCanvasElement | null): ShatterState | null {
  return null
}

export function updateShatter(_battle: Battle, _dt: number): void {}

export function drawShatter(_battle: Battle, _ctx: CanvasRenderingContext2D, _w: number): void {}
