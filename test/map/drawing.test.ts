/*
 * Draws maps into canvases and judges the outcome by reading pixels back, by hashing a whole
 * picture, or by the counts in RenderStats. Small maps come from land, and frame wraps a drawing
 * in one round of BakeBudget, which limits how many pictures may be built. Quality, the chunk
 * cache, the counters, the FXOpts switches and YT.World are shared by the tests, so the hooks set
 * them back around each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Art } from '../../src/art'
import { BakeBudget, context, FXOpts, hash2, canvas as newCanvas, Quality, RenderStats } from '../../src/core'
import { Maps } from '../../src/map'
import { chunks } from '../../src/map/drawing/caches'
import { drawGround } from '../../src/map/drawing/ground'
import { drawSky, drawSkyline } from '../../src/map/drawing/horizon'
import type { MapInstance, MapObject } from '../../src/map/instance'
import { YT } from '../../src/namespace'
import type { World } from '../../src/world/world'
import { standIn } from '../harness'

type Ctx = CanvasRenderingContext2D
const { TT } = Maps

beforeEach(() => {
  Quality.set('mobile')
  Maps.clearChunks()
  RenderStats.reset()
})

// An error inside frame skips its own endFrame, so the call here also closes what a failed test
// has left open.
afterEach(() => {
  BakeBudget.adapt(0)
  BakeBudget.endFrame()
  Maps._setObjComposite(true)
  YT.World = undefined
  FXOpts.resetAll()
  vi.restoreAllMocks()
})

const view = (w = 540, h = 960): Ctx => context(newCanvas(w, h))
const pixel = (ctx: Ctx, x: number, y: number) => [...ctx.getImageData(x, y, 1, 1).data]
const pixels = (ctx: Ctx) => ctx.getImageData(0, 0, ctx.canvas.width, ctx.canvas.height).data
/** A number that stands for a whole picture. */
const digest = (ctx: Ctx) => new Uint32Array(pixels(ctx).buffer).reduce((sum, value) => (31 * sum + value) >>> 0, 7)
/** Colours may differ by a few steps, as browsers round them. */
const near = (color: number[]) => color.map((channel) => expect.closeTo(channel, -1))

/**
 * The counter gives each land an id of its own, so nothing kept under a map's id can pass from one
 * land to the next.
 */
let lands = 0

/** A map with the ground that the function names, and these things on it. */
function land(w: number, h: number, groundAt: (x: number, y: number) => number, objs: MapObject[] = []): MapInstance {
  // Tiles are stored row by row: on a map 24 wide, index 25 is tile (1, 1).
  const ground = Uint8Array.from({ length: w * h }, (_, i) => groundAt(i % w, Math.floor(i / w)))
  const waterMask = ground.map((code) => Number(code === TT.WATER))
  const { def } = Maps.get('jianye')
  // coll is the very array of waterMask, so water is all that blocks here. The definition is
  // borrowed from jianye, while size, id and objects are the land's own.
  return { ...{ def, id: `land ${++lands}`, name: '', w, h, bossObj: null }, ground, waterMask, coll: waterMask, objs }
}

/** Shows one frame that may build so many pictures. */
function frame(show: () => void, limit = Number.POSITIVE_INFINITY): void {
  BakeBudget.beginFrame()
  BakeBudget.frameLimit = limit
  show()
  BakeBudget.endFrame()
}

/** The ground of a map, as a view of 800 × 800 pixels shows it. */
function ground(map: MapInstance, { x = 0, time = 0, limit = Number.POSITIVE_INFINITY } = {}): Ctx {
  const ctx = view(800, 800)
  frame(() => drawGround(ctx, map, x, 0, 800, 800, time), limit)
  return ctx
}

test('what lies on the ground lies where players know it', () => {
  // At 32 pixels a tile, the paving changes at y = 256 and y = 576. The grate at y = 259 thus lies
  // just below the first border, and the flower at y = 677 in the grass.
  const ctx = ground(land(24, 24, (_, y) => (y < 8 ? TT.QING : y < 18 ? TT.SLATEJ : TT.GRASS)))
  // biome-ignore format: a table
  const details = [
    ['a flower',                           371, 677, [243, 177, 181]],
    ['moss, above its tile and beside it', 560, 168, [103, 126, 121]],
    ['fallen leaves',                      284,  79, [135, 132, 119]],
    ['petals',                             662, 154, [150, 154, 144]],
    ['a chipped corner, a tile above',       2, 426, [113, 127, 131]],
    ['grass in a joint',                   450, 316, [107, 143,  94]],
    ['a grate at the upper kerb',          270, 259, [ 74,  83,  87]],
  ] as const
  // A precision of -1 lets each channel differ by less than 10 / 2 = 5. Alpha is left out.
  for (const [what, x, y, color] of details) expect(pixel(ctx, x, y).slice(0, 3), what).toEqual(near([...color]))
})

test('light and shade lie over the ground in wide patches', () => {
  const ctx = ground(land(24, 24, () => TT.XUAN))
  // The tile's picture without any light: one of 16 variants, chosen by the same hash of the
  // position that the ground has to use. With another choice the differences would show the
  // variant and not the light.
  const bare = (tx: number, ty: number) => pixel(context(Art.tile('xuan', hash2(tx, ty) % 16)), 1, 1)
  const change = (tx: number, ty: number) =>
    pixel(ctx, 32 * tx + 1, 32 * ty + 1).map((channel, i) => channel - (bare(tx, ty)[i] ?? 0))
  const [light] = change(0, 0)
  const [shade] = change(20, 3)
  expect(light).toBeGreaterThan(7)
  expect(shade).toBeLessThan(0)
  expect(change(10, 10)).toEqual([0, 0, 0, 0])
})

test('a fine ground lets its kinds fade into each other, and is the same elsewhere', () => {
  const map = land(24, 24, (x, y) => (x < 10 ? TT.SAND : y < 10 ? TT.JADE : TT.WATER))
  const plain = pixels(ground(map))
  // The map keeps its id and the chunks are not cleared, so pieces painted at the lower quality
  // must not be used again. If they were, columns would stay empty, its minimum would be Infinity
  // and the test would fail.
  Quality.set('high')
  const fine = pixels(ground(map))
  const columns = new Set<number>()
  const rows = new Set<number>()
  for (let i = 0; i < fine.length; i += 4) {
    if (fine[i] === plain[i] && fine[i + 1] === plain[i + 1] && fine[i + 2] === plain[i + 2]) continue
    const [x, y] = [(i / 4) % 800, Math.floor(i / 4 / 800)]
    // The borders lie at 10 * 32 = 320. Changes in columns 315 to 324 belong to the upright
    // border; a change anywhere else is counted by its row and has to lie near the level one.
    if (Math.abs(x - 319.5) < 5) columns.add(x)
    else rows.add(y)
  }
  // The fade must reach both sides of the border, not just soften one of the two grounds.
  expect(Math.min(...columns)).toBeLessThan(319)
  expect(Math.max(...columns)).toBeGreaterThan(320)
  expect(Math.min(...rows)).toBeGreaterThanOrEqual(315)
  expect(Math.max(...rows)).toBeLessThan(325)
})

test('water moves four times a second and begins anew', () => {
  const lake = land(24, 24, () => TT.WATER)
  const at = (time: number) => digest(ground(lake, { time }))
  const start = at(0)
  expect(at(0.24)).toBe(start)
  expect(at(0.25)).not.toBe(start)
  expect(at(1)).toBe(start)
})

test('the ground is painted from the middle of the view outwards, a few pieces in each frame', () => {
  const map = land(40, 34, () => TT.QING)
  // The third part of a key is the piece's column and row. A Map keeps the order of insertion, so
  // the keys tell the order of painting.
  const painted = () => [...chunks.entries.keys()].map((key) => key.split('|')[2]).join(' ')
  const wait = (frames: number, budget = 99) => {
    // Two limits apply, and the smaller one wins: the frame allows 3 pieces, the call allows
    // budget.
    for (let i = 0; i < frames; i++) frame(() => Maps.preBakeChunks(map, 0, 0, 540, 960, budget), 3)
  }
  wait(1)
  expect(painted()).toBe('1,2 2,2 1,1')
  wait(1, 1)
  expect(painted()).toBe('1,2 2,2 1,1 2,1')
  wait(9)
  // After four pieces, 16 are left, which take six frames of three. The further frames show that
  // nothing beyond these 20 is painted.
  expect(painted()).toBe('1,2 2,2 1,1 2,1 1,3 2,3 0,2 3,2 0,1 3,1 0,3 3,3 1,0 2,0 1,4 2,4 0,0 3,0 0,4 3,4')
})

test('a plain colour stands for ground that is not painted yet, as far as the map reaches', () => {
  const map = land(12, 12, (x) => (x < 3 ? TT.WATER : TT.SAND))
  // The map is 384 pixels square and touches four pieces. One may be painted and three are put
  // off, yet the far corner at (383, 383) already has the colour of sand, and x = 384 stays
  // transparent.
  const ctx = ground(map, { limit: 1 })
  const SAND = [0xe0, 0xcd, 0x9c, 255]
  expect([pixel(ctx, 257, 1), pixel(ctx, 383, 383)]).toEqual([SAND, SAND])
  expect(pixel(ctx, 384, 1)[3]).toBe(0)
  expect(RenderStats).toMatchObject({ chunkBakes: 1, chunkDefers: 3 })
})

test('nothing is painted for a view that looks past the map', () => {
  const map = land(43, 20, () => TT.SAND)
  // The map ends at 43 * 32 = 1376 pixels. The first view ends at -400, and the second begins at
  // 1408, just one tile past the edge.
  for (const x of [-1200, 44 * 32, 52 * 32]) ground(map, { x })
  for (const x of [-1200, 52 * 32]) frame(() => Maps.preBakeChunks(map, x, 0, 540, 960, 99))
  expect(RenderStats).toMatchObject({ chunkBakes: 0, chunkDefers: 0 })
})

/** Something so high whose picture ends at its root, at a height of the map. */
const thing = (name: string, height: number, root: number, sortY: number): MapObject => ({
  ...{ type: 'lamp', tx: 3, ty: 0, oy: root - height, vb: root, sortY },
  sprite: Object.assign(newCanvas(32, height), { _objKey: name }),
})

test('things hide those behind them and nobody before them, whatever their order in the list', () => {
  const guardian: MapObject = { type: 'boss', tx: 3, ty: 9, sprite: null, sortY: 320, vb: 320 }
  // The list is out of order on purpose of the check: the tree is rooted at 300 but comes before
  // the house, rooted at 250.
  const things = [thing('tree', 120, 300, 200), thing('house', 90, 250, 220), guardian, thing('rock', 40, 400, 400)]
  const ctx = view()
  const seen: string[] = []
  // Pieces of ground carry no _objKey and are passed over, so only things and characters are
  // noted.
  vi.spyOn(ctx, 'drawImage').mockImplementation((picture: CanvasImageSource) => {
    if ('_objKey' in picture) seen.push(String(picture._objKey))
  })
  // Layers are given in the view, whose top is at 70 in the world: feet at 249 become y = 179.
  const layers = [249, 250, 299, 300, 900].map((feet) => ({ y: feet - 70, draw: () => seen.push(String(feet)) }))
  // Without composites the sprites themselves reach drawImage, and with them their _objKey.
  Maps._setObjComposite(false)
  const map = land(20, 20, () => TT.SAND, things)
  Maps.draw(ctx, map, 0, 70, 540, 960, 0, { layers })
  // Feet at 249 are drawn before the house and feet at 250 after it, so a character level with a
  // root stands in front. The rock's picture only begins at 400 - 40 = 360, below all feet but the
  // last, so it can come first.
  expect(seen).toEqual(['rock', '249', 'house', '250', '299', 'tree', '300', '900'])
  expect(map.objs).toEqual(things)
})

test('a character that fails leaves the context and the budget as they were', () => {
  const ctx = view()
  const draw = () => {
    ctx.globalAlpha = 0.5
    throw new Error('no face')
  }
  // The error has to reach the caller, although the alpha of 0.5 that the character left behind
  // must be undone on the way.
  expect(() => Maps.draw(ctx, Maps.get('jianye'), 0, 0, 540, 960, 0, { layers: [{ y: 0, draw }] })).toThrow('no face')
  expect(ctx.globalAlpha).toBe(1)
  expect(BakeBudget.openFrame()).toBe(true)
})

test.each(['cloud', 'water', 'portal', 'mist', 'objShadow', 'vignette', 'skyfar', 'shafts'])(
  'the switch "%s" takes something from the picture',
  (name) => {
    const show = () => {
      const ctx = view()
      frame(() => Maps.draw(ctx, Maps.get('guojing'), 900, 100, 540, 960, 3))
      return digest(ctx)
    }
    const whole = show()
    // Two equal pictures prove that neither time nor the caches change the result, so a later
    // difference comes from the switch alone.
    expect(show()).toBe(whole)
    FXOpts.set(name, false)
    expect(show()).not.toBe(whole)
  },
)

test('a camera that stands still builds nothing', () => {
  const ctx = view()
  const show = () => {
    for (let time = 0; time < 8; time += 0.4)
      frame(() => {
        Maps.preBakeChunks(Maps.get('changan'), 300, 200, 540, 960, 8)
        Maps.draw(ctx, Maps.get('changan'), 300, 200, 540, 960, time)
      }, 3)
  }
  // A frame may build only three pictures, so two rounds through the same times fill the caches
  // before the third is watched.
  show()
  show()
  const made = vi.spyOn(document, 'createElement')
  show()
  expect(made).not.toHaveBeenCalled()
})

// biome-ignore format: a table
test.each([
  ['noon',       0.5,  [255, 238, 196], 0.16],
  ['midnight',   0,    [ 33,  46,  92], 0.36],
  ['dusk',       0.68, [ 88,  94,  45], 0.356],
  ['nightfall',  0.74, [ 94,  99,  83], 0.329],
] as const)('the sky at %s', (_, skyPhase, color, alpha) => {
  YT.World = standIn<World>({ skyPhase, nightFactor: () => (1 + Math.cos(2 * Math.PI * skyPhase)) / 2 })
  const ctx = view()
  // The sky is laid over opaque black, so a channel ends up as colour times alpha: red at noon is
  // 255 * 0.16 = 40.8.
  ctx.fillRect(0, 0, 540, 960)
  drawSky(ctx, 540)
  expect(pixel(ctx, 270, 0).slice(0, 3)).toEqual(color.map((channel) => expect.closeTo(channel * alpha, -0.5)))
})

test('peaks and walls reach from edge to edge, wherever the camera stands', () => {
  for (const tint of ['ghost', 'tang'])
    for (const camX of [-270, 0, 333]) {
      const ctx = view()
      drawSkyline(ctx, tint, camX, 540, 960)
      const gaps = Array.from({ length: 540 }, (_, x) => x).filter((x) => pixel(ctx, x, 40)[3] === 0)
      expect(gaps, `${tint} at ${camX}`).toEqual([])
    }
})

test('the tower on the wall passes the view slowly', () => {
  const towerAt = (camX: number) => {
    const ctx = view()
    drawSkyline(ctx, 'tang', camX, 540, 960)
    const row = Array.from({ length: 540 }, (_, x) => x).filter((x) => pixel(ctx, x, 3)[3] !== 0)
    // The middle between the first and the last painted pixel of the row is the tower's place.
    return ((row[0] ?? 0) + (row.at(-1) ?? 0)) / 2
  }
  // The tower moves 0.06 pixels for each pixel of the camera: 1000 to the right shift it from 150
  // to 90.
  expect([-300, 0, 1000].map(towerAt)).toEqual([168, 150, 90].map((x) => expect.closeTo(x, -0.5)))
})
