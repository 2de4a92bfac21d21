import { bagCount, bagRemove } from '../bag'
import { pay } from '../buying'
import { type Outcome, refuse } from '../outcome'
import type { PlayerRecord } from '../records'

/** So many pieces of an item, and how a refusal names them when they are missing. */
type Material = readonly [id: string, n: number, missing: string]

/** Pays the smith with materials and silver, all of it or nothing. Of what is missing, the first is named. */
export function payFee(p: PlayerRecord, silver: number, ...materials: Material[]): Outcome {
  for (const [id, n, missing] of materials) if (bagCount(p, id) < n) return refuse(missing)
  const paid = pay(p, silver)
  if (paid.ok) for (const [id, n] of materials) bagRemove(p, id, n)
  return paid
}
