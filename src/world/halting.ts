import { World } from './world'

/** Ends the walk to the target: the figure stands still. */
export function halt(): void {
  World.target = null
  World.path = null
  World.pathKey = null
  World.pathIdx = 0
  World.pathDirty = false
  World._stuckT = 0
  World._lastFd = undefined
}

/** Ends whatever would lead the hero away from where he is put, also what the screen darkens for already. */
export function stayPut(reason?: string): void {
  World.cancelTreasureHunt()
  World.callOff(reason)
  World.dropPending()
}

/** Ends whatever leads the hero by itself: a walk, a journey or the autopilot, which then gives the reason. */
export function callOff(reason?: string): void {
  if (World.autoQuest) World.stopAutoQuest(reason)
  World.travelMap = null
  World.halt()
}
