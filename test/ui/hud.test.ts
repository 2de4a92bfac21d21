/*
 * Checks the heads-up display from the outside: a test changes fields of the hero that play
 * returns, calls UI.updateHUD and reads texts, bar widths and classes back from the document. What
 * the display remembers between two updates matters as much as what it shows, so the tests step
 * through falls of health, changes of equipment and changes of power in a set order. The rising
 * power figure runs on timers, which are advanced by hand. Spies are restored at the end of the
 * test that sets them.
 */
import { expect, test, vi } from 'vitest'
import { Art } from '../../src/art'
import { YT } from '../../src/namespace'
import { E } from '../../src/rules'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { piece } from '../rules/characters'
import { buildScreens, play, texts } from './playing'

buildScreens()

const WARNING = '气血告急！回客栈休息或使用药品'
const warnings = () => texts('.toast').filter((text) => text === WARNING).length
const widths = () => [...document.querySelectorAll<HTMLElement>('#hud .fill')].map(({ style }) => style.width)

test('the hero at a glance', () => {
  const p = play({ lv: 12, money: 23456 })
  const { maxHp, maxMp } = E.derived(p)
  // Rounding up keeps the share at 25% or just above it, so the text reads 25%, while the bar's
  // width is only compared to within half a percent.
  Object.assign(p, { hp: maxHp / 2, mp: 0, exp: Math.ceil(E.expNeed(12) / 4) })
  UI.updateHUD()
  // The texts come in document order, not in the order of the selector, hence the level before the
  // name. 23456 is 2.3456万 and is shown with one decimal.
  expect(texts('#hud .hud-name, #hud .hud-lv, #hud .hud-money')).toEqual(['Lv.12', '阿岚', '2.3万'])
  expect(texts('#hud .txt')).toEqual([`气血 ${Math.round(maxHp / 2)}/${maxHp}`, `魔法 0/${maxMp}`, '经验 25%'])
  expect(widths().map(Number.parseFloat)).toEqual([50, 0, expect.closeTo(25, 0)])
  // At level 70 the bar is full although exp is 0, and health below zero is shown as 0.
  Object.assign(p, { lv: 70, exp: 0, hp: -3 })
  UI.updateHUD()
  expect([texts('#hud .hud-lv'), texts('#hud .txt')[2], widths()[2]]).toEqual([['Lv.70 MAX'], '经验 MAX', '100%'])
  expect(texts('#hud .txt')[0]).toMatch(/^气血 0\//)
})

test('low health warns once per fall, and again after a recovery or in another game', () => {
  const p = play()
  const fall = (part: number) => {
    p.hp = part * E.derived(p).maxHp
    UI.updateHUD()
    return [warnings(), document.querySelector('#hud .hp')?.classList.contains('low')]
  }
  const before = warnings()
  // The warning comes at 0.2 and not again at 0.1. At 0.3 the low mark goes, but that is no
  // recovery yet: 0.25 marks the bar again without a new warning. Only 0.36 readies the next one.
  // At 0 there is neither mark nor warning, and the following 0.25 warns for the second time.
  expect([0.4, 0.2, 0.1, 0.3, 0.25, 0.36, 0, 0.25].map(fall)).toEqual(
    [
      [0, false],
      [1, true],
      [1, true],
      [1, false],
      [1, true],
      [1, false],
      [1, false],
      [2, true],
    ].map(([count, isLow]) => [before + Number(count), isLow]),
  )
  // The last game ended while already warned. A new one must not inherit that, so its 1 point of
  // health brings the third warning.
  play({ hp: 1 })
  expect(warnings()).toBe(before + 3)
})

test('the portrait is drawn anew only when the look has changed', () => {
  const p = play()
  // Spied on only after play, so that the first drawing of the portrait isn't counted.
  const avatar = vi.spyOn(Art, 'avatar')
  UI.updateHUD()
  expect(avatar).not.toHaveBeenCalled()
  const armor = piece(p, 'a_0')
  E.equip(p, armor)
  UI.updateHUD()
  UI.updateHUD()
  expect(avatar).toHaveBeenCalledTimes(1)
  avatar.mockRestore()
})

test('a change of power is told in the world only, and never across games', () => {
  const powerChanged = vi.spyOn(UI, 'powerChanged')
  const p = play()
  Game.setState('battle')
  // Power gained in battle stays untold, even by the first update back in the world.
  p.base.str += 50
  UI.updateHUD()
  Game.setState('world')
  UI.updateHUD()
  const another = play({ lv: 20 })
  expect(powerChanged).not.toHaveBeenCalled()
  const before = E.power(another)
  // The only change made and shown within the world of one game, hence the single call with the
  // old and the new power.
  another.base.str += 50
  UI.updateHUD()
  expect(powerChanged.mock.calls).toEqual([[before, E.power(another)]])
  powerChanged.mockRestore()
})

test('the power counts up, and goes on from the figure on display', () => {
  const float = () => [document.getElementById('power-float')?.className, Number(texts('#power-float b')[0])]
  UI.powerChanged(1000, 1100)
  expect(float()).toEqual(['power-float show up', 1000])
  // An even count over 700 ms would stand near 1045 by now; being past 1080 shows that the figure
  // runs fast at first and slows down.
  vi.advanceTimersByTime(316)
  const [, halfway] = float()
  expect(halfway).toBeGreaterThan(1080)
  expect(halfway).toBeLessThan(1095)
  // Interrupts the first count. The new one starts from the figure on display, not from the 1100
  // it is given.
  UI.powerChanged(1100, 1050)
  expect(float()).toEqual(['power-float show down', halfway])
  vi.advanceTimersByTime(700)
  expect(float()).toEqual(['power-float show down', 1050])
  vi.advanceTimersByTime(1400)
  expect(float()[0]).toBe('power-float')
  // With the float hidden there is no figure to go on from, so the count starts at the given 10.
  UI.powerChanged(10, 20)
  expect(float()[1]).toBe(10)
})

test("the portrait opens the hero's panel, which remembers its page", () => {
  const buildHeroCenter = vi.spyOn(UI, 'buildHeroCenter')
  const sfx = vi.spyOn(YT, 'sfx')
  document.querySelector<HTMLElement>('.hud-avatar')?.click()
  expect([UI._heroTab, texts('.panel-title'), sfx.mock.calls]).toEqual(['attr', ['人物状态'], [['click']]])
  sfx.mockRestore()
  UI.openCharacter('helm')
  UI.openHeroCenter()
  // Leaves out the first argument of each call and keeps the slot. The last call shows that the
  // page is remembered while the slot is not.
  expect(buildHeroCenter.mock.calls.map(([, slot]) => [slot])).toEqual([[undefined], ['helm'], [undefined]])
  expect(UI._heroTab).toBe('bag')
  UI.openPets('dex')
  // An unknown page of the pets leaves the one that was open, dex, in place.
  UI.openPets('cats')
  expect([UI._heroTab, UI._petSub]).toEqual(['pet', 'dex'])
  // Plain objects inherit a property of this name, so a careless lookup would take it for a page.
  // It has to fall back to attr.
  UI.openHeroCenter('constructor')
  expect(UI._heroTab).toBe('attr')
  UI.closePanel()
  buildHeroCenter.mockRestore()
})
