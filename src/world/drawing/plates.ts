import { canvas } from '../../core'

export function txtBake(
  _key: string,
  w: number,
  h: number,
  _paint: (ctx: CanvasRenderingContext2D, w: number, h: number) => void,
): HTMLCanvasElement {
  return canvas(w, h)
}
