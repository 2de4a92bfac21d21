import { seeded } from '../../../core'
import { TT } from '../../tiles'
import { obstacles } from '../collision'
import { around, beside, type Draft, type Point, tiles } from '../draft'

/** A map while decoration is scattered over it: its chances, and what makes a place good or bad. */
export class Scene {
  readonly land: Draft
  /** All chances of the scatter come from here. One draw more or less would move everything that follows. */
  readonly rnd: () => number
  private readonly blocked: Uint8Array
  /** The category that was scattered last on each tile. */
  private readonly scattered = new Map<number, { x: number; y: number; category: string }>()
  private readonly openPlaces: { x: number; y: number; across: number; down: number }[]

  constructor(land: Draft) {
    const { id, w, h, spawn, portals = [], boss, gate } = land.def
    this.land = land
    this.rnd = seeded(id.length * 7919 + w * 131 + h)
    this.blocked = obstacles(land)
    this.openPlaces = [
      { ...spawn, across: 3, down: 3 },
      ...portals.map(({ x, y }) => ({ x, y, across: 2, down: 2 })),
      ...(boss ? [{ x: boss.x, y: boss.y, across: 4, down: 4 }] : []),
      ...(gate ? [{ x: gate.x + 2, y: gate.y, across: 2, down: 3 }] : []),
    ]
  }

  /** Any tile, but for so many of the outermost rings. */
  anywhere(rings: number): Point {
    const along = (length: number) => rings + Math.floor(this.rnd() * (length - 2 * rings))
    return [along(this.land.w), along(this.land.h)]
  }

  /** Whether the next draw grants something so likely. */
  chance(p: number): boolean {
    return this.rnd() <= p
  }

  /** The category that was scattered on a tile. */
  on(x: number, y: number): string | undefined {
    return this.scattered.get(y * this.land.w + x)?.category
  }

  scatter(category: string, x: number, y: number, solid: boolean): void {
    const tile = y * this.land.w + x
    this.scattered.set(tile, { x, y, category })
    if (solid) this.blocked[tile] = 1
  }

  /** How many steps it is to the next piece of a category. */
  distance(x: number, y: number, category: string): number {
    let nearest = Number.POSITIVE_INFINITY
    for (const piece of this.scattered.values())
      if (piece.category === category) nearest = Math.min(nearest, Math.abs(piece.x - x) + Math.abs(piece.y - y))
    return nearest
  }

  /** Whether a place must stay open, for people who arrive or fight there. */
  isOpen(x: number, y: number): boolean {
    return this.openPlaces.some((at) => Math.abs(x - at.x) <= at.across && Math.abs(y - at.y) <= at.down)
  }

  /** Whether nothing takes up the tiles up to so many steps away. */
  hasRoom(x: number, y: number, steps: number): boolean {
    const { land, blocked } = this
    for (const [tx, ty] of tiles(around(x, y, steps)))
      if (!land.inside(tx, ty, 2) || land.isTaken(tx, ty) || land.isRoad(tx, ty) || blocked[ty * land.w + tx])
        return false
    return true
  }

  /** How densely a place is grown: most of all near the edge of the map, more beside roads, less on sand. */
  density(x: number, y: number): number {
    const { land } = this
    const inwards = Math.min(Math.min(x, land.w - 1 - x) / (0.5 * land.w), Math.min(y, land.h - 1 - y) / (0.5 * land.h))
    const edge = 1 - Math.min(1, inwards / 0.28)
    const nearRoad = beside(x, y).some((tile) => land.isRoad(...tile))
    return (0.5 + 0.5 * edge * edge) * (nearRoad ? 1.25 : 1) * (land.at(x, y) === TT.SAND ? 0.8 : 1)
  }

  isNearShoreOrRoad(x: number, y: number): boolean {
    const { land } = this
    for (const tile of tiles(around(x, y, 2))) if (land.at(...tile) === TT.WATER) return true
    return land.isRoad(x, y) || beside(x, y).some((tile) => land.isRoad(...tile))
  }

  /** Whether there is water up to three steps away. The first row and column of the map don't count. */
  isAshore(x: number, y: number): boolean {
    for (const [tx, ty] of tiles(around(x, y, 3)))
      if (tx > 0 && ty > 0 && this.land.at(tx, ty) === TT.WATER) return true
    return false
  }
}
