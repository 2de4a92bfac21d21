import type { SectDefinition } from '../../data/sects'
import { E } from '../../rules'
import type { Outcome } from '../../rules/outcome'
import type { PlayerRecord } from '../../rules/records'

export const SECT_CHANGE_COST = 50000

/** Takes the hero into another sect, whose first weapon replaces the one he wears. */
export function changeSect(p: PlayerRecord, { id, weapon }: SectDefinition): Outcome {
  const paid = E.pay(p, SECT_CHANGE_COST)
  if (!paid.ok) return paid
  p.sect = id
  p.equip.weapon = E.newInst(`w_${weapon}_0`, { p })
  E.capPools(p)
  E.ensureSkills(p)
  return paid
}
