import { baked, box, kept, once, placed, Quality, tones } from '../../core'
import { airOver, type LandPainter } from './land'

/** Beams of light by width and height: two widths, as high as the view. */
export const _shaftSprites = new Map<string, HTMLCanvasElement>()

/** Slanted beams of light from the sky, which slowly come and go. */
export const drawLightShafts: LandPainter = (ctx, land, camX, _camY, viewW, viewH, t) => {
  const { shafts } = airOver(land)
  kept(ctx, () => {
    ctx.globalCompositeOperation = 'lighter'
    for (let i = 0; i < (Quality.high() ? 3 : 2); i++) {
      const phase = 2.4 * i + (land.id.length % 5)
      const alpha = (0.042 + 0.03 * Math.sin(0.35 * t + phase)) * shafts
      if (alpha <= 0.012) continue
      const w = i % 2 === 0 ? 90 : 150
      const x = viewW * (0.24 + 0.28 * i) - 0.12 * camX + 30 * Math.sin(0.1 * t + phase)
      placed(ctx, x, -40, 0.16 + 0.05 * Math.sin(0.06 * t + i), () => {
        ctx.globalAlpha = alpha
        ctx.drawImage(beam(w, Math.round(viewH + 120)), -w / 2, 0)
      })
    }
  })
}

/** Brightest along its middle, and fading at both ends. */
function beam(w: number, h: number): HTMLCanvasElement {
  return once(_shaftSprites, `${w}x${h}`, () =>
    baked(w, h, (ctx) => {
      const light = { 0: 'rgba(255,244,214,0)', 0.5: 'rgba(255,244,214,1)', 1: 'rgba(255,244,214,0)' }
      box(ctx, tones(ctx, [0, 0], [w, 0], light), 0, 0, w, h)
      const ends = { 0: '#000', 0.22: 'rgba(0,0,0,0)', 0.82: 'rgba(0,0,0,0)', 1: '#000' }
      ctx.globalCompositeOperation = 'destination-out'
      box(ctx, tones(ctx, [0, 0], [0, h], ends), 0, 0, w, h)
    }),
  )
}
