type Ctx = GameContext

/** Adds a shape to the current path, from the four numbers that were gathered for it. */
type Trace = (ctx: Ctx, x: number, y: number, w: number, h: number) => void

/**
 * Shapes of one colour, gathered by alpha. Those that share a step of alpha are filled as one path, so a wide sea costs no
 * more paths than a pond. The lists stay from frame to frame, so that none is allocated anew.
 */
export class Gleams {
  private readonly color: string
  private readonly step: number
  private readonly trace: Trace
  /** By steps of alpha. Only the first `used` numbers belong to this frame. */
  private readonly gathered: { numbers: number[]; used: number }[] = []

  constructor(color: string, step: number, trace: Trace) {
    this.color = color
    this.step = step
    this.trace = trace
  }

  add(alpha: number, x: number, y: number, w: number, h: number): void {
    const n = Math.round(alpha / this.step)
    while (this.gathered.length <= n) this.gathered.push({ numbers: [], used: 0 })
    const at = this.gathered[n]
    if (!at) return
    at.numbers[at.used++] = x
    at.numbers[at.used++] = y
    at.numbers[at.used++] = w
    at.numbers[at.used++] = h
  }

  /** Paints what was gathered, and forgets it. */
  paint(ctx: Ctx, how: 'fill' | 'stroke'): void {
    ctx[`${how}Style`] = this.color
    for (const [n, at] of this.gathered.entries()) {
      if (at.used === 0) continue
      const number = (i: number) => at.numbers[i] ?? 0
      ctx.globalAlpha = n * this.step
      ctx.beginPath()
      for (let i = 0; i < at.used; i += 4) {
        this.trace(ctx, number(i), number(i + 1), number(i + 2), number(i + 3))
        // As one path, the GPU would have to bake them all where a single one is too small to be drawn at once.
        if (how === 'stroke') ctx.stroke()
      }
      if (how === 'fill') ctx.fill()
      at.used = 0
    }
  }
}
