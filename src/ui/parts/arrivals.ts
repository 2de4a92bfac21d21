import { now } from '../../core'

const actions = new WeakMap<Element, () => void>()

const view = new IntersectionObserver((changes) => {
  for (const { target, isIntersecting } of changes) {
    if (!isIntersecting) continue
    view.unobserve(target)
    actions.get(target)?.()
  }
})

/** Calls the action once, when the element comes into view. */
function onArrival(node: Element, action: () => void): void {
  actions.set(node, action)
  view.observe(node)
}

/** Milliseconds of a frame after which whatever is still due waits for the next frame. */
const SHARE = 3

/** What is still to be done, a bit in each frame. */
const due: (() => void)[] = []

/** Does something beside what the game does in one of the next frames. The one that shows a new page is spared. */
export function soon(act: () => void): void {
  if (due.push(act) === 1) requestAnimationFrame(() => requestAnimationFrame(doSome))
}

function doSome(): void {
  const end = now() + SHARE
  do {
    try {
      due[0]?.()
    } catch (error) {
      // A panel is of use without one of its pictures.
      console.error(error)
    }
    due.shift()
  } while (due.length > 0 && now() < end)
  if (due.length > 0) requestAnimationFrame(doSome)
}

/**
 * Paints a picture once its element has come into view. The texts around it stand by then. One that takes long is painted
 * in steps, which may come in different frames.
 */
export function paintOnArrival(node: Element, ...steps: (() => void)[]): void {
  const turn = () => {
    // It may have gone again before its turn.
    if (!node.isConnected) paintOnArrival(node, ...steps)
    else {
      steps.shift()?.()
      if (steps.length > 0) soon(turn)
    }
  }
  onArrival(node, () => soon(turn))
}
