import { DATA } from '../../data'
import type { EquipSlot } from '../../data/words'
import { bagCount, bagRemove } from '../bag'
import { type Outcome, refuse } from '../outcome'
import { capPools } from '../pools'
import type { PlayerRecord } from '../records'
import { enhancementOf, oldEnhancements } from './pieces'
import { eqInst } from './wearing'

export const ENH_MAX = 10

/** What the pieces of old games are enhanced with, whichever is held first. */
export const ENH_MATS = ['lingzhi', 'xianlu', 'bengke', 'yaogu']

/** The smelting essence of the step from this level. */
export function ENH_JING(lv: number): number {
  return lv + 1
}

function silver(lv: number): number {
  return 2000 * (lv + 1)
}

interface Chip {
  id: string
  name: string
  count: number
}

export interface EnhancementPreview {
  lv: number
  max: number
  /** Silver of the next step. */
  gold: number
  /** Essence of the next step, and the essence held. */
  jing?: number
  jingHave?: number
  mats: Chip[]
  /** Whether the materials suffice; silver is another matter. */
  have: boolean
  /** The material that would be used. */
  mat?: string
  next: number
  /** A piece with its own fields, not one from an old game. */
  inst?: true
}

function chip(p: PlayerRecord, id: string): Chip {
  return { id, name: DATA.itemName(id), count: bagCount(p, id) }
}

/** What the next step of a worn piece would take. */
export function enhInfo(p: PlayerRecord, slot: EquipSlot): EnhancementPreview | null {
  if (!p.equip[slot]) return null
  const lv = enhancementOf(p, slot)
  const steps = { lv, max: ENH_MAX, gold: silver(lv), next: Math.min(ENH_MAX, lv + 1) }
  if (eqInst(p, slot)) {
    const essence = chip(p, 'rongjing')
    const jing = ENH_JING(lv)
    return { ...steps, jing, jingHave: essence.count, mats: [essence], have: essence.count >= jing, inst: true }
  }
  const mats = ENH_MATS.map((id) => chip(p, id))
  const mat = mats.find(({ count }) => count > 0)?.id
  return { ...steps, mats, have: mat !== undefined, mat }
}

/** Raises a worn piece by one level. It never fails once it is paid for. */
export function enhanceEquip(
  p: PlayerRecord,
  slot: EquipSlot,
): Outcome<{ slot: EquipSlot; lv: number; mat: string; gold: number }> {
  const piece = eqInst(p, slot)
  if (!p.equip[slot]) return refuse('empty')
  const lv = enhancementOf(p, slot)
  if (lv >= ENH_MAX) return refuse('max')
  const gold = silver(lv)
  if (p.money < gold) return refuse('no-money', { need: gold })
  const [mat, n] = piece ? ['rongjing', ENH_JING(lv)] : [ENH_MATS.find((id) => bagCount(p, id) > 0) ?? '', 1]
  if (!bagRemove(p, mat, n)) return refuse('no-mat', piece ? { need: n } : {})
  p.money -= gold
  if (piece) piece.enh = lv + 1
  else oldEnhancements(p)[slot] = lv + 1
  p.enhCount = (p.enhCount || 0) + 1
  capPools(p)
  return { ok: true, slot, lv: lv + 1, mat, gold }
}
