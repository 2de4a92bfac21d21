import { canvas } from '../../core'
import type { Battle } from '../battle'
import type { Fighter } from '../fighter'

/** Seconds of a breath, and the number of pictures it is made of. */
export const IDLE_BUCKET_PERIOD = 2.6
export const IDLE_BUCKETS = 16

export function drawUnit(_battle: Battle, _ctx: CanvasRenderingContext2D, _unit: Fighter): void {}

/** Strengths from 0 to 1, in quarters. */
export interface Pose {
  cast: number
  hurt: number
  downed: number
}

export function getUnitCache(
  _battle: Battle,
  _unit: Fighter,
  _scale: number,
  _pose?: Pose,
  _posePhase = 0,
  _atk = 0,
  _white = false,
): HTMLCanvasElement {
  return canvas(160, 180)
}

export function drawUnitShadow(
  _battle: Battle,
  _ctx: CanvasRenderingContext2D,
  _x: number,
  _y: number,
  _scale: number,
): void {}
