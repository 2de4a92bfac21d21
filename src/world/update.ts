import { H, W } from '../core'
import { Maps } from '../map'
import { YT } from '../namespace'
import { isFighting } from './hero'
import { World } from './world'

/** One step of the world, so many seconds long. */
export function update(dt: number): void {
  World.time += dt
  if (YT.Tower?._resume) YT.Tower.tick()
  World.updateClock(dt)
  World.updateAmbient(dt)
  World.updateMarket()
  World.updateFade(dt)
  if (World.noEncounter > 0) World.noEncounter -= dt

  World.updateAutoQuest(dt)
  World.updateTreasure(dt)
  World.updateChannel(dt)
  World.beginBattle()
  // Nobody walks into a talk or a portal once a battle has begun.
  if (!isFighting()) World.walk(dt)

  World.updateNearby()
  World.updateCamera(false)
  if (World.map) Maps.preBakeChunks(World.map, World.camX, World.camY, W, H, 8)
  World.updateGhost(dt)
  World.checkLevelHint(dt)
}
