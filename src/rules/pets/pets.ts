import { clamp, pick, round } from '../../core'
import { DATA } from '../../data'
import type { MonsterDefinition } from '../../data/monsters/monster'
import { ATTRIBUTES } from '../attributes'
import { LV_CAP } from '../levels'
import { type Outcome, refuse } from '../outcome'
import { fillPools } from '../pools'
import type { PetRecord, PlayerRecord } from '../records'
import { recordSpecies } from './dex'
import { attributesOf, growthDelta } from './species'

/** Skills that any pet can have besides those of its species. */
export const BEAST_POOL = ['bite', 'waterjet', 'flame', 'thunderbolt', 'venom', 'howl', 'gust', 'soul', 'defend']
export const PET_ACTIVE_SKILLS = [...BEAST_POOL, 'yanbao', 'leiyu']
export const PASSIVE_POOL = Object.keys(DATA.PASSIVE_DEFS)

/** How many skills a pet can hold. */
export const PET_SKILL_CAP = 4

/** Pets that nobody owns are numbered here. */
let strayPets = 0

/** The basic grade of an advanced passive. */
export function passiveBaseOf(id: string): string | null {
  const base = id.startsWith('g') ? id.slice(1) : ''
  return DATA.PASSIVE_DEFS[id] && DATA.PASSIVE_DEFS[base] ? base : null
}

/** A pet as it is caught. The order of its random draws is fixed: growth, aptitudes, name, skill, passive. */
export function newPet(monsterId: string, lv?: number, owner?: PlayerRecord): PetRecord {
  const species = DATA.monster(monsterId)
  const level = clamp(round(lv ?? species.lv), 1, LV_CAP)
  const base = attributesOf(species)
  for (const name of ATTRIBUTES) base[name] = Math.max(1, round(base[name]))
  const growthMul = 0.88 + 0.3 * Math.random() ** 1.35
  for (const name of ATTRIBUTES) base[name] = Math.max(1, base[name] + round((Math.random() - 0.5) * 6))
  if (owner) owner.petSeq = (owner.petSeq || 0) + 1
  const pet: PetRecord = {
    uid: `p${owner ? owner.petSeq : ++strayPets}`,
    kind: 'pet',
    mid: species.id,
    name: DATA.petName(species.name),
    lv: species.lv,
    exp: 0,
    base,
    growth: { ...species.growth },
    growthMul,
    skills: [...species.skills],
    taught: [],
    hp: 0,
    mp: 0,
    loyalty: 60,
  }
  if (Math.random() < 0.4) learnByNature(pet, BEAST_POOL)
  if (Math.random() < 0.3) learnByNature(pet, PASSIVE_POOL)
  bringToLevel(pet, level)
  fillPools(pet)
  return pet
}

function learnByNature(pet: PetRecord, pool: string[]): void {
  const skill = pet.skills.length < PET_SKILL_CAP && pick(pool.filter((id) => !pet.skills.includes(id)))
  if (skill) pet.skills.push(skill)
}

function bringToLevel(pet: PetRecord, level: number): void {
  while (pet.lv < level) petLevelUp(pet, true)
  if (pet.lv === level) return
  const gain = growthDelta(pet.growth)
  for (const name of ATTRIBUTES) {
    pet.base[name] = Math.max(1, pet.base[name] - gain[name] * pet.growthMul * (pet.lv - level))
  }
  pet.lv = level
}

/** Experience from this level to the next. */
export function petExpNeed(lv: number): number {
  return round(20 * lv ** 1.9 + 30 * lv + 20)
}

/** Gains a level; unless silently, the pools are full again. */
export function petLevelUp(pet: PetRecord, silent = false): true {
  const gain = growthDelta(pet.growth)
  pet.lv++
  for (const name of ATTRIBUTES) pet.base[name] = round((pet.base[name] + gain[name] * (pet.growthMul ?? 1)) * 10) / 10
  if (!silent) fillPools(pet)
  return true
}

/** How many levels the experience brought. */
export function petGainExp(pet: PetRecord, amount: number): number {
  const before = pet.lv
  if (pet.lv < LV_CAP) pet.exp += amount
  while (pet.lv < LV_CAP && pet.exp >= petExpNeed(pet.lv)) {
    pet.exp -= petExpNeed(pet.lv)
    petLevelUp(pet)
  }
  if (pet.lv >= LV_CAP) pet.exp = 0
  return pet.lv - before
}

/** What a pet can do once it is of another species. What it was taught stays, if it fits. */
function skillsAs(species: MonsterDefinition, { taught = [] }: PetRecord): Pick<PetRecord, 'skills' | 'taught'> {
  const skills = [...new Set([...species.skills, ...taught])].slice(0, PET_SKILL_CAP)
  return { skills, taught: skills.slice(species.skills.length) }
}

/** What a pet loses when it evolves, of the skills that not every pet of its species has. */
export function lostByEvolving(pet: PetRecord): string[] {
  const species = DATA.monster(pet.mid)
  if (!species.evolve) return []
  const { skills } = skillsAs(DATA.monster(species.evolve.to), pet)
  // A skill that is no more, as old games may have it, is no loss.
  return pet.skills.filter((id) => DATA.SKILLS[id] && !species.skills.includes(id) && !skills.includes(id))
}

/** Turns a pet into its next species, with growth and aptitudes rolled anew. */
export function petEvolve(pet: PetRecord, owner?: PlayerRecord): Outcome<{ evolved: string; name: string }> {
  const { evolve } = DATA.monster(pet.mid)
  if (!evolve) return refuse('no-evolve')
  if (pet.lv < evolve.lv) return refuse('low-lv', { need: evolve.lv })
  const target = DATA.monster(evolve.to)
  if (target.id !== evolve.to) return refuse('bad-target')
  const { base, growth, growthMul } = newPet(target.id, pet.lv, owner)
  const name = DATA.petName(target.name)
  Object.assign(pet, { mid: target.id, name, base, growth, growthMul, ...skillsAs(target, pet) })
  fillPools(pet)
  if (owner) {
    owner.evolved = (owner.evolved || 0) + 1
    recordSpecies(owner, target.id)
  }
  return { ok: true, evolved: target.id, name: target.name }
}

/** How well a pet grows, in words. */
export function petQuality({ growthMul = 1 }: Pick<PetRecord, 'growthMul'>): { label: string; cls: string } {
  if (growthMul >= 1.14) return { label: '极品', cls: 'best' }
  if (growthMul >= 1.05) return { label: '稀有', cls: 'rare' }
  if (growthMul >= 0.96) return { label: '优秀', cls: 'good' }
  return { label: '普通', cls: 'normal' }
}
