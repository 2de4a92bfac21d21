import { H, TILE, W } from '../core'
import { World } from './world'

/** How much of the way to the hero the camera makes in a frame. */
const PULL = 0.18

/** Brings the hero's feet to the middle of the view, at once or step by step. */
export function updateCamera(snap: boolean): void {
  if (!Number.isFinite(World.px) || !Number.isFinite(World.py)) {
    const { w, h } = World.map ?? { w: 40, h: 34 }
    World.px = (TILE * w) / 2
    World.py = (TILE * h) / 2
  }
  const [x, y] = [World.px - W / 2, World.py - H / 2]
  World.camX = snap ? x : World.camX + PULL * (x - World.camX)
  World.camY = snap ? y : World.camY + PULL * (y - World.camY)
}
