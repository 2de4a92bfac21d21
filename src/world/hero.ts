import type { PlayerRecord } from '../rules/records'
import { World } from './world'

/** The hero being played, if any. */
export function hero(): PlayerRecord | null {
  return World.game?.player ?? null
}
