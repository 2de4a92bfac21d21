import type { EquipSlot } from '../data/words'
import { ENH_MAX } from './equipment/enhancing'
import { oldEnhancements } from './equipment/pieces'
import { eqInst } from './equipment/wearing'
import { LV_CAP } from './levels'
import { finite } from './numbers'
import { petLevelUp } from './pets/pets'
import { team } from './pets/team'
import { fillPools } from './pools'
import type { PlayerRecord } from './records'

// How testers get a hero to where the game would take days to lead him.

/** Silver for what a hero should have bought on the way. */
const PROVISIONS = 20000

/** Puts a hero at a level, without the points of those he skips. It may be a lower one than his. */
export function setLevel(p: PlayerRecord, lv: number): void {
  p.lv = Math.min(LV_CAP, lv)
  p.exp = 0
  fillPools(p)
}

/** Puts a hero at a level and fits him out for it. Pets of the team keep up with him, and never lose a level. */
export function readyFor(p: PlayerRecord, lv: number): void {
  setLevel(p, lv)
  for (const pet of team(p)) pet.lv = Math.max(pet.lv, p.lv)
  p.money += PROVISIONS
}

/** Raises the pets of the team to the highest level. They grow with each one. */
export function raiseTeam(p: PlayerRecord): void {
  for (const pet of team(p)) {
    while (pet.lv < LV_CAP) petLevelUp(pet, true)
    fillPools(pet)
  }
}

/** Enhances whatever is worn as far as it goes. Empty slots keep a stock for pieces of old games. How many slots. */
export function enhanceAll(p: PlayerRecord): number {
  const slots = Object.keys(p.equip) as EquipSlot[]
  for (const slot of slots) {
    const piece = eqInst(p, slot)
    if (piece) piece.enh = ENH_MAX
    else {
      const old = oldEnhancements(p)
      old[slot] = p.equip[slot] ? ENH_MAX : finite(old[slot]) + ENH_MAX
    }
  }
  return slots.length
}
