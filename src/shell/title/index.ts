import { baked, H, Quality, W } from '../../core'
import { birds, clouds, fireflies, moonShafts, petals, stars } from './accents'
import { paintTitleBase } from './landscape'
import { drawTitleType, TYPE_H, TYPE_Y0 } from './lettering'

/** What does not move is painted once and copied. */
let titleBase: HTMLCanvasElement | null = null
let titleType: HTMLCanvasElement | null = null
let isWatchingFonts = false

/** One frame of the night landscape behind the menu, at a time in seconds. */
export function drawTitleBG(ctx: CanvasRenderingContext2D, t: number, hasLettering: boolean): void {
  watchTitleFonts()
  const isLow = Quality.is('mobile')
  titleBase ??= baked(W, H, paintTitleBase)
  ctx.drawImage(titleBase, 0, 0)
  stars(ctx, t, isLow ? 14 : 26)
  if (!isLow) moonShafts(ctx, t)
  clouds(ctx, t, isLow)
  birds(ctx, t)
  petals(ctx, t, isLow ? 12 : 24)
  if (!isLow) fireflies(ctx, t)
  if (!hasLettering) return
  titleType ??= baked(W, TYPE_H, (strip) => {
    strip.translate(0, -TYPE_Y0)
    drawTitleType(strip)
  })
  ctx.drawImage(titleType, 0, TYPE_Y0 + 4 * Math.sin(1.1 * t))
}

/** The handwriting may arrive after the first frames: then the title is lettered anew. */
function watchTitleFonts(): void {
  if (isWatchingFonts) return
  isWatchingFonts = true
  document.fonts?.ready.then(() => {
    titleBase = null
    titleType = null
  })
}
