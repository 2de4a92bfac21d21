import { clamp } from '../../core'
import { DATA } from '../../data'
import type { EquipSlot, QualityTier } from '../../data/words'
import { finite } from '../numbers'
import type { Affix, BagEntry, EquipInstance, PlayerRecord } from '../records'
import { choose, type Draw } from './draws'

/** A piece without anything of its own. */
export function plain(uid: string, id: string, q: number): EquipInstance {
  return { uid, id, q, enh: 0, aff: [], sock: 0, gems: [], lock: [] }
}

/** A whole quality tier. */
export function quality(q: unknown): QualityTier {
  return clamp(Math.trunc(finite(Number(q))), 0, 4) as QualityTier
}

/** One random line: first its stat, then its value. */
export function rollLine(lv: number, q: number, draw: Draw): Affix {
  const k = choose(draw, DATA.EQ_AFF.pool) ?? 'hp'
  return { k, v: DATA.affRoll(k, lv || 1, q, draw) }
}

export function socketCap(piece: EquipInstance): number {
  return DATA.SOCK_CAP[piece.q] ?? 3
}

/** The enhancement of what a slot holds; old games keep it beside the slot. */
export function enhancementOf(p: PlayerRecord, slot: EquipSlot): number {
  const worn = p.equip[slot]
  return finite(typeof worn === 'string' ? p.enh?.[slot] : worn?.enh)
}

/** What the gems in a piece add, stat by stat. */
export function* gemBonuses(piece: EquipInstance): Generator<[key: string, value: number]> {
  for (const gem of piece.gems) {
    const item = DATA.ITEMS[gem?.id]
    const stats = item?.gem && DATA.gemStats(item.gem, item.lv ?? 1)
    if (!stats) continue
    yield* Object.entries(stats.ints)
    yield* Object.entries(stats.pp)
  }
}

/** The enhancements that old games keep beside the slots. */
export function oldEnhancements(p: PlayerRecord): { [slot in EquipSlot]?: number } {
  p.enh ??= { weapon: 0, armor: 0, helm: 0, boot: 0, neck: 0 }
  return p.enh
}

/** A piece's own fields, complete. */
export function pieceOf(from: EquipInstance | BagEntry): EquipInstance {
  const { uid = '', id, q = 0, enh = 0, aff = [], sock = 0, gems = [], lock = [] } = from
  return { uid, id, q, enh, aff, sock, gems, lock }
}

/** The bag's entry of a piece. */
export function bagged(piece: EquipInstance): BagEntry {
  return { n: 1, ...pieceOf(piece) }
}
