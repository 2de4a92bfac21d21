import { afterEach, expect, test, vi } from 'vitest'
import type { Tower } from '../../src/activities/tower/tower'
import { GM } from '../../src/core'
import { DATA } from '../../src/data'
import { YT } from '../../src/namespace'
import type { Backend } from '../../src/render/backend'
import { World } from '../../src/world'
import type { AutoQuestState } from '../../src/world/autopilot/state'
import { chance, standIn } from '../harness'
import { abroad, given, stand } from './abroad'

afterEach(() => {
  vi.restoreAllMocks()
  GM.noEncounter = false
  YT.Tower = undefined
  // The game's canvas is looked up in the page, so one left behind would give its picture to a
  // later test.
  document.body.replaceChildren()
})

// biome-ignore format: a table
test.each([
  // where           map       time  grace  level  draw
  ['by day',         'donghai', 0.5,  0,     1,    0.0164, 'normal'], // 0.055 × 0.1 s × 3
  ['by day',         'donghai', 0.5,  0,     1,    0.0166, null],
  ['in deep night',  'donghai', 0.1,  0,     1,    0.0329, 'normal'],
  ['in deep night',  'donghai', 0.1,  0,     1,    0.0331, null],
  ['in a city',      'jianye',  0.5,  0,     1,    0,      null],
  ['after a fight',  'donghai', 0.5,  0.1,   1,    0,      null],
  ['for the strong', 'donghai', 0.5,  0,     25,   0.01,   'elite'],
] as const)('wild monsters attack %s on %s, if at all', (_, map, skyPhase, noEncounter, lv, draw, tier) => {
  abroad(map, 20, 10, { lv })
  given({ skyPhase, noEncounter })
  // Draws just below and above 0.0165 frame the limit by day, and 0.033 shows it doubled in deep
  // night. A draw of 0 would win any such roll, so the rows for the city and for the time after a
  // fight prove that no roll counts there.
  chance(draw, () => World.meetWild(0.1))
  const next = World.pending?.type === 'battle' ? World.pending : null
  expect(next && (next.elite ? 'elite' : 'normal')).toBe(tier)
  // A fight sets 4.5 s of peace. Without one the value stays as it was, so this method does not
  // count it down.
  expect(World.noEncounter).toBe(tier ? 4.5 : noEncounter)
})

test('wild monsters close the map that was left open on the way, but no panel of who lets the autopilot fight', () => {
  const { ui } = abroad('donghai', 20, 10)
  ui.isPanelOpen = () => true
  // What the state holds does not matter here, only that there is one.
  given({ autoQuest: standIn<AutoQuestState>({}) })
  World.startEncounter()
  expect(ui.closePanel).not.toHaveBeenCalled()
  given({ pending: null, autoQuest: null })
  World.startEncounter()
  expect(ui.closePanel).toHaveBeenCalledOnce()
})

test('a battle waits for the last frame of the world, even when the screen is black', () => {
  const { game } = abroad('donghai', 20, 10)
  const shown = Object.assign(document.createElement('canvas'), { id: 'game', width: 31, height: 20 })
  const ctx = shown.getContext('2d')
  document.body.append(shown)
  // The GPU paints only when it is asked to.
  game._gl = standIn<Backend>({ _drainNow: () => ctx?.fillRect(0, 0, 31, 20) })

  // The screen is almost black but clearing. The encounter has to turn the fade round, or the
  // update would make it brighter instead of reaching 1.
  given({ fade: 0.99, fadeDir: -1 })
  World.startEncounter()
  World.updateFade(0.1)
  // Full black alone is not enough: until the picture is taken this call changes nothing, and the
  // entry stays pending.
  World.beginBattle()
  expect([World.fade, World.pending?.type]).toEqual([1, 'battle'])
  expect(game.startBattle).not.toHaveBeenCalled()
  World.capturePendingSnap()
  const snap = World.battleSnap
  // The picture has half the size, with 15.5 rounded up to 16. Its opaque pixel proves that the
  // waiting paint was carried out before the copy.
  expect([snap?.width, snap?.height]).toEqual([16, 10])
  expect(snap?.getContext('2d')?.getImageData(8, 5, 1, 1).data[3]).toBe(255)
  World.beginBattle()
  expect(game.startBattle).toHaveBeenCalledExactlyOnceWith(expect.any(Array), false, false)
  expect([World.pending, World.fade, World.fadeDir]).toEqual([null, 0, 0])

  // Without the canvas there is nothing to copy. The old picture must go, yet the battle still
  // begins.
  shown.remove()
  World.startBoss({ id: 'meihouwang' })
  World.capturePendingSnap()
  World.beginBattle()
  expect(World.battleSnap, 'a lost frame costs only the picture').toBeNull()
  expect(game.startBattle).toHaveBeenLastCalledWith([expect.objectContaining({ mid: 'meihouwang', lv: 45 })], true)
})

test('a guardian is never weaker than the hero, and at first not much stronger than the story expects', () => {
  const { player } = abroad('huaguo', 20, 10, { lv: 24 })
  const level = () => World.bossLevel({ id: 'meihouwang' })
  // Without a given level the guardian keeps his own 45 against a hero of 24. A given level is
  // taken as it is, even 7, which lies below the hero.
  expect([level(), World.bossLevel({ id: 'meihouwang', lv: 7 })]).toEqual([45, 7])
  player.quests.q6 = { state: 'active', prog: 0 }
  // The active quest lowers its own guardian to 30 and leaves the other at 45. Once the hero
  // reaches 50 the guardian follows him, and a finished quest no longer lowers anything.
  expect([level(), World.bossLevel({ id: 'xiangliu' })], 'on the way through the story').toEqual([30, 45])
  player.lv = 50
  expect(level()).toBe(50)
  Object.assign(player, { lv: 24, quests: { q6: { state: 'done', prog: 1 } } })
  expect(level()).toBe(45)
})

test('the map changes at full black, unless a boss comes first', () => {
  const { game } = abroad('donghai', 20, 10)
  const leave = () => {
    given({ fadeDir: 1, pending: { type: 'map', to: 'jianye', from: 'donghai' } })
    World.updateFade(0.3)
  }
  // After 0.3 s the screen is not yet black, after 0.1 s more it is. There the map changes once
  // and the fade turns round by itself.
  leave()
  expect(game.enterMap).not.toHaveBeenCalled()
  World.updateFade(0.1)
  expect(game.enterMap).toHaveBeenCalledExactlyOnceWith('jianye', 'donghai')
  expect([World.fade, World.fadeDir]).toEqual([1, -1])
  World.updateFade(0.5)
  expect([World.fade, World.fadeDir]).toEqual([0, 0])
  leave()
  // The boss takes the place of the waiting map change, which is then dropped.
  World.startBoss({ id: 'guiwang', lv: 50 })
  expect(World.pending).toEqual({ type: 'boss', id: 'guiwang', lv: 50 })
})

test('a floor of the tower brings its own enemies, and the battle knows the floor', () => {
  const { game } = abroad('dayanta', 7, 20)
  World.startTower(20)
  expect(World.pending, 'no tower yet').toBeNull()
  const refs = [YT.E?.monsterRef('luohan', 70)].flatMap((ref) => ref ?? [])
  YT.Tower = standIn<Tower>({ battleRefs: () => refs, isBossFloor: (floor) => floor % 10 === 0 })
  game.battle = standIn({})
  World.startTower(20)
  // Skips the picture, for which beginBattle would otherwise wait.
  World._snapPending = false
  World.beginBattle()
  expect(game.startBattle).toHaveBeenCalledExactlyOnceWith(refs, true)
  expect(game.battle?.towerFloor).toBe(20)
})

test('testers can walk in peace, and no fight begins within a fight', () => {
  const { game } = abroad('donghai', 20, 10)
  GM.noEncounter = true
  World.startEncounter()
  GM.noEncounter = false
  game.state = 'battle'
  World.startEncounter()
  World.startBoss({ id: 'guiwang' })
  expect([World.pending, World._snapPending]).toEqual([null, false])
})

test('the nearest neighbour is spoken to first, and guests after those who live here', () => {
  const people = () => [World.npcNear?.id, World.npcsNear.map(({ id }) => id)]
  abroad('changan', 12, 18)
  World.updateNearby()
  // The list is not sorted by distance: the nearest person is its second entry and is kept
  // separately in npcNear.
  expect(people()).toEqual(['shizhang', ['changyao', 'shizhang']])

  abroad('difu', 20, 18)
  given({ blackActive: true, blackSpot: DATA.BLACK_SPOTS[4] })
  World.updateNearby()
  expect(people(), 'the merchant stands on the same tile').toEqual(['panguan', ['panguan', 'baihei', 'heishi']])

  abroad('guojing', 43, 21)
  World.updateNearby()
  // Set after the update, which works out the neighbours anew. The labels come in the order
  // person, portal, guardian.
  World.bossNear = { x: 44, y: 22, id: 'meihouwang' }
  expect(World.interactList().map(({ label }) => label)).toEqual(['与 边军斥候 交谈', '前往·花果山', '挑战·美猴王'])
})

test('the ghost king comes once in a stay, and asks a weak hero first', () => {
  const ghost = { map: 'difu', monster: 'guiwang' } as const
  const { player, game, ui } = abroad('guojing', 10, 10, { lv: 38, ghost })
  const stay = (seconds: number) => {
    // Steps of 0.125 add up without rounding errors, so the moment of the attack can be pinned to
    // one step.
    for (let t = 0; t < seconds; t += 0.125) World.updateGhost(0.125)
    return World.pending
  }
  // A stay elsewhere comes first, so that the next update sees the hero arrive.
  stay(1)
  stand('difu', 6, 2)
  // After 1.375 s nothing has happened; the step that makes it 1.5 s is the one at which he may
  // come. A fight or an open panel holds him back without using up his visit, so a single step
  // later is enough.
  expect(stay(1.375)).toBeNull()
  game.state = 'battle'
  expect(stay(1), 'he waits for the end of another fight').toBeNull()
  game.state = 'world'
  ui.isPanelOpen = () => true
  expect(stay(20), 'he attacks nobody behind a panel').toBeNull()
  ui.isPanelOpen = () => false
  expect(stay(0.125)).toEqual({ type: 'boss', id: 'guiwang', lv: 42 })
  World.pending = null
  expect(stay(20)).toBeNull()

  // Level 37 is five below his 42, and he asks; at 38 he attacked at once. Leaving the map and
  // coming back begins a new stay.
  player.lv = 37
  stand('guojing', 10, 10)
  stay(1)
  stand('difu', 6, 2)
  expect(stay(20)).toBeNull()
  expect(ui.openBossConfirm).toHaveBeenCalledExactlyOnceWith({ id: 'guiwang', lv: 42 }, expect.any(Function))
})

test('a hero who has outgrown a map is told once', () => {
  const { player, said } = abroad('donghai', 20, 10)
  const strongest = Math.max(...(World.map?.def.monsters ?? []).map(({ max }) => max))
  const hear = (lv: number) => {
    player.lv = lv
    // Seven updates of a second each give the hint time to come, and to come twice if it were
    // repeated.
    for (let t = 0; t < 7; t++) World.checkLevelHint(1)
    return said().length
  }
  expect([hear(strongest + 2), hear(strongest + 3), hear(strongest + 4)]).toEqual([0, 1, 0])
  World.enter('jianye', null)
  expect(hear(70), 'in a city').toBe(0)
})
