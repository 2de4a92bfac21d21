import { baked } from '../../core'

/** A finished picture of the scenery. It is shared: nobody paints into it. */
export interface Sprite extends HTMLCanvasElement {
  /** Names the picture: equal keys, equal pixels. */
  _objKey: string
}

const objCache = new Map<string, Sprite>()

/** The sprite of a key, painted at its first request. The key holds every argument that shapes the picture. */
export function obj(key: string, w: number, h: number, draw: (ctx: CanvasRenderingContext2D) => void): Sprite {
  let sprite = objCache.get(key)
  if (!sprite) {
    sprite = Object.assign(baked(w, h, draw), { _objKey: key })
    objCache.set(key, sprite)
  }
  return sprite
}
