import { soon } from './arrivals'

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

/** How many things of a list are there at once, more than a phone shows. */
const AT_ONCE = 30

/** How many lie within a phone's screen, unless they are small. */
const IN_VIEW = 8

/** What is still to come into each list that grows. */
const growing = new WeakMap<Element, (() => HTMLElement)[]>()

/**
 * Fills a list, in place of what it showed. It may hold hundreds of things: what is in view stands there at once, and the
 * rest follows in the next frames. A list that is shown anew has as many at once as it had, `known`, and so can stay where
 * a finger has moved it.
 */
export function fill(
  list: HTMLElement,
  things: (() => HTMLElement)[],
  known = list.childElementCount,
  inView = IN_VIEW,
): void {
  const rest = [...things]
  const first = rest.splice(0, Math.max(AT_ONCE, known)).map((build) => build())
  if (known === 0) layOutLater(first, inView)
  list.replaceChildren(...first)
  growing.set(list, rest)
  const grow = () => {
    const next = rest[0]
    // A list that has been left or filled anew meanwhile needs no more of them.
    if (!next || !list.isConnected || growing.get(list) !== rest) return
    rest.shift()
    list.append(next())
    soon(grow)
  }
  if (rest.length > 0) soon(grow)
}

/** Leaves out of the first picture what no phone shows in it, so that it comes sooner. Until then everything is there. */
export function layOutLater(all: HTMLElement[], inView = IN_VIEW): void {
  const leaveOut = (isLeftOut: boolean) => {
    for (const node of all.slice(inView)) node.classList.toggle('below', isLeftOut)
  }
  requestAnimationFrame(() => {
    leaveOut(true)
    requestAnimationFrame(() => leaveOut(false))
  })
}

/**
 * Shows a page as it is now. Its lists stay where a finger has moved them: whoever works low in one goes on there. One that
 * wasn't there, or has just made room for the chosen thing, shows what is chosen in it.
 */
export function showAgain(page: Element, show: () => void): void {
  const lists = () => [...page.querySelectorAll('.scroll, .strip')]
  // First of all: the new lists take over elements of the old ones, which would lose their places with them.
  const places = new Map(
    // Known by their looks, since one that has run empty is gone.
    lists().map((list) => [list.className, { left: list.scrollLeft, top: list.scrollTop, height: list.clientHeight }]),
  )
  show()
  for (const list of lists()) {
    const place = places.get(list.className)
    if (place) list.scrollTo(place)
    if (!place || place.height !== list.clientHeight)
      list.querySelector(':scope > .on')?.scrollIntoView({ block: 'nearest', inline: 'nearest' })
  }
}
