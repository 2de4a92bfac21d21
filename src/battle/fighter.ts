import { E } from '../rules'
import type { Character } from '../rules/stats'
import type { BattleUnit } from '../rules/units'

/** What a fighter says above its head. */
export interface Bubble {
  text: string
  /** Its age and its life in seconds. */
  t: number
  life: number
  col: string
}

/** A unit with its place in a fight. Times are seconds of the battle's clock. */
export interface Fighter extends BattleUnit {
  /** Heroes' side: 0 and 2 for pets, 1 for the hero. Enemies: their place in the row. */
  slot: number
  isPlayer?: true
  /** The pet behind it. */
  petUid: string | null
  /** Where its feet stand. */
  bx: number
  by: number
  dir: 'up' | 'down'
  /** Whereto it rushes, from its place. Without such an aim it comes back. */
  rush: { x: number; y: number } | null
  /** The health that its bar still shows after a loss, the health a moment ago, and how long the bar waits. */
  hpGhost: number
  _hpPrev: number
  _ghostHold: number
  /** How much of each pose it takes; a wind-up counts below 0. */
  atkPose: number
  castPose: number
  hurtPose: number
  bubble: Bubble | null
  /** Sits this round out. */
  _restSkip?: boolean
  /** Has come back from the dead in this fight. */
  _shenyouUsed?: boolean
  /** Was caught: it brings no reward and counts as no kill. */
  captured?: boolean
  /** Is being drawn into a net, since then. */
  capturing?: boolean
  captureStart?: number
  /** A boss gathers power, and when it did so last. */
  charging?: boolean
  _lastChargeTurn?: number
}

/** Someone steps into the fight. The layout says where. */
export function fighter(ref: Character, side: Fighter['side'], slot: number): Fighter {
  const unit = E.makeUnit(ref, side)
  return {
    ...unit,
    slot,
    petUid: ref.kind === 'pet' ? ref.uid : null,
    bx: 0,
    by: 0,
    dir: side === 'ally' ? 'up' : 'down',
    rush: null,
    hpGhost: unit.hp,
    _hpPrev: unit.hp,
    _ghostHold: 0,
    atkPose: 0,
    castPose: 0,
    hurtPose: 0,
    bubble: null,
  }
}
