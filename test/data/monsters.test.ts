/*
 * Holds the species catalogue to rules that cut across its rows: lookup by id, order, elements,
 * evolutions, drops and homes. Several tests walk the whole of MONSTERS and join it with the home
 * map, the essence of that map and the level ladder, so a new species has to be entered in these
 * tables too.
 */
import { expect, test } from 'vitest'
import { LADDER } from '../../src/data/ladder'
import { itemSources, MAP_ESSENCE, MONSTER_MAP, MONSTERS, monster } from '../../src/data/monsters'
import '../../src/map'

test('a stored pet of a species that is gone becomes the first one', () => {
  for (const id of ['gone', '', 'constructor', undefined]) expect(monster(id).name).toBe('浮泡灵')
  expect(monster('xiangliu').name).toBe('相柳')
})

test('the pet dex leaves the bosses out, and no species that joins changes the number of another', () => {
  const pets = MONSTERS.filter((species) => species.capture)
  // Places 0 and 52 are pinned: a species put in before kunchu would shift its number and fail
  // here, one added behind it would not.
  expect([pets[0]?.id, pets[52]?.id]).toEqual(['paopao', 'kunchu'])
  expect(MONSTERS.filter((species) => species.boss)).toEqual(MONSTERS.filter((species) => !species.capture))
  expect(new Set(MONSTERS.map((species) => species.id)).size).toBe(MONSTERS.length)
  expect(new Set(MONSTERS.map((species) => species.desc)).size).toBe(MONSTERS.length)
})

test.each([
  ['yecha', 'fire'],
  ['xuanjia', 'water'],
  ['mamian', 'metal'],
  ['zhizhujing', 'wood'],
  ['huilang', 'none'],
])('%s has the element of its first elemental skill: %s', (id, element) => expect(monster(id).element).toBe(element))

test('every evolution leads to another pet', () => {
  const chains = MONSTERS.flatMap(({ evolve }) => evolve ?? [])
  expect(chains).not.toEqual([])
  for (const { to } of chains) expect(monster(to)).toMatchObject({ id: to, capture: true })
  expect([monster('haimaochong').evolve, monster('hudie').evolve]).toEqual([
    { to: 'hudie', lv: 20 },
    { to: 'caiyi', lv: 48 },
  ])
})

test('monsters leave the essence of their home behind, bosses ten times as often', () => {
  expect(monster('paopao').drops).toEqual([
    { id: 'ningbo', rate: 0.3 },
    { id: 'ess_dh', rate: 0.05 },
  ])
  for (const { id, boss, drops } of MONSTERS) {
    const essence = MAP_ESSENCE[MONSTER_MAP[id] ?? '']
    const last = { id: essence, rate: boss ? 0.5 : 0.05 }
    // The essence has to be the last drop, at 0.05 or, for a boss, 0.5. Only xingshiyao has none,
    // and keeps two other drops.
    if (id === 'xingshiyao') expect([essence, drops.length]).toEqual([undefined, 2])
    else expect(drops.at(-1), id).toEqual(last)
  }
})

test('a player can be told who drops an item, and where', () => {
  expect(itemSources('guike')).toEqual([
    { monster: '大海龟', mid: 'haiturtle', rate: 0.35, map: '碧波湾' },
    { monster: '金蟾', mid: 'jinchan', rate: 0.3, map: '龙宫' },
    { monster: '碧水灵兽', mid: 'bishui', rate: 0.3, map: '龙宫' },
    { monster: '玄甲神龟', mid: 'xuanjia', rate: 0.5, map: '龙宫' },
  ])
  expect(itemSources('baozi')).toEqual([])
})

test('from the first map to the last, there are always monsters to grow with', () => {
  const bands = Object.values(LADDER).flatMap((band) => band ?? [])
  for (const levels of [bands.map((band) => band.player), bands.flatMap((band) => (band.mons ? [band.mons] : []))]) {
    let reached = 0
    for (const [low, high] of levels) {
      // A band may start at most two levels above the end of the one before: after 10 the next
      // starts at 12 or lower, so at most one level lies between. The bands are read in the order
      // of LADDER's keys.
      expect(low).toBeLessThanOrEqual(reached + 2)
      reached = high
    }
    expect(reached).toBe(70)
  }
  for (const { id, capture } of MONSTERS) if (capture) expect(LADDER[MONSTER_MAP[id] ?? '']?.mons, id).toBeTruthy()
})
