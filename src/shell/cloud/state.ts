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
  /** Whether this phone has taken in, since the login, what the cloud holds. Until then it uploads nothing unasked. */
  isCompared: false,
  /** Never more than one. */
  exchange: null as Exchange | null,
  /** How often a game was saved here, and how many of these saves the cloud has; -1 while it lacks even older ones. */
  saves: 0,
  sent: 0,
  /** When both sides were last known to be equal, for the player to read. */
  lastSync: '',
  /** Shows the panel anew if it is open. */
  refreshPanel: () => {},
}
