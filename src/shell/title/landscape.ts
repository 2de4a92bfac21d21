/*
 * Paints the still backdrop of the title in one pass: sky, moon, three mountain ranges with fog
 * between them, then the near ridge with its lanterns, a pine branch and a darkened rim. Each
 * painter covers what is already there, so the order of calls is the depth of the picture. Nothing
 * is remembered or random, which lets the title paint it once and copy it afterwards.
 */
import { Art } from '../../art'
import { box, glow, H, kept, line, oval, type Point, rgba, shape, stroke, tones, W } from '../../core'

type Ctx = GameContext

/** Night sky to the last light at the horizon. */
const SKY = { 0: '#0C0918', 0.3: '#251A38', 0.58: '#6E3346', 0.82: '#B5683F', 1: '#E0A45C' }

/**
 * The swaying beams turn about this point and cut a disc of this radius out of their beginning, so
 * a change here moves them too.
 */
export const MOON = { x: 0.78 * W, y: 396, r: 84 }

const BRANCH = '#100C1C'
const MOONLIT_EDGE = 'rgba(255,228,170,0.30)'

/** The landscape from back to front: all that does not move. */
export function paintTitleBase(ctx: Ctx): void {
  box(ctx, tones(ctx, [0, 0], [0, H], SKY), 0, 0, W, H)
  moon(ctx)
  inkMountain(ctx, 560, 70, '#28223A', 0.4, 11)
  fogBand(ctx, 600, 38, 'rgba(230,200,170,0.30)')
  inkMountain(ctx, 660, 96, '#1E182C', 0.55, 13)
  fogBand(ctx, 720, 44, 'rgba(210,180,160,0.26)')
  inkMountain(ctx, 760, 120, '#120E1E', 0.78, 15)
  // Comes before the foreground, so the scrim dims the ranges but not the ridge and its lanterns.
  menuBacking(ctx)
  foreground(ctx)
  fogBand(ctx, 812, 26, 'rgba(220,190,180,0.16)')
  pineBranch(ctx)
  vignette(ctx)
}

function moon(ctx: Ctx): void {
  const { x, y, r } = MOON
  const halo = {
    0: 'rgba(255,238,200,0.60)',
    0.35: 'rgba(255,224,170,0.24)',
    0.7: 'rgba(255,224,170,0.06)',
    1: 'rgba(255,224,170,0)',
  }
  box(ctx, glow(ctx, [x, y, 0.4 * r], [x, y, 3.2 * r], halo), x - 3.2 * r, y - 3.2 * r, 6.4 * r, 6.4 * r)
  const face = { 0: '#FFF7E2', 0.7: '#FBE6B8', 1: '#E9C98C' }
  // The bright spot sits up and to the left. Its circle must stay inside the face, as it does:
  // 0.42 r away plus its own 0.2 r is less than r.
  oval(ctx, glow(ctx, [x - 0.3 * r, y - 0.3 * r, 0.2 * r], [x, y, r], face), x, y, r)
  oval(ctx, 'rgba(210,170,110,0.16)', x + 18, y - 13, 0.22 * r)
  oval(ctx, 'rgba(210,170,110,0.16)', x - 24, y + 22, 0.16 * r)
}

/** A range of mountains. Below its foot the ink runs out, so that no edge shows in the valleys before it. */
function inkMountain(ctx: Ctx, baseY: number, amp: number, color: string, alpha: number, phase: number): void {
  const foot = baseY + amp
  const end = foot + 90
  const range: Point[] = []
  for (let x = 0; x <= W; x += 18) {
    // Runs from -0.25 to 1.25, so the crest stays above the foot, where the ink begins to fade.
    // For the farthest range it lies between 472.5 and 577.5, with the foot at 630 and the end at
    // 720.
    const peak = Math.abs(Math.sin(0.012 * x + phase)) + 0.25 * Math.sin(0.03 * x + phase)
    range.push([x, baseY - amp * peak])
  }
  const ink = tones(ctx, [0, foot], [0, end], { 0: rgba(color, alpha), 1: rgba(color, 0) })
  shape(ctx, ink, [0, end], ...range, [W, end])
}

/**
 * The band is centred on y and reaches h to either side: 600 and 38 cover the rows 562 to 638.
 */
function fogBand(ctx: Ctx, y: number, h: number, color: string): void {
  const fog = { 0: 'rgba(255,255,255,0)', 0.5: color, 1: 'rgba(255,255,255,0)' }
  box(ctx, tones(ctx, [0, y - h], [0, y + h], fog), 0, y - h, W, 2 * h)
}

/** Darkens the lower part, where the buttons of the menu stand. */
function menuBacking(ctx: Ctx): void {
  const top = 560
  const scrim = { 0: 'rgba(10,8,16,0)', 0.45: 'rgba(10,8,16,0.34)', 1: 'rgba(10,8,16,0.66)' }
  box(ctx, tones(ctx, [0, top], [0, H], scrim), 0, top, W, H - top)
}

/** The top of the near ridge, which the lanterns stand on. */
function ridgeY(x: number): number {
  // Stays between 818 and 898. At x = 92 it gives about 861.6.
  return 858 - 28 * Math.sin(0.02 * x + 1) - 12 * Math.sin(0.05 * x)
}

function foreground(ctx: Ctx): void {
  const ridge: Point[] = []
  for (let x = 0; x < W; x += 14) ridge.push([x, ridgeY(x)])
  // Steps of 14 need not end at the right edge, so it gets a point of its own.
  ridge.push([W, ridgeY(W)])

  shape(ctx, 'rgba(12,9,18,0.92)', [0, H], ...ridge, [W, H])
  line(ctx, 'rgba(255,228,170,0.16)', 1.5, ...ridge)
  ridgeLamp(ctx, 92, 1)
  ridgeLamp(ctx, 468, 0.88)
}

function ridgeLamp(ctx: Ctx, x: number, s: number): void {
  const ground = ridgeY(x)
  // The foot sinks about two pixels into the ridge, so that no gap shows on the slope.
  ctx.drawImage(Art.lamp(), x - 20 * s, Math.round(ground - 80 * s + 2), 40 * s, 80 * s)

  const y = ground - 0.72 * 80 * s
  const light = glow(ctx, [x, y, 2], [x, y, 40 * s], { 0: 'rgba(255,170,90,0.26)', 1: 'rgba(255,170,90,0)' })
  box(ctx, light, x - 44 * s, y - 44 * s, 88 * s, 88 * s)
}

/** A pine reaches in from the upper left. */
function pineBranch(ctx: Ctx): void {
  kept(ctx, () => {
    ctx.lineCap = 'round'
    line(ctx, BRANCH, 9, [-6, 26], [84, 30, 158, 92])
    line(ctx, BRANCH, 4.5, [70, 32], [104, 42, 124, 30])
    line(ctx, BRANCH, 4.5, [120, 58], [146, 74, 168, 72])
    needles(ctx, 158, 92, 0.5)
    needles(ctx, 124, 30, -0.4)
    needles(ctx, 168, 72, 0.15)
    needles(ctx, 86, 30, 0.9)
    needles(ctx, 110, 46, 0.3)
    // Follows the main branch two or three pixels higher, and comes last so that the needles don't
    // cover it.
    line(ctx, MOONLIT_EDGE, 2, [-6, 24], [84, 28, 156, 89])
  })
}

/** A fan of eight needles around a direction. */
function needles(ctx: Ctx, x: number, y: number, direction: number): void {
  ctx.beginPath()
  for (let k = 0; k < 8; k++) {
    // The needles are 0.2 radians apart, from 0.7 before the direction to 0.7 past it. Larger
    // angles point further down, since y grows downwards.
    const angle = direction + (k - 3.5) * 0.2
    ctx.moveTo(x, y)
    ctx.lineTo(x + 26 * Math.cos(angle), y + 26 * Math.sin(angle))
  }
  stroke(ctx, 'rgba(26,40,32,0.95)', 2)
}

function vignette(ctx: Ctx): void {
  const dark = { 0: 'rgba(0,0,0,0)', 1: 'rgba(8,5,12,0.5)' }
  // Clear within the inner circle, which spans 0.12 H to 0.72 H in the middle column.
  box(ctx, glow(ctx, [W / 2, 0.42 * H, 0.3 * H], [W / 2, 0.5 * H, 0.72 * H], dark), 0, 0, W, H)
}
