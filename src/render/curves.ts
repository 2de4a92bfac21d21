import { type Matrix, stretchesOf } from './geometry'
import type { Path } from './paths'

/** A line as the places on the canvas that it runs through, in pixels: x and y by turns. */
export type Course = readonly number[]

/** How far a straight stretch may leave the curve that it stands for, in pixels. */
const TOLERANCE = 0.15

/** The open and closed lines of a path; null for rectangles. */
export function coursesOf(path: Path): Course[] | null {
  const lines: number[][] = []
  let line: number[] = []
  for (const { name, args, at } of path) {
    if (name === 'rect' || name === 'arcTo') return null
    if (name === 'closePath') {
      // Whatever follows begins where this line did.
      const start = line.slice(0, 2)
      line.push(...start)
      line = start
      lines.push(line)
      continue
    }
    if (name === 'moveTo' || !lines.length) {
      line = []
      lines.push(line)
    }
    if (name === 'arc' || name === 'ellipse') followArc(line, name === 'arc', args, at)
    else followCurve(line, args, at)
  }
  return lines
}

/** Goes on along a curve that one or two places bend, or straight to a place. */
function followCurve(line: number[], args: readonly number[], { a, b, c, d, e, f }: Matrix): void {
  const [x1 = 0, y1 = 0, x2 = 0, y2 = 0, x3 = x2, y3 = y2] = args
  const oneX = a * x1 + c * y1 + e
  const oneY = b * x1 + d * y1 + f
  if (args.length < 4) {
    line.push(oneX, oneY)
    return
  }
  const fromX = line.at(-2) ?? oneX
  const fromY = line.at(-1) ?? oneY
  const toX = a * x3 + c * y3 + e
  const toY = b * x3 + d * y3 + f
  // A curve that one place bends is one that two places bend, each two thirds of the way there.
  const isCubic = args.length > 4
  const firstX = isCubic ? oneX : (fromX + 2 * oneX) / 3
  const firstY = isCubic ? oneY : (fromY + 2 * oneY) / 3
  const secondX = isCubic ? a * x2 + c * y2 + e : (toX + 2 * oneX) / 3
  const secondY = isCubic ? b * x2 + d * y2 + f : (toY + 2 * oneY) / 3
  const bend = Math.max(
    bentAt(fromX, fromY, firstX, firstY, secondX, secondY),
    bentAt(firstX, firstY, secondX, secondY, toX, toY),
  )
  const turn = angleBetween(firstX - fromX, firstY - fromY, toX - secondX, toY - secondY)
  const steps = Math.max(1, Math.ceil(turn / 0.4), Math.ceil(Math.sqrt((0.75 * bend) / TOLERANCE)))
  for (let i = 1; i < steps; i++) {
    const t = i / steps
    const rest = 1 - t
    const first = 3 * rest * rest * t
    const second = 3 * rest * t * t
    line.push(
      rest ** 3 * fromX + first * firstX + second * secondX + t ** 3 * toX,
      rest ** 3 * fromY + first * firstY + second * secondY + t ** 3 * toY,
    )
  }
  line.push(toX, toY)
}

const angleBetween = (ux: number, uy: number, vx: number, vy: number) =>
  Math.abs(Math.atan2(ux * vy - uy * vx, ux * vx + uy * vy))

/** How far the middle one of three places lies from where it would bend nothing. */
const bentAt = (ax: number, ay: number, bx: number, by: number, cx: number, cy: number) =>
  Math.hypot(ax - 2 * bx + cx, ay - 2 * by + cy)

function followArc(line: number[], isCircle: boolean, args: readonly number[], at: Matrix): void {
  const { a, b, c, d, e, f } = at
  const [x = 0, y = 0, rx = 0, ...rest] = args
  const [ry = 0, turn = 0, from = 0, to = 0, isBack] = isCircle ? [rx, 0, ...rest] : rest
  const sweep = sweepOf(from, to, Boolean(isBack))
  const reach = Math.max(rx, ry) * stretchesOf(at)[0]
  const steps = Math.max(1, Math.ceil(Math.abs(sweep) * Math.sqrt(reach / TOLERANCE / 8)))
  const cos = Math.cos(turn)
  const sin = Math.sin(turn)
  for (let i = 0; i <= steps; i++) {
    const angle = from + (sweep * i) / steps
    const u = rx * Math.cos(angle)
    const v = ry * Math.sin(angle)
    const px = x + u * cos - v * sin
    const py = y + u * sin + v * cos
    line.push(a * px + c * py + e, b * px + d * py + f)
  }
}

/** The angle that an arc runs through: never more than a whole turn, and always in its direction. */
function sweepOf(from: number, to: number, isBack: boolean): number {
  const whole = 2 * Math.PI
  const sweep = isBack ? from - to : to - from
  // To an end that lies a whole turn behind, it runs a whole turn ahead.
  const forward = sweep < 0 ? whole + (sweep % whole) : Math.min(sweep, whole)
  return isBack ? -forward : forward
}
