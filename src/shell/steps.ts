import { fx } from '../core'
import type { MapId } from '../data/words'
import { Maps } from '../map'
import { YT } from '../namespace'
import { UI } from '../ui'
import { World } from '../world'
import { Game } from './game'

/** Clears the battle away, with everything that belongs to it on the screen. */
export function leaveBattle(): void {
  Game.battle = null
  fx.clear()
  UI.closeUnitCard()
  UI.closeBattleResult()
}

/** Ends whatever the figure was on its way to: it goes on from elsewhere, or as another hero. */
export function halt(reason?: string): void {
  if (World.autoQuest) World.stopAutoQuest(reason)
  Object.assign(World, { travelMap: null, pending: null, fade: 0, fadeDir: 0 })
}

/** Puts the figure on a point of its map, if it is one. */
export function placeAt(px: unknown, py: unknown): void {
  if (!Number.isFinite(px) || !Number.isFinite(py)) return
  Object.assign(World, { px, py })
  World.updateCamera(true)
}

export function playMapMusic(map: MapId): void {
  YT.music?.(Maps.def(map)?.bgm ?? 'field')
}
