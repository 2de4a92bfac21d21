import { Bakes, context, lettered } from '../../core'
import { paintOnArrival } from './arrivals'
import { h } from './elements'

/** What panels have shown lately. */
const shown = lettered(new Bakes('panel', 60, 40))

/**
 * A picture of so many pixels, which has its place on the page from the start. A new one comes after the texts. One that
 * has been shown lately, and whose `subject` is still the same, is there at once: a page that is built anew doesn't flicker.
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
