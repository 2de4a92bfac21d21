import { DATA } from '../data'
import { get, invalidate } from './atlas'
import { MAPDEFS } from './definitions'
import type { Rect } from './definitions/definition'
import { CATEGORIES } from './generation/decoration/catalogue'
import { countKey } from './generation/decoration/decorate'
import { floods } from './generation/ground'

/** What a layout editor needs; the game itself doesn't. */

/** Someone whose tile lies in a house or in a lake. */
interface BlockedPerson {
  id: string
  x: number
  y: number
  reason: 'building' | 'water'
  rect: [x: number, y: number, w: number, h: number]
}

/** Who would stand in a house or in water, if the ground around people weren't cleared. */
export function npcBlocked(id: string): BlockedPerson[] {
  const { buildings = [], water = [] } = MAPDEFS[id] ?? {}
  return DATA.NPCS.filter(({ map }) => map === id).flatMap(({ id, x, y }) => {
    const row = (reason: BlockedPerson['reason'], by: Rect): BlockedPerson => {
      return { id, x, y, reason, rect: [by.x, by.y, by.w, by.h] }
    }
    const houses = buildings.filter((house) => isInside(house, x, y))
    const lakes = water.filter((lake) => floods(lake, x, y))
    return [...houses.map((house) => row('building', house)), ...lakes.map((lake) => row('water', lake))]
  })
}

function isInside({ x, y, w, h }: Rect, tx: number, ty: number): boolean {
  return tx >= x && ty >= y && tx < x + w && ty < y + h
}

const DECO_FREEZE_CATS = CATEGORIES.map(({ name }) => name)

/**
 * Writes the scattered decoration of a map into its definition, where it can be moved by hand. Returns how many pieces
 * of each category that were.
 */
export function freezeDeco(id: string, cats = DECO_FREEZE_CATS): { [category: string]: number } | null {
  const def = MAPDEFS[id]
  if (!def) return null
  const { objs } = get(def.id)
  const explicit = def.decoExplicit ?? {}
  const frozen: { [category: string]: number } = {}
  for (const category of cats) {
    const entries = [...(explicit[category] ?? [])]
    const before = entries.length
    for (const { decoCat, tx: x, ty: y, kind, v } of objs) {
      const isNew = decoCat === category && !entries.some((entry) => entry.x === x && entry.y === y)
      if (isNew) entries.push({ x, y, kind, v })
    }
    frozen[category] = entries.length - before
    if (!frozen[category]) continue
    explicit[category] = entries
    def.deco[countKey(category)] = 0
  }
  def.decoExplicit = explicit
  invalidate(def.id)
  return frozen
}
