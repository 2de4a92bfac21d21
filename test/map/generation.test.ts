/*
 * Builds maps and checks what came out: the list of objects, the tiles that block and the tiles of
 * water. The maps that players know come from Maps.get and are compared with fixed counts and
 * places, while single rules are tried on a small meadow that goes straight through build.
 * Pictures are compared by their _objKey, not by their pixels. Some tests replace methods of Art
 * or of the canvas, which the hook after each test puts back.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { Art } from '../../src/art'
import type { Sprite } from '../../src/art/pictures'
import { baked, context } from '../../src/core'
import { DATA } from '../../src/data'
import { Maps } from '../../src/map'
import type { MapDefinition } from '../../src/map/definitions/definition'
import { build } from '../../src/map/generation/build'
import type { MapInstance, MapObject } from '../../src/map/instance'

const { TT } = Maps

/** A meadow of 30 × 30 tiles in a wall, with whatever the test adds. */
const meadow = (extra: Partial<MapDefinition> = {}): MapInstance =>
  build({
    id: 'jianye',
    name: '草地',
    w: 30,
    h: 30,
    theme: 'field',
    bgm: 'field',
    ground: TT.QING,
    edge: TT.WALL,
    encounter: 0,
    tint: 'plain',
    spawn: { x: 3, y: 26 },
    deco: {},
    monsters: [],
    ...extra,
  })

/**
 * Keeps the order of map.objs, so a test that compares the whole list also checks the order in
 * which things stand there.
 */
const places = (map: MapInstance, type: string) =>
  map.objs.filter((object) => object.type === type).map(({ tx, ty }) => `${tx},${ty}`)

const keys = (...sprites: (Sprite | null)[]) => sprites.map((sprite) => sprite?._objKey)

const pictures = (map: MapInstance, type: string) =>
  keys(...map.objs.filter((object) => object.type === type).map(({ sprite }) => sprite))

/** The rows of an area as text: # where one can't walk. */
const blocking = (map: MapInstance, x: number, y: number, w: number, h: number) =>
  Array.from({ length: h }, (_, dy) =>
    Array.from({ length: w }, (_, dx) => (Maps.solidAtTile(map, x + dx, y + dy) ? '#' : '.')).join(''),
  )

/**
 * Works as a count because the masks hold only 0 and 1.
 */
const count = (mask: Uint8Array) => mask.reduce((sum, one) => sum + one, 0)

afterEach(() => vi.restoreAllMocks())

// One draw more or less moves whatever is scattered after it: the last piece tells of them all.
// biome-ignore format: a table
test.each([
  // map       objects blocked water  one of the last pieces
  ['jianye',   122,    332,    20,  'reed',      '10,28'],
  ['changan',  154,    391,     0,  'banner',    '39,27'],
  ['donghai',  184,    350,   344,  'boat',      '7,32'],
  ['guojing',  256,    434,   426,  'creel',     '41,40'],
  ['huaguo',   233,    386,   374,  'flower',    '10,42'],
  ['longgong', 134,    377,   354,  'huaBiao',   '4,26'],
  ['difu',     120,    339,     0,  'tombstone', '38,37'],
  ['tiangong', 185,    327,     0,  'incense',   '15,26'],
  ['yuegong',  111,    333,     6,  'pearl',     '9,34'],
  ['dayanta',  129,    314,     0,  'incense',   '10,33'],
  ['kunlun',   149,    365,    36,  'incense',   '16,35'],
  ['guixu',    119,    401,   387,  'tombstone', '40,34'],
] as const)('%s is the place that players know', (id, objects, blocked, water, last, place) => {
  const map = Maps.get(id)
  // Blocked tiles and water are counted apart, as neither follows from the other: water under a
  // bridge can be walked on, and walls block without water.
  expect([map.objs.length, count(map.coll), count(map.waterMask)]).toEqual([objects, blocked, water])
  expect(places(map, last)).toContain(place)
})

test('nobody stands in a wall, and every exit can be reached', () => {
  for (const map of Maps.ids().map(Maps.get)) {
    const { spawn, portals = [], boss } = map.def
    // Where one arrives may depend on the map one comes from, so each origin is tried.
    const arrivals = Maps.ids().map((from) => Maps.spawnFor(map.def.id, from))
    const reached = new Set([`${spawn.x},${spawn.y}`])
    // A Set also visits what is added while it is being walked through, so it serves as both the
    // queue and the memory of the search. The search ends because blocked tiles enclose the ground
    // that can be walked on.
    for (const tile of reached) {
      const [x = 0, y = 0] = tile.split(',').map(Number)
      for (const [tx, ty] of [
        [x + 1, y],
        [x - 1, y],
        [x, y + 1],
        [x, y - 1],
      ] as const)
        if (!Maps.solidAtTile(map, tx, ty)) reached.add(`${tx},${ty}`)
    }
    // People, exits, points of arrival and the guardian, if there is one, must all stand on tiles
    // that the search has reached.
    const people = DATA.NPCS.filter((person) => person.map === map.id)
    const needed = [...people, ...portals, ...arrivals, ...(boss ? [boss] : [])]
    expect(
      needed.filter(({ x, y }) => !reached.has(`${x},${y}`)),
      map.name,
    ).toEqual([])
  }
})

test('one walks behind a house, through a gate and an archway, and over a bridge', () => {
  const map = meadow({
    water: [{ x: 2, y: 2, w: 14, h: 14 }],
    buildings: [{ x: 18, y: 4, w: 6, h: 4, style: 'inn', sign: '客栈' }],
    landmarks: [
      { x: 6, y: 7, type: 'bridge' },
      { x: 18, y: 12, type: 'pailou', sign: '临江' },
      { x: 18, y: 16, type: 'cave' },
      // From a layout that a page has brought.
      { x: 25, y: 16, type: 'castle' as never },
    ],
    gate: { x: 12, y: 25, sign: '临江' },
  })
  // Only the lowest row of a house blocks, except for its door at x = 18 + 3 = 21. The rows above
  // are free, so one can walk behind it.
  expect(blocking(map, 18, 4, 6, 4)).toEqual(['......', '......', '......', '###.##'])
  expect(blocking(map, 6, 7, 6, 4)).toEqual(['######', '......', '......', '######'])
  // Tile (8, 8) lies in the second row of the bridge: it stays water in the mask although nothing
  // blocks there.
  expect(map.waterMask[8 * 30 + 8], 'water below the bridge').toBe(1)
  expect(blocking(map, 18, 12, 4, 2)).toEqual(['....', '#..#'])
  expect(blocking(map, 18, 16, 6, 5)).toEqual(['......', '......', '......', '######', '######'])
  // The gate's own row is y = 25, and its passage is at x = 12 + 2 = 14.
  expect(blocking(map, 12, 22, 5, 4)).toEqual(['.....', '.....', '.....', '##.##'])
  // Bridge, archway and cave are counted. The unknown type is left out without an error.
  expect(places(map, 'landmark')).toHaveLength(3)
})

test('a bridge fills its place and hides nobody who crosses it', () => {
  const map = Maps.get('difu')
  const [bridge] = map.objs.filter(({ sprite }) => sprite?._objKey === 'bridge')
  // ox and oy shift the picture against the tile (tx, ty), so isStone subtracts them to find the
  // middle of a tile within the picture.
  const { tx, ty, ox = 0, oy = 0, sprite, vb } = bridge as MapObject & { sprite: Sprite }
  const isStone = (x: number, y: number) =>
    context(sprite).getImageData(32 * x + 16 - ox, 32 * y + 16 - oy, 1, 1).data[3] === 255
  for (const y of [1, 2]) for (const x of [0, 1, 2, 3, 4, 5]) expect(isStone(x, y), `tile ${x},${y}`).toBe(true)
  // The upper edge of each row that can be walked on is the smallest y that feet have there. Feet
  // at or below vb are drawn after the bridge, so none of these rows may begin above it.
  const feet = [0, 1, 2, 3].filter((row) => !Maps.solidAtTile(map, tx, ty + row)).map((row) => 32 * (ty + row))
  expect(Math.min(...feet)).toBeGreaterThanOrEqual(vb)
  expect(vb, 'the rear railing').toBeGreaterThan(32 * ty)
})

test('no boat lies on land or on another boat', () => {
  const lying = Maps.ids().flatMap((id) => {
    const { objs, w, waterMask } = Maps.get(id)
    const boats = objs.filter(({ type }) => type === 'boat')
    // A boat covers 4 × 2 tiles, each written as its index in the mask.
    const tiles = boats.flatMap(({ tx, ty }) =>
      [0, 1].flatMap((dy) => [0, 1, 2, 3].map((dx) => (ty + dy) * w + tx + dx)),
    )
    // Two boats that shared a tile would make the set smaller than 8 for each boat.
    expect(new Set(tiles).size, id).toBe(8 * boats.length)
    expect(
      tiles.every((tile) => waterMask[tile]),
      id,
    ).toBe(true)
    return boats
  })
  // Maps without boats pass the checks above with empty lists, so the total makes sure that boats
  // were looked at.
  expect(lying).toHaveLength(6)
})

test('a boat stays on land where no water holds it, and where it was placed by hand', () => {
  const pond = { water: [{ x: 10, y: 10, w: 3, h: 3 }] }
  // A pond of 3 × 3 tiles has no room for a boat 4 tiles long.
  expect(places(meadow({ ...pond, deco: { boat: 1 } }), 'boat')).toHaveLength(1)
  expect(places(meadow({ ...pond, decoExplicit: { boat: [{ x: 5, y: 5 }] } }), 'boat')).toEqual(['5,5'])
})

test('a road crosses water, ends before the edge, and an exit opens the edge', () => {
  const extra: Partial<MapDefinition> = {
    edge: TT.WATER,
    tint: 'tang',
    water: [{ x: 8, y: 8, w: 10, h: 10 }],
    paths: [{ x: 0, y: 12, w: 30, h: 1 }],
    portals: [{ x: 0, y: 20, to: 'changan', tx: 5, ty: 5, gap: { x: 0, y: 20, w: 4, h: 1 }, label: '长安城' }],
  }
  const row = (map: MapInstance, y: number) => [...map.ground.slice(y * 30, y * 30 + 5)]
  const field = meadow(extra)
  const { SAND, SLATET, WATER } = TT
  // The road is laid from x = 0, but the two outermost columns keep their water.
  expect(row(field, 12)).toEqual([WATER, WATER, SLATET, SLATET, SLATET])
  // From x = 2 to x = 27 the road is unbroken, also between 8 and 17, where the water lies.
  expect(field.ground.slice(12 * 30 + 2, 12 * 30 + 28).every((code) => code === SLATET)).toBe(true)
  // The gap is 4 tiles long. In a field its two tiles at the edge become sand and the others
  // paving; in a city all four are paved.
  expect(row(field, 20)).toEqual([SAND, SAND, SLATET, SLATET, TT.QING])
  expect(row(meadow({ ...extra, theme: 'city' }), 20)).toEqual([SLATET, SLATET, SLATET, SLATET, TT.QING])
  // The ground around the portal is cleared as well, but never the outermost ring.
  expect([row(field, 19).slice(0, 2), row(field, 21).slice(0, 2)]).toEqual([
    [WATER, SAND],
    [WATER, SAND],
  ])
})

test('lamps line the first road, in pairs', () => {
  const across = { x: 4, y: 14, w: 20, h: 2 }
  const down = { x: 10, y: 4, w: 2, h: 20 }
  const lamps = (extra: Partial<MapDefinition>) => places(meadow({ deco: { lamp: 5 }, ...extra }), 'lamp')
  // The road fills the rows 14 and 15, so the lamps stand in 13 and 16, five tiles apart from x =
  // 7 on. The upper side is filled first, and the count of 5 cuts the lower side short.
  expect(lamps({ roads: [across], paths: [down] })).toEqual(['7,13', '12,13', '17,13', '7,16', '12,16'])
  // Along an upright road the two sides take turns, so the fifth lamp is the one without a
  // partner.
  expect(lamps({ paths: [down] })).toEqual(['9,7', '12,7', '9,12', '12,12', '9,17'])
  // An empty list of roads still takes precedence: the lamps do not turn to the paths.
  expect(lamps({ roads: [], paths: [down] })).toEqual([])
  expect(lamps({})).toEqual([])
})

test('two lions guard a gate, however many are counted', () => {
  // Lions belong to a gate, so without one a count of 2 places none.
  expect(places(meadow({ deco: { lion: 2 } }), 'lion')).toEqual([])
  const map = meadow({ deco: { lion: 1 }, gate: { x: 12, y: 20, sign: '临江' } })
  expect(places(map, 'lion')).toEqual(['11,21', '16,21'])
  expect(pictures(map, 'lion')).toEqual(keys(Art.stoneLion(), Art.stoneLion(true)))
  // The row starts at x = 10, so the two marks are the tiles 11 and 16, where the lions stand.
  expect(blocking(map, 10, 21, 8, 1)).toEqual(['.#....#.'])
})

test('what is placed by hand stays where it is, and nothing else of its kind is scattered', () => {
  // Columns run from 0 to 29, so the tree at x = 30 is outside. An empty list, as for the well,
  // does not count as placed by hand, and the one well of deco is still scattered.
  const map = meadow({
    water: [{ x: 10, y: 10, w: 12, h: 12 }],
    deco: { tree: 20, boat: 3, banner: 2, well: 1 },
    decoExplicit: {
      tree: [
        { x: 3, y: 26 },
        { x: 4, y: 5, kind: 'palm', v: 11 },
        { x: 30, y: 5 },
      ],
      wupeng: [{ x: 15, y: 15 }],
      banner: [{ x: 5, y: 5, ch: '酒' }],
      rock: [{ x: 6, y: 5, v: 11 }],
      well: [],
    },
    treeKinds: ['willow', 'pine'],
    bannerColor: '#C8A24A',
  })
  // Two trees remain and none of the 20 is added. The one without a kind takes a willow from
  // treeKinds.
  expect(pictures(map, 'tree')).toEqual(keys(Art.tree('palm', 11), Art.tree('willow', 0)))
  // The wupeng is of type boat too, so it also keeps the 3 counted boats away.
  expect(pictures(map, 'boat')).toEqual(keys(Art.boat('wupeng')))
  expect(pictures(map, 'banner')).toEqual(keys(Art.banner('#C8A24A', '酒', 0)))
  // The variant 11 of a rock comes down to 3, while the tree above keeps its 11.
  expect(pictures(map, 'rock')).toEqual(keys(Art.rock(3)))
  expect(pictures(map, 'well')).toHaveLength(1)
})

test('a thing stands where its picture is rooted, however much trails below', () => {
  // The body ends at y = 40 and a strip hangs from it down to y = 52. Two pixels of width are too
  // few to move the root; three are enough.
  const well = (trailing: number) =>
    baked(56, 56, (ctx) => {
      ctx.fillRect(10, 10, 30, 30)
      ctx.fillRect(20, 40, trailing, 12)
    })
  const root = (sprite: HTMLCanvasElement) => {
    // All these wells have the same _objKey but different roots, so a root that was remembered by
    // key would spoil the second result.
    vi.spyOn(Art, 'well').mockReturnValue(Object.assign(sprite, { _objKey: 'well' }))
    const map = meadow({ decoExplicit: { well: [{ x: 10, y: 10 }] } })
    return map.objs[0]?.vb
  }
  const top = 10 * 32 - 40
  expect([root(well(2)), root(well(3))]).toEqual([top + 40, top + 52])
  // When the pixels can't be read, the whole height of 56 counts as the root. The spy comes after
  // the first two wells, which need real pixels.
  vi.spyOn(CanvasRenderingContext2D.prototype, 'getImageData').mockImplementation(() => {
    throw new DOMException('guarded', 'SecurityError')
  })
  expect(root(well(2))).toBe(top + 56)
})

test('the guardian has a place among the things, and room around it', () => {
  for (const { def, objs, bossObj } of Maps.ids().map(Maps.get)) {
    const { boss } = def
    // On a map without a guardian both sides are undefined, and the loop goes on to the next map.
    expect(bossObj?.tx, def.name).toBe(boss?.x)
    if (!boss || !bossObj) continue
    expect(objs).toContain(bossObj)
    // The free room is a square of 5 × 5 tiles around the guardian. Only objects with a decoCat
    // are held to it.
    const close = objs.filter(
      ({ decoCat, tx, ty }) => decoCat && Math.abs(tx - boss.x) <= 2 && Math.abs(ty - boss.y) <= 2,
    )
    expect(close).toEqual([])
  }
})
