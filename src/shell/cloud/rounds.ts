import { compare } from './comparing'
import { giveUpLate } from './exchange'
import { hasNews, noteNews } from './memory'
import { settings } from './settings'
import { cloud, isLongAgo } from './state'
import { dropTalk, isAsking } from './talk'
import { upload } from './uploads'

/** How often the cloud is looked after, in milliseconds. */
const ROUND = 60000

/** Keeps up with what is saved here, and with what may be played elsewhere. */
export function beginRounds(): void {
  // Each round catches up on whatever was impossible or failed before.
  const round = () => {
    setTimeout(round, ROUND)
    keepUp()
  }
  setTimeout(round, ROUND)
  document.addEventListener('visibilitychange', comeBack)
  // The phone may have stood open. What was just pressed goes first.
  window.addEventListener('pointerdown', () => setTimeout(comeBack, 1000))
}

let isUploadDue = false

/** A game has been saved or deleted. What happens in the next seconds goes along. */
export function onLocalSave(): void {
  noteNews()
  if (!isUploadDue) setTimeout(keepUp, settings._config.gap)
  isUploadDue = true
}

/** Sends what the cloud doesn't have, unless another phone may have changed it meanwhile. */
function keepUp(): void {
  isUploadDue = false
  if (!isFree()) return
  if (cloud.standing === 'unseen' || (hasNews() && isLongAgo(cloud.looked))) compare()
  else if (hasNews()) upload()
}

/** Whoever comes back to a phone goes on with what he has played elsewhere. */
function comeBack(): void {
  if (document.hidden || !isLongAgo(cloud.looked)) return
  // What was asked then may no longer be true.
  if (cloud.standing === 'unseen') dropTalk()
  if (isFree()) compare()
}

function isFree(): boolean {
  return !giveUpLate() && cloud.loggedIn && cloud.standing !== 'apart' && !cloud.exchange && !isAsking()
}
