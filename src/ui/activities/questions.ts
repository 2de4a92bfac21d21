import { Daily } from '../../activities'
import type { PlayerRecord } from '../../rules/records'

/** What is asked before something is given up, in the panels and in the quest log. */
export const ABANDON_SECT = '放弃今日门派日课？可随时重新领取一套新的功课。'

/** The next hunt waits at a place, if that is named. One of an earlier day gives nothing back. */
export function abandonGhostText(p: PlayerRecord, place = ''): string {
  return `放弃除祟令？${Daily.isGhostRefunded(p) ? '本次接取次数将退还，' : ''}可稍后${place}重新接取。`
}
