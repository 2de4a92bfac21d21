/*
 * Paints the distant skyline of a battle's place. The kind from the stage picks a painter out of a
 * table, which gets the height of the horizon and builds its shapes upwards from there. Painters
 * change the alpha and line caps without resetting them, so the caller has to restore the context,
 * as the place's picture does with `kept`.
 */
import { box, glow, line, oval, type Point, shape, table } from '../../../core'
import { HORIZON } from './land'

type Ctx = GameContext
/** Paints what stands on the horizon, which is at the height y. The ground hides what reaches below it. */
type Silhouette = (ctx: Ctx, w: number, y: number) => void

/** A row of hills across the view. */
function ridge(ctx: Ctx, color: string, w: number, y: number, rise: (x: number) => number): void {
  const top: Point[] = []
  // Runs one step past the width, so that the last point lies beyond the right edge and no gap
  // shows there.
  for (let x = 0; x <= w + 12; x += 12) top.push([x, y - rise(x)])
  shape(ctx, color, ...top, [w + 12, y + 40], [0, y + 40])
}

/**
 * Stays between 3 and 65 above the horizon, since the waves add or take away at most 31.
 */
const peaks = (x: number) => 34 + 22 * Math.sin(0.017 * x + 3.1) + 9 * Math.sin(0.04 * x)

/** A share of the width, and a height. */
// biome-ignore format: a table
const TOWERS = [[0.16, 70], [0.34, 52], [0.62, 64], [0.82, 46]] as const

const SILHOUETTES = table<Silhouette>({
  hill(ctx, w, y) {
    ridge(ctx, 'rgba(90,130,110,0.35)', w, y, (x) => 62 + 30 * Math.sin(0.011 * x + 1.3) + 14 * Math.sin(0.027 * x))
    ridge(ctx, 'rgba(70,110,90,0.4)', w, y, peaks)
  },

  hill2(ctx, w, y) {
    ridge(ctx, 'rgba(110,140,96,0.32)', w, y, (x) => 46 + 18 * Math.sin(0.008 * x + 0.6) + 7 * Math.sin(0.021 * x))
  },

  mountain(ctx, w, y) {
    ridge(ctx, 'rgba(30,38,54,0.35)', w, y, peaks)
  },

  city(ctx, w, y) {
    const color = 'rgb(70,80,100)'
    ctx.globalAlpha = 0.45
    box(ctx, color, 0, y - 34, w, 34)
    for (const [at, height] of TOWERS) {
      const [x, top] = [at * w, y - 20 - height]
      // Ends on top of the wall, at y - 34: where translucent shapes overlap, the colour would
      // double. A height of 70 puts the top at y - 90 and makes the box 56 tall.
      box(ctx, color, x - 14, top, 28, y - 34 - top)
      shape(ctx, color, [x - 18, top], [x, top - 16], [x + 18, top])
    }
  },

  seaweed(ctx, w, y) {
    ctx.lineCap = ctx.lineJoin = 'round'
    for (let k = 0; k < 6; k++) {
      const strand: Point[] = []
      const root = w * (0.1 + 0.15 * k)
      // The strand's number shifts the phase, so neighbours sway differently.
      for (let up = -10; up <= 60; up += 4) strand.push([root + 10 * Math.sin(0.12 * up + k), y - 14 - up])
      line(ctx, 'rgba(20,70,80,0.5)', 4, ...strand)
    }
  },

  spire(ctx, w, y) {
    for (let n = 0; n < 5; n++) {
      const x = w * (0.12 + 0.19 * n)
      shape(ctx, 'rgba(40,20,60,0.6)', [x - 12, y], [x, y - (n % 2 ? 212 : 230)], [x + 12, y])
    }
  },

  canopy(ctx, w, y) {
    ctx.globalAlpha = 0.5
    for (let n = 0; n < 5; n++) {
      const [x, r] = [w * (0.12 + 0.2 * n), n % 2 ? 34 : 26]
      box(ctx, 'rgb(40,70,40)', x - 3, y - 50, 6, 50)
      oval(ctx, 'rgb(40,70,40)', x, y - 74, r)
    }
  },

  palace(ctx, w, y) {
    const [x, floor] = [0.5 * w, y - 18]
    const color = 'rgba(220,200,150,0.5)'
    box(ctx, color, x - 40, floor - 40, 80, 40)
    shape(ctx, color, [x - 50, floor - 40], [x, floor - 60], [x + 50, floor - 40])
  },

  moon(ctx, w, y) {
    const [x, middle] = [0.74 * w, y - 91]
    // The gradient runs from radius 4 to 60, so the disc ends where the light drops, between 0.66
    // and 0.7, at a radius of about 41 to 43. The rest is a halo that fades to nothing.
    const light = {
      0: 'rgba(240,245,255,0.95)',
      0.66: 'rgba(226,234,250,0.9)',
      0.7: 'rgba(200,215,240,0.3)',
      1: 'rgba(200,215,240,0)',
    }
    oval(ctx, glow(ctx, [x, middle, 4], [x, middle, 60], light), x, middle, 60)
    oval(ctx, 'rgba(180,195,225,0.4)', x - 14, middle - 10, 10)
    oval(ctx, 'rgba(180,195,225,0.4)', x + 14, middle + 14, 7)
  },
})

export function drawFar(ctx: Ctx, w: number, h: number, kind: string): void {
  // An unknown kind gets the hills, so the horizon is not left bare.
  const paint = SILHOUETTES[kind] ?? SILHOUETTES.hill
  paint?.(ctx, w, HORIZON * h)
}
