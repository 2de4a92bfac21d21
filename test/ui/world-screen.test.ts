/*
 * Drives the controls that lie over the world: dock, path chip, More menu, festival sign, joystick
 * and clock. Tests set World or mock it, call frame or an update of UI, and then look at what is
 * visible and where it stands. The page is built once and kept between tests, so a menu left open
 * or a date left set would reach the next one.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { Fest } from '../../src/activities'
import { canvas, context } from '../../src/core'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { RedDot } from '../../src/ui/world/red-dots'
import { World } from '../../src/world'
import type { InteractItem } from '../../src/world/reach'
import { standIn, touch } from '../harness'
import { enterWorld, press } from './world'

beforeEach(enterWorld)

const get = (id: string) => document.getElementById(id) ?? document.createElement('i')
const more = () => document.querySelector('.qbtn-more')
const isShown = (id: string) => get(id).checkVisibility()
/** The texts of the buttons that can be seen. */
const buttons = (id: string) =>
  [...get(id).querySelectorAll('button')]
    .filter((button) => button.checkVisibility())
    .map((button) => button.textContent)

function frame(seconds = 0.02): void {
  World.time += seconds
  UI.updateWorldUI()
}

test('a finger that rests on a dock button still presses it, however many frames pass', () => {
  // Builds new objects at each call, so the dock has to compare what the entries say; comparing
  // identity would replace the buttons in every frame and lose the touch.
  const near = (): InteractItem[] => [
    { kind: 'npc', id: 'yufu', label: '与 渔夫老周 交谈', npc: standIn() },
    { kind: 'portal', label: '前往·碧波湾', portal: standIn() },
  ]
  const list = vi.spyOn(World, 'interactList').mockImplementation(near)
  const act = vi.spyOn(World, 'doInteract').mockReturnValue(true)
  Object.assign(World, { px: 500, py: 700, camX: 230.4, camY: 220 })
  frame()
  expect(buttons('act-dock')).toEqual(['与 渔夫老周 交谈', '前往·碧波湾'])
  // On screen the hero stands at 500 − 230.4 = 269.6, rounded to 270, and 700 − 220 = 480; the
  // dock's top is 96 above that.
  expect([get('act-dock').style.left, get('act-dock').style.top]).toEqual(['270px', '384px'])

  const portal = get('act-dock').lastElementChild ?? get('none')
  touch(portal, 'touchstart', { x: 0, y: 0 })
  for (let i = 0; i < 20; i++) frame()
  expect(portal.isConnected).toBe(true)
  touch(portal, 'touchend', { x: 0, y: 0 })
  expect(act.mock.calls).toEqual([[expect.objectContaining({ kind: 'portal' })]])

  UI.openPanel('渔夫老周', () => {}, 'dlg-sheet')
  frame()
  expect(isShown('act-dock'), 'who is being talked to offers no second talk').toBe(false)
  UI.closePanel()
  frame()
  expect(isShown('act-dock')).toBe(true)

  list.mockReturnValue([])
  frame()
  expect(isShown('act-dock')).toBe(false)
})

test('everything but the dock is refreshed ten times a second', () => {
  const tracker = vi.spyOn(UI, 'updateQuestTracker')
  const redDots = vi.spyOn(RedDot, 'update')
  // A whole second gets past any interval still running from an earlier test. It counts as one
  // refresh itself, so with the second that follows ten or eleven are right.
  frame(1)
  for (let i = 0; i < 100; i++) frame(0.01)
  expect(tracker.mock.calls.length).toBeGreaterThanOrEqual(10)
  expect(tracker.mock.calls.length).toBeLessThanOrEqual(11)
  expect(redDots.mock.calls.length).toBeLessThanOrEqual(5)
})

test('the path chip stops a walk, and a treasure hunt as a whole', () => {
  const toast = vi.spyOn(UI, 'toast')
  const cancel = vi.spyOn(World, 'cancelTreasureHunt').mockImplementation(() => {
    if (Game.player) Game.player.treasureHunt = null
    Object.assign(World, { target: null, travelMap: null })
  })
  const stop = () => {
    UI.updatePathChip()
    const before = isShown('path-chip')
    // press throws at what cannot be seen, so a hidden chip is clicked directly, to show that it
    // then does nothing.
    if (before) press(get('path-chip'))
    else get('path-chip').click()
    return [before, isShown('path-chip')]
  }
  expect(stop()).toEqual([false, false])
  expect(toast).not.toHaveBeenCalled()

  Object.assign(World, { target: { x: 1, y: 1 }, travelMap: 'changan' })
  expect(stop()).toEqual([true, false])
  expect([World.target, World.travelMap, toast.mock.calls]).toEqual([null, null, [['已停止寻路']]])

  // With no target and no travelMap left, the hunt alone keeps the chip up. The toast count stays
  // at 1, so here the chip adds no message of its own.
  if (Game.player) Game.player.treasureHunt = { map: 'donghai', x: 1, y: 1, name: '' }
  expect(stop()).toEqual([true, false])
  expect([cancel, toast].map((call) => call.mock.calls.length)).toEqual([1, 1])

  Object.assign(World, { target: { x: 1, y: 1 }, autoQuest: {} })
  UI.updatePathChip()
  expect(isShown('path-chip'), 'the autopilot has its own sign').toBe(false)
})

test('the More menu shows what there is, and closes when something is opened', () => {
  const bag = vi.spyOn(UI, 'openBag')
  const redeem = vi.spyOn(UI, 'openRedeem').mockReturnValue()
  press(more())
  expect(buttons('more-menu')).toEqual(['系统', '成就', '七日签到', '兑换码'])
  press(document.querySelector('.quickbar > button'))
  expect([isShown('more-menu'), bag.mock.calls.length]).toEqual([false, 1])

  press(more())
  press([...get('more-menu').children].find((entry) => entry.textContent === '兑换码') ?? null)
  expect(redeem).toHaveBeenCalledOnce()
  expect(isShown('more-menu')).toBe(false)
})

test('an open festival takes the place of the tracker, and names its entries', () => {
  const top = () => getComputedStyle(get('quest-tracker')).top
  Fest._today = '09-25'
  // Longer than the tenth of a second between refreshes, so the new date is surely taken up.
  frame(0.2)
  expect([top(), get('fest-float').textContent]).toEqual(['172px', '月满幽谭'])
  press(more())
  expect(buttons('more-menu').at(-1)).toBe('月满幽谭')
  Fest._today = '09-26'
  frame(0.2)
  expect([top(), isShown('fest-float'), buttons('more-menu').includes('节日')]).toEqual(['126px', false, false])
  // Closes the menu again, and the date is then reset by hand, as restoreAllMocks does not touch a
  // plain field.
  press(more())
  Fest._today = null
})

test('the joystick stays inside the screen, and takes no touches', () => {
  const at = (x: number, y: number) => {
    UI.showStick(x, y)
    return [get('stick').style.left, get('stick').style.top]
  }
  // The corner lies 66 left of and above the finger: 300 gives 234 and 500 gives 434. For 20 and
  // 950 that would be −46 and 884, which are held at 4 and 824.
  expect([at(300, 500), at(20, 950)]).toEqual([
    ['234px', '434px'],
    ['4px', '824px'],
  ])
  expect(getComputedStyle(get('stick')).pointerEvents).toBe('none')
  UI.hideStick()
  expect(isShown('stick')).toBe(false)
})

test('the clock counts down to the next stage, and its moon is a crescent', () => {
  vi.spyOn(World, 'skyName').mockReturnValue('深夜')
  const next = vi.spyOn(World, 'nextStage')
  const read = (secs: number) => {
    next.mockReturnValue({ name: '白天', secs })
    UI.updateDayNight()
    return get('daynight-clock').textContent
  }
  expect([read(425), read(65), read(0)]).toEqual(['深夜07:05', '深夜01:05', '深夜00:00'])

  const ctx = context(canvas(260, 260))
  UI.drawSkyIcon(ctx, 260, '夜晚')
  // Samples the middle row; the fourth byte of a pixel is its alpha, 255 where the moon is painted
  // and 0 where it is cut out.
  const alpha = (x: number) => ctx.getImageData(x, 130, 1, 1).data[3]
  expect([alpha(75), alpha(150), alpha(215)], 'lit on the left, cut out, and nothing beyond').toEqual([255, 0, 0])
})
