/*
 * Exercises the testers' toolbox, mostly by calling `GM.act` directly and partly by pressing
 * buttons in its panel, and compares the messages with the state of hero and world. The toast is
 * replaced by one that collects texts in `told`; `act` empties that list, runs one action and
 * returns it. World, festival, battle and switches are shared objects that the actions change, so
 * the hook after each test puts them back.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Fest } from '../../src/activities'
import { GM } from '../../src/core'
import { DATA } from '../../src/data'
import type { QuestDefinition } from '../../src/data/quests/quest'
import { Maps } from '../../src/map'
import { E } from '../../src/rules'
import type { EquipInstance, PlayerRecord } from '../../src/rules/records'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { World } from '../../src/world'
import { pet, piece } from '../rules/characters'
import { buildScreens, click, play, tabs, texts } from './playing'

buildScreens()

/**
 * A copy of the switches taken before any test touches them, from which the hook restores them.
 */
const usual = { ...GM }
let told: string[] = []

beforeEach(() => {
  World.init(Game)
  vi.spyOn(Maps, 'preBakeChunks').mockReturnValue()
  // The replacement looks up `told` at each message, so tests may assign a new list at any time
  // and go on collecting.
  vi.spyOn(UI, 'toast').mockImplementation((text) => {
    told.push(text)
  })
})
afterEach(() => {
  UI.closePanel()
  Object.assign(GM, usual)
  Object.assign(World, { map: null, skyPhase: 0.5, blackActive: false, blackSpot: null })
  Object.assign(Fest, { force: false, _today: null })
  Game.battle = null
  vi.restoreAllMocks()
})

/** Stands on the beach, where there are levels from 3 to 12. */
function onTheBeach(over: Partial<PlayerRecord> = {}): PlayerRecord {
  // The list is emptied last, so messages from arriving on the map don't count as those of an
  // action.
  const player = play(over)
  World.enter('donghai', null)
  told = []
  return player
}

/** What testers are told when they tap an action. */
function act(id: string): string[] {
  told = []
  GM.act(id)
  return told
}

// Each row holds the action, a message that must be among those told, the hero before and the
// fields expected after. The beach ends at level 12, so `jumplv` lifts level 3 to 12 and adds
// 20000 to the 1 coin, while a hero at 40 gets neither. A single level brings 5 points and keeps
// the experience; reaching level 70 sets the experience to 0.
test.each<[string, string, Partial<PlayerRecord>, object]>([
  ['exp', '经验 +10000', { lv: 69, exp: 5 }, { lv: 69, exp: 10005 }],
  ['exp', '已是最高等级，经验不再增长', { lv: 70 }, { lv: 70, exp: 0 }],
  ['points', '属性点 +5（状态界面分配）', { points: 3 }, { points: 8 }],
  ['money', '银两 +10000', { money: 5 }, { money: 10005 }],
  ['levelup', '升 1 级', { lv: 10, exp: 7 }, { lv: 11, exp: 7, points: 5 }],
  ['levelup', '已是最高等级，经验不再增长', { lv: 70, exp: 9 }, { lv: 70, exp: 0, points: 0 }],
  ['maxlv', '已设为满级 Lv.70', { lv: 10, exp: 7 }, { lv: 70, exp: 0, points: 0 }],
  ['jumplv', '已跳至 碧波湾 带顶 Lv.12（+20000 银两，灵宠同步）', { lv: 3, money: 1 }, { lv: 12, money: 20001 }],
  ['jumplv', '已达本图带顶 Lv.40', { lv: 40, money: 1 }, { lv: 40, money: 1 }],
  ['unlockmap', '已解锁全图传送', {}, { visited: Object.fromEntries(Maps.ids().map((id) => [id, true])) }],
  ['ach', '成就全部解锁（35）', {}, { ach: Object.fromEntries(DATA.ACHIEVEMENTS.map(({ id }) => [id, true])) }],
  ['petdex', '图鉴收录 +53', {}, { petDex: { paopao: true } }],
  ['save', '进度已保存', {}, {}],
])('%s: %s', (id, says, before, after) => {
  const player = onTheBeach(before)
  expect(act(id)).toContain(says)
  expect(player).toMatchObject(after)
})

test('nothing worn is enhanced beyond the highest level', () => {
  // The weapon carries its own level, while armor worn as a plain id uses the one kept for its
  // slot. Both stop at 10, from 2 and from 4. The slots for which no piece is set here gain 10
  // each time, so helm goes from 3 to 23. The weapon's entry in `player.enh` stays 0, since the
  // piece has its own.
  const player = onTheBeach({ enh: { weapon: 0, armor: 4, helm: 3, boot: 0, neck: 0 } })
  player.equip.weapon = piece(player, 'w_blade_1', { enh: 2 }) as EquipInstance
  player.equip.armor = Object.values(DATA.EQUIPS).find((one) => one?.slot === 'armor')?.id
  expect([act('enh'), act('enh')]).toEqual([['装备强化 +10（5 件）'], ['装备强化 +10（5 件）']])
  expect([player.equip.weapon.enh, player.enh]).toEqual([10, { weapon: 0, armor: 10, helm: 23, boot: 20, neck: 20 }])
})

test('pets rise, rest, come and go', () => {
  // Six pets fill the bar, and only b and e are in the team. `petmax` raises and heals those two,
  // `petheal` reaches the rest, and `petclear` lets the other four go. A random pet then fits in
  // and comes at the hero's level, 30.
  const player = onTheBeach({ lv: 30, pets: ['a', 'b', 'c', 'd', 'e', 'f'].map((uid) => pet({ uid, hp: 1 })) })
  player.team = ['b', 'e']
  const strength = E.derived(player.pets[1] as never).atk
  expect(act('petrand')).toEqual(['灵宠栏已满！'])
  act('petmax')
  expect(player.pets.map(({ lv }) => lv)).toEqual([1, 70, 1, 1, 70, 1])
  expect(E.derived(player.pets[1] as never).atk, 'they grow').toBeGreaterThan(strength)
  expect(player.pets.map(({ hp }) => hp > 1)).toEqual([false, true, false, false, true, false])
  act('petheal')
  expect(player.pets.every(({ hp }) => hp > 1)).toBe(true)
  expect(act('petclear')).toEqual(['已放生 4 只未出战灵宠（栏 2/6）'])
  expect([player.pets.map(({ uid }) => uid), player.team]).toEqual([
    ['b', 'e'],
    ['b', 'e'],
  ])
  expect([act('petrand')[0], player.pets[2]?.lv]).toEqual([`获得灵宠：${player.pets[2]?.name}`, 30])
})

test('all quests can be done at once, the story apart from errands', () => {
  // A quest that is already done keeps its progress of 7, and the active errand is left alone
  // until `sideq`. The 62 counts q1 along with the quests that `mainq` finishes.
  const player = onTheBeach({ quests: { q1: { state: 'done', prog: 7 }, s1: { state: 'active', prog: 1 } } })
  const done = () => Object.values(player.quests).filter(({ state }) => state === 'done').length
  expect([act('mainq').at(-1), done(), player.quests.q1?.prog, player.quests.s1?.state]).toEqual([
    '主线任务全部完成',
    62,
    7,
    'active',
  ])
  expect([act('sideq').at(-1), done(), player.money]).toEqual(['支线任务全部完成', DATA.QUESTS.length, 1000])
})

test('wild monsters come when they are called, or it is said why not', () => {
  // Three different refusals are told apart: an encounter is already waiting, encounters are
  // switched off, or the map has no monsters. Each cause is removed before the next is tried, so
  // that the messages can't hide one another.
  onTheBeach()
  expect([act('forceenc'), World.pending?.type]).toEqual([['已触发遇敌'], 'battle'])
  expect(act('forceenc')).toEqual(['此刻无法遇敌，稍后再试'])
  World.pending = null
  GM.noEncounter = true
  expect([act('forceenc'), World.pending]).toEqual([['野外遇敌已关闭，无法触发'], null])
  GM.noEncounter = false
  World.enter('jianye', null)
  expect([act('forceenc'), World.pending]).toEqual([['本图没有野外妖物'], null])
})

test('a fight can be won at once', () => {
  const player = onTheBeach()
  expect(act('killall')).toEqual(['当前不在战斗中'])
  // After the win the battle object is still there with its result, yet a further `killall` must
  // treat it as no battle at all.
  Game.startBattle([E.monsterRef('paopao', 1), E.monsterRef('paopao', 1)])
  expect(act('killall')).toContain('已清场')
  expect([Game.battle?.result?.result, player.kills.paopao]).toEqual(['win', 2])
  expect(act('killall')).toEqual(['当前不在战斗中'])
})

test('whoever is put somewhere stays there', () => {
  const player = onTheBeach({ visited: { jianye: true, donghai: true, huaguo: true } })
  // Sets three things that could make the hero walk on: a treasure hunt, a journey to another map
  // and a target. Every way of moving him has to clear all of them, so they are set anew before
  // each.
  const hunt = () => {
    player.treasureHunt = { map: 'donghai', x: 5, y: 5, name: '沙滩' }
    World.travelMap = 'changan'
    World.target = { x: 1, y: 1 }
  }
  const ways = {
    teleport: () => click('花果山'),
    guardian: () => GM.act('bossjump'),
    quest: () => UI.questJumpTo('q1'),
    town: () => GM.act('unstuck'),
  }
  for (const [name, go] of Object.entries(ways)) {
    hunt()
    UI._gmTab = 'tp'
    // The map buttons for the first way exist only while the toolbox is open on its travel page.
    UI.openGM()
    go()
    expect([player.treasureHunt, World.travelMap, World.target], name).toEqual([null, null, null])
  }
})

test('every guardian can be visited', () => {
  onTheBeach()
  for (const id of Maps.ids()) {
    World.enter(id, null)
    const { boss } = World.map?.def ?? {}
    const says = boss ? `已传送到 ${DATA.monster(boss.id).name} 附近` : '本图无 BOSS'
    expect(act('bossjump'), id).toEqual([says])
    // A tile is 32 pixels wide. The hero stands in the middle of the guardian's column, one row
    // below: a guardian at tile (10, 5) puts him at 336, 204, which lies in row 6.
    if (boss) expect([World.px, World.py], id).toEqual([32 * boss.x + 16, 32 * boss.y + 44])
  }
})

test('the story can be played from each of its links', () => {
  const story: QuestDefinition[] = []
  // Follows `next` from the first quest until none is found, which gives the story in playing
  // order.
  for (let link = DATA.quest('q1'); link; link = DATA.quest(link.next ?? '')) story.push(link)
  const errand = { state: 'active', prog: 1 } as const
  const player = onTheBeach({ quests: { s1: errand }, captures: { huilang: 3, paopao: 2 } })
  player.pets = [pet({ uid: 'a', lv: 40 }), pet({ uid: 'b' })]
  player.team = ['a']
  // Goes through the story forwards and then backwards. The way back shows that a jump also undoes
  // what lies later: at index 2 the first two links are done, the third is active and the others
  // have no record, even if they were done before.
  for (const [i, link] of [...story.entries(), ...[...story.entries()].reverse()]) {
    const silver = player.money
    UI.questJumpTo(link.id)
    const low = DATA.LADDER[link.map]?.player[0] ?? 0
    expect([World.map?.id, player.lv, player.money - silver], link.id).toEqual([link.map, low + 1, 20000])
    expect(World.canStand(World.px, World.py), link.id).toBe(true)
    const states = story.map(({ id }) => player.quests[id]?.state)
    expect(states, link.id).toEqual(story.map((_, at) => (at < i ? 'done' : at === i ? 'active' : undefined)))
    World.startAutoQuest()
    expect(World.autoQuest?.q?.id).toBe(link.id)
  }
  // Back at the first link the hero is at level 2 again, but the pet in his team keeps the 65 it
  // reached on the way, and the one outside stays at 1. The errand is untouched by all the jumps.
  expect([player.lv, player.pets.map(({ lv }) => lv), player.quests.s1]).toEqual([2, [65, 1], errand])
  // However many jumps were made, the letter is there once. Captures for the story start again
  // from 0, while the others keep their count.
  expect([E.bagCount(player, 'xin'), player.captures]).toEqual([1, expect.objectContaining({ huilang: 0, paopao: 2 })])

  told = []
  UI.questJumpTo('s1')
  expect([told, World.autoQuest?.q?.id]).toEqual([['未找到主线任务 s1'], 'q1'])
  UI.questJumpTo('q1')
  // The refusal of s1 is still first in the list and is skipped. It had left the autopilot running
  // on q1, which is why this jump reports stopping it.
  expect(told.slice(1)).toEqual([
    '任务跳转，停止自动执行',
    '已跳至 q1 初入江湖（临江城 Lv.2），点任务条「自动执行」即可测试',
  ])
})

test('the toolbox opens where it was left, and its switches say how they stand', () => {
  onTheBeach()
  UI._gmTab = undefined
  UI.openGM()
  expect([tabs()[0], tabs().length]).toEqual(['[🌀 传送]', 10])
  click('🗺 地图')
  // Each label states the present setting, so finding the second one proves that the first press
  // changed it. The two presses cancel out, and the switches send no message.
  click('野外遇敌：已开启')
  click('野外遇敌：已关闭')
  click('☀ 时段')
  click('自动昼夜循环：开')
  expect([GM.noEncounter, GM.autoSky, told]).toEqual([false, false, []])
  UI.closePanel()
  UI.openGM()
  expect(tabs()[8]).toBe('[☀ 时段]')
  expect(texts('.gm-page:not([hidden]) .chapter')).toContain('🏮 节日')
})

// The count is cut to a whole number and kept between 1 and 99, and an empty field counts as 1.
test.each([
  ['0', 1],
  ['-5', 1],
  ['', 1],
  ['7.9', 7],
  ['150', 99],
])('with "%s" in the field, testers get %i', (field, n) => {
  const player = onTheBeach()
  UI.openGM()
  click('🎒 道具')
  const count = document.querySelector<HTMLInputElement>('.gm-count input')
  // Setting the value from code sends no input event, so the amount has to be read from the field
  // when the item is pressed.
  if (count) count.value = field
  click('包子')
  expect([told, E.bagCount(player, 'baozi')]).toEqual([[`获得 包子 ×${n}`], n])
})

test('the night market comes to the hero, but only at night', () => {
  onTheBeach()
  // Opens the panel anew each time and empties the list first, so that a result holds only the
  // messages of this summons.
  const summon = () => {
    told = []
    UI.openGM()
    click('☀ 时段')
    click('召唤黑市到当前地图（出摊）')
    return told
  }
  const { blackStock } = World
  // A refused summons must leave the very same stock in place, hence the comparison by identity.
  expect([summon(), World.blackStock === blackStock]).toEqual([['黑市只在夜里出摊，请先跳到夜晚'], true])
  click('跳到 · 深夜')
  expect(summon()).toEqual(['黑市商人已在 碧波湾·栈桥后 出摊'])
  expect(World.blackNpc()).toMatchObject({ x: 13, y: 25 })
  World.enter('guojing', null)
  expect(summon()).toEqual(['黑市商人已在 西岭古道 出摊'])
  // On this map the merchant appears on the hero's own tile, found by dividing his pixels by 32.
  // On the beach he had a fixed place at 13, 25.
  expect(World.blackNpc()).toMatchObject({ x: Math.floor(World.px / 32), y: Math.floor(World.py / 32) })
  World.day = 5
  UI.openGM()
  click('刷新黑市商品 / 换藏身处')
  expect(told.at(-1)).toBe('已切到第 6 天：临江城·杂货铺后巷')
})

test('testers go through the festivals of the year', () => {
  const player = onTheBeach()
  // A day without a festival: coins are refused until the festival is forced open.
  Fest._today = '06-01'
  expect(act('festcoin')).toEqual(['当前无开启中的节日（可先强开）'])
  expect([act('fest'), act('festcoin'), E.bagCount(player, 'yuebing')]).toEqual([
    ['节日活动强开：开'],
    [`${DATA.item('yuebing')?.name} +99`],
    99,
  ])
  Fest._today = null
  // Each call moves on to the next festival date, and the fifth returns to the real calendar. By
  // then the forced opening from above is off as well.
  expect(Array.from({ length: 5 }, () => act('festday')[0])).toEqual([
    '注入活动日期 10-04 → 当前开启：山河庆典',
    '注入活动日期 11-01 → 当前开启：群妖讨糖夜',
    '注入活动日期 12-25 → 当前开启：雪夜赠礼',
    '注入活动日期 09-20 → 当前开启：月满幽谭',
    '已还原真实日历',
  ])
  expect(Fest.force).toBe(false)
})

test('nobody leaves an unsaved game unasked', () => {
  onTheBeach()
  // With saving made to fail, leaving for the title brings up a question and the state stays
  // `world`. Once saving works, the same action leaves without asking.
  const save = vi.spyOn(Game, 'saveGame').mockReturnValue(false)
  expect([act('save'), act('title'), Game.state]).toEqual([[], [], 'world'])
  expect(texts('.confirm-text')).toHaveLength(1)
  click('取消')
  save.mockReturnValue(true)
  act('title')
  expect(Game.state).toBe('title')
})

test('the overlay tells where the hero stands', () => {
  play()
  // Gives null while the overlay is hidden or not yet made, otherwise its first three lines.
  const lines = () => (UI._gmDebug?.checkVisibility() ? UI._gmDebug.textContent.split('\n').slice(0, 3) : null)
  act('debug')
  expect(lines(), 'nowhere yet').toBeNull()
  onTheBeach()
  // The tile is rounded down and the pixel to the nearest: 47.6 / 32 is about 1.49 and gives tile
  // 1 but pixel 48, while 95.2 / 32 is 2.975 and gives tile 2 and pixel 95.
  Object.assign(World, { px: 47.6, py: 95.2 })
  UI.updateGMDebug()
  expect(lines()).toEqual(['GM ▸ donghai', '瓦片 (1,2)', '像素 x48 y95'])
  act('debug')
  expect(lines()).toBeNull()
})
