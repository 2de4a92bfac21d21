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
  const [x = 0, y = 0, rx = 0] = args
  const [ry = 0, turn = 0, from = 0, to = 0, isBack = 0] = name === 'arc' ? [rx, 0, ...args.slice(3)] : args.slice(3)
  if (!(rx > 0 && ry > 0 && (isBack ? from - to : to - from) >= WHOLE_TURN)) return null
  const [cos, sin] = turn ? [Math.cos(turn), Math.sin(turn)] : [1, 0]
  const [ux, uy] = [rx * (at.a * cos + at.c * sin), rx * (at.b * cos + at.d * sin)]
  const [vx, vy] = [ry * (at.c * cos - at.a * sin), ry * (at.d * cos - at.b * sin)]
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

/** A corner of a piece: its place on the canvas, and on the stamp. */
type Corner = readonly [x: number, y: number, u: number, v: number]

/** Draws circles that touch as one shape: each up to the line through the two points where it meets another. */
export function emitParted({ quads, state, stats, textures }: Backend, discs: readonly Disc[], color: Rgba): void {
  for (const [i, disc] of discs.entries()) {
    const {
      alpha,
      corners: [x0, y0, x1, y1, x2, y2, x3, y3],
      part: [u0, v0, u1, v1],
    } = cover(disc)
    let piece: readonly Corner[] = [
      [x0, y0, u0, v0],
      [x1, y1, u1, v0],
      [x2, y2, u1, v1],
      [x3, y3, u0, v1],
    ]
    for (const [j, other] of discs.entries())
      if (j !== i && !areApart(disc, other)) piece = before(piece, disc, other, j < i)
    const [tip] = piece
    for (let k = 1; tip && k < piece.length - 1; k += 2) {
      const [a, b, c] = [piece[k], piece[k + 1], piece[k + 2] ?? piece[k + 1]] as [Corner, Corner, Corner]
      quads.begin(textures.white, state.mode as Blend)
      quads.corners(tip[0], tip[1], a[0], a[1], b[0], b[1], c[0], c[1])
      quads.places(tip[2], tip[3], a[2], a[3], b[2], b[3], c[2], c[3])
      quads.color(color, state.alpha * alpha)
    }
  }
  stats.prims += discs.length
}

/** What remains of a piece on its own disc's side of the line. Of two equal discs, the first keeps everything. */
function before(piece: readonly Corner[], own: Disc, other: Disc, isLater: boolean): Corner[] {
  const [dx, dy] = [2 * (other.x - own.x), 2 * (other.y - own.y)]
  const line = own.x ** 2 + own.y ** 2 - own.u ** 2 - (other.x ** 2 + other.y ** 2 - other.u ** 2)
  const beyond = ([x, y]: Corner) => x * dx + y * dy + line + (isLater ? 1e-6 : -1e-6)
  return piece.flatMap((at, i) => {
    const next = piece[(i + 1) % piece.length] as Corner
    const [here, there] = [beyond(at), beyond(next)]
    const kept = here <= 0 ? [at] : []
    if (here <= 0 === there <= 0) return kept
    const share = here / (here - there)
    const crossing = at.map((value, k) => value + share * ((next[k] ?? 0) - value)) as unknown as Corner
    return [...kept, crossing]
  })
}
