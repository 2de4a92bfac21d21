/** A path, path data ("M" moves, "L" draws on, "Q" and "C" bend), or several shapes as one. */
export type Shape = string | Path2D | Shape[]
type Point = [x: number, y: number]

export function traced(shape: Shape): Path2D {
  if (!Array.isArray(shape)) return new Path2D(shape)
  const whole = new Path2D()
  for (const part of shape) whole.addPath(traced(part))
  return whole
}

/** Each line of a shape by itself. */
export function lines(shape: Shape): Path2D[] {
  if (Array.isArray(shape)) return shape.flatMap(lines)
  return typeof shape === 'string' ? shape.split(/(?=M)/).map((data) => new Path2D(data)) : [shape]
}

/**
 * A part of a circle, or all of it. Angles are in radians, clockwise from 3 o'clock. Its ends stay open, so a line all round
 * is a hair stronger where they meet than that of a disc.
 */
export function arc(x: number, y: number, r: number, from = 0, to = 2 * Math.PI): Path2D {
  const path = new Path2D()
  path.arc(x, y, r, from, to)
  return path
}

export function disc(x: number, y: number, r: number): Path2D {
  return oval(x, y, r, r)
}

export function oval(x: number, y: number, rx: number, ry: number, turn = 0): Path2D {
  const path = loop(x, y, rx, ry, turn)
  path.closePath()
  return path
}

/** An oval whose ends stay open, like those of an arc. */
export function loop(x: number, y: number, rx: number, ry: number, turn: number): Path2D {
  const path = new Path2D()
  path.ellipse(x, y, rx, ry, turn, 0, 2 * Math.PI)
  return path
}

type Arc = [x: number, r: number, from: number, to: number]

/** A moon: along the arc of one circle, and back along that of another at the same height. */
export function crescent(y: number, [x, r, from, to]: Arc, [x2, r2, from2, to2]: Arc): Path2D {
  const path = arc(x, y, r, from, to)
  path.arc(x2, y, r2, from2, to2, true)
  path.closePath()
  return path
}

/** A point on a circle. In path data it stands as it is: `M${around(28, 28, 9, 0)}`. */
export function around(x: number, y: number, r: number, angle: number): Point {
  return [x + r * Math.cos(angle), y + r * Math.sin(angle)]
}

const EIGHT_WAYS = Array.from({ length: 8 }, (_, k) => (k * Math.PI) / 4)

/** Eight strokes away from a point. */
export function rays(x: number, y: number, inner: number, outer: number, first = 0): Shape {
  return EIGHT_WAYS.map((way) => `M${around(x, y, inner, first + way)}L${around(x, y, outer, first + way)}`)
}

/** Eight discs around a point. */
export function beads(x: number, y: number, distance: number, r: number, first = 0): Shape[] {
  return EIGHT_WAYS.map((way) => disc(...around(x, y, distance, first + way), r))
}

/** A star of four points. Its waist is so far from the centre on both axes. */
export function glint(x: number, y: number, r: number, waist = 0.32 * r): Shape {
  const [w, k] = [waist, r - waist]
  return `M${x} ${y - r}l${w} ${k} ${k} ${w} ${-k} ${w} ${-w} ${k} ${-w} ${-k} ${-k} ${-w} ${k} ${-w}Z`
}

/** A star of five points. */
export function star(x: number, y: number, points: number, notches: number): Shape {
  const corner = (_: unknown, k: number) => around(x, y, k % 2 ? notches : points, (k / 5 - 0.5) * Math.PI)
  return `M${Array.from({ length: 10 }, corner).join('L')}Z`
}

export function box(x: number, y: number, w: number, h: number, r = 0): Shape {
  const [across, down] = [w - 2 * r, h - 2 * r]
  const corners = [`q${r} 0 ${r} ${r}`, `q0 ${r} ${-r} ${r}`, `q${-r} 0 ${-r} ${-r}`, `q0 ${-r} ${r} ${-r}`]
  return `M${x + r} ${y}h${across}${corners[0]}v${down}${corners[1]}h${-across}${corners[2]}v${-down}${corners[3]}Z`
}

/**
 * A drop, a fruit or a heart, alike on both sides of the icon's middle. From one tip to the other each side is drawn out
 * by two points: how far from the middle, and at which height.
 */
export function bulb(tip: number, [out1, y1]: Point, [out2, y2]: Point, end: number): Shape {
  const left = `C${28 - out1} ${y1} ${28 - out2} ${y2} 28 ${end}`
  const right = `C${28 + out2} ${y2} ${28 + out1} ${y1} 28 ${tip}`
  return `M28 ${tip}${left}${right}Z`
}

export function shield(width: number): Shape {
  const [left, right] = [28 - width / 2, 28 + width / 2]
  return `M28 8L${right} 14V30Q${right} 42 28 48Q${left} 42 ${left} 30V14Z`
}

/** The gentle rise of land or water. */
export function swell(left: number, right: number, y: number): Shape {
  return `M${left} ${y}Q28 ${y - 6} ${right} ${y}`
}

/** A crest on the left of the icon's middle, and a trough on its right. */
export function ripple(left: number, y: number, height: number): Shape {
  const half = 28 - left
  return `M${left} ${y}q${half / 2} ${-height} ${half} 0t${half} 0`
}
