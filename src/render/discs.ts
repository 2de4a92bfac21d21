import type { Backend } from './backend'
import type { Rgba } from './colors'
import type { Path, Step } from './paths'
import type { Blend } from './quads'
import { discStamp } from './stamps'

/** A whole circle, or an ellipse, as it lies on the canvas: its middle, and two radii that began at right angles. */
interface Disc {
  readonly x: number
  readonly y: number
  readonly ux: number
  readonly uy: number
  readonly vx: number
  readonly vy: number
  /** The length of the two radii. */
  readonly u: number
  readonly v: number
}

/** Nobody sees a gap as narrow as what is missing here. */
const WHOLE_TURN = 6.26

/** How much shorter one radius may be than the other. A transform flattens circles by chance, ovals are flat on purpose. */
const MOST_FLAT = { arc: 0.12, ellipse: 0.67 }

const flatness = ({ u, v }: Disc) => Math.abs(u - v) / Math.max(u, v)

/** The discs that a path is made of; null when there is more to it. */
export function classifyDiscs(path: Path): Disc[] | null {
  const discs: Disc[] = []
  let before: Step | undefined
  for (const step of path) {
    if (step.name === 'arc' || step.name === 'ellipse') {
      const disc = discOf(step, before)
      if (!disc || flatness(disc) > MOST_FLAT[step.name]) return null
      discs.push(disc)
    } else if (
      step.name === 'closePath' ? before?.name !== 'arc' && before?.name !== 'ellipse' : step.name !== 'moveTo'
    ) {
      return null
    }
    before = step
  }
  // One that runs the other way around may be a hole.
  const mayHaveHoles = discs.length > 1 && path.some(({ name, args }) => args[name === 'arc' ? 5 : 7])
  return discs.length && !mayHaveHoles ? discs : null
}

/** The disc that a step adds to a path; null when it is none, or when a line leads to it. */
function discOf({ name, args, at }: Step, before?: Step): Disc | null {
  const isCircle = name === 'arc'
  const x = args[0] ?? 0
  const y = args[1] ?? 0
  const rx = args[2] ?? 0
  const ry = isCircle ? rx : (args[3] ?? 0)
  const turn = isCircle ? 0 : (args[4] ?? 0)
  const from = args[isCircle ? 3 : 5] ?? 0
  const to = args[isCircle ? 4 : 6] ?? 0
  const isBack = args[isCircle ? 5 : 7]
  if (!(rx > 0 && ry > 0 && (isBack ? from - to : to - from) >= WHOLE_TURN)) return null
  const cos = turn ? Math.cos(turn) : 1
  const sin = turn ? Math.sin(turn) : 0
  const ux = rx * (at.a * cos + at.c * sin)
  const uy = rx * (at.b * cos + at.d * sin)
  const vx = ry * (at.c * cos - at.a * sin)
  const vy = ry * (at.d * cos - at.b * sin)
  const disc = {
    x: at.a * x + at.c * y + at.e,
    y: at.b * x + at.d * y + at.f,
    ux,
    uy,
    vx,
    vy,
    u: Math.hypot(ux, uy),
    v: Math.hypot(vx, vy),
  }
  if (!before) return disc
  if (before.name !== 'moveTo') return null
  const [px = 0, py = 0] = before.args
  const dx = before.at.a * px + before.at.c * py + before.at.e - (disc.x + ux * Math.cos(from) + vx * Math.sin(from))
  const dy = before.at.b * px + before.at.d * py + before.at.f - (disc.y + uy * Math.cos(from) + vy * Math.sin(from))
  const near = (0.5 * disc.u) / rx
  return Math.abs(dx) <= near && Math.abs(dy) <= near ? disc : null
}

export function emitDiscs({ quads, state, stats, textures }: Backend, discs: readonly Disc[], color: Rgba): void {
  for (const { x, y, u, v, ux, uy, vx, vy } of discs) {
    const diameter = 2 * Math.sqrt(u * v)
    const { part, reach, size } = discStamp(diameter)
    // One smaller than a pixel would slip between the pixels: instead, it is as much fainter.
    const radii = ((2 * reach) / size) * Math.max(1, 1 / diameter)
    const ax = radii * (ux + vx)
    const ay = radii * (uy + vy)
    const bx = radii * (ux - vx)
    const by = radii * (uy - vy)
    quads.begin(textures.white, state.mode as Blend)
    quads.corners(x - ax, y - ay, x + bx, y + by, x + ax, y + ay, x - bx, y - by)
    quads.part(...part)
    quads.color(color, state.alpha * Math.min(1, diameter ** 2))
  }
  stats.prims += discs.length
}
