/*
 * Checks how quests guide the player: the mark that World.markerFor puts above a person, and the
 * place that World.goalTarget names as the next step. Both tests share one player, made when the
 * module loads, and replace his whole quests record before each query, so a case sees just the
 * quests it lists. His bag is not replaced, which is why the case that fills it comes after the
 * table.
 */
import { expect, test } from 'vitest'
import { DATA } from '../../src/data'
import type { QuestState } from '../../src/data/quests/quest'
import type { MapId } from '../../src/data/words'
import { E } from '../../src/rules'
import { World } from '../../src/world'
import { abroad } from './abroad'

const { player } = abroad('jianye', 17, 20)

/**
 * The extra arguments are the people already asked: active(1, 'changwu') gives progress 1 and
 * talked { changwu: true }.
 */
const active = (prog = 0, ...talked: string[]): QuestState => ({
  state: 'active',
  prog,
  talked: Object.fromEntries(talked.map((npc) => [npc, true])),
})
const done: QuestState = { state: 'done', prog: 0 }

/** The mark above a person as one sees it: gold ones are doubled. */
function mark(id: string): string {
  // An unknown person and one without a mark both give the empty string.
  const person = DATA.npc(id)
  const shown = person && World.markerFor(person)
  return shown ? shown.m.repeat(shown.gold ? 2 : 1) : ''
}

test('marks tell who has a quest, who waits and who takes it back', () => {
  // biome-ignore format: a table
  const cases: [what: string, quests: typeof player.quests, marks: { [npc: string]: string }][] = [
    ['a new game',                { },                            { chen: '!!', yufu: '!!', lieren: '', yao: '' }],
    ['taken or done',             { q1: done, s1: done },         { chen: '', yufu: '' }],
    ['a link too early',          { q27: active() },              { wang: '' }],
    ['only its giver offers one', { q27: done },                  { wang: '', lieren: '' }],
    ['a talk',                    { q1: active() },               { chen: '??' }],
    ['monsters left',             { q2: active(5) },              { chen: '?' }],
    ['enough monsters',           { q2: active(6) },              { chen: '??' }],
    ['nothing gathered',          { q16: active(2) },             { chen: '?' }],
    ['the first taken decides',   { s20: active(), q23: active() }, { chuanzhang: '?' }],
    ['people to ask',             { q30: active(1, 'changwu') },  { changyao: '?', changwu: '', zhanbu: '?' }],
    ['everybody asked',           { q30: active(0, 'changyao', 'changwu', 'changfu') }, { zhanbu: '??' }],
    ['a lost letter',             { q5: active(), q28: active() }, { wang: '', lieren: '?' }],
    ['a quest that is gone',      { q35: active(), q1: active() }, { chen: '??' }],
  ]
  for (const [what, quests, marks] of cases) {
    player.quests = quests
    // The keys of marks choose who is asked, so a row says nothing about people it leaves out.
    expect(Object.fromEntries(Object.keys(marks).map((id) => [id, mark(id)])), what).toEqual(marks)
  }
  // The same quests as in the row of the lost letter, where wang has no mark; with the item in the
  // bag he gets a gold one.
  player.quests = { q5: active(), q28: active() }
  E.bagAdd(player, 'xin')
  expect(mark('wang')).toBe('??')
})

test('the goal is a place on this map, or the portal towards it', () => {
  const where = (map: MapId, quests: typeof player.quests, id?: string) => {
    World.enter(map, null)
    player.quests = quests
    return World.goalTarget(id)
  }
  // The offset dy within the tile depends on the kind: 28 for a person or portal, 16 for a spot,
  // 32 for a boss. So point(26, 31, 28, 'npc') is x 848, y 1020.
  const point = (x: number, y: number, dy: number, kind: string) => ({ x: 32 * x + 16, y: 32 * y + dy, kind })
  expect(where('jianye', { s1: active(), q1: active() }), 'the story first').toEqual(point(26, 31, 28, 'npc'))
  expect(where('jianye', { q63: active() }), 'four maps away').toEqual(point(37, 17, 28, 'portal'))
  expect(where('jianye', { q19: active() })).toEqual(point(34, 14, 16, 'spot'))
  expect(where('huaguo', { q6: active() })).toEqual(point(20, 5, 32, 'boss'))
  // The id picks s1 although the story quest q1 is active too; a hunt has no coordinates.
  expect(where('donghai', { q1: active(), s1: active() }, 's1')).toEqual({ kind: 'hunt' })
  expect(where('changan', { q30: active(1, 'changyao') }), 'the next one to ask').toEqual(point(31, 12, 28, 'npc'))
  expect(where('changan', { q30: active(0, 'changyao', 'changwu', 'changfu') })).toBeUndefined()
  expect(where('jianye', { q1: active() }, 's1'), 'not taken').toBeUndefined()
})
