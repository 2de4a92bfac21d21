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

/** The pixels that a path may touch when it is filled; a stroke adds its own reach. Null for a path without a point. */
export function pathBBox(path: Path): Box | null {
  let whole: Box | null = null
  const add = (box: Box) => {
    whole = whole ? union(whole, box) : box
  }
  for (const { name, args, at } of path) {
    const [x = 0, y = 0, x1 = 0, y1 = 0, r = 0] = args
    if (name === 'rect') add(boxOf(at, x, y, x1, y1))
    else if (name === 'arc') add(boxOf(at, x - x1, y - x1, 2 * x1, 2 * x1))
    else if (name === 'ellipse') {
      const reach = Math.max(x1, y1)
      add(boxOf(at, x - reach, y - reach, 2 * reach, 2 * reach))
    } else {
      // A curve stays among its points. Where an arc between two lines touches them is never farther than its radius asks.
      for (let i = 0; i + 1 < args.length; i += 2) add(boxOf(at, args[i] ?? 0, args[i + 1] ?? 0, 0, 0))
      if (name === 'arcTo') add(boxOf(at, x - r, y - r, 2 * r, 2 * r))
    }
  }
  return whole && grown(whole, 1)
}
