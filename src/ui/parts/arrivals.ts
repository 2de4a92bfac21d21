const actions = new WeakMap<Element, () => void>()

const view = new IntersectionObserver((changes) => {
  for (const { target, isIntersecting } of changes) {
    if (!isIntersecting) continue
    view.unobserve(target)
    actions.get(target)?.()
  }
})

/** Calls the action once, when the element comes into view. */
export function onArrival(node: Element, action: () => void): void {
  actions.set(node, action)
  view.observe(node)
}
