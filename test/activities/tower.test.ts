/*
 * Covers the tower: who holds a floor, what a win or defeat does to the record, the weekly chest
 * and the way to the next floor. Results reach the tower as `battle:end` events with the floor in
 * them, so no battle is fought here. The hero has finished the story, without which the tower
 * stays shut. The clock is faked because the chest goes by the week.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Tower } from '../../src/activities'
import { emit, round } from '../../src/core'
import { YT } from '../../src/namespace'
import { E } from '../../src/rules'
import type { PlayerRecord } from '../../src/rules/records'
import type { Game } from '../../src/shell/game'
import type { UI } from '../../src/ui/ui'
import { World } from '../../src/world'
import { outcome } from '../battle/outcomes'
import { standIn } from '../harness'
import { hero, wholeStory } from '../rules/characters'

let told: string[] = []
let player: PlayerRecord

beforeEach(() => {
  vi.useFakeTimers()
  player = hero({ quests: wholeStory(), money: 0, bag: [] })
  YT.Game = standIn<Game>({ player, state: 'world' })
  YT.UI = standIn<UI>({ toast: (text) => told.push(text) })
  told = []
})
afterEach(() => {
  YT.UI = undefined
  vi.restoreAllMocks()
  vi.useRealTimers()
})

const win = (towerFloor: number) => emit('battle:end', outcome('win', { towerFloor }))
const said = () => told.splice(0)

// biome-ignore format: a table
test.each([
  [1,  55, ['qingluan', 'caiyi'],   ''],
  [5,  55, ['lingming', 'bishui'],  '狂暴'],
  [10, 55, ['meihouwang'],          ''],
  [15, 56, ['yecha', 'guijiang'],   '坚甲'],
  [25, 57, ['jiaolong', 'moqilin'], '疾风'],
  [35, 57, ['xunyou', 'huoqilin'],  '血怒'],
  [45, 58, ['qingluan', 'caiyi'],   '狂暴'],
  [70, 60, ['change'],              ''],
  [80, 60, ['meihouwang'],          ''],
])('floor %i is held at level %i by %j, who share the trait "%s"', (floor, lv, monsters, affix) => {
  // A floor with a single monster is a boss floor, and in this table such a floor has no trait.
  expect(Tower.floorInfo(floor)).toEqual({ floor, boss: monsters.length === 1, affix, lv })
  expect(Tower.battleRefs(floor).map((ref) => [ref.mid, ref.lv])).toEqual(monsters.map((id) => [id, lv]))
})

test('attributes are whole numbers at every depth, and rounded again after a trait', () => {
  const [plain, deep] = [1, 125].map((floor) => Tower.battleRefs(floor)[0])
  const born = E.monsterRef('qingluan', 55).base
  // Makes sure that the example is worth something: with whole numbers from the start, the
  // rounding below would prove nothing.
  expect(born.str % 1, 'the species has a fraction').not.toBe(0)
  expect(plain?.base).toEqual(Object.fromEntries(Object.entries(born).map(([name, value]) => [name, round(value)])))

  const { name, base } = E.monsterRef(deep?.mid ?? '', 60)
  // Strength is rounded twice, after the depth and after the trait. A value of 10.4 gives 44.2, so
  // 44, then 68.2, so 68; rounding once at the end would give 69. Magic is not touched by this
  // trait.
  const times4 = (value: number) => round(value * 4.25)
  expect([deep?.name, deep?.base.str, deep?.base.mag]).toEqual([
    `${name}·狂暴`,
    round(times4(base.str) * 1.55),
    times4(base.mag),
  ])
})

test('a floor pays silver and an essence each time, and its milestone once', () => {
  const has = (...ids: string[]) => ids.map((id) => E.bagCount(player, id))
  win(5)
  expect([player.money, has('ess_df', 'longlin')]).toEqual([475, [1, 1]])
  expect(said()).toEqual(['第 5 层通过！银两 475、幽冥魂晶 ×1', '里程碑奖励：龙鳞×1'])
  // The same floor again doubles the silver and the essence, but the dragon scale of the milestone
  // stays at one.
  win(5)
  expect([player.money, has('ess_df', 'longlin')]).toEqual([950, [2, 1]])
  for (const floor of [21, 46, 71, 105]) win(floor)
  expect(has('ess_tg', 'ess_yg', 'ess_dyt', 'longlin', 'tianshu')).toEqual([1, 1, 2, 3, 2])
})

test('a defeat takes nothing, and the same floor waits', () => {
  win(11)
  // A deep copy, because the record is changed in place and would otherwise be compared with
  // itself.
  const before = structuredClone(player)
  said()
  for (const how of ['lose', 'flee'] as const) emit('battle:end', outcome(how, { towerFloor: 12 }))
  expect([player, said()]).toEqual([before, Array(2).fill('镇魔井中败退……已通过的层数与奖励都已保住，最佳第 11 层')])
  // Without a floor in the outcome the battle was not one of the tower, so nothing is said.
  emit('battle:end', outcome('lose'))
  expect(said(), 'elsewhere').toEqual([])
})

test('a chest pays for the best floor of a week, which begins on Monday', () => {
  const week = (...date: [number, number, number, number, number]) => vi.setSystemTime(new Date(...date))
  // 14 September 2026 is a Monday, and the week runs from its first minute to Sunday the 20th at
  // 23:59.
  week(2026, 8, 14, 0, 0)
  win(9)
  // Floor 9 is too low for a chest. The refusal doesn't use up the claim, which succeeds later in
  // the week.
  expect(Tower.claimWeekly(player)).toBeNull()
  win(25)
  player.money = 0
  week(2026, 8, 20, 23, 59)
  // The chest is that of the highest step reached: floor 25 gets the one for 20, and 60 further
  // down the one for 50.
  expect([Tower.claimWeekly(player)?.f, Tower.claimWeekly(player), player.money]).toEqual([20, null, 10000])
  expect(said().at(-1)).toBe('周常宝箱（最高第 25 层）：龙鳞×1 天枢石×1 + 银两 10000')
  week(2026, 8, 21, 0, 0)
  // The new week clears only its own fields; the best floor and the next one stay.
  expect(Tower.ensure(player)).toMatchObject({ best: 25, cur: 26, weekBest: 0, weekClaimed: false })
  win(60)
  expect(Tower.claimWeekly(player)?.f).toBe(50)
})

test('nobody goes down before the story is told; a tester may choose one floor', () => {
  // The spy keeps a battle from starting and records which floor was asked for.
  const start = vi.spyOn(World, 'startTower').mockReturnValue()
  player.quests.q63 = { state: 'active', prog: 0 }
  Tower.startFloor()
  expect([start.mock.calls, Tower.npc()]).toEqual([[], null])
  player.quests = wholeStory()
  // The fraction is cut off. The choice holds for one start, after which the hero's own next
  // floor, 1, is used again.
  expect(Tower.gmJump(30.5)).toBe('镇魔井：下一场为第 30 层（进度轴不变）')
  Tower.startFloor()
  Tower.startFloor()
  expect(start.mock.calls).toEqual([[30], [1]])
})

test('the next floor is offered to whoever has won the last, not to another hero', () => {
  World.init(YT.Game)
  World.enter('dayanta', null)
  const open = vi.fn()
  YT.UI = standIn<UI>({ openTower: open })
  win(1)
  // During the battle state the tick must wait without losing the offer, which it makes once the
  // world is back.
  YT.Game.state = 'battle'
  Tower.tick()
  expect(open, 'the result is still shown').not.toHaveBeenCalled()
  YT.Game.state = 'world'
  Tower.tick()
  Tower.tick()
  expect(open).toHaveBeenCalledOnce()
  // Leaves an offer open for the old hero. After the change of hero the tick has to drop it
  // without opening the window a second time.
  win(2)
  expect(Tower._resume).toBe(true)
  YT.Game.player = hero()
  World.enter('dayanta', null)
  Tower.tick()
  expect([open.mock.calls.length, Tower._resume]).toEqual([1, false])
})
