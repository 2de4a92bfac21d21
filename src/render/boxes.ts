import type { Backend } from './backend'
import type { Rgba } from './colors'
import type { Matrix } from './geometry'
import type { Path } from './paths'
import type { Blend } from './quads'

/** A rectangle of a path, in the path's own units: its left, top, right and bottom side. */
type Sides = readonly [left: number, top: number, right: number, bottom: number]

/** Rectangles that lie under one transform. */
export interface Rects {
  readonly at: Matrix
  readonly all: readonly Sides[]
}

/** The rectangles that a path is made of; null when there is more to it, or none that shows. */
export function classifyRects(path: Path): Rects | null {
  const all: Sides[] = []
  const at = path[0]?.at
  for (const step of path) {
    if (step.name !== 'rect' || step.at !== at) return null
    const [x = 0, y = 0, w = 0, h = 0] = step.args
    // One that runs the other way around may be a hole.
    if (w * h < 0 && path.length > 1) return null
    if (w && h) all.push([Math.min(x, x + w), Math.min(y, y + h), Math.max(x, x + w), Math.max(y, y + h)])
  }
  return at && all.length ? { at, all } : null
}

const areApart = (a: Sides, b: Sides) => a[2] <= b[0] || b[2] <= a[0] || a[3] <= b[1] || b[3] <= a[1]

/** The same area, in rectangles that share no point: the very ones that are given, when they share none. */
export function cutApart(rects: Rects): Rects {
  const { at, all } = rects
  const cut: Sides[] = []
  let isCut = false
  for (const [i, one] of all.entries()) {
    let rest = [one]
    for (let j = 0; j < i; j++) {
      const earlier = all[j] as Sides
      if (areApart(one, earlier)) continue
      rest = rest.flatMap((piece) => without(piece, earlier))
      isCut = true
    }
    cut.push(...rest)
  }
  return isCut ? { at, all: cut } : rects
}

/** What remains of a rectangle beside another: at most a piece on each side. */
function without(piece: Sides, other: Sides): Sides[] {
  if (areApart(piece, other)) return [piece]
  const [left, top, right, bottom] = piece
  const [upper, lower] = [Math.max(top, other[1]), Math.min(bottom, other[3])]
  const around: Sides[] = [
    [left, top, right, upper],
    [left, lower, right, bottom],
    [left, upper, other[0], lower],
    [other[2], upper, right, lower],
  ]
  return around.filter(([x0, y0, x1, y1]) => x1 > x0 && y1 > y0)
}

export function emitRects({ quads, state, stats, textures }: Backend, { at, all }: Rects, color: Rgba): void {
  for (const [left, top, right, bottom] of all) {
    quads.begin(textures.white, state.mode as Blend)
    quads.rectangle(at, left, top, right - left, bottom - top)
    quads.part(0, 0, 0, 0)
    quads.color(color, state.alpha)
  }
  stats.prims += all.length
}
