import { emit } from '../core'
import { type MoveTarget, World } from './world'

/** Where the figure walks, as a vector; its length is the share of the full speed. */
export interface Heading {
  dx: number
  dy: number
}

const STILL: Heading = { dx: 0, dy: 0 }

/** How close the figure comes to a corner of its way and to its target, and where it begins to slow down, in pixels. */
const CORNER = 8
const ARRIVED = 6
const NEARBY = 18

/** Seconds without getting closer after which another way is looked for. */
const PATIENCE = 1.5

/** Where to walk in a step that covers `stride` pixels at full speed: to the target, else as the player asks. */
export function steer(dt: number, stride: number): Heading {
  if (!World.target) return byHand()
  const heading = alongPath(World.target, stride)
  watchProgress(dt)
  return heading
}

/** Two keys at once are no faster than one. */
function byHand(): Heading {
  const { x, y } = World.input
  const length = Math.max(1, Math.hypot(x, y))
  return { dx: x / length, dy: y / length }
}

function alongPath(target: MoveTarget, stride: number): Heading {
  const corner = World.path?.[World.pathIdx]
  const goal = corner ?? target
  const [dx, dy] = [goal.x - World.px, goal.y - World.py]
  const distance = Math.hypot(dx, dy)
  if (distance < (corner ? CORNER : ARRIVED)) {
    if (corner) World.pathIdx++
    else arrive(target)
    return STILL
  }
  // A long step ends at the goal: beyond it, the figure would turn back and miss it again, for ever.
  const pace = Math.min(1, distance / stride, corner ? 1 : distance / NEARBY)
  return { dx: (dx / distance) * pace, dy: (dy / distance) * pace }
}

/** Does what the figure came for. The autopilot keeps a pause between two actions, and waits for its end here. */
function arrive({ npc, boss, portal }: MoveTarget): void {
  const acts = npc ?? boss ?? portal
  if (acts && !World.autoReady()) return
  World.halt()
  if (acts) World.autoActed()
  if (npc) emit('npc:talk', npc)
  else if (boss) World.autoBossConfirm(boss)
  else if (portal) World.goPortal(portal)
}

/** Has a new way looked for when the figure is stuck. */
function watchProgress(dt: number): void {
  const { target, px, py, _lastFd: last } = World
  if (!target) return
  const distance = Math.hypot(target.x - px, target.y - py)
  const isStuck = distance > 10 && last !== undefined && distance >= last - 0.4
  World._stuckT = isStuck ? World._stuckT + dt : 0
  World._lastFd = distance > 10 ? distance : undefined
  if (World._stuckT <= PATIENCE) return
  World.pathDirty = true
  World._stuckT = 0
  World._lastFd = undefined
}
