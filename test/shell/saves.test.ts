/*
 * Checks the save slots against localStorage, which is emptied before each test so that nothing
 * carries over. Games go in through Save or as raw JSON under the slot keys, and come back through
 * its reading methods. Planting raw text is what lets the tests try records that writing a game
 * would not produce.
 */
import { beforeEach, expect, test } from 'vitest'
import { E } from '../../src/rules'
import { Save } from '../../src/shell/saves'

const game = (name: string) => ({ player: E.newPlayer(name, 'nver', 'f'), px: 1, py: 2, time: 3 })

beforeEach(() => localStorage.clear())

test('a slot keeps the game and shows who plays it', () => {
  // Slots 20 and -1 lie outside the range: the write answers false and nothing is counted.
  expect([Save.write(20, game('甲')), Save.write(-1, game('甲')), Save.count()]).toEqual([false, false, 0])
  expect(Save.write(3, game('甲'))).toBe(true)
  expect(Save.read(3)).toEqual(game('甲'))
  expect(Save.getMeta(3)).toMatchObject({
    exists: true,
    name: '甲',
    level: 1,
    sect: 'nver',
    look: E.look(game('甲').player),
  })
  // An empty slot within the range still gets a record with exists false, while slot 20 gets null.
  expect([Save.latest(), Save.firstEmpty(), Save.getMeta(4), Save.getMeta(20)]).toEqual([
    3,
    0,
    { slot: 4, exists: false },
    null,
  ])
})

test('a game of the former name is read until its slot is deleted', () => {
  localStorage.setItem('vemo_save_2', JSON.stringify({ v: 4, t: 9, d: game('旧') }))
  localStorage.setItem('lxy_save_2', '{broken')
  expect([Save.getMeta(2)?.name, Save.latest()]).toEqual(['旧', 2])
  // Both keys belong to slot 2. If clearing left the former one behind, the old game would show up
  // again.
  Save.clear(2)
  expect(Save.has()).toBe(false)
})

test('a bundle brings its games, and what is broken in it harms nothing', () => {
  Save.write(0, game('甲'))
  Save.write(7, game('乙'))
  const blob = Save.exportAll()
  localStorage.clear()
  Save.write(1, game('丙'))
  // Only slots 0 and 7 were written, so index 1 of the bundle is slot 7.
  const { t } = blob.slots[1] ?? {}
  const other = { slot: 1, v: 4, t: 9, d: game('丁') }
  // Each fault spoils one field of a good record for slot 1. Were one let in, 丁 would replace 丙
  // there.
  const faults = [
    { slot: 25 },
    { v: 3 },
    { d: null },
    { d: {} },
    { d: { player: [] } },
    { d: { player: {} } },
    { t: undefined },
    { t: '9' },
  ]
  const bad = [null, 7, ...faults.map((fault) => ({ ...other, ...fault }))]
  expect(Save.importAll({ ...blob, slots: [...blob.slots, ...bad] })).toBe(2)
  expect([0, 1, 7].map((slot) => Save.read(slot)?.player.name)).toEqual(['甲', '丙', '乙'])
  expect(Save.getMeta(7)?.time).toBe(t)
  expect([Save.importAll({ ...blob, app: 'other' }), Save.importAll('text')]).toEqual([0, 0])
})

test('a damaged summary is made anew from the game, and a broken time shows nothing', () => {
  const write = (over: object) =>
    localStorage.setItem('lxy_save_0', JSON.stringify({ v: 4, t: 9, d: game('甲'), meta: { name: '旧' }, ...over }))
  const sound = { level: 1, sect: 'nver', map: 'jianye' }
  // One bad field discards the whole summary: 乙 is a valid name, yet 甲 from the game is expected.
  for (const meta of [
    7,
    { ...sound, name: {} },
    { ...sound, name: '乙', level: [] },
    { ...sound, name: '乙', map: 7 },
  ]) {
    write({ meta })
    expect(Save.getMeta(0), JSON.stringify(meta)).toMatchObject({ ...sound, name: '甲' })
  }
  // A field that is merely absent is filled in, and the stored name 旧 stays.
  write({})
  expect(Save.getMeta(0)).toMatchObject({ ...sound, name: '旧' })
  // JSON drops undefined, and 1e308 is a number but far beyond what a Date can hold.
  for (const t of [undefined, null, 'constructor', 1e308, []]) {
    write({ t })
    expect([Save.getMeta(0)?.timeText, Save.latest(), Save.exportAll().newest], `${t}`).toEqual(['', -1, 0])
  }
})
