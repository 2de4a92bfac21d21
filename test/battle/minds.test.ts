/*
 * Pins down which commands monsters and pets choose for themselves. Hand-made fighters go into an
 * arena, the random draw is fixed, enemyAI or petAI is called directly, and the command is
 * compared by its type or skill and its target. No round is played, so the tests set by hand
 * whatever the choice depends on, such as the turn, the hero's command or who has fallen. The
 * longer tests keep asking the same battle and change one thing in between, so their steps can't
 * be reordered.
 */
import { afterEach, expect, test } from 'vitest'
import type { BattleCommand } from '../../src/battle/commands'
import type { Fighter } from '../../src/battle/fighter'
import { fx } from '../../src/core'
import { DATA } from '../../src/data'
import { YT } from '../../src/namespace'
import { E } from '../../src/rules'
import type { UI } from '../../src/ui/ui'
import { chance, standIn } from '../harness'
import { hero, pet } from '../rules/characters'
import { arena, fell, fighter } from './fights'

afterEach(() => fx.clear())

afterEach(() => {
  YT.UI = undefined
})

/**
 * An unknown id adds nothing to the list, so a misspelt skill shows up as a plain attack and not
 * as an error.
 */
const skills = (...ids: string[]) => ids.flatMap((id) => DATA.SKILLS[id] ?? [])
const monster = (over?: Partial<Fighter>, id = 'paopao') => fighter(E.monsterRef(id), { skills: [], ...over })

/** What a command does, and to whom: the hero, his pet, or nobody. */
function read({ type, skillId, targetUnit, charged }: BattleCommand): string {
  // Absent parts drop out: a charged wlz aimed at the pet reads "charged wlz pet", an attack
  // without a target just "attack".
  return [charged && 'charged', skillId ?? type, targetUnit && (targetUnit.isPlayer ? 'hero' : 'pet')]
    .filter(Boolean)
    .join(' ')
}

function decides(unit: Fighter, me: Partial<Fighter> = {}, companion: Partial<Fighter> = {}): string {
  const battle = arena([fighter(hero(), me), fighter(pet(), companion)], [unit])
  return chance(0.5, () => read(battle.enemyAI(unit)))
}

// biome-ignore format: a table
test.each([
  // skills                 the monster          the hero             his pet               the decision
  [[],                      {},                  {},                  {},                   'attack hero'],
  [[],                      {},                  {},                  { hp: 400 },          'attack pet'],
  [['wlz'],                 { mp: 0 },           { spr: 1 },          {},                   'attack hero'],
  [['bite', 'flame'],       { spr: 200 },        {},                  { spr: 20 },          'flame pet'],
  [['leiyu', 'yanbao'],     { spr: 200 },        {},                  {},                   'leiyu'],
  [['venom'],               { atk: 60 },         {},                  {},                   'venom hero'],
  [['dsf'],                 { atk: 20 },         {},                  {},                   'dsf hero'],
  [['howl'],                { atk: 20 },         { def: 99 },         { def: 99 },          'howl'],
  [['howl'],                { atk: 20, statuses: [{ type: 'buff', turns: 1 }] }, {}, {},    'attack hero'],
  [['tuina'],               { hp: 400 },         {},                  {},                   'tuina'],
  [['tuina'],               { hp: 760 },         {},                  {},                   'attack hero'],
  [['ylgl', 'jf', 'jght'],  { atk: 1 },          {},                  {},                   'attack hero'],
  [[],                      {},                  { alive: false },    { alive: false },     'attack'],
] as [string[], Partial<Fighter>, Partial<Fighter>, Partial<Fighter>, string][])('with %o, itself %o, against %o and %o: %s', (ids, self, me, companion, decision) => {
  expect(decides(monster({ skills: skills(...ids), ...self }), me, companion)).toBe(decision)
})

// The arena is empty because the profile is read from the monster alone.
test('character comes from the species, then from the rank', () => {
  const profile = (id: string) => arena([], []).aiProfile(monster({}, id))
  expect([
    profile('huoling').skill,
    profile('shuijing').seal,
    profile('guiwang').focus,
    profile('paopao').focus,
  ]).toEqual([1.25, 1.4, 0.85, 0.3])
})

test('a weakened boss charges, releases and waits', () => {
  // The pet's spr of 20 against the boss's 200 makes it the target throughout, so the expected
  // lines differ only in the charging.
  const boss = monster({ boss: true, spr: 200, skills: skills('wlz'), hp: 500 })
  const battle = arena([fighter(hero()), fighter(pet(), { spr: 20 })], [boss])
  const round = (turn: number) => {
    // The turn is set by hand. What the boss remembers of its last charge carries over from call
    // to call, so the rounds must be asked in order.
    battle.turn = turn
    return chance(0.5, () => read(battle.enemyAI(boss)))
  }
  expect([1, 2, 3, 4, 5, 6].map(round)).toEqual([
    'charge',
    'charged wlz pet',
    'wlz pet',
    'wlz pet',
    'charge',
    'charged wlz pet',
  ])
  // The charge of turn 5 is long past by turn 20, so it is the one point above 500 that holds the
  // boss back.
  boss.hp = 501
  expect(round(20)).toBe('wlz pet')
  // With 27 mp the charge is still announced, but wlz can't follow, and the stored blow comes as a
  // plain attack.
  Object.assign(boss, { hp: 500, mp: 27 })
  expect([21, 22].map(round), 'without mana the promise holds too').toEqual(['charge', 'charged attack hero'])
})

// biome-ignore format: a table
test.each([
  [49, 0.39, 'sulk'],
  [49, 0.41, 'attack'],
  [50, 0.14, 'sulk'],
  [79, 0.16, 'attack'],
  [80, 0,    'attack'],
  [undefined, 0, 'attack'],
] as const)('a pet of loyalty %s at a draw of %f: %s', (loyalty, draw, type) => {
  // The draws close in on the limits: below 50 a pet sulks up to about 0.4, from 50 to 79 up to
  // about 0.15, and from 80 not even at 0. A pet without a loyalty value behaves like a loyal one.
  const unit = fighter(pet({ loyalty: loyalty as number }), { skills: [] })
  const battle = arena([fighter(hero()), unit], [monster()])
  expect(chance(draw, () => battle.petAI(unit)).type).toBe(type)
})

test('whom the hero throws at, pets wear down, but never so far that he could fall', () => {
  const prey = monster()
  const [me, first, second] = [
    fighter(hero()),
    ...['p1', 'p2'].map((uid) => fighter(pet({ uid, loyalty: 100 }), { skills: [] })),
  ] as [Fighter, Fighter, Fighter]
  const battle = arena([me, first, second], [monster(), prey])
  E.bagAdd(battle.player, 'p_rope')
  battle.playerCmd = { type: 'capture', targetUnit: prey }
  // Health is measured in estimated blows, which keeps the limits below valid when the damage
  // formula changes.
  const blow = battle.estimateDamage(first, prey, DATA.ATTACK)
  const areStruck = (...blows: number[]) =>
    blows.map((count) => {
      // Two pets spare the prey at 3.2 blows and strike at 3.4; one pet alone spares it at 1.6 and
      // strikes at 1.7. So each living pet accounts for a little over 1.6 blows.
      prey.hp = count * blow
      return chance(0.5, () => battle.petAI(first)).targetUnit === prey
    })
  expect(areStruck(3.2, 3.4), 'two critical blows').toEqual([false, true])
  fell(second)
  expect(areStruck(1.6, 1.7), 'one').toEqual([false, true])
  prey.boss = true
  expect(areStruck(1.6), 'a throw in vain').toEqual([true])
})

test('what auto-battle wants to catch, pets don’t wound, as long as there is somebody to throw, and something', () => {
  const [turtle, prey] = [monster({}, 'haiturtle'), monster({ hp: 500 })] as const
  const unit = fighter(pet({ loyalty: 100 }), { atk: 20 })
  const battle = arena([fighter(hero()), unit], [turtle, prey])
  const act = (...ids: string[]) => {
    unit.skills = skills(...ids)
    const { type, skillId, targetUnit } = chance(0.5, () => battle.petAI(unit))
    return [skillId ?? type, targetUnit && (targetUnit === prey ? 'prey' : 'other')]
  }
  E.bagAdd(battle.player, 'p_rope')
  // The focus by itself spares nobody: until autoFight is on, the pet still strikes the prey.
  battle._capFocus = prey
  expect(act(), 'by hand').toEqual(['attack', 'prey'])
  YT.UI = standIn<UI>({ autoFight: true })
  // The pet turns to the turtle, and leiyu, which takes no single target, gives way to a plain
  // attack.
  expect([act(), act('leiyu')]).toEqual(Array(2).fill(['attack', 'other']))
  // With the prey as the last enemy standing the pet defends, though dsf may still be used on it.
  turtle.alive = false
  expect([act(), act('leiyu'), act('dsf')]).toEqual([
    ['defend', undefined],
    ['defend', undefined],
    ['dsf', 'prey'],
  ])
  battle.playerUnit.alive = false
  expect(act()).toEqual(['attack', 'prey'])
  // The hero must stand again before the rope goes, so that the missing rope alone explains the
  // attack.
  battle.playerUnit.alive = true
  E.bagRemove(battle.player, 'p_rope')
  expect(act()).toEqual(['attack', 'prey'])
})
