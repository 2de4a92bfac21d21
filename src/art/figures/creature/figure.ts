import { clamp } from '../../../core'
import type { CreaturePose, CreatureSpec } from './spec'

export type Ctx = CanvasRenderingContext2D

/** What the layers of one drawing share. */
export interface Figure {
  spec: CreatureSpec
  /** Seconds. Everything that sways is at rest at 0. */
  t: number
  boss: boolean
  /** Width, height and colour of the body. */
  bw: number
  bh: number
  bc: string
  /** Radius, colour and centre of the head. */
  hr: number
  hc: string
  hx: number
  hy: number
  moving: boolean
  /** From 0 to 1. */
  cast: number
  hurt: number
  downed: number
}

export type Layer = (ctx: Ctx, figure: Figure) => void

/** Left and right, in the order of painting. */
export const SIDES = [-1, 1] as const

export function figure(spec: CreatureSpec, t: number, boss: boolean, pose?: CreaturePose | null): Figure {
  const { body = {}, head = {} } = spec
  const bh = body.h || 18
  const bc = body.color || '#9A7A55'
  const amount = (value = 0) => clamp(value, 0, 1)
  return {
    spec,
    t,
    boss,
    bw: body.w || 26,
    bh,
    bc,
    hr: head.r || 9,
    hc: head.color || bc,
    hx: head.x ?? 0,
    hy: head.y ?? -0.62 * bh,
    moving: Boolean(pose?.moving),
    cast: amount(pose?.cast),
    hurt: amount(pose?.hurt),
    downed: amount(pose?.downed),
  }
}
