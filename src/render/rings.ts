import type { Backend } from './backend'
import { BAKE_MAX_SIDE } from './bakes'
import type { Rgba } from './colors'
import { type Disc, flatness, surround } from './discs'
import type { Pen } from './pens'
import type { Blend } from './quads'
import { f2 } from './styles'

/**
 * Draws the outlines of discs. Those that grow or drift share a few pictures, since their radii are rounded; each picture
 * is drawn as large as its ring.
 */
export function emitRings(to: Backend, rings: readonly Disc[], { width, opacity }: Pen, color: Rgba): boolean {
  const { bakes, quads, state } = to
  const thickness = Math.max(1, f2(width))
  const radii = rings.map(({ u, v }) => rounded((u + v) / 2))
  const reachOf = (radius: number) => Math.ceil(radius + thickness / 2 + 2)
  if (rings.some((ring) => flatness(ring) > 0.12) || 2 * reachOf(Math.max(...radii)) > BAKE_MAX_SIDE) return false
  for (const [i, ring] of rings.entries()) {
    const radius = radii[i] ?? 1
    const reach = reachOf(radius)
    const key = `RG|${thickness}|r${radius}`
    const texture =
      bakes.find(key) ??
      bakes.make(key, 2 * reach, 2 * reach, true, (ctx) => {
        ctx.strokeStyle = '#fff'
        ctx.lineWidth = thickness
        ctx.arc(reach, reach, radius, 0, 2 * Math.PI)
        ctx.stroke()
      })
    quads.begin(texture, state.mode as Blend)
    surround(to, ring, reach / radius)
    quads.part(0, 0, 1, 1)
    quads.color(color, state.alpha * opacity)
  }
  to.stats.prims += rings.length
  return true
}

/** Half pixels up to 16, whole ones up to 32, and so on: never off by more than a thirtieth. */
function rounded(radius: number): number {
  const step = Math.max(0.5, 2 ** Math.floor(Math.log2(radius / 16)))
  return Math.max(step, step * Math.round(radius / step))
}
