import { clamp } from '../../core'
import { DATA } from '../../data'
import { bagAdd, bagCount, bagRemove } from '../bag'
import { type Outcome, refuse } from '../outcome'
import type { PetRecord, PlayerRecord } from '../records'
import { partWith } from './team'

export const TOUCH_LOYALTY = 3

export interface LoyaltyBand {
  label: string
  face: string
  cls: string
  /** Factor of the pet's strength in battle. */
  mul: number
  /** The chance that it won't act in a round. */
  sulk: number
}

/** Pets of old games have no loyalty: they count as devoted. */
export function loyaltyOf({ loyalty }: { loyalty?: number }): number {
  return loyalty ?? 100
}

export function loyaltyState(pet: { loyalty?: number }): LoyaltyBand {
  const loyalty = loyaltyOf(pet)
  if (loyalty >= 80) return { label: '亲昵', face: '☺', cls: 'hi', mul: 1, sulk: 0 }
  if (loyalty >= 50) return { label: '生疏', face: '😐', cls: 'mid', mul: 0.9, sulk: 0.15 }
  return { label: '不满', face: '😠', cls: 'low', mul: 0.75, sulk: 0.4 }
}

export function petLoyaltyClamp(loyalty: number): number {
  return clamp(loyalty, 0, 100)
}

export function raiseLoyalty(pet: PetRecord, by: number): number {
  pet.loyalty = petLoyaltyClamp(loyaltyOf(pet) + by)
  return pet.loyalty
}

/** A battle brings pets closer when it is won and they stand at its end. */
export function loyaltyAfterBattle(pet: PetRecord, result: string, fallen = false): number {
  return raiseLoyalty(pet, result !== 'win' ? -2 : fallen ? -4 : 1)
}

export function feedPet(p: PlayerRecord, pet: PetRecord, itemId: string): Outcome<{ loyalty: number }> {
  const food = DATA.ITEMS[itemId]?.use?.petFood
  if (!food) return refuse('bad-item')
  if (!bagCount(p, itemId)) return refuse('no-item')
  if (loyaltyOf(pet) >= 100) return refuse('full')
  bagRemove(p, itemId)
  return { ok: true, loyalty: raiseLoyalty(pet, food) }
}

export function wasStroked({ petTouch }: PlayerRecord, { uid }: PetRecord, day: number): boolean {
  return petTouch?.day === day && petTouch.uids.includes(uid)
}

/** Strokes a pet, once on each day of the game's world. */
export function petTouch(p: PlayerRecord, pet: PetRecord, day = 0): Outcome<{ loyalty: number }> {
  if (wasStroked(p, pet, day)) return refuse('done')
  if (p.petTouch?.day !== day) p.petTouch = { day, uids: [] }
  p.petTouch.uids.push(pet.uid)
  return { ok: true, loyalty: raiseLoyalty(pet, TOUCH_LOYALTY) }
}

/** What a pet leaves when it is set free: smelting essence and silver. */
export function releasePetReward({ lv }: Pick<PetRecord, 'lv'>): { jing: number; money: number } {
  const level = lv || 1
  return { jing: 1 + Math.floor(level / 10), money: 30 * level }
}

/** Sets a pet free, for what it leaves. */
export function releasePet(p: PlayerRecord, pet: PetRecord): Outcome<ReturnType<typeof releasePetReward>> {
  if (!p.pets.includes(pet)) return refuse('no-pet')
  const reward = releasePetReward(pet)
  partWith(p, pet.uid)
  bagAdd(p, 'rongjing', reward.jing)
  p.money += reward.money
  return { ok: true, ...reward }
}
