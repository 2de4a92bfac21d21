import { now } from '../../core'
import { YT } from '../../namespace'

/** Milliseconds after which a press asks for more. */
const LONG = 500
/** When the last frame is older, the page is held up: events come late, and nobody knows how long a press took. */
const STALLED = 300

/** Calls the action when the element is held without a move. The end of a long press is no tap, whatever it brought. */
export function onHold(node: HTMLElement, action: () => void): void {
  let timer: ReturnType<typeof setTimeout> | undefined
  let hasMoved = false
  const start = () => {
    clearTimeout(timer)
    node._ytTapHandled = hasMoved = false
    timer = setTimeout(() => {
      const { frameTs } = YT.Game
      if (frameTs && now() - frameTs > STALLED) return
      node._ytTapHandled = true
      if (!hasMoved) action()
    }, LONG)
  }
  const end = (event: Event) => {
    clearTimeout(timer)
    if (!node._ytTapHandled) return
    // Otherwise the browser would click on whatever the action has opened there.
    event.preventDefault()
    setTimeout(() => {
      node._ytTapHandled = false
    })
  }
  const move = () => {
    hasMoved = true
  }
  for (const kind of ['touchstart', 'mousedown']) node.addEventListener(kind, start, { passive: true })
  node.addEventListener('touchmove', move, { passive: true })
  for (const kind of ['touchend', 'touchcancel', 'mouseup']) node.addEventListener(kind, end)
}
