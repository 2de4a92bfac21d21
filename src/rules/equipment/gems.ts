/*
 * Makes gems, sets them into equipment, takes them out, raises them and opens sockets for them.
 * Each operation on a piece finds it by uid and edits the stored object itself, so the change
 * lands in the player's bag or slot directly. Checks come first, then payment, then the change, so
 * a refusal costs nothing. The functions that work out a recipe or a step change nothing, and the
 * operations charge exactly what they return.
 */
import { DATA } from '../../data'
import { bagAdd, bagRemove } from '../bag'
import { type Outcome, refuse } from '../outcome'
import { capPools } from '../pools'
import type { PlayerRecord } from '../records'
import { payFee } from './fees'
import { normInst, type Piece, socketCap } from './instances'
import { pieceByUid } from './lookup'

/** The level of the gems that an earth essence makes; 0 for any other item. */
export function gemLevelOfEssence(id: string): number {
  const item = DATA.ITEMS[id]
  // The essence's quality picks the level. An unknown id, an item that is no essence and a quality
  // without an entry all end as 0, which `craftGemInfo` turns into null.
  return (item?.essence && DATA.GEM_CRAFT.essLv[item.q]) || 0
}

export interface GemRecipe {
  gemId: string
  lv: number
  itemId: string
  /** Smelting essence and silver. */
  jing: number
  silver: number
  /** How many pieces of the material `base`. */
  baseMat: number
  base: string
}

export function craftGemInfo(gemId: string, essenceId: string): GemRecipe | null {
  const gem = DATA.GEMS[gemId]
  const lv = gemLevelOfEssence(essenceId)
  if (!gem || !lv) return null
  const { jingcui, silver, baseMat } = DATA.GEM_CRAFT
  return {
    gemId,
    lv,
    itemId: DATA.GEM_ID(gemId, lv),
    jing: jingcui[lv] ?? 0,
    silver: silver[lv] ?? 0,
    baseMat,
    base: gem.base,
  }
}

export function craftGem(p: PlayerRecord, gemId: string, essenceId: string): Outcome<{ itemId: string; lv: number }> {
  const recipe = craftGemInfo(gemId, essenceId)
  if (!recipe) return refuse('bad-recipe')
  const { itemId, lv, jing, silver, baseMat, base } = recipe
  // All materials are counted before any is taken. Their order decides which refusal the player
  // gets: essence, base, then smelting essence, and silver last.
  const paid = payFee(
    p,
    silver,
    [essenceId, 1, 'no-essence'],
    [base, baseMat, 'no-base'],
    ['rongjing', jing, 'no-jing'],
  )
  if (!paid.ok) return paid
  bagAdd(p, itemId)
  return { ok: true, itemId, lv }
}

export function socketFree(value: Piece): number {
  const piece = normInst(value)
  // Two sockets with one gem leave 1. A piece holding more gems than sockets gives 0, not a
  // negative number, and so does a value that is no piece.
  return piece ? Math.max(0, piece.sock - piece.gems.length) : 0
}

export function socketGem(p: PlayerRecord, uid: string, gemItem: string): Outcome<{ gems: number; sock: number }> {
  const piece = pieceByUid(p, uid)
  if (!piece) return refuse('not-found')
  if (DATA.ITEMS[gemItem]?.kind !== 'gem') return refuse('bad-gem')
  if (!socketFree(piece)) return refuse('no-socket')
  // Comes last because it already takes the gem; a check after it could refuse with the gem gone.
  if (!bagRemove(p, gemItem)) return refuse('no-gem')
  piece.gems.push({ id: gemItem })
  return { ok: true, gems: piece.gems.length, sock: piece.sock }
}

/** Takes a gem out, for a phoenix feather or for smelting essence. */
export function unsocketGem(
  p: PlayerRecord,
  uid: string,
  index: number,
  withEssence = false,
): Outcome<{ gemId: string }> {
  const piece = pieceByUid(p, uid)
  if (!piece) return refuse('not-found')
  const gem = piece.gems[index]
  if (!gem) return refuse('bad-gem-idx')
  const { unsocketFengyu, unsocketJingcui } = DATA.GEM_CRAFT
  if (withEssence) {
    if (!bagRemove(p, 'rongjing', unsocketJingcui)) return refuse('no-jing')
  } else if (!bagRemove(p, 'fengyu', unsocketFengyu)) return refuse('no-fengyu')
  // The gems behind it move down by one, so an index kept from before no longer fits. `capPools`
  // follows the removal so that it works on the piece without this gem.
  piece.gems.splice(index, 1)
  bagAdd(p, gem.id)
  capPools(p)
  return { ok: true, gemId: gem.id }
}

interface GemUpgrade {
  nextLv: number
  nextId: string
  longlin: number
  jing: number
  silver: number
}

export function upgradeGemInfo(gemItem: string): GemUpgrade | null {
  const item = DATA.ITEMS[gemItem]
  if (!item?.gem) return null
  // A gem without a level counts as level 1. The costs below are looked up by the level reached:
  // going from 2 to 3 takes the entries for 3.
  const nextLv = (item.lv || 1) + 1
  if (nextLv > DATA.GEM_LV_MAX) return null
  const { jingcui, upSilver, upLonglin } = DATA.GEM_CRAFT
  return {
    nextLv,
    nextId: DATA.GEM_ID(item.gem, nextLv),
    longlin: upLonglin,
    jing: jingcui[nextLv] ?? 0,
    silver: upSilver[nextLv] ?? 0,
  }
}

/** Raises a gem where it sits. */
export function upgradeGem(p: PlayerRecord, uid: string, index: number): Outcome<{ gemId: string; lv: number }> {
  const piece = pieceByUid(p, uid)
  if (!piece) return refuse('not-found')
  const gem = piece.gems[index]
  if (!gem) return refuse('bad-gem-idx')
  const step = upgradeGemInfo(gem.id)
  if (!step) return refuse('max')
  const paid = payFee(p, step.silver, ['longlin', step.longlin, 'no-longlin'], ['rongjing', step.jing, 'no-jing'])
  if (!paid.ok) return paid
  // The new gem takes the same index, so the others keep theirs and no free socket is needed.
  piece.gems[index] = { id: step.nextId }
  return { ok: true, gemId: step.nextId, lv: step.nextLv }
}

/** Opens one more socket, each dearer than the one before. */
export function expandSocket(p: PlayerRecord, uid: string): Outcome<{ sock: number; cap: number }> {
  const piece = pieceByUid(p, uid)
  if (!piece) return refuse('not-found')
  const cap = socketCap(piece)
  if (piece.sock >= cap) return refuse('cap', { cap })
  const { expandTianshu, expandSilver } = DATA.GEM_CRAFT
  // The silver grows with the sockets already there: the first costs `expandSilver` once, the
  // third three times. The number of `tianshu` stays the same. The price must be worked out before
  // `sock` goes up.
  const paid = payFee(p, expandSilver * (piece.sock + 1), ['tianshu', expandTianshu, 'no-tianshu'])
  if (!paid.ok) return paid
  piece.sock++
  return { ok: true, sock: piece.sock, cap }
}
