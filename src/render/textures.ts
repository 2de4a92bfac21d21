import { type Picture, srcId } from './dirty'
import { Recent } from './recent'
import { stampSheet } from './stamps'
import { stats } from './stats'

/** Pixels on the GPU. They never change: a quad that was noted down keeps what it was noted down with. */
export interface Texture {
  readonly handle: WebGLTexture | null
  readonly w: number
  readonly h: number
  isSmooth: boolean
}

const MOST_SOURCES = 384

/** The game's pictures on the GPU. A picture goes there when it is first drawn, and again once it was drawn on. */
export class Textures {
  private readonly gl: WebGLRenderingContext
  private readonly sources = new Recent<number | string, Texture>(MOST_SOURCES, (texture) => this.release(texture))
  /** Some may still be drawn from in this frame. */
  private released: Texture[] = []
  private whiteShapes: Texture | null = null

  constructor(gl: WebGLRenderingContext) {
    this.gl = gl
  }

  of(picture: Picture, isSmooth: boolean): Texture {
    const id = srcId(picture)
    const isChanged = (picture as HTMLCanvasElement).__ytGLDirty === true
    const known = isChanged ? undefined : this.sources.use(id)
    if (known && known.w === picture.width && known.h === picture.height) {
      if (known.isSmooth !== isSmooth) this.smoothen(known, isSmooth)
      return known
    }
    const texture = this.upload(picture, isSmooth)
    if (isChanged) (picture as HTMLCanvasElement).__ytGLDirty = false
    this.sources.put(id, texture)
    return texture
  }

  /** The picture side by side with itself, without end. Its sides have to be powers of two. */
  repeating(picture: Picture, isSmooth: boolean): Texture {
    const id = `${srcId(picture)}r`
    const known = this.sources.use(id)
    if (known && known.w === picture.width && known.h === picture.height) return known
    const texture = this.upload(picture, isSmooth, true)
    this.sources.put(id, texture)
    return texture
  }

  /** White shapes, which a tint turns into any colour. The upper left corner is white all over. */
  get white(): Texture {
    this.whiteShapes ??= this.make(stampSheet(), true)
    return this.whiteShapes
  }

  /** A new texture, which belongs to the caller. */
  upload(picture: Picture, isSmooth: boolean, repeats = false): Texture {
    stats.textureUploads++
    return this.make(picture, isSmooth, repeats)
  }

  private make(picture: Picture, isSmooth: boolean, repeats = false): Texture {
    const { gl } = this
    const texture: Texture = { handle: gl.createTexture(), w: picture.width, h: picture.height, isSmooth }
    gl.bindTexture(gl.TEXTURE_2D, texture.handle)
    gl.texImage2D(gl.TEXTURE_2D, 0, gl.RGBA, gl.RGBA, gl.UNSIGNED_BYTE, picture)
    const wrap = repeats ? gl.REPEAT : gl.CLAMP_TO_EDGE
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_S, wrap)
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_WRAP_T, wrap)
    this.smoothen(texture, isSmooth)
    return texture
  }

  private smoothen(texture: Texture, isSmooth: boolean): void {
    const { gl } = this
    const filter = isSmooth ? gl.LINEAR : gl.NEAREST
    gl.bindTexture(gl.TEXTURE_2D, texture.handle)
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MIN_FILTER, filter)
    gl.texParameteri(gl.TEXTURE_2D, gl.TEXTURE_MAG_FILTER, filter)
    texture.isSmooth = isSmooth
  }

  /** Gives a texture back once everything noted down so far is drawn. */
  release(texture: Texture): void {
    this.released.push(texture)
  }

  /** Everything that was noted down is drawn. */
  sweep(): void {
    for (const { handle } of this.released) this.gl.deleteTexture(handle)
    this.released = []
  }

  /** The context has lost all textures. */
  forget(): void {
    this.sources.clear()
    this.released = []
    this.whiteShapes = null
  }
}
