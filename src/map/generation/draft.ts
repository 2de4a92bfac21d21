import type { MapDefinition, Rect } from '../definitions/definition'
import type { MapObject } from '../instance'
import { ROAD_TILE, TT } from '../tiles'

export type Point = readonly [x: number, y: number]

/** Something that was set on a map; where its picture is rooted is measured at the end. */
export type Placed = Omit<MapObject, 'vb'> & Partial<Pick<MapObject, 'vb'>>

/** A map in the making. */
export class Draft {
  readonly def: MapDefinition
  readonly w: number
  readonly h: number
  /** The code of the ground, row by row. */
  readonly ground: Uint8Array
  objs: Placed[] = []
  /** The tiles of bridges that one walks over, whatever lies below them. */
  readonly decks: Point[] = []

  constructor(def: MapDefinition) {
    this.def = def
    this.w = def.w
    this.h = def.h
    this.ground = new Uint8Array(def.w * def.h).fill(def.ground)
  }

  /** Whether a tile lies on the map, and not in so many of its outermost rings. */
  inside(x: number, y: number, rings = 0): boolean {
    return x >= rings && y >= rings && x < this.w - rings && y < this.h - rings
  }

  /** The code of the ground; outside the map there is none. */
  at(x: number, y: number): number | undefined {
    return this.inside(x, y) ? this.ground[y * this.w + x] : undefined
  }

  lay(x: number, y: number, code: number): void {
    if (this.inside(x, y)) this.ground[y * this.w + x] = code
  }

  isRoad(x: number, y: number): boolean {
    return ROAD_TILE.has(this.at(x, y) ?? -1)
  }

  /** Whether water, a wall or the floor of a house takes up a tile. */
  isTaken(x: number, y: number): boolean {
    const code = this.at(x, y)
    return code === TT.WATER || code === TT.WALL || code === TT.WOOD
  }
}

/** The tiles of a rectangle, row by row. */
export function* tiles({ x, y, w, h }: Rect): Generator<Point> {
  for (let ty = y; ty < y + h; ty++) for (let tx = x; tx < x + w; tx++) yield [tx, ty]
}

/** The rectangle, so many tiles wider on every side. */
export function grown({ x, y, w, h }: Rect, by: number): Rect {
  return { x: x - by, y: y - by, w: w + 2 * by, h: h + 2 * by }
}

/** The square of tiles up to so many steps away from a tile. */
export function around(x: number, y: number, steps: number): Rect {
  return grown({ x, y, w: 1, h: 1 }, steps)
}

/** The four tiles beside a tile. */
export function beside(x: number, y: number): Point[] {
  return [
    [x - 1, y],
    [x + 1, y],
    [x, y - 1],
    [x, y + 1],
  ]
}
