import { emit } from '../core'
import type { ItemDefinition, ItemUse } from '../data/items/item'
import { E } from '../rules'
import type { Battle } from './battle'
import { FALLEN } from './capture'
import type { Fighter } from './fighter'
import { mend, standUp } from './health'
import { floating, showGain } from './staging/marks'

/** Mana and relief stand above the amount of health. */
const ABOVE = { up: 84, size: 20, rise: 30 }

/** Whether the one for whom a medicine was meant has fallen before it came, and it can't call him back. */
export function comesTooLate({ use = {} }: ItemDefinition, target?: Fighter): boolean {
  return target?.alive === false && !use.all && !use.revive
}

/** Uses up one piece, if it is still of use. What it restores shows in full, even when less was missing. */
export function applyItem(battle: Battle, actor: Fighter, item: ItemDefinition, target?: Fighter): void {
  const { id, use = {} } = item
  if (!actor?.alive || !E.bagCount(battle.player, id)) return
  if (comesTooLate(item, target)) {
    battle.say(FALLEN)
    return
  }
  E.bagRemove(battle.player, id)
  if (use.all) {
    for (const ally of battle.allies) restore(ally, use, 22)
  } else if (target) {
    restore(target, use, 24)
    if (use.revive) revive(target, use.revive)
  }
  if (use.cleanse && target?.alive) {
    E.clearDebuff(target)
    floating(target, '净化', '#AEE8FF', ABOVE)
  }
  emit('battle:refresh', undefined)
}

/** Gives health and mana to those who stand. */
function restore(unit: Fighter, { hp, mp }: ItemUse, size: number): void {
  if (!unit.alive) return
  if (hp) {
    mend(unit, hp)
    showGain(unit, hp, '#7FFFA8', { up: 60, size })
  }
  if (mp) {
    unit.mp = Math.min(unit.maxMp, unit.mp + mp)
    showGain(unit, mp, '#9FD8FF', ABOVE)
  }
}

/** Also those whom somebody else has revived meanwhile. */
function revive(unit: Fighter, share: number): void {
  standUp(unit, share)
  floating(unit, '复活', '#C8FFE0', { up: 60, size: 24 })
}
