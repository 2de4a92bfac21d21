import { expect, test, vi } from 'vitest'
import { emit } from '../../src/core'
import { DATA } from '../../src/data'
import type { NpcDefinition } from '../../src/data/people/person'
import { E } from '../../src/rules'
import type { PlayerRecord } from '../../src/rules/records'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { World } from '../../src/world'
import { touch } from '../harness'
import { at, buildScreens, play, texts } from './playing'

buildScreens()

const person = (id: string) => DATA.npc(id) as NpcDefinition
const title = () => texts('.modal.on .panel-title').join()

/** Taps a control with a finger where it can be seen. */
function tap(text: string): void {
  const found = [...document.querySelectorAll('button')].findLast((one) => one.textContent === text)
  if (!found) throw new Error(`no button "${text}"`)
  tapOn(found)
}

function tapOn(target: Element): void {
  const { left, top, width, height } = target.getBoundingClientRect()
  const point = { x: left + width / 2, y: top + height / 2 }
  touch(target, 'touchstart', point)
  touch(target, 'touchend', point)
}

/** Goes to somebody and talks to him, to the end or to the button that says so. */
function talkTo(id: string, choice?: string): void {
  const { name, map, x, y } = person(id)
  World.enter(map, null, { x, y })
  World.updateNearby()
  UI.updateWorldUI()
  tap(`与 ${name} 交谈`)
  if (choice && texts('.dlg .btn').includes(choice)) tap(choice)
  for (let sheet = document.querySelector('.dlg'); sheet?.isConnected; ) tapOn(sheet)
}

const fell = (monster: string, times: number) => () => {
  for (let i = 0; i < times; i++) emit('kill', monster)
}

// biome-ignore format: a table
test.each<[type: string, id: string, work: (player: PlayerRecord) => void, taker?: string]>([
  ['talk',        's7',  () => {}],
  ['letter',      'q5',  () => {}, 'wang'],
  ['kill',        's1',  fell('haiturtle', 5)],
  ['boss',        'q6',  fell('meihouwang', 1)],
  ['collect',     's3',  (player) => E.bagAdd(player, 'guike', 3)],
  ['capture',     's20', () => emit('capture', E.newPet('paopao', 3))],
  ['explore',     'q19', () => emit('spot:done', 'q19')],
  ['dig',         'q21', () => emit('spot:done', 'q21')],
  ['investigate', 'q30', () => { for (const id of ['changyao', 'changwu', 'changfu']) { talkTo(id); UI.closePanel() } }],
])('one finger takes, plays and hands in a quest: %s', (_, id, work, taker) => {
  const quest = DATA.quest(id)
  if (!quest) throw new Error(id)
  const player = play({ quests: quest.main ? at(id) : {} })
  talkTo(quest.giver, quest.name)
  expect([title(), player.quests[id]]).toEqual([`任务 · ${quest.name}`, undefined])
  tap('接受任务')
  expect([title(), player.quests[id]?.state]).toEqual(['', 'active'])
  work(player)
  const { money } = player
  talkTo(taker ?? quest.giver, quest.name)
  expect([title(), player.quests[id]?.state, player.money - money]).toEqual(['任务完成', 'done', quest.reward.money])
  tap('太好了')
  expect(UI.isPanelOpen()).toBe(false)
})

test('a letter that was lost is written again, and its reader waits for it', () => {
  const player = play({ quests: at('q5', 0) })
  talkTo('wang')
  expect([player.quests.q5, texts('.toast')]).toEqual([{ state: 'active', prog: 0 }, ['你还没有「书信」，无法送达']])
  talkTo('lieren')
  expect([E.bagCount(player, 'xin'), texts('.toast').at(-1)]).toEqual([1, '「猎人」又交给你一封「书信」'])
  talkTo('lieren')
  expect(E.bagCount(player, 'xin')).toBe(1)
})

test('the autopilot takes a quest only while it is on its way for it', () => {
  const send = (wanted?: string) => {
    const player = play({ quests: at('q17') })
    World.autoQuest = { q: DATA.quest('q17'), onlyThis: false, actionCd: 0, wanderT: 0, dialogNpc: 'xiaohai' }
    UI.handleQuest(person('xiaohai'), wanted)
    return player
  }
  const waitAfter = (happens: () => void) => {
    const player = send('q17')
    expect(title()).toBe('任务 · 码头少年')
    vi.advanceTimersByTime(1700)
    happens()
    vi.advanceTimersByTime(5000)
    return player.quests.q17
  }
  expect(waitAfter(() => {})).toEqual({ state: 'active', prog: 0 })
  expect(UI.isPanelOpen()).toBe(false)
  expect(waitAfter(() => World.stopAutoQuest())).toBeUndefined()
  expect(waitAfter(() => Object.assign(Game, { player: null }))).toBeUndefined()
  UI.closePanel()
  expect([send().quests.q17, UI.isPanelOpen()], 'it came for something else').toEqual([undefined, false])
  World.autoQuest = null
})
