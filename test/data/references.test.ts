/*
 * Checks that ids written in one catalogue exist in the one they refer to. `known` lists the valid
 * ids of each kind, `named` gathers the mentions with the catalogue they come from, and one test
 * runs for each row of `named`. A new field that holds an id needs a row there, or nothing here
 * compares it. The last test turns to the lookups themselves and to names that objects inherit.
 */
import { expect, test } from 'vitest'
import { DATA } from '../../src/data'
import { MAPDEFS } from '../../src/map/definitions'

const ids = (rows: readonly { id: string }[]) => rows.map(({ id }) => id)
/**
 * The type allows undefined for an id, so such rows are dropped and callers can take the rest
 * apart.
 */
const values = <Row>(of: { [id: string]: Row | undefined }) => Object.values(of).filter((row) => row !== undefined)

/** What each name in a catalogue may refer to. */
const known = {
  skill: Object.keys(DATA.SKILLS),
  monster: ids(DATA.MONSTERS),
  item: Object.keys(DATA.ITEMS),
  goods: [...Object.keys(DATA.ITEMS), ...Object.keys(DATA.EQUIPS)],
  map: Object.keys(MAPDEFS),
  person: ids(DATA.NPCS),
  shop: Object.keys(DATA.SHOPS),
  quest: ids(DATA.QUESTS),
}

/** Who names what: a kind of thing, and all ids of it that the catalogues mention. */
const named: [kind: keyof typeof known, by: string, ids: readonly (string | null | undefined)[]][] = [
  ['skill', 'sects', DATA.SECTS.flatMap(({ skills }) => skills)],
  ['skill', 'monsters', DATA.MONSTERS.flatMap(({ skills }) => skills)],
  ['skill', 'scrolls', values(DATA.ITEMS).map(({ use }) => use?.petSkill)],
  ['monster', 'evolutions', DATA.MONSTERS.map(({ evolve }) => evolve?.to)],
  ['monster', 'home maps', Object.keys(DATA.MONSTER_MAP)],
  ['goods', 'drops', DATA.MONSTERS.flatMap(({ drops }) => ids(drops))],
  ['goods', 'shops', values(DATA.SHOPS).flatMap(({ items }) => items)],
  ['item', 'gems', values(DATA.GEMS).map(({ base }) => base)],
  ['item', 'essences', values(DATA.MAP_ESSENCE)],
  ['item', 'the black market', DATA.BLACK_STOCK],
  ['item', 'digs', DATA.TREASURE_LOOT.flatMap((row) => ('items' in row ? ids(row.items) : []))],
  ['item', 'the pet dex', DATA.PET_DEX_REWARDS.flatMap(({ items }) => ids(items))],
  ['item', 'achievements', DATA.ACHIEVEMENTS.flatMap(({ rew }) => ids(rew.items))],
  [
    'goods',
    'quest rewards',
    DATA.QUESTS.flatMap(({ reward }) => reward.items.map((it) => ('id' in it ? it.id : null))),
  ],
  ['map', 'people', DATA.NPCS.flatMap(({ map, warp }) => [map, warp?.map])],
  ['map', 'quests', DATA.QUESTS.flatMap(({ map, goal }) => [map, goal.map])],
  ['map', 'places of treasure and trade', [...DATA.TREASURE_SPOTS, ...DATA.BLACK_SPOTS].map(({ map }) => map)],
  ['map', 'home maps', [...values(DATA.MONSTER_MAP), ...Object.keys(DATA.MAP_ESSENCE)]],
  ['shop', 'people', DATA.NPCS.map(({ shop }) => shop)],
  ['quest', 'people', DATA.NPCS.map(({ quest }) => quest)],
  ['quest', 'the story', DATA.QUESTS.map(({ next }) => next)],
  ['person', 'talk', [...Object.keys(DATA.NPC_IDLE), ...Object.keys(DATA.NPC_HI)]],
  ['person', 'quests', DATA.QUESTS.flatMap(({ giver, target }) => [giver, target.npc, ...(target.npcs ?? [])])],
  ['monster', 'quests', DATA.QUESTS.flatMap(({ target }) => [target.monster, ...(target.any ?? [])])],
  ['monster', 'maps', values(MAPDEFS).flatMap(({ monsters, boss }) => [...ids(monsters), boss?.id])],
  ['item', 'quests', DATA.QUESTS.map(({ target }) => target.item)],
]

test.each(named)('every %s that %s name exists', (kind, _, mentioned) => {
  // Optional fields put undefined or null in the list, and these are passed over. What remains are
  // ids without a row, printed when the test fails.
  const missing = mentioned.filter((id) => id && !known[kind].includes(id))
  expect(missing).toEqual([])
  // At least one id must have been mentioned. Without this, a field that is renamed or emptied
  // would yield nothing but undefined, and the row would pass without comparing anything.
  expect(mentioned.some(Boolean)).toBe(true)
})

test('no name that every object has is an id', () => {
  const { SKILLS, ITEMS, EQUIPS, GEMS, SHOPS, PASSIVE_DEFS, SKILL_FX, MONSTER_MAP } = DATA
  // `in` also sees inherited names, so an ordinary object literal would fail for all three. In
  // such a table, looking up 'constructor' would find a function instead of nothing.
  for (const it of [SKILLS, ITEMS, EQUIPS, GEMS, SHOPS, PASSIVE_DEFS, SKILL_FX, MONSTER_MAP] as object[])
    for (const name of ['constructor', 'toString', '__proto__']) expect(name in it, name).toBe(false)
  // gemStats answers null, the others undefined, and toEqual tells the two apart.
  expect([
    DATA.npc('constructor'),
    DATA.quest('toString'),
    DATA.item('constructor'),
    DATA.gemStats('toString', 1),
  ]).toEqual([undefined, undefined, undefined, null])
})
