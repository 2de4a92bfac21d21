import type { Pen } from './pen'

/**
 * Draws one kind of icon on a square of 56 pixels. `col` is the colour of the thing; without an id the text is empty.
 */
export type IconPainter = (pen: Pen, col: string, id: string) => void

/** The kinds of icon that a chapter draws. */
export type IconFamily = { [kind: string]: IconPainter }
