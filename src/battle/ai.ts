import type { SkillDefinition } from '../data/skills/skill'
import type { Battle } from './battle'
import type { BattleCommand } from './commands'
import type { Fighter } from './fighter'

/** How much a character makes of each kind of action. */
export interface AiProfile {
  skill: number
  heal: number
  buff: number
  seal: number
  focus: number
}

export const AI_PROFILES: { [name: string]: AiProfile | undefined } = {}

export function aiProfile(_unit: Fighter): AiProfile {
  return { skill: 1, heal: 1, buff: 1, seal: 1, focus: 0 }
}

export function estimateDamage(_actor: Fighter, _target: Fighter, _skill: SkillDefinition): number {
  return 1
}

export function chooseAIAction(_battle: Battle, _unit: Fighter): BattleCommand {
  return { type: 'attack' }
}

export function petAI(_battle: Battle, _unit: Fighter): BattleCommand {
  return { type: 'attack' }
}
