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

function areApart(one: Disc, other: Disc): boolean {
  const apart = Math.max(one.u, one.v) + Math.max(other.u, other.v)
  return (one.x - other.x) ** 2 + (one.y - other.y) ** 2 >= apart * apart
}

/** Whether no two discs touch. */
export function neverTouch(discs: readonly Disc[]): boolean {
  return discs.every((one, i) => discs.every((other, j) => j <= i || areApart(one, other)))
}

/** Whether discs that touch can be told apart: a straight line parts any two circles. */
export const canPart = (discs: readonly Disc[]): boolean => discs.every((disc) => flatness(disc) < 0.01)

export function emitDiscs({ quads, state, stats, textures }: Backend, discs: readonly Disc[], color: Rgba): void {
  for (const disc of discs) {
    const { alpha, corners, part } = cover(disc)
    quads.begin(textures.white, state.mode as Blend)
    quads.corners(...corners)
    quads.part(...part)
    quads.color(color, state.alpha * alpha)
  }
  stats.prims += discs.length
}

/** The quad in which a disc is drawn. */
function cover({ x, y, u, v, ux, uy, vx, vy }: Disc) {
  const diameter = 2 * Math.sqrt(u * v)
  const { part, reach, size } = discStamp(diameter)
  // One smaller than a pixel would slip between the pixels: instead, it is as much fainter.
  const radii = ((2 * reach) / size) * Math.max(1, 1 / diameter)
  const [ax, ay, bx, by] = [radii * (ux + vx), radii * (uy + vy), radii * (ux - vx), radii * (uy - vy)]
  const corners = [x - ax, y - ay, x + bx, y + by, x + ax, y + ay, x - bx, y - by] as const
  return { corners, part, alpha: Math.min(1, diameter ** 2) }
}

/** The corners of a piece, four numbers for each: its place on the canvas, and on the stamp. */
type Piece = readonly number[]

/** Draws circles that touch as one shape: each up to the line through the two points where it meets another. */
export function emitParted({ quads, state, stats, textures }: Backend, discs: readonly Disc[], color: Rgba): void {
  for (const [i, disc] of discs.entries()) {
    const {
      alpha,
      corners: [x0, y0, x1, y1, x2, y2, x3, y3],
      part: [u0, v0, u1, v1],
    } = cover(disc)
    let piece: Piece = [x0, y0, u0, v0, x1, y1, u1, v0, x2, y2, u1, v1, x3, y3, u0, v1]
    for (const [j, other] of discs.entries())
      if (j !== i && !areApart(disc, other)) piece = before(piece, disc, other, j < i)
    const [x = 0, y = 0, u = 0, v = 0] = piece
    for (let k = 4; k + 4 < piece.length; k += 8) {
      const [ax = 0, ay = 0, au = 0, av = 0, bx = 0, by = 0, bu = 0, bv = 0, cx = bx, cy = by, cu = bu, cv = bv] =
        piece.slice(k, k + 12)
      quads.begin(textures.white, state.mode as Blend)
      quads.corners(x, y, ax, ay, bx, by, cx, cy)
      quads.places(u, v, au, av, bu, bv, cu, cv)
      quads.color(color, state.alpha * alpha)
    }
  }
  stats.prims += discs.length
}

/** What remains of a piece on its own disc's side of the line. Of two equal discs, the first keeps everything. */
function before(piece: Piece, own: Disc, other: Disc, isLater: boolean): Piece {
  const dx = 2 * (other.x - own.x)
  const dy = 2 * (other.y - own.y)
  const line = own.x ** 2 + own.y ** 2 - own.u ** 2 - (other.x ** 2 + other.y ** 2 - other.u ** 2)
  const beyond = (at: number) => (piece[at] ?? 0) * dx + (piece[at + 1] ?? 0) * dy + line + (isLater ? 1e-6 : -1e-6)
  const rest: number[] = []
  let here = beyond(0)
  for (let at = 0; at < piece.length; at += 4) {
    const next = (at + 4) % piece.length
    const there = beyond(next)
    if (here <= 0) rest.push(piece[at] ?? 0, piece[at + 1] ?? 0, piece[at + 2] ?? 0, piece[at + 3] ?? 0)
    if (here <= 0 !== there <= 0) {
      const share = here / (here - there)
      for (let k = 0; k < 4; k++) rest.push((1 - share) * (piece[at + k] ?? 0) + share * (piece[next + k] ?? 0))
    }
    here = there
  }
  return rest
}
