import { on } from '../../core'
import { settings } from './login'
import { mark } from './memory'
import { comeBack, keepUp } from './syncing'

/** How often the cloud is looked after, in milliseconds. */
const ROUND = 60000

/** Keeps up with what is played here, and with what may be played elsewhere. */
export function beginRounds(): void {
  // Each round catches up on whatever was impossible or failed before.
  const round = () => {
    setTimeout(round, ROUND)
    keepUp()
  }
  setTimeout(round, ROUND)
  on('game:begin', () => mark())
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) return
    mark()
    comeBack()
  })
  // The phone may have stood open. What was just pressed goes first.
  window.addEventListener('pointerdown', () => setTimeout(comeBack, 1000))
}

let isUploadDue = false

/** A game has been written, or deleted. Is that news, what happens in the next seconds goes up along with it. */
export function onLocalSave(isNews = true): void {
  mark(isNews)
  if (!isNews || isUploadDue) return
  isUploadDue = true
  setTimeout(() => {
    isUploadDue = false
    keepUp()
  }, settings._config.gap)
}
