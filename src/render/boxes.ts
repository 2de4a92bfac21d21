import type { Backend } from './backend'
import type { Rgba } from './colors'
import type { Path } from './paths'
import type { Blend } from './quads'

/** The rectangles that a path is made of; null when there is more to it, or none that shows. */
export function classifyRects(path: Path): Path | null {
  const all: Path[number][] = []
  for (const step of path) {
    const [, , w = 0, h = 0] = step.args
    // One that runs the other way around may be a hole.
    if (step.name !== 'rect' || (w * h < 0 && path.length > 1)) return null
    if (w && h) all.push(step)
  }
  return all.length ? all : null
}

export function emitRects({ quads, state, stats, textures }: Backend, rectangles: Path, color: Rgba): void {
  for (const { at, args } of rectangles) {
    const [x = 0, y = 0, w = 0, h = 0] = args
    quads.begin(textures.white, state.mode as Blend)
    quads.rectangle(at, x, y, w, h)
    quads.part(0, 0, 0, 0)
    quads.color(color, state.alpha)
  }
  stats.prims += rectangles.length
}
