/*
 * Paints the lower part of the picture: the sea at the right, the moon's reflection with a boat on
 * it, and a violet realm along the bottom. Shapes are given in grid units and turned into pixels
 * by at, along and down, while wash softens the edges that would otherwise end in a cut. What
 * moves is worked out from the view's time alone, and what is scattered comes from strewn, so the
 * same moment gives the same picture.
 */
import { line, oval, type Point, rgba, shape, tones } from '../../../core'
import { across, along, at, down, HEIGHT, strewn, WIDTH } from './grid'
import type { View } from './painting'
import { wash } from './washes'

type Ctx = CanvasRenderingContext2D

export function sea(ctx: Ctx, { time }: View): void {
  const water = tones(ctx, at(0, 500), [0, HEIGHT], { 0: 'rgba(46,110,178,0.34)', 1: 'rgba(18,58,110,0.5)' })
  const coast = along([650, 520], [790, 460, 1000, 480], [1000, 1000], [0, 1000], [0, 770], [300, 640, 650, 520])
  // The colour is full at (264, 280) and gone at (132, 360), so the sea thins out towards the land
  // at its lower left.
  wash(ctx, (layer) => shape(layer, water, ...coast), [...at(600, 700), ...at(300, 900)])
  for (let w = 0; w < 8; w++) wave(ctx, w, time)
  for (let i = 0; i < 16; i++) {
    const foam = at(680 + 260 * strewn(i, 81), 540 + 240 * strewn(i, 91))
    oval(ctx, `rgba(240,250,255,${0.2 + 0.35 * strewn(i, 13)})`, ...foam, 1.2)
  }
}

/**
 * Row w lies 22 pixels below the one before, from 224 down to 378. The 0.8 * w shifts each row's
 * crests, so that they don't stand in line. The gradient starts at no opacity, which hides where
 * the line begins.
 */
function wave(ctx: Ctx, w: number, time: number): void {
  const y = down(560) + 22 * w
  const crest: Point[] = []
  for (let x = across(660); x <= WIDTH + 4; x += 7) crest.push([x, y + 4 * Math.sin(0.06 * x + 0.8 * w + 0.5 * time)])
  const light = { 0: 'rgba(210,238,255,0)', 1: `rgba(210,238,255,${0.1 + 0.08 * (w % 2)})` }
  line(ctx, tones(ctx, at(660, 0), at(800, 0), light), 1.1 + 0.5 * (w % 3), ...crest)
}

/** The moon on the sea, broken by the waves, and a fisherman who stayed out. */
export function moonlight(ctx: Ctx, { time }: View): void {
  const [x, top] = at(760, 500)
  for (let y = top; y < HEIGHT; y += 3) {
    const width = 0.5 + strewn(y, 5)
    const middle = x - 2 + 4 * strewn(y, 7)
    oval(ctx, 'rgba(255,240,200,0.09)', middle, y, 10 * width, 1)
    // The narrow core fades on its way down: 0.2 at the top (y = 200), 0.1 at y = 300, and almost
    // nothing at the lower edge.
    oval(ctx, rgba('#FFF0C8', (0.2 * (HEIGHT - y)) / (HEIGHT - top)), middle, y, 3 * width, 1)
  }

  // The boat rises and sinks twice as fast as it sways, so it follows a flat figure of eight, 10
  // pixels to either side and 4 up or down.
  const [bx, by] = [x + 10 * Math.sin(0.3 * time), down(700) + 4 * Math.sin(0.6 * time)]
  shape(ctx, 'rgba(30,22,14,0.6)', [bx - 9, by], [bx, by + 5, bx + 9, by])
  line(ctx, 'rgba(30,22,14,0.7)', 1.2, [bx, by - 3], [bx, by - 12])
}

export function underworld(ctx: Ctx, { time }: View): void {
  const dusk = tones(ctx, at(0, 680), [0, HEIGHT], { 0: 'rgba(110,64,150,0.20)', 1: 'rgba(48,24,80,0.35)' })
  const realm = along([0, 760], [420, 700, 1000, 760], [1000, 1000], [0, 1000])
  // Runs out upwards, from y = 332 to y = 286, so the realm has no hard upper border.
  wash(ctx, (layer) => shape(layer, dusk, ...realm), [0, down(830), 0, down(715)])
  mistBand(ctx, [0, 820], [250, 790, 500, 830])
  mistBand(ctx, [1000, 860], [600, 830, 350, 870])
  for (let f = 0; f < 9; f++) {
    const flicker = 0.5 + 0.5 * Math.sin(2.2 * time + 1.3 * f)
    // Stays set after the loop; paintLayer runs the layer within kept, so the next one doesn't
    // inherit it. The flicker goes from 0 to 1, which gives an opacity of 0.14 to 0.44.
    ctx.globalAlpha = 0.14 + 0.3 * flicker
    const ghostFire = at(300 + 380 * strewn(f, 3), 790 + 130 * strewn(f, 8))
    oval(ctx, f % 2 ? 'rgb(170,230,255)' : 'rgb(180,255,200)', ...ghostFire, 1.6 + 1.4 * flicker)
  }
}

/** Mist that comes in from the edge. */
function mistBand(ctx: Ctx, from: Point, to: readonly [number, number, number, number]): void {
  const mist = { 0: 'rgba(160,120,200,0.10)', 1: 'rgba(160,120,200,0)' }
  line(ctx, tones(ctx, at(...from), at(to[2], to[3]), mist), 8, ...along(from, to))
}
