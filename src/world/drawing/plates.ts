import { baked, lettered, once } from '../../core'

type Painter = (ctx: CanvasRenderingContext2D, w: number, h: number) => void

/** There are fewer names and marks in the game. */
const MOST = 96
const plates = lettered(new Map<string, HTMLCanvasElement>())

/** A small picture, usually of a text, that is painted once. */
export function txtBake(key: string, w: number, h: number, paint: Painter): HTMLCanvasElement {
  return once(plates, key, () => baked(w, h, (ctx) => paint(ctx, w, h)), MOST)
}
