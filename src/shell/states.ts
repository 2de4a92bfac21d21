import { YT } from '../namespace'
import { Game, type GameState } from './game'

/** Switches the state and the screen that belongs to it. */
export function setState(s: GameState): void {
  Game.state = s
  YT.UI?.setState(s)
  if (s === 'title') YT.music?.('title')
}
