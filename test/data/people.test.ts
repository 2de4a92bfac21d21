/*
 * Checks what is derived for the people of the game: looks reckoned from id and row, lines of
 * talk, and names drawn by chance. Names depend on Math.random, which `chance` holds at one value
 * for the length of a call, so the exact name can be expected.
 */
import { expect, test, vi } from 'vitest'
import { DATA } from '../../src/data'
import { chance } from '../harness'

const look = (id: string) => DATA.npc(id)?.art

test('figure and face come from the id, unless the row gives a figure', () => {
  expect([look('yao')?.build, look('yao')?.face]).toEqual([
    { h: 0.97, w: 1 },
    { eyes: 1, brow: 2, mouth: 2, shape: 1 },
  ])
  expect([look('lieren')?.build, look('lieren')?.face]).toEqual([
    { h: 0.97, w: 0.92 },
    { eyes: 1, brow: 0, mouth: 2, shape: 2 },
  ])
  // This row gives a figure of its own, which replaces the reckoned one whole: neither h nor w is
  // left. The face still comes from the id.
  expect([look('chen')?.build, look('chen')?.face]).toEqual([{ hunch: 0.25 }, { eyes: 2, brow: 1, mouth: 2, shape: 1 }])
})

test('clothes follow the colours of the row', () => {
  expect(look('yao')).toMatchObject({
    hairStyle: 1,
    hair: '#2E2620',
    skin: '#F6D9B8',
    outfit: { hat: null, boots: 'buxie' },
  })
  expect(look('chen')?.outfit?.hat).toEqual({ style: 'daoguan', col: '#3E4A32' })
  expect(look('chuan')?.outfit?.hat?.style).toBe('douli')
  expect(look('lieren')?.outfit).toMatchObject({ style: 'lieshu', robe: '#7A2E3A', boots: 'bangtui' })
  expect(look('kezhan')?.hairStyle).toBe(0)
})

test('nobody repeats what somebody else says', () => {
  const { NPCS, NPC_IDLE, NPC_HI, TALK } = DATA
  const greetings = Object.values(NPC_HI).flatMap((hi) => (hi ? [hi.first, ...hi.again] : []))
  const byRole = [TALK.first, TALK.hi].flatMap((lines) => Object.values(lines).flat())
  const lines = [...NPCS.flatMap((person) => [...person.dialog, ...(person.idle ?? [])]), ...greetings, ...byRole]
  // indexOf finds the first copy, so the filter keeps second and later ones, and a failure prints
  // the repeated lines themselves.
  expect(lines.filter((line, i) => lines.indexOf(line) < i)).toEqual([])
  expect(lines.filter((line) => !/[。！？…]」?$/.test(line))).toEqual([])
  expect(TALK.after.filter((line) => !line.includes('「{q}」'))).toEqual([])
  // Small talk that belongs to nobody would never be heard.
  expect(Object.keys({ ...NPC_IDLE, ...NPC_HI }).filter((id) => !DATA.npc(id))).toEqual([])
})

test('a name is drawn from its two halves, a pet keeps that of its species', () => {
  // 0 and 0.9999 lie at the two ends of what Math.random can give, where a wrongly reckoned index
  // would run off a list.
  expect([chance(0, DATA.randName), chance(0.9999, DATA.randName)]).toEqual(['慕容无双', '楚破军'])
  expect([chance(0.3, () => DATA.petName('浮泡灵')), chance(0.9, () => DATA.petName('浮泡灵'))]).toEqual([
    '大浮泡灵',
    '浮泡灵',
  ])
  // No 大大海龟. The draw is made all the same, so that those after it stay what they were.
  expect(
    chance(0.3, () => [DATA.petName('大海龟'), DATA.petName('老虎'), vi.mocked(Math.random).mock.calls.length]),
  ).toEqual(['大海龟', '老虎', 2])
})
