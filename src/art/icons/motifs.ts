import type { Color } from './colors'
import { type Glyph, solid } from './glyph'
import { disc } from './shapes'

/** Pearls, knobs, the round ends of bones. Each covers the one before. */
export function knobs(color: Color, r: number, outline: number, ...centres: [x: number, y: number][]): Glyph {
  return centres.map((centre) => solid(disc(...centre, r), color, outline))
}
