import { fx } from '../core'
import type { MapId } from '../data/words'
import { Maps } from '../map'
import { YT } from '../namespace'
import { UI } from '../ui'
import { World } from '../world'
import { Game } from './game'
import { halvePools, respawnTown } from './respawn'
import { leaveBattle, playMapMusic } from './steps'

/** Takes the hero to a map: to the portal that leads there from `fromId`, else to the map's start. */
export function enterMap(id: MapId, fromId: MapId | null = null): void {
  const { player } = Game
  if (!player) return
  const isSameMap = player.map === id
  World.enter(id, fromId)
  fx.clear()
  // Who stays on his map stays where he was.
  if (!fromId && isSameMap) World.placeAt(player.px, player.py)
  if (Maps.def(id)?.safeCity) player.lastCity = id
  YT.sfx('map')
  playMapMusic(id)
  Game.saveGame(true)
  UI.updateHUD()
}

/** The way out for a hero who can't move: to the last town, with half of his strength. */
export function unstuck(): void {
  const { player } = Game
  if (!player) return
  leaveBattle()
  World.stayPut('已脱离卡死')
  const town = respawnTown(player)
  halvePools(player)
  World.enter(town, null)
  World.updateCamera(true)
  Game.setState('world')
  YT.music('city')
  UI.closePanel()
  Game.saveGame(true)
  UI.updateHUD()
  UI.toast(`已脱离卡死，回到「${Maps.nameOf(town)}」`)
}
