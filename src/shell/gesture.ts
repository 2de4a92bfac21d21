/** Calls `fn` at the next touch, click or key anywhere, once. The returned function takes that back. */
export function onNextGesture(fn: () => void): () => void {
  const kinds = ['touchstart', 'mousedown', 'keydown']
  const cancel = () => {
    for (const kind of kinds) window.removeEventListener(kind, answer)
  }
  const answer = () => {
    cancel()
    fn()
  }
  for (const kind of kinds) window.addEventListener(kind, answer, { passive: true })
  return cancel
}
