import { chance, clamp, fmt, GM, rand, round } from '../core'
import { DATA } from '../data'
import type { SkillDefinition } from '../data/skills/skill'
import type { DamageKind } from '../data/skills/types'
import { World } from '../world'
import type { Battle } from './battle'
import { elemMul } from './elements'
import type { Fighter } from './fighter'
import { showFall, showReturn, showWound } from './staging/marks'
import { clash, fixedDamage, leastDamage, powerOf, sideFactor } from './strength'
import { BAL } from './tuning'

export interface DamageRoll {
  dmg: number
  crit: boolean
  /** The factor of the elements: 1 is neutral. */
  elem: number
}

/** The dark troubles the hero's side only. */
export function rollHit(attacker: Fighter, target: Fighter, skill: SkillDefinition): boolean {
  const dark = attacker.side === 'enemy' ? 0 : World.stageMods().hit
  const odds = (attacker.hit * (skill.acc ?? 1) - target.dodge) / 100 - dark
  return chance(clamp(odds, BAL.hitMin, BAL.hitMax))
}

/** What a blow takes if it hits. It draws twice, first for a critical hit; a fixed damage draws once. */
export function calcDamage(
  battle: Battle,
  attacker: Fighter,
  target: Fighter,
  skill: SkillDefinition,
  strike = 0,
  charged = false,
): DamageRoll {
  const elem = elemMul(skill.element, target.element)
  const charge = charged ? BAL.chargeMul : 1
  if (DATA.kindOf(skill).damage === 'fixed') {
    const amount = fixedDamage(attacker, target, skill) * elem * charge * rand(BAL.fixedRandMin, BAL.fixedRandMax)
    return { dmg: whole(amount), crit: false, elem }
  }

  const power = powerOf(attacker, skill) * BAL.hitFade ** strike * charge
  let amount = baseOf(attacker, target, skill) * sideFactor(attacker) * elem
  for (const share of giftsOf(battle, attacker, skill)) amount *= 1 + (share || 0)
  amount *= power
  if (target.guarding) amount *= BAL.guardMul
  const crit = chance(attacker.crit)
  if (crit) amount *= target.passives?.critResist ?? BAL.critMul
  amount *= rand(BAL.dmgRandMin, BAL.dmgRandMax)
  amount *= pressure(attacker.lv - target.lv)
  const least = leastDamage(attacker, skill) * power * elem
  return { dmg: whole(Math.max(amount, least)), crit, elem }
}

function baseOf(attacker: Fighter, target: Fighter, skill: SkillDefinition): number {
  const { force } = DATA.kindOf(skill)
  if (force !== 'spirit' || !skill.hybrid) return clash(attacker, target, force)
  return clash(attacker, target, 'arms') * 0.5 + clash(attacker, target, 'spirit') * 0.5
}

/** What the attacker's passives add to this blow. */
function giftsOf({ turn }: Battle, { passives = {} }: Fighter, skill: SkillDefinition) {
  const { damage, force } = DATA.kindOf(skill)
  // biome-ignore format: a table
  return [
    damage === 'phys'          && passives.physMul,
    force === 'spirit'         && passives.magicMul,
    skill.fx === 'dark'        && passives.darkMul,
    World.skyName() !== '白天' && passives.nightMul,
    turn === 1                 && passives.firstTurn,
  ]
}

function pressure(levelsAbove: number): number {
  if (levelsAbove >= BAL.pressLv) return BAL.pressUp
  return levelsAbove <= -BAL.pressLv ? BAL.pressDown : 1
}

/** Every blow takes something, also with broken figures. */
function whole(amount: number): number {
  return Number.isFinite(amount) ? Math.max(1, round(amount)) : 1
}

/** Takes health, and fells whoever has none left. */
export function damage(
  battle: Battle,
  target: Fighter,
  amount: number,
  crit: boolean,
  kind: DamageKind,
  elem = 1,
): void {
  if (GM.invincible && target.side === 'ally') return
  const loss = Number.isFinite(amount) ? amount : 1
  // A unit with broken health falls: it must not fight on with an empty bar.
  target.hp = Math.max(0, (Number.isFinite(target.hp) ? target.hp : 0) - loss)
  const relation = elem > 1 ? '（克制）' : elem < 1 ? '（抵抗）' : ''
  battle.pushLog(`${target.name} 受到 ${fmt(loss)} 点伤害${crit ? '（暴击）' : ''}${relation}`)
  target.flash = 1
  target.hurtPose = 1
  showWound(battle, target, loss, crit, kind, elem)
  if (target.hp === 0) fall(battle, target)
}

/** A soul bond can bring the fallen back, once in a fight. */
function fall(battle: Battle, target: Fighter): void {
  const { revive } = target.passives ?? {}
  if (revive && !target._shenyouUsed && chance(revive)) {
    target._shenyouUsed = true
    target.hp = Math.max(1, round(target.maxHp * 0.5))
    showReturn(target, '神佑复生！')
    battle.say(`魂契生辉——${target.name} 从死亡边缘复生了！`)
    return
  }
  target.alive = false
  showFall(target)
  battle.say(`${target.name} 被打倒了！`)
}
