import type { Direction } from '../art/figures/human/look'
import { Maps } from '../map'
import { YT } from '../namespace'
import { hero } from './hero'
import { tileAt } from './points'
import { keepPath, travelOn } from './route'
import { type Heading, steer } from './steering'
import { World } from './world'

/** Pixels per second: by hand, and while the autopilot runs. */
export const speed = 150
export const autoSpeed = 200

/** The figure makes a step after so many pixels. */
const STEP = 34

/** Keeps a way to the target, steers the figure along it or as the player asks, and moves it. */
export function walk(dt: number): void {
  travelOn()
  keepPath()
  const stride = (World.autoQuest ? World.autoSpeed : World.speed) * dt
  move(steer(dt, stride), dt, stride)
}

function move({ dx, dy }: Heading, dt: number, stride: number): void {
  World.moving = Math.abs(dx) + Math.abs(dy) > 0.08
  World.phase += (World.moving ? 9 : 2.2) * dt
  if (!World.moving) return
  World.dir = facing(dx, dy)
  // One axis after the other: what blocks one lets the figure slide along the other.
  if (World.canStand(World.px + dx * stride, World.py)) World.px += dx * stride
  if (World.canStand(World.px, World.py + dy * stride)) World.py += dy * stride
  countSteps(stride)
  World.meetWild(dt)
}

function facing(dx: number, dy: number): Direction {
  if (Math.abs(dx) > Math.abs(dy)) return dx > 0 ? 'right' : 'left'
  return dy > 0 ? 'down' : 'up'
}

/** Feet that push against a wall make steps, too. */
function countSteps(stride: number): void {
  World.stepAcc += stride
  if (World.stepAcc <= STEP) return
  World.stepAcc = 0
  const player = hero()
  if (player) player.steps = (player.steps ?? 0) + 1
  YT.sfx('step')
  World.checkTile()
}

/** Whether the feet find room at a point: 14 pixels in width, and 4 above them. */
export function canStand(x: number, y: number): boolean {
  const { map } = World
  if (!map) return false
  const isFree = (px: number, py: number) => !Maps.solidAtPx(map, px, py)
  return isFree(x - 7, y) && isFree(x + 7, y) && isFree(x, y) && isFree(x, y - 4)
}

/** Goes through the portal under the feet. A way that leads past it to somewhere else goes on. */
export function checkTile(): void {
  const { map, px, py, target } = World
  const { x, y } = tileAt(px, py)
  const goal = target ? tileAt(target.x, target.y) : { x, y }
  const portal = map && Maps.portalAt(map, x, y)
  if (portal && goal.x === x && goal.y === y) World.goPortal(portal)
}
