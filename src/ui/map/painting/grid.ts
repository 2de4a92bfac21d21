import { hash2, type Point, type Step } from '../../../core'

/** The picture in pixels. Its things are placed on a grid of 1000 units each way. */
export const WIDTH = 440
export const HEIGHT = 400

export function across(x: number): number {
  return (x / 1000) * WIDTH
}

export function down(y: number): number {
  return (y / 1000) * HEIGHT
}

/** Where a place of the grid lies on the picture. */
export function at(x: number, y: number): Point {
  return [across(x), down(y)]
}

/** The same for the steps of a line. */
export function along(...steps: Step[]): Step[] {
  return steps.map((step) => {
    const [x, y] = at(step[0], step[1])
    return step.length === 4 ? [x, y, ...at(step[2], step[3])] : [x, y]
  })
}

/** A fraction that two whole numbers always give: what is strewn over the picture never changes its place. */
export function strewn(a: number, b: number): number {
  return hash2(a, b) / 2 ** 32
}
