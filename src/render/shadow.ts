import { canvas, context, kept } from '../core'
import type { Backend } from './backend'
import { type Box, isEmpty, overlap, union } from './geometry'
import { pathBBox, replayPath } from './paths'
import type { Blend } from './quads'
import { FRESH, type State } from './recorder'
import { stats } from './stats'
import { realStyle } from './styles'
import { traceFallback } from './trace'

type Ctx = CanvasRenderingContext2D

/** Modes that need no look at what lies beneath until the picture is merged. */
const BLIND = ['source-over', 'lighter', 'multiply'] as const
type Blind = (typeof BLIND)[number]

function isBlind(mode: string): mode is Blind {
  return BLIND.includes(mode as Blind)
}

/** How far a blurred shadow reaches beyond its shape. */
export function shadowPad({ blur }: State): number {
  return blur > 0 ? 3 * blur + 2 : 0
}

/**
 * A canvas as large as the game's, where everything is drawn that the GPU can't draw with the pixels of a plain canvas. Its
 * content joins the frame before the next quad, so that the order of drawing holds.
 */
export class Shadow {
  private readonly to: Backend
  private readonly ctx: Ctx
  private readonly crop: Ctx
  /** What was drawn since the last merge. */
  private waiting: { mode: Blend; box: Box } | null = null
  /** Something was drawn in this frame: a soft rim may remain outside the boxes that were merged. */
  private isUsed = false

  constructor(to: Backend) {
    this.to = to
    this.ctx = context(canvas(to.canvas.width, to.canvas.height))
    // Canvases of the core begin with hard pixels.
    this.ctx.imageSmoothingEnabled = true
    this.crop = context(canvas(1, 1))
  }

  resize(): void {
    const { width, height } = this.to.canvas
    Object.assign(this.ctx.canvas, { width, height })
    this.forget()
  }

  /**
   * Draws with everything that the state says, within every clip. The tag tells debuggers why. The box holds whatever may
   * change; null stands for the whole canvas. What can't be drawn changes nothing.
   */
  draw<Result>(tag: string, box: Box | null, act: (ctx: Ctx) => Result): Result | undefined {
    const { mode } = this.to.state
    traceFallback(this.to, tag, box)
    stats.fallback2d++
    // Clearing looks at what lies beneath: it takes it away.
    if (!isBlind(mode) || tag === 'clearRect:partial') return this.drawInto(act)
    const isJoining = mode === this.waiting?.mode && mode !== 'multiply'
    if (!isJoining) this.merge()
    const result = this.run(act)
    this.hold(mode, this.to.state.clips.reduce(withinClip, overlap(box ?? this.to.screen, this.to.screen)))
    return result
  }

  /** Draws into a copy of the frame, which then takes the frame's place. */
  private drawInto<Result>(act: (ctx: Ctx) => Result): Result | undefined {
    const { ctx, to } = this
    to._flush()
    to._drainNow()
    kept(ctx, () => {
      ctx.globalCompositeOperation = 'copy'
      ctx.drawImage(to.canvas, 0, 0)
    })
    const result = this.run(act)
    this.hold('replace', this.to.screen)
    this.merge()
    return result
  }

  private run<Result>(act: (ctx: Ctx) => Result): Result | undefined {
    const { ctx } = this
    const { state } = this.to
    this.isUsed = true
    try {
      return kept(ctx, () => {
        for (const { path, rule } of state.clips) {
          if (!path.length) continue
          ctx.beginPath()
          replayPath(ctx, path)
          ctx.clip(rule)
        }
        ctx.beginPath()
        applyState(ctx, state)
        return act(ctx)
      })
    } catch {
      return undefined
    }
  }

  private hold(mode: Blend, box: Box): void {
    if (isEmpty(box)) return
    this.waiting = { mode, box: this.waiting ? union(this.waiting.box, box) : box }
    this.to.quads.interrupt = this.merge
  }

  /** Adds to the frame what was drawn here. */
  readonly merge = (): void => {
    if (!this.waiting) return
    const { mode, box } = this.waiting
    this.forget()
    const { quads, textures } = this.to
    const [left, top] = [Math.floor(box.left), Math.floor(box.top)]
    const [w, h] = [Math.ceil(box.right) - left, Math.ceil(box.bottom) - top]
    const { canvas: crop } = this.crop
    // Setting its size empties a canvas.
    Object.assign(crop, { width: w, height: h })
    this.crop.drawImage(this.ctx.canvas, -left, -top)
    this.ctx.clearRect(left, top, w, h)
    const texture = textures.upload(crop)
    quads.begin(texture, mode)
    quads.corners(left, top, left + w, top, left + w, top + h, left, top + h)
    quads.part(0, 0, 1, 1)
    quads.tint(1, 1, 1, 1)
    quads.close()
    textures.release(texture)
    stats.fallback2dMerges++
  }

  /** Drops what waits, and empties the canvas. */
  clear(): void {
    if (this.isUsed) this.ctx.clearRect(0, 0, this.ctx.canvas.width, this.ctx.canvas.height)
    this.isUsed = false
    this.forget()
  }

  /** Nothing waits any more. */
  private forget(): void {
    this.waiting = null
    this.to.quads.interrupt = null
  }
}

/** What remains of a box within a clip. A clip without a path restricts nothing. */
function withinClip(box: Box, { path }: State['clips'][number]): Box {
  const bounds = pathBBox(path)
  return bounds ? overlap(box, bounds) : box
}

/** What a context calls the rest of a state. */
const SETTINGS = [
  ['globalAlpha', 'alpha'],
  ['globalCompositeOperation', 'mode'],
  ['imageSmoothingEnabled', 'isSmooth'],
  ['lineWidth', 'lineWidth'],
  ['lineCap', 'lineCap'],
  ['lineJoin', 'lineJoin'],
  ['miterLimit', 'miterLimit'],
  ['font', 'font'],
  ['textAlign', 'textAlign'],
  ['textBaseline', 'textBaseline'],
  ['shadowBlur', 'blur'],
  ['shadowColor', 'shadowColor'],
] as const

/** Sets a fresh context to a state, but for its clips. What is as in any fresh one is left alone: setting it takes time. */
export function applyState(ctx: Ctx, state: State): void {
  const { a, b, c, d, e, f } = state.transform
  ctx.setTransform(a, b, c, d, e, f)
  if (state.fill !== FRESH.fill) ctx.fillStyle = realStyle(ctx, state.fill)
  if (state.stroke !== FRESH.stroke) ctx.strokeStyle = realStyle(ctx, state.stroke)
  if (state.dash.length) ctx.setLineDash(state.dash as number[])
  for (const [name, ours] of SETTINGS) if (state[ours] !== FRESH[ours]) Object.assign(ctx, { [name]: state[ours] })
}
