import { DATA } from '../../data'
import type { EquipSlot } from '../../data/words'
import { bagFindEquip } from '../bag'
import { capPools } from '../pools'
import type { EquipInstance, PlayerRecord } from '../records'
import { isInst } from './instances'
import { bagged, enhancementOf, oldEnhancements, pieceOf } from './pieces'

/** An EquipInstance, or a template's id from an old game. */
type WornPiece = EquipInstance | string

export function canEquip(p: PlayerRecord, piece: string | { id: string }): boolean {
  const template = DATA.EQUIPS[typeof piece === 'string' ? piece : piece?.id]
  if (!template || p.lv < template.lv) return false
  return template.slot !== 'weapon' || template.wtype === DATA.sect(p.sect).weapon
}

/** Puts on what lies at this place of the bag. Returns what the slot held before. */
export function equipAt(p: PlayerRecord, index: number): WornPiece | null {
  const entry = p.bag[index]
  const template = entry && DATA.EQUIPS[entry.id]
  if (!template || !canEquip(p, entry)) return null
  const { slot } = template
  const previous = p.equip[slot] ?? null
  p.bag.splice(index, 1)
  putAway(p, slot)
  if (isInst(entry)) p.equip[slot] = pieceOf(entry)
  else {
    p.equip[slot] = entry.id
    oldEnhancements(p)[slot] = entry.enh || 0
  }
  capPools(p)
  return previous
}

/** Puts on the first piece of this template that the bag holds. */
export function equip(p: PlayerRecord, piece: string | { id: string }): WornPiece | null {
  return equipAt(p, bagFindEquip(p, typeof piece === 'string' ? piece : piece?.id))
}

export function unequip(p: PlayerRecord, slot: EquipSlot): boolean {
  if (!p.equip[slot]) return false
  putAway(p, slot)
  p.equip[slot] = null
  capPools(p)
  return true
}

/** The worn piece; none for an empty slot or a template's id. */
export function eqInst(p: PlayerRecord, slot: EquipSlot): EquipInstance | null {
  const worn = p.equip[slot]
  return isInst(worn) ? worn : null
}

/** What a slot holds goes to the end of the bag, whole. */
function putAway(p: PlayerRecord, slot: EquipSlot): void {
  const worn = p.equip[slot]
  if (!worn) return
  if (typeof worn === 'string') {
    p.bag.push({ id: worn, n: 1, enh: enhancementOf(p, slot) })
    oldEnhancements(p)[slot] = 0
  } else p.bag.push(bagged(worn))
}
