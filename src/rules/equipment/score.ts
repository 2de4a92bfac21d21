import { DATA } from '../../data'
import type { EquipSlot } from '../../data/words'
import type { BagEntry, EquipInstance, PlayerRecord } from '../records'
import { ENH_PER } from '../stats'
import { normInst } from './instances'
import { enhancementOf, gemBonuses } from './pieces'
import { canEquip, equipAt } from './wearing'

/** What one point of a stat is worth when pieces are compared. */
export const EQ_WEIGHT: { [stat: string]: number | undefined } = {
  hp: 0.12,
  mp: 0.12,
  atk: 1,
  def: 1,
  spd: 0.8,
  spr: 0.8,
  hit: 3,
  dodge: 3,
  crit: 3,
}

function worth(stat: string, value: number): number {
  return value * ((Object.hasOwn(EQ_WEIGHT, stat) && EQ_WEIGHT[stat]) || 1)
}

/** The score of a plain piece. */
export function equipScoreOf(id: string, enh = 0): number {
  const stats = Object.entries(DATA.EQUIPS[id]?.stats ?? {})
  return stats.reduce((sum, [stat, value]) => sum + worth(stat, value), 0) * (1 + ENH_PER * enh)
}

/** The score of one piece with its lines and gems. */
export function equipScoreInst(value: EquipInstance | BagEntry | string | null | undefined): number {
  const piece = normInst(value)
  if (!piece || !DATA.EQUIPS[piece.id]?.stats) return 0
  let score = equipScoreOf(piece.id, piece.enh)
  for (const line of piece.aff) if (line?.k && Number.isFinite(line.v)) score += worth(line.k, line.v)
  for (const [stat, bonus] of gemBonuses(piece)) score += worth(stat, bonus)
  return score
}

/** The score of a piece, or of a template as the hero wears it. */
export function equipScore(piece: string | EquipInstance | BagEntry, p?: PlayerRecord): number {
  if (typeof piece !== 'string') return equipScoreInst(piece)
  const slot = (Object.keys(p?.equip ?? {}) as EquipSlot[]).find((name) => {
    const worn = p?.equip[name]
    return worn && (typeof worn === 'string' ? worn : worn.id) === piece
  })
  return p && slot ? wornScore(p, slot) : equipScoreOf(piece)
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
    let best = -1
    let score = wornScore(p, slot)
    p.bag.forEach((entry, i) => {
      if (DATA.EQUIPS[entry.id]?.slot !== slot || !canEquip(p, entry)) return
      const own = equipScoreInst(entry)
      if (own <= score) return
      best = i
      score = own
    })
    const name = DATA.EQUIPS[p.bag[best]?.id ?? '']?.name
    if (name === undefined) continue
    equipAt(p, best)
    names.push(name)
  }
  return { changed: names.length, names }
}
