import type { Backend } from './backend'
import type { Rgba } from './colors'
import { type Course, coursesOf } from './curves'
import { type Box, grown, isEmpty, overlap, stretchesOf } from './geometry'
import type { Blend } from './quads'
import type { State } from './recorder'
import { discStamp, lineStamp } from './stamps'

/** A straight stretch of a line, in pixels of the canvas: its ends, and the direction from one to the other. */
interface Stretch {
  readonly x0: number
  readonly y0: number
  readonly x1: number
  readonly y1: number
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
function widthOf({ dash, lineWidth, transform }: State): number {
  const [most, least] = stretchesOf(transform)
  const isEven = most - least <= 0.12 * most
  return isEven && !dash.length ? Math.max(0, (lineWidth * (most + least)) / 2) : 0
}

/**
 * Strokes a path whose lines bend gently or not at all. False, and nothing drawn, for any other, and for one whose lines
 * would show a second coat where they cross.
 */
export function strokeLines(to: Backend, color: Rgba): boolean {
  const { path, state, stats } = to
  const width = widthOf(state)
  const courses = width > 0 && coursesOf(path)
  if (!courses) return false
  const lines: Line[] = []
  for (const course of courses) {
    const line = lineAlong(course, width, state.lineCap)
    if (!line) return false
    if (line.stretches.length) lines.push(line)
  }
  const covers = state.mode === 'source-over' && state.alpha === 1 && color[3] === 255
  if (!covers && !neverCross(lines, width)) return false
  // A line thinner than a pixel would slip between the pixels: instead, it is as much fainter.
  const pen = { width: Math.max(1, width), color, opacity: state.alpha * Math.min(1, width) }
  for (const line of lines) emitLine(to, line, pen)
  stats.prims += lines.length
  return true
}

/** Null when the line has a sharp corner, or is nothing but its caps. */
function lineAlong(course: Course, width: number, cap: CanvasLineCap): Line | null {
  const stretches: Stretch[] = []
  let [x0 = 0, y0 = 0] = course
  for (let i = 2; i < course.length; i += 2) {
    const x1 = course[i] ?? 0
    const y1 = course[i + 1] ?? 0
    const length = Math.hypot(x1 - x0, y1 - y0)
    if (length < SHORTEST) continue
    const stretch = { x0, y0, x1, y1, length, dx: (x1 - x0) / length, dy: (y1 - y0) / length }
    const last = stretches.at(-1)
    if (last && !isGentle(last, stretch, width)) return null
    stretches.push(stretch)
    x0 = x1
    y0 = y1
  }
  const first = stretches[0]
  const last = stretches.at(-1)
  if (!first || !last) return course.length > 2 && cap !== 'butt' ? null : { stretches, isClosed: false }
  const isClosed = stretches.length > 2 && Math.hypot(last.x1 - first.x0, last.y1 - first.y0) < SHORTEST
  // Square ends stick out where they meet.
  return isClosed && (cap === 'square' || !isGentle(last, first, width)) ? null : { stretches, isClosed }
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
  const x = last.x1 - first.x0
  const y = last.y1 - first.y0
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
  const { x0 = 0, y0 = 0 } = stretches[0] ?? {}
  let [left, top, right, bottom] = [x0, y0, x0, y0]
  for (const { x1, y1 } of stretches) {
    left = Math.min(left, x1)
    top = Math.min(top, y1)
    right = Math.max(right, x1)
    bottom = Math.max(bottom, y1)
  }
  return { left, top, right, bottom }
}

/** Draws a line with soft edges. Its stretches share their corners, so that nothing is drawn twice. */
function emitLine(to: Backend, { stretches, isClosed }: Line, pen: Pen): void {
  const { quads, state, textures } = to
  const { part, reach, size } = lineStamp(pen.width)
  const side = (reach * pen.width) / size
  const middle = (part[1] + part[3]) / 2
  const cap = state.lineCap === 'square' ? pen.width / 2 : 0
  stretches.forEach((now, i) => {
    const before = stretches[i - 1] ?? (isClosed ? stretches.at(-1) : undefined)
    const after = stretches[i + 1] ?? (isClosed ? stretches[0] : undefined)
    const { dx, dy } = now
    const { dx: fromX, dy: fromY } = before ?? now
    const { dx: toX, dy: toY } = after ?? now
    // The sharper the bend, the farther from it the sides of the line meet.
    const a = side / (1 + fromX * dx + fromY * dy)
    const b = side / (1 + toX * dx + toY * dy)
    const ax = -a * (fromY + dy)
    const ay = a * (fromX + dx)
    const bx = -b * (toY + dy)
    const by = b * (toX + dx)
    const back = before ? 0 : cap
    const on = after ? 0 : cap
    const x0 = now.x0 - back * dx
    const y0 = now.y0 - back * dy
    const x1 = now.x1 + on * dx
    const y1 = now.y1 + on * dy
    quads.begin(textures.white, state.mode as Blend)
    quads.corners(x0 - ax, y0 - ay, x0 + ax, y0 + ay, x1 + bx, y1 + by, x1 - bx, y1 - by)
    quads.part(part[0], middle, part[2], middle)
    quads.color(pen.color, pen.opacity)
    if (state.lineCap !== 'round') return
    if (!before) emitCap(to, x0, y0, -dx, -dy, pen)
    if (!after) emitCap(to, x1, y1, dx, dy, pen)
  })
}

/** Draws half a disc where a line ends, in the direction in which it would go on. */
function emitCap({ quads, state, textures }: Backend, x: number, y: number, dx: number, dy: number, pen: Pen): void {
  const { part, reach, size } = discStamp(pen.width)
  const [u0, v0, u1, v1] = part
  const r = (reach * pen.width) / size
  const [ox, oy, sx, sy] = [r * dx, r * dy, -r * dy, r * dx]
  quads.begin(textures.white, state.mode as Blend)
  quads.corners(x - sx, y - sy, x + sx, y + sy, x + sx + ox, y + sy + oy, x - sx + ox, y - sy + oy)
  quads.part(u0, (v0 + v1) / 2, u1, v1)
  quads.color(pen.color, pen.opacity)
}
