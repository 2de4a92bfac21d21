import { clamp, H, on, Quality, RenderOpts, W } from '../core'
import { YT } from '../namespace'
import { display } from './display'
import { Game } from './game'
import { bindCanvas } from './input'

/** Takes the page's canvas, for the GPU renderer when it wants it. */
export function openDisplay(): void {
  display.canvas = document.querySelector<HTMLCanvasElement>('#game')
  display.stage = document.querySelector<HTMLElement>('#stage')
  if (!display.canvas) return
  const gl = YT.GLBackend?.attach(display.canvas)
  if (gl) Game._gl = gl
  display.ctx = gl ?? display.canvas.getContext('2d', RenderOpts.ctxOptions())
  on('gpu:gone', drawPlainly)
}

/** Goes on without the GPU. A canvas that it took can't be drawn on in any other way: a fresh one takes its place. */
function drawPlainly(lost: HTMLCanvasElement): void {
  if (lost !== display.canvas) return
  const fresh = lost.cloneNode() as HTMLCanvasElement
  lost.replaceWith(fresh)
  display.canvas = fresh
  display.ctx = fresh.getContext('2d', RenderOpts.ctxOptions())
  Game._gl = undefined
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
  Game._gl?.onCanvasResize()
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
