/** Draws one kind of icon on a square of 56 pixels. `col` is the colour of the thing. */
export type IconPainter = (ctx: CanvasRenderingContext2D, id: string | undefined, col: string) => void

/** The kinds of icon that a chapter draws. */
export type IconFamily = { [kind: string]: IconPainter }
