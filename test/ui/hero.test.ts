/*
 * Checks the hero's own panels: equipment, bag, status, renaming and skills. Tests open a panel on
 * a prepared record, tap things by their text and compare the record with the sounds, toasts and
 * cards that follow. Several change the bag behind an open card, because a card has to act on the
 * thing it shows and not on whatever has taken its place. The chosen bag tab outlasts a closed
 * panel, so it is removed after each test.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { DATA } from '../../src/data'
import { Maps } from '../../src/map'
import { E } from '../../src/rules'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { h } from '../../src/ui/parts/elements'
import { World } from '../../src/world'
import type { GameWindow } from '../harness'
import { pet, piece } from '../rules/characters'
import { buildScreens, play, tabs, texts, told } from './playing'
import { thumb } from './thumb'

// Where the screens stand in the game, and let taps through to what lies below them.
document.body.append(h('div', { id: 'ui' }))
buildScreens()
const { tap, find } = thumb(window as unknown as GameWindow)

afterEach(() => {
  UI.closePanel()
  delete UI._bagTab
  vi.restoreAllMocks()
})

/** Presses a button of the open card. */
const press = (text: string) => told(() => tap(text, '.char-pop.on'))
/**
 * The title of the open card, of goods or of an empty slot; an empty list means that no card is
 * open.
 */
const card = () => texts('.char-pop.on .goods-head .goods-name, .char-pop.on .heading')
/**
 * The cast to a pair lets tests take the first or second cell directly; it does not guarantee that
 * so many were found.
 */
const cells = (name: string) =>
  [...document.querySelectorAll('.bag-grid .cell')].filter((one) => one.textContent.includes(name)) as [
    Element,
    Element,
  ]

test('an action keeps the panel open and silent, under one layer that shows the same slot again', () => {
  // Enough silver for one enhancement but not for the second, which has to be refused.
  const p = play({ lv: 20, money: 2000, bag: [] })
  p.equip.weapon = null
  piece(p, 'w_blade_1')
  E.bagAdd(p, 'rongjing')
  UI.openEquip('weapon')
  expect(card()).toEqual(['武器（空）'])
  expect(press('装备')).toEqual(['equip', '已装备 玄铁刀'])
  expect(press('强化 +1')).toEqual(['craft', '玄铁刀 强化至 +1'])
  expect([card(), texts('.enh-level'), texts('.char-pop').length]).toEqual([['玄铁刀'], ['强化 +1'], 1])
  expect(press('强化 +1')).toEqual(['error', '银两不足'])
  tap('✕', '.char-pop')
  // This button lies on the slot itself. Its tap must not count as one on the slot too, or a card
  // would open again.
  expect(told(() => tap('✕', '.at-weapon'))).toEqual(['equip', '已卸下 玄铁刀'])
  expect([card(), UI.isPanelOpen()], 'the slot itself was not pressed').toEqual([[], true])
})

test('the last enhancement leaves the button that takes the piece off where it was', () => {
  const p = play({ lv: 20, money: 1e5, bag: [] })
  // One step below +10, the last enhancement.
  piece(p, 'h_0', { enh: 9 })
  E.equipAt(p, 0)
  E.bagAdd(p, 'rongjing', 99)
  UI.openEquip('helm')
  // Turned into plain numbers so that the places before and after can be compared by value.
  const place = () => find('卸下', '.char-pop').getBoundingClientRect().toJSON()
  const before = place()
  expect([press('强化 +1')[1], place()]).toEqual(['布帽 强化至 +10', before])
})

test('a card acts on the very thing that was pressed, and on nothing once that is gone', () => {
  const p = play({ lv: 20, money: 0, bag: [{ id: 'p_tmap', n: 1, spot: E.rollTreasureSpot() }] })
  const weak = piece(p, 'h_0')
  const strong = piece(p, 'h_0', { enh: 5 })
  p.equip.helm = null
  UI.openBag()
  tap('装备', '.tabs')
  // Two caps share a name; this is the stronger one, at index 2 of the bag. Once the map before
  // them is gone it lies at index 1, so a card that remembered the position would miss it.
  tap(cells('布帽')[1])
  // A dig ends, and uses the map up.
  p.bag.shift()
  press('装备')
  expect([p.equip.helm, p.bag]).toMatchObject([{ uid: strong.uid }, [weak]])

  expect(tabs(), 'the choice lasts').toEqual(['全部', '消耗', '[装备]', '素材', '任务'])
  tap(cells('布帽')[0])
  // The cap on the card is no longer in the bag, so both using and selling it must fail.
  p.bag = [{ id: 'jc1', n: 2 }]
  expect([press('装备')[0], press(`出售 ${E.sellPriceOf(weak)}`)[0]]).toEqual(['error', 'error'])
  UI._bagTab = 'all'
  UI.openBag()
  tap(cells('金创药')[0])
  // A new stack with the same id and number is still not the one that was pressed: the card goes
  // by the object itself, and the silver stays at 0.
  p.bag = [{ id: 'jc1', n: 2 }]
  const { sell = 0 } = DATA.item('jc1') ?? {}
  expect([press('使用')[0], press(`全部出售 ${2 * sell}`)[0], p.money]).toEqual(['error', 'error', 0])
})

test('what an old game kept as a name is a piece like any other once it lies in the bag', () => {
  const p = play({ lv: 20, bag: [], enh: { armor: 4 } })
  // Here the slot holds a bare id, and its enhancement is kept apart in `enh`. Taking the armor
  // off has to join both into one piece with a uid of its own, or the +4 would be lost and the
  // piece could not be sold.
  p.equip.armor = 'a_1'
  UI.openEquip('armor')
  press('卸下')
  expect(p.bag).toMatchObject([{ id: 'a_1', enh: 4, uid: `e${p.eqSeq}`, aff: [], sock: 0 }])
  tap(cells('皮甲')[0])
  expect(press(`出售 ${E.sellPriceOf(p.bag[0])}`)[0]).toBe('coin')
})

test('in a fight nobody drinks from the bag, but pets may learn', () => {
  const p = play({
    lv: 20,
    hp: 1,
    bag: [
      { id: 'jc1', n: 1 },
      { id: 'xldan', n: 1 },
    ],
    pets: [pet()],
    team: ['p1'],
  })
  Game.state = 'battle'
  UI.openBag()
  tap(cells('金创药')[0])
  // The refused potion is neither drunk nor used up: the hp stays at 1 and both things remain in
  // the bag.
  expect([press('使用')[0], p.hp, p.bag.length]).toEqual(['error', 1, 2])
  tap('✕', '.char-pop')
  tap(cells('修炼丹')[0])
  expect(press('使用')).toEqual(['petup', 'back', '出战灵宠获得经验'])
  expect([p.pets[0]?.lv, p.bag.length]).toEqual([3, 1])
})

test('a treasure map leads to its place and stays in the bag until the hero has dug', () => {
  World.game = Game
  const spot = { map: 'donghai', x: 5, y: 6, name: '沉船' } as const
  const p = play({ bag: [{ id: 'p_tmap', n: 1, spot }] })
  const unfold = () => {
    UI.openBag()
    tap(cells('藏宝图')[0])
    return press('展开')
  }
  expect(unfold()).toContain(`藏宝图浮现：${Maps.def('donghai')?.name} · 沉船`)
  expect([p.treasureHunt, p.bag.length, UI.isPanelOpen()]).toEqual([spot, 1, false])
  // The first map still leads the hero, so unfolding again is refused rather than starting the
  // hunt anew.
  expect(unfold()).toEqual(['error', '已有一张藏宝图生效中——先挖完它，或移动终止寻路'])
})

test('every way out of the renaming leads back to the hero, and only a new name costs anything', () => {
  // Pays for one new name at 1000; the 500 left are too little for the second.
  const p = play({ money: 1500 })
  const field = () => document.querySelector('#modal input') as HTMLInputElement
  // Opens the renaming from the status panel, types a name and ends it with `act`. The title in
  // the result tells whether the hero is back at his status or still at the field.
  const named = (name: string, act: () => void) => {
    UI.openStatus()
    tap('✎ 改名')
    field().value = name
    const heard = told(act)[0]
    return [heard, texts('.panel-title')[0], p.name, p.money]
  }
  const yes = () => tap('确 定（1000 银两）')
  expect(named('夏', () => tap('取 消'))).toEqual(['back', '人物状态', '阿岚', 1500])
  expect(named('夏', () => tap('×', '.panel-head'))).toEqual(['back', '人物状态', '阿岚', 1500])
  // Spaces around a name are cut off, so this is the old name and costs nothing. A name of spaces
  // alone is an error and leaves the field open.
  expect(named(' 阿岚 ', yes)).toEqual(['back', '人物状态', '阿岚', 1500])
  expect(named('  ', yes)).toEqual(['error', '角色改名', '阿岚', 1500])
  expect(named('夏', yes)).toEqual(['levelup', '人物状态', '夏', 500])
  expect(named('秋', yes)).toEqual(['error', '角色改名', '夏', 500])
})

test('wild monsters close the renaming for good', () => {
  World.game = Game
  play({ lv: 20 })
  World.enter('donghai', null)
  UI.openStatus()
  tap('✎ 改名')
  // Closing the renaming normally leads back to the status panel; an encounter must leave no panel
  // open at all.
  expect([World.startEncounter(), UI.isPanelOpen()]).toEqual([true, false])
  World.dropPending()
})

test('a skill that gains nothing from its level says so, and takes no silver', () => {
  play({ sect: 'fangcun', lv: 40, money: 1e5, skills: { dsf: 9 } })
  UI.openSkill()
  const useless = '一学即精，技能等级不影响效果'
  const cards = [...document.querySelectorAll('.skill-card')]
  const shown = cards.map((one) => one.querySelector('.skill-gain')?.textContent)
  // The first two of the four skills gain nothing from their level and so have no button. The
  // other two are still at +0% and can be raised.
  expect(shown).toEqual([useless, useless, '当前威力加成 +0%', '当前威力加成 +0%'])
  expect(cards.map((one) => one.querySelectorAll('button').length)).toEqual([0, 0, 1, 1])

  // Looks at the end of the third card, where either the price or the notice stands. At level 12
  // another level can still be bought; at 13 it would add nothing.
  const waking = (ylgl: number) => {
    play({ sect: 'putuo', lv: 40, money: 1e5, skills: { ylgl } })
    UI.openSkill()
    return texts('.skill-card')[2]?.slice(-4)
  }
  expect([waking(12), waking(13)], 'from then on nobody wakes with more').toEqual(['0 银两', '无需升级'])
})

test('only the grid of the bag scrolls, to its very last thing', () => {
  const p = play({ bag: [] })
  // Fills the grid beyond its window, with the letter added last so that it lies at the very end.
  for (let i = 0; i < 60; i++) piece(p, 'h_0')
  E.bagAdd(p, 'xin')
  UI.openBag()
  // The rest of a long list comes in the next frames.
  vi.advanceTimersByTime(100)
  // Three controls outside the scrolling part. If the panel scrolled along with the grid, their
  // height on the screen would change.
  const places = () => ['返回', '全部', '武器'].map((text) => find(text).getBoundingClientRect().y)
  const before = places()
  tap(cells('书信')[0])
  expect([card(), places()]).toEqual([['书信'], before])
  expect(texts('.pop-actions')).toEqual(['（任务信物，暂无操作）'])
})
