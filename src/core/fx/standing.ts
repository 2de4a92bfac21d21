/*
 * Builds effects that stay in place, from a column of light to a flash over the whole screen. What
 * stays fixed is worked out at the call; a `draw` closure then derives size and opacity from the
 * progress `p`. The closures go through `light`, which restores the context after each drawing, so
 * they can move, rotate and blend without undoing it.
 */
import { baked } from '../canvases'
import { rgba, shade } from '../colors'
import { ease } from '../numbers'
import { box, cut, shape, stroke, tones } from '../strokes'
import { type FxRecord, fx } from './fx'
import { glowing, halo, heart, light, shiningCircle } from './light'

/** A column of light that grows from a foot point. */
export function pillar(x: number, y: number, color: string, w: number, h: number, life?: number): FxRecord {
  const sprite = column(color, w, h)
  return light({
    x,
    y,
    life: life || 0.7,
    layer: 'behind',
    draw(ctx, p) {
      const height = h * ease.outCubic(p)
      ctx.globalAlpha = (1 - p ** 2) * 0.9
      // Squeezes the full picture into the current height with its lower edge held at `y`, so the
      // column grows upwards. `w` is half its breadth.
      ctx.drawImage(sprite, x - w, y - height, 2 * w, height)
    },
  })
}

/** Light that is brightest in its middle, and fades upwards and to both sides, on a round foot. */
function column(color: string, w: number, h: number): HTMLCanvasElement {
  return baked(2 * w, h, (ctx) => {
    const foot = h - w / 3
    const bright = shade(color, 0.6)
    const across = { 0: rgba(color, 0), 0.25: rgba(color, 0.6), 0.5: bright, 0.75: rgba(color, 0.6), 1: rgba(color, 0) }
    // The curve's control point lies below the picture so that the curve itself just touches the
    // lower edge: for w = 30 and h = 120 it runs from 110 towards 130 and turns at 120.
    shape(ctx, tones(ctx, [0, 0], [2 * w, 0], across), [0, 0], [2 * w, 0], [2 * w, foot], [w, h + w / 3, 0, foot])
    // Keeps the column only as far as the next fill is opaque, which fades out its upper half.
    ctx.globalCompositeOperation = 'destination-in'
    box(ctx, tones(ctx, [0, 0], [0, h], { 0: '#0000', 0.5: '#000' }), 0, 0, 2 * w, h)
  })
}

/** A blade that sweeps through a point, one way or the other. */
export function slash(
  x: number,
  y: number,
  color: string,
  opt: { dir?: 1 | -1; ang?: number; life?: number } = {},
): FxRecord {
  const dir = opt.dir || (Math.random() < 0.5 ? 1 : -1)
  // Mirrored by `dir`: by default the blade turns from -0.9 to 0.6, or from 0.9 to -0.6.
  const start = (opt.ang ?? -0.9) * dir
  return light({
    x,
    y,
    life: opt.life || 0.3,
    draw(ctx, p) {
      const width = 8 * (1 - p) + 2
      ctx.translate(x, y)
      ctx.rotate(start + dir * p * 1.5)
      ctx.globalAlpha = (1 - p) * 0.95
      cut(ctx, color, width, 54, -0.7, 0.7)
      ctx.globalAlpha = (1 - p) * 0.45
      cut(ctx, color, 2, 54, -0.7, 0.7)
      ctx.globalAlpha = ((1 - p) * width) / 10
      glowing(ctx, halo('blade', color), 0, 0, 80)
    },
  })
}

/** A ray between two points, which swells and fades. */
export function beam(
  x0: number,
  y0: number,
  x1: number,
  y1: number,
  color: string,
  opt: { life?: number; behind?: boolean } = {},
): FxRecord {
  const [dx, dy] = [x1 - x0, y1 - y0]
  const length = Math.hypot(dx, dy)
  return light({
    x: x0,
    y: y0,
    x1,
    y1,
    life: opt.life || 0.4,
    layer: opt.behind ? 'behind' : 'front',
    draw(ctx, p) {
      const strength = Math.sin(p * Math.PI)
      ctx.translate(x0, y0)
      ctx.rotate(Math.atan2(dy, dx))
      ctx.globalAlpha = 0.9 * strength
      const width = 12 * (1 - p) + 3
      shape(ctx, color, [0, 0], [length / 2, -width, length, 0], [length / 2, width, 0, 0])
      ctx.globalAlpha = strength
      // The baked ray fills the middle 96 of 160 pixels. Stretched to 1.67 lengths and begun 0.33
      // before the start, its line spans about 0 to `length`.
      ctx.drawImage(halo('ray', color), -0.33 * length, -80, 1.67 * length, 160)
    },
  })
}

/** Lights up the whole screen, and everything on it alike. */
export function flash(color?: string, life?: number): FxRecord {
  return light({
    life: life || 0.28,
    draw(ctx, p) {
      ctx.globalCompositeOperation = 'lighter'
      ctx.globalAlpha = (1 - p) * 0.2
      box(ctx, color || '#FFFFFF', 0, 0, fx.view.w, fx.view.h)
    },
  })
}

/** Marks a target: a double ring that closes on it, with four pointers. */
export function omen(
  x: number,
  y: number,
  color: string,
  opt: { life?: number; delay?: number; big?: boolean } = {},
): FxRecord {
  const base = opt.big ? 46 : 30
  return light({
    x,
    y,
    life: opt.life || 0.5,
    delay: opt.delay || 0,
    layer: 'behind',
    draw(ctx, p) {
      const r = base * (1.3 - 0.62 * ease.outCubic(p))
      ctx.globalAlpha = 0.22 + 0.55 * Math.abs(Math.sin(2 * Math.PI * p))
      shiningCircle(ctx, color, 2.4, x, y, r)
      // Holds for the pointers too; `shiningCircle` puts back the alpha it found.
      ctx.globalAlpha *= 0.7
      shiningCircle(ctx, color, 2.4, x, y, 0.55 * r)
      ctx.beginPath()
      for (let k = 0; k < 4; k++) {
        const angle = Math.PI / 4 + (k * Math.PI) / 2
        const [cos, sin] = [Math.cos(angle), Math.sin(angle)]
        ctx.moveTo(x + cos * r * (1.65 - 0.45 * p), y + sin * r * (1.65 - 0.45 * p))
        ctx.lineTo(x + cos * r * (1.25 - 0.4 * p), y + sin * r * (1.25 - 0.4 * p))
      }
      stroke(ctx, heart(color), 2)
    },
  })
}
