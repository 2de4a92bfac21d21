import type { Backend } from './backend'
import type { Rgba } from './colors'
import { type Course, coursesOf } from './curves'
import type { Blend } from './quads'
import { lineStamp } from './stamps'

type Place = readonly [x: number, y: number]

/** Points closer to one another count as one, in pixels. */
const CLOSE = 0.25
/** Every corner is compared with all others. */
const MOST_CORNERS = 64

/** A corner of an area, half a pixel further in and half a pixel further out: between them the area fades. */
interface Corner {
  readonly inner: Place
  readonly outer: Place
}

/** Fills an area within a single line. False, and nothing drawn, when the line crosses itself or the area is too thin. */
export function fillPolygon({ path, quads, state, stats, textures }: Backend, color: Rgba): boolean {
  const courses = coursesOf(path)?.filter((course) => course.length > 2)
  const points = courses?.length === 1 ? clockwise(apart(placesOn(courses[0] ?? []))) : []
  if (points.length < 3 || points.length > MOST_CORNERS || isCrossed(points)) return false
  const corners = points.map((at, i) => cornerAt(at, neighbour(points, i, -1), neighbour(points, i, 1)))
  const triangles = cut(corners.map(({ inner }) => inner))
  if (!triangles) return false

  const mode = state.mode as Blend
  for (const [a, b, c] of triangles) {
    quads.begin(textures.white, mode)
    quads.corners(...a, ...b, ...c, ...c)
    quads.part(0, 0, 0, 0)
    quads.color(color, state.alpha)
  }
  for (const [i, { inner, outer }] of corners.entries()) {
    const next = neighbour(corners, i, 1)
    quads.begin(textures.white, mode)
    quads.corners(...inner, ...outer, ...next.outer, ...next.inner)
    quads.part(RIM.from, RIM.v, RIM.to, RIM.v)
    quads.color(color, state.alpha)
  }
  stats.prims++
  return true
}

/** The last pixel of a broad line and the first one beside it. */
const RIM = rimOf(lineStamp(32))

function rimOf({ part: [u0, v0, u1, v1], reach, size }: ReturnType<typeof lineStamp>) {
  const pixel = (u1 - u0) / (2 * reach)
  const edge = reach + size / 2
  return { from: u0 + (edge - 0.5) * pixel, to: u0 + (edge + 0.5) * pixel, v: (v0 + v1) / 2 }
}

function neighbour<Item>(all: readonly Item[], i: number, step: number): Item {
  return all[(i + step + all.length) % all.length] as Item
}

const placesOn = (course: Course): Place[] =>
  course.flatMap((x, i) => (i % 2 ? [] : [[x, course[i + 1] ?? 0] as const]))

/** Without points that repeat the one before. */
function apart(points: readonly Place[]): Place[] {
  return points.filter(([x, y], i) => {
    const [px, py] = neighbour(points, i, -1)
    return Math.hypot(x - px, y - py) >= CLOSE
  })
}

/** Twice the area of a triangle; negative when its corners run the other way around. */
const turn = ([ax, ay]: Place, [bx, by]: Place, [cx, cy]: Place) => (bx - ax) * (cy - ay) - (by - ay) * (cx - ax)

function clockwise(points: Place[]): Place[] {
  const [start] = points
  const area = start ? points.reduce((sum, at, i) => sum + turn(start, at, neighbour(points, i, 1)), 0) : 0
  return area < 0 ? points.reverse() : points
}

function isCrossed(points: readonly Place[]): boolean {
  return points.some((a, i) => {
    const b = neighbour(points, i, 1)
    for (let j = i + 2; j < points.length; j++) {
      const [c, d] = [points[j] as Place, neighbour(points, j, 1)]
      if (d !== a && turn(a, b, c) > 0 !== turn(a, b, d) > 0 && turn(c, d, a) > 0 !== turn(c, d, b) > 0) return true
    }
    return false
  })
}

function cornerAt(at: Place, before: Place, after: Place): Corner {
  const [ax, ay] = outwards(before, at)
  const [bx, by] = outwards(at, after)
  // The sharper a corner, the farther its ends lie apart; those of a needle's tip would lie too far.
  const half = 0.5 / Math.max(0.2, 1 + ax * bx + ay * by)
  const [x, y] = [(ax + bx) * half, (ay + by) * half]
  return { inner: [at[0] - x, at[1] - y], outer: [at[0] + x, at[1] + y] }
}

/** Away from the area, one pixel long. */
function outwards([x0, y0]: Place, [x1, y1]: Place): Place {
  const length = Math.hypot(x1 - x0, y1 - y0)
  return [(y1 - y0) / length, (x0 - x1) / length]
}

type Triangle = readonly [Place, Place, Place]

/** Cuts off one corner after the other. Null when none can be cut off: then half a pixel was more than the area has. */
function cut(points: readonly Place[]): Triangle[] | null {
  const rest = [...points]
  const triangles: Triangle[] = []
  while (rest.length > 2) {
    const i = rest.findIndex((_, at) => isEar(rest, at))
    if (i < 0) return null
    triangles.push(triangleAt(rest, i))
    rest.splice(i, 1)
  }
  return triangles
}

const triangleAt = (points: readonly Place[], i: number): Triangle => [
  neighbour(points, i, -1),
  neighbour(points, i, 0),
  neighbour(points, i, 1),
]

/** Whether a corner points outwards, and no other one lies within its triangle. */
function isEar(points: readonly Place[], i: number): boolean {
  const [a, b, c] = triangleAt(points, i)
  if (turn(a, b, c) < 0) return false
  return !points.some((at) => {
    if (at === a || at === b || at === c) return false
    return turn(a, b, at) > 0 && turn(b, c, at) > 0 && turn(c, a, at) > 0
  })
}
