/*
 * Checks what World paints, by reading pixels back from a canvas of 540 × 960 and by counting the
 * pictures built for its caches. One group watches the order and place of what is drawn, another
 * how often figures and plates are built anew, and the rest look at the pointer, the map name and
 * the night. The caches, RenderStats, BakeBudget and FXOpts are shared by all tests, so they are
 * put back around each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Fest } from '../../src/activities/festivals/fest'
import { BakeBudget, context, FXOpts, canvas as newCanvas, RenderStats } from '../../src/core'
import { DATA } from '../../src/data'
import type { DynamicNpc } from '../../src/data/people/person'
import { Maps } from '../../src/map'
import { YT } from '../../src/namespace'
import { E } from '../../src/rules'
import { World } from '../../src/world'
import { drawMapName } from '../../src/world/drawing/banner'
import { festivePieces } from '../../src/world/drawing/festive'
import { drawPointer } from '../../src/world/drawing/pointer'
import { standIn } from '../harness'
import { abroad, given } from './abroad'

type Ctx = CanvasRenderingContext2D

beforeEach(() => {
  // Counts of built pictures mean something only when no figure is left over from an earlier test.
  World.forgetFigures()
  RenderStats.reset()
})

afterEach(() => {
  BakeBudget.adapt(0)
  FXOpts.resetAll()
  vi.restoreAllMocks()
})

function black(): Ctx {
  const ctx = context(newCanvas(540, 960))
  ctx.fillRect(0, 0, 540, 960)
  return ctx
}

const pixel = (ctx: Ctx, x: number, y: number) => [...ctx.getImageData(x, y, 1, 1).data.slice(0, 3)]

/** Draws one frame where only a single pixel of it has room: what it takes from the caches is the same. */
function glance(): void {
  BakeBudget.beginFrame()
  World.draw(context(newCanvas(1, 1)))
  BakeBudget.endFrame()
}

/** Shows one frame. Tells of each figure and each name plate where on the map the feet are, in the order of drawing. */
function show(): { figures: string[]; names: string[]; areNamesAbove: boolean } {
  const ctx = black()
  // Taken before the spy replaces it; calling ctx.drawImage from inside the spy would never end.
  const copy = ctx.drawImage
  const figures: string[] = []
  const names: string[] = []
  let areNamesAbove = true
  vi.spyOn(ctx, 'drawImage').mockImplementation((...args: unknown[]) => {
    const [{ width, height }, x, y] = args as [HTMLCanvasElement, number, number]
    const feet = (left: number, top: number) => `${x + left + World.camX}, ${y + top + World.camY}`
    // Pictures are told apart by their size alone. A figure of 120 × 132 has its feet at 60, 118
    // within the picture, a name plate of 160 × 26 belongs to feet at 80, 3; adding the camera
    // turns both into places on the map. If those sizes change, the lists stay empty.
    if (width === 120 && height === 132) {
      // Turns false for good once a figure is drawn after a name.
      areNamesAbove &&= names.length === 0
      figures.push(feet(60, 118))
    }
    if (width === 160 && height === 26) names.push(feet(80, 3))
    Reflect.apply(copy, ctx, args)
  })
  BakeBudget.beginFrame()
  World.draw(ctx)
  BakeBudget.endFrame()
  return { figures, names, areNamesAbove }
}

test('people stand from the back to the front, the hero before those on his line, and names above them all', () => {
  abroad('jianye', 27, 26)
  const feet = DATA.NPCS.filter(({ map }) => map === 'jianye').map(({ x, y }) => [32 * x + 16, 32 * y + 28] as const)
  // Sideways the reach is half the screen and half a figure, 270 + 60 = 330, with the hero in the
  // middle.
  const seen = feet.filter(
    ([x, y]) => Math.abs(x - World.px) <= 330 && y - World.camY >= -120 && y - World.camY <= 1020,
  )
  // Sorting keeps the order of equals, and the hero is added last. On a tie he is therefore drawn
  // later, which puts him in front.
  const inDepth = [...seen, [World.px, World.py] as const].sort((a, b) => a[1] - b[1])
  const { figures, names, areNamesAbove } = show()
  expect(seen.length).toBeGreaterThan(4)
  expect(figures).toEqual(inDepth.map(String).map((point) => point.replace(',', ', ')))
  expect(names).toHaveLength(seen.length)
  expect(areNamesAbove).toBe(true)
})

test('behind a house the hero shimmers through', () => {
  abroad('jianye', 27, 26)
  // Figures with the hero's feet: one in the normal order, and a second one when a house hides
  // him.
  const behind = () => show().figures.filter((feet) => feet === `${World.px}, ${World.py}`)
  expect(behind()).toHaveLength(1)
  abroad('jianye', 25, 29)
  expect(behind()).toHaveLength(2)
})

test('a festival puts something up at the foot of each lamp, and beside its envoy', () => {
  abroad('changan', 24, 19)
  // Counts lamps at least 30 px from the sides and 40 px from the top and bottom of the screen.
  // Others nearer the edge may be decorated too, hence the comparison with "or equal" below.
  const lamps = Maps.get('changan').objs.filter(
    ({ type, tx, ty }) =>
      type === 'lamp' && Math.abs(32 * tx - World.camX - 270) < 240 && Math.abs(32 * ty - World.camY - 480) < 440,
  )
  const ctx = black()
  const pieces = () => festivePieces(ctx, Maps.get('changan')).length
  expect(pieces()).toBe(0)
  let envoy: DynamicNpc | null = null
  // The function reads the variable anew at each call, so setting the envoy later is enough to
  // make him appear.
  YT.Fest = standIn<Fest>({ decoTheme: (map) => (map === 'changan' ? 'national' : null), npc: () => envoy })
  expect(lamps.length).toBeGreaterThan(3)
  const street = pieces()
  expect(street).toBeGreaterThanOrEqual(lamps.length)
  envoy = { id: 'envoy', name: '', map: 'changan', x: 24, y: 18, role: 'fest', dialog: [] }
  expect(pieces()).toBe(street + 2)
  expect(festivePieces(ctx, Maps.get('difu'))).toEqual([])
  YT.Fest = undefined
})

test('a figure is painted once for each moment of its breath, and again only in other clothes', () => {
  const { player } = abroad('donghai', 20, 6)
  /** Lets the hero breathe through, and counts the pictures. */
  const breathe = () => {
    RenderStats.reset()
    for (let moment = 0; moment < 16; moment++) {
      // 6.2832 is a full turn, so sixteen steps bring the breath back to where it began and a
      // second round meets the same pictures.
      World.phase += 6.2832 / 16
      glance()
    }
    return RenderStats.humanBakes
  }
  expect(breathe()).toBe(16)
  // However many others are painted, whoever is in view stays.
  for (let i = 0; i < 400; i++) {
    // The hero's 16 pictures and 400 strangers are more than the 320 that may be kept, so some
    // have to go. Regular frames in between show that the hero is in use.
    if (i % 20 === 0) glance()
    World.bakeHuman(`stranger ${i}`, {})
  }
  expect([World._humanBakeN <= 320, breathe()]).toEqual([true, 0])

  for (const [id, pictures] of [
    ['n_0', 0],
    ['a_0', 16],
  ] as const) {
    E.bagAdd(player, id)
    E.equip(player, id)
    expect(breathe(), id).toBe(pictures)
  }
  FXOpts.toggle('groundShadow')
  expect(breathe(), 'without shadows').toBe(16)
})

test.each([
  [0, 0],
  [1, 1],
  [3, 3],
  [9, 4],
])('a frame that may build %i pictures paints %i figures ahead', (limit, ahead) => {
  abroad('jianye', 20, 26)
  BakeBudget.frameLimit = limit
  const { figures } = show()
  expect(figures.length).toBeGreaterThan(4)
  // Figures in view are painted whatever the limit, even at 0. The limit rules only those painted
  // ahead, and these stop at 4: a limit of 9 gives the figures in view and 4 more.
  expect(RenderStats.humanBakes).toBe(figures.length + ahead)
})

// biome-ignore format: a table
test.each([
  ['in view: a ring',           { kind: 'npc', x: 100, y: 500 },   [130, 502]],
  ['in view: a triangle',       { kind: 'npc', x: 100, y: 500 },   [100, 412]],
  ['just outside: still these', { kind: 'npc', x: -20, y: 500 },   [ 10, 502]],
  ['to the left',               { kind: 'boss', x: -25, y: 480 },  [ 26, 480]],
  ['straight above',            { kind: 'portal', x: 270, y: -99 }, [270, 12]],
  ['wherever monsters are',     { kind: 'hunt' },                  null],
] as const)('the pointer to a goal %s', (_, goal, lit) => {
  abroad('jianye', 17, 20)
  World.startAutoQuest()
  // With the camera at zero, places on the map and on the screen are the same numbers. The ring is
  // probed 30 px right of and 2 px below the goal: 100, 500 gives 130, 502, and -20, 500 gives 10,
  // 502. At -25 the mark at the edge takes over.
  given({ camX: 0, camY: 0 })
  vi.spyOn(World, 'goalTarget').mockReturnValue(goal)
  const ctx = black()
  drawPointer(ctx)
  // Every fourth value starting at 1 is green, and the canvas was black, so any bright green comes
  // from the pointer.
  const isLit = ctx.getImageData(0, 0, 540, 960).data.some((value, i) => i % 4 === 1 && value > 100)
  expect(isLit).toBe(lit !== null)
  if (lit) expect(pixel(ctx, lit[0], lit[1])[1]).toBeGreaterThan(100)
})

test.each([30, 60, 120])('the name of a map shows for two seconds, also at %i frames a second', (pace) => {
  const ctx = black()
  abroad('jianye', 17, 20)
  drawMapName(ctx)
  World.enter('donghai', 'jianye')
  let frames = 0
  while (World.mapNameT > 0 && frames < 999) {
    // Time moves by the length of a frame, so the number of frames may differ while the seconds
    // stay at about 2.2. The limit of 999 only stops a loop that would not end.
    World.time += 1 / pace
    drawMapName(ctx)
    frames++
  }
  expect(frames / pace).toBeCloseTo(2.2, 1)
})

test('night falls as a tint, and lamps shine through it', () => {
  abroad('donghai', 20, 19)
  const lamp = (type: string, tx: number) => ({ type, tx, ty: 12, sprite: null, sortY: 0, vb: 0 })
  // The camera puts the lamp at 78 and the bush at 462, both 192 px from the hero at 270. The bush
  // has to stay as dark as the night, which shows that the light belongs to the lamp.
  const map = { ...Maps.get('donghai'), objs: [lamp('soulLamp', 14), lamp('bush', 26)] }
  // The flames are at their weakest.
  given({ map, skyPhase: 0, time: (3 * Math.PI) / 14 })
  const night = vi.spyOn(World, 'nightFactor').mockReturnValue(1)
  const look = () => {
    const ctx = black()
    World.drawNight(ctx)
    return [
      [270, 456],
      [78, 246],
      [462, 246],
    ].map(([x = 0, y = 0]) => pixel(ctx, x, y))
  }
  // A precision of -1 allows a channel to be off by less than 5.
  const near = (...color: number[]) => color.map((channel) => expect.closeTo(channel, -1))
  const dark = near(9, 13, 34)
  expect(look()).toEqual([near(79, 67, 65), near(54, 50, 111), dark])
  FXOpts.set('nightLamp', false)
  expect(look()).toEqual([dark, dark, dark])
  night.mockReturnValue(0)
  expect(look()).toEqual([
    [0, 0, 0],
    [0, 0, 0],
    [0, 0, 0],
  ])
})

test('plates stay until there are too many of them', () => {
  const paint = vi.fn()
  for (let i = 0; i < 97; i++) World.txtBake(`plate ${i}`, 9, 9, paint)
  // Room is for 96 plates, so the 97th pushes out plate 0. Asking again paints that one only, 97 +
  // 1 = 98. It comes last because painting it pushes out another.
  for (const i of [1, 96, 0]) World.txtBake(`plate ${i}`, 9, 9, paint)
  expect(paint).toHaveBeenCalledTimes(98)
})
