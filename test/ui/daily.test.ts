/*
 * Checks the panels for daily work: the ghost hunt, the sect's tasks, the change of sect and
 * bounties. Each test prepares a player record, opens a panel and presses its buttons by their
 * text, then compares record, panel and toasts. Many cases alter the record or the game while a
 * panel or a question is already open, since a button must act on the state at the time of the
 * press. Progress comes in through emitted kills, bag contents and map changes.
 */
import { expect, test, vi } from 'vitest'
import type { SectRing } from '../../src/activities/daily/sect-rounds'
import { emit } from '../../src/core'
import { DATA } from '../../src/data'
import { E } from '../../src/rules'
import type { PlayerRecord } from '../../src/rules/records'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { World } from '../../src/world'
import { piece } from '../rules/characters'
import { buildScreens, click, play, texts } from './playing'

buildScreens()

/** What the open panel says below its head, and what can be pressed there. */
const panel = () => texts('#modal .task > .spoken, #modal .task .btn')
const told = () => texts('.toast').at(-1)
const question = () => texts('.confirm-text').at(-1)

/**
 * The given fields are spread last, so a test can replace these defaults.
 */
const hunter = (over: Partial<PlayerRecord> = {}) => play({ lv: 40, visited: { changan: true }, ...over })

test('a panel that is out of date leaves the running hunt alone', () => {
  const player = hunter()
  UI.openGhost()
  expect(panel()).toEqual(['今日剩余接取次数：10/10', '领取除祟任务'])
  // Meanwhile the autopilot has accepted one.
  UI.acceptGhost()
  // Kept to compare by identity: the old button must neither put a new hunt in place of this one
  // nor count a second one.
  const { ghost } = player
  click('领取除祟任务')
  expect([player.ghost === ghost, player.ghostCount]).toEqual([true, 1])
  expect(panel()).toEqual(['目标：前往「地府」降服鬼王。', '直接前往地府', '放弃除祟'])
  // The hunt is fulfilled while the panel still offers to give it up. Confirming must then lead to
  // the reward instead of throwing the hunt away.
  emit('kill', 'guiwang')
  click('放弃除祟')
  click('放弃')
  expect(panel()).toEqual(['鬼王已伏诛！领取你的赏金吧。', '领取赏金'])
  click('领取赏金')
  expect([player.ghost, UI.isPanelOpen()]).toEqual([null, false])
})

test('only a hunt of today is said to be given back', () => {
  // Returns the question and the final toast. Each of the two ways in is tried with a hunt of
  // today and one of an old day; just the first gives the attempt back, and both texts have to say
  // so.
  const abandon = (open: () => void, ghostDay: string) => {
    hunter({ ghost: { map: 'difu', monster: 'guiwang' }, ghostDay, ghostCount: 1 })
    open()
    click('放弃除祟')
    const asked = question()
    click('放弃')
    return [asked, told()]
  }
  const log = () => UI.openQuestLog('daily')
  const refunded = '已放弃除祟令（本次接取次数已退还）'
  expect(
    [() => UI.openGhost(), log].flatMap((open) => [abandon(open, E.dateKey()), abandon(open, '2020-1-1')]),
  ).toEqual([
    ['放弃除祟令？本次接取次数将退还，可稍后在钟馗处重新接取。', refunded],
    ['放弃除祟令？可稍后在钟馗处重新接取。', '已放弃除祟令'],
    ['放弃除祟令？本次接取次数将退还，可稍后重新接取。', refunded],
    ['放弃除祟令？可稍后重新接取。', '已放弃除祟令'],
  ])
})

test('the sect’s panel is up to date, and leads also to the map where the hero stands', () => {
  const rings: SectRing[] = [
    { type: 'collect', map: 'donghai', item: 'guike', need: 3, prog: 0 },
    { type: 'travel', map: 'jianye', need: 1, prog: 0 },
    { type: 'travel', map: 'jianye', need: 1, prog: 0 },
  ]
  const player = play({ sectTasks: { day: E.dateKey(), ring: 0, total: 3, rings, claimable: false } })
  Game.enterMap('jianye')
  E.bagAdd(player, 'guike', 2)
  UI.openSectTasks()
  expect(panel()).toEqual(['第1环：在「碧波湾」收集 龟壳 ×3（2/3）', '直接前往碧波湾', '放弃日课'])
  E.bagAdd(player, 'guike', 1)
  // The hero already stands in jianye, yet pressing the button must count as arriving. So the
  // first pass ends ring 2, and the second finds ring 3 with the same text.
  for (const round of [2, 3]) {
    UI.openSectTasks()
    expect(panel()[0]).toBe(`第${round}环：前往「临江城」巡视一番`)
    click('直接前往临江城')
  }
  expect([World.map?.def.id, UI.isPanelOpen()]).toEqual(['jianye', false])
  UI.openSectTasks()
  click('领取日课奖励')
  UI.openSectTasks()
  expect([panel(), texts('.task-head .heading')]).toEqual([[], ['门派日课 · 门派贡献 5']])
})

test('whoever is taken to his task stays there, wherever he was going', () => {
  const player = hunter({ ghost: { map: 'difu', monster: 'guiwang' } })
  World.init(Game)
  Game.enterMap('jianye')
  // Three things can lead the hero on: a quest, a journey to a map, or a treasure hunt. Any one
  // left running would take him away from his task again.
  const isLed = () => Boolean(World.autoQuest || World.travelMap || player.treasureHunt)
  for (const leave of [
    () => World.startAutoQuest(),
    () => World.goToMap('changan'),
    () => World.startTreasureHunt({ map: 'donghai', x: 20, y: 20, name: '' }),
  ]) {
    leave()
    // Proves that the hero was really being led, so that the false afterwards means something.
    const before = isLed()
    UI.openGhost()
    click('直接前往地府')
    expect([before, isLed(), World.map?.id]).toEqual([true, false, 'difu'])
  }
})

test('nobody leaves a fight through a panel', () => {
  hunter({ ghost: { map: 'difu', monster: 'guiwang' } })
  const enterMap = vi.spyOn(Game, 'enterMap').mockReturnValue()
  UI.openGhost()
  // The state changes after the panel was opened, so its button is still there and has to check
  // for itself. enterMap is replaced to record a journey without making one.
  Game.state = 'battle'
  click('直接前往地府')
  expect([enterMap.mock.calls, told()]).toEqual([[], '战斗中无法前往'])
  enterMap.mockRestore()
  Game.state = 'world'
})

test('another sect costs its price, and has its own weapon and skills', () => {
  // One silver short of the price of 50000.
  const player = play({ money: 49999 })
  const choose = (short: string) => {
    UI.openSectChange()
    const cell = [...document.querySelectorAll<HTMLElement>('#modal .sect-cell')].find(
      ({ firstChild }) => firstChild?.textContent === short,
    )
    cell?.click()
  }
  choose('虎贲')
  expect([told(), question()]).toEqual(['已经在此门派', undefined])
  // A deep copy, to show that the refused change left the whole record untouched, nested parts
  // included.
  const before = structuredClone(player)
  choose('沧澜')
  click('确定')
  expect([told(), player]).toEqual(['银两不足', before])
  player.money = 50000
  // The +300 hp count towards the healed hp. When the change swaps the blade for w_fan_0, the hp
  // must come down to the new maximum.
  piece(player, 'w_blade_0', { aff: [{ k: 'hp', v: 300 }] })
  E.equip(player, 'w_blade_0')
  E.healFull(player)
  choose('沧澜')
  click('确定')
  expect(player.hp, 'the old weapon gave more').toBe(E.derived(player).maxHp)
  expect([player.money, player.sect, player.equip.weapon]).toMatchObject([0, 'longgong', { id: 'w_fan_0' }])
  expect(DATA.sect('longgong').skills.map((id) => player.skills[id])).toEqual([1, 1, 1, 1])
})

test('one bounty leads to the next', () => {
  const player = play({ money: 0 })
  UI.openBounty({ name: '<b>阿福</b>' })
  expect(texts('.task-head .spoken')[0]).toBe('<b>阿福</b>：近来妖物横行，少侠可愿接取赏金，替我等清剿？')
  click('接取赏金任务')
  // The bounty is not fixed by the test, so its target, number and reward are read from the
  // record.
  const { mid = '', need = 0, reward } = player.bounty ?? {}
  expect(panel()[0]).toBe(`进度：0 / ${need}`)
  for (let i = 0; i < need; i++) emit('kill', mid)
  UI.openBounty({ name: '阿福' })
  click('领取赏金')
  expect([player.money, player.bountyDone, panel()]).toEqual([reward?.money, 1, ['接取赏金任务']])
  click('接取赏金任务')
  click('放弃赏金任务')
  click('放弃')
  expect([player.bounty, panel()]).toEqual([null, ['接取赏金任务']])

  player.bounty = { mid: 'yezhu', need: 1, done: 0, reward: { money: 1 } }
  UI.openBounty()
  click('放弃赏金任务')
  // The single kill needed falls between question and answer; a finished bounty must survive the
  // confirmation and offer its reward.
  emit('kill', 'yezhu')
  click('放弃')
  expect(panel(), 'the last one has fallen meanwhile').toEqual(['进度：1 / 1', '领取赏金'])
})
