import type { PetRecord, PlayerRecord } from './records'
import { derived } from './stats'

export function fillPools(ref: PlayerRecord | PetRecord): void {
  const { maxHp, maxMp } = derived(ref)
  ref.hp = maxHp
  ref.mp = maxMp
}

/** After a change of the maxima: what lies above them is lost, and nothing is gained. */
export function capPools(ref: PlayerRecord | PetRecord): void {
  const { maxHp, maxMp } = derived(ref)
  if (ref.hp > maxHp) ref.hp = maxHp
  if (ref.mp > maxMp) ref.mp = maxMp
}
