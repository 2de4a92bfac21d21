import { TILE } from '../core'
import { YT } from '../namespace'
import { inTransition } from './hero'
import { tileAt } from './points'
import { World } from './world'

/** Goes on with a journey across maps: to the next portal, until its map is reached. */
export function travelOn(): void {
  const { travelMap, map } = World
  if (!travelMap) return
  if (map?.id === travelMap) {
    World.travelMap = null
    YT.UI?.toast('已到达')
  } else if (!inTransition()) {
    World.autoTravelTo(travelMap)
  }
}

/** Where the figure stood when its way was made. */
let [startX, startY] = [0, 0]

/** Keeps the way that leads to the target's tile. Where there is none, each step looks again. */
export function keepPath(): void {
  const { target, px, py } = World
  if (!target) {
    World.halt()
    return
  }
  const { x, y } = tileAt(target.x, target.y)
  const key = `${x},${y}`
  if (World.path && World.pathKey === key && !World.pathDirty) return
  const way = World.findPath(x, y)
  // Whoever is stuck where the last way began hangs on a corner that it cuts. Tile by tile, the feet always find room.
  const isCaught = World.pathDirty && Math.hypot(px - startX, py - startY) < TILE
  World.path = isCaught ? way : World.simplifyPath(way)
  World.pathKey = key
  World.pathIdx = 0
  World.pathDirty = false
  startX = px
  startY = py
}
