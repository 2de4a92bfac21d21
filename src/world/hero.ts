import type { PlayerRecord } from '../rules/records'
import { World } from './world'

/** The hero being played, if any. */
export function hero(): PlayerRecord | null {
  return World.game?.player ?? null
}

/** Whether a battle runs. One may have begun earlier in the same step of the world. */
export function isFighting(): boolean {
  return World.game?.state === 'battle'
}

/** Whether another map or a battle is about to come, or the map has only just appeared. */
export function inTransition(): boolean {
  return World.fade > 0 || World.pending !== null
}
