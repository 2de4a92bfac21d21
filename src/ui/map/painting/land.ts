/*
 * Paints the land between sky and sea: three mountain ranges, the plain before them, the walls and
 * roads of the capital, and the river. The ranges and the plain go through wash, which fades them
 * on a canvas of their own, so what is already painted behind them stays whole. The rest is drawn
 * straight onto the picture, so each layer covers the ones before it.
 */
import { box, boxOutline, line, oval, type Point, rgba, shape, tones } from '../../../core'
import { across, along, at, down, strewn } from './grid'
import { wash } from './washes'

type Ctx = CanvasRenderingContext2D

export function mountains(ctx: Ctx): void {
  // biome-ignore format: a table
  const ranges = [
    // foot, height in pixels, width, colour, seed
    [500, 600, 60, 320, 'rgba(56,72,62,0.55)',  1.3],
    [620, 640, 44, 220, 'rgba(86,112,88,0.55)', 4.1],
    [360, 620, 34, 180, 'rgba(98,122,82,0.35)', 2.2],
  ] as const
  // Foot and width are in grid units, but the height is already in pixels: the first range is
  // 140.8 pixels wide and up to 60 high.
  for (const [x, y, height, width, color, seed] of ranges) mountain(ctx, at(x, y), height, across(width), color, seed)
}

function mountain(ctx: Ctx, [x, y]: Point, height: number, width: number, color: string, seed: number): void {
  // Ten points over 2.6 half waves of a sine, each between 0.4 and 1 of the full height. The seed
  // shifts the wave, so the ranges differ: with 1.3 the first point stands at about 0.98, or 58.7
  // of 60 pixels.
  const ridge = Array.from({ length: 10 }, (_, i): Point => {
    const peak = 0.4 + 0.6 * Math.abs(Math.sin((i / 9) * 2.6 * Math.PI + seed))
    return [x + (i / 9) * width, y - height * peak]
  })
  const [end, foot] = [x + width, y + 42]
  wash(
    ctx,
    (layer) => {
      shape(layer, color, [x, y], ...ridge, [end, foot], [x, foot])
      line(layer, 'rgba(195,225,175,0.28)', 1.2, ...ridge)
    },
    [x + 0.25 * width, 0, x, 0],
    [end - 0.25 * width, 0, end, 0],
    [0, y - 0.5 * height, 0, foot],
  )
}

export function plains(ctx: Ctx): void {
  const soil = tones(ctx, at(0, 400), at(0, 700), { 0: 'rgba(190,160,100,0.14)', 1: 'rgba(150,120,75,0.22)' })
  const land = (layer: Ctx) => shape(layer, soil, ...along([0, 420], [300, 390, 560, 430], [560, 720], [0, 720]))
  // One coat is grey by night.
  for (let coat = 0; coat < 2; coat++) wash(ctx, land, [across(380), 0, across(560), 0], [0, down(600), 0, down(720)])
  for (let i = 0; i < 40; i++) {
    const [x, y] = at(520 * strewn(3 * i, 21), 470 + 180 * strewn(i, 33))
    box(ctx, `rgba(230,200,130,${0.1 + 0.2 * strewn(i, 7)})`, x, y, 2, 2)
  }
}

/** The walls around the capital, and the roads that lead to it. */
export function capital(ctx: Ctx): void {
  // The second at gives a size, not a place. This works only because the grid starts at 0, so that
  // scaling is all at does. The inner wall keeps 15 units from the outer one on every side.
  boxOutline(ctx, 'rgba(220,180,110,0.22)', 1.6, ...at(180, 430), ...at(140, 120))
  boxOutline(ctx, 'rgba(220,180,110,0.13)', 1, ...at(195, 445), ...at(110, 90))
  // Set after the walls, which have to stay solid.
  ctx.setLineDash([5, 5])
  for (const road of [along([400, 560], [460, 600, 520, 640]), along([400, 560], [330, 530, 250, 500])])
    line(ctx, 'rgba(210,175,120,0.18)', 1.6, ...road)
}

/** It comes down from heaven and ends in the sea. */
export function river(ctx: Ctx): void {
  const water = (color: string, opacity: number) => {
    // The dry ends keep the water's hue and lose only their opacity, so no other colour mixes in.
    // The river is full from y = 168 to y = 256 and fades out by 120 and 280.
    const [dry, wet] = [rgba(color, 0), rgba(color, opacity)]
    return tones(ctx, at(0, 300), at(0, 700), { 0: dry, 0.3: wet, 0.85: wet, 1: dry })
  }
  line(ctx, water('#6EBEDC', 0.35), 3.5, ...along([300, 300], [385, 500, 335, 700]))
  line(ctx, water('#C8F0FF', 0.3), 1.5, ...along([308, 302], [393, 500, 343, 700]))
  for (let i = 0; i < 12; i++) {
    const glint = at(320 + 70 * strewn(i, 51), 420 + 200 * strewn(i, 61))
    oval(ctx, `rgba(220,245,255,${0.15 + 0.3 * strewn(i, 3)})`, ...glint, 1)
  }
}
