interface Display {
  canvas: HTMLCanvasElement | null
  /** Every frame is drawn through it: the GPU renderer's context, or the canvas's own. */
  ctx: CanvasRenderingContext2D | null
  stage: HTMLElement | null
  /** Canvas pixels per logical pixel. */
  q: number
}

/** Where the game is shown; null until it starts. */
export const display: Display = { canvas: null, ctx: null, stage: null, q: 2 }
