import { store } from '../core'
import { Bakes } from './bakes'
import type { Rgba } from './colors'
import type { Picture } from './dirty'
import type { Box } from './geometry'
import { blit, drawPart } from './images'
import { watchForLoss } from './loss'
import { openPipeline, type Resize } from './pipeline'
import { Quads } from './quads'
import { Recorder } from './recorder'
import { clearRect, fillRect } from './rectangles'
import { Shadow } from './shadow'
import { drawPath } from './shapes'
import type { Texture } from './sheets'
import { stats } from './stats'
import { drawText, measureText } from './texts'
import { Textures } from './textures'

/**
 * A canvas's context that speaks the language of the 2D context and has the GPU draw. Pictures and boxes become quads at
 * once, shapes and texts are baked first, and what a GPU can't draw alike is drawn in plain 2D and merged.
 */
export class Backend extends Recorder implements GameContext {
  readonly canvas: HTMLCanvasElement
  readonly gl: WebGLRenderingContext
  readonly stats = stats
  readonly textures: Textures
  readonly quads: Quads
  readonly bakes: Bakes
  readonly shadow: Shadow
  /** What a developer wants to see: the pictures that are baked, or the largest paths. */
  readonly debugs = { 1: 'paths', 2: 'blits' }[store.text('lxy_gldebug') ?? '']
  /** All pixels of the canvas. */
  screen: Box = { left: 0, top: 0, right: 0, bottom: 0 }
  private resizePipeline: Resize | null = null

  constructor(canvas: HTMLCanvasElement, gl: WebGLRenderingContext) {
    super()
    this.canvas = canvas
    this.gl = gl
    this.textures = new Textures(gl)
    this.quads = new Quads(gl, this.textures)
    this.bakes = new Bakes(this.textures)
    this.shadow = new Shadow(this)
    this.openPipeline()
    watchForLoss(canvas, () => this.renew())
  }

  private openPipeline(): void {
    this.resizePipeline = openPipeline(this.gl)
    this.fit()
  }

  private fit(): void {
    const { width, height } = this.canvas
    this.screen = { left: 0, top: 0, right: width, bottom: height }
    this.resizePipeline?.(width, height)
  }

  /** The canvas has a new size. */
  onCanvasResize(): void {
    this.fit()
    this.shadow.resize()
  }

  /** The GPU is back after it was lost, and knows nothing any more. */
  private renew(): void {
    this.textures.forget()
    this.bakes.forget()
    this.quads.forget()
    this.shadow.clear()
    this.openPipeline()
    stats.contextRestores++
    console.warn('[GLBackend] 上下文已恢复，纹理缓存重建')
  }

  clearRect(x: number, y: number, w: number, h: number): void {
    clearRect(this, x, y, w, h)
  }

  fillRect(x: number, y: number, w: number, h: number): void {
    fillRect(this, x, y, w, h)
  }

  strokeRect(x: number, y: number, w: number, h: number): void {
    this.beginPath()
    this.rect(x, y, w, h)
    this.stroke()
  }

  /** The picture, and where it lies; or a part of it, and where that lies. */
  drawImage(picture: Picture, a = 0, b = 0, c?: number, d?: number, e?: number, f = 0, g = 0, h = 0): void {
    if (!picture || picture === this.canvas) return
    const { width, height } = picture
    if (e === undefined) drawPart(this, picture, 0, 0, width, height, a, b, c ?? width, d ?? height)
    else drawPart(this, picture, a, b, c ?? 0, d ?? 0, e, f, g, h)
  }

  /** Draws a baked picture with its upper left corner at a pixel. White turns into the colour. */
  blit(texture: Texture, left: number, top: number, color?: Rgba): void {
    blit(this, texture, left, top, color)
  }

  fill(rule?: CanvasFillRule): void {
    drawPath(this, false, rule === 'evenodd' ? rule : 'nonzero')
  }

  stroke(): void {
    drawPath(this, true)
  }

  fillText(text: string, x: number, y: number, maxWidth?: number): void {
    drawText(this, false, String(text), Number(x), Number(y), maxWidth)
  }

  strokeText(text: string, x: number, y: number, maxWidth?: number): void {
    drawText(this, true, String(text), Number(x), Number(y), maxWidth)
  }

  measureText(text: string): TextMetrics {
    return measureText(this, String(text))
  }

  /** Pixels are read from what was drawn in plain 2D, not from the frame. */
  getImageData(...args: [x: number, y: number, w: number, h: number]): ImageData | undefined {
    return this.shadow.draw('readback:getImageData', null, (ctx) => ctx.getImageData(...args))
  }

  putImageData(...args: [data: ImageData, x: number, y: number]): void {
    this.shadow.draw('readback:putImageData', null, (ctx) => ctx.putImageData(...args))
  }

  createImageData(...args: [w: number, h: number]): ImageData | undefined {
    return this.shadow.draw('readback:createImageData', null, (ctx) => ctx.createImageData(...args))
  }

  /** Notes down all that was drawn so far. With `_drainNow` after it, the canvas shows it. */
  _flush(): void {
    this.shadow.merge()
    this.quads.close()
  }

  _drainNow(): void {
    this.quads.drain()
  }

  /** Ends a frame. */
  present(): void {
    this._flush()
    this._drainNow()
    const { alpha } = this.state
    if (alpha !== 1) console.warn(`[GLBackend] 帧末 globalAlpha=${alpha}（save/restore 失衡）`)
    this.bakes.beginFrame()
    this.textures.endFrame()
  }
}
