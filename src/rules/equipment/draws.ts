/** The next number of a random source, in [0, 1). */
export type Draw = () => number

/** A whole number of the range, both ends included. */
export function span(draw: Draw, [lo, hi]: readonly [number, number]): number {
  return lo + Math.floor(draw() * (hi - lo + 1))
}

/** An element of the list; an empty list takes its draw as well. */
export function choose<T>(draw: Draw, list: readonly T[]): T | undefined {
  return list[Math.floor(draw() * list.length) % list.length]
}
