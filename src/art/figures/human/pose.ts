import { clamp, shade } from '../../../core'
import { PAL } from '../../palette'
import type { BootStyle, Build, Direction, Face, Hat, PosedLook, RobeStyle } from './look'

/** Everything that the layers of a figure need to know, worked out once for each drawing. Lengths include the scale. */
export interface HumanPose {
  /** The look itself. */
  o: PosedLook
  /** The scale. */
  s: number
  dir: Direction
  moving: boolean
  /** Radians of the walking or breathing cycle. */
  ph: number
  /** A strike above 0, a wind-up below. */
  atk: number
  /** From 0 to 1. */
  cast: number
  hurt: number
  downed: number
  /** Tilt of the body in radians. */
  lean: number
  /** How far the head, the weapon and the hair are shifted sideways. */
  headX: number
  wDx: number
  hairSway: number
  /** Factor of the hem's width. */
  hemK: number
  /** How high a step lifts the figure. */
  bob: number
  /** From -1 to 1 while walking. */
  swing: number
  skin: string
  hair: string
  robe: string
  robe2: string
  trim: string
  belt: string
  legCol: string
  robeStyle: RobeStyle
  hat: Hat | null
  boots: BootStyle
  build: Build | null
  face: Partial<Face> | null
  /** Factor of the head's size. */
  headK: number
  armSwing: number
  armThrust: number
  /** The height of the head's centre. */
  headY: number
}

const DIRECTIONS: readonly unknown[] = ['down', 'up', 'left', 'right'] satisfies Direction[]

/** Looks also come from stored games: what isn't a finite number counts as absent. */
export function finite(value: unknown): number {
  return typeof value === 'number' && Number.isFinite(value) ? value : 0
}

/** The first candidate that is a hexadecimal colour; anything else would stop the drawing. */
export function color(...candidates: unknown[]): string | undefined {
  return candidates.find((it): it is string => typeof it === 'string' && /^#([0-9a-f]{3}){1,2}$/i.test(it))
}

export function pose(o: PosedLook): HumanPose {
  const s = finite(o.scale) || 1
  const dir = DIRECTIONS.includes(o.dir) ? (o.dir as Direction) : 'down'
  const moving = Boolean(o.moving)
  const ph = finite(o.phase)
  const atk = finite(o.atkPose)
  const cast = clamp(finite(o.cast), 0, 1)
  const hurt = clamp(finite(o.hurt), 0, 1)
  const downed = clamp(finite(o.downed), 0, 1)
  /** Which way the figure looks: -1 left, 1 right. */
  const side = dir === 'left' ? -1 : dir === 'right' ? 1 : 0
  const swing = moving ? Math.sin(ph) * (dir === 'up' ? 0.62 : 1) : 0
  const robe = color(o.robe) ?? PAL.red
  const build = o.build ?? null
  const outfit = o.outfit ?? {}
  const sunk = 2.2 * hurt + 5.5 * downed + (dir === 'up' ? 1.1 : 0)
  return {
    o,
    s,
    dir,
    moving,
    ph,
    atk,
    cast,
    hurt,
    downed,
    lean: 0.075 * side,
    headX: 2 * side * s,
    wDx: 2.8 * side * s,
    hairSway: -side * (moving ? 1.6 : 1) * s,
    hemK: dir === 'up' ? 0.94 : 1,
    bob: moving && !downed ? Math.abs(Math.sin(ph)) * 2.2 * s : 0,
    swing,
    skin: color(o.skin) ?? PAL.skin,
    hair: color(o.hair) ?? '#3A2A20',
    robe,
    robe2: color(o.robe2) ?? shade(robe, -0.28),
    trim: color(o.trim) ?? PAL.gold,
    belt: color(o.belt, outfit.belt) ?? '#5A3A22',
    legCol: color(o.pants) ?? '#3B4A5A',
    robeStyle: outfit.style || o.robeStyle || 'guangxiu',
    hat: hat(o),
    boots: outfit.boots || o.boots || 'buxie',
    build,
    face: o.face ?? null,
    headK: build?.kid ? 1.42 : 1,
    armSwing: moving && !downed && !cast ? swing * 3 * s : 0,
    armThrust: atk > 0 ? atk * 4 * s : 0,
    headY: -43.5 * s + sunk * s + 6 * finite(build?.hunch) * s,
  }
}

/** An outfit with a hat, or with none on purpose, decides; only without one do the plain fields count. */
function hat(o: PosedLook): Hat | null {
  const own = o.outfit?.hat
  if (own !== undefined) return own && { style: own.style, col: color(own.col) }
  return o.hatColor ? { style: o.hatStyle || 'daoguan', col: color(o.hatColor) } : null
}
