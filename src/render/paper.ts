import { canvas, context } from '../core'

/** A canvas beside the game's. Texts have the same faces on both, since the language of a page chooses them. */
export function paper(w: number, h: number): CanvasRenderingContext2D {
  const made = canvas(w, h)
  made.lang = document.documentElement.lang
  return context(made)
}
