import { emit, fx } from '../core'
import type { MapId } from '../data/words'
import { Maps } from '../map'
import { YT } from '../namespace'
import { UI } from '../ui'
import { Game } from './game'

declare module '../core/events' {
  interface GameEvents {
    /** The player is out of the battle, however it ended. */
    'battle:left': undefined
  }
}

/** Clears the battle away, with everything that belongs to it on the screen. */
export function leaveBattle(): void {
  Game.battle = null
  fx.clear()
  UI.closeUnitCard()
  UI.closeBattleResult()
  emit('battle:left', undefined)
}

export function playMapMusic(map: MapId): void {
  YT.music(Maps.def(map)?.bgm ?? 'field')
}
