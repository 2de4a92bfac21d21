import { DATA } from '../data'
import type { SkillDefinition } from '../data/skills/skill'
import { E } from '../rules'
import type { AiProfile } from './ai'
import type { Battle } from './battle'
import type { BattleCommand } from './commands'
import type { Fighter } from './fighter'
import { health } from './health'
import { healingOf } from './skills'

/** Something that a unit could do, and what it expects of it, in points of health. Ideas worth nothing are no ideas. */
export interface Idea {
  command: BattleCommand
  worth: number
}

/** A unit that decides, and who stands on both sides. */
interface Mind {
  battle: Battle
  unit: Fighter
  profile: AiProfile
  foes: Fighter[]
  friends: Fighter[]
}

/** What a seal or a buff is worth by itself. */
const TRICK = 26

/** All that a unit can think of. Their order matters: it is that of the random draws, and of equal ideas the first wins. */
export function ideasOf(battle: Battle, unit: Fighter, foes: Fighter[], friends: Fighter[]): Idea[] {
  const mind: Mind = { battle, unit, profile: battle.aiProfile(unit), foes, friends }
  const skills = unit.skills.filter(({ cost }) => cost <= unit.mp)
  const use = (skill: SkillDefinition, worth: number, targetUnit?: Fighter): Idea => ({
    command: { type: 'skill', skillId: skill.id, targetUnit },
    worth,
  })
  return [
    ...foes.flatMap((foe) => [
      attack(mind, foe),
      ...skills.map((skill) =>
        use(skill, DATA.kindOf(skill).purpose === 'hinder' ? hindering(mind, skill, foe) : blow(mind, skill, foe), foe),
      ),
    ]),
    ...skills.map((skill) => use(skill, sweep(mind, skill))),
    ...skills.map((skill) => use(skill, buff(mind, skill))),
    ...skills.map((skill) => use(skill, heal(mind, skill))),
  ]
}

/** The weaker a foe, the more it draws blows on itself. */
function focus({ profile }: Mind, foe: Fighter): number {
  return 1 + profile.focus * (1 - health(foe)) * 0.5
}

function attack(mind: Mind, foe: Fighter): Idea {
  const worth = mind.battle.estimateDamage(mind.unit, foe, DATA.ATTACK) * focus(mind, foe)
  return { command: { type: 'attack', targetUnit: foe }, worth }
}

function expected({ battle, unit }: Mind, skill: SkillDefinition, foe: Fighter): number {
  return battle.estimateDamage(unit, foe, skill) * skill.hits
}

function blow(mind: Mind, skill: SkillDefinition, foe: Fighter): number {
  if (DATA.kindOf(skill).purpose !== 'wound') return 0
  const dmg = expected(mind, skill, foe)
  let worth = dmg * mind.profile.skill
  worth += dmg >= foe.hp ? dmg * 0.8 : dmg * 0.15 * (1 - health(foe))
  if (DATA.kindOf(skill).leaves?.includes('poison')) {
    const { dot = 0.05, turns = 3 } = skill
    if (suffers(foe, skill)) worth *= 0.25
    else worth += foe.maxHp * dot * turns * 0.6
  }
  return worth * focus(mind, foe)
}

/** Whether a foe has already what the skill would leave on it. */
function suffers(foe: Fighter, skill: SkillDefinition): boolean {
  return Boolean(DATA.kindOf(skill).leaves?.some((ill) => E.hasStatus(foe, ill)))
}

/** A seal, or whatever else makes a foe weaker without wounding it. */
function hindering({ profile }: Mind, skill: SkillDefinition, foe: Fighter): number {
  if (skill.target !== 'enemy' && skill.target !== 'allEnemy') return 0
  return TRICK * profile.seal * (foe.isPlayer ? 1.6 : 1) * (suffers(foe, skill) ? 0.3 : 1) * (foe.boss ? 0.5 : 1)
}

/** A blow against all foes at once. */
function sweep(mind: Mind, skill: SkillDefinition): number {
  if (DATA.kindOf(skill).purpose !== 'wound' || skill.target !== 'allEnemy') return 0
  const sum = mind.foes.reduce((total, foe) => {
    const dmg = expected(mind, skill, foe)
    return total + dmg * (dmg >= foe.hp ? 1.4 : 1)
  }, 0)
  return sum * mind.profile.skill
}

/** Only those that strengthen the unit itself, and not what is strong already. */
function buff({ unit, profile }: Mind, skill: SkillDefinition): number {
  const { target, stat = 'atk' } = skill
  if (DATA.kindOf(skill).purpose !== 'strengthen' || target !== 'self') return 0
  const isStrong = unit.statuses.some((status) => status.type === 'buff' && (status.stat ?? 'atk') === stat)
  return isStrong ? 0 : TRICK * profile.buff
}

function heal({ battle, unit, profile, friends }: Mind, skill: SkillDefinition): number {
  const weakest = DATA.kindOf(skill).purpose === 'heal' && battle.lowestHp(friends)
  if (!weakest || health(weakest) > 0.75) return 0
  const amount = healingOf(unit, skill)
  const gain = ({ hp, maxHp }: Fighter) => Math.min(maxHp - hp, amount)
  const gains =
    skill.target === 'allAlly' ? 0.9 * friends.reduce((total, friend) => total + gain(friend), 0) : gain(weakest)
  return gains * (health(weakest) < 0.45 ? 1.6 : 0.7) * profile.heal
}
