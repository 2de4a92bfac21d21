import { TILE } from '../core'

/** The point in the middle of a tile's width, so many pixels below its upper edge. */
export function pointOf({ x, y }: { x: number; y: number }, below = TILE / 2): { x: number; y: number } {
  return { x: TILE * x + TILE / 2, y: TILE * y + below }
}
