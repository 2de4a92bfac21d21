import { YT } from '../namespace'
import { UI } from '../ui'
import { Game, type GameState } from './game'

/** Switches the state and the screen that belongs to it. */
export function setState(s: GameState): void {
  Game.state = s
  UI.setState(s)
  if (s === 'title') YT.music('title')
}
