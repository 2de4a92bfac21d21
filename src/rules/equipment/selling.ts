/*
 * Turns a piece from the bag into silver or smelting essence. The amounts come from two functions
 * that only calculate, so they can also serve to show a price beforehand. The operations look the
 * entry up through inBag, take it out of the bag and credit the yield.
 */
import { round } from '../../core'
import { DATA } from '../../data'
import { bagAdd, findEquip } from '../bag'
import { type Outcome, type Refusal, refuse } from '../outcome'
import type { BagEntry, PlayerRecord } from '../records'
import { normInst, type Piece } from './instances'
import { gemsOf } from './pieces'

/** The silver that a piece fetches, its gems included. */
export function sellPriceOf(value: Piece): number {
  const piece = normInst(value)
  const template = piece && DATA.EQUIPS[piece.id]
  if (!template) return 0
  // A price of 1000 at enhancement 5 gives 350 * 1.3 = 455.
  const own = template.price * 0.35 * (1 + 0.06 * piece.enh)
  // Gems add a flat 30 per level, which enhancement doesn't raise; one without a level counts as
  // level 1.
  return Math.max(1, round(gemsOf(piece).reduce((sum, gem) => sum + 30 * (gem.lv || 1), own)))
}

export function sellEquip(p: PlayerRecord, uid: string): Outcome<{ money: number }> {
  const found = inBag(p, uid)
  // The field ok tells a refusal from a found entry.
  if ('ok' in found) return found
  const money = sellPriceOf(found.entry)
  p.bag.splice(found.idx, 1)
  p.money += money
  return { ok: true, money }
}

/** The smelting essence that a piece gives. */
export function salvageQtyOf(value: Piece): number {
  const piece = normInst(value)
  if (!piece) return 0
  // A quality that the table lacks counts as 2. Gems add nothing here.
  return Math.max(1, round((DATA.SALVAGE.base[piece.q] ?? 2) + DATA.SALVAGE.enhBonus * piece.enh))
}

/** Smelts a piece. The gems in it are lost. */
export function salvageEquip(p: PlayerRecord, uid: string): Outcome<{ jing: number; lostGems: number }> {
  const found = inBag(p, uid)
  if ('ok' in found) return found
  const jing = salvageQtyOf(found.entry)
  p.bag.splice(found.idx, 1)
  bagAdd(p, 'rongjing', jing)
  return { ok: true, jing, lostGems: found.entry.gems?.length ?? 0 }
}

/** Only what lies in the bag is given away. */
function inBag(p: PlayerRecord, uid: string): { idx: number; entry: BagEntry } | Refusal {
  const found = findEquip(p, uid)
  if (!found) return refuse('not-found')
  return found.where === 'bag' ? found : refuse('equipped')
}
