/*
 * Answers calls for battle decoration with records that paint nothing. Each exported function
 * leaves its arguments unread and goes through one helper, which passes a fresh record marked
 * `deco` to `add` and returns what `add` gives back. Callers therefore get an `FxRecord` whichever
 * effect they ask for. The flight types share their two end points and differ in their options and
 * callbacks.
 */
import type { FxRecord } from './fx'
import { add } from './list'

/** What a hit throws off. */
export interface Particles {
  n?: number
  spread?: number
  grav?: number
  size?: number
  life?: number
}

export interface Flight {
  x0: number
  y0: number
  x1: number
  y1: number
  color?: string
  life?: number
}

export interface ProjectileFlight extends Flight {
  size?: number
  path?: string
  trail?: boolean
  onHit?(): void
}

export interface BallFlight extends Flight {
  /** How often it swings before it opens. */
  wob?: number
  onDone?(): void
}

/**
 * Builds a new object at each call, so two effects asked for at once never share a record.
 */
const nothing = (): FxRecord => add({ deco: true, draw() {} })

export function ring(_x: number, _y: number, _color: string, _maxR: number, _life?: number): FxRecord {
  return nothing()
}

export function burst(
  _x: number,
  _y: number,
  _color: string,
  _count?: number,
  _spread?: number,
  _life?: number,
  _size?: number,
): FxRecord {
  return nothing()
}

export function impact(_x: number, _y: number, _color: string, _recipe: Particles): FxRecord {
  return nothing()
}

export function pillar(_x: number, _y: number, _color: string, _w: number, _h: number, _life?: number): FxRecord {
  return nothing()
}

export function slash(
  _x: number,
  _y: number,
  _color: string,
  _opt: { dir?: 1 | -1; ang?: number; life?: number } = {},
): FxRecord {
  return nothing()
}

export function beam(
  _x0: number,
  _y0: number,
  _x1: number,
  _y1: number,
  _color: string,
  _opt: { life?: number; behind?: boolean } = {},
): FxRecord {
  return nothing()
}

export function flash(_color?: string, _life?: number): FxRecord {
  return nothing()
}

/**
 * `onHit` is not called from here, so no step of the rules may wait for it.
 */
export function projectile(_flight: ProjectileFlight): FxRecord {
  return nothing()
}

/**
 * As with `projectile`, the callback stays uncalled: `onDone` cannot carry the flow onward.
 */
export function ball(_flight: BallFlight): FxRecord {
  return nothing()
}

export function omen(
  _x: number,
  _y: number,
  _color: string,
  _opt: { life?: number; delay?: number; big?: boolean } = {},
): FxRecord {
  return nothing()
}

export function follow(_x: number, _y: number, _color: string, _opt: { life?: number; delay?: number } = {}): FxRecord {
  return nothing()
}
