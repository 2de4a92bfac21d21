/*
 * Draws single objects, guardians, the land beyond a map's edge and the small maps, and compares
 * the pixels. Most checks paint the same thing twice on equal grey with one condition changed, and
 * look at where the two pictures differ. A frame of BakeBudget is open throughout each test, and
 * calling frame again begins another with a new limit. Caches, counters and switches are shared,
 * so the hooks reset them; cache sizes and RenderStats tell when something was built anew.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { BakeBudget, baked, context, FXOpts, canvas as newCanvas, RenderStats, TILE } from '../../src/core'
import { DATA } from '../../src/data'
import { Maps } from '../../src/map'
import type { MapDefinition } from '../../src/map/definitions/definition'
import { drawMapObj } from '../../src/map/drawing/objects'
import { drawOutside } from '../../src/map/drawing/outside'
import type { MapInstance, MapObject } from '../../src/map/instance'
import { YT } from '../../src/namespace'
import type { World } from '../../src/world/world'
import { standIn } from '../harness'

type Ctx = CanvasRenderingContext2D
type Pixels = Uint8ClampedArray

/** Opens a frame that may build so many pictures. */
function frame(limit = Number.POSITIVE_INFINITY): void {
  // A limit of 0 lets nothing be built, which shows how a drawing copes without its cached
  // picture.
  BakeBudget.frameLimit = limit
  BakeBudget.beginFrame()
}

beforeEach(() => {
  Maps.clearChunks()
  RenderStats.reset()
  frame()
})

afterEach(() => {
  BakeBudget.endFrame()
  // The limit outlives the frame, so one of 0 or of infinity would otherwise pass to the next
  // test.
  BakeBudget.frameLimit = 3
  Maps._setObjComposite(Maps.OBJ_COMPOSITE_DEFAULT)
  FXOpts.resetAll()
  YT.World = undefined
})

/** What is painted on grey. */
function painted(w: number, h: number, paint: (ctx: Ctx) => void): Pixels {
  const ctx = context(newCanvas(w, h))
  // An opaque middle grey shows both shadows, which darken it, and light, which brightens it.
  ctx.fillStyle = '#888'
  ctx.fillRect(0, 0, w, h)
  paint(ctx)
  return ctx.getImageData(0, 0, w, h).data
}

const isSame = (a: Pixels, b: Pixels) => a.every((value, i) => value === b[i])

/** The places where two pictures of one width differ by more than roundings do. */
function differences(a: Pixels, b: Pixels, width: number): { x: number; y: number }[] {
  const places: { x: number; y: number }[] = []
  for (let i = 0; i < a.length; i += 4) {
    // Steps of up to 3 in a channel count as rounding. Alpha is not compared, as the grey makes
    // all of it opaque.
    const apart = [0, 1, 2].some((k) => Math.abs((a[i + k] ?? 0) - (b[i + k] ?? 0)) > 3)
    // The index is turned back into a place: with a width of 200, i = 80820 is pixel 20205, which
    // is x = 5 and y = 101.
    if (apart) places.push({ x: (i / 4) % width, y: Math.floor(i / 4 / width) })
  }
  return places
}

/** One of each type of things and of buildings. */
const everyKind = () => {
  const all = Maps.ids().flatMap((id) => Maps.get(id).objs.filter(({ sprite }) => sprite))
  // Later entries replace earlier ones with the same name, so the last object of each kind
  // represents it.
  return [...new Map(all.map((o) => [nameOf(o), o])).values()]
}
/**
 * A key has parts divided by a bar, and the first names the kind; variants of one kind thus count
 * as one.
 */
const nameOf = ({ sprite }: MapObject) => sprite?._objKey.split('|')[0] ?? ''

/** An object with 40 pixels of ground around it. */
const view = (o: MapObject, time = 0) => {
  const { width = 0, height = 0 } = o.sprite ?? {}
  return painted(width + 80, height + 80, (ctx) => drawMapObj(ctx, o, 40, 40, time))
}

test('a shadow lies below the middle of its object, where it stands', () => {
  for (const o of everyKind()) {
    const { width = 0 } = o.sprite ?? {}
    FXOpts.set('objShadow', true)
    const shaded = view(o)
    FXOpts.set('objShadow', false)
    // Both pictures differ only in the switch, so what is left is the shadow alone, in coordinates
    // that include the margin of 40.
    const shadow = differences(shaded, view(o), width + 80)
    const [xs, ys] = [shadow.map(({ x }) => x), shadow.map(({ y }) => y)]
    // A building stands on the lower edge of its picture, also a bridge that people cross.
    const foot = 40 + (o.th ? (o.sprite?.height ?? 0) : o.vb - TILE * o.ty - (o.oy ?? 0))
    // The shadow has to begin at or above the foot and end at or below it. For things other than
    // buildings the foot is the root within the picture: vb = 320 at ty = 10 with oy = -40 gives
    // row 40, plus the margin.
    expect([Math.min(...ys) <= foot, Math.max(...ys) >= foot], `${nameOf(o)} at ${foot}`).toEqual([true, true])
    // That of a building also reaches to the right.
    const middle = (Math.min(...xs) + Math.max(...xs) + 1) / 2 - 40
    // For a picture 32 wide, a shadow from x = 40 to 71 has its middle at (40 + 71 + 1) / 2 - 40 =
    // 16, just half the width.
    if (!o.tw) expect(Math.abs(middle - width / 2), `${nameOf(o)} around ${middle}`).toBeLessThan(3)
  }
})

test('an object looks the same before its picture is built, and after', () => {
  for (const o of everyKind()) {
    // The first view must come under the limit of 0. Once the picture is in the cache, both views
    // would use it and the comparison would prove nothing.
    frame(0)
    const before = view(o, 1)
    frame()
    expect(differences(before, view(o, 1), (o.sprite?.width ?? 0) + 80), nameOf(o)).toEqual([])
  }
})

test('equal objects share a picture, and a full cache forgets the oldest half', () => {
  const [tree] = Maps.get('huaguo').objs.filter(({ type }) => type === 'tree') as [MapObject]
  const thing = (i: number) =>
    Object.assign(
      baked(4, 4, () => {}),
      { _objKey: `thing ${i}` },
    )
  const show = (o: MapObject) => {
    // Each call gets a new frame, so the budget never keeps a picture out of the cache.
    frame()
    drawMapObj(context(newCanvas(1, 1)), o, 0, 0, 0)
    return Maps._cacheSizes().objComps
  }
  expect([show(tree), show({ ...tree, tx: 3 })]).toEqual([1, 1])
  // The tree and 159 things fill the cache to 160.
  for (let i = 1; i < 160; i++) show({ ...tree, sprite: thing(i) })
  // Showing the tree again marks it as just used. The next new picture is one too many, and 80 are
  // left.
  expect([show(tree), show({ ...tree, sprite: thing(160) })]).toEqual([160, 80])
  const built = RenderStats.objCompositeBakes
  // The tree was the first to be built, yet it is still there and nothing is built again: age is
  // counted from the last use. The entries are evaluated from left to right, so the counter is
  // read after the tree was drawn.
  expect([show(tree), RenderStats.objCompositeBakes], 'the tree was still in use').toEqual([80, built])
  Maps._setObjComposite(false)
  // Without composites the object is drawn but adds nothing to the cache.
  expect(show({ ...tree, sprite: thing(161) })).toBe(80)
})

test('a banner sways, and a house lights up at night', () => {
  const [banner] = Maps.get('changan').objs.filter(({ type }) => type === 'banner') as [MapObject]
  // The sway repeats after one second: 1.7 looks like 0.7, while 0.9 does not.
  expect([0.9, 1.7].map((time) => isSame(view(banner, time), view(banner, 0.7)))).toEqual([false, true])

  const [house] = Maps.get('jianye').objs.filter(({ type }) => type === 'house') as [MapObject]
  const light = (night: number) => {
    YT.World = standIn<World>({ nightFactor: () => night })
    // The sum over all channels measures brightness, as everything else in the view stays the
    // same.
    return view(house).reduce((sum, value) => sum + value, 0)
  }
  const [noon, dusk, midnight] = [light(0), light(0.5), light(1)]
  expect([noon < dusk, dusk < midnight]).toEqual([true, true])
})

/**
 * With the guardian on tile (0, 0), its feet are at (16, 32) in the world. That is why a camera at
 * 16 - x, 32 - y puts them at (x, y).
 */
const guardian = { def: { boss: { x: 0, y: 0, id: 'yanluowang' } } }

/** The guardian with its feet at a point of the view. */
const drawGuardian = (ctx: Ctx, x: number, y: number, time: number) =>
  Maps.drawBoss(ctx, guardian, 16 - x, 32 - y, time, true)
const standing = (time: number) => painted(200, 250, (ctx) => drawGuardian(ctx, 100, 200, time))

test('a guardian costs one picture for a sixth of a second, and none out of sight', () => {
  const ctx = context(newCanvas(1, 1))
  const costs = (x: number, y: number, time: number) => {
    // The counter is read before and after, so each call gives only its own cost.
    const { bossBakes } = RenderStats
    frame()
    drawGuardian(ctx, x, y, time)
    return RenderStats.bossBakes - bossBakes
  }
  // A step lasts a sixth of a second: 1 and 1.1 both fall into step 6, and 1.2 falls into step 7.
  expect([costs(100, 200, 1), costs(100, 200, 1.1), costs(100, 200, 1.2)]).toEqual([1, 0, 1])
  // The guardian is drawn while its feet are between -200 and 740 across and between -250 and 1080
  // down. Each place gets its own time, as a picture already in the cache would cost nothing. The
  // canvas of one pixel plays no part in this.
  const seen = [costs(-199, 0, 2), costs(739, 0, 3), costs(0, -249, 4), costs(0, 1079, 5)]
  const unseen = [costs(-201, 0, 6), costs(741, 0, 6), costs(0, -251, 6), costs(0, 1081, 6)]
  expect([seen, unseen]).toEqual([
    [1, 1, 1, 1],
    [0, 0, 0, 0],
  ])
  // A map without a guardian must pass without an error and without a picture.
  Maps.drawBoss(ctx, { def: {} }, 0, 0, 7)
  // The calls above have left 2 + 4 = 6 pictures, and 19 more make 25, the number at which the
  // cache drops back to 12.
  for (let i = 0; i < 19; i++) drawGuardian(ctx, 100, 200, 10 + i)
  expect(Maps._cacheSizes().bossSprites, 'after the 25th').toBe(12)
})

test('a guardian is there even when a frame can build no more, and its light can be switched off', () => {
  frame(0)
  const lit = standing(1)
  const nothing = painted(200, 250, () => {})
  // Comparing with bare grey proves that a body was painted, and not just a few pixels of light.
  expect(differences(lit, nothing, 200).length).toBeGreaterThan(2000)
  FXOpts.set('bossFx', false)
  expect(isSame(standing(1), lit)).toBe(false)
  FXOpts.set('bossFx', true)
  // The time is the same in all three pictures, so the switch has to take effect at once, even
  // within one step.
  expect(isSame(standing(1), lit)).toBe(true)
})

/** The surroundings of a map's upper left corner. */
const corner = (id: string, changes: Partial<MapDefinition>) => {
  const map = Maps.get('huaguo')
  // The map is copied with its definition, as Maps.get hands the same map to other tests. The id
  // is changed as well, so each variant is a map of its own.
  const changed: MapInstance = { ...map, id, def: { ...map.def, ...changes } }
  return painted(100, 100, (ctx) => drawOutside(ctx, changed, -50, -50, 100, 100))
}

test('cities end at walls, mountains at cliffs and fields at water, unless the map says otherwise', () => {
  const barriers = (['wall', 'cliff', 'water'] as const).map((barrier) => corner(barrier, { barrier }))
  const found = (['city', 'mountain', 'field'] as const).map((theme) => {
    const picture = corner(theme, { theme })
    return barriers.map((barrier) => isSame(barrier, picture))
  })
  // Each row is a theme and each column a barrier; a theme must match its own barrier and no
  // other.
  expect(found).toEqual([
    [true, false, false],
    [false, true, false],
    [false, false, true],
  ])
})

test('what stands beyond the edge is never cut off by it', () => {
  const map = Maps.get('huaguo')
  const [w, h] = [TILE * (map.w + 2), TILE * (map.h + 2)]
  // The view starts 150 pixels outside the map and its border of one tile, so that rectangle
  // begins at (150, 150) in the picture.
  const around = (m: MapInstance) =>
    painted(w + 300, h + 300, (ctx) => drawOutside(ctx, m, -TILE - 150, -TILE - 150, w + 300, h + 300))
  const things = differences(around(map), around({ ...map, objs: [] }), w + 300)
  const isCut = ({ x, y }: { x: number; y: number }) => x >= 150 && x < 150 + w && y >= 150 && y < 150 + h
  // Without objects nothing stands outside, so the differences are the things. More than 10000 of
  // them rule out an empty result, and none may reach into the rectangle.
  expect([things.length > 10000, things.filter(isCut)]).toEqual([true, []])
})

test('the land beyond the edge stays in its place while the camera moves', () => {
  const land = (camX: number, camY: number) => {
    const ctx = context(newCanvas(540, 960))
    drawOutside(ctx, Maps.get('jianye'), camX, camY, 540, 960)
    // The same piece of the world, whatever the camera does.
    return ctx.getImageData(Math.round(-camX) - 200, Math.round(-camY) - 200, 150, 150).data
  }
  // With the camera at -300, the piece is read from x = 300 - 200 = 100; at -310 it is read from
  // 110, which is the same place in the world.
  const still = land(-300, -400)
  // The edges of the view are darker, which changes the colours a little.
  const isStill = (moved: Pixels) => moved.every((value, i) => Math.abs(value - (still[i] ?? 0)) < 8)
  // The second camera stands between pixels: -300.4 and -399.7 have to look like -300 and -400.
  expect([land(-310, -393), land(-300.4, -399.7)].map(isStill)).toEqual([true, true])
})

test('small maps show houses, landmarks, exits, people and the player', () => {
  const map = Maps.get('jianye')
  const at = (pixels: Pixels, size: number, x: number, y: number) => [
    ...pixels.slice(4 * (size * Math.floor(y) + Math.floor(x))).slice(0, 3),
  ]
  // The picture gives each tile 10 × 10 pixels, so tile (7, 8) is read at (70, 80).
  const whole = painted(400, 340, (ctx) => Maps.miniDraw(ctx, map, 400, 340))
  const tile = (x: number, y: number) => at(whole, 400, 10 * x, 10 * y)
  // biome-ignore format: a table
  expect([tile(10, 15), tile(7, 8), tile(15.05, 5), tile(37.5, 17.5)]).toEqual([
    [143, 163, 168], // the ground
    [ 70,  50,  34], // the inn
    [238, 206, 127], // the side of the tower
    [242, 212, 123], // the exit to the east
  ])

  /** What lies two tiles to the right of the player. */
  const beside = (x: number, y: number) => {
    const radar = painted(120, 120, (ctx) =>
      Maps.miniDrawLocal(ctx, map, TILE * (x - 1.5), TILE * (y + 0.5), 120, 120, 13),
    )
    expect(at(radar, 120, 60, 60), 'the player').toEqual([0xff, 0x5a, 0x4a])
    // The player stands at x - 1.5 and the middle of the tile is at x + 0.5, two tiles further.
    // With 13 tiles across 120 pixels, that is 60 + 240 / 13, or about 78.
    return at(radar, 120, 60 + (2 * 120) / 13, 60)
  }
  const person = DATA.NPCS.find((npc) => npc.map === map.id) ?? { x: 0, y: 0 }
  // An exit, a person, and a place past the last column, 39, where only the dark background shows.
  expect([beside(37, 17), beside(person.x, person.y), beside(40, 17)]).toEqual([
    [0xff, 0xe9, 0xa8],
    [0x4f, 0xd2, 0x8a],
    [0x1c, 0x17, 0x20],
  ])
})
