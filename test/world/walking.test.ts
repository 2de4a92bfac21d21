/*
 * Drives World.walk and World.update frame by frame over small drawn fields, to check strides,
 * walls, portals, targets, talks, travel and the camera. World is shared and keeps its state, so a
 * test first lays out a field, then sets the place, stick or target it needs, lets some frames
 * pass and reads the result from World. Time is whatever dt is handed in, so no test waits for a
 * clock.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { off, on } from '../../src/core'
import { DATA } from '../../src/data'
import type { DynamicNpc } from '../../src/data/people/person'
import type { MapPortal } from '../../src/map/definitions/definition'
import { YT } from '../../src/namespace'
import type { UI } from '../../src/ui/ui'
import { World } from '../../src/world'
import type { AutoQuestState } from '../../src/world/autopilot/state'
import { standIn } from '../harness'
import { given } from './abroad'
import { field, middle } from './fields'

/**
 * Put into World.autoQuest, this makes the autopilot lead: strides of 20 pixels in 0.1 s, where
 * the stick gives 15.
 */
const run: AutoQuestState = { onlyThis: true, actionCd: 0, wanderT: 0, dialogNpc: null }

/** Walks to the middle of a tile; gives the seconds that it took, or null after a minute. */
function walkTo(tile: [x: number, y: number], dt = 1 / 60): number | null {
  const [x, y] = middle(...tile)
  World.target = { x, y }
  // World clears the target on arrival, which ends the loop; t adds up simulated seconds.
  for (let t = 0; t < 60; t += dt) {
    if (!World.target) return t
    World.walk(dt)
  }
  return null
}

afterEach(() => {
  // The spies sit on the shared World and would otherwise reach into the next test.
  vi.restoreAllMocks()
})

test('the figure walks as far as the stick is pushed, and no faster along a diagonal', () => {
  // A full push moves 15 pixels in 0.1 s; along a diagonal each axis gets 15 / √2, about 10.6. A
  // push of (-0.3, 0.4) has length 0.5, so it moves 7.5 pixels, split into 4.5 and 6.
  const d = 15 / Math.SQRT2
  // biome-ignore format: a table
  const pushes: [x: number, y: number, dx: number, dy: number, dir: string, steps: number][] = [
    [ 1,     0,    15,   0, 'right', 15],
    [ 0.5,   0,   7.5,   0, 'right', 15], // the steps stay as long
    [-1,    -1,    -d,  -d, 'up',    15],
    [-0.3,   0.4, -4.5,  6, 'down',  15],
    [-0.05,  0.02,  0,   0, 'down',   0], // too faint
  ]
  field('...', '.@.', '...')
  const [px, py] = [World.px, World.py]
  for (const [x, y, dx, dy, dir, stepAcc] of pushes) {
    // Place and step count start afresh for each row, but dir carries over: the faint push leaves
    // it at the 'down' of the row before.
    given({ px, py, stepAcc: 0 })
    World.setInput(x, y)
    World.walk(0.1)
    expect(Math.hypot(World.px - px - dx, World.py - py - dy), `${x}, ${y}`).toBeLessThan(1e-9)
    expect(World).toMatchObject({ dir, stepAcc, moving: stepAcc > 0 })
  }
})

test('a wall stops one axis only; who pushes against it makes steps and meets monsters all the same', () => {
  const player = field('..#', '@.#', '..#')
  const meet = vi.spyOn(World, 'meetWild')
  // The feet reach 7 pixels to each side, so at 56 they end at 63, just before the wall that
  // begins at 64.
  World.px = 56
  World.setInput(1, 0)
  for (let i = 0; i < 14; i++) World.walk(1 / 60)
  // 14 frames of 2.5 pixels make 35, which completes one step although the hero stays where he is;
  // monsters are looked for in each frame.
  expect([World.px, player.steps, World.stepAcc, meet.mock.calls.length]).toEqual([56, 1, 0, 14])
  World.setInput(1, 1)
  World.walk(0.1)
  expect([World.px, World.py]).toEqual([56, 48 + 15 / Math.SQRT2])
  // The feet are 14 pixels wide, and need 4 above them.
  expect([56.9, 57].map((x) => World.canStand(x, 48))).toEqual([true, false])
  field('###', '.@.')
  // Row 1 begins at y 32: feet at 36 reach up to 32, which is free, but at 35 they touch the wall.
  expect([36, 35].map((y) => World.canStand(48, y))).toEqual([true, false])
})

/** A field with a portal to donghai on its third tile. */
function fieldWithPortal(...rows: string[]): MapPortal {
  field(...rows)
  const portal: MapPortal = { x: 2, y: 0, to: 'donghai', tx: 1, ty: 1, label: '' }
  // field has given this map a def of its own, so the portal doesn't get into the real one.
  if (World.map) World.map.def.portals = [portal]
  return portal
}

test('a step that ends on a portal leads through it', () => {
  fieldWithPortal('.@..')
  World.setInput(1, 0)
  for (const [steps, to] of [
    [2, undefined], // already on it, but within a step
    [1, 'donghai'],
  ] as const) {
    // From x 48, two walks lead to 78, on the portal's tile (64 to 95), but their 30 pixels don't
    // complete a step. The third, at 45 pixels, does.
    for (let i = 0; i < steps; i++) World.walk(0.1)
    expect(World.pending).toEqual(to ? { type: 'map', to, from: 'guojing' } : null)
  }
})

test('a way past a portal goes on to its goal', () => {
  fieldWithPortal('@.........')
  expect(walkTo([9, 0])).toBeLessThan(4)
  expect(World.pending).toBeNull()
  fieldWithPortal('@.........')
  // x 80 is the middle of the portal's tile, so here the portal is the goal and not just on the
  // way.
  given({ target: { x: 80, y: 16 }, stepAcc: 10 })
  for (let i = 0; i < 99 && !World.pending; i++) World.walk(1 / 60)
  expect(World.pending, 'unless it ends there').toMatchObject({ to: 'donghai' })
})

test('nobody leaves the map in the step in which a battle begins', () => {
  fieldWithPortal('@@@')
  const { game } = World
  if (!game) throw new Error('no game')
  game.startBattle = () => {
    game.state = 'battle'
  }
  // The hero stands on the portal with a step nearly complete, while a boss fight is pending: both
  // fall due in the same update.
  given({ px: 80, stepAcc: 33, pending: { type: 'boss', id: 'guiwang' } })
  World.setInput(0, 1)
  World.update(0.1)
  // The battle has used up the pending fight, and the portal has not put its own journey in its
  // place.
  expect([game.state, World.pending]).toEqual(['battle', null])
  game.state = 'world'
  World.update(0.1)
  expect(World.pending, 'a step later').toMatchObject({ to: 'donghai' })
})

test('a target is reached round a wall, whatever the length of a frame', () => {
  for (const dt of [1 / 144, 1 / 60, 0.1]) {
    for (const autoQuest of [null, run]) {
      field('..........', '.@.......#', '...#####..', '.......#..', '..........')
      World.autoQuest = autoQuest
      expect(walkTo([8, 2], dt), `${dt}`).toBeLessThan(4)
      expect(World).toMatchObject({ path: null, pathKey: null })
    }
  }
})

test('a long frame ends at a corner instead of jumping to and fro across it', () => {
  field('@...................')
  World.autoQuest = run
  // The first corner is 32 pixels away, and the strides are of 20.
  expect(walkTo([19, 0], 0.1)).toBeLessThan(4)
})

test('a figure that hangs on a corner finds another way round it', () => {
  field('..@###', '..####', '......')
  expect(walkTo([5, 2])).toBeLessThan(6)
})

test('the figure talks where it arrives; the autopilot pauses first', () => {
  const talk = vi.fn()
  on('npc:talk', talk)
  field('@..')
  // The target is the tile on which the hero already stands, so nothing but autoReady holds back
  // the talk.
  const npc = DATA.npc('chen') as DynamicNpc
  const [x, y] = middle(0, 0)
  const ready = vi.spyOn(World, 'autoReady').mockReturnValue(false)
  const acted = vi.spyOn(World, 'autoActed')
  const target = { x, y, npc }
  World.target = target
  for (let i = 0; i < 5; i++) World.walk(0.1)
  expect([World.target, World.moving, talk.mock.calls.length]).toEqual([target, false, 0])
  ready.mockReturnValue(true)
  World.walk(0.1)
  // Taken off before the expectations, so that a failing one leaves no listener behind.
  off('npc:talk', talk)
  expect([World.target, World.path, acted.mock.calls.length, talk.mock.calls]).toEqual([null, null, 1, [[npc]]])
})

test('a journey across maps goes on behind an open panel, a walk does not', () => {
  field('@...')
  const [x, y] = middle(3, 0)
  // Stands in for the search across maps: it just sets a target three tiles away, so that the walk
  // can begin.
  const travel = vi.spyOn(World, 'autoTravelTo').mockImplementation(() => {
    World.target = { x, y }
  })
  const toast = vi.fn()
  YT.UI = standIn<UI>({ toast })
  World.travelMap = 'guixu'
  for (const fade of [0.5, 0]) {
    given({ fade, target: null }) // as an open panel does in each frame
    // During a fade the walk neither moves nor asks for a new target; without one it asks once and
    // sets off in the same frame.
    World.walk(0.1)
    expect([World.moving, travel.mock.calls.length]).toEqual(fade ? [false, 0] : [true, 1])
  }
  // The destination is now the map the hero is on, so the journey ends with a single toast.
  World.travelMap = 'guojing'
  World.walk(0.1)
  expect([World.travelMap, toast.mock.calls]).toEqual([null, [['已到达']]])
  YT.UI = undefined
})

test('the camera follows softly, and brings back a hero who has lost his place', () => {
  field('@...')
  World.updateCamera(true)
  const { camX } = World
  World.px += 100
  World.updateCamera(false)
  // Without the jump that true asks for, one update covers 18 of the 100 pixels.
  expect(World.camX - camX).toBeCloseTo(18)
  World.py = Number.NaN
  World.updateCamera(true)
  // One bad coordinate resets both: the hero returns to the middle of the field of 128 by 32
  // pixels, and the camera centres on him in a view of 540 by 960.
  expect(World).toMatchObject({ px: 64, py: 16, camX: 64 - 270, camY: 16 - 480 })
})
