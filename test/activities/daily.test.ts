/*
 * Plays through the daily tasks: ghost hunts, rounds of the sect and bounties, then the mending of
 * stored ones. The tests share `player`, which `play` replaces together with `YT.Game`. Progress
 * comes from emitted events that carry no hero, so both must point to the same record. The clock
 * is faked because quotas, rounds and rewards depend on the calendar day, and `sleep` moves it
 * into the next one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Daily } from '../../src/activities'
import type { SectRing } from '../../src/activities/daily/sect-rounds'
import { emit } from '../../src/core'
import { DATA } from '../../src/data'
import { YT } from '../../src/namespace'
import { E } from '../../src/rules'
import type { PlayerRecord } from '../../src/rules/records'
import type { Game } from '../../src/shell/game'
import type { UI } from '../../src/ui/ui'
import { chance, standIn } from '../harness'
import { hero, refuses } from '../rules/characters'

let player: PlayerRecord

beforeEach(() => {
  // Only Date is faked, so real timers go on running. Months count from 0, which makes this noon
  // on 15 September.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 8, 15, 12) })
  YT.UI = standIn<UI>()
  play({ lv: 40 })
})
afterEach(() => {
  YT.UI = undefined
  vi.useRealTimers()
})

/** A hero who knows 钟馗. */
function play(over: Partial<PlayerRecord>): void {
  player = hero({ visited: { changan: true }, ...over })
  YT.Game = standIn<Game>({ player })
}

const sleep = () => vi.setSystemTime(new Date(2026, 8, 16, 1))
const kill = (...monsters: string[]) => {
  for (const monster of monsters) emit('kill', monster)
}
const goTo = (map: 'jianye' | 'donghai') => emit('map:enter', { map, name: '' })

test('ten hunts a day, and one that is given up counts only while its day lasts', () => {
  const left = () => Daily.ghostQuotaLeft(player)
  const accept = () => Daily.acceptGhost(player).ok
  expect([accept(), left(), Daily.abandonGhost(player), left()]).toEqual([true, 9, { ok: true, isRefunded: true }, 10])
  // An open hunt doesn't hinder the next: ten in a row use up the quota, although none is finished
  // or given up.
  for (let i = 0; i < 10; i++) accept()
  refuses(player, 'used-up', () => Daily.acceptGhost(player))
  sleep()
  // The hunt given up here was accepted yesterday. A refund would lift today's quota above 10, so
  // it stays at 10 and the next hunt makes it 9.
  expect([left(), Daily.abandonGhost(player), left(), accept(), left()]).toEqual([
    10,
    { ok: true, isRefunded: false },
    10,
    true,
    9,
  ])
})

test('only a hero of the right level is sent out, and where he is a match for the king', () => {
  play({ lv: 37 })
  refuses(player, 'locked', () => Daily.acceptGhost(player))
  play({ lv: 63 })
  refuses(player, 'nowhere', () => Daily.acceptGhost(player))
  play({ lv: 38 })
  // Both ends of the luck are tried, 0 and 0.99, to see the range of maps at level 38, the lowest
  // that is let in.
  expect([0, 0.99].map((luck) => chance(luck, () => Daily.acceptGhost(player)))).toMatchObject([
    { map: 'longgong' },
    { map: 'difu' },
  ])
})

test('a fallen king is paid once, by the level before the reward', () => {
  // One point short of level 51, so the reward itself lifts the hero. The 19000 silver must still
  // be that of level 50.
  play({ lv: 50, exp: E.expNeed(50) - 1, money: 0 })
  Daily.acceptGhost(player)
  kill('niutou')
  refuses(player, 'no-hunt', () => Daily.claimGhost(player))
  kill('guiwang')
  // Once the king has fallen the hunt can only be claimed; giving it up would hand back a quota
  // that was used.
  refuses(player, 'no-hunt', () => Daily.abandonGhost(player))
  const bag = player.bag.length
  expect(chance(0, () => Daily.claimGhost(player))).toEqual({ ok: true, money: 19000, exp: 13000, id: 'jc3' })
  expect([player.lv, player.money, player.bag.length]).toEqual([51, 19000, bag + 1])
  refuses(player, 'no-hunt', () => Daily.claimGhost(player))
})

const trip: SectRing = { type: 'travel', map: 'jianye', need: 1, prog: 0 }
const hunt: SectRing = { type: 'kill', map: 'donghai', monster: 'haiturtle', need: 2, prog: 0 }
const shells: SectRing = { type: 'collect', map: 'donghai', item: 'guike', need: 3, prog: 0 }

/** The sect asks for these rounds today. */
function ask(...rings: SectRing[]): void {
  // Progress is written into the rounds, so they are copied; otherwise one test would leave its
  // counts in the constants for the next.
  const own = rings.map((ring) => ({ ...ring }))
  player.sectTasks = { day: E.dateKey(), ring: 0, total: rings.length, rings: own, claimable: false }
}
/**
 * The index of the running round comes first, then the progress of the rounds in their order.
 */
const progress = () => [player.sectTasks?.ring, ...(player.sectTasks?.rings.map(({ prog }) => prog) ?? [])]

test('only the round that runs makes progress, and each visit ends one', () => {
  ask(trip, trip, hunt)
  kill('haiturtle')
  goTo('donghai')
  expect(progress()).toEqual([0, 0, 0, 0])
  // Two equal trips stand in a row, and one arrival ends just the first. The second needs an
  // arrival of its own.
  goTo('jianye')
  expect(progress()).toEqual([1, 1, 0, 0])
  goTo('jianye')
  // The boar is not asked for, and the third turtle exceeds the need of 2, so the last round ends
  // at 2. Index 3 equals the number of rounds, which means the reward can be claimed.
  kill('haiturtle', 'yezhu', 'haiturtle', 'haiturtle')
  expect([progress(), Daily.sectEnsure(player)]).toEqual([[3, 1, 1, 2], 'claim'])
  expect(Daily.abandonSect(player), 'what is done can’t be thrown away').toBe(false)
})

test('rounds of an earlier day still count, but nobody promises a reward that the teacher won’t pay', () => {
  ask(trip, trip)
  goTo('jianye')
  const said = vi.mocked(YT.UI?.toast)
  expect(said?.mock.calls).toEqual([['门派日课第1环完成，还剩1环']])
  sleep()
  goTo('jianye')
  // Entries are evaluated from left to right: the progress is read before `sectEnsure` replaces
  // yesterday's rounds with new ones. The count of 1 shows that the second trip ended without a
  // message.
  expect([progress(), said?.mock.calls.length, Daily.sectEnsure(player)]).toEqual([[2, 1, 1], 1, 'run'])
})

test('what is in the bag counts, for a whole day if need be, and stays there', () => {
  E.bagAdd(player, 'guike', 4)
  // The argument is evaluated before `play` puts a new hero in place, so the four shells move over
  // to him.
  play({ bag: player.bag, money: 0, lv: 20 })
  Object.assign(player, { sectRep: undefined })
  // The third kind of round, the first of its maps.
  const luck = vi.spyOn(Math, 'random')
  // Two draws for each of three rounds, 0.6 for the kind and 0 for the map. All three want what is
  // in the bag already, so the day is done as soon as it is set.
  for (let i = 0; i < 3; i++) luck.mockReturnValueOnce(0.6).mockReturnValueOnce(0)
  expect(Daily.sectEnsure(player)).toBe('claim')
  luck.mockRestore()
  expect(Daily.sectClaim(player)).toEqual({ ok: true, money: 7000, exp: 5000 })
  expect([player.money, player.sectRep, E.bagCount(player, 'guike'), E.bagCount(player, 'jc3')]).toEqual([
    7000, 5, 4, 2,
  ])
  expect(Daily.sectEnsure(player)).toBe('claimed')
  sleep()
  expect([Daily.sectEnsure(player), player.sectTasks?.day]).toEqual(['run', '2026-9-16'])

  // The round is set and finished on the 16th, but claimed a minute after midnight. If the claim
  // marked the 17th as done, the answer would be "claimed" and the hero would lose a day.
  ask(trip)
  goTo('jianye')
  vi.setSystemTime(new Date(2026, 8, 17, 0, 1))
  Daily.sectClaim(player)
  expect(Daily.sectEnsure(player), 'a reward taken after midnight leaves the new day alone').toBe('run')

  ask(shells, hunt)
  // Two of the four shells are left, fewer than the 3 needed. The sync writes 2 as progress and
  // the index stays at 0.
  E.bagRemove(player, 'guike', 2)
  Daily.sectSync()
  expect(progress()).toEqual([0, 2, 0])
})

test('a sect asks for nothing that is beyond the hero', () => {
  // The rounds are random, so 200 heroes are sent and the pairs of kind and map gathered. A set
  // drops repeats, and sorting makes the order independent of luck.
  const places = new Set<string>()
  for (let i = 0; i < 200; i++) {
    play({ lv: 1 })
    Daily.sectEnsure(player)
    for (const { type, map } of player.sectTasks?.rings ?? []) places.add(`${type} ${map}`)
  }
  expect([...places].sort()).toEqual([
    'collect donghai',
    'kill donghai',
    'travel changan',
    'travel donghai',
    'travel jianye',
  ])
})

test('a bounty is set on wild monsters of the hero’s level, and paid when all have fallen', () => {
  for (const lv of [1, 30, 70]) {
    const { mid, need, reward } = Daily.genBounty(hero({ lv }))
    const quarry = DATA.monster(mid)
    expect([quarry.boss, Math.abs(quarry.lv - lv) <= 5], mid).toEqual([undefined, true])
    // A quarry of level 30 wanted 5 times would pay 800 + 5 × (20 + 240) = 2100.
    expect(reward.money).toBe(800 + need * (20 + 8 * quarry.lv))
  }
  player.bounty = { mid: 'yezhu', need: 2, done: 0, reward: { money: 100, item: { id: 'yaogu', n: 1 } } }
  player.money = 0
  kill('yezhu', 'niutou')
  refuses(player, 'not-done', () => Daily.claimBounty(player))
  // One boar was counted before, so the second of these two is beyond the need and `done` stops at
  // 2.
  kill('yezhu', 'yezhu')
  expect([player.bounty.done, Daily.claimBounty(player)]).toEqual([2, { ok: true, total: 1 }])
  expect([player.money, E.bagCount(player, 'yaogu'), player.bounty]).toEqual([100, 1, null])
})

test('tasks that nobody could finish are dropped when a game is loaded, sound ones stay', () => {
  ask(hunt, shells, trip)
  const { sectTasks } = player
  const sound = {
    ghost: { map: 'difu', monster: 'guiwang' },
    sectTasks,
    bounty: { mid: 'yezhu', need: 5, done: 1, reward: { money: 1 } },
  } as const
  // Works on a deep copy, so no case sees what an earlier one changed. A dropped task becomes
  // null, and the three answers show that its neighbours are left alone.
  const mended = (over: object) => {
    const p = Object.assign(hero(), structuredClone({ ...sound, ...over }))
    Daily.mendDaily(p)
    return [p.ghost, p.sectTasks, p.bounty].map((task) => task !== null)
  }
  expect(mended({})).toEqual([true, true, true])
  // "constructor" is a name that plain objects inherit, so a lookup that doesn't ask for own keys
  // would take it for a map.
  for (const ghost of [{}, { map: 'constructor', monster: 'guiwang' }, { map: 'difu', monster: 'gone' }])
    expect(mended({ ghost })).toEqual([false, true, true])
  // One thing is broken at a time in rounds that are otherwise sound. Total 4 disagrees with three
  // rounds, and index 3 lies past the last one while `claimable` is still false.
  for (const change of [
    { rings: undefined },
    { rings: [null, hunt, hunt] },
    { rings: [{ ...hunt, monster: 'gone' }, hunt, hunt] },
    { rings: [{ ...shells, item: 'constructor' }, hunt, hunt] },
    { rings: [{ ...trip, type: 'swim' }, hunt, hunt] },
    { rings: [{ ...hunt, prog: 'many' }, hunt, hunt] },
    { total: 4 },
    { ring: -1 },
    { ring: 3 },
  ])
    expect(mended({ sectTasks: { ...sectTasks, ...change } }), JSON.stringify(change)).toEqual([true, false, true])
  for (const change of [
    { mid: 'gone' },
    { reward: { money: 1, item: { id: 'gone', n: 1 } } },
    { need: null },
    { done: '1' },
    { reward: null },
    { reward: { money: 'much' } },
  ])
    expect(mended({ bounty: { ...sound.bounty, ...change } }), JSON.stringify(change)).toEqual([true, true, false])
})
