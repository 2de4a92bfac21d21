import { placed } from '../canvases'
import { clamp, ease, lerp } from '../numbers'
import { arc, disc, line, type Point, shape } from '../strokes'
import { table } from '../tables'
import type { FxRecord } from './fx'
import { glowing, light } from './light'
import { add, glow } from './list'

export interface Flight {
  x0: number
  y0: number
  x1: number
  y1: number
  color?: string
  life?: number
}

interface ProjectileFlight extends Flight {
  size?: number
  /** Any other one is straight. */
  path?: string
  /** Whether it leaves a streak; it does unless told otherwise. */
  trail?: boolean
  onHit?(): void
}

type Sway = (k: number) => number

/** How far each path leads to the side of the straight line, as a share of its swing. */
// biome-ignore format: a table
const ASIDE = table<Sway>({
  wave:   (k) => 0.8 * Math.sin(4 * Math.PI * k) * (1 - 0.35 * k),
  zigzag: (k) => 0.85 * sawtooth(6 * k),
  spiral: (k) => Math.sin(6 * Math.PI * k) * 4 * k * (1 - k),
})

/** The same down the screen. */
// biome-ignore format: a table
const DOWN = table<Sway>({
  arc:    (k) => -Math.sin(Math.PI * k),
  sink:   (k) => 0.8 * (1.6 * k * k - 0.4 * k),
})

/** From -1 to 1 and back, one stretch for each whole number. */
function sawtooth(v: number): number {
  const stretch = Math.floor(v)
  const rise = 2 * (v - stretch) - 1
  return stretch % 2 === 0 ? rise : -rise
}

/** A ball of light that speeds up towards its target, in the way of its element. */
export function projectile(flight: ProjectileFlight): FxRecord {
  const { x0, y0, x1, y1, path = 'straight', trail, onHit } = flight
  const color = flight.color || '#FFFFFF'
  const size = flight.size || 10
  const [dx, dy] = [x1 - x0, y1 - y0]
  const length = Math.hypot(dx, dy) || 1
  const swing = Math.min(34, 0.16 * length)

  const placeAt = (k: number): Point => {
    const way = ease.inQuad(k)
    const aside = (swing * (ASIDE[path]?.(k) ?? 0)) / length
    const down = swing * (DOWN[path]?.(k) ?? 0)
    return [lerp(x0, x1, way) - dy * aside, lerp(y0, y1, way) + dx * aside + down]
  }

  const sprite = glow(color, 32, 0.4)
  return light({
    x: x0,
    y: y0,
    life: flight.life || 0.4,
    onHit,
    draw(ctx, p) {
      const k = clamp(p, 0, 1)
      const head = placeAt(k)
      if (trail !== false) {
        ctx.globalAlpha = 0.45
        streak(ctx, color, 0.7 * size, placeAt(Math.max(0, k - 0.07)), head)
        ctx.globalAlpha = 1
      }
      glowing(ctx, sprite, ...head, 1.9 * size)
    },
  })
}

/** A tail that widens from a point to the head. */
function streak(ctx: GameContext, color: string, width: number, tail: Point, head: Point): void {
  const [dx, dy] = [head[0] - tail[0], head[1] - tail[1]]
  const half = width / 2 / (Math.hypot(dx, dy) || 1)
  shape(ctx, color, tail, [head[0] - dy * half, head[1] + dx * half], [head[0] + dy * half, head[1] - dx * half])
}

interface BallFlight extends Flight {
  /** How often it swings before it opens. */
  wob?: number
  onDone?(): void
}

/** The vessel that is thrown at a monster: it lands, swings and opens. It tells how a capture goes, so it always shows. */
export function ball(flight: BallFlight): FxRecord {
  const { x0, y0, x1, y1, onDone } = flight
  const color = flight.color || '#E04030'
  const swings = flight.wob || 3
  return add({
    x: x0,
    y: y0,
    life: flight.life || 1.6,
    onDone,
    draw(ctx, p) {
      const way = ease.outQuad(clamp(p / 0.18, 0, 1))
      const x = lerp(x0, x1, way)
      const y = lerp(y0 - 40, y1, way) - 60 * Math.sin(way * Math.PI)
      const swung = clamp((p - 0.3) / 0.42, 0, 1)
      const turn = 0.5 * (1 - swung) * Math.sin(swung * swings * 2 * Math.PI)
      placed(ctx, x, y, turn, () => drawBall(ctx, color, clamp((p - 0.72) / 0.1, 0, 1)))
    },
  })
}

const BALL = 17

/** Around the origin; `open` goes from 0 to 1. */
function drawBall(ctx: GameContext, color: string, open: number): void {
  disc(ctx, '#F2F2F2', 0, 0, BALL)
  ctx.beginPath()
  ctx.arc(0, 0, BALL, Math.PI, 2 * Math.PI)
  ctx.fillStyle = color
  ctx.fill()
  disc(ctx, '#2A2A2A', 0, 0, 0.32 * BALL * (1 - open))
  arc(ctx, '#222', 2, 0, 0, BALL, 0, 2 * Math.PI)
  line(ctx, '#222', 2, [-BALL, 0], [BALL, 0])
  // Light comes out of it.
  ctx.globalAlpha = open
  glowing(ctx, glow(color, 16), 0, -0.5 * BALL, BALL * open)
}
