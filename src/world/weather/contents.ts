import type { MapDefinition } from '../../map/definitions/definition'
import type { AmbientParticle } from './particle'

export function resetAmbient(_def?: MapDefinition): void {}

export function _mkAmb(_kind: string, _w: number, _h: number): AmbientParticle {
  throw new Error('to come')
}

export function updateAmbient(_dt: number): void {}

export function drawAmbient(_ctx: CanvasRenderingContext2D, _back: boolean): void {}

export function drawFestDeco(_ctx: CanvasRenderingContext2D, _skyName: string): void {}
