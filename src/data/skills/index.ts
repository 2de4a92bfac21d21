import { catalogue } from '../../core'
import { commonSkills } from './common-skills'
import { heroPassives } from './hero-passives'
import { petPassives } from './pet-passives'
import { sectSkills } from './sect-skills'
import type { SkillDefinition } from './skill'

export { PASSIVE_DEFS, type PetPassiveEntry } from './pet-passives'
export type * from './skill'
export { S } from './skill'
export * from './types'

export const SKILLS = catalogue<SkillDefinition>([...petPassives, ...sectSkills, ...commonSkills, ...heroPassives])

/** The plain attack, which everybody knows. */
export const [ATTACK] = commonSkills

/** In the order of the hero's page. */
export const HERO_PASSIVES = heroPassives.map((skill) => skill.id)
