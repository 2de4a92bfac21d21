/*
 * Paints a fighting platform, a boundary stone and a cave, built up from simple boxes, slabs and
 * ovals. All three go through `erected`, so the ground is at y = 0 and negative values lie above
 * it. Parts overlap by a few pixels to hide their joints, which makes the order of painting
 * matter.
 */
import { box, boxOutline, inscription, lettering, line, oval, rounded, shape, tones } from '../../../core'
import { inked, slab } from '../carpentry'
import type { Sprite } from '../sprites'
import { erected } from './site'

type Ctx = CanvasRenderingContext2D

/** A stepped platform for fights, under the flag of the martial arts. */
export function arena(): Sprite {
  return erected('arena', 188, 160, 4, (ctx) => {
    const steps = [
      [66, '#9A948A'],
      [58, '#ADA795'],
      [50, '#C1BBAE'],
      [46, '#D5CFC2'],
    ] as const
    // Steps are 10 high and listed from the lowest: the first spans -10 to 0, the fourth -40 to
    // -30.
    for (const [n, [half, color]] of steps.entries()) step(ctx, color, half, -10 - 10 * n)
    for (let x = -44; x <= 40; x += 12) line(ctx, 'rgba(120,110,90,0.55)', 1, [x, -39], [x, -31])
    for (const x of [-46, -2, 34]) {
      box(ctx, tones(ctx, [x, 0], [x + 7, 0], { 0: '#A64A38', 0.4: '#8B3A2E', 1: '#6E2A20' }), x, -54, 7, 18)
      box(ctx, '#5A4432', x - 1, -37, 9, 3)
    }
    for (const x of [-46, 34]) {
      box(ctx, '#8B3A2E', x, -68, 7, 16)
      box(ctx, 'rgba(255,255,255,0.14)', x, -68, 2, 16)
    }
    // The beam covers the joint between the lower posts, which start at -54, and the corner posts,
    // which end at -52. The flagpole then stands on its upper edge at -56.
    box(ctx, tones(ctx, [0, -56], [0, -48], { 0: '#A03828', 1: '#7E2A1E' }), -47, -56, 90, 8)
    line(ctx, '#E9B84B', 1.2, [-45, -52], [41, -52])
    box(ctx, '#4A3C2C', -4, -92, 4, 36)
    inked(ctx, '#C8352B', '#5A1E18', 1.6, [-2, -84], [26, -76], [-2, -68])
    lettering(ctx, '#F3EAD6', 9, '武', 7, -76)
  })
}

function step(ctx: Ctx, color: string, half: number, top: number): void {
  box(ctx, color, -half, top, 2 * half, 10)
  box(ctx, 'rgba(255,255,255,0.20)', -half, top, 2 * half, 2.2)
  box(ctx, 'rgba(40,34,26,0.22)', -half, top + 8, 2 * half, 2)
  boxOutline(ctx, 'rgba(90,84,72,0.5)', 1, -half, top, 2 * half, 10)
}

/** A boundary stone. */
export function statue(sign?: string | null): Sprite {
  return erected(`statue|${sign ?? ''}`, 56, 84, 2, (ctx) => {
    slab(ctx, '#A5A29A', '#6B655D', 1.6, -18, -14, 36, 14, 3)
    box(ctx, 'rgba(60,80,50,0.25)', -14, -4, 10, 3)
    const stone = tones(ctx, [-14, 0], [14, 0], { 0: '#D5CFC2', 0.5: '#C4BEA8', 1: '#A8A294' })
    slab(ctx, stone, '#8E8C86', 1.8, -14, -66, 28, 54, 4)
    boxOutline(ctx, 'rgba(110,104,92,0.6)', 1, -10.5, -62.5, 21, 47)
    box(ctx, 'rgba(60,80,50,0.22)', -12, -20, 5, 6)
    box(ctx, 'rgba(60,80,50,0.22)', 8, -32, 4, 5)
    shape(ctx, '#9A948A', [-16, -66], [-8, -78, 0, -76], [8, -78, 16, -66])
    // An empty sign falls back to one character, so the division below never has a zero under it.
    const text = sign || '界'
    // More than two characters are smaller.
    inscription(ctx, '#3A2E22', Math.min(15, 42 / [...text].length), text, 0, -39)
  })
}

/** A rock with a cave behind a curtain of falling water. */
export function cave(): Sprite {
  return erected('cave', 220, 192, 4, (ctx) => {
    // Reaches 4 below the ground line, down to the edge of the sprite, as do both layers of the
    // opening.
    slab(ctx, '#7A6048', '#4A3826', 2, -86, -120, 172, 124, 14)
    for (let r = 0; r < 10; r++) oval(ctx, '#5E4A34', -70 + 15 * r, -100 + 20 * (r % 3), 8 + 4 * (r % 3))
    rounded(ctx, '#241A12', -34, -70, 68, 74, 20)
    rounded(ctx, '#120C08', -26, -58, 52, 62, 16)
    for (let j = 0; j < 11; j++) {
      const x = -33 + 6 * j
      // Odd strands bend right and even ones left, and each returns to its own x at the bottom.
      line(ctx, 'rgba(200,230,245,0.7)', 3, [x, -66], [x + (j % 2 ? 3 : -3), -30, x, -2])
    }
    box(ctx, 'rgba(210,240,250,0.5)', -34, -66, 68, 4)
    for (let m = 0; m < 14; m++) oval(ctx, '#4E8F45', -70 + 10 * m, m % 2 ? -117 : -120, 6)
  })
}
