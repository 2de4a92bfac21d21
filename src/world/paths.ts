import { clamp, TILE } from '../core'
import { Maps } from '../map'
import type { MapInstance } from '../map/instance'
import { pointOf, tileAt } from './points'
import { type Waypoint, World } from './world'

interface Tile {
  x: number
  y: number
}

/** Of several shortest ways, the one found first is taken: the order decides which. */
const STEPS = [
  [1, 0],
  [-1, 0],
  [0, 1],
  [0, -1],
] as const

/** How far from a blocked goal a free tile is looked for, in steps. */
const SEARCH = 8

/** The shortest way from the hero to a tile, or to a free one near it, as the middles of its tiles. */
export function findPath(gx: number, gy: number): Waypoint[] | null {
  const { map, px, py } = World
  if (!map || gx < 0 || gy < 0 || gx >= map.w || gy >= map.h) return null
  const feet = tileAt(px, py)
  const start = { x: clamp(feet.x, 0, map.w - 1), y: clamp(feet.y, 0, map.h - 1) }
  const goal = freeTile(map, { x: gx, y: gy }, start)
  return goal && shortestWay(map, start, goal)
}

/** The tile itself, or the nearest free ones around it: of these, the one closest to the start. */
function freeTile(map: MapInstance, { x, y }: Tile, start: Tile): Tile | null {
  for (let radius = 0; radius <= SEARCH; radius++) {
    let [best, closest]: [Tile | null, number] = [null, Number.POSITIVE_INFINITY]
    for (let dy = -radius; dy <= radius; dy++) {
      const side = radius - Math.abs(dy)
      for (const dx of [-side, side]) {
        const tile = { x: x + dx, y: y + dy }
        const distance = (tile.x - start.x) ** 2 + (tile.y - start.y) ** 2
        if (distance < closest && !Maps.solidAtTile(map, tile.x, tile.y)) [best, closest] = [tile, distance]
      }
    }
    if (best) return best
  }
  return null
}

/** From the tile after the start to the goal. */
function shortestWay(map: MapInstance, start: Tile, goal: Tile): Waypoint[] | null {
  if (start.x === goal.x && start.y === goal.y) return [pointOf(goal)]
  const { w, h } = map
  const first = start.y * w + start.x
  const last = goal.y * w + goal.x
  /** From which tile each one was reached; -1 for those not reached yet. */
  const from = new Int32Array(w * h).fill(-1)
  from[first] = first
  const reached = [first]
  // The list grows while it is walked.
  for (const tile of reached) {
    if (tile === last) break
    const [x, y] = [tile % w, Math.floor(tile / w)]
    for (const [dx, dy] of STEPS) {
      if (Maps.solidAtTile(map, x + dx, y + dy)) continue
      const next = (y + dy) * w + x + dx
      if (from[next] !== -1) continue
      from[next] = tile
      reached.push(next)
    }
  }
  if (from[last] === -1) return null
  const way: Waypoint[] = []
  for (let tile = last; tile !== first; tile = from[tile] ?? first)
    way.push(pointOf({ x: tile % w, y: Math.floor(tile / w) }))
  return way.reverse()
}

/** Whether no tile blocks the straight line between two. It may pass between two that touch at a corner. */
export function lineClear(x0: number, y0: number, x1: number, y1: number): boolean {
  const { map } = World
  if (!map) return false
  const [dx, dy] = [Math.abs(x1 - x0), Math.abs(y1 - y0)]
  const [stepX, stepY] = [x0 < x1 ? 1 : -1, y0 < y1 ? 1 : -1]
  let [x, y, error] = [x0, y0, dx - dy]
  while (!Maps.solidAtTile(map, x, y)) {
    if (x === x1 && y === y1) return true
    const twice = 2 * error
    if (twice > -dy) {
      error -= dy
      x += stepX
    }
    if (twice < dx) {
      error += dx
      y += stepY
    }
  }
  return false
}

/** Leaves out the waypoints that the figure can cut short. */
export function simplifyPath(path: Waypoint[] | null): Waypoint[] | null {
  const first = path?.[0]
  if (!path || !first || path.length <= 2) return path
  const tile = (pixels: number) => Math.floor(pixels / TILE)
  let corner = first
  return path.filter((point, i) => {
    const next = path[i + 1]
    const isNeeded = i === 0 || !next || !World.lineClear(tile(corner.x), tile(corner.y), tile(next.x), tile(next.y))
    if (isNeeded) corner = point
    return isNeeded
  })
}
