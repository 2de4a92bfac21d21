import { canvas, context } from '../../src/core'

export type Picture = ImageData

/** What the game shows. */
export function screenOf({ document }: Window): Picture {
  const shown = document.querySelector<HTMLCanvasElement>('#game')
  if (!shown) throw new Error('no canvas')
  return pictureOf(shown)
}

/** What a canvas shows. The GPU forgets it once the browser has shown it. */
export function pictureOf(shown: HTMLCanvasElement): Picture {
  const ctx = context(canvas(shown.width, shown.height))
  ctx.drawImage(shown, 0, 0)
  return ctx.getImageData(0, 0, shown.width, shown.height)
}

const SIDE = 8

/**
 * By how much two pictures differ at the most, from 0 to 255, in the mean colour of a square: hard edges count as soft
 * ones, and nobody sees what was rounded in another way.
 */
export function farthest(one: Picture, other?: Picture): number {
  if (one.width !== other?.width || one.height !== other.height) return 255
  let most = 0
  for (let y = 0; y + SIDE <= one.height; y += SIDE) {
    for (let x = 0; x + SIDE <= one.width; x += SIDE) {
      const [a, b] = [meanAt(one, x, y), meanAt(other, x, y)]
      for (const [i, channel] of a.entries()) most = Math.max(most, Math.abs(channel - (b[i] ?? 0)))
    }
  }
  return Math.round(most)
}

/** The mean of a square: red, green and blue as they show on black, and alpha. */
function meanAt({ data, width }: Picture, left: number, top: number): number[] {
  const sum: [number, number, number, number] = [0, 0, 0, 0]
  for (let y = top; y < top + SIDE; y++) {
    for (let x = left; x < left + SIDE; x++) {
      const at = 4 * (y * width + x)
      const alpha = data[at + 3] ?? 0
      sum[0] += ((data[at] ?? 0) * alpha) / 255
      sum[1] += ((data[at + 1] ?? 0) * alpha) / 255
      sum[2] += ((data[at + 2] ?? 0) * alpha) / 255
      sum[3] += alpha
    }
  }
  return sum.map((channel) => channel / SIDE ** 2)
}
