import { DATA } from '../data'
import type { Battle } from './battle'
import type { BattleCommand } from './commands'
import type { Fighter } from './fighter'
import { health } from './health'
import { BAL } from './tuning'

/** A weakened boss gathers power for one round and strikes with it in the next. `null` in all other rounds. */
export function chargeOrRelease(battle: Battle, unit: Fighter, foes: Fighter[]): BattleCommand | null {
  if (!unit.boss) return null
  if (unit.charging) {
    unit.charging = false
    return { ...strongestBlow(battle, unit, foes), charged: true }
  }
  const pause = battle.turn - (unit._lastChargeTurn ?? Number.NEGATIVE_INFINITY)
  if (health(unit) > BAL.bossChargeGate || pause < BAL.bossChargeCd) return null
  unit._lastChargeTurn = battle.turn
  unit.charging = true
  return { type: 'charge' }
}

/** The skill and the foe for which the most damage is expected; of equal ones the first. */
function strongestBlow(battle: Battle, unit: Fighter, foes: Fighter[]): BattleCommand {
  let best = attackOnWeakest(battle, foes)
  let most = 0
  for (const skill of unit.skills) {
    if (DATA.kindOf(skill).purpose !== 'wound' || skill.cost > unit.mp) continue
    const reach = skill.target === 'allEnemy' ? foes.length * 0.75 : 1
    for (const foe of foes) {
      const dmg = battle.estimateDamage(unit, foe, skill) * skill.hits * reach
      if (dmg <= most) continue
      most = dmg
      best = { type: 'skill', skillId: skill.id, targetUnit: foe }
    }
  }
  return best
}

export function attackOnWeakest(battle: Battle, foes: Fighter[]): BattleCommand {
  return { type: 'attack', targetUnit: battle.lowestHp(foes) ?? undefined }
}
