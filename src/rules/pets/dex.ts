import { DATA } from '../../data'
import { bagAdd } from '../bag'
import type { PlayerRecord } from '../records'

/** A species that the hero has owned stays in his book of creatures, also when the pet leaves or becomes another one. */
export function recordSpecies(p: PlayerRecord, species: string): void {
  p.petDex ??= {}
  p.petDex[species] = true
}

/** How many of the species that can be caught the hero has ever owned. */
export function petDexCount(p: PlayerRecord): number {
  return DATA.MONSTERS.filter(({ id, capture }) => capture && p.petDex?.[id]).length
}

/** Pays every milestone that has been reached and not yet paid. */
export function petDexRewardCheck(p: PlayerRecord): typeof DATA.PET_DEX_REWARDS {
  p.petDex ??= {}
  p.petDexClaimed ??= {}
  const claimed = p.petDexClaimed
  const count = petDexCount(p)
  const due = DATA.PET_DEX_REWARDS.filter(({ n }) => !claimed[n] && count >= n)
  for (const { n, money, items } of due) {
    claimed[n] = true
    p.money += money
    for (const goods of items) bagAdd(p, goods.id, goods.n)
  }
  return due
}
