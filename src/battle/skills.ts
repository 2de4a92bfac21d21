import { chance, clamp, rand, round } from '../core'
import { DATA } from '../data'
import type { SkillDefinition } from '../data/skills/skill'
import type { SkillType } from '../data/skills/types'
import { E } from '../rules'
import type { Battle } from './battle'
import type { Fighter } from './fighter'
import { mend, standUp } from './health'
import { floating, showGain, showLight, showLoss, showReturn, showRing } from './staging/marks'
import { BAL } from './tuning'

/** Share of its chance that a blow has to seal a boss too. */
const SIDE_SEAL_ON_BOSS = 0.35

const SEALED = '#C8B0FF'
const POISONED = '#8FC24A'

/** One skill at the moment in which it lands. */
interface Cast {
  battle: Battle
  caster: Fighter
  skill: SkillDefinition
  strike: number
  charged: boolean
}

/** What each type of skill does to one target. */
const EFFECTS: { readonly [type in SkillType]: (cast: Cast, target: Fighter) => void } = {
  phys: blow,
  magic: blow,
  fixed: blow,
  poison,
  drain,
  heal,
  revive,
  buff,
  cleanse,
  seal,
  // Works by itself.
  passive() {},
}

/** What a skill does to its targets. The strikes of a skill after the first are numbered from 1. */
export function applySkill(
  battle: Battle,
  caster: Fighter,
  skill: SkillDefinition,
  targets: Fighter[],
  strike = 0,
  charged = false,
): void {
  // Whoever fell earlier in the round has lost the action.
  if (!caster?.alive) return
  pay(caster, skill, strike)
  const affect = EFFECTS[skill.type]
  const { wakes } = DATA.kindOf(skill)
  for (const target of targets) {
    if (target.alive || wakes) affect({ battle, caster, skill, strike, charged }, target)
  }
}

/** Health is paid for every strike and never kills, mana once for all of them. */
function pay(caster: Fighter, { selfCost, cost }: SkillDefinition, strike: number): void {
  if (selfCost) {
    const blood = round(caster.maxHp * selfCost)
    caster.hp = Math.max(1, caster.hp - blood)
    showLoss(caster, blood, '#FF6A6A')
  }
  if (strike === 0 && cost) caster.mp = Math.max(0, caster.mp - cost)
}

function blow({ battle, caster, skill, strike, charged }: Cast, target: Fighter): void {
  if (!battle.rollHit(caster, target, skill)) {
    battle.miss(target)
    return
  }
  const { dmg: full, crit, elem } = battle.calcDamage(caster, target, skill, strike, charged)
  const { damage = 'phys' } = DATA.kindOf(skill)
  const isPhysical = damage === 'phys'
  const dmg = isPhysical ? parried(target, full) : full
  battle.damage(target, dmg, crit, damage, elem)
  if (isPhysical) {
    E.removeStatus(target, 'sleep')
    feed(caster, dmg, caster.passives?.leech, '#D87890')
  }
  if (!target.alive) feed(caster, caster.maxHp, caster.passives?.killHeal, '#A8E0C0')
  if (isPhysical && strike === 0) strikeBack(battle, caster, target)
  if (isPhysical) throwBack(battle, caster, target, dmg)
  if (strike === 0) stun(skill, target)
}

/** What is left of a physical blow. */
function parried(target: Fighter, dmg: number): number {
  const { parry } = target.passives ?? {}
  if (!parry || !chance(parry)) return dmg
  floating(target, '招架', '#BFE4FF', { line: 1 })
  return Math.max(1, round(dmg * 0.5))
}

/** Heals by a share of an amount. */
function feed(unit: Fighter, amount: number, share: number | undefined, color: string): void {
  if (!share || !unit.alive) return
  const gain = Math.max(1, round(amount * share))
  mend(unit, gain)
  showGain(unit, gain, color)
}

/** A counter-attack. It comes at once, and nobody answers it. */
function strikeBack(battle: Battle, attacker: Fighter, target: Fighter): void {
  const { counter } = target.passives ?? {}
  if (!counter || !target.alive || !attacker.alive || !chance(counter)) return
  const { dmg, crit, elem } = battle.calcDamage(target, attacker, DATA.ATTACK)
  battle.say(`${target.name} 发动反击！`)
  floating(target, '反击', '#FFB060', { line: 2 })
  battle.damage(attacker, Math.max(1, round(dmg * BAL.counterMul)), crit, 'phys', elem)
}

/** Thorns return a share of the blow. */
function throwBack(battle: Battle, attacker: Fighter, target: Fighter, dmg: number): void {
  const { thorns } = target.passives ?? {}
  if (!thorns || !target.alive || !attacker.alive) return
  floating(target, '反震', '#F0A0A0', { line: 3 })
  battle.damage(attacker, Math.max(1, round(dmg * thorns)), false, 'phys')
}

/** Some blows can seal as well. */
function stun({ rate, turns = 2, name }: SkillDefinition, target: Fighter): void {
  if (!rate || !chance(rate * (target.boss ? SIDE_SEAL_ON_BOSS : 1))) return
  E.addStatus(target, { type: 'seal', turns, name })
  floating(target, '震慑', SEALED, { line: 1 })
}

/** The blow of a poison or a drain, and what it took. It draws the damage before the hit, and nobody answers it. */
function touch({ battle, caster, skill, strike, charged }: Cast, target: Fighter): number {
  const { dmg, crit, elem } = battle.calcDamage(caster, target, skill, strike, charged)
  if (!battle.rollHit(caster, target, skill)) {
    battle.miss(target)
    return 0
  }
  battle.damage(target, dmg, crit, DATA.kindOf(skill).damage ?? 'magic', elem)
  return dmg
}

function poison(cast: Cast, target: Fighter): void {
  const { turns = 3, dot = 0.05 } = cast.skill
  if (!touch(cast, target) || !chance(BAL.poisonOdds)) return
  E.addStatus(target, { type: 'poison', turns, value: dot })
  floating(target, '中毒', POISONED, { line: 1 })
}

/** Takes from the whole blow, also from what the target didn't have. */
function drain(cast: Cast, target: Fighter): void {
  const dmg = touch(cast, target)
  if (!dmg) return
  const gain = round(dmg * (cast.skill.drain ?? 0.4))
  mend(cast.caster, gain)
  showGain(cast.caster, gain)
}

/** What a healing skill restores, before luck. */
export function healingOf(caster: Fighter, skill: SkillDefinition): number {
  return (caster.spr * 1.35 + caster.lv * 6) * (skill.power || 1) * E.skillMul(caster.ref, skill)
}

function heal({ caster, skill }: Cast, target: Fighter): void {
  const amount = round(healingOf(caster, skill) * rand(BAL.healRandMin, BAL.healRandMax))
  showGain(target, mend(target, amount))
  showLight(target, '#7FFFA8')
}

function revive({ battle, caster, skill }: Cast, target: Fighter): void {
  standUp(target, (skill.power || 0.5) * E.skillMul(caster.ref, skill))
  target.mp = Math.max(target.mp, round(target.maxMp * 0.2))
  showReturn(target, '复活')
  battle.say(`${target.name} 重新站了起来！`)
}

function buff({ skill }: Cast, target: Fighter): void {
  const { stat = 'atk', value = 0.3, turns = 3, name, color } = skill
  E.addStatus(target, { type: 'buff', stat, value, turns })
  E.applyBuffs(target)
  showRing(target, color)
  floating(target, name, '#FFE08A')
}

function cleanse(_cast: Cast, target: Fighter): void {
  E.clearDebuff(target)
  floating(target, '解封', '#AEE8FF')
}

function seal({ battle, caster, skill }: Cast, target: Fighter): void {
  const { turns = 2, name } = skill
  if (!chance(sealChance(caster, skill, target))) {
    floating(target, '抵抗', '#DDE4EE')
    return
  }
  E.addStatus(target, { type: skill.sleep ? 'sleep' : 'seal', turns, name })
  floating(target, '封印！', SEALED)
  battle.say(`${target.name} 被${name}封住了！`)
}

/** Nobody evades a seal, but the strong, bosses and those already held resist it. */
function sealChance(caster: Fighter, { rate = BAL.sealBase }: SkillDefinition, target: Fighter): number {
  const levels = (caster.lv - target.lv) * BAL.sealLv
  const spirit = (caster.spr - target.spr) * BAL.sealSpr
  const odds = clamp(rate + levels + spirit, BAL.sealMin, BAL.sealMax)
  return odds * (target.boss ? BAL.sealBoss : 1) * (E.holdOf(target) ? BAL.sealDup : 1)
}
