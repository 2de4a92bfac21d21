import { Battle } from '../../src/battle'
import { type Fighter, fighter as newcomer } from '../../src/battle/fighter'
import type { Character } from '../../src/rules/stats'
import { hero } from '../rules/characters'

/** Someone of level 20 with figures that are easy to reckon with. */
export function fighter(ref: Character, over: Partial<Fighter> = {}): Fighter {
  const base = { atk: 100, def: 50, spd: 50, spr: 80, crit: 0 }
  const pools = { hp: 1000, maxHp: 1000, mp: 100, maxMp: 200 }
  return {
    ...newcomer(ref, ref.kind === 'monster' ? 'enemy' : 'ally', 0),
    ...{ lv: 20, hit: 95, dodge: 0, element: 'none', passives: {}, ...base, base, ...pools },
    ...over,
  }
}

/** A fight in its third round, between the hero's side, himself first, and their enemies. */
export function arena(allies: Fighter[], enemies: Fighter[]): Battle {
  const battle = new Battle({ game: { player: hero() }, enemies: [], isBoss: false })
  const [playerUnit = fighter(hero())] = allies
  playerUnit.isPlayer = true
  return Object.assign(battle, { allies, enemies, playerUnit, units: [...allies, ...enemies], turn: 3 })
}
