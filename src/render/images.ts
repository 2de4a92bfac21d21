import type { Backend } from './backend'
import { WHITE } from './colors'
import type { Picture } from './dirty'
import { boxOf, grown, isIn } from './geometry'
import { compSupported } from './quads'
import { shadowPad } from './shadow'
import type { Texture } from './sheets'
import { isTraced, tracePush } from './trace'

/** Draws a part of a picture, named in the picture's own pixels, into a rectangle. */
export function drawPart(
  to: Backend,
  picture: Picture,
  sx: number,
  sy: number,
  sw: number,
  sh: number,
  dx: number,
  dy: number,
  dw: number,
  dh: number,
): void {
  if (!sw || !sh || !dw || !dh) return
  const { quads, state, textures } = to
  const { alpha, mode, transform } = state
  const { width, height } = picture
  const isWithin = sx >= 0 && sy >= 0 && sx + sw <= width && sy + sh <= height
  const isOrdinary = isWithin && sw > 0 && sh > 0 && dw > 0 && dh > 0
  if (!isOrdinary || state.clips.length || state.blur > 0 || !compSupported(mode)) {
    const box = grown(boxOf(transform, dx, dy, dw, dh), 1 + shadowPad(state))
    to.shadow.draw('drawImage:state', box, (ctx) => ctx.drawImage(picture, sx, sy, sw, sh, dx, dy, dw, dh))
    return
  }
  if (isTraced(dx, dy, dw, dh)) {
    tracePush(
      `blit src=${width}x${height} dst=${dx},${dy} ${dw}x${dh} srcRect=${[sx, sy, sw, sh]} a=${alpha} comp=${mode}`,
    )
  }
  // The game also draws what stands close to the screen: it needs no upload before it is seen.
  if (!isIn(to.screen, transform, dx, dy, dw, dh)) return
  const texture = textures.of(picture, width, height)
  quads.begin(texture, mode, state.isSmooth)
  quads.rectangle(transform, dx, dy, dw, dh)
  quads.part(sx / texture.w, sy / texture.h, (sx + sw) / texture.w, (sy + sh) / texture.h)
  quads.tint(alpha, alpha, alpha, alpha)
  to.stats.draws++
}

/** Draws a baked picture, pixel by pixel, under the state's alpha and mode. White turns into the colour. */
export function blit(
  { debugs, quads, state, textures }: Backend,
  texture: Texture,
  left: number,
  top: number,
  color = WHITE,
): void {
  const { mode } = state
  if (!compSupported(mode)) return
  const { w, h } = texture
  quads.begin(texture, mode)
  quads.corners(left, top, left + w, top, left + w, top + h, left, top + h)
  quads.part(0, 0, 1, 1)
  quads.color(color, state.alpha)
  if (isTraced(left, top, w, h)) tracePush(`bakeBlit ${left},${top} ${w}x${h}`)
  if (debugs !== 'blits') return
  quads.begin(textures.white, 'source-over')
  quads.corners(left, top, left + w, top, left + w, top + h, left, top + h)
  quads.part(0, 0, 0, 0)
  quads.tint(0.35, 0.35, 0.35, 0.35)
}
