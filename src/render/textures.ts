import type { Picture } from './dirty'
import { canShare, newSheet, SharedSheets, type Sheet, type Texture, textureAt } from './sheets'
import { stampSheet } from './stamps'
import { stats } from './stats'

/** How much memory the sheets may take together. A phone closes pages that take too much. */
const MOST_BYTES = 96_000_000

/**
 * What is on its way to the GPU lies in memory that the browser uses over and over. When this isn't enough, it takes more of
 * it, and all later frames pay for that: those of a rainy field took half as long again.
 */
const MOST_ON_THE_WAY = 2_000_000

/**
 * The game's pictures on the GPU. A picture goes there when it is first drawn, and again once it was drawn on. Pixels that
 * are there never change: a quad that was noted down keeps what it was noted down with.
 */
export class Textures {
  private readonly gl: WebGLRenderingContext
  private readonly shared = new SharedSheets((w, h) => this.openShared(w, h))
  /** Sheets that belong to a single picture. */
  private readonly own = new Map<Sheet, Texture>()
  private shapes: Texture | null = null
  /** Pictures with a sheet of their own that should share one. */
  private moving: Texture[] = []
  /** Some may still be drawn from in this frame. */
  private released: Sheet[] = []
  /** Through it, the GPU reads a sheet, or clears it. */
  private window: WebGLFramebuffer | null = null
  private frame = 1
  /** How many bytes this frame has sent since it last waited. */
  private onTheWay = 0
  private bytes = 0

  constructor(gl: WebGLRenderingContext) {
    this.gl = gl
  }

  of(picture: Picture, width: number, height: number): Texture {
    const known = picture.__glTexture
    const isChanged = (picture as HTMLCanvasElement).__ytGLDirty === true
    if (known && !isChanged && this.has(known, width, height)) return known
    if (known) this.release(known)
    // What was drawn on once will be drawn on again: it gets a sheet of its own.
    const texture = this.upload(picture, !known || !isChanged)
    if (isChanged) (picture as HTMLCanvasElement).__ytGLDirty = false
    picture.__glTexture = texture
    return texture
  }

  /** The picture side by side with itself, without end. Its sides have to be powers of two. */
  repeating(picture: Picture): Texture {
    const known = picture.__glTile
    if (known && this.has(known, picture.width, picture.height)) return known
    if (known) this.release(known)
    picture.__glTile = this.upload(picture, false, true)
    return picture.__glTile
  }

  private has({ sheet, w, h }: Texture, width: number, height: number): boolean {
    return !sheet.isGone && sheet.gl === this.gl && w === width && h === height
  }

  /** White shapes, which a tint turns into any colour. The upper left corner is white all over. */
  get white(): Texture {
    if (!this.shapes || this.shapes.sheet.isGone) this.shapes = this.upload(stampSheet(), true)
    return this.shapes
  }

  /** A new texture, which belongs to the caller. One that stays may share its sheet with others. */
  upload(picture: Picture, stays = false, repeats = false): Texture {
    stats.textureUploads++
    const { gl } = this
    const { width: w, height: h } = picture
    this.makeWay(4 * w * h)
    const place = stays && canShare(w, h) && this.shared.roomFor(w, h)
    if (place) {
      gl.bindTexture(gl.TEXTURE_2D, place.sheet.handle)
      gl.texSubImage2D(gl.TEXTURE_2D, 0, place.x, place.y, gl.RGBA, gl.UNSIGNED_BYTE, picture)
      return textureAt(place, w, h)
    }
    const sheet = this.open(w, h, repeats)
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, picture)
    const texture = textureAt({ sheet, x: 0, y: 0 }, w, h)
    this.own.set(sheet, texture)
    if (stays) this.settle(texture)
    return texture
  }

  /** Waits until everything sent before is with the GPU, when more is on its way than the browser has memory at hand for. */
  private makeWay(bytes: number): void {
    this.onTheWay += bytes
    if (this.onTheWay <= MOST_ON_THE_WAY) return
    // A question is answered when everything before it is done.
    this.gl.getError()
    this.onTheWay = bytes
  }

  private openShared(w: number, h: number): Sheet {
    const { gl } = this
    const sheet = this.open(w, h)
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, w, h, 0, gl.RGBA, gl.UNSIGNED_BYTE, null)
    // A sheet that wasn't cleared costs Firefox an upload of its whole size.
    this.aim(sheet)
    gl.clear(gl.COLOR_BUFFER_BIT)
    gl.bindFramebuffer(gl.FRAMEBUFFER, null)
    return sheet
  }

  /** Puts a sheet in the place of the canvas. */
  private aim(sheet: Sheet): void {
    const { gl } = this
    this.window ??= gl.createFramebuffer()
    gl.bindFramebuffer(gl.FRAMEBUFFER, this.window)
    gl.framebufferTexture2D(gl.FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, sheet.handle, 0)
  }

  /** A new sheet. For its memory, the pictures that were drawn longest ago go. */
  private open(w: number, h: number, repeats = false): Sheet {
    this.bytes += 4 * w * h
    if (this.bytes > MOST_BYTES) {
      // What the last frame drew, this one will most likely draw too.
      const idle = [...this.own].filter(([, { used }]) => used < this.frame - 1)
      idle.sort(([, one], [, other]) => one.used - other.used)
      for (const [sheet] of idle) if (this.bytes > MOST_BYTES) this.drop(sheet)
    }
    return newSheet(this.gl, w, h, repeats)
  }

  private drop(sheet: Sheet): void {
    if (!this.own.delete(sheet)) return
    this.gl.deleteTexture(sheet.handle)
    sheet.isGone = true
    this.bytes -= 4 * sheet.w * sheet.h
  }

  /** Notes that the frame draws a texture. */
  use(texture: Texture): void {
    if (texture.used === this.frame) return
    texture.used = this.frame
    texture.sheet.drawn += texture.w * texture.h
  }

  /** A texture that is there to stay moves to a sheet that it shares with others, once the frame is drawn. */
  settle(texture: Texture): void {
    if (canShare(texture.w, texture.h)) this.moving.push(texture)
  }

  /** Gives a texture back once everything noted down so far is drawn. On a shared sheet it leaves a hole. */
  release({ sheet }: Texture): void {
    this.released.push(sheet)
  }

  /** Everything that was noted down is drawn. */
  sweep(): void {
    for (const sheet of this.released) this.drop(sheet)
    this.released = []
  }

  /** The frame is drawn. */
  endFrame(): void {
    this.onTheWay = 0
    const isWaiting = (texture: Texture) => texture.used === this.frame && !texture.sheet.isGone && !this.move(texture)
    this.moving = this.moving.filter(isWaiting)
    // What still lay on the sheet comes again when it is next drawn. That takes time: not every frame may need it.
    if (this.moving.length && this.frame % 20 === 0) this.shared.clearEmptiest()
    this.shared.beginFrame()
    this.frame++
  }

  /** Copies a texture to a shared sheet, without an upload. False when there is no room. */
  private move(texture: Texture): boolean {
    const { gl } = this
    const { sheet, w, h } = texture
    const place = this.shared.roomFor(w, h)
    if (!place) return false
    this.aim(sheet)
    gl.bindTexture(gl.TEXTURE_2D, place.sheet.handle)
    gl.copyTexSubImage2D(gl.TEXTURE_2D, 0, place.x, place.y, 0, 0, w, h)
    gl.bindFramebuffer(gl.FRAMEBUFFER, null)
    place.sheet.drawn += w * h
    Object.assign(texture, textureAt(place, w, h))
    this.drop(sheet)
    return true
  }

  /** The context has lost all textures. */
  forget(): void {
    for (const sheet of this.own.keys()) sheet.isGone = true
    this.shared.forget()
    this.own.clear()
    this.shapes = null
    this.moving = []
    this.released = []
    this.window = null
    this.bytes = 0
  }
}
