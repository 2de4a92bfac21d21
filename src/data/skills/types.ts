/** What a skill is good for. Minds weigh it by that; what has no purpose here they never use of their own accord. */
export type Purpose = 'wound' | 'hinder' | 'strengthen' | 'heal'

/** What skills leave on those they touch. All but a buff are ills, which can be cleansed. */
export type StatusType = 'buff' | 'seal' | 'sleep' | 'poison'

/** The ills that keep one from acting, and how the log tells it. Of two, the first is told. */
export const HOLDS: readonly { by: StatusType; told: string }[] = [
  { by: 'seal', told: '被封印，无法行动' },
  { by: 'sleep', told: '沉睡中，无法行动' },
]

/** A physical blow can be parried and answered, and nothing softens a fixed damage. */
export type DamageKind = 'phys' | 'magic' | 'fixed'

/** What a wound comes from: the attack, against the defence, or the spirit, against the spirit. */
export type Force = 'arms' | 'spirit'

/** How the sound of a skill moves. */
export type Tune = 'blows' | 'surge' | 'rise' | 'swell' | 'sink' | 'lift' | 'note'

interface SkillKind {
  name: string
  tune: Tune
  purpose?: Purpose
  leaves?: readonly StatusType[]
  damage?: DamageKind
  /** Arms, unless said otherwise. */
  force?: Force
  /** It also reaches those who have fallen. */
  wakes?: true
  /** The caster runs up to his target. */
  byHand?: true
  /** It shakes the screen hard, even when everybody evades it. */
  heavy?: true
  /** Its light fills the screen. */
  bright?: true
}

// biome-ignore format: a table
const types = {
  phys:    { name: '物理', tune: 'blows', purpose: 'wound', damage: 'phys',  byHand: true },
  magic:   { name: '法术', tune: 'surge', purpose: 'wound', damage: 'magic', force: 'spirit', bright: true },
  fixed:   { name: '固定', tune: 'blows', purpose: 'wound', damage: 'fixed', byHand: true, heavy: true },
  drain:   { name: '吸取', tune: 'blows', purpose: 'wound', damage: 'magic', byHand: true },
  poison:  { name: '毒',   tune: 'note',  purpose: 'wound', damage: 'magic', leaves: ['poison'] },
  heal:    { name: '治疗', tune: 'rise',  purpose: 'heal' },
  revive:  { name: '复活', tune: 'rise', wakes: true },
  buff:    { name: '强化', tune: 'swell', purpose: 'strengthen', leaves: ['buff'] },
  seal:    { name: '封印', tune: 'sink',  purpose: 'hinder', leaves: ['seal', 'sleep'] },
  cleanse: { name: '净化', tune: 'lift' },
  passive: { name: '被动', tune: 'note' },
} satisfies { [type: string]: SkillKind }

export type SkillType = keyof typeof types

/**
 * What a skill is, by its type; one without a known type is good for nothing. What it does to its targets stands in
 * `src/battle/skills.ts`.
 */
export function kindOf({ type }: { type: SkillType }): SkillKind {
  return types[type] ?? types.passive
}
