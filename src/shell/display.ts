import type { GLContext } from '../render/backend'

interface Display {
  canvas: HTMLCanvasElement | null
  /** Every frame is drawn through it: the GPU renderer's context, or the canvas's own. */
  ctx: CanvasRenderingContext2D | null
  /** The GPU renderer's context, while it draws the canvas. */
  gl?: GLContext
  stage: HTMLElement | null
  /** Canvas pixels per logical pixel. */
  q: number
}

/** Where the game is shown; null until it starts. */
export const display: Display = { canvas: null, ctx: null, stage: null, q: 2 }
