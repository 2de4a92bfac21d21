import { baked, lettered } from '../../core'

type Painter = (ctx: CanvasRenderingContext2D, w: number, h: number) => void

/** There are fewer names and marks in the game. */
const MOST = 96
const plates = lettered(new Map<string, HTMLCanvasElement>())

/** A small picture, usually of a text, that is painted once. Beyond the most there may be, the oldest goes. */
export function txtBake(key: string, w: number, h: number, paint: Painter): HTMLCanvasElement {
  const known = plates.get(key)
  if (known) return known
  const plate = baked(w, h, (ctx) => paint(ctx, w, h))
  const [oldest] = plates.keys()
  if (oldest !== undefined && plates.size >= MOST) plates.delete(oldest)
  plates.set(key, plate)
  return plate
}
