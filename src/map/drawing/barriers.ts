import { Art } from '../../art'
import { Bakes, baked, box, hash2, line, oval, type Point, rgba, seeded, shade, TILE } from '../../core'
import type { MapDefinition } from '../definitions/definition'
import type { MapInstance } from '../instance'
import { GROUND_BASE } from './ground-base'

type Ctx = CanvasRenderingContext2D
export type Barrier = NonNullable<MapDefinition['barrier']>
export type Side = 'top' | 'bottom' | 'left' | 'right'

interface Look {
  tile: keyof typeof GROUND_BASE
  /** How far the land behind goes towards black. */
  dark: number
  /** What lies on a square of that land. */
  strew(ctx: Ctx, r: () => number): void
  /**
   * Finishes a strip of the barrier, which runs along x. Its outer edge is the upper one, or the lower one of a strip
   * that lies below or right of the map.
   */
  finish(ctx: Ctx, length: number, isOuterLow: boolean): void
}

// biome-ignore format: a table
const looks: { [barrier in Barrier]: Look } = {
  wall:  { tile: 'wall',  dark: -0.6,  strew: tuftsAndStone, finish: battlements },
  cliff: { tile: 'stone', dark: -0.6,  strew: fissures,      finish: brink },
  water: { tile: 'water', dark: -0.66, strew: ripples,       finish: waves },
}
const barrierOfTheme = { city: 'wall', mountain: 'cliff', field: 'water' } as const

/** What keeps people on a map. */
export function barrierOf({ barrier, theme }: MapDefinition): Barrier {
  return barrier ?? barrierOfTheme[theme]
}

/** The edge of a square of land, in pixels. */
const LAND = 64

/** What the land behind a barrier is like from afar. */
export function landColor(barrier: Barrier): string {
  const { tile, dark } = looks[barrier]
  return shade(GROUND_BASE[tile], dark)
}

/** A square of that land, to be repeated. */
export function exteriorPattern(barrier: Barrier): HTMLCanvasElement {
  const base = landColor(barrier)
  return baked(LAND, LAND, (ctx) => {
    box(ctx, base, 0, 0, LAND, LAND)
    ctx.lineCap = 'round'
    const r = seeded(31 * barrier.length + 7)
    for (let i = 0; i < 26; i++) {
      const [x, y, radius] = [LAND * r(), LAND * r(), 0.8 + 2.2 * r()]
      oval(ctx, rgba(shade(base, r() < 0.7 ? -0.24 : 0.2), 0.5), x, y, radius)
    }
    looks[barrier].strew(ctx, r)
  })
}

function ripples(ctx: Ctx, r: () => number): void {
  for (let k = 0; k < 5; k++) {
    const y = 6 + 12 * k + 4 * r()
    const x = 20 * r()
    line(ctx, 'rgba(6,20,38,0.55)', 1.4, [x, y], [x + 10, y - 3, x + 22, y])
  }
}

function tuftsAndStone(ctx: Ctx, r: () => number): void {
  for (let i = 0; i < 4; i++) {
    const [x, y] = [56 * r(), 56 * r()]
    for (const lean of [-2, 2]) line(ctx, 'rgba(22,30,18,0.6)', 1.2, [x, y + 4], [x + lean, y - 3])
  }
  oval(ctx, 'rgba(10,10,12,0.5)', 40 + 10 * r(), 40 + 10 * r(), 4.5, 2.6)
}

function fissures(ctx: Ctx, r: () => number): void {
  for (let i = 0; i < 3; i++) {
    const [x, y] = [40 * r(), 40 * r()]
    const bend: Point = [x + 6 + 8 * r(), y + 8 * (r() - 0.5)]
    line(ctx, 'rgba(8,6,10,0.6)', 1.3, [x, y], bend, [x + 14 + 10 * r(), y + 10 * (r() - 0.5)])
  }
}

const strips = new Bakes('ring', 9, 9)

/** The barrier along one side of a map. Those above and below it hold the corners. */
export function barrierStrip(m: MapInstance, side: Side): HTMLCanvasElement {
  return strips.once(`${m.id}|${side}`, () => strip(m, side))
}

function strip(m: MapInstance, side: Side): HTMLCanvasElement {
  const { tile, finish } = looks[barrierOf(m.def)]
  const isRow = side === 'top' || side === 'bottom'
  const isOuterLow = side === 'bottom' || side === 'right'
  const length = TILE * (isRow ? m.w + 2 : m.h)
  const [w, h] = isRow ? [length, TILE] : [TILE, length]
  return baked(w, h, (ctx) => {
    for (let i = 0; i < length / TILE; i++) {
      const square = Art.tile(tile, hash2(i, isOuterLow ? 9 : 3) % 16)
      ctx.drawImage(square, isRow ? TILE * i : 0, isRow ? 0 : TILE * i)
    }
    Art.material(ctx, 'stone', 0, 0, w, h, GROUND_BASE[tile], 7 * side.length + length)
    // A strip beside the map is finished like one that lies: x and y change places.
    if (!isRow) ctx.transform(0, 1, 1, 0, 0, 0)
    ctx.lineCap = 'round'
    finish(ctx, length, isOuterLow)
  })
}

function battlements(ctx: Ctx, length: number, isOuterLow: boolean): void {
  const band = (color: string, x: number, w: number, inwards: number, h: number) =>
    box(ctx, color, x, isOuterLow ? TILE - inwards - h : inwards, w, h)
  ctx.lineCap = 'butt'
  for (let x = 0; x <= length; x += TILE) line(ctx, 'rgba(60,38,20,0.30)', 1.4, [x + 0.5, 0], [x + 0.5, TILE])
  for (let x = 0; x < length; x += TILE) band('rgba(239,230,210,0.95)', x, 12, 0, 6)
  band('rgba(30,16,6,0.30)', 0, length, 6, 2)
  band('rgba(255,244,214,0.20)', 0, length, 29, 3)
}

function waves(ctx: Ctx, length: number): void {
  box(ctx, 'rgba(8,30,52,0.42)', 0, 0, length, TILE)
  for (let k = 0; k < length / 46; k++) {
    const [x, y] = [46 * k + 7 * (k % 3), 8 + 6 * (k % 4)]
    line(ctx, 'rgba(210,236,250,0.34)', 1.2, [x, y], [x + 9, y - 3, x + 18, y])
  }
}

function brink(ctx: Ctx, length: number): void {
  box(ctx, 'rgba(16,14,18,0.34)', 0, 0, length, TILE)
  const edge: Point[] = []
  for (let x = 0; x <= length; x += 10) edge.push([x, 1 + (hash2(x, 5) % 5)])
  line(ctx, 'rgba(8,6,10,0.55)', 2, ...edge)
}
