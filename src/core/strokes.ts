import { YT } from '../namespace'
import { kept, path } from './canvases'
import { BRUSH_FACE } from './faces'
import { lerp } from './numbers'

type Ctx = GameContext
type Color = string | CanvasGradient

export type Point = readonly [x: number, y: number]

/** The next point of a line, reached straight, or in a curve that a control point bends. */
export type Step = Point | readonly [bendX: number, bendY: number, x: number, y: number]

type Circle = readonly [x: number, y: number, r: number]
type Tones = { readonly [at: number]: string }

/** Begins a path along the steps. */
function trace(ctx: Ctx, ...steps: Step[]): void {
  ctx.beginPath()
  for (const [i, step] of steps.entries()) {
    if (step.length === 4) ctx.quadraticCurveTo(...step)
    // A line that lineTo begins is drawn softer at its edges.
    else if (i === 0) ctx.moveTo(...step)
    else ctx.lineTo(...step)
  }
}

/** Begins a path around an area. */
export function outline(ctx: Ctx, ...steps: Step[]): void {
  trace(ctx, ...steps)
  ctx.closePath()
}

export function shape(ctx: Ctx, color: Color, ...steps: Step[]): void {
  outline(ctx, ...steps)
  ctx.fillStyle = color
  ctx.fill()
}

export function line(ctx: Ctx, color: Color, width: number, ...steps: Step[]): void {
  trace(ctx, ...steps)
  stroke(ctx, color, width)
}

/** Strokes the current path. Joins and caps are the caller's. */
export function stroke(ctx: Ctx, color: Color, width: number): void {
  ctx.strokeStyle = color
  ctx.lineWidth = width
  ctx.stroke()
}

/** A stretch of a circle, clockwise. */
export function arc(
  ctx: Ctx,
  color: string,
  width: number,
  x: number,
  y: number,
  r: number,
  from: number,
  to: number,
): void {
  ctx.beginPath()
  ctx.arc(x, y, r, from, to)
  stroke(ctx, color, width)
}

/** The cut of a blade: a stretch of a circle around the origin that runs out to a point at both ends. */
export function cut(ctx: Ctx, color: Color, width: number, r: number, from: number, to: number): void {
  ctx.beginPath()
  // Along the outer edge and back along the inner one, in 12 steps each.
  for (let i = 0; i < 24; i++) {
    const angle = lerp(from, to, i < 12 ? i / 12 : 2 - i / 12)
    const edge = r + (width / 2) * Math.sin((i / 12) * Math.PI)
    ctx.lineTo(Math.cos(angle) * edge, Math.sin(angle) * edge)
  }
  ctx.fillStyle = color
  ctx.fill()
}

/** A full disc, as light to draw as a shape can be: for the many small ones that move in every frame. */
export function disc(ctx: Ctx, color: Color, x: number, y: number, r: number): void {
  ctx.beginPath()
  ctx.arc(x, y, r, 0, 2 * Math.PI)
  ctx.fillStyle = color
  ctx.fill()
}

export function box(ctx: Ctx, color: Color, x: number, y: number, w: number, h: number): void {
  ctx.fillStyle = color
  ctx.fillRect(x, y, w, h)
}

/** A box with rounded corners. */
export function rounded(ctx: Ctx, color: Color, x: number, y: number, w: number, h: number, corner: number): void {
  path.roundRect(ctx, x, y, w, h, corner)
  ctx.fillStyle = color
  ctx.fill()
}

/** The outline of a box. */
export function boxOutline(ctx: Ctx, color: string, width: number, x: number, y: number, w: number, h: number): void {
  ctx.strokeStyle = color
  ctx.lineWidth = width
  ctx.strokeRect(x, y, w, h)
}

export function oval(ctx: Ctx, color: Color, x: number, y: number, rx: number, ry = rx, turn = 0): void {
  path.ellipse(ctx, x, y, rx, ry, turn)
  ctx.fillStyle = color
  ctx.fill()
}

/** Petals, or whatever else stands in a ring around a point. */
export function petals(
  ctx: Ctx,
  color: string,
  x: number,
  y: number,
  count: number,
  distance: number,
  rx: number,
  ry = rx,
  turn = 0,
): void {
  for (let k = 0; k < count; k++) {
    const angle = (k / count) * 2 * Math.PI + turn
    oval(ctx, color, x + Math.cos(angle) * distance, y + Math.sin(angle) * distance, rx, ry)
  }
}

/** Colours that pass into one another, by their place: 0 is the first point, 1 the second. */
export function tones(ctx: Ctx, from: Point, to: Point, colors: Tones): CanvasGradient {
  return toned(ctx.createLinearGradient(...from, ...to), colors)
}

/** Colours that spread from one circle to another. */
export function glow(ctx: Ctx, from: Circle, to: Circle, colors: Tones): CanvasGradient {
  return toned(ctx.createRadialGradient(...from, ...to), colors)
}

function toned(gradient: CanvasGradient, colors: Tones): CanvasGradient {
  for (const [at, color] of Object.entries(colors)) gradient.addColorStop(Number(at), color)
  return gradient
}

/** A text written with a brush, centred on a point. */
export function lettering(ctx: Ctx, color: string, size: number, text: string, x: number, y: number): void {
  ctx.font = `bold ${size}px ${BRUSH_FACE}`
  ctx.textAlign = 'center'
  ctx.textBaseline = 'middle'
  ctx.fillStyle = color
  ctx.fillText(text, x, y)
}

/** A text written downwards, centred on a point. */
export function inscription(
  ctx: Ctx,
  color: string,
  size: number,
  text: string,
  x: number,
  y: number,
  pitch = size,
): void {
  const letters = [...text]
  const top = y - ((letters.length - 1) / 2) * pitch
  for (const [i, letter] of letters.entries()) lettering(ctx, color, size, letter, x, top + i * pitch)
}

/** How a text is written that lies over a picture: its outline keeps it readable on any ground. */
export interface Ink {
  font: string
  fill: string
  outline: string
  /** Of the outline, which the fill covers to the half. */
  width: number
}

/** A text with an outline. How it stands to its point is the caller's. */
export function outlined(ctx: Ctx, { font, fill, outline, width }: Ink, text: string, x: number, y: number): void {
  ctx.font = font
  ctx.lineJoin = 'round'
  ctx.lineWidth = width
  ctx.strokeStyle = outline
  ctx.strokeText(text, x, y)
  ctx.fillStyle = fill
  ctx.fillText(text, x, y)
}

/** A disc around a point, pressed flat as far as it can be. */
export function flatDisc(ctx: Ctx, color: Color, x: number, y: number, rx: number, ry: number): void {
  kept(ctx, () => {
    ctx.translate(x, y)
    ctx.scale(1, Math.max(0.12, ry / rx))
    oval(ctx, color, 0, 0, rx)
  })
}

/** A soft elliptical shadow where something touches the ground. The offset (ox, oy) moves it away from the light. */
export function groundShadow(
  ctx: Ctx,
  cx: number,
  cy: number,
  rx: number,
  ry: number,
  ox = 0,
  oy = 0,
  alpha = YT.Art?.TOK.alpha.contactShadow ?? 0.3,
): void {
  const ink = (a: number | string) => `rgba(18,12,6,${a})`
  const soft = { 0: ink(alpha), 0.62: ink((alpha * 0.55).toFixed(3)), 1: ink(0) }
  flatDisc(ctx, glow(ctx, [0, 0, 0], [0, 0, rx], soft), cx + ox, cy + oy, rx, ry)
}
