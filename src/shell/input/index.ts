import { $ } from '../../core'
import { display } from '../display'
import { bindJoystick } from './joystick'
import { bindKeys } from './keys'

export { bindToolboxKey, readKeys } from './keys'

export function bindInput(): void {
  bindKeys()
  if (!display.canvas) return
  bindJoystick(display.canvas)
  // They lie where a left thumb rests.
  const messages = $('#sys-msg-box')
  if (messages) passTouches(messages, display.canvas)
}

/** Lets a drag that begins on one element go on as if it had begun on another. */
function passTouches(from: HTMLElement, to: HTMLElement): void {
  for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const) {
    const pass = ({ changedTouches }: TouchEvent) =>
      to.dispatchEvent(Object.assign(new Event(type), { changedTouches }))
    from.addEventListener(type, pass, { passive: true })
  }
}
