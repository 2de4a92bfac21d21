/*
 * Opens the map panel for a hero who stands in jianye and sends touches to it, then looks at
 * World.target, at the sheets and at whether the panel is still open. It covers the plan of the
 * current map with its marks, the finder laid over that plan, and the world map with its regions.
 * Calls that would set the hero travelling are stubbed, so a test sees the order given and not the
 * journey. Game, World and UI are shared, so the state is set before each test and tidied after
 * it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { context } from '../../src/core'
import { DATA } from '../../src/data'
import { Maps } from '../../src/map'
import '../../src/shell'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { World } from '../../src/world'
import { standIn, touch } from '../harness'
import { hero } from '../rules/characters'
import { click, rows, sheet } from './playing'

beforeEach(() => {
  UI.init(Game)
  Game.player = hero({ map: 'jianye', visited: { jianye: true, difu: true, yuegong: true } })
  // Clears target, travelMap and autoQuest, so that whatever a test finds there comes from its own
  // taps.
  Object.assign(World, { map: Maps.get('jianye'), px: 560, py: 668, target: null, travelMap: null, autoQuest: null })
  UI.openMap()
})

afterEach(() => {
  UI.closePanel()
  World.autoQuest = null
  vi.restoreAllMocks()
})

function find<E extends Element = HTMLElement>(selector: string): E {
  const found = document.querySelector<E>(selector)
  if (!found) throw new Error(`no ${selector}`)
  return found
}

/** Taps with a finger, in the middle or at a part of the element's width and height. */
function tap(target: Element, x = 0.5, y = 0.5): void {
  // Measured at the moment of the tap, so the size on screen counts, not the canvas's own pixels.
  const { left, top, width, height } = target.getBoundingClientRect()
  const point = { x: left + x * width, y: top + y * height }
  touch(target, 'touchstart', point)
  touch(target, 'touchend', point)
}

const mark = (name: string) => {
  const found = [...document.querySelectorAll('.map-mark')].find(({ textContent }) => textContent === name)
  if (!found) throw new Error(`no mark "${name}"`)
  return found
}

// The portal's target is the middle of its 32-pixel tile: column 20, row 33 gives 656, 1072. A
// person's lies lower in the tile, 28 pixels down: column 28, row 26 gives 912, 860.
test.each([
  ['碧波湾', { x: 20 * 32 + 16, y: 33 * 32 + 16, portal: Maps.def('jianye')?.portals?.[0] }],
  ['铁匠', { x: 28 * 32 + 16, y: 26 * 32 + 28, npc: DATA.npc('wu') }],
])('a tap on %s leads there, and whatever else leads the hero gives way', (name, target) => {
  const stop = vi.spyOn(World, 'stopAutoQuest').mockReturnValue()
  const endHunt = vi.spyOn(World, 'cancelTreasureHunt').mockReturnValue()
  // Both helpers are stubbed, so travelMap can become null only through the tap itself.
  Object.assign(World, { autoQuest: standIn(), travelMap: 'changan' })
  tap(mark(name))
  expect([World.target, World.travelMap, UI.isPanelOpen()]).toEqual([target, null, false])
  // One call each; stopAutoQuest is given a single undefined, cancelTreasureHunt no argument at
  // all.
  expect([stop.mock.calls, endHunt.mock.calls]).toEqual([[[undefined]], [[]]])
})

test('a tap on the map leads to that very place, at whatever size it is shown', () => {
  const plan = find('.map-plan canvas')
  // A size out of proportion to the 40 by 34 tiles, so width and height have to be scaled
  // separately. A quarter across and half way down must give 320, 544.
  Object.assign(plan.style, { width: '200px', height: '300px' })
  tap(plan, 0.25, 0.5)
  expect(World.target).toEqual({ x: expect.closeTo(0.25 * 40 * 32, 0), y: expect.closeTo(0.5 * 34 * 32, 0) })
})

test('the finder lies on the map and goes with it', () => {
  const plan = find('.map-plan')
  click('查找 · 本图全部目标')
  // Taken from the data, so the list stays right when people are added to jianye. The finder puts
  // the portals before them.
  const people = DATA.NPCS.filter(({ map }) => map === 'jianye').map(({ name }) => name)
  const targets = () => rows().map(({ name }) => name)
  expect(targets()).toEqual(['传送·碧波湾', '传送·长安城', ...people])
  expect(sheet()).toContain(`传送阵 2 处 · NPC ${people.length} 位`)
  click('返回地图')
  // The plan found at the start is still in the document: going back removes the finder without
  // building the map anew.
  expect([targets(), UI.isPanelOpen(), plan.isConnected]).toEqual([[], true, true])

  click('查找 · 本图全部目标')
  // Closing the panel takes the finder along, and the map opened next starts without it.
  UI.closePanel()
  expect(sheet()).toEqual([])
  UI.openMap()
  click('查找 · 本图全部目标')
  // The last row is the last person of jianye in the data. Choosing it sets the target and closes
  // both finder and panel.
  rows().at(-1)?.tap()
  expect([World.target?.npc?.id, UI.isPanelOpen(), targets()]).toEqual(['yufu', false, []])
})

// biome-ignore format: a table
const REGIONS = [
  ['changan',  0.25, 0.50, '#E9B84B'],
  ['dayanta',  0.33, 0.43, '#E9B84B'],
  ['jianye',   0.52, 0.64, '#E9B84B'],
  ['guojing',  0.40, 0.56, '#6FA34E'],
  ['donghai',  0.72, 0.54, '#5FA8D8'],
  ['longgong', 0.82, 0.64, '#5FA8D8'],
  ['huaguo',   0.64, 0.72, '#7CB85E'],
  ['difu',     0.42, 0.86, '#9B6FD0'],
  ['tiangong', 0.56, 0.22, '#DDE6EE'],
  ['yuegong',  0.72, 0.14, '#DDE6EE'],
] as const

// Each row of the table holds a region, its place as shares of width and height, and its colour
// once visited. Of these the hero has seen jianye, difu and yuegong; the others must be grey.
test('the world map shows visited regions in colour and tells of each', () => {
  click('世界地图')
  const world = find<HTMLCanvasElement>('.map-world')
  for (const [id, x, y, color] of REGIONS) {
    // Reads one pixel 6 to the right of the region's place and 7 below it, on a scale of 440 by
    // 400. For changan that is 116, 207.
    const pixel = context(world).getImageData(Math.round(440 * x + 6), Math.round(400 * y + 7), 1, 1).data
    // Without the padding a channel below 16 would give one digit and shift the rest of the
    // colour.
    const shown = `#${[...pixel.slice(0, 3)].map((channel) => channel.toString(16).padStart(2, '0')).join('')}`
    const isVisited = Boolean(Game.player?.visited[id])
    expect(shown.toUpperCase(), id).toBe(isVisited ? color : '#3A3A44')

    tap(world, x, y)
    const [, , name, , text] = sheet()
    expect(name, id).toBe(Maps.def(id)?.name)
    // Two sentences are required, the first of at least 10 characters and the second of at least
    // 20 before their full stops.
    expect(text, id).toMatch(/^[^。]{10,}。[^。]{20,}。$/)
    expect(sheet().at(-2), id).toBe(isVisited ? '寻路前往' : '未踏足·不可前往')
    click('返回地图')
  }
  tap(world, 0.06, 0.9)
  expect(sheet(), 'far from every region').toEqual([])
})

test('only a region that the hero has seen can be travelled to', () => {
  const travel = vi.spyOn(World, 'goToMap').mockReturnValue()
  click('世界地图')
  const world = find('.map-world')
  tap(world, 0.33, 0.43)
  expect(sheet()).toEqual(expect.arrayContaining(['可前往：长安城、昆仑虚', '镇守 BOSS：守塔神将']))
  // The button of an unvisited region does nothing: no journey starts, and the sheet stays open.
  tap(find('.intro-overlay .btn'))
  expect([travel.mock.calls, sheet()[2]]).toEqual([[], '大雁塔'])
  click('✕')

  tap(world, 0.42, 0.86)
  click('寻路前往')
  expect(travel.mock.calls).toEqual([['difu']])
  // For a visited region the sheet goes at once. The panel is still open because goToMap, stubbed
  // here, is all that was called.
  expect([sheet(), UI.isPanelOpen()]).toEqual([[], true])
})
