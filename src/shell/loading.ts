import { $ } from '../core'
import { onNextGesture } from './gesture'

/** How long the health advisory shows, in milliseconds, and when its tip invites to go on. */
const NOTICE_MIN_MS = 3000
const NOTICE_SKIP_MS = 800

/** Keeps the loading screen over the title until the first tap or key, or until the advisory has had its time. */
export function openLoadingGate(): void {
  const layer = $('#loading')
  if (!layer) return

  const invitation = setTimeout(() => {
    layer.classList.add('ready')
    const tip = $('.ld-tip', layer)
    if (tip) tip.textContent = '点击继续'
  }, NOTICE_SKIP_MS)

  const enterTitle = () => {
    clearTimeout(invitation)
    clearTimeout(timeout)
    cancelGesture()
    layer.classList.add('hide')
    setTimeout(() => layer.remove(), 600)
  }
  // The touch that closes the screen must not press the button that lies beneath.
  layer.addEventListener('touchend', (event) => event.preventDefault(), { passive: false })
  const timeout = setTimeout(enterTitle, NOTICE_MIN_MS)
  const cancelGesture = onNextGesture(enterTitle)
}
