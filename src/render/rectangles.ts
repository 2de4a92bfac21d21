/*
 * Fills and clears rectangles, as quads where the GPU can do it and on the shadow canvas where it
 * can't. `fillRect` chooses by state first and by style second, so the helpers for gradients and
 * patterns meet no clips and no blur. Sizes come in before the transform; boxes are in canvas
 * pixels after it.
 */
import type { Backend } from './backend'
import { BAKE_MAX_SIDE } from './bakes'
import { colorToRgba } from './colors'
import { boxOf, grown, moved } from './geometry'
import { compSupported } from './quads'
import { shadowPad } from './shadow'
import { fk, Gradient, gradKey, Pattern, realStyle } from './styles'

export function fillRect(to: Backend, x: number, y: number, w: number, h: number): void {
  if (!w || !h) return
  const { quads, state, textures } = to
  const { fill, mode, transform } = state
  const color = colorToRgba(fill)
  if (state.clips.length || state.blur > 0 || !compSupported(mode)) fillPlain(to, 'fillRect:state', x, y, w, h)
  else if (color) {
    const [r, g, b, a] = color
    // Clearing replaces what is there, so it may stand in for a fill only if nothing beneath could
    // show through.
    if (a === 255 && state.alpha === 1 && mode === 'source-over' && isWhole(to, x, y, w, h)) {
      // Goes first: what still waits there would otherwise be merged on top of the new background.
      to.shadow.clear()
      quads.clear(r / 255, g / 255, b / 255, 1)
      return
    }
    quads.begin(textures.white, mode)
    quads.rectangle(transform, x, y, w, h)
    quads.part(0, 0, 0, 0)
    quads.color(color, state.alpha)
  } else if (fill instanceof Gradient) fillGradient(to, fill, x, y, w, h)
  else if (fill instanceof Pattern) fillPattern(to, fill, x, y, w, h)
  else fillPlain(to, 'fillRect:unknownstyle', x, y, w, h)
}

/** Fills in plain 2D. */
function fillPlain(to: Backend, tag: string, x: number, y: number, w: number, h: number): void {
  // Only this box is merged into the frame, so it has to hold soft edges and the shadow: a blur of
  // 4 adds 1 + 3 * 4 + 2 = 15 pixels on each side.
  const box = grown(boxOf(to.state.transform, x, y, w, h), 1 + shadowPad(to.state))
  to.shadow.draw(tag, box, (ctx) => ctx.fillRect(x, y, w, h))
}

/** A gradient is baked where it is drawn: with it moves what is seen of it. */
function fillGradient(to: Backend, fill: Gradient, x: number, y: number, w: number, h: number): void {
  const { bakes, state } = to
  const box = boxOf(state.transform, x, y, w, h)
  // Whole pixels with one to spare on each side: a box from 10.3 to 20.6 gives left 9 and width
  // 13, so the picture ends at 22.
  const [left, top] = [Math.floor(box.left) - 1, Math.floor(box.top) - 1]
  const [width, height] = [Math.ceil(box.right) - left + 1, Math.ceil(box.bottom) - top + 1]
  const m = moved(state.transform, -left, -top)
  const place = [x - left, y - top, w, h].map(fk)
  const key = `GR|${gradKey(fill)}|${place}|${[m.a, m.b, m.c, m.d, m.e, m.f].map(fk)}`
  let baked = bakes.find(key)
  if (!baked) {
    // Asked only when nothing was found: a picture baked earlier is used even if the budget is
    // spent.
    if (width > BAKE_MAX_SIDE || height > BAKE_MAX_SIDE || !bakes.hasBudget) {
      fillPlain(to, 'gradRect:toobig', x, y, w, h)
      return
    }
    baked = bakes.make(key, width, height, (ctx) => {
      ctx.setTransform(m.a, m.b, m.c, m.d, m.e, m.f)
      ctx.fillStyle = realStyle(ctx, fill)
      ctx.fillRect(x, y, w, h)
    })
  }
  to.blit(baked.texture, left, top)
}

const isPowerOf2 = (n: number) => (n & (n - 1)) === 0

/** Only pictures whose sides are powers of two repeat on every GPU. */
function fillPattern(to: Backend, { picture, repetition }: Pattern, x: number, y: number, w: number, h: number): void {
  const { quads, state, textures } = to
  const { mode, transform, alpha } = state
  if (!picture || !compSupported(mode)) return
  const { width, height } = picture
  if (repetition !== 'repeat' || !isPowerOf2(width) || !isPowerOf2(height)) {
    fillPlain(to, 'pattern:nonpot', x, y, w, h)
    return
  }
  quads.begin(textures.repeating(picture), mode, state.isSmooth)
  quads.rectangle(transform, x, y, w, h)
  // Counted in pictures from the origin of the transform, not from the rectangle: with a width of
  // 64, x = 32 and w = 128 run from 0.5 to 2.5.
  quads.part(x / width, y / height, (x + w) / width, (y + h) / height)
  quads.tint(alpha, alpha, alpha, alpha)
}

/** Whether a rectangle takes in the canvas. Half a pixel may be left over when that is no whole multiple of the screen. */
function isWhole({ canvas, state }: Backend, x: number, y: number, w: number, h: number): boolean {
  const { b, c } = state.transform
  const { left, top, right, bottom } = boxOf(state.transform, x, y, w, h)
  const takesIn = left <= 0.5 && top <= 0.5 && right >= canvas.width - 0.5 && bottom >= canvas.height - 0.5
  // The box of a turned rectangle is larger than the rectangle, so it could take in the canvas
  // while corners stay bare.
  return takesIn && b === 0 && c === 0
}

export function clearRect(to: Backend, x: number, y: number, w: number, h: number): void {
  if (!isWhole(to, x, y, w, h)) {
    // `draw` compares this very tag to work on a copy of the frame. On the empty shadow canvas,
    // clearing would take nothing away.
    to.shadow.draw('clearRect:partial', null, (ctx) => ctx.clearRect(x, y, w, h))
    return
  }
  to.shadow.clear()
  to.quads.clear(0, 0, 0, 0)
}
