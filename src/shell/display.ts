import type { Backend } from '../render/backend'

interface Display {
  canvas: HTMLCanvasElement | null
  /** Every frame is drawn through it: the GPU renderer's context, or the canvas's own. */
  ctx: GameContext | null
  /** The GPU renderer's context, while it draws the canvas. */
  gl?: Backend
  stage: HTMLElement | null
  /** Canvas pixels per logical pixel. */
  q: number
}

/** Where the game is shown; null until it starts. */
export const display: Display = { canvas: null, ctx: null, stage: null, q: 2 }
