declare global {
  /** What both contexts of the game's canvas do alike, the GPU's and the plain one. Its painters use nothing else. */
  interface GameContext
    extends CanvasCompositing,
      CanvasDrawImage,
      CanvasRect,
      CanvasText,
      Omit<CanvasPath, 'roundRect'>,
      Omit<CanvasPathDrawingStyles, 'lineDashOffset'>,
      Omit<CanvasTransform, 'getTransform' | 'setTransform'>,
      Pick<CanvasFillStrokeStyles, 'createLinearGradient' | 'createRadialGradient'>,
      Pick<CanvasImageSmoothing, 'imageSmoothingEnabled'>,
      Pick<CanvasShadowStyles, 'shadowBlur' | 'shadowColor'>,
      Pick<CanvasState, 'save' | 'restore'>,
      Pick<CanvasTextDrawingStyles, 'font' | 'textAlign' | 'textBaseline'> {
    readonly canvas: HTMLCanvasElement
    /** A colour, or a gradient or pattern that this context has made. */
    fillStyle: string | object
    strokeStyle: string | object
    createPattern(picture: HTMLCanvasElement, repetition: string): object | null
    setTransform(a: number, b: number, c: number, d: number, e: number, f: number): void
    beginPath(): void
    fill(rule?: CanvasFillRule): void
    stroke(): void
    clip(rule?: CanvasFillRule): void
  }
}

/** A new offscreen canvas. Pictures scaled on it keep hard pixels. */
export function canvas(w: number, h: number): HTMLCanvasElement {
  const made = document.createElement('canvas')
  made.width = Math.max(1, Math.ceil(w))
  made.height = Math.max(1, Math.ceil(h))
  context(made).imageSmoothingEnabled = false
  return made
}

/**
 * The 2D context of a canvas that is drawn in 2D; only a canvas that the GPU renderer took has none. Pictures are painted
 * once, from hundreds of strokes, and then copied: the processor does that at once, while weak graphics take seconds.
 */
export function context(of: HTMLCanvasElement): CanvasRenderingContext2D {
  const ctx = of.getContext('2d', { willReadFrequently: true })
  if (!ctx) throw new Error('this canvas has no 2D context')
  return ctx
}

/** A new offscreen canvas with a picture on it. */
export function baked(w: number, h: number, draw: (ctx: CanvasRenderingContext2D) => void): HTMLCanvasElement {
  const made = canvas(w, h)
  draw(context(made))
  return made
}

/** Draws, and leaves the state of the context as it was, even when the drawing fails. */
export function kept<Result>(ctx: GameContext, draw: () => Result): Result {
  ctx.save()
  try {
    return draw()
  } finally {
    ctx.restore()
  }
}

/** Draws around a point, turned by an angle, and leaves the state of the context as it was. */
export function placed(ctx: GameContext, x: number, y: number, turn: number, draw: () => void): void {
  kept(ctx, () => {
    ctx.translate(x, y)
    ctx.rotate(turn)
    draw()
  })
}

/** Each begins a new path and closes it; filling and stroking are the caller's. */
export const path = {
  /** The corners are quadratic curves, not arcs. */
  roundRect(ctx: GameContext, x: number, y: number, w: number, h: number, r: number): void {
    const rr = Math.min(r, Math.abs(w) / 2, Math.abs(h) / 2)
    ctx.beginPath()
    ctx.moveTo(x + rr, y)
    ctx.lineTo(x + w - rr, y)
    ctx.quadraticCurveTo(x + w, y, x + w, y + rr)
    ctx.lineTo(x + w, y + h - rr)
    ctx.quadraticCurveTo(x + w, y + h, x + w - rr, y + h)
    ctx.lineTo(x + rr, y + h)
    ctx.quadraticCurveTo(x, y + h, x, y + h - rr)
    ctx.lineTo(x, y + rr)
    ctx.quadraticCurveTo(x, y, x + rr, y)
    ctx.closePath()
  },

  ellipse(ctx: GameContext, cx: number, cy: number, rx: number, ry: number, turn = 0): void {
    ctx.beginPath()
    ctx.ellipse(cx, cy, Math.abs(rx), Math.abs(ry), turn, 0, Math.PI * 2)
    ctx.closePath()
  },

  poly(ctx: GameContext, points: readonly (readonly [number, number])[]): void {
    const [first, ...others] = points
    ctx.beginPath()
    if (first) ctx.moveTo(...first)
    for (const point of others) ctx.lineTo(...point)
    ctx.closePath()
  },
}
