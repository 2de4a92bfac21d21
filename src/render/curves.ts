import type { Matrix } from './geometry'
import type { Path } from './paths'

export type Place = readonly [x: number, y: number]

/** How far a straight stretch may leave the curve that it stands for, in pixels. */
const TOLERANCE = 0.15

/** The open and closed lines of a path, as the points on the canvas that they run through; null for rectangles. */
export function pointsOf(path: Path): Place[][] | null {
  const lines: Place[][] = []
  let line: Place[] = []
  for (const { name, args, at } of path) {
    if (name === 'rect' || name === 'arcTo') return null
    if (name === 'closePath') {
      if (line[0]) line.push(line[0])
      // Whatever follows begins where this line did.
      line = line.slice(0, 1)
      lines.push(line)
      continue
    }
    if (name === 'moveTo' || !lines.length) {
      line = []
      lines.push(line)
    }
    if (name === 'arc' || name === 'ellipse') line.push(...alongArc(name === 'arc', args, at))
    else line.push(...alongCurve(line.at(-1), placesOf(args, at)))
  }
  return lines
}

function placesOf(args: readonly number[], { a, b, c, d, e, f }: Matrix): Place[] {
  const places: Place[] = []
  for (let i = 0; i + 1 < args.length; i += 2) {
    const [x = 0, y = 0] = [args[i], args[i + 1]]
    places.push([a * x + c * y + e, b * x + d * y + f])
  }
  return places
}

/** The points after the start of a curve that one or two others bend; a straight line has only its end. */
function alongCurve(start: Place | undefined, bends: Place[]): Place[] {
  const [one, two, three] = bends
  if (!one || !two) return bends
  const from = start ?? one
  const to = three ?? two
  // A curve with one control point is one with two.
  const first = three ? one : towards(from, one)
  const second = three ? two : towards(to, one)
  const bend = Math.max(bentAt(from, first, second), bentAt(first, second, to))
  const turn = angleBetween(first[0] - from[0], first[1] - from[1], to[0] - second[0], to[1] - second[1])
  const steps = Math.max(1, Math.ceil(turn / 0.4), Math.ceil(Math.sqrt((0.75 * bend) / TOLERANCE)))
  const places: Place[] = []
  for (let i = 1; i < steps; i++) {
    const [t, rest] = [i / steps, 1 - i / steps]
    const [a, b, c, d] = [rest ** 3, 3 * rest * rest * t, 3 * rest * t * t, t ** 3]
    places.push([
      a * from[0] + b * first[0] + c * second[0] + d * to[0],
      a * from[1] + b * first[1] + c * second[1] + d * to[1],
    ])
  }
  places.push(to)
  return places
}

const angleBetween = (ux: number, uy: number, vx: number, vy: number) =>
  Math.abs(Math.atan2(ux * vy - uy * vx, ux * vx + uy * vy))

/** Two thirds of the way. */
const towards = (a: Place, b: Place): Place => [(a[0] + 2 * b[0]) / 3, (a[1] + 2 * b[1]) / 3]
const bentAt = (a: Place, b: Place, c: Place) => Math.hypot(a[0] - 2 * b[0] + c[0], a[1] - 2 * b[1] + c[1])

function alongArc(isCircle: boolean, args: readonly number[], { a, b, c, d, e, f }: Matrix): Place[] {
  const [x = 0, y = 0, rx = 0, ...rest] = args
  const [ry = 0, turn = 0, from = 0, to = 0, isBack] = isCircle ? [rx, 0, ...rest] : rest
  const sweep = sweepOf(from, to, Boolean(isBack))
  const stretch = Math.max(rx, ry) * Math.max(Math.hypot(a, b), Math.hypot(c, d))
  const steps = Math.max(1, Math.ceil(Math.abs(sweep) * Math.sqrt(stretch / TOLERANCE / 8)))
  const [cos, sin] = [Math.cos(turn), Math.sin(turn)]
  return Array.from({ length: steps + 1 }, (_, i) => {
    const angle = from + (sweep * i) / steps
    const [u, v] = [rx * Math.cos(angle), ry * Math.sin(angle)]
    const [px, py] = [x + u * cos - v * sin, y + u * sin + v * cos]
    return [a * px + c * py + e, b * px + d * py + f]
  })
}

/** The angle that an arc runs through: never more than a whole turn, and always in its direction. */
function sweepOf(from: number, to: number, isBack: boolean): number {
  const whole = 2 * Math.PI
  const sweep = isBack ? from - to : to - from
  const forward = sweep >= whole ? whole : sweep - whole * Math.floor(sweep / whole)
  return isBack ? -forward : forward
}
