/*
 * Paints three small things of a waterfront, each as a sprite of fixed size. None of them takes an
 * argument, so a constant key is enough for `obj`, which runs the painter at the first request
 * only. Each painter works from back to front in the pixels of its own picture, with the shadow
 * first.
 */
import { arc, box, line, oval, shape, stroke, tones } from '../../core'
import { contactShadow } from '../light'
import { obj, type Sprite } from './sprites'

/** A stone bollard with the rope of a boat. */
export function mooring(): Sprite {
  return obj('mooring', 36, 40, (ctx) => {
    contactShadow(ctx, 18, 36, 12, 4)
    const stone = tones(ctx, [8, 0], [28, 0], { 0: '#C4BEA8', 0.5: '#B2AC98', 1: '#968F7C' })
    shape(ctx, stone, [8, 34], [11, 14], [18, 8, 25, 14], [28, 34])
    // `stroke` gets no points: it outlines the path that `shape` has just left, so no other
    // drawing may come between the two.
    stroke(ctx, '#6B655D', 1.4)
    oval(ctx, '#4A4438', 18, 16, 4, 2.4)
    line(ctx, '#8A6A3A', 2.4, [18, 16], [28, 8, 34, 6])
    line(ctx, 'rgba(255,255,255,0.16)', 1, [13, 32], [14.5, 16])
    box(ctx, 'rgba(60,80,50,0.25)', 9, 30, 6, 3)
  })
}

/** A fishing net, hung up to dry. */
export function netrack(): Sprite {
  return obj('netrack', 56, 62, (ctx) => {
    contactShadow(ctx, 28, 58, 18, 4)
    ctx.lineCap = 'round'
    line(ctx, '#7E6438', 3, [8, 56], [16, 10])
    line(ctx, '#7E6438', 3, [48, 56], [40, 10])
    line(ctx, '#7E6438', 3, [11, 22], [45, 22])
    ctx.lineCap = 'butt'
    const cord = 'rgba(226,222,204,0.85)'
    for (const y of [24, 31, 38, 45]) line(ctx, cord, 1, [14, y], [28, y + 5, 42, y])
    // The cords lean left and right in turn: the first runs from x = 14 to 12.8, the second from
    // 21 to 22.2.
    for (let c = 0; c < 5; c++) line(ctx, cord, 1, [14 + 7 * c, 23], [14 + 7 * c + (c % 2 ? 1.2 : -1.2), 45])
    box(ctx, '#6E5432', 16, 46, 3, 4)
    box(ctx, '#6E5432', 28, 48, 3, 4)
    box(ctx, '#6E5432', 40, 46, 3, 4)
  })
}

/** A wicker basket for the catch. */
export function creel(): Sprite {
  return obj('creel', 32, 34, (ctx) => {
    contactShadow(ctx, 16, 30, 10, 3.5)
    const wicker = tones(ctx, [6, 0], [26, 0], { 0: '#C8A060', 0.5: '#B08A52', 1: '#8E6C3C' })
    shape(ctx, wicker, [7, 12], [4, 24, 8, 28], [24, 28], [28, 24, 25, 12])
    stroke(ctx, '#6E5432', 1.3)
    const weave = 'rgba(90,66,36,0.7)'
    for (let i = 1; i <= 3; i++) line(ctx, weave, 0.9, [6 + 0.6 * i, 12 + 4 * i], [26 - 0.6 * i, 12 + 4 * i])
    for (let j = 0; j < 3; j++) line(ctx, weave, 0.9, [11 + 5 * j, 12], [10.5 + 5.5 * j, 28])
    box(ctx, '#5A4028', 13, 8, 6, 4)
    // As y grows downwards, the half turn from π to 2π is the upper one, which makes the handle.
    arc(ctx, '#8E6C3C', 1.6, 16, 12, 6, Math.PI, 2 * Math.PI)
  })
}
