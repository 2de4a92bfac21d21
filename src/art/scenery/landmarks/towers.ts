/*
 * Paints four tall buildings, each as a stack measured upwards from the ground line that `erected`
 * sets. A storey goes on after the roof below it and hides the top of that roof, so the stacks are
 * painted from the bottom up. The exception is the striped shaft of the lighthouse, whose bands
 * run downwards.
 */
import { box, boxOutline, line, oval, shape, tones } from '../../../core'
import { spec } from '../../light'
import { ball, inked } from '../carpentry'
import { drawRoof } from '../roofs'
import type { Sprite } from '../sprites'
import { erected } from './site'

type Ctx = CanvasRenderingContext2D

/** Seven tiers, each smaller than the one below. */
export function pagoda(sign = ''): Sprite {
  return erected(`pagoda|${sign}`, 148, 288, 4, (ctx) => {
    for (let i = 0; i < 7; i++) tier(ctx, i)
    shape(ctx, '#E9B84B', [-8, -260], [8, -260], [0, -276])
    // Ends at -284, the upper edge of the sprite, which is 288 high with 4 below the ground;
    // anything taller would be cut.
    box(ctx, '#C8902A', -2, -284, 4, 8)
    spec(ctx, 0, -264, 8, '#FFF3C0', 0.5)
  })
}

function tier(ctx: Ctx, i: number): void {
  const height = 258 / 7
  const foot = -i * height
  // Loses 11% of the lowest width with each tier: 120 at the bottom, 106.8 next, 40.8 for the
  // seventh.
  const w = 120 * (1 - 0.11 * i)
  const top = foot - height
  const [lit, plain] = i % 2 ? (['#D2C2A6', '#C9B79A'] as const) : (['#C4B28D', '#BBA981'] as const)
  box(ctx, tones(ctx, [-w / 2, 0], [w / 2, 0], { 0: lit, 0.5: plain, 1: '#A8946C' }), -w / 2, top, w, height)
  boxOutline(ctx, '#8E7A55', 1, -w / 2 + 0.5, top + 0.5, w - 1, height - 1)
  const tip = w / 2 + 8
  // One closed shape with two curves: the upper edge peaks at top - 3 and the lower one at top +
  // 7, where the shadow on the wall starts. The next tier covers the part above `top`.
  inked(ctx, '#5A4A3A', '#33291E', 1.6, [-tip, top + 4], [0, top - 10, tip, top + 4], [0, top + 10, -tip, top + 4])
  box(ctx, 'rgba(40,30,18,0.30)', -w / 2 + 2, top + 7, w - 4, 3.2)
  box(ctx, '#3A2A1A', -7, foot - 0.7 * height, 14, 0.5 * height)
  for (const x of [-w / 2 - 6, w / 2 + 6]) {
    line(ctx, '#C8902A', 1, [x, top + 4], [x, top + 13])
    oval(ctx, '#E9B84B', x, top + 8, 1.8)
  }
}

/** Two storeys, for a bell and a drum. */
export function tower(sign = ''): Sprite {
  return erected(`tower|${sign}`, 120, 224, 4, (ctx) => {
    box(ctx, '#9A948A', -44, -14, 88, 14)
    box(ctx, '#B23A2E', -40, -110, 80, 96)
    for (const x of [-40, 32]) box(ctx, '#7E1F18', x, -110, 8, 96)
    box(ctx, '#3A2A1A', -16, -100, 32, 76)
    ball(ctx, '#E9B84B', '#9A6E1E', 1.6, 0, -62, 11)
    drawRoof(ctx, -110, 86, '#E9B84B', '#9A6E1E')
    // Spans -161.2 to -113.2, so it rises out of the lower roof, whose base is at -110.
    box(ctx, '#C8B79A', -30, -161.2, 60, 48)
    for (const x of [-30, 24]) box(ctx, '#7E1F18', x, -161.2, 6, 48)
    drawRoof(ctx, -161.2, 76, '#E9B84B', '#9A6E1E')
    oval(ctx, '#E9B84B', 0, -206, 5)
  })
}

/** A place to rest under a tall pointed roof. */
export function pavilion(sign = ''): Sprite {
  return erected(`pavilion|${sign}`, 116, 160, 4, (ctx) => {
    box(ctx, '#9A948A', -40, -12, 80, 12)
    box(ctx, '#EBD9B4', -34, -56.8, 68, 44.8)
    for (const x of [-34, 28]) box(ctx, '#8B3A2E', x, -56.8, 6, 44.8)
    // Both curves share the control point straight below the tip, so the sides sweep inwards and
    // meet upright at -133.6.
    inked(ctx, '#4A4A52', '#2E2E36', 2, [-46, -56.8], [0, -127.2, 0, -133.6], [0, -127.2, 46, -56.8])
    oval(ctx, '#E9B84B', 0, -133.6, 4)
  })
}

/** Red and white bands on a rock, and a light on top. */
export function lighthouse(): Sprite {
  return erected('lighthouse', 116, 224, 4, (ctx) => {
    ball(ctx, '#7A6048', '#4A3826', 2, 0, -8, 40, 12)
    // Each band reaches a little under the next, so that no seam shows.
    for (let i = 0; i < 8; i++) box(ctx, i % 2 ? '#E8E2DA' : '#C8352B', -22, -136 + 16 * i, 44, 16.6)
    shape(ctx, '#D8D0C8', [-22, -136], [22, -136], [14, -150], [-14, -150])
    box(ctx, '#3A2A1A', -16, -172, 32, 22)
    box(ctx, '#FFE9A0', -12, -169, 24, 16)
    // Centred on the lamp, which spans -169 to -153, and painted after it so that the glow spills
    // over the frame.
    oval(ctx, 'rgba(255,230,150,0.35)', 0, -161, 10)
    inked(ctx, '#2E6FA8', '#1E4A75', 2, [-18, -172], [18, -172], [0, -190])
  })
}
