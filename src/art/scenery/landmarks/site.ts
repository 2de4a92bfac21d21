import { contactShadow } from '../../light'
import { obj, type Sprite } from '../sprites'

type Paint = (ctx: CanvasRenderingContext2D) => void

/**
 * A sprite that is painted from the middle of its foot: x from the centre line, y from the ground line, which lies so many
 * pixels above the lower edge.
 */
export function rooted(key: string, w: number, h: number, foot: number, paint: Paint): Sprite {
  return obj(key, w, h, (ctx) => {
    ctx.translate(w / 2, h - foot)
    paint(ctx)
  })
}

/** The same, with its shadow on the ground. */
export function erected(key: string, w: number, h: number, foot: number, paint: Paint): Sprite {
  return rooted(key, w, h, foot, (ctx) => {
    contactShadow(ctx, 0, foot - 3, 0.4 * w, 8)
    paint(ctx)
  })
}
