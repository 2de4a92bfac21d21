import { engine, openOutput, resume, wake } from './engine'
import { pauseMusic, resumeMusic } from './sequencer'

/** Lets the game be heard from now on. Browsers allow it during a tap or a key press. */
export function unlock(): void {
  if (!openOutput()) return
  wake()
  engine.unlocked = true
}

/**
 * Follows the page and the device: a hidden page rests, and what a call or another app has silenced comes back with the
 * player.
 */
export function followDevice(): void {
  engine.stateChanged = () => {
    if (engine.output?.context.state === 'running') resumeMusic()
    else comeBack()
  }
  document.addEventListener('visibilitychange', () => (document.hidden ? pauseMusic() : comeBack()))
  window.addEventListener('pagehide', pauseMusic)
  window.addEventListener('pageshow', comeBack)
  // On the way down to what was tapped: buttons keep their taps to themselves.
  const options = { capture: true, passive: true }
  for (const kind of ['touchend', 'touchcancel', 'mouseup']) document.addEventListener(kind, wakeByTap, options)
}

function comeBack(): void {
  if (!engine.unlocked || document.hidden) return
  resume()
  resumeMusic()
}

function wakeByTap(): void {
  if (engine.unlocked && engine.output?.context.state !== 'running') wake()
}
