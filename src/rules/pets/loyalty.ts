import { clamp } from '../../core'
import type { PetRecord } from '../records'

/** Pets of old games have no loyalty: they count as devoted. */
export function loyaltyOf({ loyalty }: { loyalty?: number }): number {
  return loyalty ?? 100
}

export function raiseLoyalty(pet: PetRecord, by: number): number {
  pet.loyalty = clamp(loyaltyOf(pet) + by, 0, 100)
  return pet.loyalty
}
