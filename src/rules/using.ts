/*
 * Applies an item outside of battle to the player and, depending on the item, to the pets in his
 * team. `useMedicine` makes all its checks before it changes anything, so a refusal leaves the
 * records and the bag as they were. Only after that do `restore` and `petGainExp` write to the
 * records, and one item leaves the bag last.
 */
import { DATA } from '../data'
import type { ItemUse } from '../data/items/item'
import { bagCount, bagRemove } from './bag'
import { LV_CAP } from './levels'
import { type Outcome, refuse } from './outcome'
import { petGainExp } from './pets/pets'
import { team } from './pets/team'
import type { PetRecord, PlayerRecord } from './records'
import { derived } from './stats'

/** Uses up one medicine outside of a fight. One that heals all is never refused; others say who needs none. */
export function useMedicine(p: PlayerRecord, id: string): Outcome<{ use: ItemUse }> {
  const { use = {}, battle } = DATA.ITEMS[id] ?? {}
  const { maxHp, maxMp } = derived(p)
  const fighters = team(p)
  if (!bagCount(p, id)) return refuse('no-item')
  if (!use.hp && !use.mp && !use.petExp) return refuse(battle ? 'fight-only' : 'no-use')
  if (use.hp && !use.all && p.hp >= maxHp) return refuse('full-hp')
  if (use.mp && !use.all && p.mp >= maxMp) return refuse('full-mp')
  if (use.petExp && fighters.length === 0) return refuse('no-pet')
  // One pet below `LV_CAP` is enough for the item to be used.
  if (use.petExp && fighters.every(({ lv }) => lv >= LV_CAP)) return refuse('pet-max')
  // Pets are healed only by an item with `all`, while pet experience below goes to the whole team
  // without it.
  for (const one of use.all ? [p, ...fighters] : [p]) restore(one, use)
  for (const pet of fighters) if (use.petExp) petGainExp(pet, use.petExp)
  bagRemove(p, id)
  return { ok: true, use }
}

function restore(one: PlayerRecord | PetRecord, { hp = 0, mp = 0 }: ItemUse): void {
  // With a maximum of 100, 90 + 30 ends at 100, while 120 stays 120: `min` gives 100, and `max`
  // keeps the higher old value.
  const { maxHp, maxMp } = derived(one)
  // What is above the maximum already isn't taken away.
  if (hp) one.hp = Math.max(one.hp, Math.min(maxHp, one.hp + hp))
  if (mp) one.mp = Math.max(one.mp, Math.min(maxMp, one.mp + mp))
}
