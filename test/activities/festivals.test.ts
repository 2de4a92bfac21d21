/*
 * Takes the festivals through fixed dates: when they are held, what kills and captures count for,
 * and how tasks and exchanges pay. `on` sets the clock, emitted events drive the progress of the
 * hero in `YT.Game`, and both ways of telling the player end in `told`. `said` empties that list,
 * so an expectation sees only what came since the last call. `Fest` is shared by the tests and is
 * put back after each.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { FEST_DATA, Fest } from '../../src/activities'
import type { FestivalDefinition } from '../../src/activities/festivals/festival'
import { emit } from '../../src/core'
import { YT } from '../../src/namespace'
import { E } from '../../src/rules'
import type { PlayerRecord } from '../../src/rules/records'
import type { Game } from '../../src/shell/game'
import type { UI } from '../../src/ui/ui'
import { standIn } from '../harness'
import { hero, pet } from '../rules/characters'

let told: string[] = []
let player: PlayerRecord

beforeEach(() => {
  const tell = (text: string | number) => told.push(`${text}`)
  YT.UI = standIn<UI>({ toast: tell, sysMsg: (_, text) => ({ t: tell(text), type: 'sys', text: `${text}` }) })
  player = hero()
  YT.Game = standIn<Game>({ player })
  told = []
})
afterEach(() => {
  YT.UI = undefined
  // Besides the testers' switch, what `Fest` keeps about the day must go, or the next test could
  // get the festivals of another date.
  Object.assign(Fest, { force: false, _today: null, _dayKey: null })
  vi.useRealTimers()
})

/** It is this day, "2026-09-20", until the next one comes. */
function on(date: string): void {
  vi.useFakeTimers({ now: new Date(`${date}T12:00`), toFake: ['Date'] })
}

const said = () => told.splice(0)
const held = (item: string) => E.bagCount(player, item)
const defeat = (monster: string, times = 1) => {
  for (let i = 0; i < times; i++) emit('kill', monster)
}

test('festivals last from their first day to their last, also over the new year', () => {
  // Hides the outer `held`: within this test it names the festivals of a date instead of counting
  // items.
  const held = (date: string) => {
    on(date)
    return Fest.all().map(({ id }) => id)
  }
  expect(['2026-09-14', '2026-09-15', '2026-09-25', '2026-09-26'].map(held)).toEqual([
    [],
    ['midautumn'],
    ['midautumn'],
    [],
  ])
  expect(['2026-10-07', '2027-11-01', '2030-12-24'].map(held)).toEqual([['national'], ['halloween'], ['christmas']])

  const christmas = FEST_DATA.christmas as FestivalDefinition
  const { start, end } = christmas
  // The end now comes before the start in the calendar, so a plain comparison of the two dates
  // would find no day at all. The definition is shared, so its own dates are put back below.
  Object.assign(christmas, { start: '12-30', end: '01-15' })
  expect(['2026-12-31', '2027-01-10', '2027-01-20'].map(held)).toEqual([['christmas'], ['christmas'], []])
  Object.assign(christmas, { start, end })
  expect(Fest.active('constructor')).toBe(false)
})

test('kills count for all, the boss for its task and its reward besides', () => {
  on('2026-09-20')
  defeat('paopao', 3)
  defeat('wangyuechan')
  const { quests } = Fest.ensure(player, 'midautumn')
  // The boss also counts as a kill: 3 + 1 = 4. A task has no entry until something happens for it,
  // so the capture is absent.
  expect(quests).toEqual({ f_ma_kill: { prog: 4, claimed: false }, f_ma_boss: { prog: 1, claimed: false } })
  expect([said(), held('yuebing'), held('ess_yg')]).toEqual([['首降「望月蟾」！月饼 ×20 与贺礼已放入背包'], 20, 2])
  defeat('wangyuechan')
  expect([said(), held('yuebing')], 'once a day').toEqual([[], 20])
  on('2026-09-21')
  // A new day pays for the boss again, but only for the first of two defeats and without the gift
  // of the very first: 20 + 3 = 23.
  defeat('wangyuechan', 2)
  expect([said(), held('yuebing')]).toEqual([['降服望月蟾：月饼 ×3'], 23])
  defeat('paopao', 20)
  emit('capture', pet())
  emit('capture', pet())
  // `quests` was taken on the day before and still shows the progress, so the record goes on
  // through the festival while the reward of the boss starts anew.
  expect([quests.f_ma_kill?.prog, quests.f_ma_capture?.prog], 'no more than is needed').toEqual([15, 1])

  on('2026-08-01')
  const before = structuredClone(player.fest)
  defeat('wangyuechan')
  emit('capture', pet())
  expect(player.fest, 'without a festival').toEqual(before)
})

test('a task is paid once, the bonus after all four, and what was collected stays in the bag', () => {
  on('2026-10-03')
  const claim = (task: string) => Fest.claim(player, 'national', task)
  E.bagAdd(player, 'hongchou', 4)
  expect(claim('f_gq_hongchou')).toBe(false)
  E.bagAdd(player, 'hongchou')
  expect([claim('f_gq_hongchou'), claim('f_gq_hongchou'), held('hongchou')]).toEqual([true, false, 5])
  // Fifteen defeats of the boss meet the need for kills and the task of the boss at the same time.
  defeat('xingshiyao', 15)
  emit('capture', pet())
  said()
  // The capture is done but not claimed, and the bonus goes by what is claimed.
  expect([claim('f_gq_kill'), claim('f_gq_boss'), Fest.claimBonus(player, 'national')]).toEqual([true, true, false])
  expect([claim('f_gq_capture'), Fest.claimBonus(player, 'national'), Fest.claimBonus(player, 'national')]).toEqual([
    ...[true, true, false],
  ])
  expect(said()).toEqual([
    '领取「山河无恙」：庆典烟花 ×6',
    '领取「醒狮妖讨伐」：庆典烟花 ×12',
    '领取「瑞兽贺庆」：庆典烟花 ×8',
    '全清豪礼：庆典烟花 ×20 与贺礼已放入背包',
  ])
  // The messages name 6 + 12 + 8 + 20. The other 20 and 6 were paid before the list was emptied,
  // which makes 72.
  expect([held('yanhua'), held('p_tmap')]).toEqual([20 + 6 + 6 + 12 + 8 + 20, 1])
  on('2027-10-03')
  expect([claim('f_gq_kill'), Fest.claimBonus(player, 'national')], 'a year later').toEqual([false, false])
})

test('the exchange asks for tokens first, then for what is left', () => {
  on('2026-09-20')
  // Returns the result, the messages and the tokens left, in this order, because the exchange must
  // run before the other two are read.
  const take = (index: number) => [Fest.exchange(player, 'midautumn', index), ...said(), held('yuebing')]
  const [net, pill] = [0, 2]
  E.bagAdd(player, 'yuebing', 36)
  expect([take(net), take(net), take(net)]).toEqual([
    [true, '兑换成功：月华网 ×1', 24],
    [true, '兑换成功：月华网 ×1', 12],
    [false, '「月华网」已兑完', 12],
  ])
  // A pill costs 4, so 12 tokens become 8 and then 4. The third could be paid for, but two a day
  // is the limit.
  expect([take(pill)[0], take(pill)[0], take(pill)]).toEqual([true, true, [false, '今日「修炼丹」已兑完，明天再来', 4]])
  expect(take(net), 'too poor to hear of the limit').toEqual([false, '月饼不足', 4])
  on('2026-09-21')
  expect(take(pill)).toEqual([true, '兑换成功：修炼丹 ×1', 0])
  // The total goes on, 2 + 1 = 3 pills, while the count of the day starts again at 1.
  expect(Fest.ensure(player, 'midautumn')).toMatchObject({ bought: { p_moonnet: 2, xldan: 3 }, todayBuy: { xldan: 1 } })
  expect([take(99), Fest.exchange(player, 'national', 0), said()]).toEqual([[false, 0], false, []])
})

test('an envoy stands by day, a boss comes out at night, and maps are decorated', () => {
  on('2026-09-20')
  expect(Fest.npc()).toMatchObject({ id: 'yueshi', role: 'fest', festId: 'midautumn', map: 'changan', x: 24, y: 18 })
  expect([Fest.bossNpc('白天'), Fest.bossNpc('黄昏'), Fest.bossNpc('夜晚')]).toEqual([
    null,
    null,
    expect.objectContaining({ name: '望月蟾', festBoss: 'wangyuechan', map: 'yuegong', x: 26, y: 22 }),
  ])
  expect(['yuegong', 'difu', 'constructor'].map(Fest.decoTheme)).toEqual(['midautumn', null, null])
  on('2026-09-26')
  expect([Fest.npc(), Fest.bossNpc('深夜'), Fest.decoTheme('yuegong')]).toEqual([null, null, null])
})

test('testers open all festivals at once; the first one is served', () => {
  Fest.force = true
  // This boss belongs to another festival than the one served, so its fireworks are not paid and
  // no record of that festival appears.
  defeat('xingshiyao')
  expect(Fest.all()).toHaveLength(4)
  expect([Fest.bossNpc('白天')?.festBoss, Object.keys(player.fest), held('yanhua')]).toEqual([
    ...['wangyuechan', ['midautumn'], 0],
  ])
})
