import { DATA } from '../../data'
import { bagCount, bagRemove } from '../bag'
import { choose, type Draw } from '../equipment/draws'
import { type Outcome, refuse } from '../outcome'
import type { PetRecord, PlayerRecord } from '../records'
import { raiseLoyalty } from './care'
import { PET_SKILL_CAP, passiveBaseOf } from './pets'
import { findPet, partWith } from './team'

/** Silver and smelting essence of a fusion. */
export const FUSE_SILVER = 1500
export const FUSE_JING = 3
/** The chance that a skill passes over in it. */
export const FUSE_ODDS = 0.6

/** Whether an advanced scroll teaches the skill. */
function isKept(skill: string): boolean {
  return Object.values(DATA.ITEMS).some((item) => item?.use?.mjKeep && item.use.petSkill === skill)
}

/** The skills that a pet with full sockets can forget for a new one. What an advanced scroll teaches is never lost. */
export function looseSkills(pet: PetRecord): string[] {
  return pet.skills.filter((id) => !isKept(id))
}

/** Whether a pet has a skill, or its advanced grade, beside which the basic one has no effect. */
export function knows({ skills }: PetRecord, skill: string): boolean {
  return skills.some((id) => id === skill || passiveBaseOf(id) === skill)
}

/** What a pet could learn of another. It learns nothing once its sockets are full of what is never lost. */
export function lessonsOf(pet: PetRecord, other: PetRecord): string[] {
  const hasRoom = pet.skills.length < PET_SKILL_CAP || looseSkills(pet).length > 0
  return hasRoom ? other.skills.filter((skill) => !knows(pet, skill)) : []
}

/** The pet learns a skill, in the place of the one that it forgets or behind the others. */
function learn(pet: PetRecord, skill: string, forgotten?: string): void {
  pet.skills[forgotten === undefined ? pet.skills.length : pet.skills.indexOf(forgotten)] = skill
  pet.taught = [...(pet.taught ?? []).filter((id) => id !== forgotten), skill]
}

export function teachPetSkill(
  p: PlayerRecord,
  pet: PetRecord,
  scrollId: string,
  rng: Draw = Math.random,
): Outcome<{ learned: string; replaced: string | null; skills: string[] }> {
  const learned = DATA.ITEMS[scrollId]?.use?.petSkill
  if (!learned) return refuse('bad-item')
  if (!bagCount(p, scrollId)) return refuse('no-item')
  if (!DATA.SKILLS[learned]) return refuse('bad-skill')
  if (knows(pet, learned)) return refuse('known')
  const full = pet.skills.length >= PET_SKILL_CAP
  const loose = looseSkills(pet)
  if (full && !loose.length) return refuse('full')
  bagRemove(p, scrollId)
  const replaced = full ? choose(rng, loose) : undefined
  learn(pet, learned, replaced)
  return { ok: true, learned, replaced: replaced ?? null, skills: [...pet.skills] }
}

/** One pet absorbs what it can of another's skills; the other is gone. */
export function fusePets(
  p: PlayerRecord,
  mainUid: string,
  otherUid: string,
  rng: Draw = Math.random,
): Outcome<{ gained: string[]; lost: string[]; name: string }> {
  if (mainUid === otherUid) return refuse('same')
  const main = findPet(p, mainUid)
  const other = findPet(p, otherUid)
  if (!main || !other) return refuse('no-pet')
  if (p.money < FUSE_SILVER) return refuse('no-money', { need: FUSE_SILVER })
  if (!bagRemove(p, 'rongjing', FUSE_JING)) return refuse('no-jing', { need: FUSE_JING })
  p.money -= FUSE_SILVER
  const gained: string[] = []
  const lost: string[] = []
  for (const skill of other.skills) {
    if (knows(main, skill) || rng() >= FUSE_ODDS) continue
    const full = main.skills.length >= PET_SKILL_CAP
    const loose = looseSkills(main)
    if (full && !loose.length) continue
    const forgotten = full ? choose(rng, loose) : undefined
    learn(main, skill, forgotten)
    gained.push(skill)
    if (forgotten) lost.push(forgotten)
  }
  partWith(p, otherUid)
  raiseLoyalty(main, 5)
  return { ok: true, gained, lost, name: other.name }
}
