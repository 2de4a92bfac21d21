import { type Box, boxOf, grown, type Matrix, union } from './geometry'

type Ctx = CanvasRenderingContext2D

type PathMethod =
  'moveTo' | 'lineTo' | 'quadraticCurveTo' | 'bezierCurveTo' | 'arc' | 'arcTo' | 'ellipse' | 'rect' | 'closePath'

/** One call that builds a path. Its points stay where the transform of that moment has put them. */
export interface Step {
  readonly name: PathMethod
  readonly args: readonly number[]
  readonly at: Matrix
}

export type Path = readonly Step[]

/** Builds the path on a canvas's own context, moved by some pixels. The context keeps the last step's transform. */
export function replayPath(ctx: Ctx, path: Path, dx = 0, dy = 0): void {
  for (const { name, args, at } of path) {
    ctx.setTransform(at.a, at.b, at.c, at.d, at.e + dx, at.f + dy)
    const call = ctx[name] as (...args: readonly number[]) => void
    call.apply(ctx, args as number[])
  }
}

const EVERYTHING: Box = { left: -1e6, top: -1e6, right: 1e6, bottom: 1e6 }

/** The pixels that a path may touch when it is filled; a stroke adds its own reach. Null for a path without a point. */
export function pathBBox(path: Path): Box | null {
  let whole: Box | null = null
  const add = (box: Box) => {
    whole = whole ? union(whole, box) : box
  }
  for (const { name, args, at } of path) {
    const [x = 0, y = 0, x1 = 0, y1 = 0] = args
    // Where its arc touches the lines may be far beyond its points.
    if (name === 'arcTo') return EVERYTHING
    if (name === 'rect') add(boxOf(at, x, y, x1, y1))
    else if (name === 'arc') add(boxOf(at, x - x1, y - x1, 2 * x1, 2 * x1))
    else if (name === 'ellipse') {
      const reach = Math.max(x1, y1)
      add(boxOf(at, x - reach, y - reach, 2 * reach, 2 * reach))
    } else {
      // A curve stays among its points.
      for (let i = 0; i + 1 < args.length; i += 2) add(boxOf(at, args[i] ?? 0, args[i + 1] ?? 0, 0, 0))
    }
  }
  return whole && grown(whole, 1)
}

const CODES: Record<PathMethod, number> = {
  moveTo: 0,
  lineTo: 1,
  quadraticCurveTo: 2,
  bezierCurveTo: 3,
  arc: 4,
  arcTo: 5,
  ellipse: 6,
  rect: 7,
  closePath: 8,
}

/** No browser takes many more than 60 000 at once. */
const MOST_ARGUMENTS = 10_000

/** What a path looks like, seen from a pixel: where its points lie, to half a pixel. Equal texts for equal looks. */
export function opsKey(path: Path, left: number, top: number): string {
  // As letters, numbers are found again sooner than as digits.
  let key = ''
  let codes: number[] = []
  const add = (v: number) => codes.push(v & 0xffff, (v >> 16) & 0xffff)
  for (const { name, args, at } of path) {
    const point = (x = 0, y = 0) => {
      add(Math.floor(2 * (at.a * x + at.c * y + at.e - left) + 0.5))
      add(Math.floor(2 * (at.b * x + at.d * y + at.f - top) + 0.5))
    }
    codes.push(CODES[name])
    if (name === 'arc' || name === 'ellipse' || name === 'rect') {
      // Their other corners, or ends of their radii, tell how the transform turns and stretches them.
      const [x = 0, y = 0, w = 0] = args
      const [h = 0, turn = 0] = name === 'arc' ? [w] : args.slice(3)
      const [cos, sin] = [Math.cos(turn), Math.sin(turn)]
      point(x, y)
      point(x + w * cos, y + w * sin)
      point(x - h * sin, y + h * cos)
      for (let i = name === 'arc' ? 3 : 4; i < args.length; i++) add(Math.floor(1000 * Number(args[i]) + 0.5))
    } else for (let i = 0; i + 1 < args.length; i += 2) point(args[i], args[i + 1])
    if (codes.length < MOST_ARGUMENTS) continue
    key += String.fromCharCode(...codes)
    codes = []
  }
  return key + String.fromCharCode(...codes)
}
