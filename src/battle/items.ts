import { emit, fmt, fx, round } from '../core'
import { DATA } from '../data'
import type { ItemUse } from '../data/items/item'
import { E } from '../rules'
import type { Battle } from './battle'
import type { Fighter } from './fighter'

/** Uses up one piece. What it restores shows in full, even when less was missing. */
export function applyItem(battle: Battle, actor: Fighter, itemId: string, target?: Fighter): void {
  if (!actor.alive || !E.bagRemove(battle.player, itemId)) return
  const use = DATA.ITEMS[itemId]?.use ?? {}
  if (use.all) {
    for (const ally of battle.allies) restore(ally, use, 22)
  } else if (target) {
    restore(target, use, 24)
    if (use.revive) revive(target, use.revive)
  }
  if (use.cleanse && target?.alive) {
    E.clearDebuff(target)
    fx.text(target.bx, target.by - 84, '净化', '#AEE8FF', { size: 20, rise: 30 })
  }
  emit('battle:refresh', undefined)
}

/** Gives health and mana to those who stand. */
function restore(unit: Fighter, { hp, mp }: ItemUse, size: number): void {
  if (!unit.alive) return
  if (hp) {
    unit.hp = Math.min(unit.maxHp, unit.hp + hp)
    fx.text(unit.bx, unit.by - 60, `+${fmt(hp)}`, '#7FFFA8', { size })
  }
  if (mp) {
    unit.mp = Math.min(unit.maxMp, unit.mp + mp)
    fx.text(unit.bx, unit.by - 84, `+${fmt(mp)}`, '#9FD8FF', { size: 20, rise: 30 })
  }
}

/** Also for those whom somebody else has revived meanwhile. */
function revive(unit: Fighter, share: number): void {
  unit.alive = true
  unit.alpha = 1
  unit.hp = round(unit.maxHp * share)
  E.clearDebuff(unit)
  fx.text(unit.bx, unit.by - 60, '复活', '#C8FFE0', { size: 24 })
}
