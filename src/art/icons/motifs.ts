import type { Color } from './colors'
import { type Glyph, solid, text } from './glyph'
import { disc, type Shape } from './shapes'

/** Pearls, knobs, the round ends of bones. Each covers the one before. */
export function knobs(color: Color, r: number, outline: number, ...centres: [x: number, y: number][]): Glyph {
  return centres.map((centre) => solid(disc(...centre, r), color, outline))
}

/** The mark of an advanced passive, written at a height of 12. */
export function advancedBadge(rim: Shape, width: number, x: number, size: number): Glyph {
  return [solid(rim, '#8A5A18', width, '#FFE2A0'), text('高', x, 12.5, `bold ${size}px sans-serif`, '#FFE8B0')]
}
