/*
 * Checks what World keeps and what it drops when a hero enters a map, when another hero takes
 * over, and when the player steers or interacts. The tests first fill World with leftovers through
 * given, then make one call and compare the fields, because a value that was empty all along would
 * prove nothing. enter clears the walk within a map, init clears what belonged to the hero, and
 * interact passes the nearest partner on to doInteract. Where only the call matters, stopAutoQuest
 * and startBoss are replaced by spies.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { off, on } from '../../src/core'
import { DATA } from '../../src/data'
import type { DynamicNpc } from '../../src/data/people/person'
import type { MapId } from '../../src/data/words'
import { Maps } from '../../src/map'
import type { MapBoss, MapPortal } from '../../src/map/definitions/definition'
import type { Game } from '../../src/shell/game'
import { World } from '../../src/world'
import type { AutoQuestState } from '../../src/world/autopilot/state'
import { standIn } from '../harness'
import { hero } from '../rules/characters'
import { abroad, given } from './abroad'

const run: AutoQuestState = { sys: 'ghost', onlyThis: true, actionCd: 0, wanderT: 0, dialogNpc: null }
const portal = Maps.def('jianye')?.portals?.[0] as MapPortal
const boss = Maps.def('huaguo')?.boss as MapBoss
const chen = DATA.npc('chen') as DynamicNpc

afterEach(() => {
  vi.restoreAllMocks()
})

test('one arrives where the way on the last map leads, and the map clears from black', () => {
  const { player } = abroad('jianye', 17, 20)
  const entered = vi.fn()
  on('map:enter', entered)
  // biome-ignore format: a table
  const ways: [id: MapId, from: MapId | null, tile: { x: number; y: number } | null, x: number, y: number][] = [
    ['donghai',  'jianye',  null,             20,  2],
    ['tiangong', 'difu',    null,              3, 20],
    ['huaguo',   'jianye',  null,              3, 22], // no portal leads there
    ['jianye',   null,      null,             17, 20],
    ['jianye',   null,      { x: 5, y: 9 },    5,  9],
    ['jianye',   'donghai', { x: NaN, y: 9 }, 20, 17], // the middle of the map
  ]
  for (const [id, from, tile, x, y] of ways) {
    // Leftovers of a walk on the last map. Its target and path would be wrong on the new one, so
    // each round must find them cleared.
    given({ target: { x: 1, y: 1 }, path: [{ x: 1, y: 1 }], pathKey: '0,0', pathIdx: 1, _stuckT: 1 })
    given({ autoQuest: run, travelMap: 'guixu', fade: 0, noEncounter: 0 })
    World.enter(id, from, tile)
    // The feet stand in the middle of a tile, 28 px below its top. Tile 20, 2 gives 656, 92 and a
    // camera at 386, -388: the hero stays in the middle of the screen, even where that shows more
    // than the map.
    const [px, py] = [32 * x + 16, 32 * y + 28]
    expect(World, `${from} to ${id}`).toMatchObject({ px, py, camX: px - 270, camY: py - 480 })
    expect(World).toMatchObject({ target: null, path: null, pathKey: null, pathIdx: 0, _stuckT: 0 })
    expect(World).toMatchObject({ fade: 1, fadeDir: -1, noEncounter: 1.2 })
    expect(World, 'what leads across maps goes on').toMatchObject({ autoQuest: run, travelMap: 'guixu' })
  }
  off('map:enter', entered)
  expect(entered).toHaveBeenLastCalledWith({ map: 'jianye', name: '临江城' })
  // The rounds run with one hero, so the visited maps add up while the current map is that of the
  // last row.
  expect(player).toMatchObject({
    map: 'jianye',
    visited: { jianye: true, donghai: true, tiangong: true, huaguo: true },
  })
})

test('a portal lets go of a hero who is taken elsewhere', () => {
  abroad('jianye', 17, 20)
  World.goPortal(portal)
  // enter drops a waiting map change, which would otherwise carry the hero off again. A waiting
  // boss survives it, as the next test shows.
  World.enter('changan', null)
  expect(World.pending).toBeNull()
})

test('nobody inherits what another hero had begun, but the night goes on', () => {
  abroad('jianye', 17, 20)
  // Replaced by a function that does nothing, so what is checked is whether it was called and with
  // which message.
  const stop = vi.spyOn(World, 'stopAutoQuest').mockImplementation(() => {})
  const begun = {
    pending: { type: 'boss' as const, id: 'guiwang' },
    travelMap: 'guixu' as const,
    digging: { t: 1, dur: 5, name: '井边' },
    channeling: { qid: 'q5', t: 1, dur: 2, kind: 'dig' as const, name: '井边' },
    _ghostCd: 9999,
    _hintFor: 'jianye' as const,
    _blackHintMap: 'jianye' as const,
  }
  const night = { skyPhase: 0.95, day: 3, blackActive: true, blackStock: [] }
  given({ ...begun, ...night, autoQuest: run })
  World.enter('jianye', null)
  // Entering a map with the same hero leaves all of this alone; it is init, called for a new hero,
  // that ends it.
  expect(World).toMatchObject(begun)
  expect(stop).not.toHaveBeenCalled()

  World.init(standIn<Game>({ player: hero() }))
  World.enter('jianye', null)
  // One call without a text: the run ends, but the new hero is not told about something he never
  // began.
  expect(stop.mock.calls, 'without a word').toEqual([[undefined]])
  const nothing = { pending: null, travelMap: null, digging: null, channeling: null }
  // The sky, the day and the merchant's goods belong to the world and not to a hero, so they keep
  // their values.
  expect(World).toMatchObject({ ...nothing, _ghostCd: 0, _hintFor: null, _blackHintMap: null, ...night })
})

test('only a hand that moves the stick ends what walks by itself', () => {
  abroad('jianye', 17, 20)
  const stop = vi.spyOn(World, 'stopAutoQuest').mockImplementation(() => {})
  const walks = { target: { x: 400, y: 400 }, travelMap: 'guixu' as const }
  given({ ...walks, autoQuest: run })
  // A stick at rest also reports its position. Zeros must therefore change nothing, while 0.01 in
  // one direction already counts as steering.
  World.setInput(0, 0)
  expect(World).toMatchObject(walks)
  expect(stop).not.toHaveBeenCalled()
  World.setInput(0, 0.01)
  expect(World).toMatchObject({ target: null, travelMap: null, input: { x: 0, y: 0.01 } })
  expect(stop.mock.calls).toEqual([['已手动操作，停止自动执行']])
})

test('a person comes before a guardian, and a guardian before a portal', () => {
  abroad('jianye', 17, 20)
  const [talk, fight] = [vi.fn(), vi.spyOn(World, 'startBoss').mockImplementation(() => {})]
  on('npc:talk', talk)
  expect([World.interact(), World.doInteract(null)]).toEqual([false, false])
  // All three are near at once. Each round interacts and then removes the one that was served, so
  // the next in rank has its turn.
  given({ portalNear: portal, bossNear: boss, npcNear: chen })
  for (const near of ['npcNear', 'bossNear', 'portalNear'] as const) {
    expect(World.interact()).toBe(true)
    // The counts add up over the rounds: the talk stays at 1 after the first, the fight at 1 after
    // the second, and a map change is pending only after the third.
    expect([talk.mock.calls.length, fight.mock.calls.length, World.pending !== null], near).toEqual([
      1,
      near === 'npcNear' ? 0 : 1,
      near === 'portalNear',
    ])
    World[near] = null
  }
  expect(World).toMatchObject({ pending: { type: 'map', to: portal.to, from: 'jianye' }, fadeDir: 1 })

  const other = { ...portal, to: 'guixu' } as const
  World.doInteract({ kind: 'portal', label: '', portal: other })
  // While one map change is pending, a second portal is ignored and the first goal stays.
  expect(World.pending, 'one way at a time').toMatchObject({ to: portal.to })
  // Choosing an entry directly passes over the ranking and what is near, as the three fields are
  // empty by now.
  World.doInteract({ kind: 'boss', label: '', boss })
  World.doInteract({ kind: 'npc', label: '', id: chen.id, npc: chen })
  off('npc:talk', talk)
  expect([talk.mock.lastCall, fight.mock.lastCall, talk.mock.calls.length]).toEqual([[chen], [boss], 2])
})
