/*
 * Checks what the two rows of the quest tracker say for a given player record and a given state of
 * World. A test changes either one through read, run or an assignment; read then redraws the
 * tracker and returns the visible rows as name, goal, progress and bar width. Player and World are
 * shared objects, so changes pile up within a test until enterWorld starts the next one with a new
 * hero.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { DATA } from '../../src/data'
import { Maps } from '../../src/map'
import type { PlayerRecord } from '../../src/rules/records'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { progressText } from '../../src/ui/quests/texts'
import { World } from '../../src/world'
import type { AutoQuestState, ChannelState } from '../../src/world/autopilot/state'
import { hero } from '../rules/characters'
import { enterWorld, press } from './world'

beforeEach(() => {
  enterWorld()
  // Has to follow enterWorld, which restores all mocks. A quest has a goal here just while it is
  // active, and it is the one from its definition, wherever the hero stands.
  vi.spyOn(World, 'goalInfo').mockImplementation((id = '') =>
    Game.player?.quests[id]?.state === 'active' ? quest(id).goal : undefined,
  )
})

function quest(id: string) {
  const found = DATA.quest(id)
  if (!found) throw new Error(`no quest ${id}`)
  return found
}

/** What the two rows say, with the part that is done. */
function read(over: Partial<PlayerRecord> = {}): string[][] {
  // The changes stay on the player for later reads in the same test; a call without arguments just
  // redraws.
  Object.assign(Game.player ?? {}, over)
  UI.updateQuestTracker()
  return [UI.qtMain, UI.qtSide]
    .filter(({ row }) => row.checkVisibility())
    .map(({ name, goal, prog, fill }) => [name, goal, prog].map((line) => line.textContent).concat(fill.style.width))
}

const active = (id: string, prog = 0): PlayerRecord['quests'] => ({ [id]: { state: 'active', prog } })
const done = (isDone: (id: string) => boolean): PlayerRecord['quests'] =>
  Object.fromEntries(DATA.QUESTS.filter(({ id }) => isDone(id)).map(({ id }) => [id, { state: 'done', prog: 1 }]))
const run = (state: Partial<AutoQuestState>) => Object.assign(World, { autoQuest: state })

test('the story comes first, then a side quest', () => {
  const offer = [
    '【支线·可接】渔家的烦恼',
    '前往「临江城」找 渔夫老周 接取 · 点击接取',
    '可接取 · 点击前往 NPC 接取',
    '0%',
  ]
  expect(read()).toEqual([
    ['【主线】初入江湖', '点击自动寻路，在 NPC 处接取', '可接取 · 点击自动寻路接取', '0%'],
    offer,
  ])
  expect(read({ quests: done((id) => id === 'q1') })[0]?.[0]).toBe('【主线】出征备药')
  expect(read({ quests: active('q2', 3) })).toEqual([
    ['【主线】碧波湾除妖', '前往：碧波湾', '击败 大海龟：3/6', '50%'],
    offer,
  ])
  expect(read({ visited: {} })[1]?.[0], 'nobody is heard of on a map never entered').toBe('【其它】门派日课')
})

test('what is to be collected counts while it is in the bag', () => {
  const p = Game.player ?? hero()
  read({ quests: active('s3') })
  // The quest's own prog stays 0 while the bag decides: 1 of 3 gives 33%, and 9 of 3 is told as it
  // is while the bar ends at 100%.
  const held = (n: number) => {
    p.bag = [{ id: 'guike', n }]
    return read()[1]?.slice(1)
  }
  expect([held(1), held(9)]).toEqual([
    ['点击自动执行', '收集 龟壳：1/3', '33%'],
    ['点击自动执行', '收集 龟壳：9/3', '100%'],
  ])
})

test('the goal follows the hero and the autopilot', () => {
  const goal = (id: string, map: 'jianye' | 'donghai', auto = false) => {
    World.map = Maps.get(map)
    // Cleared first, or a run from the call before would still count as the autopilot.
    World.autoQuest = null
    if (auto) run({ q: quest(id) })
    return read({ quests: active(id) })[0]?.[1]
  }
  expect([goal('q2', 'donghai'), goal('q2', 'donghai', true), goal('q2', 'jianye', true)]).toEqual([
    '目标：就在本图猎杀',
    '本图猎杀敌人 · 自动执行',
    '前往 碧波湾 · 自动执行',
  ])
  expect([goal('q1', 'jianye'), goal('q1', 'jianye', true)]).toEqual(['目标：就在本图', '前往目标点互动 · 自动执行'])
  const { goal: spot } = quest('q19')
  // One second of 2.5 is 40%. The percentage shows in jianye, where the spot is; seen from donghai
  // the same channel still reads as a way to go.
  World.channeling = { qid: 'q19', t: 1, dur: 2.5, kind: 'explore', name: '' } satisfies ChannelState
  expect(spot.map).toBe('jianye')
  expect([goal('q19', 'donghai'), goal('q19', 'jianye')]).toEqual(['前往：临江城 的码头栈桥', '探查中 40%'])
  World.channeling = null
  expect([goal('q19', 'jianye'), goal('q19', 'jianye', true)]).toEqual([
    '目标：码头栈桥（站定读条）',
    '已到码头栈桥，读条中… · 自动执行',
  ])
})

test('when the story is told, the daily activities take its place, one after the other', () => {
  const daily = () => read().at(-1)?.slice(0, 2)
  const end = ['【主线】已完结', '妖神已封，三界太平', '可做：赏金 · 日课 · 除祟 · 灵宠图鉴', '0%']
  expect(read({ quests: done(() => true) })[0]).toEqual(end)
  expect(daily()).toEqual(['【其它】门派日课', '每日多环功课 · 点击自动执行'])

  const rings = [{ type: 'kill', map: 'donghai', monster: 'haiturtle', need: 5, prog: 2 } as const]
  // The local date without leading zeros, its month counted from 1. It marks the tasks as today's,
  // and as sectDayDone it later takes the sect's row away.
  const day = [new Date().getFullYear(), new Date().getMonth() + 1, new Date().getDate()].join('-')
  read({ sectTasks: { day, ring: 0, total: 3, rings, claimable: false } })
  expect(daily()?.[1]).toBe('第1/3环：击败 大海龟 ×5（2/5）')
  run({ sys: 'sect' })
  expect(daily()?.[1]).toBe('自动执行中…（点击行停止）')

  // The ghost goes before the sect's tasks, though these are still open and autoQuest still holds
  // the sect's run.
  read({ ghost: { map: 'difu', monster: 'guiwang' } })
  expect(daily()).toEqual(['【其它】除祟令 · 钟馗', '前往「地府」降服鬼王 · 点击自动执行'])
  read({ ghost: { map: 'difu', monster: 'guiwang', done: true } })
  expect(daily()?.[1]).toBe('鬼王已伏诛 · 点击自动执行领取赏金')
  expect(read({ ghost: null, sectDayDone: day })).toEqual([end])

  // The sect's day is still done from the read above, so level 62 leaves the ghost hunt alone in
  // the second row, and 63 leaves no second row.
  const veteran = (lv: number) => read({ lv, visited: { changan: true } }).map(([name, , prog]) => [name, prog])
  expect(veteran(62)[1]?.[0]).toBe('【其它】除祟令 · 钟馗')
  expect(veteran(63), 'no king suits him').toEqual([['【主线】已完结', '可做：赏金 · 日课 · 灵宠图鉴']])
})

test('a tap on a row sets the autopilot to it, the next one stops it', () => {
  // The mocks set autoQuest as a real start and stop would, since the second tap must find a run
  // to stop.
  const start = vi.spyOn(World, 'startAutoQuest').mockImplementation((q) => run({ q }))
  const stop = vi.spyOn(World, 'stopAutoQuest').mockImplementation(() => Object.assign(World, { autoQuest: null }))
  read({ quests: { ...active('q2'), ...active('s3') } })
  press(UI.qtSide.row)
  expect(start).toHaveBeenCalledWith(quest('s3'))
  expect(read().map(([name]) => name)).toEqual(['【主线】碧波湾除妖', '【支线】修补渔网'])
  expect([UI.qtMain, UI.qtSide].map(({ row }) => row.classList.contains('auto'))).toEqual([false, true])
  press(UI.qtSide.row)
  expect(stop).toHaveBeenCalledWith('已停止自动执行')
  expect(start).toHaveBeenCalledTimes(1)
})

test('folded, the board shows only its arrow', () => {
  read()
  const title = document.getElementById('qt-title')
  const fold = () => {
    press(document.getElementById('qt-fold'))
    // read redraws the tracker as well, which must not unfold it.
    return [title?.checkVisibility(), read().length]
  }
  expect([fold(), fold()]).toEqual([
    [false, 0],
    [true, 2],
  ])
})

test('progress is told in the words of each kind of quest', () => {
  const told = (id: string, prog = 0) => progressText(quest(id), { state: 'active', prog })
  const investigation = DATA.QUESTS.find(({ type }) => type === 'investigate')
  expect([told('s6', 2), told('q1'), told('q19'), told('q19', 1), told(investigation?.id ?? '', 1)]).toEqual([
    '击败 牛头/马面/鬼将：2/6',
    '进度：0/1',
    '前往 码头栈桥 读条探查',
    '已探查',
    `走访 1/${investigation?.need}`,
  ])
})
