import { TILE } from '../core'
import { YT } from '../namespace'
import { World } from './world'

/** Goes on with a journey across maps: to the next portal, until its map is reached. */
export function travelOn(): void {
  const { travelMap, map, fade, pending } = World
  if (!travelMap) return
  if (map?.id === travelMap) {
    World.travelMap = null
    YT.UI?.toast('已到达')
  } else if (fade === 0 && !pending) {
    World.autoTravelTo(travelMap)
  }
}

/** Where the figure stood when its way was made. */
const start = { x: 0, y: 0 }

/** Keeps the way that leads to the target's tile. Where there is none, each step looks again. */
export function keepPath(): void {
  const { target, px, py } = World
  if (!target) {
    Object.assign(World, { path: null, pathKey: null })
    return
  }
  const [x, y] = [Math.floor(target.x / TILE), Math.floor(target.y / TILE)]
  const pathKey = `${x},${y}`
  if (World.path && World.pathKey === pathKey && !World.pathDirty) return
  const way = World.findPath(x, y)
  // Whoever is stuck where the last way began hangs on a corner that it cuts. Tile by tile, the feet always find room.
  const isCaught = World.pathDirty && Math.hypot(px - start.x, py - start.y) < TILE
  const path = isCaught ? way : World.simplifyPath(way)
  Object.assign(World, { path, pathKey, pathIdx: 0, pathDirty: false })
  Object.assign(start, { x: px, y: py })
}
