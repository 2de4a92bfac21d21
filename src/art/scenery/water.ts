/*
 * Adds moving light to the water squares in view. drawWaterSurface walks the visible tiles and
 * drops marks into four module-wide batches, shimmer filling three of them and the shore tests the
 * fourth; only after the walk are they painted, one batch at a time. Position and timing come from
 * a hash of the tile and from t, so no state is kept per tile.
 */
import { hash2, kept, TILE } from '../../core'
import { ellipseBez } from '../shading'
import { Gleams } from './gleams'
import type { LandPainter } from './land'

type Ctx = GameContext

const bar = (ctx: Ctx, x: number, y: number, w: number, h: number) => ctx.rect(x, y, w, h)

const highlights = new Gleams('rgba(186,233,248,1)', 0.02, bar)
const glints = new Gleams('rgba(255,255,255,1)', 0.02, bar)
const foam = new Gleams('rgba(234,248,255,1)', 0.02, bar)
const rings = new Gleams('rgba(198,240,255,1)', 0.05, (ctx, x, y, r) => ellipseBez(ctx, x, y, r, r))

/** The light on the water, the rings of drops, and the foam along the shores. */
export const drawWaterSurface: LandPainter = (ctx, land, camX, camY, viewW, viewH, t) => {
  const { waterMask: water, w, h } = land
  if (!water) return
  // Squares beyond the map don't count as land, so its border gets no foam.
  const isLand = (x: number, y: number) => x >= 0 && y >= 0 && x < w && y < h && !water[y * w + x]
  const [left, right] = [Math.floor(camX / TILE) - 1, Math.ceil((camX + viewW) / TILE) + 1]
  const [top, bottom] = [Math.floor(camY / TILE) - 1, Math.ceil((camY + viewH) / TILE) + 1]
  for (let y = Math.max(0, top); y <= Math.min(h - 1, bottom); y++) {
    for (let x = Math.max(0, left); x <= Math.min(w - 1, right); x++) {
      if (!water[y * w + x]) continue
      const px = TILE * x - camX
      const py = TILE * y - camY
      const dice = hash2(x, y)
      // Turns the hash into an angle, so that the tiles don't pulse in step: a hash of 250 gives a
      // quarter turn, 1.5708.
      const phase = ((dice % 1000) / 1000) * 6.2832
      shimmer(px, py, dice, phase, t)

      const alpha = 0.1 + 0.16 * swing(1.9 * t + 2.3 * phase)
      const away = 1 + 2.6 * swing(1.3 * t + phase)
      if (isLand(x, y - 1)) {
        foam.add(alpha, px + 2, py + away, 28, 2)
        foam.add(0.6 * alpha, px + 5, py + away + 2.4, 22, 1.2)
      }
      if (isLand(x, y + 1)) foam.add(alpha, px + 2, py + 30 - away, 28, 2)
      if (isLand(x - 1, y)) foam.add(alpha, px + away, py + 2, 2, 28)
      if (isLand(x + 1, y)) foam.add(alpha, px + 30 - away, py + 2, 2, 28)
    }
  }
  kept(ctx, () => {
    ctx.globalCompositeOperation = 'lighter'
    highlights.paint(ctx, 'fill')
    glints.paint(ctx, 'fill')
    foam.paint(ctx, 'fill')
    ctx.lineWidth = 1
    rings.paint(ctx, 'stroke')
  })
}

/** Between 0 and 1 and back. */
function swing(angle: number): number {
  return 0.5 + 0.5 * Math.sin(angle)
}

/** Two highlights on every square of water, and on some a glint or the ring of a drop. */
function shimmer(px: number, py: number, dice: number, phase: number, t: number): void {
  const drift = 5 * Math.sin(0.9 * t + phase)
  const down = (dice >>> 3) % 8
  const alpha = 0.14 + 0.1 * swing(1.6 * t + phase)
  highlights.add(alpha, px + 4 + drift, py + 7 + down, 13, 1.6)
  highlights.add(alpha, px + 10 + drift, py + 19 + down, 10, 1.6)

  // A remainder of 3 by 16 can't also be 0 by 8, so a square has a glint or a ring, never both.
  if (dice % 16 === 3) glints.add(0.45 * swing(2.3 * t + 1.7 * phase), px + 11, py + 5, 1.4, 11)

  const age = (0.45 * t + phase) % 1
  // At age 0.5 the ring has radius 7.5 and alpha 0.25; from 0.92 on it pauses until the age wraps
  // to 0.
  if (dice % 8 === 0 && age < 0.92) rings.add(0.5 * (1 - age), px + 16, py + 16, 15 * age, 0)
}
