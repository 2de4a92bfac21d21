import { now } from './device'

declare global {
  interface Element {
    /** True while the element's owner suspends its taps, for example during a long press. */
    _ytTapHandled?: boolean
  }
  interface Event {
    /** Set on a click that a tap has handled, so that enclosing elements leave it alone. */
    _ytTapHandled?: boolean
  }
}

/** A finger that travels further scrolls. */
const SCROLL = 20
/** A finger that drifts further when the browser takes the touch over was starting to scroll. */
const DRIFT = 3

/** A list that has moved so few milliseconds ago may still roll. */
const ROLL = 200
/** It surely does after so many steps on end, the last one so few milliseconds ago. The game itself moves it in one or two. */
const STEPS = 5
const PAUSE = 100

/** The tap that was answered last. */
let latest: Event | undefined

/** The list that has moved last, when, and in how many steps on end. */
let rolling = { list: document as Node, at: Number.NEGATIVE_INFINITY, steps: 0 }
addEventListener(
  'scroll',
  ({ target }) => {
    const at = now()
    const goesOn = target === rolling.list && at - rolling.at < PAUSE
    rolling = { list: target as Node, at, steps: goesOn ? rolling.steps + 1 : 1 }
  },
  { capture: true, passive: true },
)

/**
 * Calls the handler once for each tap or click on the element. A touch is answered when it ends, without the wait for
 * the browser's own click. With nested elements a touch calls every handler on its way up, innermost first; a click
 * calls the innermost only.
 */
export function tap(node: HTMLElement | null | undefined, handler: (event: TouchEvent | MouseEvent) => void): void {
  if (!node) return
  let tracking = false
  let startX = 0
  let startY = 0
  let moved = false
  let stops = false
  let micro = false
  let before: Event | undefined
  let wasShown = false

  const answer = (event: TouchEvent | MouseEvent) => {
    latest = event
    handler(event)
  }
  // Of two fingers on one card, the first may have sold what the second would use.
  const isLate = (event: TouchEvent) => latest !== before && latest !== event && wasShown && !node.isConnected

  node.addEventListener(
    'touchstart',
    (event) => {
      const touch = event.changedTouches[0]
      const still = event.timeStamp - rolling.at
      // A finger that only stops a rolling list doesn't tap. The browser knows: of any other touch it makes a click.
      moved = still < ROLL && rolling.list.contains(event.target as Node)
      // But it makes one, too, where the roll has become slow.
      stops = moved && still < PAUSE && rolling.steps > STEPS
      micro = false
      tracking = true
      before = latest
      wasShown = node.isConnected
      startX = touch?.clientX ?? 0
      startY = touch?.clientY ?? 0
    },
    { passive: true },
  )

  node.addEventListener(
    'touchmove',
    (event) => {
      const touch = event.changedTouches[0]
      if (!tracking || !touch) return
      const travelled = Math.max(Math.abs(touch.clientX - startX), Math.abs(touch.clientY - startY))
      if (travelled > SCROLL) moved = true
      else if (travelled > DRIFT) micro = true
    },
    { passive: true },
  )

  node.addEventListener(
    'touchend',
    (event) => {
      tracking = false
      if (stops && event.cancelable) event.preventDefault()
      if (moved || node._ytTapHandled === true || isLate(event)) return
      event.preventDefault()
      answer(event)
    },
    { passive: false },
  )

  // Inside a scrolling list the browser may take over a touch that never really moved: that was a tap.
  node.addEventListener('touchcancel', (event) => {
    tracking = false
    if (moved || micro || node._ytTapHandled === true || isLate(event)) return
    answer(event)
  })

  node.addEventListener('click', (event) => {
    if (event._ytTapHandled || node._ytTapHandled === true) return
    event._ytTapHandled = true
    answer(event)
  })
}
