import type { Backend } from './backend'
import type { Rgba } from './colors'
import { type Place, pointsOf } from './curves'
import { type Box, grown, isEmpty, overlap } from './geometry'
import type { Blend } from './quads'
import type { State } from './recorder'
import { discStamp, lineStamp } from './stamps'

/** A straight stretch of a line, in pixels of the canvas: its ends, and the direction from one to the other. */
interface Stretch {
  readonly from: Place
  readonly to: Place
  readonly length: number
  readonly dx: number
  readonly dy: number
}

interface Line {
  /** One at least. */
  readonly stretches: readonly Stretch[]
  /** It ends where it began. */
  readonly isClosed: boolean
}

/** What every part of a line is drawn with. */
interface Pen {
  readonly width: number
  readonly color: Rgba
  readonly opacity: number
}

/** Shorter stretches show nothing, but for their caps. */
const SHORTEST = 0.25

/** The width of the state's pen in pixels; 0 for dashes, and where the transform makes lines of some directions thinner. */
function widthOf({ dash, lineWidth, transform: { a, b, c, d } }: State): number {
  const [x, y] = [Math.hypot(a, b), Math.hypot(c, d)]
  const isEven = Math.abs(x - y) <= 0.12 * Math.max(x, y)
  return isEven && !dash.length ? Math.max(0, (lineWidth * (x + y)) / 2) : 0
}

/**
 * Strokes a path whose lines bend gently or not at all. False, and nothing drawn, for any other, and for one whose lines
 * would show a second coat where they cross.
 */
export function strokeLines(to: Backend, color: Rgba, covers: boolean): boolean {
  const { path, state, stats } = to
  const width = widthOf(state)
  const places = width > 0 && pointsOf(path)
  if (!places) return false
  const lines: Line[] = []
  for (const points of places) {
    const line = lineThrough(points, width, state.lineCap)
    if (!line) return false
    if (line.stretches.length) lines.push(line)
  }
  if (!covers && !neverCross(lines, width)) return false
  // A line thinner than a pixel would slip between the pixels: instead, it is as much fainter.
  const pen = { width: Math.max(1, width), color, opacity: state.alpha * Math.min(1, width) }
  for (const line of lines) emitLine(to, line, pen)
  stats.prims += lines.length
  return true
}

/** Null when the line has a sharp corner, or is nothing but its caps. */
function lineThrough(points: readonly Place[], width: number, cap: CanvasLineCap): Line | null {
  const stretches: Stretch[] = []
  let from = points[0]
  for (const to of points.slice(1)) {
    if (!from) break
    const [x, y] = [to[0] - from[0], to[1] - from[1]]
    const length = Math.hypot(x, y)
    if (length < SHORTEST) continue
    const stretch = { from, to, length, dx: x / length, dy: y / length }
    const last = stretches.at(-1)
    if (last && !isGentle(last, stretch, width)) return null
    stretches.push(stretch)
    from = to
  }
  const [first, last] = [stretches[0], stretches.at(-1)]
  if (!first || !last) return points.length > 1 && cap !== 'butt' ? null : { stretches, isClosed: false }
  const isClosed = stretches.length > 2 && Math.hypot(last.to[0] - first.from[0], last.to[1] - first.from[1]) < SHORTEST
  return isClosed && !isGentle(last, first, width) ? null : { stretches, isClosed }
}

/** Whether all kinds of joins look alike at a bend, and both stretches are longer than what they share there. */
function isGentle(one: Stretch, other: Stretch, width: number): boolean {
  const cos = one.dx * other.dx + one.dy * other.dy
  const shared = (width / 2) * Math.sqrt((1 - cos) / (1 + cos))
  return cos > 0.7 && 2 * shared < Math.min(one.length, other.length)
}

/** Whether no line can touch itself or another one. */
function neverCross(lines: readonly Line[], width: number): boolean {
  if (!lines.every(isSimple)) return false
  if (lines.length < 2) return true
  const boxes = lines.map((line) => grown(boxAround(line), width / 2 + 1))
  return boxes.every((box, i) => boxes.every((other, j) => j <= i || isEmpty(overlap(box, other))))
}

/** It always comes closer to its end, or bends to one side only, and no further than once around. */
function isSimple({ stretches }: Line): boolean {
  const [first, last] = [stretches[0], stretches.at(-1)]
  if (!first || !last) return true
  const [x, y] = [last.to[0] - first.from[0], last.to[1] - first.from[1]]
  if (stretches.every(({ dx, dy }) => dx * x + dy * y > 0)) return true
  let [left, right] = [0, 0]
  let before = first
  for (const now of stretches) {
    // A gentle bend is about as large as its sine.
    const bend = before.dx * now.dy - before.dy * now.dx
    if (bend > 0) right += bend
    else left -= bend
    before = now
  }
  return Math.min(left, right) < 0.01 && Math.max(left, right) <= 2 * Math.PI
}

function boxAround({ stretches }: Line): Box {
  const [x, y] = stretches[0]?.from ?? [0, 0]
  let [left, top, right, bottom] = [x, y, x, y]
  for (const { to } of stretches) {
    left = Math.min(left, to[0])
    top = Math.min(top, to[1])
    right = Math.max(right, to[0])
    bottom = Math.max(bottom, to[1])
  }
  return { left, top, right, bottom }
}

/** Draws a line with soft edges. Its stretches share their corners, so that nothing is drawn twice. */
function emitLine(to: Backend, { stretches, isClosed }: Line, pen: Pen): void {
  const { quads, state, textures } = to
  const { part, reach, size } = lineStamp(pen.width)
  const [u0, v0, u1, v1] = part
  const side = (reach * pen.width) / size
  const ends = isClosed ? stretches : []
  const cap = state.lineCap === 'square' ? pen.width / 2 : 0
  for (const [i, now] of stretches.entries()) {
    const before = stretches[i - 1] ?? ends.at(-1)
    const after = stretches[i + 1] ?? ends[0]
    const [ax, ay] = acrossJoin(before ?? now, now, side)
    const [bx, by] = acrossJoin(now, after ?? now, side)
    const back = before ? 0 : cap
    const on = after ? 0 : cap
    const x0 = now.from[0] - back * now.dx
    const y0 = now.from[1] - back * now.dy
    const x1 = now.to[0] + on * now.dx
    const y1 = now.to[1] + on * now.dy
    quads.begin(textures.white, state.mode as Blend)
    quads.corners(x0 - ax, y0 - ay, x0 + ax, y0 + ay, x1 + bx, y1 + by, x1 - bx, y1 - by)
    quads.part(u0, (v0 + v1) / 2, u1, (v0 + v1) / 2)
    quads.color(pen.color, pen.opacity)
    if (state.lineCap !== 'round') continue
    if (!before) emitCap(to, now.from, -now.dx, -now.dy, pen)
    if (!after) emitCap(to, now.to, now.dx, now.dy, pen)
  }
}

/** From a join of two stretches to the side of the line. */
function acrossJoin(one: Stretch, other: Stretch, side: number): [x: number, y: number] {
  const longer = side / (1 + one.dx * other.dx + one.dy * other.dy)
  return [-(one.dy + other.dy) * longer, (one.dx + other.dx) * longer]
}

/** Draws half a disc where a line ends, in the direction in which it would go on. */
function emitCap({ quads, state, textures }: Backend, [x, y]: Place, dx: number, dy: number, pen: Pen): void {
  const { part, reach, size } = discStamp(pen.width)
  const [u0, v0, u1, v1] = part
  const r = (reach * pen.width) / size
  const [ox, oy, sx, sy] = [r * dx, r * dy, -r * dy, r * dx]
  quads.begin(textures.white, state.mode as Blend)
  quads.corners(x - sx, y - sy, x + sx, y + sy, x + sx + ox, y + sy + oy, x - sx + ox, y - sy + oy)
  quads.part(u0, (v0 + v1) / 2, u1, v1)
  quads.color(pen.color, pen.opacity)
}
