import { baked, box, disc, H, stroke, tones, W } from '../../core'

type Ctx = CanvasRenderingContext2D

interface Sprite {
  readonly x: number
  readonly y: number
  readonly size: number
  /** Which of the four pictures it shows. */
  readonly cell: number
}

const SPRITES = 170
const CELL = 64

/** The same sprites in every test and at every run. */
export const sprites: readonly Sprite[] = scattered()

function scattered(): Sprite[] {
  let state = 20260912
  const draw = () => {
    state = (Math.imul(state, 1664525) + 1013904223) >>> 0
    return state / 2 ** 32
  }
  return Array.from({ length: SPRITES }, (_, i) => ({
    x: 8 + 460 * draw(),
    y: 8 + 840 * draw(),
    size: 16 + 48 * draw(),
    cell: i % 4,
  }))
}

/** Four round pictures side by side. */
export function atlas(): HTMLCanvasElement {
  return baked(4 * CELL, CELL, (ctx) => {
    for (const [i, color] of ['#7FC97F', '#E0A45C', '#7FA8E0', '#D97FA8'].entries()) {
      disc(ctx, color, CELL * i + 32, 32, 26)
      disc(ctx, 'rgba(255,255,255,0.35)', CELL * i + 24, 24, 9)
      ctx.beginPath()
      ctx.arc(CELL * i + 32, 32, 26, 0, 2 * Math.PI)
      stroke(ctx, 'rgba(0,0,0,0.5)', 3)
    }
  })
}

/** Something that draws a frame at a time in seconds. */
export type Drawing = (t: number) => void

/** Draws as much as a frame of the game does. */
export function sceneOn(ctx: Ctx): Drawing {
  const pictures = atlas()
  const sky = tones(ctx, [0, 0], [0, H], { 0: '#0C0918', 0.55: '#251A38', 1: '#6E3346' })
  return (t) => {
    ctx.resetTransform()
    ctx.clearRect(0, 0, W, H)
    box(ctx, sky, 0, 0, W, H)
    const dx = 3 * Math.sin(0.7 * t)
    for (const [i, { x, y, size, cell }] of sprites.entries()) {
      ctx.drawImage(pictures, CELL * cell, 0, CELL, CELL, x + dx, y + 2 * Math.sin(t + i), size, size)
    }
    ctx.globalCompositeOperation = 'lighter'
    ctx.globalAlpha = 0.08
    box(ctx, '#FFE9B0', 0, 0, W, H)
    ctx.globalAlpha = 1
    ctx.globalCompositeOperation = 'source-over'
  }
}
