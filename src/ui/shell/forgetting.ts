import { YT } from '../../namespace'
import type { PlayerRecord } from '../../rules/records'
import { UI } from '../ui'

/** Whose warnings, power and notices the screens remember. */
let known: PlayerRecord | null = null

/** The hero of the running game. What was remembered of another one is forgotten first. */
export function currentHero(): PlayerRecord | null {
  const { player } = YT.Game
  if (player && player !== known) {
    known = player
    UI._gainNotified.clear()
    Object.assign(UI, { _lowWarned: false, _lastPower: null, _pendingGain: null, _pendingPoints: false })
    UI.hideGainBubble()
  }
  return player
}
