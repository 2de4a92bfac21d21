import { clamp } from '../../core'
import { DATA } from '../../data'
import { finite } from '../numbers'
import type { BagEntry, EquipInstance, PlayerRecord } from '../records'
import { type Draw, span } from './draws'
import { lcg, seedOf } from './generator'
import { pieceOf, rollLine } from './pieces'

/** What stands for a piece in a slot or a bag. `normInst` reads all of it. */
export type Piece = EquipInstance | BagEntry | string | null | undefined

/** Pieces that nobody owns are numbered here. */
let loosePieces = 0

export function isInst(value: unknown): value is EquipInstance {
  if (typeof value !== 'object' || value === null) return false
  const { uid, id } = value as Partial<EquipInstance>
  return typeof uid === 'string' && uid !== '' && typeof id === 'string' && id !== ''
}

/**
 * The piece behind whatever a slot or a bag holds. What a stored piece lacks is filled in, on the piece itself. A
 * template's id, as old games keep it in a slot, gives a passing view of the plain piece.
 */
export function normInst(value: unknown): EquipInstance | null {
  if (typeof value === 'string') {
    const template = DATA.EQUIPS[value]
    return template ? { ...pieceOf({ uid: `l${value}`, id: value, q: template.q }), legacy: true } : null
  }
  if (!isInst(value)) return null
  const piece: Partial<EquipInstance> = value
  piece.aff ??= []
  piece.gems ??= []
  piece.lock ??= []
  piece.sock ??= 0
  piece.enh ??= 0
  if (typeof piece.q !== 'number') piece.q = DATA.EQUIPS[value.id]?.q ?? 0
  return value
}

/** The piece that a bag entry is. */
export function instView(entry: unknown): EquipInstance | null {
  return normInst(entry)
}

/**
 * Makes each piece in the bag a piece of its own. One that an old game kept as a template's id lies there without a number
 * once it is taken off: it would be worth nothing, and nobody could sell it.
 */
export function completePieces(p: PlayerRecord): void {
  for (const entry of p.bag) {
    if (!DATA.EQUIPS[entry.id] || isInst(entry)) continue
    entry.uid = nextUid(p)
    normInst(entry)
  }
}

function nextUid(p: PlayerRecord): string {
  p.eqSeq = finite(p.eqSeq) + 1
  return `e${p.eqSeq}`
}

/** The most sockets that a piece can be given. */
export function socketCap(piece: EquipInstance): number {
  return DATA.SOCK_CAP[piece.q] ?? 3
}

interface NewInstOptions {
  /** Who will own it. */
  p?: PlayerRecord
  /** With random lines and sockets. */
  random?: boolean
  /** The quality asked for; the template's is the least. */
  q?: number
  rng?: Draw
}

/** A new piece of equipment, or none when there is no such template. */
export function newInst(id: string, { p, random = false, q, rng }: NewInstOptions = {}): EquipInstance | null {
  const template = DATA.EQUIPS[id]
  if (!template) return null
  const uid = p ? nextUid(p) : `x${++loosePieces}`
  const piece = pieceOf({ uid, id, q: clamp(Math.trunc(finite(q)), template.q, 4) })
  if (!random) return piece
  const draw = rng ?? lcg(seedOf(p, `${id}#${uid}`))
  const lines = span(draw, DATA.EQ_QTY[piece.q] ?? [0, 2])
  for (let i = 0; i < lines; i++) piece.aff.push(rollLine(piece, draw))
  piece.sock = Math.min(span(draw, DATA.EQ_SOCK[piece.q] ?? [0, 1]), socketCap(piece))
  return piece
}
