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

/** Puts on the best piece that the bag has for each slot. */
export function equipBestAll(p: PlayerRecord): { changed: number; names: string[] } {
  const names: string[] = []
  for (const { id: slot } of DATA.SLOTS) {
    let best = { index: -1, name: '', score: wornScore(p, slot) }
    p.bag.forEach((entry, index) => {
      const template = DATA.EQUIPS[entry.id]
      if (template?.slot !== slot || !canEquip(p, entry)) return
      const score = equipScoreInst(entry)
      if (score > best.score) best = { index, name: template.name, score }
    })
    if (best.index < 0) continue
    equipAt(p, best.index)
    names.push(best.name)
  }
  return { changed: names.length, names }
}
