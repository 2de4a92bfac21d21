import { type Picture, srcId } from './dirty'
import { Recent } from './recent'
import { newSheet, SharedSheets, type Sheet, type Texture } from './sheets'
import { stampSheet } from './stamps'
import { stats } from './stats'
import { Uploads } from './uploads'

const MOST_SOURCES = 384

/**
 * The game's pictures on the GPU. A picture goes there when it is first drawn, and again once it was drawn on. Pixels that
 * are there never change: a quad that was noted down keeps what it was noted down with.
 */
export class Textures {
  private readonly gl: WebGLRenderingContext
  private readonly uploads: Uploads
  private readonly sources = new Recent<number | string, Texture>(MOST_SOURCES, (texture) => this.release(texture))
  private readonly shared: SharedSheets
  private shapes: Texture | null = null
  /** Some may still be drawn from in this frame. */
  private released: Texture[] = []

  constructor(gl: WebGLRenderingContext) {
    this.gl = gl
    this.uploads = new Uploads(gl)
    this.shared = new SharedSheets(gl, this.uploads)
  }

  /** Drawn pixel by pixel, a picture on a shared sheet needs no rim, and is uploaded faster. */
  of(picture: Picture, width: number, height: number, isExact: boolean): Texture {
    const id = srcId(picture)
    const known = this.sources.use(id)
    const isChanged = (picture as HTMLCanvasElement).__ytGLDirty === true
    const isFit = isExact || known?.hasRim
    if (known && isFit && !isChanged && known.w === width && known.h === height) return known
    // What was drawn on once will be drawn on again: it gets a sheet of its own.
    const texture = this.upload(picture, !known || !isChanged, !isExact)
    if (isChanged) (picture as HTMLCanvasElement).__ytGLDirty = false
    this.sources.put(id, texture)
    return texture
  }

  /** The picture side by side with itself, without end. Its sides have to be powers of two. */
  repeating(picture: Picture): Texture {
    const id = `${srcId(picture)}r`
    const known = this.sources.use(id)
    if (known && known.w === picture.width && known.h === picture.height) return known
    stats.textureUploads++
    const texture = this.apart(picture, true)
    this.sources.put(id, texture)
    return texture
  }

  /** White shapes, which a tint turns into any colour. The upper left corner is white all over. */
  get white(): Texture {
    this.shapes ??= this.place(stampSheet(), true)
    return this.shapes
  }

  /** A new texture, which belongs to the caller. One that stays may share its sheet with others. */
  upload(picture: Picture, stays = false, hasRim = true): Texture {
    stats.textureUploads++
    return this.place(picture, stays, hasRim)
  }

  private place(picture: Picture, isShared: boolean, hasRim = true): Texture {
    return (isShared && this.shared.add(picture, hasRim)) || this.apart(picture)
  }

  /** A picture that has its sheet for itself. */
  private apart(picture: Picture, repeats = false): Texture {
    const sheet = newSheet(this.gl, picture, repeats)
    this.uploads.fill(picture)
    return { sheet, x: 0, y: 0, w: sheet.w, h: sheet.h, hasRim: true }
  }

  /** A texture that is there to stay moves to a sheet that it shares with others. */
  settle(texture: Texture): void {
    const old = { ...texture }
    if (this.shared.take(texture)) this.release(old)
  }

  /** Gives a texture back once everything noted down so far is drawn. */
  release(texture: Texture): void {
    this.released.push(texture)
  }

  /** Everything that was noted down is drawn. */
  sweep(): void {
    this.uploads.endFrame()
    if (!this.released.length) return
    for (const texture of this.released) {
      const { sheet, w, h } = texture
      if (w === sheet.w && h === sheet.h) this.drop(sheet)
      else this.shared.remove(texture)
    }
    this.released = []
  }

  private drop(sheet: Sheet): void {
    this.gl.deleteTexture(sheet.handle)
    sheet.isGone = true
  }

  /** The context has lost all textures. */
  forget(): void {
    this.sources.clear()
    this.shared.forget()
    this.shapes = null
    this.released = []
  }
}
