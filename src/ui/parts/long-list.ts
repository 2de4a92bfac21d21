/** The elements that a page shows for its things. */
export type Shown = WeakMap<object, { state: string; node: HTMLElement }>

/**
 * The element of one thing in a long list. It is built anew only once the thing has changed, and laid out only in view: a
 * bag holds hundreds of things, and each sale shows the whole list again.
 */
export function listed(shown: Shown, thing: object, build: () => HTMLElement): HTMLElement {
  const state = JSON.stringify(thing)
  const known = shown.get(thing)
  if (known?.state === state) return known.node
  const node = build()
  node.classList.add('listed')
  shown.set(thing, { state, node })
  return node
}
