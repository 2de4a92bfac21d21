/** A point (x, y) of the caller lies at the pixel (a·x + c·y + e, b·x + d·y + f). */
export interface Matrix {
  readonly a: number
  readonly b: number
  readonly c: number
  readonly d: number
  readonly e: number
  readonly f: number
}

export const IDENTITY: Matrix = { a: 1, b: 0, c: 0, d: 1, e: 0, f: 0 }

/** The transform that applies `n` first and then `m`. */
export function product(m: Matrix, n: Matrix): Matrix {
  return {
    a: m.a * n.a + m.c * n.b,
    b: m.b * n.a + m.d * n.b,
    c: m.a * n.c + m.c * n.d,
    d: m.b * n.c + m.d * n.d,
    e: m.a * n.e + m.c * n.f + m.e,
    f: m.b * n.e + m.d * n.f + m.f,
  }
}

/** Moves what a transform shows, by whole or broken pixels. */
export function moved(m: Matrix, dx: number, dy: number): Matrix {
  return { a: m.a, b: m.b, c: m.c, d: m.d, e: m.e + dx, f: m.f + dy }
}

/** How many times as long a transform makes lines: those of the direction that it stretches most, and least. */
export function stretchesOf({ a, b, c, d }: Matrix): [most: number, least: number] {
  // Every transform is a turn and a size, and a mirrored turn and another size: somewhere both pull the same way.
  const turned = Math.hypot(a + d, b - c) / 2
  const mirrored = Math.hypot(a - d, b + c) / 2
  return [turned + mirrored, Math.abs(turned - mirrored)]
}

/** An area of the canvas, in pixels. */
export interface Box {
  readonly left: number
  readonly top: number
  readonly right: number
  readonly bottom: number
}

/** The smallest box that holds a rectangle under a transform. */
export function boxOf(m: Matrix, x: number, y: number, w: number, h: number): Box {
  const [x0, y0] = [m.a * x + m.c * y + m.e, m.b * x + m.d * y + m.f]
  const [ux, uy, vx, vy] = [m.a * w, m.b * w, m.c * h, m.d * h]
  return {
    left: x0 + Math.min(0, ux) + Math.min(0, vx),
    top: y0 + Math.min(0, uy) + Math.min(0, vy),
    right: x0 + Math.max(0, ux) + Math.max(0, vx),
    bottom: y0 + Math.max(0, uy) + Math.max(0, vy),
  }
}

/** Whether any of a rectangle under a transform lies in a box. Makes no box of its own: every picture is asked. */
export function isIn(box: Box, { a, b, c, d, e, f }: Matrix, x: number, y: number, w: number, h: number): boolean {
  const [middleX, middleY] = [x + w / 2, y + h / 2]
  const across = a * middleX + c * middleY + e
  const down = b * middleX + d * middleY + f
  const reachX = (Math.abs(a * w) + Math.abs(c * h)) / 2
  const reachY = (Math.abs(b * w) + Math.abs(d * h)) / 2
  return (
    across + reachX > box.left && across - reachX < box.right && down + reachY > box.top && down - reachY < box.bottom
  )
}

export function grown({ left, top, right, bottom }: Box, by: number): Box {
  return { left: left - by, top: top - by, right: right + by, bottom: bottom + by }
}

export function union(one: Box, other: Box): Box {
  return {
    left: Math.min(one.left, other.left),
    top: Math.min(one.top, other.top),
    right: Math.max(one.right, other.right),
    bottom: Math.max(one.bottom, other.bottom),
  }
}

/** What two boxes share; its right side lies left of its left one when they share nothing. */
export function overlap(one: Box, other: Box): Box {
  return {
    left: Math.max(one.left, other.left),
    top: Math.max(one.top, other.top),
    right: Math.min(one.right, other.right),
    bottom: Math.min(one.bottom, other.bottom),
  }
}

export function isEmpty({ left, top, right, bottom }: Box): boolean {
  return !(right > left && bottom > top)
}
