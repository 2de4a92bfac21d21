import { YT } from '../namespace'
import type { PlayerRecord } from '../rules/records'
import type { Game } from '../shell/game'

const nothing = (_player?: PlayerRecord) => {}

/**
 * The guide for new players. It is switched off: the first talk says where to go, and the quest tracker goes on from there.
 * The screens still tell it what happens, so that a guide could take its place again.
 */
export const Tutorial = {
  game: null as Game | null,
  init(game?: Game): void {
    if (game) Tutorial.game = game
  },
  start: nothing,
  resume: nothing,
  /** The step that waits for the player: none. */
  current: (): string | null => null,
  isActive: (): boolean => false,
  /** Whether an event has moved the guide on. */
  advance: (_event: string): boolean => false,
  hide: nothing,
  skip: nothing,
  reconcile: nothing,
  onWelcomeClose: nothing,
}

YT.Tutorial = Tutorial
