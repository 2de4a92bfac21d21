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

/** Puts the figure on a point of its map, if one can stand there. The map may have changed since the game was saved. */
export function placeAt(px: unknown, py: unknown): void {
  if (!isPlace(px) || !isPlace(py) || !World.canStand(px, py)) return
  World.px = px
  World.py = py
  World.updateCamera(true)
}

const isPlace = (pixels: unknown): pixels is number => Number.isFinite(pixels)

export function playMapMusic(map: MapId): void {
  YT.music?.(Maps.def(map)?.bgm ?? 'field')
}
