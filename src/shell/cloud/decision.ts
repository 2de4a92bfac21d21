/**
 * Which way the games go between a phone and the cloud. Time stamps can't tell, since they come from different clocks. So
 * each phone counts the seconds that are played on it, and games carry those of all phones along: whoever lacks none of
 * them has all that was played.
 */

/** Seconds of play. Each start of the game counts its own, under a new name. */
export type Played = Record<string, number>

/** What a bundle says of its games. Older versions give only the newest time stamp. */
export interface Label {
  /** A name that all bundles of one account share. */
  cloud?: string
  played?: Played
  newest: number
}

/** What the cloud held when both sides last agreed. */
export interface Known extends Label {
  played: Played
}

export interface Phone {
  /** What its games hold. */
  played: Played
  newest: number
  known: Known
  /** Whether the player has logged in since both sides agreed, perhaps to another account. */
  hasLoggedIn: boolean
  /** The slots of games from the cloud for which there was no room here, and whether other games stand there now. */
  missing: number[]
  isTaken: boolean
}

/** The news of this phone go up, all games of the cloud come in, or only the missing ones, or the player decides. */
type Way = 'up' | 'in' | 'rest' | 'ask'

/** Seconds of play that may be lost without a question. */
const MOMENT = 120

/** How many of these seconds the other side lacks. */
export function lacking(played: Played, other: Played): number {
  return Object.entries(played).reduce((sum, [name, seconds]) => sum + Math.max(0, seconds - (other[name] ?? 0)), 0)
}

/** What happens once the cloud has been looked at. */
export function decide({ played, newest, known, hasLoggedIn, missing, isTaken }: Phone, cloud: Label): Way {
  const unsent = lacking(played, known.played)
  const unlessLost = (way: Way, lost: number) => (lost > MOMENT ? 'ask' : way)
  const isFirst = known.cloud === undefined

  if (cloud.played) {
    const lost = lacking(played, cloud.played)
    // Another account's cloud: what the phone's own one has stays there.
    if (hasLoggedIn && !isFirst && cloud.cloud !== known.cloud) return unlessLost('in', Math.min(unsent, lost))
    // A phone that knows no cloud yet may count the same games under another name.
    const isSame = isFirst && cloud.newest >= newest
    const gained = lacking(cloud.played, played)
    // A moment elsewhere puts no evening here in question, unless two games want the same slot.
    const isOutweighed = gained <= MOMENT && lost > MOMENT && !isFirst && !isTaken
    if (gained > 0 && !isOutweighed) return unlessLost('in', isSame ? unsent : lost)
  } else {
    // An older version has sent these games: only their time stamp tells whether this phone has them.
    const isBehind = isFirst && !hasLoggedIn && cloud.newest < known.newest
    if (cloud.newest !== known.newest && !isBehind) return cloud.newest < newest ? 'ask' : unlessLost('in', unsent)
  }
  // This phone has all that was played, but for such a moment.
  if (missing.length === 0) return 'up'
  return isTaken ? unlessLost('rest', unsent) : 'rest'
}
