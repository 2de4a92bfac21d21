import type { SfxRecipe } from '../../data/skill-effects'
import type { SkillDefinition } from '../../data/skills/skill'
import type { Fighter } from '../fighter'

export type ShakeTier = 1 | 2 | 3

/** Seconds and pixels of the three strengths of shaking. */
export const SHAKE_TIERS: readonly [Shake, Shake, Shake] = [
  { t: 0.16, p: 5 },
  { t: 0.3, p: 9 },
  { t: 0.46, p: 14 },
]

export interface Shake {
  t: number
  p: number
}

/** What a skill shows on those it hits. */
export function playFx(_skill: SkillDefinition, _targets: Fighter[]): void {}

export function sfxFor(_skill: SkillDefinition): SfxRecipe | string {
  return 'hit'
}

export function shakeLevel(_actor: Fighter, _skill: SkillDefinition): ShakeTier {
  return 1
}
