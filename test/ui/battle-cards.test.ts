/*
 * Checks the card shown after a battle and the card of a single fighter. Results go to
 * UI.showBattleResult, whose figures count up over time, so the tests move the clock on before
 * they read the rows. The UI object is shared, so an open result is closed after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { BattleResult } from '../../src/battle/result'
import { UI } from '../../src/ui'
import { outcome } from '../battle/outcomes'
import { hero, pet } from '../rules/characters'
import { fight } from './fights'
import { buildScreens, texts } from './playing'

buildScreens()
afterEach(() => UI.closeBattleResult())

const won = outcome('win', {
  exp: 1200,
  nightExp: 50,
  money: 12000,
  items: [{ id: 'jc1', name: '<i>金创药</i>', q: 0, n: 1 }],
  captureNames: ['大海龟', '灰狼'],
  levels: [{ name: '阿岚', lv: 9 }],
  petExp: 300,
  petLevels: [{ name: '泡泡', lv: 4 }],
  loyaltyMsgs: ['泡泡 更亲近你了'],
})

test.each<[string, BattleResult, string[]]>([
  [
    '战斗胜利！',
    won,
    [
      '经验+1200',
      '夜战历练+50',
      '银两+1.2万',
      '<i>金创药</i>',
      '★ 收服大海龟、灰狼',
      '阿岚升到 9 级！',
      '灵宠经验+300',
      '泡泡升到 4 级！',
      '灵宠泡泡 更亲近你了',
    ],
  ],
  ['战斗胜利！', outcome('win'), ['经验+0']],
  ['战斗失败…', outcome('lose', { exp: -120, money: -35000 }), ['经验-120', '银两-35000']],
  ['战斗失败…', outcome('lose', { noPenalty: true }), ['新手保护：本次战败无惩罚']],
  ['战斗失败…', outcome('lose'), []],
])('how a battle went: %s', (title, result, rows) => {
  // Rows without a gain are left out, but a bare win still shows experience +0. A gain of 12000
  // silver is shortened to 1.2万, while a loss of 35000 stays in full.
  UI.showBattleResult(result, () => {})
  vi.advanceTimersByTime(1000)
  expect([texts('.br-title'), texts('.br-row')]).toEqual([[title], rows])
})

test('the experience counts up, whatever is tapped, and the battle ends once', () => {
  const end = vi.fn()
  UI.showBattleResult(won, end)
  // Confirming sets _battleResult to null, so finish is kept beforehand; calling it again must not
  // end the battle twice.
  const finish = UI._battleResult?.finish
  const experience = () => Number(texts('.br-row b')[0])
  document.getElementById('battle-result')?.click()
  // The tap skips nothing: after 340 ms the count is between 900 and 1200, and after 740 ms it
  // stands at 1200, with the end still waiting for the button.
  vi.advanceTimersByTime(340)
  expect(experience()).toBeGreaterThan(900)
  expect(experience()).toBeLessThan(1200)
  vi.advanceTimersByTime(400)
  expect([experience(), end.mock.calls.length]).toEqual([1200, 0])
  document.querySelector<HTMLElement>('.br-confirm')?.click()
  finish?.()
  expect([end.mock.calls.length, UI._battleResult, texts('.br-card')]).toEqual([1, null, []])
})

test('a card tells all about a fighter', () => {
  const battle = fight(hero({ pets: [pet()], team: ['p1'] }))
  const [me, ally] = battle.allies
  const [foe] = battle.enemies
  const card = (unit = me) => {
    UI.showUnitCard(unit)
    return [
      texts('.uc-name, .uc-side').join(),
      texts('.uc-stats > *')[0],
      texts('.uc-skills')[0],
      texts('.uc-stats > *').length,
    ]
  }
  // An hp of 0.2 must read as 1, not 0, and an empty skill list as a dash.
  Object.assign(foe ?? {}, { hp: 0.2, maxHp: 50, maxMp: 0, skills: [] })
  expect(card(foe)).toEqual(['野猪  Lv9,敌方', '气血1 / 50', '技能：—', 5])
  expect(card(ally)[0]).toBe(`${ally?.name}  Lv1,我方`)
  expect(card()).toEqual(['阿岚,我方', `气血${me?.hp} / ${me?.maxHp}`, '技能：蓄锐重斩', 6])
  document.querySelector<HTMLElement>('.uc-card')?.click()
  expect(texts('.unit-card-ov')).toEqual([])
})
