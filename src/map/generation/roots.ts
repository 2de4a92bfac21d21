import type { Sprite } from '../../art/pictures'
import { context, TILE } from '../../core'
import type { MapObject } from '../instance'
import type { Placed } from './draft'

/** Adds the height at which an object's picture stands on the map, where nothing else is known. */
export function rooted(object: Placed): MapObject {
  const { ty, oy = 0, sprite, sortY } = object
  return { vb: sprite ? ty * TILE + oy + footOf(sprite) : sortY, ...object }
}

const feet = new WeakMap<Sprite, number>()

/** How far below the top of a picture its root lies: on the lowest row with more than a few solid pixels. */
export function footOf(sprite: Sprite): number {
  const known = feet.get(sprite) ?? measured(sprite)
  feet.set(sprite, known)
  return known
}

function measured(sprite: Sprite): number {
  const { width, height } = sprite
  const enough = Math.max(3, Math.round(width * 0.03))
  const pixels = pixelsOf(sprite)
  for (let y = height - 1; y >= 0; y--) {
    let solid = 0
    for (let x = 0; x < width; x++) if ((pixels[(y * width + x) * 4 + 3] ?? 0) > 200) solid++
    if (solid >= enough) return y + 1
  }
  return height
}

function pixelsOf(sprite: Sprite): Uint8ClampedArray {
  try {
    return context(sprite).getImageData(0, 0, sprite.width, sprite.height).data
  } catch {
    // A browser may guard them, or have no memory left. Then the picture stands on its lower edge.
    return new Uint8ClampedArray()
  }
}
