import { baked, glow, kept, rgba, rounded, tones } from '../../../core'
import { PAL } from '../../palette'
import { rrect } from '../../shading'
import { framed } from '../frame'
import { compose } from './compositor'
import type { HumanLook } from './look'
import { color } from './pose'

type Ctx = CanvasRenderingContext2D

/** What a portrait shows of a figure, in figure units: from above the hair to below the belt. */
const BUST = { top: -60, height: 50 }

/** A bust in a dark frame, under a warm lamp. */
export function drawPortrait(ctx: Ctx, x: number, y: number, w: number, h: number, look?: HumanLook | null): void {
  const edge = Math.min(w, h)
  const middle = x + w / 2
  const lamp = y + 0.16 * h
  const scale = (0.88 * h) / BUST.height
  kept(ctx, () => {
    const dark = tones(ctx, [0, y], [0, y + h], { 0: 'rgba(34,26,46,0.95)', 1: 'rgba(18,14,26,0.97)' })
    rounded(ctx, dark, x, y, w, h, Math.max(6, 0.07 * edge))
    const warm = { 0: 'rgba(255,238,205,0.18)', 1: 'rgba(255,238,205,0)' }
    light(() => glow(ctx, [middle, lamp, 2], [middle, lamp, 0.72 * h], warm))
    kept(ctx, () => {
      rrect(ctx, x + 1, y + 1, w - 2, h - 2, Math.max(5, 0.06 * edge))
      ctx.clip()
      ctx.translate(middle, y + 0.1 * h - BUST.top * scale)
      // Warmer than the skin of figures in the open.
      const skin = color(look?.skin) ?? '#F0C9A0'
      compose(ctx, { ...look, skin, scale, dir: 'down', moving: false, phase: 0.6 })
    })
    light(() => tones(ctx, [0, y + 0.62 * h], [0, y + h], { 0: 'rgba(0,0,0,0)', 1: 'rgba(0,0,0,0.32)' }))
  })

  /** Lays light or dusk over the whole picture. A context that can't make it goes without. */
  function light(make: () => CanvasGradient): void {
    try {
      rounded(ctx, make(), x, y, w, h, 10)
    } catch {}
  }
}

/** A new picture of the whole figure in a golden frame. */
export function avatar(look: HumanLook, size?: number): HTMLCanvasElement {
  const edge = size || 76
  const light = rgba(color(look.robe) ?? PAL.red, 0.55)
  return baked(edge, edge, (ctx) =>
    framed(ctx, edge, '#3A2C1E', light, 0.42, () => {
      ctx.translate(edge / 2, 0.98 * edge)
      compose(ctx, { ...look, scale: (edge / 62) * 1.05, dir: 'down', moving: false, phase: 0 })
    }),
  )
}
