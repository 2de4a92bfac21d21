import { round } from '../../core'
import { type Outcome, refuse } from '../outcome'
import { fillPools } from '../pools'
import type { PetRecord, PlayerRecord } from '../records'
import { type DerivedStats, derived } from '../stats'
import { recordSpecies } from './dex'

/** How many pets fight, and how many a hero has room for. */
export const TEAM_SIZE = 2
export const PET_ROOM = 6

/** The pets that fight, in their order. */
export function team(p: PlayerRecord): PetRecord[] {
  return (p.team ?? []).flatMap((uid) => findPet(p, uid) ?? [])
}

export function findPet(p: PlayerRecord, uid: string): PetRecord | null {
  return (p.pets ?? []).find((pet) => pet.uid === uid) ?? null
}

/** A pet joins the roster, and the team while it has room. */
export function addPet(p: PlayerRecord, pet: PetRecord): PetRecord {
  p.pets.push(pet)
  if (p.team.length < TEAM_SIZE) p.team.push(pet.uid)
  recordSpecies(p, pet.mid)
  return pet
}

/** Sends a resting pet into the team, behind the others. */
export function joinTeam(p: PlayerRecord, uid: string): Outcome {
  if (p.team.length >= TEAM_SIZE) return refuse('full')
  p.team.push(uid)
  return { ok: true }
}

export function leaveTeam(p: PlayerRecord, uid: string): void {
  p.team = p.team.filter((other) => other !== uid)
}

/** The pet goes its own way, out of the roster and the team. */
export function partWith(p: PlayerRecord, uid: string): void {
  p.pets = p.pets.filter((pet) => pet.uid !== uid)
  leaveTeam(p, uid)
}

/** Puts a pet at a place of the team; one that stands at the other place swaps. */
export function setTeam(p: PlayerRecord, index: number, uid: string): void {
  if (index !== 0 && index !== 1) return
  const places = [...p.team]
  const from = places.indexOf(uid)
  if (from === index) return
  if (from >= 0) places[from] = places[index] ?? ''
  places[index] = uid
  // Without gaps: a game is saved with what stands here.
  p.team = places.filter(Boolean).slice(0, TEAM_SIZE)
}

/** Numbers all pets anew, since old games can hold two of one number. How many got another one. */
export function reassignPetUids(p: PlayerRecord): number {
  const renamed = new Map<string, string>()
  let changed = 0
  for (const pet of p.pets ?? []) {
    if (!pet.uid) continue
    p.petSeq = (p.petSeq || 0) + 1
    const uid = `p${p.petSeq}`
    if (uid !== pet.uid) changed++
    renamed.set(pet.uid, uid)
    pet.uid = uid
  }
  if (p.pets?.length) {
    // If both pets of one number were in the team, its number stands there twice.
    const uids = new Set((p.team ?? []).map((uid) => renamed.get(uid) ?? uid))
    p.team = [...uids].filter((uid) => findPet(p, uid))
  }
  return changed
}

/** The strength of the hero with the team, as one number. */
export function power(p: PlayerRecord): number {
  const strength = ({ maxHp, atk, def, spd, spr }: DerivedStats) =>
    0.4 * maxHp + 2.2 * atk + 1.8 * def + 1.4 * spd + 1.8 * spr
  const hero = derived(p)
  return round(team(p).reduce((sum, pet) => sum + 0.6 * strength(derived(pet)), strength(hero) + 0.2 * hero.maxMp))
}

/** Fills the pools of the hero and of every pet, also of those that rest. */
export function healFull(p: PlayerRecord): void {
  for (const ref of [p, ...(p.pets ?? [])]) fillPools(ref)
}

/** How many pets of the team can fight. */
export function aliveTeam(p: PlayerRecord): number {
  return team(p).filter((pet) => pet.hp > 0).length
}
