import { expect } from 'vitest'
import { DATA } from '../../src/data'
import { E } from '../../src/rules'
import type { Outcome } from '../../src/rules/outcome'
import type { BagEntry, EquipInstance, PetRecord, PlayerRecord } from '../../src/rules/records'

/** A hero of the first sect, changed as the story needs it. */
export function hero(over: Partial<PlayerRecord> = {}, sect = 'datang'): PlayerRecord {
  return Object.assign(E.newPlayer('阿岚', sect, 'm'), over)
}

/** The quests of a hero who has seen the whole story. */
export function wholeStory(): PlayerRecord['quests'] {
  return Object.fromEntries(DATA.QUESTS.flatMap(({ id, main }) => (main ? [[id, { state: 'done', prog: 1 }]] : [])))
}

/** A tame 浮泡灵 of level 1. */
export function pet(over: Partial<PetRecord> = {}): PetRecord {
  const base = { con: 10, mag: 10, str: 10, end: 10, agi: 10 }
  return Object.assign(E.newPet('paopao', 1), { uid: 'p1', base, growthMul: 1, skills: ['bite'] }, over)
}

/** Puts a piece of equipment into the bag. */
export function piece(p: PlayerRecord, id: string, over: Partial<EquipInstance> = {}): BagEntry & { uid: string } {
  E.bagAdd(p, id)
  return Object.assign(p.bag.at(-1) as BagEntry & { uid: string }, over)
}

/** The operation refuses for this reason and leaves the record as it was. */
export function refuses(p: PlayerRecord, reason: string, act: () => Outcome): void {
  const before = structuredClone(p)
  expect(act(), reason).toMatchObject({ ok: false, reason })
  expect(p, `refused with ${reason}`).toEqual(before)
}

/** The numbers as a random source; one more draw than there are is a fault. */
export function draws(...numbers: number[]): () => number {
  return () => {
    const next = numbers.shift()
    if (next === undefined) throw new Error('one draw too many')
    return next
  }
}
