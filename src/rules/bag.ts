import { emit } from '../core'
import { DATA } from '../data'
import type { EquipSlot } from '../data/words'
import { isInst, newInst } from './equipment/instances'
import { bagged } from './equipment/pieces'
import type { BagEntry, EquipInstance, PlayerRecord } from './records'
import { rollTreasureSpot } from './treasure'

declare module '../core/events' {
  interface GameEvents {
    /** A new piece of equipment lies in the bag. */
    'equip:gain': { p: PlayerRecord; inst: BagEntry }
  }
}

/** Where a piece of equipment is. */
export type EquipLocation =
  { where: 'bag'; idx: number; entry: BagEntry } | { where: 'slot'; slot: EquipSlot; entry: EquipInstance }

const STACKABLE: readonly string[] = ['use', 'mat', 'gem', 'capture']

/** Adds items or plain equipment. False for an id that nothing has. */
export function bagAdd(p: PlayerRecord, id: string, n = 1): boolean {
  const count = n || 1
  const kind = DATA.ITEMS[id]?.kind ?? DATA.EQUIPS[id]?.kind
  if (!kind) return false
  if (STACKABLE.includes(kind)) {
    const stack = p.bag.find((entry) => entry.id === id)
    if (stack) stack.n += count
    else p.bag.push({ id, n: count })
    return true
  }
  for (let i = 0; i < count; i++) {
    if (kind === 'equip') bagAddInst(p, newInst(id, { p }))
    else p.bag.push(kind === 'tmap' ? { id, n: 1, spot: rollTreasureSpot() } : { id, n: 1 })
  }
  return true
}

/** Adds one piece of equipment as it is. */
export function bagAddInst(p: PlayerRecord, piece: EquipInstance | null | undefined): boolean {
  if (!piece?.id || !DATA.EQUIPS[piece.id]) return false
  const inst = bagged(piece)
  p.bag.push(inst)
  emit('equip:gain', { p, inst })
  return true
}

export function bagCount(p: PlayerRecord, id: string): number {
  return p.bag.reduce((sum, entry) => (entry.id === id ? sum + entry.n : sum), 0)
}

/** Takes exactly that many from the front of the bag, or none. */
export function bagRemove(p: PlayerRecord, id: string, n = 1): boolean {
  if (bagCount(p, id) < n) return false
  let left = n
  for (let i = 0; left > 0 && i < p.bag.length; ) {
    const entry = p.bag[i]
    if (entry?.id !== id) i++
    else if (entry.n > left) {
      entry.n -= left
      left = 0
    } else {
      left -= entry.n
      p.bag.splice(i, 1)
    }
  }
  return true
}

export function bagRemoveAt(p: PlayerRecord, index: number, n = 1): boolean {
  const entry = p.bag[index]
  if (!entry || entry.n < n) return false
  entry.n -= n
  if (entry.n <= 0) p.bag.splice(index, 1)
  return true
}

/** The first place of this template in the bag, or -1. */
export function bagFindEquip(p: PlayerRecord, id: string): number {
  return p.bag.findIndex((entry) => entry.id === id)
}

/** Looks for a piece first in the bag, then in the slots. */
export function findEquip(p: PlayerRecord, uid: string): EquipLocation | null {
  if (!uid) return null
  const idx = p.bag.findIndex((it) => it.uid === uid)
  const entry = p.bag[idx]
  if (entry) return { where: 'bag', idx, entry }
  for (const slot of Object.keys(p.equip) as EquipSlot[]) {
    const worn = p.equip[slot]
    if (isInst(worn) && worn.uid === uid) return { where: 'slot', slot, entry: worn }
  }
  return null
}

export function isEquipped(p: PlayerRecord, uid: string): boolean {
  return findEquip(p, uid)?.where === 'slot'
}

/** The tools for catching that the bag holds, cheapest first. */
export function captureItems(p: PlayerRecord): string[] {
  const price = (entry: BagEntry) => DATA.ITEMS[entry.id]?.price ?? 0
  return (p.bag ?? [])
    .filter((entry) => DATA.ITEMS[entry.id]?.kind === 'capture' && entry.n > 0)
    .sort((a, b) => price(a) - price(b))
    .map((entry) => entry.id)
}

export function pickCaptureItem(p: PlayerRecord): string | null {
  return captureItems(p)[0] ?? null
}
