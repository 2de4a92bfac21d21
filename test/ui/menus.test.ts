/*
 * Walks through the menus by the words on their buttons: the system menu, the settings, the clock
 * and the welcome. As click throws when no button bears the text, many clicks are checks of a
 * label as well. Saving, leaving and the time of day are stubbed, so a test decides how they turn
 * out. Options and entries of YT outlast a test and are put back after it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { audio } from '../../src/audio'
import { FXOpts, RenderOpts } from '../../src/core'
import { YT } from '../../src/namespace'
import '../../src/shell'
import type { ActiveCloudSave } from '../../src/shell/cloud'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { World } from '../../src/world'
import { standIn } from '../harness'
import { click, texts } from './playing'

/**
 * Kept because the tests assign these two directly, which restoring the mocks doesn't undo.
 */
const neighbours = { cloudSave: YT.cloudSave, DEV: YT.DEV }

beforeEach(() => UI.init(Game))

afterEach(() => {
  UI.closePanel()
  Object.assign(YT, neighbours)
  FXOpts.resetAll()
  // The settings test ends at a cap of 120, while its first click relies on 60.
  RenderOpts.setFpsCap(60)
  vi.restoreAllMocks()
})

const title = () => texts('.panel-title')[0]
const entries = () => texts('.btn-list button')

test('the system menu offers what there is', () => {
  const always = ['保存进度', '存档管理', '音乐：开', '音效：开', '画面特效', '性能设置', '操作帮助', '返回标题']
  const save = vi.spyOn(audio, 'save').mockReturnValue()
  Object.assign(YT, { cloudSave: undefined, DEV: false })
  UI.openSystem()
  expect(entries()).toEqual(['⚠ 脱离卡死（回到最近城市）', ...always])

  Object.assign(YT, { cloudSave: standIn<ActiveCloudSave>({ active: true }), DEV: true })
  UI.openSystem()
  expect(entries().slice(1)).toEqual(['🛠 GM调试', '☁ 云存档', ...always])
  click('音乐：开')
  // Five entries come first: the way out when stuck, GM, cloud, save and the save manager. Music
  // and sound are therefore at 5 and 6.
  expect(entries().slice(5, 7)).toEqual(['音乐：关', '音效：开'])
  // Turns the music on again, which the labels expected at the start rely on, and makes the second
  // save.
  click('音乐：关')
  expect(save).toHaveBeenCalledTimes(2)
})

test('nobody leaves for the title with an unsaved game unasked', () => {
  const leave = vi.spyOn(Game, 'toTitle').mockReturnValue()
  const save = vi.spyOn(Game, 'saveGame').mockReturnValue(false)
  const ask = () => {
    UI.openSystem()
    click('返回标题')
    expect(texts('.confirm-text')).toEqual(['返回标题画面？未保存的进度将丢失。'])
    // The whole text must match, so this presses the button of the question and not 返回标题 in the
    // menu beneath.
    click('返回')
  }
  // Saving fails, so a second question follows. It replaces the first, since only one is left.
  ask()
  expect(texts('.confirm-text')).toHaveLength(1)
  click('取消')
  expect([leave.mock.calls.length, title(), UI.isPanelOpen()]).toEqual([0, '系统', true])
  ask()
  click('仍要返回')
  expect([leave.mock.calls.length, UI.isPanelOpen()]).toEqual([1, false])

  // Once the save succeeds there is no second question. The count of 2 includes the departure
  // above.
  save.mockReturnValue(true)
  ask()
  expect([leave.mock.calls.length, UI.isPanelOpen(), texts('.confirm-text')]).toEqual([2, false, []])
})

test('settings show at once what they were set to, and lead back', () => {
  UI.openSystem()
  click('性能设置')
  // The label names the current cap and a click moves on to the next: 60, 120, none, 60. The
  // fourth click therefore ends at 120.
  for (const cap of ['60 fps', '120 fps', '不限', '60 fps']) click(`帧率上限：${cap}`)
  expect(RenderOpts.fpsCap).toBe(120)
  click('返回')
  expect(title()).toBe('系统')

  UI.openTitleSettings()
  click('画面特效')
  click('水面动效：开')
  expect([entries()[2], FXOpts.on('water')]).toEqual(['水面动效：关', false])
  for (const [all, state] of [
    ['全部关闭（最流畅）', '关'],
    ['全部开启（最佳画质）', '开'],
  ] as const) {
    click(all)
    expect(entries().filter((text) => text.endsWith(`：${state}`))).toHaveLength(14)
  }
  // Back leads to the menu the settings were opened from, 设置 this time and 系统 above.
  click('返回')
  expect(title()).toBe('设置')
})

test('the day and the night explain themselves', () => {
  // 425 seconds are 7 minutes and 5 seconds; the seconds are padded to two digits.
  vi.spyOn(World, 'nextStage').mockReturnValue({ name: '白天', secs: 425 })
  vi.spyOn(World, 'clockHM').mockReturnValue({ h: 23, m: 10, text: '23:10' })
  vi.spyOn(World, 'skyName').mockReturnValue('深夜')
  vi.spyOn(World, 'skyIcon').mockReturnValue('🌌')
  World.blackActive = false
  UI.openClockInfo()
  expect(texts('.panel-body p')[0]).toBe('现在：🌌 深夜 23:10 · 距白天还有 7 分 05 秒')
  expect(texts('.panel-body p').at(-1)).toMatch(/^🌒 传闻入夜后/)
  Object.assign(World, { blackActive: true, blackSpot: { map: 'difu', x: 1, y: 1, label: '地府·判官殿侧' } })
  UI.openClockInfo()
  expect(texts('.panel-body p').at(-1)).toMatch(/^🌒 黑市商人今晚正在「地府·判官殿侧」出摊/)
  // These are plain fields, not mocks, so they have to be reset by hand.
  Object.assign(World, { blackActive: false, blackSpot: null })
})

test('the welcome waits while the help is read', () => {
  UI.openWelcome()
  click('操作说明')
  expect([title(), texts('.panel-body p').filter((line) => line.startsWith('● '))]).toEqual([
    '操作帮助',
    expect.objectContaining({ length: 10 }),
  ])
  // Closing the help brings the welcome back, so the panel counts as open until the welcome itself
  // is answered.
  UI.closePanel()
  expect([title(), UI.isPanelOpen()]).toEqual(['欢迎来到三界', true])
  click('就此启程')
  expect(UI.isPanelOpen()).toBe(false)
})
