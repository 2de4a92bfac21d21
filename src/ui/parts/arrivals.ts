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

/** Milliseconds of a frame after which the next picture waits for the next frame. */
const SHARE = 3

/** What is still to be painted of all that is in view. */
const due: (() => void)[] = []

/** Paints a picture once its element has come into view, beside the frames of the game. The texts around it stand by then. */
export function paintOnArrival(node: Element, paint: () => void): void {
  onArrival(node, () => {
    // It may have gone again before its turn.
    const turn = () => (node.isConnected ? paint() : paintOnArrival(node, paint))
    if (due.push(turn) === 1) requestAnimationFrame(paintSome)
  })
}

function paintSome(): void {
  const end = now() + SHARE
  try {
    do due.shift()?.()
    while (due.length > 0 && now() < end)
  } finally {
    if (due.length > 0) requestAnimationFrame(paintSome)
  }
}
