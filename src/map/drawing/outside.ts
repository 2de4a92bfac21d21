import { box, kept, TILE, tones } from '../../core'
import type { MapInstance } from '../instance'
import { type Barrier, barrierOf, barrierStrip, exteriorPattern, type Side } from './barriers'
import { smallCanvas } from './caches'
import { drawWilds } from './wilds'

type Ctx = GameContext

/** The land around a map, which the camera shows near its edges, and the barrier between them. */
export function drawOutside(ctx: Ctx, m: MapInstance, camX: number, camY: number, viewW: number, viewH: number): void {
  // On whole pixels, like the ground of the map.
  const [left, top] = [Math.round(-camX), Math.round(-camY)]
  const [right, bottom] = [left + TILE * m.w, top + TILE * m.h]
  layLand(ctx, barrierOf(m.def), left, top, viewW, viewH)
  drawWilds(ctx, m, left, top, viewW, viewH)

  fade(ctx, 'right', right + TILE, 0, viewW - right - TILE, viewH)
  fade(ctx, 'left', 0, 0, left, viewH)
  fade(ctx, 'bottom', 0, bottom + TILE, viewW, viewH - bottom - TILE)
  fade(ctx, 'top', 0, 0, viewW, top)

  const barrier = (side: Side, x: number, y: number, w: number, h: number) => {
    if (x < viewW && y < viewH && x + w > 0 && y + h > 0) ctx.drawImage(barrierStrip(m, side), x, y)
  }
  barrier('top', left - TILE, top - TILE, right - left + 2 * TILE, TILE)
  barrier('bottom', left - TILE, bottom, right - left + 2 * TILE, TILE)
  barrier('left', left - TILE, top, TILE, bottom - top)
  barrier('right', right, top, TILE, bottom - top)
}

/** Each context makes its own patterns. */
const patterns = new WeakMap<Ctx, Map<Barrier, object | null>>()

function pattern(ctx: Ctx, barrier: Barrier): object | null {
  const made = patterns.get(ctx) ?? new Map<Barrier, object | null>()
  patterns.set(ctx, made)
  if (!made.has(barrier)) made.set(barrier, ctx.createPattern(exteriorPattern(barrier), 'repeat'))
  return made.get(barrier) ?? null
}

/** Covers the whole view with land that begins at the corner of the map, and so stays where it is. */
function layLand(ctx: Ctx, barrier: Barrier, left: number, top: number, viewW: number, viewH: number): void {
  const land = pattern(ctx, barrier)
  if (!land) return
  kept(ctx, () => {
    ctx.translate(left, top)
    ctx.fillStyle = land
    ctx.fillRect(-left, -top, viewW, viewH)
  })
}

/** Darkens the land towards one edge of the view. */
function fade(ctx: Ctx, towards: Side, x: number, y: number, w: number, h: number): void {
  const isLevel = towards === 'left' || towards === 'right'
  if ((isLevel ? w : h) <= 4) return
  const ramp = smallCanvas(`fade|${towards}`, isLevel ? 64 : 1, isLevel ? 1 : 64, (c) => {
    const [near, far] = towards === 'right' || towards === 'bottom' ? [0, 64] : [64, 0]
    const dusk = { 0: 'rgba(6,4,10,0)', 1: 'rgba(6,4,10,0.34)' }
    box(c, isLevel ? tones(c, [near, 0], [far, 0], dusk) : tones(c, [0, near], [0, far], dusk), 0, 0, 64, 64)
  })
  ctx.drawImage(ramp, x, y, w, h)
}
