import { type Matrix, stretchesOf } from './geometry'
import type { Path } from './paths'
import type { State } from './recorder'

/** How far a stroke reaches beyond its path, in pixels. */
export function strokeReach(path: Path, { lineCap, lineJoin, lineWidth, miterLimit, transform }: State): number {
  const [most] = stretchesOf(transform)
  const mitre = lineJoin === 'miter' ? longestMitre(path, miterLimit, transform) : 1
  return (lineWidth / 2) * most * Math.max(lineCap === 'square' ? Math.SQRT2 : 1, mitre)
}

/** How far the corners of a stroke reach, in half widths. The sharper, the farther; beyond the limit they are cut off. */
function longestMitre(path: Path, limit: number, { a, b, c, d }: Matrix): number {
  // Corners are made before the transform stretches them. The length of a direction doesn't matter here.
  const unstretched = (x: number, y: number) => [d * x - c * y, a * y - b * x] as const
  let longest = 1
  for (const corners of cornersOf(path)) {
    if (!corners) return limit
    for (let i = 1; i + 1 < corners.length; i++) {
      const [[px, py], [x, y], [nx, ny]] = corners.slice(i - 1, i + 2) as [Place, Place, Place]
      const [ux, uy] = unstretched(x - px, y - py)
      const [vx, vy] = unstretched(nx - x, ny - y)
      const cos = (ux * vx + uy * vy) / Math.hypot(ux, uy) / Math.hypot(vx, vy)
      const mitre = Math.sqrt(2 / (1 + cos))
      if (mitre <= limit) longest = Math.max(longest, mitre)
    }
  }
  return longest
}

type Place = readonly [x: number, y: number]

/** The points of each line of a path, since curves leave and arrive towards their control points; null for arcs. */
function cornersOf(path: Path): (Place[] | null)[] {
  const lines: (Place[] | null)[] = []
  let line: Place[] = []
  for (const { name, args, at } of path) {
    if (name === 'arc' || name === 'arcTo' || name === 'ellipse') return path.length > 1 ? [null] : []
    const [x = 0, y = 0, w = 0, h = 0] = args
    const points = name === 'rect' ? [x, y, x + w, y, x + w, y + h, x, y + h, x, y, x + w, y] : args
    if (name === 'rect' || name === 'moveTo' || !lines.length) {
      line = []
      lines.push(line)
    }
    for (let i = 0; i + 1 < points.length; i += 2) {
      const [px = 0, py = 0] = points.slice(i)
      const place: Place = [at.a * px + at.c * py + at.e, at.b * px + at.d * py + at.f]
      if (place.join() !== line.at(-1)?.join()) line.push(place)
    }
    // The last corner lies where the line began.
    if (name === 'closePath') line.push(...line.slice(0, 2))
  }
  return lines
}
