/*
 * Checks the maps from their written plans to what is made from them: ways, arrival, solid tiles,
 * encounters, caches and the changes an editor or a page brings. `Maps` builds a map from its plan
 * and keeps it, so a test that changes shared plans has to put them back and invalidate the maps
 * built from them. `meet` feeds chosen numbers to Math.random, which ties the encounter tests to
 * the order in which rollEncounter draws.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { TILE } from '../../src/core'
import { DATA } from '../../src/data'
import type { MapId } from '../../src/data/words'
import { MAPDEFS, Maps } from '../../src/map'
import type { MapDefinition } from '../../src/map/definitions/definition'
import { chunks } from '../../src/map/drawing/caches'
import { h2, smoothNoise } from '../../src/map/noise'
import type { PlayerRecord } from '../../src/rules/records'
import { closeGames, openGame } from '../harness'
import { hero } from '../rules/characters'

const plan = (id: MapId) => MAPDEFS[id] as MapDefinition
const plans = Maps.ids().map(plan)

afterEach(() => {
  vi.restoreAllMocks()
  closeGames()
})

test('the noise behind all maps is the same to the last bit', () => {
  expect([h2(0, 0, 0), h2(1, 0, 0), h2(0, 1, 0), h2(3, 4, 91), h2(0, 0, 55)]).toEqual([
    0, 0.5081244604662061, 0.7682745561469346, 0.31398253911174834, 0.0008474716451019049,
  ])
  expect([smoothNoise(0.5, 0.5, 91), smoothNoise(2.5, 1.25, 3131)]).toEqual([0.3410094929859042, 0.4939360018033767])
})

test('every way out leads somewhere, and back', () => {
  expect(Maps.ids().join(' ')).toBe(
    'jianye changan donghai guojing huaguo longgong difu tiangong yuegong dayanta kunlun guixu',
  )
  for (const { id, portals = [] } of plans) {
    for (const { x, y, to, tx, ty, gap } of portals) {
      const there = plan(to).portals ?? []
      const back = there.find((portal) => portal.to === id)
      // One step beside the way back: on it, one would travel at once.
      expect(Math.abs((back?.x ?? 0) - tx) + Math.abs((back?.y ?? 0) - ty), `${id} to ${to}`).toBe(1)
      // The way back isn't the only one to avoid: the place of arrival must not lie on any portal
      // of that map.
      expect(there.some((portal) => portal.x === tx && portal.y === ty)).toBe(false)
      // A portal needs a gap and has to lie in it. The far edges are outside: a gap at x 5 with w
      // 3 holds 5, 6 and 7.
      expect(gap && x >= gap.x && y >= gap.y && x < gap.x + gap.w && y < gap.y + gap.h, `${id} to ${to}`).toBe(true)
    }
  }
})

test('what lives on a map suits its levels, and nothing lives in the safe towns', () => {
  for (const { id, safeCity = false, encounter, monsters, boss } of plans) {
    const [low, high] = DATA.LADDER[id]?.mons ?? []
    for (const { id: species, w, min, max } of monsters) {
      // A map without a band on the ladder leaves low and high undefined, which fails as soon as
      // one monster is listed, but lets a town without any pass.
      expect(low !== undefined && high !== undefined && low <= min && min <= max && max <= high, species).toBe(true)
      expect(w, species).toBeGreaterThan(0)
      expect(DATA.monster(species).boss, species).toBeFalsy()
    }
    // Three things go together: no encounters, no monsters, and the mark of a safe city. One
    // without the others fails.
    expect([encounter === 0, monsters.length === 0], id).toEqual([safeCity, safeCity])
    expect(boss ? DATA.monster(boss.id).boss : true, id).toBe(true)
  }
})

test('one arrives where the way ends, and otherwise at the start', () => {
  // biome-ignore format: a table
  const ways: [id: MapId, from: string | null | undefined, x: number, y: number][] = [
    ['jianye',  'donghai',     20, 32],
    ['jianye',  'changan',     36, 17],
    ['difu',    'tiangong',     1, 21],
    ['jianye',  'guojing',     17, 20],
    ['changan', 'constructor',  6, 18],
    ['yuegong', null,          20, 34],
    ['yuegong', undefined,     20, 34],
  ]
  for (const [id, from, x, y] of ways) expect(Maps.spawnFor(id, from), `${id} from ${from}`).toEqual({ x, y })
  // A separate object, so that a caller who moves the point doesn't move the start written in the
  // plan.
  expect(Maps.spawnFor('jianye')).not.toBe(plan('jianye').spawn)
  expect([Maps.def('jianye'), Maps.def('constructor'), Maps.def('gone')]).toEqual([
    plan('jianye'),
    undefined,
    undefined,
  ])
})

test('a map ends at its edge, and knows what is in reach', () => {
  const [town, mountain] = [Maps.get('jianye'), Maps.get('huaguo')]
  const edges = [
    [-1, 20],
    [town.w, 20],
    [17, -1],
    [17, town.h],
  ] as const
  for (const [x, y] of edges) expect(Maps.solidAtTile(town, x, y), `${x}, ${y}`).toBe(true)
  expect(Maps.solidAtTile(town, 17, 20)).toBe(false)
  // The western way out of the mountain leads up to the very edge.
  expect([0, -0.5].map((px) => Maps.solidAtPx(mountain, px, 20 * TILE))).toEqual([false, true])

  expect([Maps.portalAt(town, 20, 33)?.to, Maps.portalAt(town, 19, 33)]).toEqual(['donghai', null])
  expect([town, mountain].map((map) => Maps.npcAt(map, 26, 31)?.id)).toEqual(['chen', undefined])
  expect(Maps.bossAt(mountain, 19, 6)).toBe(plan('huaguo').boss)
  expect([Maps.bossAt(mountain, 18, 5), Maps.bossAt(mountain, 20, 7), Maps.bossAt(town, 20, 5)]).toEqual([
    null,
    null,
    null,
  ])
})

/** The group that comes when these random numbers are drawn and then only 0.5, and how many were drawn. */
function meet(def: MapDefinition, who: PlayerRecord | number | undefined, ...numbers: number[]) {
  const random = vi.spyOn(Math, 'random').mockImplementation(() => numbers.shift() ?? 0.5)
  const group = Maps.rollEncounter({ def }, who)
  // Read before mockRestore, which resets the recorded calls as well.
  const draws = random.mock.calls.length
  random.mockRestore()
  return { group, draws, species: group?.[0]?.mid, levels: group?.map(({ lv }) => lv) }
}

test('monsters come at levels that suit the player', () => {
  const [low, high] = [0, 0.9999]
  // biome-ignore format: a table
  const meetings: [player: number, map: MapId, species: string, levels: number[], ...numbers: number[]][] = [
    [ 1, 'donghai', 'haiturtle', [4, 2],       0,    high, high, high, low],
    [ 1, 'donghai', 'haiturtle', [1],          0,    low,  low,  low],
    [ 5, 'guojing', 'yezhu',     [8],          0,    high, low], // newcomers are spared what is far above them
    [11, 'guojing', 'huilang',   [14],         0.5,  high, low],
    [13, 'guojing', 'huilang',   [15],         0.5,  high, low],
    [20, 'difu',    'guijiang',  [34],         0,    high, low], // the others aren't
    [14, 'donghai', 'haiturtle', [8],          0,    high, low],
    [15, 'donghai', 'haiturtle', [11],         0,    high, low], // weak ones grow with whoever is far above them
    [30, 'donghai', 'paopao',    [15],         0.77, low,  low],
    [70, 'guixu',   'kunchu',    [69, 70, 71], high, high, 0.7, low, 0.5, high],
  ]
  // The first number picks the species and the third the size of the group; each later one sets
  // the level of one monster. In the first row 0 picks haiturtle, the third number brings two of
  // them, and high and low make them 4 and 2: five draws in all.
  for (const [player, map, species, levels, ...numbers] of meetings)
    expect(meet(plan(map), player, ...numbers), `${species} at ${player}`).toMatchObject({
      species,
      levels,
      draws: 3 + levels.length,
    })
  expect(meet(plan('jianye'), 9)).toMatchObject({ group: null, draws: 0 })
  // Without a player, the numbers of the second row give the same level as they do for a player of
  // level 1.
  expect(meet(plan('donghai'), undefined, 0, low, low, low).levels, 'whoever meets them').toEqual([1])
})

test('the stronger the player, the more monsters come, but a guardian comes alone', () => {
  // The six sizes lie close on both sides of the marks for two, three and more monsters. At level
  // 24, 0.85 brings three and 0.86 five, though tianbing stops at four.
  const sizes = (player: number, id: string) =>
    [0.23, 0.24, 0.59, 0.6, 0.85, 0.86].map((size) => {
      const def = { ...plan('donghai'), monsters: [{ id, w: 1, min: 1, max: 1 }] }
      return meet(def, player, 0, 0, size).levels?.length
    })
  expect(sizes(11, 'paopao')).toEqual([1, 2, 2, 2, 2, 2])
  expect(sizes(12, 'paopao')).toEqual([1, 2, 2, 3, 3, 3])
  expect(sizes(18, 'paopao')).toEqual([1, 2, 2, 3, 3, 4])
  expect(sizes(24, 'paopao')).toEqual([1, 2, 2, 3, 3, 5])
  expect(sizes(24, 'tianbing')).toEqual([1, 2, 2, 3, 3, 4])
  // After the two zeros `meet` gives 0.5 throughout, a size that brings two: three draws and two
  // levels make five.
  expect(meet(plan('donghai'), 1, 0, 0).draws).toBe(5)
  const lair = { ...plan('huaguo'), monsters: [{ id: 'meihouwang', w: 1, min: 30, max: 30 }] }
  expect(meet(lair, 60, 0, 0)).toMatchObject({ species: 'meihouwang', draws: 3 })
})

test('one meets more often what a quest asks for, but several quests count like one', () => {
  // `sum` has to be the total weight on the map, bonus included, or the counts no longer match the
  // weights. A wanted species weighs 2.4 times as much: yezhu rises from 28 to 67.2, and the total
  // from 123 to 162.2.
  const weights = (sum: number, ...quests: string[]) => {
    const active = Object.fromEntries(quests.map((id) => [id, { state: 'active' as const, prog: 0 }]))
    const player = hero({ quests: { ...active, q3: { state: 'done', prog: 8 } } })
    const met: { [species: string]: number } = {}
    // Evenly spread chances meet each species as often as it weighs, ten times over.
    for (let i = 0.5; i < 10 * sum; i++) {
      // i stands in the middle of its step, so no chance falls on the border between two species.
      const { species = '' } = meet(plan('guojing'), player, i / (10 * sum))
      met[species] = (met[species] ?? 0) + 1
    }
    return ['yezhu', 'hualaohu', 'huilang', 'xuelang'].map((species) => (met[species] ?? 0) / 10)
  }
  expect(weights(123)).toEqual([28, 26, 24, 10])
  expect(weights(162.2, 'q26')).toEqual([67.2, 26, 24, 10])
  expect(weights(162.2, 'q26', 'q24')).toEqual([67.2, 26, 24, 10]) // who is to be caught isn't met more often
  expect(weights(246.2, 'q26', 'q25', 's2')).toEqual([67.2, 62.4, 57.6, 24])
})

test('a map is made once, and anew only after it was invalidated', () => {
  const [town, sea] = [Maps.get('jianye'), Maps.get('donghai')]
  // jianye2 begins like jianye, so it shows that the whole name up to the bar is compared.
  for (const key of ['jianye|0,0', 'jianye2|0,0', 'donghai|0,0']) chunks.add(key, document.createElement('canvas'))
  Maps.invalidate('jianye')
  expect([...chunks.entries.keys()]).toEqual(['jianye2|0,0', 'donghai|0,0'])
  const again = Maps.get('jianye')
  expect([again === town, Maps.get('donghai') === sea]).toEqual([false, true])
  Maps.clearChunks()
  expect([Maps.get('jianye') === again, chunks.size]).toEqual([true, 0])
  Maps.invalidate()
  expect(Maps.get('donghai')).not.toBe(sea)
})

test('a page can bring its own layout, once', async () => {
  const { YT } = await openGame({
    before: (window) =>
      Object.assign(window, {
        YT_LAYOUT_OVERRIDES: {
          version: 0,
          maps: { jianye: { water: [], spawn: { x: 18, y: 20 } }, gone: { name: '无' } },
          npcs: { chen: { x: 27, y: '32' }, gone: { x: 1 } },
        },
      }),
  })
  const { Map: maps, DATA: data } = YT
  const chen = data?.npc('chen')
  // What doesn't fit is passed over singly: the unknown map isn't added, and chen takes the new x
  // but keeps y 31, because '32' is a string.
  expect([maps?.overridesApplied(), maps?.def('gone'), maps?.spawnFor('jianye'), chen?.x, chen?.y]).toEqual([
    true,
    undefined,
    { x: 18, y: 20 },
    27,
    31,
  ])
  expect(maps?.get('jianye').waterMask.includes(1)).toBe(false)
  // The page's layout is in force already, so this second one changes nothing.
  maps?.applyOverrides({ version: 0, maps: { jianye: { name: '别处' } } })
  expect(maps?.def('jianye')?.name).toBe('临江城')
})

test('an editor learns who stands in a house or in the water', () => {
  const chen = DATA.npc('chen')
  if (!chen) throw new Error('who?')
  const { x, y } = chen
  const at = (x: number, y: number) => {
    // Moves the shared row itself, so the old place is put back in `finally` even when an
    // expectation fails.
    Object.assign(chen, { x, y })
    return Maps.npcBlocked('jianye').filter(({ id }) => id === 'chen')
  }
  try {
    // A rect is x, y, width and height: 5, 6, 5, 4 covers columns 5 to 9 and rows 6 to 9, so 9, 9
    // is its last tile and 10, 9 lies outside.
    expect(at(9, 9)).toEqual([{ id: 'chen', x: 9, y: 9, reason: 'building', rect: [5, 6, 5, 4] }])
    expect(at(10, 9)).toEqual([])
    expect(at(34, 27)).toEqual([{ id: 'chen', x: 34, y: 27, reason: 'water', rect: [31, 24, 7, 7] }])
    expect(Maps.npcBlocked('constructor')).toEqual([])
  } finally {
    Object.assign(chen, { x, y })
  }
})

test('frozen decoration stays where chance had put it', () => {
  // Freezing changes the plans, so a deep copy is kept to put back. structuredClone throws on
  // functions, which means that plans have to stay plain data.
  const written = structuredClone(MAPDEFS)
  // Of two boats on one tile, one stays.
  const things = (id: MapId) => [
    ...new Set(Maps.get(id).objs.map(({ type, tx, ty, kind, v, vb }) => [type, tx, ty, kind, v, vb].join(' '))),
  ]
  try {
    for (const id of Maps.ids()) {
      const before = things(id)
      expect(Object.values(Maps.freezeDeco(id) ?? {}).some(Boolean), id).toBe(true)
      expect(things(id), id).toEqual(before)
      // Frozen once, nothing is left to chance, so a second call has nothing to report.
      expect(Object.values(Maps.freezeDeco(id) ?? {}).some(Boolean), id).toBe(false)
    }
  } finally {
    for (const id of Maps.ids()) MAPDEFS[id] = written[id]
    // Maps built from the frozen plans may still be kept; dropping them makes the next Maps.get
    // build from the restored ones.
    Maps.invalidate()
  }
})
