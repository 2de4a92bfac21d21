import { chance, table } from '../core'
import { DATA } from '../data'
import type { SkillDefinition } from '../data/skills/skill'
import { YT } from '../namespace'
import { E } from '../rules'
import type { Battle } from './battle'
import { canCatch } from './capture'
import { attackOnWeakest, chargeOrRelease } from './charging'
import type { BattleCommand } from './commands'
import type { Fighter } from './fighter'
import { type Idea, ideasOf } from './ideas'
import { BAL } from './tuning'

export { estimateDamage } from './strength'

/** How much a character makes of each kind of action, and how much it prefers the weak. */
export interface AiProfile {
  skill: number
  heal: number
  buff: number
  seal: number
  focus: number
}

const wild: AiProfile = { skill: 0.85, heal: 1, buff: 0.9, seal: 0.9, focus: 0.3 }

// biome-ignore format: a table
export const AI_PROFILES = table<AiProfile>({
  wild,
  aggressive: { skill: 1.25, heal: 0.4, buff: 0.7,  seal: 0.6, focus: 0.65 },
  guardian:   { skill: 0.85, heal: 1.7, buff: 1.25, seal: 0.7, focus: 0.35 },
  trickster:  { skill: 1.0,  heal: 0.9, buff: 1.0,  seal: 1.4, focus: 0.4  },
  boss:       { skill: 1.2,  heal: 1.2, buff: 1.1,  seal: 0.9, focus: 0.85 },
})

export function aiProfile({ ref, boss }: Fighter): AiProfile {
  if (ref.kind !== 'monster') return wild
  const name = DATA.monster(ref.mid).ai ?? (boss || ref.boss ? 'boss' : 'wild')
  return AI_PROFILES[name] ?? wild
}

/** What a unit does when nobody commands it. */
export function chooseAIAction(battle: Battle, unit: Fighter): BattleCommand {
  const isEnemy = unit.side === 'enemy'
  const standing = (side: Fighter[]) => side.filter(({ alive }) => alive)
  const foes = standing(isEnemy ? battle.allies : battle.enemies)
  const friends = standing(isEnemy ? battle.enemies : battle.allies)
  if (!foes.length) return { type: 'attack' }
  return (
    chargeOrRelease(battle, unit, foes) ??
    favourite(ideasOf(battle, unit, foes, friends)) ??
    attackOnWeakest(battle, foes)
  )
}

/** Every idea has its moods, so that equal fights don't go the same way. */
function favourite(ideas: Idea[]): BattleCommand | undefined {
  let best: Idea | undefined
  for (const { command, worth } of ideas) {
    if (!(worth > 0)) continue
    const felt = worth * (0.92 + 0.16 * Math.random())
    if (!best || felt > best.worth) best = { command, worth: felt }
  }
  return best?.command
}

/** A pet that doesn't like its master sometimes refuses. What he wants to catch, his pets don't kill. */
export function petAI(battle: Battle, pet: Fighter): BattleCommand {
  if (!battle.firstAlive(battle.enemies)) return { type: 'attack' }
  const { sulk } = E.loyaltyState(pet.ref.kind === 'pet' ? pet.ref : {})
  if (sulk > 0 && chance(sulk)) return { type: 'sulk' }
  const advice = battle.chooseAIAction(pet)
  const prey = preyOf(battle)
  const blow = prey && blowAt(prey, advice)
  if (!blow || !mustSpare(battle, prey, pet, blow)) return advice
  const others = battle.enemies.filter((enemy) => enemy.alive && enemy !== prey)
  return others.length > 0 ? attackOnWeakest(battle, others) : { type: 'defend' }
}

/** Whom the hero throws at in this round, or auto-battle is about to catch, as long as that can succeed. */
function preyOf(battle: Battle): Fighter | null {
  const { playerCmd, playerUnit, _capFocus } = battle
  const prey = playerCmd?.type === 'capture' ? playerCmd.targetUnit : YT.UI?.autoFight && _capFocus
  return prey && playerUnit.alive && canCatch(battle, prey) ? prey : null
}

/** The skill with which a command of the hero's side takes health from an enemy. */
function blowAt(enemy: Fighter, { type, skillId = '', targetUnit }: BattleCommand): SkillDefinition | null {
  const skill = type === 'attack' ? DATA.ATTACK : DATA.SKILLS[skillId]
  if (!skill || DATA.kindOf(skill).purpose !== 'wound') return null
  return targetUnit === enemy || skill.target === 'allEnemy' ? skill : null
}

/**
 * Each wound helps a throw, so that pets strike unless they could kill the prey together in this round. In auto-battle
 * they never do: there the hero wears it down himself before he throws.
 */
function mustSpare(battle: Battle, prey: Fighter, pet: Fighter, blow: SkillDefinition): boolean {
  if (YT.UI?.autoFight) return true
  const pets = battle.allies.filter(({ alive, isPlayer }) => alive && !isPlayer).length
  return pets * BAL.critMul * blow.hits * battle.estimateDamage(pet, prey, blow) >= prey.hp
}
