import { Bakes, baked, H, kept, lettered, Quality, W } from '../../core'
import { birds, clouds, fireflies, moonShafts, petals, stars } from './accents'
import { paintTitleBase } from './landscape'
import { drawTitleType, TYPE_H, TYPE_Y0 } from './lettering'

/** What does not move is painted once and copied. */
const pictures = lettered(new Bakes('title', 2, 2))

/** The first frame paints where it is seen: without copies, the title comes sooner. */
let isShown = false

/** One frame of the night landscape behind the menu, at a time in seconds. */
export function drawTitleBG(ctx: GameContext, t: number, hasLettering: boolean): void {
  const isLow = Quality.is('mobile')
  const isFirst = !isShown
  isShown = true
  if (isFirst) kept(ctx, () => paintTitleBase(ctx))
  else ctx.drawImage(pictures.once('night', landscape), 0, 0)
  stars(ctx, t, isLow ? 14 : 26)
  if (!isLow) moonShafts(ctx, t)
  clouds(ctx, t, isLow)
  birds(ctx, t)
  petals(ctx, t, isLow ? 12 : 24)
  if (!isLow) fireflies(ctx, t)
  if (!hasLettering) return
  if (isFirst) kept(ctx, () => drawTitleType(ctx))
  else ctx.drawImage(pictures.once('name', nameStrip), 0, TYPE_Y0 + 4 * Math.sin(1.1 * t))
}

const landscape = () => baked(W, H, paintTitleBase)

/** The name of the game, with what belongs to it. */
function nameStrip(): HTMLCanvasElement {
  return baked(W, TYPE_H, (strip) => {
    strip.translate(0, -TYPE_Y0)
    drawTitleType(strip)
  })
}
