import { type Table, table } from '../../core'
import { DATA } from '../../data'
import type { EquipSlot } from '../../data/words'
import type { PlayerRecord } from '../records'
import { ENH_PER } from '../stats'
import { normInst, type Piece } from './instances'
import { enhancementOf, gemBonuses } from './pieces'
import { canEquip, equipAt } from './wearing'

/** What one point of a stat is worth when pieces are compared. */
export const EQ_WEIGHT: Table<number> = table({
  hp: 0.12,
  mp: 0.12,
  atk: 1,
  def: 1,
  spd: 0.8,
  spr: 0.8,
  hit: 3,
  dodge: 3,
  crit: 3,
})

function worth(stat: string, value: number): number {
  return value * (EQ_WEIGHT[stat] ?? 1)
}

/** The score of a plain piece. */
export function equipScoreOf(id: string, enh = 0): number {
  const stats = Object.entries(DATA.EQUIPS[id]?.stats ?? {})
  return stats.reduce((sum, [stat, value]) => sum + worth(stat, value), 0) * (1 + ENH_PER * enh)
}

/** The score of one piece with its lines and gems. */
export function equipScoreInst(value: Piece): number {
  const piece = normInst(value)
  if (!piece || !DATA.EQUIPS[piece.id]?.stats) return 0
  let score = equipScoreOf(piece.id, piece.enh)
  for (const line of piece.aff) if (line?.k && Number.isFinite(line.v)) score += worth(line.k, line.v)
  for (const [stat, bonus] of gemBonuses(piece)) score += worth(stat, bonus)
  return score
}

/** The score of a piece, or of a template as the hero wears it. */
export function equipScore(piece: Piece, p?: PlayerRecord): number {
  if (typeof piece !== 'string') return equipScoreInst(piece)
  const slot = DATA.EQUIPS[piece]?.slot
  const isWorn = p && slot && normInst(p.equip[slot])?.id === piece
  return isWorn ? wornScore(p, slot) : equipScoreOf(piece)
}

/** An empty slot scores below everything. */
function wornScore(p: PlayerRecord, slot: EquipSlot): number {
  const worn = p.equip[slot]
  if (!worn) return -1
  return typeof worn === 'string' ? equipScoreOf(worn, enhancementOf(p, slot)) : equipScoreInst(worn)
}

/** Where the bag has its best piece for a slot, if that beats the worn one; else -1. */
function betterPiece(p: PlayerRecord, slot: EquipSlot): number {
  let best = { index: -1, score: wornScore(p, slot) }
  p.bag.forEach((entry, index) => {
    if (DATA.EQUIPS[entry.id]?.slot !== slot || !canEquip(p, entry)) return
    const score = equipScoreInst(entry)
    if (score > best.score) best = { index, score }
  })
  return best.index
}

/** Whether the bag has anything better than what the hero wears. */
export function hasBetterPiece(p: PlayerRecord): boolean {
  return DATA.SLOTS.some(({ id }) => betterPiece(p, id) >= 0)
}

/** Puts on the best piece that the bag has for each slot. */
export function equipBestAll(p: PlayerRecord): { changed: number; names: string[] } {
  const names: string[] = []
  for (const { id: slot } of DATA.SLOTS) {
    const index = betterPiece(p, slot)
    const template = DATA.EQUIPS[p.bag[index]?.id ?? '']
    if (!template) continue
    equipAt(p, index)
    names.push(template.name)
  }
  return { changed: names.length, names }
}
