/*
 * Paints two palaces, each as a hall with a lower roof, a narrow storey and an upper roof. The
 * coordinates come from `erected`: x runs from the centre line, and heights are negative because y
 * grows downwards from the ground. Both go from the ground up, so that each roof covers the top of
 * the walls below it and `upperStorey` covers the middle of the lower roof.
 */
import { box, boxOutline, line, oval, type Step, tones } from '../../../core'
import { ball, inked, signboard, slab, WOODEN, within } from '../carpentry'
import { drawRoof } from '../roofs'
import type { Sprite } from '../sprites'
import { erected } from './site'

type Ctx = CanvasRenderingContext2D

/** The emperor's hall: red walls under two golden roofs. */
export function palace(sign?: string | null): Sprite {
  return erected(`palace|${sign ?? ''}`, 320, 256, 4, (ctx) => {
    box(ctx, '#E9E2D2', -78, -16, 156, 16)
    for (let s = 0; s < 6; s++) box(ctx, '#CFC6B2', -78 + 26 * s, -16, 3, 16)
    box(ctx, '#D8D0BD', -86, -24, 172, 8)
    box(ctx, '#B23A2E', -82, -120, 164, 96)
    box(ctx, '#9A2E24', -82, -38, 164, 14)
    for (const x of [-74, -6, 62]) box(ctx, '#7E1F18', x, -120, 13, 96)
    // The fractions are shares of the wall's height of 96, counted from its top at -120. The door
    // covers most of the middle post, so it has to follow the posts.
    box(ctx, '#3A1E18', -24, -120 + 0.26 * 96, 48, 0.64 * 96)
    boxOutline(ctx, '#E9B84B', 2, -20, -120 + 0.3 * 96, 40, 0.58 * 96)
    for (const x of [-60, 34]) box(ctx, '#E3D3A8', x, -120 + 0.28 * 96, 26, 24)
    drawRoof(ctx, -120, 188, '#E9B84B', '#9A6E1E')
    upperStorey(ctx, '#B23A2E', '#7E1F18', -172, 21)
    drawRoof(ctx, -174.4, 168, '#E9B84B', '#9A6E1E')
    oval(ctx, '#E9B84B', 0, -219.2, 6)
    box(ctx, '#C8902A', -2, -228.8, 4, 6)
    if (sign) signboard(ctx, WOODEN, 0, -120, 96, 28, 21, sign)
  })
}

const SEA_BLUE = { face: '#1E5E7E', rim: '#0E3346', text: '#CFEFF7' }

/** The palace of a king below the sea, with a shell for a gate. */
export function dragonPalace(sign?: string | null): Sprite {
  return erected(`dragonPalace|${sign ?? ''}`, 320, 224, 4, (ctx) => {
    box(ctx, '#2C6E8E', -84, -18, 168, 18)
    box(ctx, '#3E8FB0', -92, -26, 184, 8)
    slab(ctx, tones(ctx, [0, -122], [0, -26], { 0: '#6FC3DE', 1: '#2E7FA6' }), '#1E5E7E', 2, -86, -122, 172, 96, 0)
    for (const x of [-76, -6, 64]) box(ctx, '#1E5E7E', x, -122, 12, 96)
    const arch = -122 + 0.3 * 96
    const gate: Step[] = [
      [-30, -26],
      [-30, arch, 0, arch],
      [30, arch, 30, -26],
    ]
    inked(ctx, '#F0E8D8', '#9A8A70', 2, ...gate)
    // The outer ribs need the gate as a limit: at x = 26 the shell is only about 66 high, while
    // the ribs go up to 78.8.
    within(ctx, gate, () => {
      for (let x = -26; x <= 26; x += 13) line(ctx, '#B0A080', 2, [x, -26], [x, -122 + 0.45 * 96])
    })
    drawRoof(ctx, -122, 196, '#3E8FB0', '#1E5E7E')
    upperStorey(ctx, '#2E7FA6', '#1E5E7E', -164, 11)
    drawRoof(ctx, -166.8, 176, '#3E8FB0', '#1E5E7E')
    ball(ctx, '#FFFFFF', '#CFE0E8', 2, 0, -208.4, 7)
    if (sign) signboard(ctx, SEA_BLUE, 0, -122, 100, 28, 21, sign)
  })
}

/** Stands on the lower roof and carries the upper one. */
function upperStorey(ctx: Ctx, wall: string, post: string, top: number, h: number): void {
  box(ctx, wall, -52, top, 104, h)
  // Each post is 8 wide, so the last one ends at 52, flush with the wall.
  for (const x of [-52, -4, 44]) box(ctx, post, x, top, 8, h)
}
