import { emit } from '../core'
import { DATA } from '../data'
import type { EquipmentTemplate } from '../data/equipment/template'
import type { ItemDefinition } from '../data/items/item'
import { bagAdd, bagCount, bagRemoveAt } from './bag'
import { type Outcome, refuse } from './outcome'
import type { BagEntry, PlayerRecord } from './records'

declare module '../core/events' {
  interface GameEvents {
    /** Goods lie in the bag, for this much silver. */
    'shop:buy': { id: string; item: ItemDefinition | EquipmentTemplate; shopId: string; price: number }
  }
}

/** An item or a template of equipment, as a merchant has it. */
export interface Offer {
  id: string
  /** For one piece; usually that of the catalogue. */
  price?: number
  /** The night market has each piece once. */
  sold?: boolean
}

/** Pays for whatever costs silver, all of it or nothing. */
export function pay(p: PlayerRecord, need: number): Outcome {
  if (p.money < need) return refuse('no-money', { need })
  p.money -= need
  return { ok: true }
}

/** Buys so many pieces, all of them or none. */
export function buy(p: PlayerRecord, shopId: string, offer: Offer, n = 1): Outcome<{ price: number }> {
  const { id, sold } = offer
  const item = DATA.ITEMS[id] ?? DATA.EQUIPS[id]
  if (!item) return refuse('not-found')
  if (!(n >= 1)) return refuse('nothing')
  if (sold) return refuse('sold')
  const price = n * (offer.price ?? item.price)
  const paid = pay(p, price)
  if (!paid.ok) return paid
  bagAdd(p, id, n)
  if (sold === false) {
    offer.sold = true
    p.blackBuy = (p.blackBuy || 0) + 1
  }
  emit('shop:buy', { id, item, shopId, price })
  return { ok: true, price }
}

/** Sells some of a stack. The stack may have left the bag since the player looked at it. */
export function sellGoods(p: PlayerRecord, stack: BagEntry, n = 1): Outcome<{ money: number }> {
  const money = n * (DATA.ITEMS[stack.id]?.sell ?? 0)
  if (!bagRemoveAt(p, p.bag.indexOf(stack), n)) return refuse('not-found')
  p.money += money
  // Whoever has sold his last map no longer knows where to dig.
  if (DATA.ITEMS[stack.id]?.kind === 'tmap' && !bagCount(p, stack.id)) p.treasureHunt = null
  return { ok: true, money }
}
