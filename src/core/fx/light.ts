import { once } from '../bakes'
import { baked, kept } from '../canvases'
import { shade } from '../colors'
import { arc, cut, line } from '../strokes'
import type { FxRecord } from './fx'
import { add, type NewFx } from './list'

type Ctx = GameContext

/**
 * Admits a decoration of light. It covers what lies beneath it: light that were added up would turn every colour white
 * on a sunny meadow.
 */
export function light<F extends NewFx>(effect: F): FxRecord {
  const { draw } = effect
  return add({
    ...effect,
    deco: true,
    draw: (ctx, p) => kept(ctx, () => draw(ctx, p)),
  })
}

/** Lines of 10 pixels, around the middle of a square of 160. */
const LINES = {
  circle: (ctx: Ctx, color: string) => arc(ctx, color, 10, 0, 0, 48, 0, 2 * Math.PI),
  blade: (ctx: Ctx, color: string) => cut(ctx, color, 10, 54, -0.7, 0.7),
  ray: (ctx: Ctx, color: string) => line(ctx, color, 10, [-48, 0], [48, 0]),
}

/** By line and colour. */
const halos = new Map<string, HTMLCanvasElement>()

/**
 * The glow around a line, without the line. It is blurred once and then only copied: to blur a line in every frame takes
 * a hundred times as long as to draw it. So soft a picture needs only half the pixels.
 */
export function halo(kind: keyof typeof LINES, color: string): HTMLCanvasElement {
  return once(halos, `${kind}|${color}`, () =>
    baked(80, 80, (ctx) => {
      // The line itself stays outside the picture; only its shadow falls into it.
      ctx.translate(40 - 80, 40)
      ctx.scale(0.5, 0.5)
      ctx.shadowOffsetX = 80
      ctx.shadowBlur = 7
      ctx.shadowColor = color
      LINES[kind](ctx, color)
    }),
  )
}

/** The heart of a light. It can be told from a ground of the light's own colour. */
export function heart(color: string): string {
  return shade(color, 0.45)
}

/** A circle that glows. A thin line glows less than a thick one. */
export function shiningCircle(ctx: Ctx, color: string, width: number, x: number, y: number, r: number): void {
  arc(ctx, heart(color), width, x, y, r, 0, 2 * Math.PI)
  const alpha = ctx.globalAlpha
  ctx.globalAlpha = (alpha * width) / 10
  glowing(ctx, halo('circle', color), x, y, (r * 80) / 48)
  ctx.globalAlpha = alpha
}

/** Draws a glow disc around a point, in any size. */
export function glowing(ctx: Ctx, disc: HTMLCanvasElement, x: number, y: number, r: number): void {
  ctx.drawImage(disc, x - r, y - r, 2 * r, 2 * r)
}
