import { fmt, fx } from '../../core'
import type { DamageKind } from '../../data/skills/types'
import type { Battle } from '../battle'
import type { Fighter } from '../fighter'
import { sfx } from './sound'
import { heartOf } from './targets'

// What the rules show on those they touch. A rule goes on whatever fails in showing it.

function show(...effects: (() => void)[]): void {
  for (const effect of effects) {
    try {
      effect()
    } catch (error) {
      console.error(error)
    }
  }
}

interface Look {
  /** Words of one moment stand in lines of their own: on the lowest, 0, are amounts of health. */
  line?: 0 | 1 | 2 | 3
  /** The place of a word that belongs to no line, in pixels above the feet. */
  up?: number
  size?: number
  /** Pixels that it climbs. */
  rise?: number
}

/** A word that rises from a fighter. */
export function floating({ bx, by }: Fighter, text: string, color: string, look: Look = {}): void {
  const { line = 0, up = 62 + 28 * line, size, rise } = look
  show(() => fx.text(bx, by - up, text, color, { size, rise }))
}

export function showGain(unit: Fighter, amount: number, color = '#7FFFA8', look?: Look): void {
  floating(unit, `+${fmt(amount)}`, color, look)
}

export function showLoss(unit: Fighter, amount: number, color: string): void {
  floating(unit, `-${fmt(amount)}`, color)
}

/** A column of light that heals or wakes. */
export function showLight({ bx, by }: Fighter, color: string): void {
  show(() => fx.pillar(bx, by, color, 44, 130, 0.7))
}

export function showRing(unit: Fighter, color: string): void {
  const { x, y } = heartOf(unit)
  show(() => fx.ring(x, y, color, 52, 0.5))
}

export function showMiss(unit: Fighter): void {
  floating(unit, 'MISS', '#DDE4EE', { up: 60, size: 21 })
  sfx('miss')
}

export function showWound(
  battle: Battle,
  target: Fighter,
  amount: number,
  crit: boolean,
  kind: DamageKind,
  elem: number,
): void {
  jolt(battle, crit)
  const { x, y } = heartOf(target)
  const flare = crit ? '#FFE24A' : '#FFFFFF'
  const relation = elem > 1 ? '克制 ' : elem < 1 ? '抵抗 ' : ''
  const color = elem > 1 ? '#FFD75A' : elem < 1 ? '#9FB8E8' : crit ? '#FFE24A' : '#FF7A5A'
  const size = (crit ? 34 : 26) + (elem > 1 ? 3 : 0)
  show(
    () => crit && fx.ring(x, y, flare, 66, 0.4),
    () => {
      if (kind === 'phys') fx.slash(x, y, '#FFFFFF')
      else fx.beam(x - 34, y + 14, x + 34, y - 14, flare, { life: 0.3 })
    },
    () => crit && fx.flash('#FFE24A', 0.3),
  )
  // Last, so that no light covers it.
  floating(target, `${relation}${crit ? '暴击 ' : ''}${fmt(amount)}`, color, { size })
  sfx(crit ? 'crit' : 'hit')
}

/** The screen shakes and time stops for a moment; after a critical hit it goes on slowly. */
function jolt(battle: Battle, crit: boolean): void {
  battle.applyShake(battle._shakeLv + (crit ? 1 : 0))
  battle.hitStop = Math.max(battle.hitStop, crit ? 0.075 : 0.045)
  if (crit) Object.assign(battle, { slowT: 0.32, slowFactor: 0.35 })
}

export function showFall(unit: Fighter): void {
  const { x, y } = heartOf(unit)
  sfx('die')
  show(
    () => fx.burst(x, y, '#9A9A9A', 16, 110, 0.6),
    () => fx.ring(x, y, '#FFFFFF', 60, 0.5),
  )
}

/** Someone comes back from the dead. */
export function showReturn(unit: Fighter, text: string): void {
  showLight(unit, '#FFE9A8')
  floating(unit, text, '#FFE9A8', { line: 1 })
  sfx('revive')
}
