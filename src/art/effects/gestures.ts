import { disc, glow, stroke } from '../../core'

type Ctx = GameContext

/** Paints one moment of an effect around the origin: p goes from 0 to 1. */
export type Effect = (ctx: Ctx, p: number, color: string) => void

/** The opacity of what is full until a moment, and then fades to the end. */
export function fadeFrom(moment: number, p: number): number {
  return p < moment ? 1 : 1 - (p - moment) / (1 - moment)
}

/** Places things in a ring, by the direction of each. */
export function around(
  count: number,
  turn: number,
  place: (cos: number, sin: number, i: number, angle: number) => void,
): void {
  for (let i = 0; i < count; i++) {
    const angle = (i / count) * 2 * Math.PI + turn
    place(Math.cos(angle), Math.sin(angle), i, angle)
  }
}

export function hexagon(ctx: Ctx, color: string, width: number, r: number, turn = 0): void {
  ctx.beginPath()
  around(6, turn, (cos, sin) => ctx.lineTo(cos * r, sin * r))
  ctx.closePath()
  stroke(ctx, color, width)
}

/** Drops of water that swirl outwards. */
export function droplets(ctx: Ctx, p: number, count: number, turn: number, r: number): void {
  around(count, turn, (cos, sin) => disc(ctx, '#BFE9FF', cos * r, sin * r * 0.6, 4 - 2 * p))
}

interface Blaze {
  size: number
  /** How far the fire has risen, and how far its embers. */
  rise: number
  /** Of the fire, from its heart outwards. */
  tones: readonly [heart: string, flame: string]
  embers: number
  reach: number
  lift: number
  emberSize: number
}

/** A ball of fire that throws embers. */
export function blaze(ctx: Ctx, p: number, fire: Blaze): void {
  const { size, rise, tones, embers, reach, lift, emberSize } = fire
  ctx.globalAlpha = 1 - p
  const colors = { 0: tones[0], 0.5: tones[1], 1: 'rgba(255,80,20,0)' }
  disc(ctx, glow(ctx, [0, -rise, 0], [0, -rise, size], colors), 0, -rise, size)
  ctx.globalAlpha = (1 - p) * 0.95
  around(embers, 0, (cos, sin, i) => {
    const color = i % 2 ? '#FF8A2B' : '#FFE06A'
    disc(ctx, color, cos * reach, sin * reach * 0.5 - lift, emberSize * (0.6 + 0.3 * (i % 3)))
  })
}

interface Storm {
  height: number
  joints: number
  /** How far the joints lie apart sideways. */
  sway: number
  /** Decides where they lie. */
  grain: readonly [joint: number, bolt: number]
  /** Of the white-hot line, and of its coloured hem. */
  widths: readonly [core: number, hem: number]
}

/** Lightning that strikes down to the height of the origin; each bolt keeps its shape. */
export function lightning(ctx: Ctx, color: string, bolts: readonly number[], storm: Storm): void {
  const { height, joints, sway, grain, widths } = storm
  ctx.beginPath()
  for (const [b, x] of bolts.entries()) {
    ctx.moveTo(x, -height)
    for (let s = 1; s <= joints; s++) {
      const noise = Math.sin(s * grain[0] + b * grain[1]) * 43758.5453
      ctx.lineTo(x + (noise - Math.floor(noise) - 0.5) * sway, (s / joints - 1) * height)
    }
  }
  const alpha = ctx.globalAlpha
  ctx.globalAlpha = alpha * 0.4
  stroke(ctx, color, widths[1])
  ctx.globalAlpha = alpha
  stroke(ctx, '#FFF7B0', widths[0])
}
