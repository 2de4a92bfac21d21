/*
 * Follows quests from offer to reward, and treasure digs as well. `begin` makes a hero with chosen
 * quests and puts him into `YT.Game`, where the handlers of the emitted events find him. Kills,
 * spots and visits only move the progress; `handIn` is what takes the goods and pays. Messages
 * gather in `told` until `said` takes them out.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { Quests } from '../../src/activities'
import { emit, off, on } from '../../src/core'
import { DATA } from '../../src/data'
import type { QuestDefinition } from '../../src/data/quests/quest'
import { YT } from '../../src/namespace'
import { E } from '../../src/rules'
import type { PlayerRecord, TreasureSpot } from '../../src/rules/records'
import type { Game } from '../../src/shell/game'
import type { UI } from '../../src/ui/ui'
import { World } from '../../src/world'
import { chance, standIn } from '../harness'
import { hero } from '../rules/characters'

let told: string[] = []
let player: PlayerRecord

beforeEach(() => {
  const tell = (text: string | number) => told.push(`${text}`)
  YT.UI = standIn<UI>({ toast: tell, sysMsg: (_, text) => ({ t: tell(text), type: 'quest', text: `${text}` }) })
  begin()
})
afterEach(() => {
  YT.UI = undefined
})

/** A new hero with quests under way, each with its progress. */
function begin(active: { [quest: string]: number } = {}, done: string[] = []): void {
  // Finished quests come first, so one that is named in both lists counts as under way.
  player = hero({
    quests: Object.fromEntries([
      ...done.map((id) => [id, { state: 'done', prog: 1 }]),
      ...Object.entries(active).map(([id, prog]) => [id, { state: 'active', prog }]),
    ]),
  })
  YT.Game = standIn<Game>({ player, saveGame: () => true })
  told = []
}

const said = () => told.splice(0)
const quest = (id: string) => DATA.quest(id) as QuestDefinition
const progress = (id: string) => player.quests[id]?.prog

test('a person is concerned with what is ready, then with what is under way, then with what is on offer', () => {
  const at = (npc: string) => {
    const { q, phase, done } = Quests.pickQuestInfo(player, { id: npc })
    return [phase, q?.id, done?.id]
  }
  expect([at('yufu'), at('wu'), at('nobody')]).toEqual([
    ['offer', 's1', undefined],
    ['none', undefined, undefined],
    ['none', undefined, undefined],
  ])
  // 樵夫 gives three links of the story: one of them is done, one under way, one held back.
  begin({ q32: 0 }, ['q4', 'q33'])
  expect(at('qiaofu')).toEqual(['progress', 'q32', 'q4'])
  // Both quests are under way, but q6 has all it needs and therefore goes before q32.
  begin({ q32: 0, q6: 1 }, ['q4'])
  expect(at('qiaofu')).toEqual(['ready', 'q6', 'q4'])
  begin({ q5: 0 })
  expect([at('lieren')[0], at('wang')], 'a letter is ready for its reader, who has not got it').toEqual([
    'progress',
    ['ready', 'q5', undefined],
  ])
})

test('kills count for every quest that wants the species, and the last one is told once', () => {
  begin({ s2: 6, q22: 0, s1: 0 })
  // The boar and both tigers count for s2: 6, 7, 8, and the last one is beyond the need. The
  // message comes when 8 is reached and not again.
  for (const monster of ['yezhu', 'hualaohu', 'hualaohu']) emit('kill', monster)
  expect([progress('s2'), progress('s1')]).toEqual([8, 0])
  expect(said()).toEqual(['「国境护农」目标达成，回去找 老农 交付'])

  begin({ s3: 0, s2: Number.NaN })
  // Replaces the record by one without `prog`. Adding to a missing number gives NaN, which would
  // never reach the goal, so it has to count as 0.
  Object.assign(player.quests, { s2: { state: 'active' } })
  E.bagAdd(player, 'guike', 4)
  emit('kill', 'yezhu')
  // Four shells are in the bag but the quest wants 3, so its progress stops there.
  expect([progress('s3'), progress('s2')], 'what is collected is counted in the bag; old games lack a number').toEqual([
    3, 1,
  ])
})

test('a spot pays nothing yet, and only whoever is sent there', () => {
  begin({ q21: 0 })
  const before = structuredClone(player.bag)
  for (const id of ['q19', 'nothing', 'q21']) emit('spot:done', id)
  expect([progress('q21'), progress('q19'), player.bag]).toEqual([1, undefined, before])
  expect(said().at(-1)).toBe('回去找 老船长 交付吧')
})

test('a witness is heard once, also after the game was saved', () => {
  begin({ q30: 0 })
  const ask = (id: string) => Quests.questVisit({ id, name: id })
  ask('changyao')
  // Saving keeps only plain data. A Set of witnesses would come back as an empty object, and the
  // first one could be asked again.
  player.quests = JSON.parse(JSON.stringify(player.quests))
  for (const id of ['changyao', 'wu', 'changwu', 'changfu']) ask(id)
  expect(player.quests.q30?.talked).toEqual({ changyao: true, changwu: true, changfu: true })
  expect(said()).toEqual([
    '走访了 changyao（1/3）',
    '走访了 changwu（2/3）',
    '走访了 changfu（3/3）',
    '走访完成，回去找 袁天罡 交付',
  ])
})

test('a quest is paid once, and takes exactly what was asked for', () => {
  begin({ s3: 0 })
  let [ends, money] = [0, player.money]
  // Counts how often the end of a quest is announced. The failed attempts must stay silent, and
  // the listener is removed below so that it doesn't outlive the test.
  const listener = on('quest:done', () => {
    ends++
  })
  expect(Quests.handIn(player, quest('s3')), 'with nothing in the bag').toBe(false)
  E.bagAdd(player, 'guike', 5)
  expect([Quests.handIn(player, quest('s3')), Quests.handIn(player, quest('s3'))]).toEqual([true, false])
  off('quest:done', listener)
  // From here on `money` is what was gained since the start, so it can be compared with the reward
  // itself.
  money = player.money - money
  expect([ends, money, E.bagCount(player, 'guike')]).toEqual([1, quest('s3').reward.money, 2])
  expect(Quests.takeQuest(player, quest('s3')), 'done is done').toBe(false)
  expect(Quests.takeQuest(player, quest('q2')), 'the story has its order').toBe(false)
})

test('a dig uses up the map that led there, or another one if that was sold', () => {
  const spot = (x: number): TreasureSpot => ({ map: 'donghai', x, y: 20, name: '老地方' })
  for (const x of [1, 2, 3]) player.bag.push({ id: 'p_tmap', n: 1, spot: spot(x) })
  // Lists where the remaining maps lead; other things in the bag give an empty list, which
  // `flatMap` drops.
  const maps = () => player.bag.flatMap((entry) => (entry.id === 'p_tmap' ? entry.spot?.x : []))
  const dig = (draw: number, x: number) => chance(draw, () => emit('treasure:dig', spot(x)))
  const startEncounter = World.startEncounter
  let guards = 0
  // Counts the guards instead of starting a battle. `World` is shared, so the real method is put
  // back at the end.
  World.startEncounter = () => {
    guards++
    return true
  }
  // The map to 2 goes although the one to 1 comes first in the bag, so the place decides.
  dig(0.1, 2)
  expect([maps(), said()]).toEqual([[1, 3], ['在老地方挖出了 390 银两！']])
  // No map leads to 9, so the first one left is used up and only the map to 3 remains.
  dig(0.8, 9)
  expect([maps(), guards, said()]).toEqual([[3], 1, ['在老地方挖出了 一堆旧物！', '不好——惊动了守宝的妖物！']])
  dig(0.3, 3)
  // The bag has no map any more, yet the dig goes through and is counted as the fourth.
  dig(0.3, 3)
  expect([maps(), player.digCount, E.bagCount(player, 'baozi')]).toEqual([[], 4, 4])
  World.startEncounter = startEncounter
})
