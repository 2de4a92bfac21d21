import { Bakes, context, lettered } from '../../core'
import { paintOnArrival } from './arrivals'
import { h } from './elements'

/** What panels have shown lately. A portrait takes a third of a megabyte. */
const shown = lettered(new Bakes('panel', 30, 20))

/**
 * A picture of so many pixels, which has its place on the page from the start. A new one comes after the texts. One that
 * has been shown lately is there at once, so that a page doesn't flicker when it is built anew. `subject` is whatever
 * decides on what the picture shows.
 */
export function picture(
  subject: unknown,
  width: number,
  height: number,
  paint: () => HTMLCanvasElement,
): HTMLCanvasElement {
  const key = JSON.stringify([subject, width, height])
  const made = h('canvas', { width, height })
  const copy = () => context(made).drawImage(shown.once(key, paint), 0, 0)
  if (shown.entries.has(key)) copy()
  else paintOnArrival(made, copy)
  return made
}

/** The same as a square, shown in another size: phones are dense. */
export function squarePicture(
  subject: unknown,
  edge: number,
  size: number,
  paint: () => HTMLCanvasElement,
): HTMLCanvasElement {
  const made = picture(subject, edge, edge, paint)
  made.style.width = made.style.height = `${size}px`
  return made
}
