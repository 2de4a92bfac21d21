/*
 * Plays conversations page by page and compares the lines, the choices offered and what follows
 * the last page, such as a quest panel, a shop or healing. `play` sets where the quests stand,
 * `listen` taps until the talk is gone, and `send` opens a talk as the autopilot would. In the
 * quest states, `at(id)` leaves that quest not yet taken, while `at(id, 0)` has it under way with
 * progress 0. Spies and `World.autoQuest` are shared between tests, so those who set them put them
 * back.
 */
import { expect, test, vi } from 'vitest'
import { DATA } from '../../src/data'
import type { NpcDefinition } from '../../src/data/people/person'
import { E } from '../../src/rules'
import type { PlayerRecord } from '../../src/rules/records'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { World } from '../../src/world'
import { at, buildScreens, click, play, texts } from './playing'

buildScreens()

const person = (id: string) => DATA.npc(id) as NpcDefinition
const line = () => texts('.dlg-speech').join()
const toasts = () => texts('.toast')
const tap = () => document.getElementById('modal')?.click()

/** Taps through the open talk and returns what was said. */
function listen(): string[] {
  // The line is read before the tap, because the tap replaces it or closes the talk. The loop ends
  // only with a talk that closes after its last page.
  const said = []
  while (document.querySelector('.dlg')) {
    said.push(line())
    tap()
  }
  return said
}

/** The autopilot begins a talk. */
function send(npc: string, quest: string, wanted?: string): void {
  World.autoQuest = { q: DATA.quest(quest), onlyThis: false, actionCd: 0, wanderT: 0, dialogNpc: npc }
  UI.openDialog(person(npc), wanted)
}

test('what is said depends on how often one has talked, and on where the quests stand', () => {
  const { TALK, NPC_HI } = DATA
  const chen = person('chen')
  // Each call starts a new hero, so the number in `npcMet` alone decides how well he is known. It
  // also picks the variant: 1 gives `ready[1]`, 3 gives `urge[3]`, and 4 gives `after[1]`.
  const talk = (quests: PlayerRecord['quests'], npcMet = {}) => {
    play({ quests, npcMet })
    UI.openDialog(chen)
    const said = listen()
    UI.closePanel()
    return said
  }
  expect(talk(at('q1', 0)), 'a stranger is asked for help, not whether it is done').toEqual([
    NPC_HI.chen?.first,
    ...chen.dialog,
  ])
  expect(talk(at('q1', 0), { chen: 1 })).toEqual([
    NPC_HI.chen?.again[0],
    TALK.ready[1],
    '「初入江湖」——办妥了吧？快说与我听。',
  ])
  expect(talk(at('q16'), { chen: 2 }).at(-1), 'a further quest brings its own request').toBe(DATA.quest('q16')?.desc)
  expect(talk(at('q16', 0), { chen: 3 }).slice(1)).toEqual([
    '「出征备药」办得如何了？',
    '（收集 桂花丸：0/2）',
    TALK.urge[3],
  ])
  expect(talk(at('q52'), { chen: 4 })[1]).toBe(TALK.after[1]?.replace('{q}', '出征备药'))
  // With a count of 3, five idle lines start at the fourth and go round to the beginning, while
  // two lines keep their order. The greeting in front is cut off each time.
  const idle = ['一', '二', '三', '四', '五']
  const guest = { ...chen, id: 'guest', idle }
  expect(UI.dialogLines(guest, 3).slice(1)).toEqual(['四', '五', '一', '二', '三'])
  expect(UI.dialogLines({ ...guest, idle: ['问', '答'] }, 3).slice(1)).toEqual(['问', '答'])
})

test('a request that names its giver is told, as gestures are', () => {
  play({ quests: at('q16') })
  UI.openDialog(person('chen'))
  // One entry per page holds only its italic text, so plain speech leaves an empty string. The
  // request on the fifth page is italic as a whole.
  const told = []
  while (document.querySelector('.dlg')) {
    told.push(texts('.dlg-speech i').join())
    tap()
  }
  expect(told).toEqual(['（眯起眼看了你半晌）', '', '', '', DATA.quest('q16')?.desc])
})

test('a seller with a quest to give asks what it shall be', () => {
  // The shop is kept from opening, so the calls alone show whether and with what it was asked for.
  const openShop = vi.spyOn(UI, 'openShop').mockReturnValue()
  play({ quests: at('q52') })
  const title = () => texts('.modal.on .panel-title').join()
  UI.openDialog(person('wu'))
  listen()
  expect([title(), openShop.mock.calls], 'who only listens gets neither').toEqual(['', []])
  UI.openDialog(person('wu'))
  const [shop] = document.querySelectorAll<HTMLElement>('.dlg button')
  // The second click lands on the button of a talk that has already been answered, and must not
  // open the shop again.
  for (let finger = 0; finger < 2; finger++) shop?.click()
  expect([title(), openShop.mock.calls]).toEqual(['', [['wu', '铁匠']]])
  UI.openDialog(person('wu'))
  click('铁匠赠兵')
  expect([title(), openShop.mock.calls.length]).toEqual(['任务 · 铁匠赠兵', 1])

  // With the errand s19 already active there is nothing to choose. Listening to the end reports
  // its progress and goes on to the shop.
  play({ quests: at('q17', undefined, { s19: { state: 'active', prog: 2 } }) })
  UI.openDialog(person('zahuo'))
  expect(texts('.dlg .btn'), 'a quest under way is no choice').toEqual([])
  listen()
  expect([toasts().at(-1), openShop.mock.lastCall]).toEqual(['击败 沙毛虫：2/8', ['zahuo', '杂货铺老板']])
  openShop.mockRestore()
})

test('a healer heals, and asks for no quest unless one knows him by it', () => {
  const player = play({ quests: at('q45', 0) })
  player.hp = 1
  UI.openDialog(person('yunv'))
  listen()
  expect([player.hp, toasts()]).toEqual([E.derived(player).maxHp, ['玉女为你疗伤，气血全满']])

  player.hp = 1
  player.quests = at('q45')
  // Naming the wanted quest skips both the choice and the healing, so the hero stays at 1 and the
  // quest panel opens.
  send('yunv', 'q45', 'q45')
  expect(texts('.dlg .btn')).toEqual([])
  listen()
  expect([player.hp, texts('.panel-title').join()], 'the autopilot came for the quest').toEqual([1, '任务 · 花瓣香囊'])
  World.autoQuest = null
})

// Rest heals whether or not saving works; only the message about the saved game depends on the
// result. Listening alone changes nothing until the button is pressed.
test.each([true, false])('an inn says that the game is saved only when it is: %s', (works) => {
  const player = play({ hp: 1 })
  const save = vi.spyOn(Game, 'saveGame').mockReturnValue(works)
  UI.openDialog(person('kezhan'))
  listen()
  expect(player.hp).toBe(1)
  click('休息')
  expect(player.hp).toBe(E.derived(player).maxHp)
  expect(toasts().includes('已休息，进度已保存')).toBe(works)
  save.mockRestore()
})

test('a ferry leaves only with who wants to go', () => {
  play()
  const enterMap = vi.spyOn(Game, 'enterMap').mockReturnValue()
  const board = (answer: string) => {
    UI.openDialog(person('chuan'))
    listen()
    click(answer)
    return enterMap.mock.calls
  }
  expect(board('取消')).toEqual([])
  expect(board('出发')).toEqual([['changan', 'jianye']])
  enterMap.mockRestore()

  // A ferryman made up for the test: he has the role but no route, so his button leads to a quest
  // instead of a map.
  UI.openDialog({ ...person('yufu'), role: 'warp', quest: undefined })
  click('乘船')
  expect(texts('.panel-title'), 'who has nowhere to sail to asks for help').toEqual(['任务 · 渔家的烦恼'])
  UI.closePanel()
})

// A talk pushed aside by another panel doesn't count, while one heard to the end does. A second
// hearing leaves the progress at 1, as `talked` already holds the witness.
test('a witness has been heard when the talk has ended, whichever way', () => {
  const player = play({ quests: at('q30', 0, { s18: { state: 'done', prog: 1 } }) })
  UI.openDialog(person('changyao'))
  UI.openHelp()
  expect(player.quests.q30?.prog, 'another panel took its place').toBe(0)
  UI.openDialog(person('changyao'))
  listen()
  UI.openDialog(person('changyao'))
  listen()
  expect(player.quests.q30).toMatchObject({ prog: 1, talked: { changyao: true } })
})

test('the autopilot reads at the pace of the lines', () => {
  play({ quests: at('q16') })
  const lines = ['短'.repeat(10), '中'.repeat(30), '长'.repeat(60)]
  const says = vi.spyOn(UI, 'dialogLines').mockReturnValue(lines)
  send('chen', 'q17')
  // Stops one millisecond before the page should turn and then takes the last step, so a pair like
  // [0, 1] proves the exact moment. A closed talk gives -1. Each call goes on from where the one
  // before it ended.
  const readFor = (ms: number) => {
    vi.advanceTimersByTime(ms - 1)
    const before = lines.indexOf(line())
    vi.advanceTimersByTime(1)
    return [before, lines.indexOf(line())]
  }
  expect([readFor(1300), readFor(2250), readFor(3000)]).toEqual([
    [0, 1],
    [1, 2],
    [2, -1],
  ])
  expect([UI.isPanelOpen(), Game.player?.quests.q16], 'it was sent for nothing here').toEqual([false, undefined])

  // The three lines need 6550 ms together, so 9000 ms would expose a timer left over from the
  // abandoned talk. The new one must still show its first line.
  send('chen', 'q17')
  vi.advanceTimersByTime(1000)
  World.autoQuest = null
  UI.openDialog(person('yao'))
  vi.advanceTimersByTime(9000)
  expect(line(), 'nobody turns the pages of the next talk').toBe(lines[0])
  UI.closePanel()
  says.mockRestore()
})
