import type { Picture } from './dirty'

/** So many bytes at once, and no more: the browser has memory for them at hand, and takes new memory for larger pieces. */
const PIECE = 32_768

/**
 * What is on its way to the GPU lies in memory that the browser uses over and over. It takes more when this isn't enough: new
 * memory, which is slow, in this frame and in the next ones. Two megabytes hold what a frame of walking sends.
 */
const MOST_ON_THE_WAY = 60 * PIECE

/** Sends pixels to the texture that is bound. */
export class Uploads {
  private readonly gl: WebGLRenderingContext
  /** The same context, when it takes parts of a picture. Those of old phones don't. */
  private readonly parted: WebGL2RenderingContext | null
  private onTheWay = 0

  constructor(gl: WebGLRenderingContext | WebGL2RenderingContext) {
    this.gl = gl
    this.parted = 'UNPACK_SKIP_ROWS' in gl ? gl : null
  }

  get canRim(): boolean {
    return this.parted !== null
  }

  /** Gives the texture a size. */
  clear(w: number, h: number): void {
    const { gl } = this
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, w, h, 0, gl.RGBA, gl.UNSIGNED_BYTE, null)
  }

  /** Gives the texture a picture's size and content. */
  fill(picture: Picture): void {
    const { gl } = this
    const { width, height } = picture
    if (4 * width * height > PIECE) {
      this.clear(width, height)
      this.put(picture, 0, 0)
      return
    }
    this.makeWay(width, height)
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, picture)
  }

  /** Puts a picture somewhere on the texture. */
  put(picture: Picture, x: number, y: number): void {
    const { gl } = this
    const { width, height } = picture
    if (!this.parted) {
      this.makeWay(width, height)
      gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, gl.RGBA, gl.UNSIGNED_BYTE, picture)
      return
    }
    const rows = Math.max(1, Math.floor(PIECE / (4 * width)))
    for (let top = 0; top < height; top += rows) {
      this.putPart(picture, 0, top, width, Math.min(rows, height - top), x, y + top)
    }
  }

  /** Puts a picture's outermost pixels once more around it: they, and not its neighbours, pass into its edges. */
  putRim(picture: Picture, x: number, y: number): void {
    const { width: w, height: h } = picture
    for (const [top, below] of [
      [0, y - 1],
      [h - 1, y + h],
    ] as const) {
      this.putPart(picture, 0, top, w, 1, x, below)
      this.putPart(picture, 0, top, 1, 1, x - 1, below)
      this.putPart(picture, w - 1, top, 1, 1, x + w, below)
    }
    this.putPart(picture, 0, 0, 1, h, x - 1, y)
    this.putPart(picture, w - 1, 0, 1, h, x + w, y)
  }

  private putPart(picture: Picture, left: number, top: number, w: number, h: number, x: number, y: number): void {
    const gl = this.parted
    if (!gl) return
    this.makeWay(w, h)
    if (left) gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, left)
    if (top) gl.pixelStorei(gl.UNPACK_SKIP_ROWS, top)
    gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, w, h, gl.RGBA, gl.UNSIGNED_BYTE, picture)
    if (left) gl.pixelStorei(gl.UNPACK_SKIP_PIXELS, 0)
    if (top) gl.pixelStorei(gl.UNPACK_SKIP_ROWS, 0)
  }

  private makeWay(w: number, h: number): void {
    this.onTheWay += 4 * w * h
    if (this.onTheWay <= MOST_ON_THE_WAY) return
    // A question is answered when everything before it is done.
    this.gl.getError()
    this.onTheWay = 4 * w * h
  }

  /** What a frame has sent is gone before the next one. */
  endFrame(): void {
    this.onTheWay = 0
  }
}
