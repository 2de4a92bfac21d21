import { box, rounded, shape } from '../../core'
import { inked, signboard, WOODEN } from './carpentry'
import { obj, type Sprite } from './sprites'

/** The gate of a city, with its name. */
export function gate(sign?: string | null): Sprite {
  return obj(`gate|${sign ?? ''}`, 160, 128, (ctx) => {
    for (const x of [18, 120]) box(ctx, '#8B3A2E', x, 38.4, 22, 83.2)
    inked(ctx, '#4A4A52', '#2E2E36', 2, [0, 41.6], [80, 9.6, 160, 41.6], [80, 28.8, 0, 41.6])
    // The ridge is as long as the crown of the roof can carry.
    rounded(ctx, '#6A6A74', 38, 23, 84, 7, 3)
    for (const x of [40, 108]) shape(ctx, '#C8A24A', [x, 28.5], [x + 12, 28.5], [x + 6, 15.5])
    signboard(ctx, WOODEN, 80, 58.2, 116, 30, 22, sign || '临江城')
  })
}
