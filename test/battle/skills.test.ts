/*
 * Applies single skills to fighters in a small arena and checks what is left of them: hit points,
 * mana, statuses and, in places, the log. The helper `cast` carries nearly everything: it sets up
 * the battle, fixes the random draw, applies the skill and hands back the log. Fighters are
 * changed in place, so the tests read results from the objects that they passed in, and a second
 * cast starts from what the first one left.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { Fighter } from '../../src/battle/fighter'
import { fx } from '../../src/core'
import { DATA } from '../../src/data'
import type { SkillDefinition } from '../../src/data/skills/skill'
import { E } from '../../src/rules'
import type { StatusEffect } from '../../src/rules/statuses'
import { chance } from '../harness'
import { hero, pet } from '../rules/characters'
import { arena, fighter } from './fights'

// `fx` is one object shared by the tests, so what a fight leaves in it would carry over to the
// next.
afterEach(() => {
  vi.restoreAllMocks()
  fx.clear()
})

const paopao = (over?: Partial<Fighter>) => fighter(E.monsterRef('paopao'), over)

/**
 * An id that the table lacks fails here with its name, instead of passing `undefined` on into the
 * battle.
 */
function known(id: string): SkillDefinition {
  const skill = DATA.SKILLS[id]
  if (!skill) throw new Error(`no skill ${id}`)
  return skill
}

/** One skill lands. At a draw of 0.5 everybody hits, and luck changes nothing. */
function cast(
  caster: Fighter,
  id: string,
  targets: Fighter[],
  { draw = 0.5, strike = 0, charged = false } = {},
): string[] {
  // A skill may be cast on the caster himself, who must not then stand on both sides. Other
  // targets go to the opposing side, even those that a test calls a friend.
  const foes = targets.filter((target) => target !== caster)
  const battle = arena([caster], foes)
  chance(draw, () => battle.applySkill(caster, known(id), targets, strike, charged))
  return battle.log
}

test('the hero raises only skills of which a fight shows the level', () => {
  const left = (skill: SkillDefinition, lv: number) => {
    // Half-full hit points leave room for both damage and healing to show, and a skill that wakes
    // needs a fallen target to have something to do.
    const target = paopao({ hp: 5000, maxHp: 9999, alive: !DATA.kindOf(skill).wakes })
    cast(fighter(hero({ skills: { [skill.id]: lv } })), skill.id, [target])
    return { ...target, ref: null }
  }
  for (const skill of DATA.SECTS.flatMap(({ skills }) => skills.map(known))) {
    for (const lv of [1, 13]) {
      // Level 1 is compared with 9, and 13 with 21. If the target ends up the same at both,
      // `gainsByLevel` has to answer false. The name and level stand on both sides of the check so
      // that a failure tells which skill it was.
      const shows = JSON.stringify(left(skill, lv)) !== JSON.stringify(left(skill, lv + 8))
      expect([skill.name, lv, E.gainsByLevel(skill, lv)]).toEqual([skill.name, lv, shows])
    }
  }
})

test('mana is paid once, blood at every strike, and the fallen pay nothing', () => {
  const [me, foe] = [fighter(hero(), { mp: 20 }), paopao({ hp: 9999 })]
  for (const strike of [0, 1, 2]) cast(me, 'pxkbg', [foe], { strike })
  // Three strikes take 240 of 1000 hit points, while the mana goes from 20 to 0 and the later
  // strikes do not need more of it.
  expect([me.mp, me.hp]).toEqual([0, 760])
  me.hp = 30
  cast(me, 'pxkbg', [foe])
  // The blood price stops at 1 hit point, so a caster with 30 left survives his own skill. His
  // mana is already 0 here, which does not stop the strike.
  expect(me.hp).toBe(1)
  const before = foe.hp
  cast(Object.assign(me, { alive: false, mp: 50 }), 'pxkbg', [foe])
  expect([me.mp, foe.hp]).toEqual([50, before])
})

// biome-ignore format: a table
test.each([
  // chance    caster        target              the target's state
  [0.74,       { lv: 30 },   {},                 []],
  [0.296,      { lv: 30 },   { boss: true },     []],
  [0.148,      { lv: 30 },   { boss: true },     ['sleep']],
  [0.31,       {},           {},                 ['seal']],
  [0.12 * 0.4, { lv: 1 },    { lv: 70, boss: true }, []],
  [0.92,       { spr: 980 }, {},                 []],
  [0.86,       { spr: 280 }, {},                 ['poison']],
] as const)('a seal takes with a chance of %f', (odds, by, on, held) => {
  // The odds are tested from both sides: a draw 0.001 below them must seal and one 0.001 above
  // must not. The rows show how they shrink: 0.74 × 0.4 = 0.296 against a boss, and half of that,
  // 0.148, if the boss already sleeps.
  const seals = (draw: number) => {
    const statuses = held.map((type): StatusEffect => ({ type, turns: 1 }))
    const foe = paopao({ ...on, statuses })
    cast(fighter(hero(), by), 'dsf', [foe], { draw })
    // Statuses held beforehand have 1 turn, a fresh seal has 3, so the turns tell the new one from
    // the old, even where the target was sealed before.
    return foe.statuses.some(({ turns }) => turns === 3)
  }
  expect([seals(odds - 0.001), seals(odds + 0.001)]).toEqual([true, false])
})

test('sleep is a seal that only strength ends', () => {
  const [me, foe] = [fighter(hero()), paopao()]
  expect(cast(me, 'cmf', [foe])).toContain(`${foe.name} 被沉梦符封住了！`)
  expect(foe.statuses).toEqual([{ type: 'sleep', turns: 2, name: '沉梦符' }])
  cast(me, 'soul', [foe])
  // The blow of `soul` hurts without waking the sleeper; the plain attack that follows ends the
  // sleep.
  expect(foe.statuses).toHaveLength(1)
  cast(me, 'atk', [foe])
  expect(foe.statuses).toEqual([])
})

test('a blow seals on the side, a boss seldom, and only at its first strike', () => {
  const sealed = (boss: boolean, draw: number, strike = 0) => {
    const foe = paopao({ boss })
    cast(fighter(hero()), 'sjbl', [foe], { draw, strike })
    return foe.statuses.length
  }
  // The draws enclose the chance: between 0.41 and 0.43 for an ordinary foe, between 0.14 and 0.15
  // for a boss.
  expect([sealed(false, 0.41), sealed(false, 0.43), sealed(true, 0.14), sealed(true, 0.15)]).toEqual([1, 0, 1, 0])
  // A draw of 0 is the luckiest there is, so it is the strike number that prevents this seal.
  expect(sealed(false, 0, 1)).toBe(0)
})

test('healing, revival, buffs and cleansing', () => {
  const [me, friend] = [fighter(hero({ skills: { ylgl: 20 } })), fighter(pet(), { hp: 500 })]
  cast(me, 'tuina', [friend])
  // One cast heals 347. A second would lead to 1194, but healing stops at the maximum of 1000.
  expect(friend.hp).toBe(847)
  cast(me, 'tuina', [friend])
  expect(friend.hp).toBe(1000)

  const statuses: StatusEffect[] = [
    { type: 'poison', turns: 2 },
    { type: 'buff', stat: 'def', value: 0.4, turns: 2 },
  ]
  Object.assign(friend, { alive: false, alpha: 0, hp: 0, mp: 3, statuses })
  cast(me, 'tuina', [friend])
  expect(friend.hp, 'the fallen need more').toBe(0)
  cast(me, 'ylgl', [friend])
  // Revival fills the hit points, lifts the mana from 3 to 40 and takes the poison away, while the
  // buff stays.
  expect(friend).toMatchObject({ alive: true, alpha: 1, hp: 1000, mp: 40, statuses: [{ type: 'buff' }] })

  cast(me, 'xx', [me])
  // A buff raises the working value and leaves `base` alone, so there is something to return to.
  expect([me.atk, me.base.atk]).toEqual([145, 100])
  E.addStatus(me, { type: 'seal', turns: 3 })
  cast(friend, 'jf', [me])
  expect(me.statuses.map(({ type }) => type)).toEqual(['buff'])
})

test('poison and drain', () => {
  const [me, foe] = [fighter(hero(), { hp: 500 }), paopao()]
  cast(me, 'sfd', [foe])
  cast(me, 'venom', [foe])
  // Two skills that poison leave one entry, not two that would both hurt.
  expect(foe.statuses).toEqual([{ type: 'poison', turns: 4, value: 0.05 }])
  foe.hp = 10
  cast(me, 'ghsp', [foe])
  // The foe had 10 hit points left, yet the attacker gains 47: the drain counts the blow, not what
  // the target could lose.
  expect([foe.alive, me.hp], 'by the whole blow').toEqual([false, 547])
  const [evasive, before] = [paopao({ dodge: 95 }), me.hp]
  cast(me, 'ghsp', [evasive], { draw: 0.6 })
  expect([evasive.hp, me.hp]).toEqual([1000, before])
})

// biome-ignore format: a table
test.each([
  // gift of the target     skill   strike   the target loses and the attacker
  [{ parry: 0.6 },          'atk',  0,       49,  0],
  [{ thorns: 0.3 },         'atk',  0,       98,  29],
  [{ thorns: 0.3 },         'atk',  1,       80,  24],
  [{ parry: 0.6, thorns: 0.3 }, 'atk', 0,    49,  15],
  [{ counter: 0.6 },        'atk',  0,       98,  59],
  [{ counter: 0.6 },        'atk',  1,       80,  0],
  [{ counter: 0.4 },        'atk',  0,       98,  0],
  [{ parry: 1, counter: 1, thorns: 1 }, 'soul', 0, 50, 0],
] as const)('a target with %o, hit by %s %i', (passives, id, strike, loss, price) => {
  // A plain blow costs 98 at strike 0 and 80 at strike 1, and a parry halves it to 49. Thorns
  // return a rounded share of the loss: 0.3 × 98 gives 29, 0.3 × 49 gives 15. Counter is a chance:
  // at the draw of 0.5, 0.6 answers and 0.4 does not, and a later strike is not answered. `soul`
  // passes by all three.
  const [attacker, target] = [fighter(hero()), fighter(pet(), { passives })]
  cast(attacker, id, [target], { strike })
  expect([1000 - target.hp, 1000 - attacker.hp]).toEqual([loss, price])
})

test('who falls to a counter-attack is not hurt by thorns, nor fed by the blow that follows', () => {
  const attacker = fighter(hero(), { hp: 10, passives: { leech: 0.2, killHeal: 0.25 } })
  const armed = fighter(pet(), { passives: { counter: 1, thorns: 1 } })
  const weak = fighter(pet(), { hp: 1 })
  const log = cast(attacker, 'shzf', [armed, weak])
  // The counter-attack fells the attacker at the first target, but his blow still reaches the
  // second. Leech and the reward for a kill must not lift him from 0 again.
  expect([attacker.alive, attacker.hp, weak.alive]).toEqual([false, 0, false])
  expect(log.filter((line) => line.startsWith(`${attacker.name} 受到`))).toHaveLength(1)
})

test('some feed on their blows', () => {
  const eater = fighter(pet(), { hp: 100, passives: { leech: 0.2, killHeal: 0.25 } })
  cast(eater, 'atk', [paopao()])
  expect(eater.hp).toBe(120)
  cast(eater, 'atk', [paopao({ hp: 1 })])
  // 270 comes from two sources: 20 by leech, as before, although the target had 1 hit point, and
  // 250 for the kill, a quarter of 1000. The `soul` kill below brings just the 250.
  expect(eater.hp).toBe(390)
  cast(eater, 'soul', [paopao({ hp: 1 })])
  expect(eater.hp).toBe(640)
})

test('the blow after a charge is doubled, whatever it is', () => {
  const loss = (id: string, charged: boolean) => {
    const target = fighter(pet(), { hp: 5000, maxHp: 5000 })
    cast(paopao({ hp: 1 }), id, [target], { charged })
    return 5000 - target.hp
  }
  for (const id of ['atk', 'flame', 'yll', 'venom', 'ghsp']) {
    // Rounding happens after doubling, so the two losses may differ by 1. With 5000 hit points the
    // target outlives the doubled blow, and no damage is cut off.
    expect(Math.abs(loss(id, true) - 2 * loss(id, false)), id).toBeLessThanOrEqual(1)
  }
})
