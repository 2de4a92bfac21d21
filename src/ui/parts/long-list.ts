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

/** Milliseconds in which a finger that taps twice would hit what has come under it. */
const HASTE = 350

/** Lets nobody press the rows of a list that have just moved. It can be scrolled. */
export function settle(list: HTMLElement): void {
  list.classList.add('settling')
  setTimeout(() => list.classList.remove('settling'), HASTE)
}

/** How many cells of a grid are there at once, more than a phone shows, and how many each of the next frames adds. */
const STEP = 40

/** Fills a grid that may hold hundreds of things. What is in view stands there at once, the rest follows. */
export function fill(grid: HTMLElement, cells: (() => HTMLElement)[]): void {
  grid.append(...cells.splice(0, STEP).map((build) => build()))
  // A page that has been left meanwhile needs no more of it.
  if (cells.length > 0) requestAnimationFrame(() => grid.isConnected && fill(grid, cells))
}
