import { baked, box, rgba, TILE, tones } from '../../core'
import type { MapInstance } from '../instance'
import { GROUND_BASE, groundAt } from './ground-base'

type Ctx = GameContext

/** How far the colour of a neighbour reaches into a tile. */
const REACH = 5

/** One edge of a tile: the way to the neighbour, the band along it, and that band in the colours of the neighbours. */
interface Edge {
  dx: number
  dy: number
  x: number
  y: number
  w: number
  h: number
  bands: Map<string, HTMLCanvasElement>
}

const edge = (dx: number, dy: number): Edge => ({
  dx,
  dy,
  x: dx > 0 ? TILE - REACH : 0,
  y: dy > 0 ? TILE - REACH : 0,
  w: dx === 0 ? TILE : REACH,
  h: dy === 0 ? TILE : REACH,
  bands: new Map(),
})

const edges = [edge(0, -1), edge(0, 1), edge(-1, 0), edge(1, 0)]

/** Lets the neighbours of another kind fade into a tile, whose corner lies at (x, y) in the picture. */
export function drawSeams(ctx: Ctx, m: MapInstance, tx: number, ty: number, x: number, y: number): void {
  const own = groundAt(m, tx, ty)
  for (const side of edges) {
    const nx = tx + side.dx
    const ny = ty + side.dy
    if (nx < 0 || ny < 0 || nx >= m.w || ny >= m.h) continue
    const other = groundAt(m, nx, ny)
    if (other !== own) ctx.drawImage(band(side, GROUND_BASE[other]), x + side.x, y + side.y)
  }
}

function band(side: Edge, color: string): HTMLCanvasElement {
  const known = side.bands.get(color)
  if (known) return known
  const { dx, dy, w, h, bands } = side
  const made = baked(w, h, (ctx) => {
    const outer = [dx > 0 ? w : 0, dy > 0 ? h : 0] as const
    const inner = [dx < 0 ? w : 0, dy < 0 ? h : 0] as const
    box(ctx, tones(ctx, outer, inner, { 0: rgba(color, 0.55), 1: rgba(color, 0) }), 0, 0, w, h)
  })
  bands.set(color, made)
  return made
}
