import type { CloudEvent } from './plugin'

/** An upload or a download that waits for its event. */
export interface Exchange {
  operation: 'upload' | 'download'
  /** Whether the player wants it, and hears how it ends. */
  isAsked: boolean
  answer(event: CloudEvent): void
}

/** How this phone stands with the player's cloud, as long as the page is open. */
export const cloud = {
  loggedIn: false,
  /** Whether news may replace what the cloud holds: not before that was seen, nor while the player keeps both as they are. */
  standing: 'unseen' as 'unseen' | 'settled' | 'apart',
  /** When the last comparison began. */
  looked: 0,
  /** Never more than one, and when it began. */
  exchange: null as Exchange | null,
  begun: 0,
  /** When both sides were last known to be equal, for the player to read. */
  lastSync: '',
  /** Shows the panel anew if it is open. */
  refreshPanel: () => {},
  /** Looks at the cloud anew, whatever is known of it. */
  compare: () => {},
}

/** Two minutes, in milliseconds: too short to play on another phone, and what may be lost without a question. */
export const MOMENT = 120000

/** Or not yet, since the player has set the phone's clock back. */
export function isLongAgo(time: number): boolean {
  return Math.abs(Date.now() - time) >= MOMENT
}
