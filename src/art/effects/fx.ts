/** One moment of a skill's effect: p goes from 0 to 1. */
export function fx(
  _ctx: CanvasRenderingContext2D,
  _kind: string,
  _x: number,
  _y: number,
  _p: number,
  _color = '#FFFFFF',
): void {}
