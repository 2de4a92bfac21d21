/*
 * Checks the quest catalogue, the rule for rewards along the story and the conditions of
 * achievements. The catalogue is split once into story and errands by `main`, and several tests
 * share these two lists. Rewards are tried on made-up links as well as on real quests, and
 * achievements on bare player records that hold just the fields in question.
 */
import { expect, test } from 'vitest'
import { DATA } from '../../src/data'
import { chain } from '../../src/data/quests/chain'
import { kill, pays, row } from '../../src/data/quests/rows'
import '../../src/map'
import { YT } from '../../src/namespace'
import type { PlayerRecord } from '../../src/rules/records'

const { QUESTS, quest } = DATA
const story = QUESTS.filter((q) => q.main)
const errands = QUESTS.filter((q) => !q.main)

test('the story leads from link to link through all twelve maps', () => {
  const told = []
  // At the last link `next` is missing, so the lookup finds nothing and the loop ends. A link back
  // to an earlier quest would keep it running for ever.
  for (let link = quest('q1'); link; link = quest(link.next ?? '')) told.push(link)
  const maps = told.map((link) => link.map).filter((map, i, all) => map !== all[i - 1])
  expect(maps.join(' ')).toBe(
    'jianye donghai guojing changan huaguo longgong difu tiangong yuegong dayanta kunlun guixu',
  )
  // Compared as sets, because the catalogue need not list the story in the order of its links; the
  // lengths then show that no quest is told twice.
  expect(new Set(told)).toEqual(new Set(story))
  expect([told.length, quest('q35')]).toEqual([story.length, undefined])
  expect(errands.filter((q) => q.next || 'main' in q)).toEqual([])
})

test('the catalogue has its own order, which its readers follow', () => {
  const ids = QUESTS.map((q) => q.id)
  expect(ids.slice(ids.indexOf('q43'), ids.indexOf('q54') + 1).join(' ')).toBe(
    'q43 q13 q14 q48 q49 q50 q51 q44 q45 q46 q47 q15 q54',
  )
  expect(new Set(ids).size).toBe(ids.length)
  expect(QUESTS).toEqual([...story, ...errands])
  expect(YT.QUEST_DATA).toBe(QUESTS)
})

test('once rewards have grown, none falls below four fifths of the one before', () => {
  const link = (money: number, exp: number) =>
    row('q1', '', 'chen', 'donghai', kill(1, 'juwa'), pays(money, exp), '', '')
  const links = chain([link(1999, 2000), link(5, 5), link(3001, 0), link(0, 1500), link(0, 0)])
  const paid = links.map(({ reward }) => [reward.money, reward.exp])
  // Money and exp are reckoned apart. After 2000 exp the 5 is raised to 1600; after 1999 money the
  // 5 stays, since smaller rewards bind nothing. The raised value counts for the next link: 3001
  // gives 2400.8, so 2401, and that gives 1920.8, so 1921.
  expect(paid).toEqual([
    [1999, 2000],
    [5, 1600],
    [3001, 0],
    [2401, 1500],
    [1921, 0],
  ])
  expect(chain(links)).toEqual(links)
  expect(['q24', 'q29', 'q44'].map((id) => quest(id)?.reward)).toMatchObject([
    { money: 1600, exp: 4500 },
    { money: 2500, exp: 5120 },
    { money: 7000, exp: 20000 },
  ])
})

test('every text fits its panel, and an offer says how many', () => {
  const fits = (text: string, least: number) => text.length >= least && text.length <= 78
  expect(QUESTS.filter((q) => !fits(q.desc, 23) || !fits(q.done, 11) || !fits(q.name, 4))).toEqual([])
  // The two dots fill places 0 and 1, so that charAt(2) is 两 and charAt(10) is 十.
  expect(QUESTS.filter((q) => q.need > 1 && !q.desc.includes('..两三四五六七八九十'.charAt(q.need)))).toEqual([])
  expect(QUESTS.filter((q) => !/^(「[^「」]+」|[^「」]+)$/.test(q.done))).toEqual([])
  expect(new Set(QUESTS.flatMap((q) => [q.name, q.desc, q.done])).size).toBe(3 * QUESTS.length)
})

test('achievements are reached at their mark, and a record without the fields reaches none', () => {
  const maps = QUESTS.map((q) => q.map)
  const reached = (player: object) =>
    DATA.ACHIEVEMENTS.filter((a) => a.cond(player as Partial<PlayerRecord>)).map((a) => a.id)
  const all = <T>(ids: string[], value: T) => Object.fromEntries(ids.map((id) => [id, value]))
  const ids = (quests: typeof QUESTS) => quests.map((q) => q.id)
  const done = { state: 'done' }

  expect(reached({})).toEqual([])
  expect(reached({ kills: { paopao: 60, juwa: 40 } })).toEqual(['firstblood', 'kill100'])
  expect(reached({ kills: { change: 1 }, captures: { juwa: 10 } })).toEqual(['firstblood', 'boss_change', 'capture10'])
  expect(reached({ lv: 30, money: 99_999, login: { day: 7 } })).toEqual(['lv10', 'lv30', 'lv20', 'login7'])
  expect(reached({ pets: [{}], evolved: 3, digCount: 5 })).toEqual(['capture1', 'firstevolve', 'evolve3', 'dig5'])
  expect(reached({ quests: all(ids(story), done) })).toEqual(['quest_all'])
  expect(reached({ quests: { ...all(ids(story), done), q63: { state: 'active' } } })).toEqual([])
  // Ten quests are done, but s99 isn't counted as an errand, which leaves nine.
  expect(reached({ quests: all([...ids(errands).slice(0, 9), 's99'], done) })).toEqual([])
  expect(reached({ quests: all(ids(errands).slice(0, 10), done) })).toEqual(['side10'])
  expect(reached({ visited: all(maps, true) })).toEqual(['explore', 'visited10'])
  // Eleven of the twelve maps remain, and the unknown one doesn't make up for guixu.
  expect(reached({ visited: { ...all(maps, true), guixu: undefined, gone: true } })).toEqual(['visited10'])
})
