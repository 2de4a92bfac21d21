import { TILE } from '../core'

interface Place {
  x: number
  y: number
}

/** The point in the middle of a tile's width, so many pixels below its upper edge. */
export function pointOf({ x, y }: Place, below = TILE / 2): Place {
  return { x: TILE * x + TILE / 2, y: TILE * y + below }
}

/** Where somebody's feet stand on a tile. */
export function feetOn(tile: Place): Place {
  return pointOf(tile, 28)
}

/** The tile under a point. */
export function tileAt(x: number, y: number): Place {
  return { x: Math.floor(x / TILE), y: Math.floor(y / TILE) }
}
