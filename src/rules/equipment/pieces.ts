import { DATA } from '../../data'
import type { ItemDefinition } from '../../data/items/item'
import type { EquipSlot, StatKey } from '../../data/words'
import { finite } from '../numbers'
import type { Affix, BagEntry, EquipInstance, PlayerRecord } from '../records'
import { choose, type Draw } from './draws'

/** A piece with exactly its own fields; what isn't given is plain. */
export function pieceOf(from: Partial<EquipInstance> & { id: string }): EquipInstance {
  const { uid = '', id, q = 0, enh = 0, aff = [], sock = 0, gems = [], lock = [] } = from
  return { uid, id, q, enh, aff, sock, gems, lock }
}

/** The bag's entry of a piece. */
export function bagged(piece: EquipInstance): BagEntry {
  return { n: 1, ...pieceOf(piece) }
}

/** One random line for a piece: first its stat, then its value. */
export function rollLine(piece: EquipInstance, draw: Draw): Affix {
  const k = choose(draw, DATA.EQ_AFF.pool) ?? 'hp'
  return { k, v: rollValue(piece, k, draw) }
}

/** A random value for a line of this stat. */
export function rollValue(piece: EquipInstance, stat: StatKey, draw: Draw): number {
  return DATA.affRoll(stat, DATA.EQUIPS[piece.id]?.lv || 1, piece.q, draw)
}

/** The gems in a piece. */
export function gemsOf(piece: EquipInstance): ItemDefinition[] {
  return piece.gems.flatMap((gem) => DATA.ITEMS[gem?.id] ?? [])
}

/** What the gems in a piece add, stat by stat. */
export function* gemBonuses(piece: EquipInstance): Generator<[key: string, value: number]> {
  for (const { gem, lv = 1 } of gemsOf(piece)) {
    const stats = gem && DATA.gemStats(gem, lv)
    if (!stats) continue
    yield* Object.entries(stats.ints)
    yield* Object.entries(stats.pp)
  }
}

/** The enhancement of what a slot holds; old games keep it beside the slot. */
export function enhancementOf(p: PlayerRecord, slot: EquipSlot): number {
  const worn = p.equip[slot]
  return finite(typeof worn === 'string' ? p.enh?.[slot] : worn?.enh)
}

/** The enhancements that old games keep beside the slots. */
export function oldEnhancements(p: PlayerRecord): { [slot in EquipSlot]?: number } {
  p.enh ??= { weapon: 0, armor: 0, helm: 0, boot: 0, neck: 0 }
  return p.enh
}
