/*
 * Puts commands into a battle and checks the steps they turn into: how long each takes, whom it
 * strikes, and what is shown. Queuing a command decides its name and usually its targets, and
 * performing then runs the steps one after another. Many tests put a recorder in the place of
 * applySkill, so no blow does damage and each request can be read afterwards. The tests that need
 * luck fix the random draw.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import type { Battle } from '../../src/battle'
import type { BattleCommand, CommandType } from '../../src/battle/commands'
import type { Fighter } from '../../src/battle/fighter'
import { fx } from '../../src/core'
import { DATA } from '../../src/data'
import { E } from '../../src/rules'
import { chance } from '../harness'
import { hero, pet } from '../rules/characters'
import { fell, meet, perform, withPets } from './fights'

// Banners live in one shared object and would carry over from the test before.
beforeEach(() => fx.clear())
afterEach(() => vi.restoreAllMocks())

const withPet = () => withPets(hero(), pet())

/** What an action asks of the rules: skill, targets, which strike, and whether power was gathered for it. */
function blows(battle: Battle): unknown[][] {
  const asked: unknown[][] = []
  // The recorder replaces the real rule on this battle alone. Since it does nothing else, health
  // and life change just where a test changes them.
  battle.applySkill = (_, { id }, targets, strike, charged) => asked.push([id, targets, strike, charged])
  return asked
}

test('every action has its own pace', () => {
  const player = withPet()
  player.pets.push(pet({ uid: 'p2' }))
  E.bagAdd(player, 'p_rope')
  const { battle, me, foes } = meet(player, ['paopao', 'guiwang'])
  blows(battle)
  const skill = (skillId: string): BattleCommand => ({ type: 'skill', skillId })
  // biome-ignore format: a table
  const paces: [BattleCommand, string, number[]][] = [
    [{ type: 'attack' },                          '攻击',     [0.48, 0.18, 0.2]],
    [skill('hsqj'),                               '破阵连斩', [0.48, 0.18, 0.2, 0.12, 0.14, 0.12, 0.14, 0.1]],
    [skill('ljyj'),                               '沧海覆雨', [0.55, 0.4, 0.18]],
    [skill('ylgl'),                               '净世莲露', []], // nobody has fallen
    [skill('nope'),                               '法术',     []],
    [{ type: 'item', itemId: 'jc1' },             '使用道具', [0.45]],
    [{ type: 'capture', targetUnit: foes[0] },    '捕捉',     [1.5]],
    [{ type: 'capture', targetUnit: foes[1] },    '捕捉',     [0.5]],
    [{ type: 'summon', petUid: 'p2' },            '召唤',     [0.5]],
    [{ type: 'defend' },                          '防御',     [0.45]],
    [{ type: 'sulk' },                            '闹脾气',   [0.6]],
    [{ type: 'charge' },                          '蓄力',     [0.7]],
    [{ type: 'wait' as CommandType },             'wait',     []],
  ]
  // The numbers are the lengths of the steps in seconds. Three strikes of hsqj give eight: three
  // for the first, two for each of the others, and a closing one.
  for (const [command, name, pace] of paces) {
    battle.log = []
    battle.enqueue(me, command)
    // The name is logged on queuing, before any step has run.
    expect(battle.log, name).toEqual([`阿岚：${name}`])
    expect(perform(battle), name).toEqual(pace)
  }
  me.alive = false
  battle.log = []
  // An actor who has fallen neither acts nor is announced.
  expect([perform(battle, me, { type: 'attack' }), battle.log]).toEqual([[], []])
})

test('further strikes are for the first target, and show only while it stands', () => {
  const { battle, me, foes } = meet(hero(), ['paopao', 'juwa'])
  const [, foe] = foes
  const asked = blows(battle)
  const shown = vi.spyOn(battle, 'playFx')
  battle.enqueue(me, { type: 'skill', skillId: 'hsqj', targetUnit: foe, charged: true })
  expect(asked, 'nothing happens before the steps run').toEqual([])
  // The recorder is kept and wrapped, so the requests are still noted while the foe's fate is set.
  const land = battle.applySkill
  battle.applySkill = (caster, skill, targets, strike, charged) => {
    land(caster, skill, targets, strike, charged)
    // The foe outlives strike 0 and falls at strike 1. All three strikes are still asked for, but
    // the effect plays twice, as the foe is already down when the third begins.
    if (foe) foe.alive = strike === 0
  }
  perform(battle)
  expect(asked).toEqual([0, 1, 2].map((strike) => ['hsqj', [foe], strike, true]))
  expect([shown.mock.calls.length, me.resting, battle.msg]).toEqual([2, true, '阿岚 力竭，需要休息一回合'])
})

test('who is struck is settled with the round', () => {
  const { battle, me, pets, foes } = meet(withPet(), ['paopao', 'juwa', 'huilang'])
  const [first, second, third] = foes as [Fighter, Fighter, Fighter]
  const [friend] = pets as [Fighter]
  const asked = blows(battle)
  // Fallen before anything is queued, so an attack on this foe passes to the next one standing,
  // and a revival finds it.
  first.alive = false
  // The hero is now the weakest, which is why help meant for the pet goes to him.
  me.hp = 1
  // biome-ignore format: a table
  const choices: [Fighter, string, Fighter | undefined, Fighter[]][] = [
    [me,     'atk',   third,     [third]],
    [me,     'atk',   first,     [second]],
    [me,     'ljyj',  third,     [second, third]],
    [me,     'jght',  undefined, [me, friend]],
    [friend, 'tuina', friend,    [me]],
    [friend, 'jf',    undefined, [me]],
    [friend, 'xx',    me,        [friend]],
    [second, 'atk',   undefined, [me]],
    [second, 'jght',  undefined, [second, third]],
    [second, 'ylgl',  second,    [first]],
  ]
  for (const [actor, skillId, targetUnit] of choices) battle.enqueue(actor, { type: 'skill', skillId, targetUnit })
  // Falls after the targets were chosen and must stay among them, since blows are not aimed anew.
  third.alive = false
  perform(battle)
  expect(asked.map(([id, targets]) => [id, targets])).toEqual(choices.map(([, id, , targets]) => [id, targets]))
})

test('help goes to whoever is the weakest when it comes', () => {
  const { battle, me, pets } = meet(withPet())
  const [friend] = pets as [Fighter]
  const asked = blows(battle)
  friend.hp = 1
  battle.enqueue(me, { type: 'skill', skillId: 'tuina', targetUnit: friend })
  // The pet was the weakest when the command was queued. Help is aimed as it is given, so the
  // fallen pet is passed over.
  fell(friend)
  perform(battle)
  expect(asked.map(([, targets]) => targets)).toEqual([[me]])
})

test('the hero’s skill stands on a banner, others call theirs out, and a plain attack has no name', () => {
  const { battle, me, pets } = meet(withPet())
  const [friend] = pets as [Fighter]
  const windUp = (actor: Fighter, skillId: string) => {
    battle.enqueue(actor, { type: 'skill', skillId })
    // Running just the opening of the first step shows the pose and the name before any blow; the
    // remaining steps are dropped to make room for the next case.
    battle.steps[0]?.pre?.()
    battle.steps = []
    return [fx.bannerSlots.length, actor.bubble?.text, actor.castPose]
  }
  expect(windUp(me, 'atk')).toEqual([0, undefined, 0])
  expect(windUp(friend, 'bite')).toEqual([0, '撕咬', 1])
  expect(windUp(me, 'hfrz')).toEqual([1, undefined, 1])
  // The banner of the case before is still up here, so this shows that queuing a flight takes it
  // down.
  battle.enqueue(me, { type: 'flee' })
  expect(fx.bannerSlots).toEqual([])
})

test('strong skills shake the screen, those of a boss most, and fixed damage even when it misses', () => {
  const { battle, me, foes } = meet(hero(), ['paopao', 'guiwang'])
  const [, boss] = foes as [Fighter, Fighter]
  // Each pair holds the level for the hero and for the boss with the same skill.
  const tiers = ['atk', 'hfrz', 'yll', 'tlz', 'shzf', 'hsqj'].map((id) => {
    const skill = DATA.SKILLS[id]
    return skill && [battle.shakeLevel(me, skill), battle.shakeLevel(boss, skill)]
  })
  // Plain, plain, fixed, powerful, learnt late, and with an effect of its own.
  expect(tiers).toEqual([
    [1, 1],
    [1, 1],
    [2, 3],
    [2, 3],
    [2, 3],
    [2, 3],
  ])
  blows(battle)
  perform(battle, me, { type: 'skill', skillId: 'hfrz' })
  expect(battle.shakeT).toBe(0)
  perform(battle, me, { type: 'skill', skillId: 'yll' })
  // With the recorder in place no damage is done, so the shake comes from the skill itself and not
  // from a hit.
  expect([battle.shakeT, battle.shakeP]).toEqual([0.3, 9])
})

test('a guard begins with its own step', () => {
  const { battle, me } = meet(hero())
  battle.enqueue(me, { type: 'defend' })
  expect(me.guarding).toBe(false)
  // Queuing alone does not raise the guard; it goes up when the step starts.
  battle.steps[0]?.pre?.()
  expect(me.guarding).toBe(true)
})

// biome-ignore format: a table
test.each([
  // speed and its lead, earlier tries, chance
  [100, 0, 0.45],
  [100, 1, 0.63],
  [110, 0, 0.57],
  [50,  0, 0.15],
  [100, 3, 0.95],
])('with a mean speed of %i against 100, after %i tries, a flight succeeds with %f', (speed, tries, odds) => {
  // The rows fit 0.45 at equal speed, 0.012 for each point of lead and 0.18 for each earlier try,
  // kept between 0.15 and 0.95. A lead of 10 gives 0.57; three tries would give 0.99 and are cut
  // to 0.95.
  const flee = (draw: number, isBoss = false) => {
    const { battle, me, pets, foes } = meet(withPet(), ['paopao', 'juwa'], isBoss)
    const asked = blows(battle)
    const [foe, fallen] = foes as [Fighter, Fighter]
    // Hero and pet lie 10 below and above the wanted speed, so a rule that looked at one of them
    // alone would miss the expected odds.
    for (const unit of [me, ...pets]) unit.spd = speed + (unit === me ? -10 : 10)
    foe.spd = 100
    // The fallen foe's speed of 999 would ruin every chance if it were counted.
    Object.assign(fallen, { alive: false, spd: 999 })
    battle.escapeAttempts = tries
    const ended: string[] = []
    // Ending the battle drops the steps that are left, which keeps the foe's queued attack from
    // running after a flight.
    battle.finish = (result) => {
      ended.push(result)
      battle.steps = []
    }
    battle.enqueue(me, { type: 'flee' })
    battle.enqueue(foe, { type: 'attack' })
    const pace = chance(draw, () => perform(battle))
    // A try counts whether it succeeds or not, and against a boss as well.
    expect(battle.escapeAttempts).toBe(tries + 1)
    // The second step tells the outcomes apart: 0.8 belongs to the escape, 0.48 to the foe's
    // attack that follows a failure.
    return [ended[0], pace[1], asked.length]
  }
  expect(flee(odds - 0.001)).toEqual(['flee', 0.8, 0])
  expect(flee(odds + 0.001)).toEqual([undefined, 0.48, 1])
  // A draw of 0 would succeed at any chance above nothing, so a boss rules flight out altogether.
  expect(flee(0, true), 'from a boss').toEqual([undefined, 0.48, 1])
})
