import { DATA } from '../../data'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import type { FestivalDefinition } from './festival'

export function tokenName({ coin }: FestivalDefinition): string {
  return DATA.itemName(coin)
}

/** Puts tokens into the bag, with whatever else there is; returns the tokens in words. */
export function pay(
  p: PlayerRecord,
  fest: FestivalDefinition,
  count: number,
  items: readonly { id: string; n: number }[] = [],
): string {
  E.bagAdd(p, fest.coin, count)
  for (const { id, n } of items) E.bagAdd(p, id, n)
  return `${tokenName(fest)} ×${count}`
}
