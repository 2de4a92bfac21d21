/*
 * Checks how a blow is reckoned, from the match of elements and the chance to hit to the damage
 * and what it does to the unit struck. Fighters get round figures, arena puts them into a battle
 * in its third round, and the random draws are fixed, so results can be compared exactly. The
 * earlier tests ask the battle for odds and amounts without applying them. The later ones hand
 * chosen amounts to damage and look at health, log and survival.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { Battle } from '../../src/battle'
import type { Fighter } from '../../src/battle/fighter'
import { fx, GM } from '../../src/core'
import { DATA } from '../../src/data'
import { S, type SkillExtras } from '../../src/data/skills/skill'
import type { SkillType } from '../../src/data/skills/types'
import { E } from '../../src/rules'
import { World } from '../../src/world'
import { chance, errorsOf } from '../harness'
import { draws, hero, pet } from '../rules/characters'
import { arena, fighter } from './fights'

// The sky, the invincible switch and the effects are shared by all tests here. A sky left at dusk
// or deep would change the hit chances and night gifts of the next test, and a spy left on
// Math.random would go on feeding it old draws.
afterEach(() => {
  vi.restoreAllMocks()
  World.setSky('day')
  GM.invincible = false
  fx.clear()
})

/**
 * A test names just what it varies. With power 1.5 and the rest left alone, the 98 of a plain
 * attack becomes 147.
 */
function skill(
  type: SkillType,
  extras: SkillExtras = {},
  power = 1,
  family: 'slash' | 'fire' | 'thunder' | 'dark' = 'slash',
) {
  return S('test', '试招', 0, type, 0, 'enemy', power, 1, family, '#FFFFFF', '', extras)
}

const attack = DATA.ATTACK

test('each element overcomes the next one of its ring', () => {
  const ring = ['metal', 'wood', 'earth', 'water', 'fire']
  for (const [i, element] of ring.entries()) {
    // The column is the distance along the ring, so every element expects the same row: 1.3
    // against the next one and 0.85 against the one before. For fire, at index 4, one step ahead
    // is (4 + 1) % 5 = 0, metal; four steps ahead is index 3, water.
    const factors = ring.map((_, ahead) => Battle.elemMul(element, ring[(i + ahead) % 5]))
    expect(factors, element).toEqual([1, 1.3, 1, 1, 0.85])
    expect(Battle.elemCounterOf(ring[(i + 1) % 5])).toBe(element)
    expect([
      Battle.elemMul(element, 'none'),
      Battle.elemMul('none', element),
      Battle.elemMul(undefined, element),
    ]).toEqual([1, 1, 1])
  }
  expect([Battle.elemCounterOf('none'), Battle.elemMul()]).toEqual(['none', 1])
})

// biome-ignore format: a table
test.each([
  // chance  by         sky     hit  dodge  accuracy
  [0.55,    'hero',    'day',  100, 50,    1  ],
  [0.99,    'hero',    'day',  200, 0,     1  ],
  [0.95,    'hero',    'day',  95,  0,     1  ],
  [0.8,     'hero',    'deep', 95,  0,     1  ],
  [0.95,    'monster', 'deep', 95,  0,     1  ],
  [0.76,    'monster', 'day',  80,  20,    1.2],
] as const)('a chance to hit of %f', (odds, by, sky, hit, dodge, acc) => {
  // Accuracy multiplies the hit figure before dodge is taken off: 80 × 1.2 − 20 gives 76%, while
  // 1.2 × (80 − 20) would give 72%. The odds stay within bounds: 100 against 50 still yields 0.55,
  // and 200 against 0 stops at 0.99. A deep sky costs the hero 0.15 and the monster nothing.
  World.setSky(sky)
  const attacker = fighter(by === 'hero' ? hero() : E.monsterRef('paopao'), { hit })
  const target = fighter(pet(), { dodge })
  const battle = arena([], [])
  // The odds aren't returned, so they are probed from both sides. A draw just below them must hit
  // and one just above must miss, which pins them to within 0.002.
  const hits = (draw: number) => chance(draw, () => battle.rollHit(attacker, target, skill('phys', { acc })))
  expect([hits(odds - 0.001), hits(odds + 0.001)]).toEqual([true, false])
})

/**
 * What is left out keeps its plain value: the fighters' round figures, the plain attack, and
 * calcDamage's own defaults for strike and charged. Strikes count from 0, so strike 2 is the
 * third.
 */
interface Case {
  by?: Partial<Fighter>
  on?: Partial<Fighter>
  with?: ReturnType<typeof skill>
  strike?: number
  charged?: boolean
  /** The draw: at 0.5 every factor of luck is 1, and only who always lands critical hits lands one. */
  draw?: number
}

/**
 * These three differ in family alone, so their rows can be compared: 40 for plain magic, 52 for
 * fire on metal (40 × 1.3), and 56 for dark with a darkMul of 0.4 (40 × 1.4).
 */
const magic = skill('magic')
const fire = skill('magic', {}, 1, 'fire')
const dark = skill('magic', {}, 1, 'dark')

// biome-ignore format: a table
const CASES: [story: string, damage: number, how: Case][] = [
  ['a plain attack',                            98, {}],
  ['an enemy strikes softer',                   93, { by: { side: 'enemy' } }],
  ['power',                                    147, { with: skill('phys', {}, 1.5) }],
  ['the third strike',                          66, { strike: 2 }],
  ['a guard',                                   49, { on: { guarding: true } }],
  ['10 levels above',                          110, { by: { lv: 30 } }],
  ['9 levels above',                            98, { by: { lv: 29 } }],
  ['10 levels below',                           88, { on: { lv: 30 } }],
  ['the least luck',                            90, { draw: 0 }],
  ['a critical hit',                           162, { by: { crit: 1 } }],
  ['a critical hit on a lucky one',            108, { by: { crit: 1 }, on: { passives: { critResist: 1.1 } } }],
  ['magic',                                     40, { with: magic }],
  ['half magic, half strength',                 69, { with: skill('magic', { hybrid: true }) }],
  ['fire melts metal',                          52, { with: fire, on: { element: 'metal' } }],
  ['fire fails against water',                  34, { with: fire, on: { element: 'water' } }],
  ['pierced armour',                           106, { by: { passives: { defPen: 0.25 } } }],
  ['pierced spirit',                            58, { with: magic, by: { passives: { sprPen: 0.25 } } }],
  ['strength',                                 120, { by: { passives: { physMul: 0.22 } } }],
  ['strength is no use to magic',               40, { with: magic, by: { passives: { physMul: 0.22 } } }],
  ['magic power',                               49, { with: magic, by: { passives: { magicMul: 0.22 } } }],
  ['a dark art',                                56, { with: dark, by: { passives: { darkMul: 0.4 } } }],
  ['a first strike is long past',               98, { by: { passives: { firstTurn: 0.3 } } }],
  ['a night fighter sleeps by day',             98, { by: { passives: { nightMul: 0.25 } } }],
  ['too tough: the least that gets through',    23, { with: skill('magic', {}, 1.5, 'fire'), by: { side: 'enemy', lv: 40 }, on: { spr: 900, element: 'metal', guarding: true } }],
  ['after a charge',                           196, { charged: true }],
  ['after a charge, the third strike',         132, { charged: true, strike: 2 }],
  ['after a charge, too tough',                 30, { charged: true, on: { def: 900 } }],
  ['a fixed damage passes guard and luck',     160, { with: skill('fixed', { fixed: 90 }, 9), by: { crit: 1, lv: 20 }, on: { guarding: true, def: 900 } }],
  ['a fixed damage on a boss',                  88, { with: skill('fixed', { fixed: 90 }), on: { boss: true } }],
  ['a fixed damage after a charge',            260, { with: skill('fixed'), charged: true }],
  ['broken figures',                             1, { by: { atk: Number.NaN } }],
]

// Most rows change one thing against the 98 of a plain attack, so a failing row points to its
// factor. A guard halves it to 49 and a charge doubles it to 196. Ten levels of advantage count
// and nine do not. With a crit of 0 even the draw 0 lands no critical hit, and an attack that is
// not a number still ends as 1 damage.
test.each(CASES)('%s: %i', (_story, dmg, { by, on, with: used = attack, strike, charged, draw = 0.5 }) => {
  const [attacker, target] = [fighter(hero(), by), fighter(E.monsterRef('paopao'), on)]
  const battle = arena([attacker], [target])
  expect(chance(draw, () => battle.calcDamage(attacker, target, used, strike, charged)).dmg).toBe(dmg)
})

test('gifts for the night and for the first round', () => {
  const eager = fighter(pet(), { passives: { firstTurn: 0.3 } })
  const owl = fighter(pet(), { passives: { nightMul: 0.15 } })
  const target = fighter(E.monsterRef('paopao'))
  const battle = arena([eager, owl], [target])
  // The arena starts in round 3, where the table expects firstTurn to add nothing. In round 1 it
  // gives 98 × 1.3, rounded to 127. Dusk already counts as night for the owl: 98 × 1.15, rounded
  // to 113.
  battle.turn = 1
  World.setSky('dusk')
  expect([eager, owl].map((unit) => chance(0.5, () => battle.calcDamage(unit, target, attack).dmg))).toEqual([127, 113])
})

test('the levels of a skill count, and the draws come in their order', () => {
  const attacker = fighter(hero({ skills: { hfrz: 11 } }), { crit: 0.1 })
  const target = fighter(E.monsterRef('paopao'))
  const battle = arena([attacker], [target])
  // The fallback satisfies the types. It can't hide a missing skill, because a plain attack would
  // not reach the 336 expected below.
  const { hfrz = attack, yll = attack } = DATA.SKILLS
  const roll = (used: typeof attack, ...numbers: number[]) => {
    // Spying again on a method that is already a spy returns the same spy, so every roll just
    // replaces the list of numbers.
    vi.spyOn(Math, 'random').mockImplementation(draws(...numbers))
    return battle.calcDamage(attacker, target, used)
  }
  // The first draw decides on the critical hit, the second is the luck. With a crit of 0.1, 0.09
  // then 0.5 is critical with middling luck; swapped, the same numbers give a plain hit with poor
  // luck. Taking the draws in another order would turn these two results around.
  expect(roll(hfrz, 0.09, 0.5)).toEqual({ dmg: 336, crit: true, elem: 1 })
  expect(roll(hfrz, 0.5, 0.09)).toEqual({ dmg: 190, crit: false, elem: 1 })
  // A draw of 0 lies below the crit of 0.1, yet this skill lands no critical hit with it.
  expect(roll(yll, 0)).toEqual({ dmg: 152, crit: false, elem: 1 })
})

test('damage is told, and fells', () => {
  const target = fighter(E.monsterRef('paopao'), { name: '泡泡' })
  const battle = arena([fighter(hero())], [target])
  battle.damage(target, 300, true, 'phys', 1.3)
  battle.damage(target, 200, false, 'magic', 0.85)
  // Health is looked at before the last blow: 1000 − 300 − 200 leaves 500. The blow of 900 then
  // stops at 0, but the log tells the full 900 and not the 500 that were left.
  expect([target.hp, target.flash, target.hurtPose]).toEqual([500, 1, 1])
  expect(battle).toMatchObject({ hitStop: 0.075, slowT: 0.32, slowFactor: 0.35 })
  battle.damage(target, 900, false, 'fixed')
  expect([target.hp, target.alive]).toEqual([0, false])
  expect(battle.log.slice(-4)).toEqual([
    '泡泡 受到 300 点伤害（暴击）（克制）',
    '泡泡 受到 200 点伤害（抵抗）',
    '泡泡 受到 900 点伤害',
    '泡泡 被打倒了！',
  ])
})

test('a soul bond saves once in a fight', () => {
  const bound = fighter(pet(), { passives: { revive: 0.5 } })
  const battle = arena([fighter(hero()), bound], [])
  // The draw is the same both times, so the second fall comes from the bond being spent and not
  // from bad luck. The first time the pet stands up with half of its 1000 health.
  chance(0.4, () => battle.damage(bound, 5000, false, 'phys'))
  expect([bound.hp, bound.alive]).toEqual([500, true])
  chance(0.4, () => battle.damage(bound, 5000, false, 'phys'))
  expect([bound.hp, bound.alive]).toEqual([0, false])
})

test('nothing stops the rules: broken figures, failing effects, testers', () => {
  const [ally, broken, enemy] = [fighter(pet()), fighter(pet(), { hp: Number.NaN }), fighter(E.monsterRef('paopao'))]
  const battle = arena([ally, broken], [enemy])
  // The effect breaks while the blows are being dealt. Health and death must come out right all
  // the same.
  vi.spyOn(fx, 'text').mockImplementation(() => {
    throw new Error('no canvas left')
  })
  errorsOf(() => {
    battle.damage(ally, Number.NaN, false, 'phys')
    battle.damage(broken, 1, false, 'phys')
    battle.damage(enemy, 1000, false, 'phys')
  })
  // Damage that is not a number counts as 1, so 1000 becomes 999. A unit whose own health is not a
  // number falls at the next blow instead of standing for ever.
  expect([ally.hp, broken.alive, enemy.alive]).toEqual([999, false, false])
  // From here a blow on an ally must leave neither a wound nor a line in the log.
  GM.invincible = true
  const told = battle.log.length
  battle.damage(ally, 500, false, 'phys')
  expect([ally.hp, battle.log.length]).toEqual([999, told])
})
