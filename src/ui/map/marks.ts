import { clamp, lerp } from '../../core'
import { button, h } from '../parts/elements'

/** A place on a plan, in pixels. */
interface Point {
  x: number
  y: number
}

/** Something on a plan that can be tapped. */
export interface Mark extends Point {
  kind: 'portal' | 'npc'
  name: string
  act(): void
}

type Box = readonly [left: number, top: number, right: number, bottom: number]

/** How far from the middle of a dot names stay. */
const GAP = 7

/** How often every name looks for a better place, once the others have theirs. */
const ROUNDS = 3

/**
 * Puts marks on a square plan, which has to be on the page: their names are as large as the style sheet wants them.
 * Where these would cover one another or the hero, some stand above their dot or beside it.
 */
export function putMarks(plan: HTMLElement, size: number, all: Mark[], hero: Point): void {
  const labels = all.map((mark) => {
    const label = h('span', { class: 'map-name', text: mark.name })
    plan.append(element(mark, label, roomAround(mark, all, size)))
    return { x: mark.x, y: mark.y, label }
  })
  const names = labels.map((one) => ({ ...one, width: one.label.offsetWidth, height: one.label.offsetHeight }))

  const dots = [...all, hero].map(({ x, y }): Box => [x - GAP, y - GAP, x + GAP, y + GAP])
  const taken = new Map<Name, Box>()
  for (const name of Array.from({ length: ROUNDS }, () => names).flat()) {
    taken.delete(name)
    const others = [...dots, ...taken.values()]
    const place = leastCovered(namePlaces(name, size), others)
    taken.set(name, place)
    name.label.style.transform = `translate(${place[0] - name.x}px, ${place[1] - name.y}px)`
  }
}

function element({ kind, x, y, act }: Mark, label: HTMLElement, room: number): HTMLElement {
  // The panel closes with a sound of its own.
  const dot = button(`map-mark ${kind}`, [label], act, '')
  dot.style.cssText = `left: ${x}px; top: ${y}px; --room: ${room}px`
  return dot
}

/** How wide a mark can be to the finger without covering its neighbours. */
function roomAround(mark: Mark, all: Mark[], size: number): number {
  const distances = all.map((other) => (other === mark ? size : Math.hypot(other.x - mark.x, other.y - mark.y)))
  return Math.min(...distances)
}

/** Belongs to the dot at that point. */
interface Name extends Point {
  width: number
  height: number
}

/** A name can slide along its dot, above or below it. Eighths of the way, the middle first. */
const SLIDES = [4, 3, 5, 2, 6, 1, 7, 0, 8]

/** Where a name can stand on the plan, the best place first. */
function namePlaces({ x, y, width, height }: Name, size: number): [Box, ...Box[]] {
  const at = (left: number, top: number): Box => {
    const [x0, y0] = [clamp(left, 0, size - width), clamp(top, 0, size - height)]
    return [x0, y0, x0 + width, y0 + height]
  }
  const [left, right] = [x - GAP - width, x + GAP]
  const [above, below] = [y - GAP - height, y + GAP]
  return [
    at(x - width / 2, below),
    at(x - width / 2, above),
    at(right, y - height / 2),
    at(left, y - height / 2),
    ...SLIDES.map((part) => lerp(left, right, part / 8)).flatMap((start) => [at(start, below), at(start, above)]),
  ]
}

/** The first place that nothing covers, else the one of which most stays free. */
function leastCovered(places: [Box, ...Box[]], others: Box[]): Box {
  let [best] = places
  let least = Number.POSITIVE_INFINITY
  for (const place of places) {
    const covered = others.reduce((sum, other) => sum + common(place, other), 0)
    if (covered < least) [best, least] = [place, covered]
    if (least === 0) break
  }
  return best
}

/** The area that two boxes share. */
function common(a: Box, b: Box): number {
  const width = Math.min(a[2], b[2]) - Math.max(a[0], b[0])
  const height = Math.min(a[3], b[3]) - Math.max(a[1], b[1])
  return Math.max(0, width) * Math.max(0, height)
}
