/*
 * Checks what the quest log shows for a given record and what its buttons do to that record. Each
 * test builds a hero with play, opens a page of the log and reads it back as plain texts through
 * page, rows and tabs. The record is the only input, so a new state means a new hero or a changed
 * quests field, followed by opening the log again. The autopilot is replaced by a spy where a
 * quest is handed over to it.
 */
import { expect, test, vi } from 'vitest'
import { DATA } from '../../src/data'
import { Maps } from '../../src/map'
import { E } from '../../src/rules'
import { UI } from '../../src/ui'
import { World } from '../../src/world'
import { at, buildScreens, click, play, rows, tabs, texts } from './playing'

// Registers the hooks for the whole file, so it has to run outside the tests.
buildScreens()

/** The headings of the open page with what stands under them, or what it says instead. */
function page(): string[] {
  // One selector for all three kinds, because the matches then come in the order of the document
  // and each heading stands before its own quests.
  return texts('.quest-list > .chapter, .quest-list .si-name > :first-child, .quest-list > .nothing')
}

test('the log lists what is under way, what waits and what is done', () => {
  // Nowhere visited means no new errand is offered. The two in the record are listed all the same,
  // since they already have a state.
  play({
    visited: {},
    quests: at('q52', undefined, { s1: { state: 'active', prog: 4 }, s15: { state: 'done', prog: 5 } }),
  })
  // No page has this name, and the log falls back to the main story.
  UI.openQuestLog('nothing')
  expect(tabs()).toEqual(['[主线]', '支线', '其它'])
  expect(page()).toEqual(['可接取（1）', '铁匠赠兵', '已完成（2）', '初入江湖', '出征备药'])
  click('支线')
  expect(page(), 'of other errands nobody has heard').toEqual([
    '进行中（1）',
    '渔家的烦恼',
    '已完成（1）',
    '帮厨的差事',
  ])
  expect(rows()[0]?.text).toContain('击败 大海龟：4/5')

  play({ visited: { jianye: true }, quests: {} })
  UI.openQuestLog('side')
  expect(page()).toEqual(['可接取（3）', '渔家的烦恼', '帮厨的差事', '祖传的残图'])
  expect(rows()[0]?.text).toMatch(/奖励：经验 600、银两 500、包子×3、金创药×1前往「临江城」找 渔夫老周 接取$/)
  play({ visited: {} })
  UI.openQuestLog('side')
  expect(page()).toEqual(['暂无支线任务，去各处城镇探索或能遇到奇遇。'])
})

test('rewards name what is made only when they are paid', () => {
  const player = play({ sect: 'longgong' })
  // Changes the same record each time. As at leaves the link itself untaken, it is the first row,
  // and what follows 奖励： is its reward.
  const offer = (link: string) => {
    player.quests = at(link)
    UI.openQuestLog()
    return rows()[0]?.text.split('奖励：')[1]
  }
  expect(['q52', 'q18', 'q57', 'q15'].map(offer)).toEqual([
    `经验 150、银两 100、${DATA.equip(`w_${DATA.sect('longgong').weapon}_0`)?.name}`,
    '经验 300、银两 200、金创药×2、布衣',
    '经验 6.2万、银两 1.4万、随机头盔·珍品、大还丹·上品×2',
    '经验 4.5万、银两 1.5万、随机武器·珍品、七宝玲珑链·耀·极品×1、九转回魂丹·珍品×1',
  ])
})

test('a quest is handed to the autopilot, an errand can be given up', () => {
  // Keeps the autopilot from setting off, and remembers which quest it was given.
  const start = vi.spyOn(World, 'startAutoQuest').mockReturnValue()
  const player = play({ visited: { jianye: true }, quests: at('q2', 3, { s1: { state: 'active', prog: 4 } }) })
  UI.openQuestLog()
  expect(texts('.quest-list .btn'), 'the story goes on').toEqual(['自动执行（主线）'])
  click('自动执行（主线）')
  expect([UI.isPanelOpen(), start.mock.lastCall]).toEqual([false, [DATA.quest('q2')]])
  UI.openQuestLog('side')
  // The second row is the errand not yet taken, below the one under way.
  rows()[1]?.tap()
  expect([UI.isPanelOpen(), start.mock.lastCall]).toEqual([false, [DATA.quest('s15')]])
  expect(texts('.toast')).toEqual(['自动寻路：找 小饭馆掌柜 接取「帮厨的差事」'])

  UI.openQuestLog('side')
  click('放弃任务')
  // The first button only asks. Until 放弃 confirms it, the progress of 4 stays.
  expect(player.quests.s1?.prog).toBe(4)
  click('放弃')
  expect([player.quests.s1, page()[0]]).toEqual([undefined, '可接取（3）'])
  start.mockRestore()
})

test('whoever gives up an errand stays at his place in the list, and begins another page at its top', () => {
  const visited = Object.fromEntries(Maps.ids().map((id) => [id, true as const]))
  play({ lv: 60, visited, quests: { s1: { state: 'active', prog: 0 }, s15: { state: 'active', prog: 0 } } })
  // A function, because the list may be built anew when the page is redrawn.
  const list = () => document.querySelector('.quest-list') as Element
  UI.openQuestLog('side')
  list().scrollTop = 90
  click('放弃任务')
  click('放弃')
  expect(list().scrollTop).toBe(90)
  click('其它')
  click('支线')
  expect(list().scrollTop).toBe(0)
})

test('the daily page tells how far today is', () => {
  const ring = { type: 'kill', map: 'donghai', monster: 'haiturtle', need: 5, prog: 2 } as const
  const tasks = { day: E.dateKey(), ring: 0, total: 3, rings: [ring], claimable: false }
  const ghost = { map: 'difu', monster: 'guiwang' } as const
  const today = (over: Parameters<typeof play>[0]) => {
    play(over)
    UI.openQuestLog('daily')
    return page()
  }
  // Tasks dated on another day count for nothing, so the daily work is on offer again although a
  // ring had progress.
  expect(today({ sectTasks: { ...tasks, day: '2020-1-1' } })).toEqual(['可接取（1）', '门派日课'])
  expect(today({ sectTasks: tasks, ghost })).toEqual(['进行中（2）', '除祟令 · 钟馗', '门派日课'])
  expect(rows().map(({ text }) => text)).toEqual([
    '目标：前往「地府」降服鬼王。',
    '第1/3环：击败 大海龟 ×5（2/5），位于「碧波湾」',
  ])
  expect(today({ sectTasks: tasks, ghost: { ...ghost, done: true } })).toEqual([
    '进行中（1）',
    '门派日课',
    '可领取（1）',
    '除祟令 · 钟馗',
  ])
  // The sect's work is done for today, which leaves the ghost king as the only thing that could be
  // offered. He still is at level 62 and no longer at 63.
  const veteran = (lv: number) => today({ lv, visited: { changan: true }, sectDayDone: E.dateKey() })
  expect(veteran(62)).toEqual(['可接取（1）', '除祟令 · 钟馗'])
  expect(veteran(63), 'no king suits him').toEqual(['今日门派日课已完成，次日可再次接取。'])

  today({ sectTasks: tasks })
  click('放弃日课')
  click('放弃')
  expect([page(), tabs()[2]], 'the panel stays away').toEqual([['可接取（1）', '门派日课'], '[其它]'])
  rows()[0]?.tap()
  expect(texts('.panel-title')[0]).toBe('门派日课')
})
