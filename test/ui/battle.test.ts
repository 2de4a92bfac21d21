/*
 * Plays the battle screen through its controls: commands, target choice, sheets, quick skills,
 * speed and log. A test starts a fight, changes the battle or the player directly, refreshes the
 * screen and then looks at the buttons, the toasts and the orders. The orders come from ordersTo,
 * which records what is submitted without carrying it out, so the phase changes just when a test
 * sets it. Game and UI are shared by the tests, so settings such as the speed have to be put back.
 */
import { expect, test, vi } from 'vitest'
import { FXOpts } from '../../src/core'
import { E } from '../../src/rules'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { touch } from '../harness'
import { hero, pet } from '../rules/characters'
import { fight, ordersTo } from './fights'
import { buildScreens, rows, texts } from './playing'

document.body.innerHTML = '<div id="ui"></div>'
buildScreens()

/**
 * A selector that finds nothing gives a detached element: a click on it does nothing, and
 * isWithinReach says false.
 */
const find = (selector: string) => document.querySelector<HTMLElement>(selector) ?? document.createElement('i')
const click = (selector: string) => find(selector).click()
/**
 * The newest toast. An older one may still be on the screen, so this alone does not prove that the
 * last click caused it.
 */
const told = () => texts('.toast').at(-1)
const grey = () => [...document.querySelectorAll<HTMLElement>('.dis')].map(({ dataset }) => dataset.why)

/** Whether a finger finds the middle of a control. */
function isWithinReach(selector: string): boolean {
  const { x, y, width, height } = find(selector).getBoundingClientRect()
  return find(selector).contains(document.elementFromPoint(x + width / 2, y + height / 2))
}

test('what can be commanded now, and why the rest can not', () => {
  const player = hero({ lv: 1, pets: [pet()], team: ['p1'] })
  const battle = fight(player)
  const orders = ordersTo(battle)
  // The one pet is already fighting, so there is nobody left to summon.
  expect([texts('.k-capture'), grey()]).toEqual([['捕捉'], ['无道具', '无灵宠']])
  click('.k-summon')
  expect(told()).toBe('无灵宠')

  battle.playerUnit.mp = 0
  E.bagAdd(player, 'p_rope', 3)
  player.pets.push(pet({ uid: 'p2', name: '泡泡', hp: 5 }), pet({ uid: 'p3', hp: 0 }))
  UI.updateBattleUI()
  expect([texts('.k-capture'), grey()]).toEqual([['捕捉 ×3'], ['缺魔法', undefined]])
  // Four clicks give three orders, because without magic the skill button orders nothing. With a
  // single kind of capture item no sheet opens; the order goes out at once.
  for (const key of ['attack', 'skill', 'defend', 'capture']) click(`.k-${key}`)
  expect(orders).toEqual([{ type: 'attack' }, { type: 'defend' }, { type: 'capture', itemId: 'p_rope' }])

  // A copy of the hero's unit, marked as pet p4, fills the second place beside p1. Once it is
  // popped again, summoning opens the list.
  battle.allies.push({ ...battle.playerUnit, isPlayer: undefined, petUid: 'p4', slot: 2 })
  click('.k-summon')
  expect([told(), rows()], 'two fight already').toEqual(['无空位', []])
  battle.allies.pop()
  click('.k-summon')
  // Of three pets one is on offer: p1 is fighting and p3 has 0 hp.
  expect(rows().map(({ name }) => name)).toEqual(['泡泡 Lv1'])
  battle.phase = 'resolve'
  UI.updateBattleUI()
  expect([isWithinReach('#sub-panel'), isWithinReach('.k-attack'), grey()]).toEqual([false, false, [undefined]])
  click('.k-attack')
  expect(orders).toHaveLength(3)
})

test('nobody throws in vain, or calls back who stands', () => {
  // Starts a new fight for each case and returns the reason on the capture button. An empty reason
  // means that a throw is possible; a sixth pet leaves no room for another.
  const why = (species: string, count: number) => {
    const pets = Array.from({ length: count }, (_, i) => pet({ uid: `p${i}` }))
    fight(hero({ pets, bag: [{ id: 'p_rope', n: 1 }] }), [species])
    click('.k-capture')
    return find('.k-capture').dataset.why
  }
  expect([why('yezhu', 5), why('guiwang', 5), why('yezhu', 6)]).toEqual(['', '无可捕', '无空栏'])

  const battle = fight(hero({ lv: 25, pets: [pet()], team: ['p1'] }, 'putuo'))
  battle.playerUnit.mp = 99
  const orders = ordersTo(battle)
  // Tries both ways to the same skill, the quick button and the last row of the skill sheet. That
  // is why one call gives two orders once the pet has fallen, and none before.
  const revive = () => {
    UI.updateBattleUI()
    click('[data-skill-id=ylgl]')
    click('.k-skill')
    rows().at(-1)?.tap()
    return [told(), orders.length]
  }
  expect(revive()).toEqual(['无人倒下', 0])
  Object.assign(battle.allies[1] ?? {}, { alive: false })
  expect(revive()[1]).toBe(2)
})

test("a blow shows in the hero's bar at once, not with the end of the round", () => {
  const player = hero()
  const battle = fight(player)
  // The blow lowers the hp of the battle unit, not of the player's record, so the bar has to read
  // 7 from the unit while the round is still running.
  battle.phase = 'resolve'
  battle.playerUnit.hp = 7
  UI.updateHUD()
  expect(texts('#hud .txt')[0]).toMatch(/^气血 7\//)
})

test('who flees is asked first; from a guardian nobody flees', () => {
  const battle = fight(hero(), ['yezhu'], true)
  const orders = ordersTo(battle)
  click('.k-flee')
  expect([told(), texts('.confirm-text')]).toEqual(['BOSS 战无法逃跑！', []])
  Object.assign(battle, { isBoss: false })
  // The round may begin between question and answer. Confirmed in the phase resolve, the flight is
  // dropped; confirmed in command, it is ordered. Two passes therefore leave one order.
  for (const phase of ['resolve', 'command'] as const) {
    battle.phase = 'command'
    click('.k-flee')
    battle.phase = phase
    click('.confirm-btns .danger')
  }
  expect(orders).toEqual([{ type: 'flee' }])
})

test('a sheet offers what can be used, and keeps taps from the battlefield', () => {
  const player = hero({ lv: 1 })
  for (const id of ['rongjing', 'baozi', 'p_moonnet', 'p_rope', 'p_fuse']) E.bagAdd(player, id, 2)
  const battle = fight(player)
  const orders = ordersTo(battle)
  const isHeroWithinReach = [isWithinReach('.hud-lv')]
  click('.k-item')
  expect([...isHeroWithinReach, isWithinReach('.hud-lv')]).toEqual([true, false])
  // Five kinds lie in the bag, but the sheet leaves out what can't be used here, such as the three
  // capture items.
  expect(rows().map(({ name }) => name)).toEqual(['包子 ×2'])
  // This point lies on the backdrop. Its touchend is answered, so the browser sends no click after
  // it that could land on the battlefield once the sheet is gone.
  const beside = document.elementFromPoint(270, 300) ?? document.body
  touch(beside, 'touchstart', { x: 270, y: 300 })
  const end = touch(beside, 'touchend', { x: 270, y: 300 })
  expect([beside.id, end.defaultPrevented, isWithinReach('.sub-item')]).toEqual(['sub-backdrop', true, false])

  click('.k-capture')
  expect(rows().map(({ text }) => text)).toEqual([
    '成功率 ×1（消耗 1 件）',
    '成功率 ×1.2 · 夜晚/深夜 ×1.8（消耗 1 件）',
    '成功率 ×1.6 · 稀有妖更易收（消耗 1 件）',
  ])
  // The second row is p_moonnet although it was put into the bag first: the rows rise by their
  // basic rate, 1, 1.2 and 1.6.
  rows()[1]?.tap()
  // Exactly the price of the skill, which must still be enough.
  battle.playerUnit.mp = 18
  click('.k-skill')
  expect(rows().map(({ end }) => end)).toEqual(['18 MP'])
  rows()[0]?.tap()
  expect(orders).toEqual([
    { type: 'capture', itemId: 'p_moonnet' },
    { type: 'skill', skillId: 'hfrz' },
  ])
})

test('a quick skill stays under the finger: a tap casts it, a long press explains it', () => {
  const battle = fight(hero({ lv: 1 }))
  const orders = ordersTo(battle)
  const skill = find('.battle-quick-skill')
  const finger = { x: 0, y: 0 }
  const explain = vi.spyOn(UI, 'openSkillDetail').mockReturnValue()
  // Presses for the given time, with `over` happening halfway. Both splice calls empty their
  // lists, so each result counts its own press alone. The last value tells whether the browser
  // would add a click, which could cast a second time.
  const hold = (ms: number, over: () => void = () => {}) => {
    touch(skill, 'touchstart', finger)
    vi.advanceTimersByTime(ms / 2)
    over()
    vi.advanceTimersByTime(ms / 2)
    const isTap = !touch(skill, 'touchend', finger).defaultPrevented
    vi.advanceTimersByTime(1)
    return [orders.splice(0).length, explain.mock.calls.splice(0).length, isTap]
  }
  Game.frameTs = 0
  // The limit lies between 400 and 600 ms: the shorter press casts, the longer one explains. A
  // finger that moves meanwhile does neither.
  expect(hold(400)).toEqual([1, 0, false])
  expect(hold(600)).toEqual([0, 1, false])
  expect(hold(600, () => touch(skill, 'touchmove', finger))).toEqual([0, 0, false])
  expect(hold(400)).toEqual([1, 0, false])
  // While frames fail to come, nobody knows how long a press took.
  Game.frameTs = performance.now() - 400
  expect(hold(600)).toEqual([1, 0, false])

  // The magic runs out while the finger is down. The refresh must keep the same button element, or
  // the touchend would reach one that is no longer on the page.
  const spend = () => {
    battle.playerUnit.mp = 0
    UI.updateBattleUI()
  }
  expect([hold(400, spend), skill.isConnected, told()]).toEqual([[0, 0, false], true, '魔法不足'])
  explain.mockRestore()
})

test('while a target is chosen there is only the way back', () => {
  const battle = fight(hero())
  const choose = (targeting: typeof battle.targeting) => {
    battle.targeting = targeting
    UI.updateBattleUI()
    return ['.k-attack', '#battle-auto', '#battle-cancel', '#target-tip'].map(isWithinReach)
  }
  expect(choose(null)).toEqual([true, true, false, false])
  expect(choose({ cmd: { type: 'attack' }, side: 'enemy' })).toEqual([false, false, true, true])
  expect(texts('#target-tip')).toEqual(['请选择目标'])
  // A scripted click arrives even where a finger can't reach, so the button itself has to refuse
  // while a target is being chosen.
  click('#battle-auto')
  expect(UI.autoFight).toBe(false)
  click('#battle-cancel')
  expect([battle.targeting, isWithinReach('.k-attack')]).toEqual([null, true])
})

test('speed and effects outlast the battle', () => {
  const battle = fight(hero())
  // Five clicks go once round the cycle and one step on: from 1 to 1.5, 2, 3, 1 and 1.5. The last
  // value is what the next battle must start with.
  const speeds = [1, 2, 3, 4, 5].map(() => {
    click('#battle-speed')
    return [texts('#battle-speed')[0], battle.speed]
  })
  expect(speeds.map(([label]) => label)).toEqual(['速率 1.5x', '速率 2x', '速率 3x', '速率 1x', '速率 1.5x'])
  expect(speeds.map(([, speed]) => speed)).toEqual([1.5, 2, 3, 1, 1.5])
  click('#battle-fx')
  expect([texts('#battle-fx'), FXOpts.on('skillFx')]).toEqual([['特效 关'], false])
  Game.setState('world')
  expect(isWithinReach('#battle-speed')).toBe(false)
  FXOpts.set('skillFx', true)
  fight(hero())
  expect([texts('#battle-fx'), texts('#battle-speed'), Game.battle?.speed]).toEqual([['特效 开'], ['速率 1.5x'], 1.5])
  // Back to the starting value, because UI outlives this test.
  UI.battleSpeed = 1
})

test('the story of the fight goes on in the open log', () => {
  const battle = fight(hero())
  for (let i = 1; i <= 40; i++) battle.pushLog(`第 ${i} 句`)
  expect(texts('.battle-log-row')).toHaveLength(10)
  click('#battle-log-box')
  battle.pushLog('<i>完</i>')
  // The newest line comes first in both places. The open log takes it in without being opened
  // again and stays at 40 rows although 41 lines were pushed.
  expect([texts('.battle-log-row')[0], texts('.battle-log-detail-row')[0]]).toEqual(['<i>完</i>', '<i>完</i>'])
  expect(texts('.battle-log-detail-row')).toHaveLength(40)
  UI.closePanel()
  fight(hero())
  expect(texts('.battle-log-row')).not.toContain('<i>完</i>')
})
