import type { Texture } from './sheets'

declare global {
  interface HTMLCanvasElement {
    /** The canvas has been drawn on since the GPU got its picture. */
    __ytGLDirty?: boolean
  }
  interface HTMLElement {
    /** A number that no other picture has. */
    __glId?: number
    /** Where the picture lies on the GPU that last drew it, and where it lies to be repeated. */
    __glTexture?: Texture
    __glTile?: Texture
  }
}

/** What can be drawn: a canvas, in the game. */
export type Picture = HTMLCanvasElement | HTMLImageElement

let lastId = 0

/** The number of a picture, which no other one ever gets. */
export function srcId(picture: Picture): number {
  picture.__glId ??= ++lastId
  return picture.__glId
}

/** Has the picture of a canvas uploaded again before it is next drawn. */
export function markDirty(canvas?: HTMLCanvasElement | null): void {
  if (canvas) canvas.__ytGLDirty = true
}

/** The operations that change pixels. Those that only build a path are left alone: painters call them by the thousand. */
const CHANGING = [
  'clearRect',
  'fillRect',
  'strokeRect',
  'drawImage',
  'putImageData',
  'fill',
  'stroke',
  'fillText',
  'strokeText',
] as const

type Method = (this: CanvasRenderingContext2D, ...args: unknown[]) => unknown

/** From here on, every canvas that is drawn on is marked. */
export function installDirtyHook(): void {
  const contexts = globalThis.CanvasRenderingContext2D?.prototype as unknown as Record<string, Method> | undefined
  if (!contexts || Object.hasOwn(contexts, '__ytDirtyHook')) return
  Object.defineProperty(contexts, '__ytDirtyHook', { value: true })
  for (const name of CHANGING) {
    const method = contexts[name]
    if (!method) continue
    contexts[name] = function (...args) {
      this.canvas.__ytGLDirty = true
      return method.apply(this, args)
    }
  }
}
