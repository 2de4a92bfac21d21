import type { SkillDefinition } from '../data/skills/skill'
import type { Battle } from './battle'
import type { Fighter } from './fighter'

/** What a skill does to its targets. The strikes of a skill after the first are numbered from 1. */
export function applySkill(
  _battle: Battle,
  _caster: Fighter,
  _skill: SkillDefinition,
  _targets: Fighter[],
  _strike = 0,
  _charged = false,
): void {}
