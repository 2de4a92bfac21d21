import { clamp, H, on, Quality, RenderOpts, W } from '../core'
import { YT } from '../namespace'
import type { Backend } from '../render/backend'
import { display } from './display'
import { bindCanvas } from './input'

/** Takes the page's canvas. The title doesn't wait for the GPU: it is drawn plainly at first. */
export function openDisplay(): void {
  display.canvas = document.querySelector<HTMLCanvasElement>('#game')
  display.stage = document.querySelector<HTMLElement>('#stage')
  display.ctx = display.canvas?.getContext('2d', RenderOpts.ctxOptions()) ?? null
  on('gpu:gone', drawPlainly)
}

let isGpuAsked = false

/** Has the GPU draw from now on, if the player and the GPU want that. It is asked once. */
export function takeGpu(): Backend | undefined {
  if (!isGpuAsked && display.canvas) {
    isGpuAsked = true
    const fresh = display.canvas.cloneNode() as HTMLCanvasElement
    const gl = YT.GLBackend?.prepare() && YT.GLBackend.attach(fresh)
    if (gl) drawOn(fresh, gl, gl)
  }
  return display.gl
}

/** Goes on without the GPU. */
function drawPlainly(lost: HTMLCanvasElement): void {
  if (lost !== display.canvas) return
  const fresh = lost.cloneNode() as HTMLCanvasElement
  drawOn(fresh, fresh.getContext('2d', RenderOpts.ctxOptions()))
}

/** A canvas that was drawn on in one way can't be drawn on in any other: a fresh one takes its place. */
function drawOn(fresh: HTMLCanvasElement, ctx: GameContext | null, gl?: Backend): void {
  display.canvas?.replaceWith(fresh)
  Object.assign(display, { canvas: fresh, ctx, gl })
  bindCanvas()
  resize()
}

/** Fits the stage into the window and the canvas to the device. */
export function resize(): void {
  const { canvas: main, ctx, stage } = display
  const { innerWidth: sw, innerHeight: sh } = window
  const scale = Math.min(sw / W, sh / H)
  if (stage) {
    stage.style.transform = `scale(${scale})`
    stage.style.left = `${Math.floor((sw - W * scale) / 2)}px`
    stage.style.top = `${Math.floor((sh - H * scale) / 2)}px`
  }
  display.q = pixelsPerPixel(sw, sh, scale)
  if (!main || !ctx) return
  main.width = Math.max(1, Math.round(W * display.q))
  main.height = Math.max(1, Math.round(H * display.q))
  ctx.setTransform(display.q, 0, 0, display.q, 0, 0)
  ctx.imageSmoothingEnabled = true
  display.gl?.onCanvasResize()
}

function pixelsPerPixel(sw: number, sh: number, scale: number): number {
  if (RenderOpts.renderScale >= 1) return RenderOpts.renderScale
  const isPhoneLike = Quality.is('mobile') || sw < 600 || sh < 900
  if (isPhoneLike) return 1
  const dense = (window.devicePixelRatio || 1) * clamp(scale, 0.75, 1)
  return clamp(Math.round(dense), 1, Quality.cap('supersample'))
}

/** Makes a changed render scale count at once. */
export function applyDisplayOpts(): void {
  try {
    resize()
  } catch (error) {
    console.error(error)
  }
}
