/*
 * Follows the course of a day in the shared World: the stage of the sky and the clock, which come
 * from a phase between 0 and 1, the merchant who appears at night, and the hunt for a treasure. A
 * test places a hero, moves time by calling the update methods itself, then compares World's
 * fields with the messages from said(), which hands out what was told since it was last asked.
 * World and GM outlive a single test, so a case first sets the phase, day or place it depends on.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { GM, off, on } from '../../src/core'
import { DATA } from '../../src/data'
import type { TreasureSpot } from '../../src/rules/records'
import { World } from '../../src/world'
import { chance } from '../harness'
import { draws } from '../rules/characters'
import { abroad, stand } from './abroad'

// The helper at() switches the moving sky off and one test shortens the day; left that way, both
// would change the seconds and phases other tests expect.
afterEach(() => {
  vi.restoreAllMocks()
  Object.assign(GM, { autoSky: true, dayLength: 0 })
})

/** The clock and the market at a time of day. */
function at(phase: number): void {
  GM.autoSky = false
  World.skyPhase = phase
  World.updateClock(0.1)
  World.updateMarket()
}

// biome-ignore format: a table
test.each([
  // time  stage   icon  clock     what comes next, and in how many seconds
  [0.10,  '深夜', '🌌', '02:24', '白天', 144],
  [0.22,  '白天', '☀',  '05:16', '黄昏', 480],
  [0.62,  '黄昏', '🌇', '14:52', '夜晚', 156],
  [0.80,  '夜晚', '🌙', '19:12', '深夜', 120],
  [0.90,  '深夜', '🌌', '21:36', '白天', 384],
  [0.96,  '深夜', '🌌', '23:02', '白天', 312],
] as const)('at %f it is %s', (phase, stage, icon, clock, name, secs) => {
  // The phase is a share of 24 hours, cut to whole minutes: 0.22 × 24 = 5.28 h reads 05:16. The
  // seconds belong to a day of 1200 s: from 0.80 to deep night at 0.90 are 120, and from 0.90 over
  // midnight to daylight at 0.22 are 0.32 × 1200 = 384. The rows at 0.22, 0.62 and 0.90 sit on a
  // border, where the new stage already counts.
  World.skyPhase = phase
  expect([World.skyName(), World.skyIcon(), World.clockHM().text]).toEqual([stage, icon, clock])
  expect(World.nextStage()).toEqual({ name, secs })
})

test('a day lasts as long as the testers want, and midnight is no dawn', () => {
  abroad('donghai', 20, 10)
  World.skyPhase = 0.9999
  GM.dayLength = 60
  // In a day of 60 s, 0.06 s is 0.001 of it, so 0.9999 wraps round to 0.0009. The way to daylight
  // is then 0.2191 × 60 = 13.1 s, rounded up to 14.
  World.updateClock(0.06)
  expect(World.skyPhase).toBeCloseTo(0.0009)
  expect([World.day, World.nextStage().secs]).toEqual([0, 14])
  // A name that is no stage leaves the phase where it was.
  World.setSky('noon')
  expect(World.skyPhase).toBeLessThan(0.001)
  World.setSky('day')
  // An update of no length is enough: the day is counted because daylight has begun, not because
  // time has passed.
  World.updateClock(0)
  expect(World.day, 'a jump into the next day').toBe(1)
})

test('the stages are noted quietly, and the first deep night of a hero is told', () => {
  const { said, player } = abroad('donghai', 20, 10)
  // Four phases give three notices, since 0.95 and 0.1 are the same deep night on either side of
  // midnight. The tip comes just before the notice of its stage.
  for (const phase of [0.7, 0.8, 0.95, 0.1]) at(phase)
  const told = said().filter((text) => !text.includes('商贩'))
  expect(told).toEqual([
    '(天色变化：黄昏（命中 -4%，经验 +5%）)',
    '(天色变化：夜晚（命中 -8%，经验 +15%）)',
    '夜深了……视线受阻（命中下降），但妖物也活跃起来（经验更高）',
    '(天色变化：深夜（命中 -15%，经验 +35%）)',
  ])
  expect([World._tipStage, player.flags.deepNightTip]).toEqual(['深夜', true])
})

test('the night’s merchant moves every day, and is announced once a night', () => {
  const { said } = abroad('changan', 10, 13)
  const heard = (phase: number) => {
    at(phase)
    return said().filter((text) => text.includes('商'))
  }
  expect(heard(0.8)).toEqual(['夜里似乎多了个可疑的商贩……（出没：临江城·杂货铺后巷）'])
  expect(World.blackNpc(), 'elsewhere').toBeNull()
  World.enter('jianye', null)
  // Coming to the merchant's own map during the night brings a second, different message.
  expect(heard(0.9)).toEqual(['夜风里传来低哑的叫卖声……黑市商人就在临江城·杂货铺后巷'])
  expect(World.blackNpc()).toMatchObject({ id: 'heishi', map: 'jianye', x: 19, y: 25, shop: 'heishi' })
  expect([heard(0.1), heard(0.23), World.blackNpc()]).toEqual([[], [], null])
  const goods = World.blackStock
  World.enter('changan', null)
  expect(heard(0.3), 'new goods in the morning').toEqual([])
  // Compares the array itself: the goods must be a new list, even if the same pieces were drawn
  // again.
  expect(World.blackStock).not.toBe(goods)
  expect(heard(0.8), 'here, and told only once').toEqual(['夜里似乎多了个可疑的商贩……（出没：长安·西市暗巷）'])
})

test('the merchant asks two and a half times the price, for each piece', () => {
  // Aims at the middle of a piece's share of the draw, so rounding cannot slip to its neighbour.
  const place = (id: string) => (DATA.BLACK_STOCK.indexOf(id) + 0.5) / DATA.BLACK_STOCK.length
  World.day = 7
  vi.spyOn(Math, 'random').mockImplementation(
    draws(0.1, place('lingliang'), place('lingliang'), place('p_net'), 0.9999),
  )
  World.rerollBlack()
  expect(World.blackSpot).toBe(DATA.BLACK_SPOTS[1])
  expect(World.blackStock).toEqual([
    { id: 'lingliang', price: 375, sold: false },
    { id: 'lingliang', price: 375, sold: false },
    { id: 'p_net', price: 1500, sold: false },
    { id: DATA.BLACK_STOCK.at(-1), price: expect.any(Number), sold: false },
  ])
  chance(0.9999, World.rerollBlack)
  expect(World.blackStock).toHaveLength(8)
})

const SPOT: TreasureSpot = { map: 'jianye', x: 17, y: 24, name: '城南青石板' }

/** A hero who has just set out for a spot. */
function hunt(spot = SPOT) {
  const journey = abroad('jianye', 17, 20)
  World.travelMap = 'donghai'
  expect(World.startTreasureHunt(spot)).toBe(true)
  expect(World.travelMap, 'one walk at a time').toBeNull()
  return journey
}

test('a treasure hunt walks to the spot and digs there for five seconds without a break', () => {
  const { player, said } = hunt()
  expect([World.startTreasureHunt({ ...SPOT, x: 3 }), player.treasureHunt]).toEqual([false, SPOT])
  const dug: unknown[] = []
  // Notes the hunt as it stands during the event: it must already be cleared when listeners hear
  // of the dig.
  const listener = on('treasure:dig', (spot) => dug.push(spot, player.treasureHunt))
  World.updateTreasure(0.1)
  expect(World.target).toEqual({ x: 17 * 32 + 16, y: 24 * 32 + 16, spotGoal: true })
  // A tile diagonally beside the spot is near enough to dig. Nine steps of 0.5 s make 4.5 of the 5
  // s.
  stand('jianye', 18, 25)
  for (let i = 0; i < 9; i++) World.updateTreasure(0.5)
  expect([World.target, World.digging, said()]).toEqual([
    null,
    { t: 4.5, dur: 5, name: '城南青石板' },
    ['开始挖掘：城南青石板……'],
  ])
  stand('donghai', 20, 10)
  World.updateTreasure(0.5)
  expect(World.digging, 'a defeat took the hero away').toBeNull()
  stand('jianye', 18, 25)
  for (let i = 0; i < 10; i++) World.updateTreasure(0.5)
  off('treasure:dig', listener)
  expect([dug, World.digging]).toEqual([[SPOT, null], null])
})

test('steering, another journey or a lost map end a treasure hunt', () => {
  const ended = ['已终止藏宝图寻路（藏宝图仍在背包，可重新使用）']
  const steered = hunt()
  World.input = { x: 0, y: 0.1 }
  World.updateTreasure(0.1)
  expect([steered.player.treasureHunt, steered.said()]).toEqual([null, ended])

  const { player, said } = hunt()
  World.goToMap('donghai')
  World.goToMap('jianye')
  expect([player.treasureHunt, said()], 'no journey yet').toEqual([
    SPOT,
    ['尚未踏足该地区，无法自动寻路', '已在此地图'],
  ])
  player.visited.donghai = true
  World.goToMap('donghai')
  expect([player.treasureHunt, World.travelMap, said()]).toEqual([null, 'donghai', [...ended, '正在前往…']])

  // Plain objects inherit a property of this name, so a careless lookup would take it for a map.
  // The hunt starts, and the next update ends it.
  const old = hunt({ ...SPOT, map: 'constructor' as TreasureSpot['map'] })
  World.updateTreasure(0.1)
  expect([old.player.treasureHunt, old.said()]).toEqual([null, ended])
})
