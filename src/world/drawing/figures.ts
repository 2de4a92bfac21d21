import type { PosedLook } from '../../art/figures/human/look'
import { canvas } from '../../core'
import { World } from '../world'
import { newFigures } from './caches'

export const HUMAN_BUCKETS = 16

/** Has every figure painted anew: the effects have changed. */
export function forgetFigures(): void {
  World._humanBakes = newFigures()
}

export function phaseBucket(_ph: number, _n?: number): number {
  return 0
}

export function bakeHuman(_key: string, _look: PosedLook, _shadow?: number[]): HTMLCanvasElement {
  return canvas(1, 1)
}

export function bakeTouch(_key: string): HTMLCanvasElement | undefined {
  return undefined
}
