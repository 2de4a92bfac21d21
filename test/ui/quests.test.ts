/*
 * Drives the talk about quests directly through the UI's methods, without walking or touches. It
 * covers a delivery whose letter can be lost, an errand settled without a panel, and the pause
 * before the autopilot accepts an offer by itself. handleQuest tells by its result whether it
 * dealt with the person, and the tests compare that with the bag, the record and the panel that is
 * open.
 */
import { expect, test, vi } from 'vitest'
import { fmt } from '../../src/core'
import { DATA } from '../../src/data'
import type { NpcDefinition } from '../../src/data/people/person'
import { E } from '../../src/rules'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { World } from '../../src/world'
import { at, buildScreens, click, play, texts } from './playing'

buildScreens()

const person = (id: string) => DATA.npc(id) as NpcDefinition
/**
 * Gives an empty string when no panel is open.
 */
const title = () => texts('.modal.on .panel-title').join()

test('a letter goes from hand to hand, and is written again when it is lost', () => {
  const player = play({ quests: at('q5') })
  const letters = () => E.bagCount(player, 'xin')
  UI.handleQuest(person('lieren'))
  click('接受任务')
  expect(letters()).toBe(1)
  E.bagRemove(player, 'xin')
  // Without the letter the visit is still dealt with, hence true, but the quest stays active at
  // progress 0.
  expect([UI.handleQuest(person('wang')), player.quests.q5]).toEqual([true, { state: 'active', prog: 0 }])
  expect(texts('.toast').at(-1)).toBe('你还没有「书信」，无法送达')

  expect([UI.handleQuest(person('lieren')), letters()]).toEqual([true, 1])
  expect(texts('.toast').at(-1)).toBe('「猎人」又交给你一封「书信」')
  // With a letter already in the bag the giver has nothing to do: the result is false and the
  // count stays 1.
  expect([UI.handleQuest(person('lieren')), letters()], 'one is enough').toEqual([false, 1])
  UI.handleQuest(person('wang'))
  expect([letters(), player.quests.q5?.state, title()]).toEqual([0, 'done', '任务完成'])
  UI.closePanel()
  expect(texts('#hud .hud-money'), 'however it is closed').toEqual([fmt(player.money)])
})

test('an errand of the autopilot needs no talk', () => {
  const player = play()
  UI.runQuestAtNPC(person('shusheng'), 's7')
  const { money } = player
  expect(texts('#hud .hud-money'), 'what it paid').toEqual([fmt(money)])
  // Neither call may change anything: s7 is already done and isn't paid twice, and q52 isn't taken
  // from this person.
  UI.runQuestAtNPC(person('shusheng'), 's7')
  UI.runQuestAtNPC(person('wu'), 'q52')
  expect([player.quests, player.money, UI.isPanelOpen()]).toEqual([{ s7: { state: 'done', prog: 0 } }, money, false])
})

test('the autopilot takes a quest only while it is on its way for it', () => {
  // Sets up the autopilot by hand as if it had just reached the giver. The argument says which
  // quest it came for.
  const send = (wanted?: string) => {
    const player = play({ quests: at('q17') })
    World.autoQuest = { q: DATA.quest('q17'), onlyThis: false, actionCd: 0, wanderT: 0, dialogNpc: 'xiaohai' }
    UI.handleQuest(person('xiaohai'), wanted)
    return player
  }
  const waitAfter = (happens: () => void) => {
    const player = send('q17')
    expect(title()).toBe('任务 · 码头少年')
    // After 1700 ms the offer is still open, and within the next 5000 ms it is accepted. Whatever
    // happens runs in between, so it can still prevent that.
    vi.advanceTimersByTime(1700)
    happens()
    vi.advanceTimersByTime(5000)
    return player.quests.q17
  }
  expect(waitAfter(() => {})).toEqual({ state: 'active', prog: 0 })
  expect(UI.isPanelOpen()).toBe(false)
  expect(waitAfter(() => World.stopAutoQuest())).toBeUndefined()
  // The returned quests belong to the record held by waitAfter, so they can be read although the
  // game has no player any more.
  expect(waitAfter(() => Object.assign(Game, { player: null }))).toBeUndefined()
  UI.closePanel()
  expect([send().quests.q17, UI.isPanelOpen()], 'it came for something else').toEqual([undefined, false])
  // World is shared by the tests of the file, so the invented errand has to go.
  World.autoQuest = null
})
