import { $ } from '../../core'
import { display } from '../display'
import type { Joystick } from './joystick'
import { bindKeys } from './keys'
import { listenToPresses } from './presses'

export { bindToolboxKey, readKeys } from './keys'

export function bindInput(): void {
  bindKeys()
  bindCanvas()
  // They lie where a left thumb rests.
  const messages = $('#sys-msg-box')
  if (messages) passTouches(messages)
}

let stick: Joystick | undefined

/** Listens to the game's canvas, and to each one that takes its place. */
export function bindCanvas(): void {
  if (display.canvas) stick = listenToPresses(display.canvas)
}

/** Lets a drag that begins on an element go on as if it had begun on the canvas. Such a drag is no tap, however short. */
function passTouches(from: HTMLElement): void {
  for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel'] as const) {
    const isEnd = type === 'touchend' || type === 'touchcancel'
    const pass = (event: TouchEvent) => {
      // A tap is the element's own, whether that answers it or not.
      if (isEnd && !stick?.isDragging) stick?.release()
      display.canvas?.dispatchEvent(Object.assign(new Event(type), { changedTouches: event.changedTouches }))
      // After a short drag some browsers click, which would count as a tap.
      if (type === 'touchend' && from._ytTapHandled && event.cancelable) event.preventDefault()
      from._ytTapHandled = stick?.isDragging
    }
    from.addEventListener(type, pass, { passive: type !== 'touchend' })
  }
}
