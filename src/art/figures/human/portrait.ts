import { baked, kept, rgba } from '../../../core'
import { PAL } from '../../palette'
import { rrect } from '../../shading'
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
    ctx.fillStyle = blend(ctx.createLinearGradient(0, y, 0, y + h), 'rgba(34,26,46,0.95)', 'rgba(18,14,26,0.97)')
    rrect(ctx, x, y, w, h, Math.max(6, 0.07 * edge))
    ctx.fill()
    light(() =>
      blend(
        ctx.createRadialGradient(middle, lamp, 2, middle, lamp, 0.72 * h),
        'rgba(255,238,205,0.18)',
        'rgba(255,238,205,0)',
      ),
    )
    kept(ctx, () => {
      rrect(ctx, x + 1, y + 1, w - 2, h - 2, Math.max(5, 0.06 * edge))
      ctx.clip()
      ctx.translate(middle, y + 0.1 * h - BUST.top * scale)
      // Warmer than the skin of figures in the open.
      const skin = color(look?.skin) ?? '#F0C9A0'
      compose(ctx, { ...look, skin, scale, dir: 'down', moving: false, phase: 0.6 })
    })
    light(() => blend(ctx.createLinearGradient(0, y + 0.62 * h, 0, y + h), 'rgba(0,0,0,0)', 'rgba(0,0,0,0.32)'))
  })

  /** Lays light or dusk over the whole picture. A context that can't make it goes without. */
  function light(make: () => CanvasGradient): void {
    try {
      ctx.fillStyle = make()
    } catch {
      return
    }
    rrect(ctx, x, y, w, h, 10)
    ctx.fill()
  }
}

/** A new picture of the whole figure in a golden frame. */
export function avatar(look: HumanLook, size?: number): HTMLCanvasElement {
  const edge = size || 76
  return baked(edge, edge, (ctx) => {
    const glow = ctx.createRadialGradient(edge / 2, 0.42 * edge, 2, edge / 2, 0.5 * edge, 0.7 * edge)
    for (const ground of ['#3A2C1E', blend(glow, rgba(color(look.robe) ?? PAL.red, 0.55), 'rgba(0,0,0,0)')]) {
      ctx.fillStyle = ground
      ctx.fillRect(0, 0, edge, edge)
    }
    kept(ctx, () => {
      ctx.translate(edge / 2, 0.98 * edge)
      compose(ctx, { ...look, scale: (edge / 62) * 1.05, dir: 'down', moving: false, phase: 0 })
    })
    ctx.strokeStyle = PAL.gold
    ctx.lineWidth = 3
    ctx.strokeRect(1.5, 1.5, edge - 3, edge - 3)
  })
}

function blend(gradient: CanvasGradient, from: string, to: string): CanvasGradient {
  gradient.addColorStop(0, from)
  gradient.addColorStop(1, to)
  return gradient
}
