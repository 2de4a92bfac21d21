/*
 * Paints the night and what hangs or moves in it: stars, a crescent, cranes, clouds and mist. The
 * sky has to come first, because it fills the whole picture with opaque colour. Fixed stars depend
 * on strewn alone, while the rest that moves takes its place or light from the view's time. Clouds
 * and mist share puffs, which joins several discs into one shape. Some layers leave a clip or an
 * opacity behind and rely on paintLayer, which runs them within kept.
 */
import { box, line, oval, type Point, tones } from '../../../core'
import { at, down, HEIGHT, strewn, WIDTH } from './grid'
import type { View } from './painting'

type Ctx = CanvasRenderingContext2D
type Disc = readonly [x: number, y: number, r: number]

const NIGHT = { 0: '#1c1a31', 0.35: '#2c2a4a', 0.7: '#3a3558', 1: '#241f38' }

export function sky(ctx: Ctx): void {
  box(ctx, tones(ctx, [0, 0], [0, HEIGHT], NIGHT), 0, 0, WIDTH, HEIGHT)
}

export function stars(ctx: Ctx): void {
  for (let s = 0; s < 70; s++) {
    // One number sets both opacity and size, so the brighter stars are also the larger ones.
    const light = strewn(3 * s, 5)
    const [x, y] = [WIDTH * strewn(7 * s + 1, 3), 0.6 * HEIGHT * strewn(s + 1, 9)]
    oval(ctx, `rgba(255,242,205,${0.08 + 0.35 * light})`, x, y, 0.8 + 1.2 * light)
  }
}

/** A crescent: a second disc hides the rest of the first. */
export function moon(ctx: Ctx): void {
  ctx.beginPath()
  ctx.rect(0, 0, WIDTH, HEIGHT)
  disc(ctx, [...at(568, 141), 12])
  // By the even-odd rule the path is the whole picture except the disc. That disc lies about 5
  // pixels to the upper right of the moon, so a crescent remains at the lower left.
  ctx.clip('evenodd')
  ctx.globalAlpha = 0.55
  oval(ctx, '#E8E4D8', ...at(560, 150), 15)
}

export function twinklingStars(ctx: Ctx, { time }: View): void {
  for (let b = 0; b < 8; b++) {
    const light = 0.5 + 0.5 * Math.sin(2 * time + 1.7 * b)
    const [x, y] = [WIDTH * strewn(11 * b, 3), 0.5 * HEIGHT * strewn(b + 2, 9)]
    oval(ctx, `rgba(255,246,215,${0.25 + 0.5 * light})`, x, y, 1.4)
    oval(ctx, `rgba(255,246,215,${0.1 + 0.25 * light})`, x, y, 3.4)
  }
}

export function cranes(ctx: Ctx, { time }: View): void {
  ctx.lineCap = 'round'
  for (let c = 0; c < 3; c++) {
    // Goes from -40 to 480 and starts over, both beyond the picture's 440 pixels, so no crane is
    // seen to jump. The last one makes 32 pixels a second and is back after 16.25 seconds.
    const x = ((time * (14 + 9 * c) + 180 * c) % 520) - 40
    const y = down(60 + 90 * strewn(c, 5))
    line(ctx, 'rgba(240,235,215,0.5)', 1.4, [x - 8, y], [x - 4, y - 5, x, y - 1])
    line(ctx, 'rgba(240,235,215,0.5)', 1.4, [x, y - 1], [x + 4, y - 5, x + 8, y])
  }
}

export function clouds(ctx: Ctx, { time }: View): void {
  // biome-ignore format: a table
  const drifting = [
    // place, size, opacity, phase
    [520, 110, 1.6, 0.16, 1],
    [700, 190, 1.2, 0.12, 3],
    [340, 170, 1.1, 0.10, 5],
    [820,  80, 1.0, 0.11, 2],
    [430, 250, 0.8, 0.07, 4],
    [240,  90, 0.9, 0.08, 6],
  ] as const
  for (const [x, y, size, opacity, phase] of drifting) cloud(ctx, at(x, y), size, opacity, phase, time)
}

function cloud(ctx: Ctx, [left, y]: Point, size: number, opacity: number, phase: number, time: number): void {
  const x = left + 6 * Math.sin(0.22 * time + phase)
  const puff = (dx: number, dy: number, r: number): Disc => [x + dx * size, y + dy * size, r * size]
  ctx.globalAlpha = opacity
  // The darker underside comes first, so the light puffs cover its upper part.
  puffs(ctx, { 0: '#D8D2BE', 1: '#D8D2BE00' }, puff(6, 6, 16), puff(30, 4, 14))
  puffs(ctx, { 0: '#EFEAD8', 1: '#EFEAD800' }, puff(0, 0, 15), puff(20, -7, 12), puff(40, 0, 14), puff(20, 6, 11))
}

export function driftingMist(ctx: Ctx, { time }: View): void {
  ctx.globalAlpha = 0.06
  for (let m = 0; m < 5; m++) {
    // A bank reaches from 26 pixels left of x to 82 right of it. At -90 and at 530 it is therefore
    // out of sight, and can start over.
    const x = ((time * (9 + 6 * m) + WIDTH * strewn(m, 3)) % 620) - 90
    const y = down(90 + 430 * strewn(m, 71))
    const soft = { 0: '#EFE8D600', 0.5: '#EFE8D6', 1: '#EFE8D600' }
    puffs(ctx, soft, [x, y, 26], [x + 30, y - 8, 20], [x + 58, y + 4, 24], [x + 28, y + 8, 18])
  }
}

/** Discs that flow together, and lose themselves below. */
function puffs(ctx: Ctx, colors: { [at: number]: string }, ...discs: Disc[]): void {
  // The gradient spans the group, not each disc. For a cloud of size 1 the light puffs reach from
  // 19 above its y to 17 below. A single fill also keeps overlaps from becoming denser.
  const highest = Math.min(...discs.map(([, y, r]) => y - r))
  const lowest = Math.max(...discs.map(([, y, r]) => y + r))
  ctx.beginPath()
  for (const puff of discs) disc(ctx, puff)
  ctx.fillStyle = tones(ctx, [0, highest], [0, lowest], colors)
  ctx.fill()
}

/** Adds a disc to the path. */
function disc(ctx: Ctx, [x, y, r]: Disc): void {
  // Without this, arc would draw a straight line from the end of the previous shape.
  ctx.moveTo(x + r, y)
  ctx.arc(x, y, r, 0, 2 * Math.PI)
}
