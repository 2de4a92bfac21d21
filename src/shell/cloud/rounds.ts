import { compare, compareAnew } from './comparing'
import { settings } from './settings'
import { cloud } from './state'
import { uploadNews } from './uploads'

/** How often the cloud is looked after, in milliseconds. */
const ROUND = 60000
/**
 * After how long a return to the game counts as a new start. Within this time nobody has played on another phone; it takes
 * longer than a round, or each of them would seem to be one.
 */
const ABSENCE = 2 * ROUND

/** When the player was last known to be here. */
let seen = Date.now()

/** Keeps up with what is saved here, and with what may be played elsewhere. */
export function beginRounds(): void {
  setTimeout(lookAfter, ROUND)
  document.addEventListener('visibilitychange', comesBack)
}

/** Catches up on whatever was impossible or failed before. */
function lookAfter(): void {
  setTimeout(lookAfter, ROUND)
  if (comesBack() || !cloud.loggedIn) return
  if (cloud.isCompared) uploadNews()
  else compare()
}

/**
 * Whether the player has been away for long. Phones keep a game open for days, and wake it up with its timers still due:
 * before it uploads anything, it has to see what was played elsewhere meanwhile.
 */
export function comesBack(): boolean {
  const now = Date.now()
  const wasAway = now - seen > ABSENCE
  if (wasAway || !document.hidden) seen = now
  if (wasAway && cloud.loggedIn) compareAnew()
  return wasAway
}

let timer: ReturnType<typeof setTimeout> | undefined

/** A slot has been written. Further saves in the next seconds go along. */
export function onLocalSave(): void {
  cloud.saves++
  if (!cloud.loggedIn || timer !== undefined) return
  timer = setTimeout(() => {
    timer = undefined
    if (!comesBack()) uploadNews()
  }, settings._config.gap)
}
