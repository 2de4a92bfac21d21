import { clamp } from '../../core'
import { button, h } from '../elements'

/** Something on a plan that can be tapped, and its place there in pixels. */
export interface Mark {
  kind: 'portal' | 'npc'
  name: string
  x: number
  y: number
  act(): void
}

type Box = readonly [left: number, top: number, right: number, bottom: number]

/** The height of a name, and the width of one of its characters. */
const [LINE, CHARACTER] = [16, 13]
/** From the middle of a dot to its name. */
const GAP = 7

/** Marks for a square plan. Where names would cover one another, some stand above their dot or beside it. */
export function marks(size: number, all: Mark[]): HTMLElement[] {
  const taken: Box[] = all.map(({ x, y }) => [x - 5, y - 5, x + 5, y + 5])
  return all.map((mark) => {
    const covered = (place: Box) => taken.reduce((sum, other) => sum + common(place, other), 0)
    const place = namePlaces(mark, size).reduce((best, next) => (covered(next) < covered(best) ? next : best))
    taken.push(place)
    return element(mark, place, roomAround(mark, all))
  })
}

function element({ kind, name, x, y, act }: Mark, [left, top, right]: Box, room: number): HTMLElement {
  const label = h('span', { class: 'map-name', text: name })
  // The panel closes with a sound of its own.
  const dot = button(`map-mark ${kind}`, [label], act, '')
  const [x0, y0] = [x - room / 2, y - room / 2]
  Object.assign(dot.style, { left: `${x0}px`, top: `${y0}px`, width: `${room}px`, height: `${room}px` })
  Object.assign(label.style, { left: `${left - x0}px`, top: `${top - y0}px`, width: `${right - left}px` })
  return dot
}

/** How wide a mark can be to the finger without covering its neighbours. */
function roomAround(mark: Mark, all: Mark[]): number {
  const distances = all.map((other) => (other === mark ? 44 : Math.hypot(other.x - mark.x, other.y - mark.y)))
  return clamp(Math.min(...distances), 12, 44)
}

/** Where a name can stand on the plan, the best place first. */
function namePlaces({ name, x, y }: Mark, size: number): [Box, ...Box[]] {
  const width = CHARACTER * name.length + 4
  const at = (left: number, top: number): Box => {
    const [x0, y0] = [clamp(left, 0, size - width), clamp(top, 0, size - LINE)]
    return [x0, y0, x0 + width, y0 + LINE]
  }
  return [
    at(x - width / 2, y + GAP),
    at(x - width / 2, y - GAP - LINE),
    at(x + GAP, y - LINE / 2),
    at(x - GAP - width, y - LINE / 2),
  ]
}

/** The area that two boxes share. */
function common(a: Box, b: Box): number {
  const width = Math.min(a[2], b[2]) - Math.max(a[0], b[0])
  const height = Math.min(a[3], b[3]) - Math.max(a[1], b[1])
  return Math.max(0, width) * Math.max(0, height)
}
