import { Art } from '../../art'
import { context } from '../../core'
import { paintOnArrival } from './arrivals'
import { h } from './elements'

/** The icons that have been shown before. */
const known = new Set<string>()

/**
 * An icon with every pixel that it was painted with, shown in another size: phones are dense. One that has been shown
 * before is there at once. A new one comes after the texts, and so does every one in a long list that says so.
 */
export function sharpIcon(kind: string, id: string, color: string, size: number, isLong = false): HTMLCanvasElement {
  const key = `${kind}|${id}|${color}`
  const copy = () => {
    known.add(key)
    return Art.icon(kind, id, color)
  }
  return copied(copy, size, known.has(key) && !isLong)
}

/** The emblem of a skill, which comes in the same way. */
export function skillIcon(id: string, size: number, isLong = false): HTMLCanvasElement {
  const copy = () => {
    known.add(id)
    return Art.skillIcon(id)
  }
  return copied(copy, size, known.has(id) && !isLong)
}

function copied(paint: () => HTMLCanvasElement, size: number, isAtOnce: boolean): HTMLCanvasElement {
  const made = h('canvas')
  made.style.width = made.style.height = `${size}px`
  const copy = () => {
    const picture = paint()
    made.width = picture.width
    made.height = picture.height
    context(made).drawImage(picture, 0, 0)
  }
  if (isAtOnce) copy()
  else paintOnArrival(made, copy)
  return made
}
