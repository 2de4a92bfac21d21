import { H, W } from '../core'
import { Maps } from '../map'
import { YT } from '../namespace'
import { World } from './world'

/** One step of the world, so many seconds long. Each part runs in every step, also when one before it began a battle. */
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
  World.walk(dt)

  World.updateNearby()
  World.updateCamera(false)
  if (World.map) Maps.preBakeChunks(World.map, World.camX, World.camY, W, H, 8)
  World.updateGhost(dt)
  World.checkLevelHint(dt)
}
