import type { Battle } from '../battle'

export function draw(_battle: Battle, _ctx: CanvasRenderingContext2D, _w: number, _h: number): void {}

export function drawOrderStrip(_battle: Battle, _ctx: CanvasRenderingContext2D, _w: number): void {}
