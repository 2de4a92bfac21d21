import { round } from '../core'
import { DATA } from '../data'
import { HERO_PASSIVE_MAX } from '../data/skills/hero-passives'
import type { SkillDefinition } from '../data/skills/skill'
import { type Outcome, refuse } from './outcome'
import type { PlayerRecord } from './records'
import type { Character } from './stats'

/** What each level above the first adds to a skill's power. */
export const SKILL_GROW = 0.06

/** The level of a skill. Pets only list theirs and monsters have none, so those stay at the first. */
export function skillLv(ref: Character, skill: SkillDefinition): number {
  const { skills } = ref as Partial<PlayerRecord>
  return skills?.[skill.id] || 1
}

export function skillMul(ref: Character, skill: SkillDefinition): number {
  return mulAt(skillLv(ref, skill))
}

function mulAt(lv: number): number {
  return 1 + SKILL_GROW * (lv - 1)
}

/**
 * Whether a skill does more at a level above this one. Only its power grows: a fixed damage has no use for any, and nobody
 * can be woken with more than all of his health.
 */
export function gainsByLevel(skill: SkillDefinition, lv = 1): boolean {
  const { damage, wakes } = DATA.kindOf(skill)
  if (wakes && skill.power * mulAt(lv) >= 1) return false
  return skill.power > 0 && damage !== 'fixed'
}

/** Silver from this level to the next. */
export function skillUpCost(lv: number): number {
  return 800 * lv
}

/** Gives the skills that a game from an older version lacks their first level. */
export function ensureSkills(p: PlayerRecord): void {
  p.skills ??= {}
  for (const id of [...DATA.sect(p.sect).skills, ...DATA.HERO_PASSIVES]) p.skills[id] ??= 1
}

/** The skills that the hero can use in a battle. */
export function playerSkills(p: PlayerRecord): SkillDefinition[] {
  return DATA.sect(p.sect).skills.flatMap((id) => {
    const skill = DATA.SKILLS[id]
    return skill && skill.lv <= p.lv ? [skill] : []
  })
}

/** Raises a skill of the hero's sect. None grows beyond his own level. */
export function upSectSkill(p: PlayerRecord, id: string): Outcome<{ lv: number }> {
  const skill = playerSkills(p).find((known) => known.id === id)
  if (!skill) return refuse('no-skill')
  const lv = skillLv(p, skill)
  if (lv >= p.lv) return refuse('max')
  const cost = skillUpCost(lv)
  if (p.money < cost) return refuse('no-money', { cost })
  p.money -= cost
  p.skills[id] = lv + 1
  return { ok: true, lv: lv + 1 }
}

/** The hero's level that a passive of this level asks for. */
export function heroPassiveGate(lv: number): number {
  return Math.min(6 * lv, 60)
}

/** Silver from this level to the next. Every five levels the price climbs to a new band, and steeply at the end. */
export function heroPassiveCost(lv: number): number {
  const band = Math.floor((lv - 1) / 5)
  const times = band <= 0 ? 1 : band <= 15 ? 8 * 1.393 ** (band - 1) : 826 * 3 ** (band - 15)
  return round(1500 * lv * times)
}

export function upHeroPassive(p: PlayerRecord, id: string): Outcome<{ lv: number }> {
  if (!DATA.SKILLS[id]?.heroPassive) return refuse('no-skill')
  p.skills ??= {}
  const lv = p.skills[id] || 0
  if (lv >= HERO_PASSIVE_MAX) return refuse('max')
  const need = heroPassiveGate(lv + 1)
  if (p.lv < need) return refuse('level', { need })
  const cost = heroPassiveCost(lv)
  if (p.money < cost) return refuse('no-money', { cost })
  p.money -= cost
  p.skills[id] = lv + 1
  return { ok: true, lv: lv + 1 }
}
