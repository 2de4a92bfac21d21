import { fx } from '../core'
import type { MapId } from '../data/words'
import { Maps } from '../map'
import { YT } from '../namespace'
import { UI } from '../ui'
import { Game } from './game'

/** Clears the battle away, with everything that belongs to it on the screen. */
export function leaveBattle(): void {
  Game.battle = null
  fx.clear()
  UI.closeUnitCard()
  UI.closeBattleResult()
}

export function playMapMusic(map: MapId): void {
  YT.music(Maps.def(map)?.bgm ?? 'field')
}
