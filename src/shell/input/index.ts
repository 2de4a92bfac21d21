import { $ } from '../../core'
import { display } from '../display'
import { bindJoystick } from './joystick'
import { bindKeys } from './keys'

export { bindToolboxKey, readKeys } from './keys'

export function bindInput(): void {
  bindKeys()
  if (!display.canvas) return
  const isDragging = bindJoystick(display.canvas)
  // They lie where a left thumb rests.
  const messages = $('#sys-msg-box')
  if (messages) passTouches(messages, display.canvas, isDragging)
}

/** Lets a drag that begins on one element go on as if it had begun on another. Such a drag is no tap, however short. */
function passTouches(from: HTMLElement, to: HTMLElement, isDragging: () => boolean): void {
  for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const) {
    const pass = (event: TouchEvent) => {
      to.dispatchEvent(Object.assign(new Event(type), { changedTouches: event.changedTouches }))
      // After a short drag some browsers click, which would count as a tap.
      if (type === 'touchend' && from._ytTapHandled && event.cancelable) event.preventDefault()
      from._ytTapHandled = isDragging()
    }
    from.addEventListener(type, pass, { passive: type !== 'touchend' })
  }
}
