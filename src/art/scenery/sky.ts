import { baked, kept, once } from '../../core'
import { pictures } from '../pictures'
import { ellipseBez } from '../shading'

type Ctx = GameContext

/** The atmosphere by time of day. Night brings its own colours over the whole scene. */
const SKY = { day: { cloud: 'rgba(255,255,250,0.40)', shadow: 'rgba(25,35,45,0.13)' } }

/** One cloud: its centre in the world, its size in pixels, and the phase that its shape depends on. */
interface CloudBlob {
  x: number
  y: number
  s: number
  ph: number
}

/** The clouds drift to the right over a span of 1800 pixels, and begin anew. */
function cloudBlobs(t: number): CloudBlob[] {
  return [0, 1, 2, 3, 4].map((i) => {
    const ph = 1327.13 * i
    const way = (53.7 * ph + (4 + 2 * (i % 3)) * t) % 1800
    return { x: (way < 0 ? way + 1800 : way) - 250, y: 40 + ((137.7 * i) % 420), s: 70 + 22 * (i % 4), ph }
  })
}

/** Five translucent ellipses, which gather towards the middle. */
function cloudShape(i: number, { s, ph }: CloudBlob, color: string): HTMLCanvasElement {
  return once(pictures.clouds, `${i}|${color}`, () =>
    baked(2.4 * s, 1.3 * s, (ctx) => {
      const { width, height } = ctx.canvas
      ctx.fillStyle = color
      for (let k = 0; k < 5; k++) {
        const x = width / 2 + Math.cos(ph + 1.7 * k) * 0.42 * s
        const y = height / 2 + Math.sin(ph + 2.1 * k) * 0.26 * s
        ellipseBez(ctx, x, y, s * (0.62 + 0.13 * k), 0.36 * s)
        ctx.fill()
      }
    }),
  )
}

/** The clouds that stand before the view, each `drop` pixels below its place. */
function drift(ctx: Ctx, camX: number, camY: number, viewW: number, t: number, color: string, drop: number): void {
  for (const [i, blob] of cloudBlobs(t).entries()) {
    const x = blob.x - camX
    if (x < -260 || x > viewW + 260) continue
    const shape = cloudShape(i, blob, color)
    const y = blob.y - camY + drop
    ctx.drawImage(shape, Math.round(x - shape.width / 2), Math.round(y - shape.height / 2))
  }
}

/** What the clouds take from the light on the ground. */
export function drawCloudShadows(ctx: Ctx, camX: number, camY: number, viewW: number, _viewH: number, t: number): void {
  kept(ctx, () => {
    ctx.globalCompositeOperation = 'multiply'
    ctx.globalAlpha = 0.85
    drift(ctx, camX, camY, viewW, t, SKY.day.shadow, 34)
  })
}

export function drawClouds(ctx: Ctx, camX: number, camY: number, viewW: number, _viewH: number, t: number): void {
  kept(ctx, () => {
    ctx.globalAlpha = 0.14
    drift(ctx, camX, camY, viewW, t, SKY.day.cloud, 0)
  })
}

/** The air between the view and the world is clear. */
export function drawHaze(_ctx: Ctx, _viewW: number, _viewH: number): void {}
