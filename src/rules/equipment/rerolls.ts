/*
 * Changes the lines of a piece for a fee: new lines, new values for attack lines, or a lock on one
 * line. Each operation makes its own checks first, then pays, and only then touches the piece.
 * Locks lie beside the lines in a second list, matched by index, so a reroll has to keep the order
 * of the lines.
 */
import { DATA } from '../../data'
import { type Outcome, refuse } from '../outcome'
import { capPools } from '../pools'
import type { Affix, EquipInstance, PlayerRecord } from '../records'
import type { Draw } from './draws'
import { payFee } from './fees'
import { lcg, seedOf } from './generator'
import { pieceByUid } from './lookup'
import { rollLine, rollValue } from './pieces'

/** Draws every unlocked line anew. */
export function rerollAff(p: PlayerRecord, uid: string, rng?: Draw): Outcome<{ aff: Affix[] }> {
  const piece = pieceByUid(p, uid)
  if (!piece) return refuse('not-found')
  // This also holds for an empty list, so a piece without lines is refused here before anything is
  // paid.
  if (piece.aff.every((_, i) => isLocked(piece, i))) return refuse('no-aff')
  const { rerollYaodan, rerollSilver } = DATA.GEM_CRAFT
  const paid = payFee(p, rerollSilver, ['yaodan', rerollYaodan, 'no-yaodan'])
  if (!paid.ok) return paid
  const draw = rng ?? rerollDraw(p, 'reroll', uid)
  piece.aff = piece.aff.map((line, i) => (isLocked(piece, i) ? line : rollLine(piece, draw)))
  // One for each line, also where fewer were kept.
  piece.lock = piece.aff.map((_, i) => isLocked(piece, i))
  capPools(p)
  return { ok: true, aff: piece.aff }
}

/** Draws the values of the unlocked attack lines anew. */
export function rerollAtk(p: PlayerRecord, uid: string, rng?: Draw): Outcome<{ aff: Affix[] }> {
  const piece = pieceByUid(p, uid)
  if (!piece) return refuse('not-found')
  // The filter keeps the line objects themselves, so writing their values below changes the piece.
  const open = piece.aff.filter((line, i) => line.k === 'atk' && !isLocked(piece, i))
  if (!open.length) return refuse('no-atk')
  const { rerollAtkNiujiao, rerollAtkSilver } = DATA.GEM_CRAFT
  const paid = payFee(p, rerollAtkSilver, ['niujiao', rerollAtkNiujiao, 'no-niujiao'])
  if (!paid.ok) return paid
  const draw = rng ?? rerollDraw(p, 'atkroll', uid)
  for (const line of open) line.v = rollValue(piece, 'atk', draw)
  return { ok: true, aff: piece.aff }
}

/** Protects one line from rerolls, for good. */
export function lockLine(p: PlayerRecord, uid: string, index: number): Outcome<{ lock: boolean[] }> {
  const piece = pieceByUid(p, uid)
  if (!piece) return refuse('not-found')
  if (!piece.aff[index]) return refuse('bad-line')
  if (isLocked(piece, index)) return refuse('locked')
  const { lockPantao, lockSilver } = DATA.GEM_CRAFT
  const paid = payFee(p, lockSilver, ['pantao', lockPantao, 'no-pantao'])
  if (!paid.ok) return paid
  // Built over all lines, since the old list may be shorter: with three lines, a list of [true]
  // and index 2 it becomes [true, false, true].
  piece.lock = piece.aff.map((_, i) => i === index || isLocked(piece, i))
  return { ok: true, lock: piece.lock }
}

function isLocked(piece: EquipInstance, index: number): boolean {
  return piece.lock[index] === true
}

/** Each reroll counts, so that the next one on an unchanged record brings other lines. */
function rerollDraw(p: PlayerRecord, what: string, uid: string): Draw {
  const before = p.rerollSeq || 0
  p.rerollSeq = before + 1
  // The first reroll leaves the counter out: with uid u and eqSeq 4 the text ends in u#4, the next
  // one's in u#4#1. Both kinds of reroll share the counter.
  return lcg(seedOf(p, `${what}#${uid}#${p.eqSeq || 0}${before ? `#${before}` : ''}`))
}
