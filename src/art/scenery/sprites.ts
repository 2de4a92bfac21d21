import { baked, once } from '../../core'
import { pictures, type Sprite } from '../pictures'

export type { Sprite }

/** The sprite of a key, painted at its first request. The key holds every argument that shapes the picture. */
export function obj(key: string, w: number, h: number, draw: (ctx: CanvasRenderingContext2D) => void): Sprite {
  return once(pictures.objects, key, () => Object.assign(baked(w, h, draw), { _objKey: key }))
}
