import type { Backend } from './backend'
import type { Rgba } from './colors'
import { type Box, grown, isEmpty, overlap, union } from './geometry'
import type { Path } from './paths'
import type { Pen } from './pens'
import type { Blend } from './quads'
import { discStamp, lineStamp } from './stamps'

/** A straight stretch of a line, in pixels of the canvas: its ends, and the direction from one to the other. */
interface Stretch {
  readonly x0: number
  readonly y0: number
  readonly x1: number
  readonly y1: number
  readonly dx: number
  readonly dy: number
}

/** Each line has one stretch or more. */
type Line = readonly Stretch[]

/** The cosine of the sharpest bend at which a line's joins all look alike. */
const SHARPEST = 0.7

/** Shorter stretches show nothing, but for their caps. */
const SHORTEST = 0.25

/** The open lines that a path is made of; null when there is more to it, or a sharp bend. */
export function classifySegments(path: Path, cap: CanvasLineCap): Line[] | null {
  const lines: Line[] = []
  let line: Stretch[] = []
  let end: { x: number; y: number } | undefined
  for (const { name, args, at } of path) {
    if (name !== 'moveTo' && name !== 'lineTo') return null
    const [px = 0, py = 0] = args
    const [x, y] = [at.a * px + at.c * py + at.e, at.b * px + at.d * py + at.f]
    if (name === 'moveTo' || !end) {
      line = []
      end = { x, y }
      continue
    }
    const length = Math.hypot(x - end.x, y - end.y)
    if (length < SHORTEST && cap !== 'butt') return null
    if (length < SHORTEST) continue
    const stretch = { x0: end.x, y0: end.y, x1: x, y1: y, dx: (x - end.x) / length, dy: (y - end.y) / length }
    const last = line.at(-1)
    if (last && last.dx * stretch.dx + last.dy * stretch.dy < SHARPEST) return null
    if (!last) lines.push(line)
    line.push(stretch)
    end = { x, y }
  }
  return lines
}

/** Whether no line can touch itself or another one. */
export function neverCross(lines: readonly Line[], { width }: Pen): boolean {
  const boxes = lines.map((line) => grown(line.map(boxOfStretch).reduce(union), width))
  return (
    lines.every(alwaysAdvances) &&
    boxes.every((box, i) => boxes.every((other, j) => j <= i || isEmpty(overlap(box, other))))
  )
}

function boxOfStretch({ x0, y0, x1, y1 }: Stretch): Box {
  return { left: Math.min(x0, x1), top: Math.min(y0, y1), right: Math.max(x0, x1), bottom: Math.max(y0, y1) }
}

/** Every stretch brings it closer to its end. */
function alwaysAdvances(line: Line): boolean {
  const [first, last] = [line[0], line.at(-1)]
  if (!first || !last) return true
  const [x, y] = [last.x1 - first.x0, last.y1 - first.y0]
  return line.every(({ dx, dy }) => dx * x + dy * y > 0)
}

/** Draws lines with soft edges. Stretches of one line share their corners, so that nothing is drawn twice. */
export function emitSegments(to: Backend, lines: readonly Line[], { width, opacity }: Pen, color: Rgba): void {
  const { quads, state, textures, stats } = to
  const { part, reach, size } = lineStamp(width)
  const [u0, v0, u1, v1] = part
  const side = (reach * width) / size
  const begin = () => {
    quads.begin(textures.white, state.mode as Blend)
    quads.color(color, state.alpha * opacity)
  }
  const longer = state.lineCap === 'square' ? width / 2 : 0
  for (const line of lines) {
    stats.prims += line.length
    for (const [i, now] of line.entries()) {
      const [before, after] = [line[i - 1], line[i + 1]]
      const [ax, ay] = acrossJoin(before ?? now, now, side)
      const [bx, by] = acrossJoin(now, after ?? now, side)
      const [back, on] = [before ? 0 : longer, after ? 0 : longer]
      const [x0, y0] = [now.x0 - back * now.dx, now.y0 - back * now.dy]
      const [x1, y1] = [now.x1 + on * now.dx, now.y1 + on * now.dy]
      begin()
      quads.corners(x0 - ax, y0 - ay, x0 + ax, y0 + ay, x1 + bx, y1 + by, x1 - bx, y1 - by)
      quads.part(u0, (v0 + v1) / 2, u1, (v0 + v1) / 2)
    }
    const [first, last] = [line[0], line.at(-1)]
    if (state.lineCap !== 'round' || !first || !last) continue
    for (const [x, y, dx, dy] of [
      [first.x0, first.y0, -first.dx, -first.dy] as const,
      [last.x1, last.y1, last.dx, last.dy] as const,
    ]) {
      begin()
      roundCap(to, x, y, dx, dy, width)
    }
  }
}

/** From a join of two stretches, straight across the line, to its side. */
function acrossJoin(one: Stretch, other: Stretch, side: number): [x: number, y: number] {
  const longer = side / (1 + one.dx * other.dx + one.dy * other.dy)
  return [-(one.dy + other.dy) * longer, (one.dx + other.dx) * longer]
}

/** Lays the quad that was begun over the end of a line: half a disc. */
function roundCap({ quads }: Backend, x: number, y: number, dx: number, dy: number, width: number): void {
  const { part, reach, size } = discStamp(width)
  const [u0, v0, u1, v1] = part
  const r = (reach * width) / size
  const [ox, oy, sx, sy] = [r * dx, r * dy, -r * dy, r * dx]
  quads.corners(x - sx, y - sy, x + sx, y + sy, x + sx + ox, y + sy + oy, x - sx + ox, y - sy + oy)
  quads.part(u0, (v0 + v1) / 2, u1, v1)
}
