import { type Picture, srcId } from './dirty'
import type { Matrix } from './geometry'

type Ctx = CanvasRenderingContext2D
type RealStyle = string | CanvasGradient | CanvasPattern

/** A gradient that belongs to no canvas: it is made anew on whichever one needs it. */
export class Gradient {
  readonly kind: 'linear' | 'radial'
  /** Two points, each followed by its radius when the gradient is radial. */
  readonly args: readonly number[]
  readonly stops: [at: number, color: string][] = []
  private atFull: { light: Gradient; alpha: number } | null = null

  constructor(kind: 'linear' | 'radial', args: readonly number[]) {
    this.kind = kind
    this.args = args.map(Number)
  }

  addColorStop(at: number, color: string): void {
    this.stops.push([at, String(color)])
    this.atFull = null
  }

  /**
   * The same colours at their strongest, and how much fainter they are meant to be: all steps of a light that pulses are
   * one picture.
   */
  get strongest(): { light: Gradient; alpha: number } {
    this.atFull ??= strengthened(this)
    return this.atFull
  }
}

function strengthened(gradient: Gradient): { light: Gradient; alpha: number } {
  const { kind, args, stops } = gradient
  const tints = stops.map(([, color]) => /^rgba\((.+),(.+)\)$/.exec(color))
  const alpha = Math.max(...tints.map((tint) => Number(tint?.[2] ?? 1)))
  if (!(alpha > 0 && alpha < 1)) return { light: gradient, alpha: 1 }
  const light = new Gradient(kind, args)
  for (const [i, [at]] of stops.entries())
    light.addColorStop(at, `rgba(${tints[i]?.[1]},${fk(Number(tints[i]?.[2]) / alpha)})`)
  return { light, alpha }
}

/** A pattern that belongs to no canvas. */
export class Pattern {
  /** Null when there is nothing to repeat. */
  readonly picture: Picture | null
  readonly repetition: string

  constructor(picture: Picture | null | undefined, repetition: string | null | undefined) {
    this.picture = picture?.width && picture.height ? picture : null
    this.repetition = (this.picture && repetition) || 'repeat'
  }
}

/** A colour, one of the two above, or whatever else the caller has set. */
export type Style = string | object

/** Rounds to multiples of a step, halves upwards. Fingerprints hold rounded numbers, so that near equals are equal. */
function rounded(v: number, perUnit: number): number {
  // Adding 0 makes a negative zero an ordinary one.
  return Math.floor(v * perUnit + 0.5) / perUnit + 0
}

export const fk = (v: number): number => rounded(v, 1000)
export const fk2 = (v: number): number => rounded(v, 100)
export const f2 = (v: number): number => rounded(v, 2)

export function gradKey({ kind, args, stops }: Gradient): string {
  return `${kind},${args.join(',')};${stops.map(([at, color]) => `${at}>${color};`).join('')}`
}

/** Equal texts for equal styles. */
export function styleKey(style: Style): string {
  if (style instanceof Gradient) return `G:${gradKey(style)}`
  if (style instanceof Pattern) return `P:${style.picture ? srcId(style.picture) : 0}:${style.repetition}`
  return String(style)
}

/** The style as a canvas's own context takes it. */
export function realStyle(ctx: Ctx, style: Style): RealStyle {
  if (style instanceof Gradient) return realGradient(ctx, style)
  if (style instanceof Pattern) return realPattern(ctx, style)
  return style as RealStyle
}

function realGradient(ctx: Ctx, { kind, args, stops }: Gradient): CanvasGradient {
  const [a = 0, b = 0, c = 0, d = 0, e = 0, f = 0] = args
  const gradient = kind === 'radial' ? ctx.createRadialGradient(a, b, c, d, e, f) : ctx.createLinearGradient(a, b, c, d)
  for (const [at, color] of stops) {
    try {
      gradient.addColorStop(at, color)
    } catch {
      // A stop that no context takes changes nothing.
    }
  }
  return gradient
}

/** A pattern of nothing fills with nothing. */
function realPattern(ctx: Ctx, { picture, repetition }: Pattern): RealStyle {
  try {
    return (picture && ctx.createPattern(picture, repetition)) ?? 'transparent'
  } catch {
    return 'transparent'
  }
}

/**
 * Equal texts for styles that look alike, seen from a pixel. A gradient moves with what it fills, when the caller has it
 * do so, and then the filled shape is still the same picture.
 */
export function styleKeyFrom(style: Style, { a, b, c, d, e, f }: Matrix, left: number, top: number): string {
  if (!(style instanceof Gradient || style instanceof Pattern)) return String(style)
  const place = (x = 0, y = 0) => `${f2(a * x + c * y + e - left)},${f2(b * x + d * y + f - top)},`
  const turn = `${fk2(a)},${fk2(b)},${fk2(c)},${fk2(d)};`
  if (style instanceof Pattern) return `${styleKey(style)};${place()}${turn}`
  const { kind, args, stops } = style
  const [x0, y0, x1 = 0, y1, x2, r1] = args
  const ends = kind === 'linear' ? place(x0, y0) + place(x1, y1) : `${place(x0, y0)}${x1},${place(y1, x2)}${r1},`
  return `${kind}${ends}${turn}${stops.join(';')}`
}
