import type { Battle } from '../battle'

export function drawBG(_battle: Battle, _ctx: CanvasRenderingContext2D, _w: number, _h: number): void {}

export function drawFar(_ctx: CanvasRenderingContext2D, _w: number, _h: number, _kind: string, _t: number): void {}

export function drawMid(_ctx: CanvasRenderingContext2D, _w: number, _h: number, _kind: string | null): void {}

export function drawStage(
  _ctx: CanvasRenderingContext2D,
  _w: number,
  _h: number,
  _kind: string,
  _ground: readonly string[],
): void {}

export function drawAmbient(_battle: Battle, _ctx: CanvasRenderingContext2D, _w: number, _h: number): void {}
