import { canvas, context } from '../core'
import type { Picture } from './dirty'

/** Larger pictures are sent in bands of about as many pixels. */
const MOST_AT_ONCE = 65_536

/** After so many pixels, the GPU is told to take them while others are still being drawn. */
const PORTION = 4 * MOST_AT_ONCE

/** A frame that has sent so many portions waits until the GPU has them. */
const MOST_PORTIONS = 4

/**
 * Sends pixels to the texture that is bound. The browser takes new memory for large pictures and for all that is on its way,
 * and new memory is slow, in this frame and in the next ones: the first frame of a map has a dozen megabytes to send.
 */
export class Uploads {
  private readonly gl: WebGLRenderingContext
  /** How many pixels this frame has sent. */
  private sent = 0
  private band: CanvasRenderingContext2D | undefined

  constructor(gl: WebGLRenderingContext) {
    this.gl = gl
  }

  /** Gives the texture a size. */
  clear(w: number, h: number): void {
    const { gl } = this
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, w, h, 0, gl.RGBA, gl.UNSIGNED_BYTE, null)
  }

  /** Gives the texture a picture's size and content. */
  fill(picture: Picture): void {
    const { gl } = this
    const { width: w, height: h } = picture
    if (w * h <= MOST_AT_ONCE) {
      gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, picture)
      this.handOver(w * h)
      return
    }
    this.clear(w, h)
    const rows = Math.ceil(h / Math.ceil((w * h) / MOST_AT_ONCE))
    for (let next = 0; next < h; next += rows) {
      // The last band reaches back into the one before.
      const top = Math.min(next, h - rows)
      this.put(this.cut(picture, top, rows), 0, top)
    }
  }

  /** Puts a small picture somewhere on the texture. */
  put(picture: Picture, x: number, y: number): void {
    const { gl } = this
    gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, gl.RGBA, gl.UNSIGNED_BYTE, picture)
    this.handOver(picture.width * picture.height)
  }

  private cut(picture: Picture, top: number, rows: number): HTMLCanvasElement {
    this.band ??= context(canvas(1, 1))
    const { band } = this
    const { width } = picture
    if (band.canvas.width !== width) band.canvas.width = width
    if (band.canvas.height !== rows) band.canvas.height = rows
    band.globalCompositeOperation = 'copy'
    band.drawImage(picture, 0, -top)
    return band.canvas
  }

  private handOver(pixels: number): void {
    const before = Math.floor(this.sent / PORTION)
    this.sent += pixels
    const portions = Math.floor(this.sent / PORTION)
    if (portions === before) return
    // A question is answered when everything before it is done.
    if (portions % MOST_PORTIONS) this.gl.flush()
    else this.gl.getError()
  }

  /** What a frame has sent is gone before the next one. */
  endFrame(): void {
    this.sent = 0
  }
}
