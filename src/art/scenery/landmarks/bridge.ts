import { box, line, type Point, type Step, shape, tones } from '../../../core'
import { ball, inked, slab } from '../carpentry'
import type { Sprite } from '../sprites'
import { rooted } from './site'

type Ctx = CanvasRenderingContext2D

const INK = '#57524A'

/** From the middle to both ends, and how much higher it is in the middle. */
const HALF = 96
const RISE = 8

/** A low arch of stone between two railings. One crosses it from side to side. */
export function bridge(): Sprite {
  return rooted('bridge', 216, 160, 4, (ctx) => {
    const stone = tones(ctx, [0, -28], [0, 2], { 0: '#A8A294', 1: '#6B655D' })
    inked(ctx, stone, INK, 1.6, ...across(-8), [HALF, 2], [-HALF, 2])
    inked(ctx, '#1E2A40', INK, 1.6, [-46, 2], [0, -21, 46, 2])
    deck(ctx)
    railing(ctx, -92, 26)
    railing(ctx, -8, 12)
  })
}

/** From the left end to the right one, over the arch. All heights are those at the ends. */
const across = (y: number): Step[] => [
  [-HALF, y],
  [0, y - 2 * RISE, HALF, y],
]

const strip = (top: number, bottom: number): Step[] => [
  ...across(top),
  [HALF, bottom],
  [0, bottom - 2 * RISE, -HALF, bottom],
]

const onArch = (x: number, y: number): Point => [x, y - RISE * (1 - (x / HALF) ** 2)]

/** Four rows of flagstones, brightest where the arch is highest. */
function deck(ctx: Ctx): void {
  const light = { 0: '#8F897D', 0.3: '#B9B2A6', 0.5: '#C6BFB2', 0.7: '#B9B2A6', 1: '#8F897D' }
  inked(ctx, tones(ctx, [-HALF, 0], [HALF, 0], light), INK, 1.6, ...strip(-92, -8))
  for (let row = 0; row < 4; row++) {
    const y = -92 + 21 * row
    if (row > 0) line(ctx, 'rgba(90,84,72,0.55)', 1, ...across(y))
    for (let x = row % 2 ? -80 : -64; x <= 80; x += 32)
      line(ctx, 'rgba(90,84,72,0.55)', 1, onArch(x, y), onArch(x, y + 21))
  }
  shape(ctx, 'rgba(40,34,26,0.22)', ...strip(-92, -87))
}

/** Red rails between four posts of stone. */
function railing(ctx: Ctx, foot: number, height: number): void {
  const places = (count: number) => Array.from({ length: count }, (_, i) => onArch(-92 + (184 * i) / (count - 1), foot))
  for (const [x, y] of places(13)) box(ctx, '#A03828', x - 1.5, y - height, 3, height)
  shape(ctx, '#8E2018', ...strip(foot - height, foot - height + 5))
  line(ctx, 'rgba(255,255,255,0.2)', 1, ...across(foot - height + 0.5))
  for (const [x, y] of places(4)) {
    slab(ctx, '#C8C0AE', INK, 1, x - 3.5, y - height - 2, 7, height + 3, 1)
    ball(ctx, '#E9B84B', '#8A6420', 1, x, y - height - 4, 3)
  }
}
