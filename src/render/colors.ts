import { channels } from '../core'

/** Red, green, blue and alpha, from 0 to 255. */
export type Rgba = readonly [r: number, g: number, b: number, a: number]

export const WHITE: Rgba = [255, 255, 255, 255]

/** Every frame asks for the same few hundred colours. */
const known = new Map<string, Rgba | null>()
const MOST_KNOWN = 2000

/** The channels of "#rgb", "#rrggbb", "rgb(…)" or "rgba(…)", which are all that the game writes; null for anything else. */
export function colorToRgba(value: unknown): Rgba | null {
  if (typeof value !== 'string') return null
  let color = known.get(value)
  if (color === undefined) {
    color = read(value.trim())
    if (known.size >= MOST_KNOWN) known.clear()
    known.set(value, color)
  }
  return color
}

function read(text: string): Rgba | null {
  if (/^#([\da-f]{3}|[\da-f]{6})$/i.test(text)) return [...channels(text), 255]
  const parts = /^rgba?\(([^)]+)\)$/i.exec(text)?.[1]?.split(',')
  if (!parts) return null
  const channel = (at: number) => Math.trunc(Number.parseFloat(parts[at] ?? '')) || 0
  const alpha = parts[3] === undefined ? 1 : Number.parseFloat(parts[3]) || 0
  return [channel(0), channel(1), channel(2), Math.round(255 * alpha)]
}
