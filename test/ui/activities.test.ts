/*
 * Plays the panels for achievements, daily check-in and gift codes as a user would, by clicking
 * and typing, and compares what is shown with what the player then owns. The screens are built
 * once and shared by the tests. Each test puts in its own player through play, and the panel and
 * the spies are cleared away afterwards.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { emit } from '../../src/core'
import { DATA } from '../../src/data'
import { E } from '../../src/rules'
import { giftDigest } from '../../src/rules/gift-digest'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { h } from '../../src/ui/parts/elements'
import { RedDot } from '../../src/ui/world/red-dots'
import { outcome } from '../battle/outcomes'
import { wholeStory } from '../rules/characters'
import { buildScreens, click, play, texts } from './playing'

document.body.append(h('div', { id: 'ui' }))
buildScreens()
afterEach(() => {
  UI.closePanel()
  vi.restoreAllMocks()
})

const title = () => (UI.isPanelOpen() ? texts('#modal .panel-title')[0] : undefined)
/**
 * The count must be at least 1, since slice(-0) would return the whole list.
 */
const ready = (count: number) =>
  Object.fromEntries(DATA.ACHIEVEMENTS.slice(-count).map(({ id }) => [id, 'ready' as const]))

test('whoever claims one achievement after another stays where he was', () => {
  const player = play({ ach: ready(7) })
  UI.openAchievements()
  expect([title(), texts('#modal .txt')]).toEqual(['成就图鉴（7/35）', ['已达成 7 / 35 · 7 项奖励待领取']])
  // Looked up on every call, so that a grid rebuilt by the claim is measured and not the one it
  // replaced.
  const list = () => document.querySelector('.ach-grid') ?? document.body
  // Far past the end: the browser cuts it down to the lowest position, which is read back on the
  // next line.
  list().scrollTop = 1e6
  const { scrollTop, scrollHeight } = list()
  click('领取')
  expect(player.ach[DATA.ACHIEVEMENTS.at(-1)?.id ?? '']).toBe('claimed')
  expect(scrollTop).toBeGreaterThan(500)
  expect([list().scrollTop, list().scrollHeight], 'the last row has lost its button').toEqual([scrollTop, scrollHeight])
  UI.closePanel()
  UI.openAchievements()
  // The position is kept only while the panel stays open.
  expect(list().scrollTop).toBe(0)
})

test('the silver of a floor counts for the achievement that looks at it', () => {
  const player = play({ quests: wholeStory(), money: 99900 })
  // The silver must be in the purse before the achievements are looked at, or rich would not be
  // ready yet.
  emit('battle:end', outcome('win', { towerFloor: 1 }))
  expect(player.ach.rich).toBe('ready')
})

test('seven days are missed, taken, open today, or still to come', () => {
  // On day 3 with only day 1 claimed, day 2 is missed and days 4 to 7 are locked.
  const player = play({ login: { day: 3, date: '', claimed: { 1: true }, streak: 3, cycle: 2 } })
  UI.openCheckin()
  const badges = () => texts('.day > .note')
  expect([title(), badges()]).toEqual([
    '每日签到 · 第 2 轮 第 3 天',
    ['✓ 已领取', '已错过', '今日可领', ...Array(4).fill('未解锁')],
  ])
  click('领取')
  expect([player.money, badges()[2], texts('.day button')]).toEqual([1000 + 7500, '✓ 已领取', []])
})

test('a gift code is typed in any case, and Enter may only end a word', () => {
  // E is shared, so its own values are kept here and put back at the end.
  const { REDEEM_SALT, REDEEM_CODES } = E
  Object.assign(E, {
    REDEEM_SALT: 'salt',
    REDEEM_CODES: { [giftDigest('saltGIFT2026')]: { label: '礼', money: 99000 } },
  })
  const player = play()
  const toast = vi.spyOn(UI, 'toast')
  const heard = vi.fn()
  // The field must keep its keys to itself: no keydown may bubble up to the window.
  window.addEventListener('keydown', heard)
  const enter = (code: string, how: KeyboardEventInit = {}) => {
    UI.openRedeem()
    const field = document.querySelector<HTMLInputElement>('.redeem-panel input') ?? document.createElement('input')
    field.value = code
    field.dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', bubbles: true, ...how }))
    // Emptying the recorded calls lets each entry report only its own toasts.
    return [title(), ...toast.mock.calls.splice(0).map(([text]) => text)]
  }
  // While an input method is composing, Enter confirms a word. Browsers tell this by isComposing
  // or by key code 229, and neither may submit the code.
  expect(enter('gift2026', { isComposing: true })).toEqual(['兑换码'])
  expect(enter('gift2026', { keyCode: 229 })).toEqual(['兑换码'])
  expect(enter('gift')).toEqual(['兑换码', '兑换码无效'])
  // The digest was made from capitals, so the input is trimmed and capitalised before it is
  // compared.
  expect(enter(' gift2026')).toEqual(['兑换成功', '兑换成功：礼', '★ 成就达成（可领取）：富甲一方'])
  expect(texts('.gift > .spoken')).toEqual(['银两 9.9万'])
  expect(enter('GIFT2026')).toEqual(['兑换码', '该兑换码已使用过'])
  // 1000 + 99000, paid once although the code was entered again.
  expect([player.money, heard.mock.calls]).toEqual([100000, []])
  window.removeEventListener('keydown', heard)
  Object.assign(E, { REDEEM_SALT, REDEEM_CODES })
})

test('red dots lead to what waits, and go out when it is done', () => {
  const player = play({ points: 3, ach: ready(1) })
  const lit = () => {
    return [...document.querySelectorAll('.red-dot.on')].map((dot) => dot.parentElement?.textContent)
  }
  // The update has to run before the dots are read. It returns whether anything changed.
  const look = () => [RedDot.update(), lit()]
  expect(look()).toEqual([true, ['Lv.1', '成就', '更多']])
  expect(look()[0], 'without news').toBe(false)
  player.points = 0
  E.dailyLogin(player)
  expect(look()).toEqual([true, ['成就', '七日签到', '更多']])
  player.ach = {}
  expect(look()).toEqual([true, ['七日签到', '更多']])
  E.claimCheckin(player)
  expect(look()).toEqual([true, []])

  RedDot.SOURCES.push({
    key: 'broken',
    parent: 'more',
    poll: () => {
      throw new Error('expected')
    },
    el: () => null,
  })
  // A source that throws counts as unlit and does not stop the update.
  expect(look()).toEqual([true, []])
  player.points = 1
  // Without a player the unspent point lights nothing.
  Game.player = null
  expect(look()).toEqual([false, []])
  // The list of sources is shared, so the broken one is taken out again.
  RedDot.SOURCES.pop()
})
