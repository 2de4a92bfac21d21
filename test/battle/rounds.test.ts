/*
 * Checks the course of a battle: places, opening, the order of units, the steps they plan, and
 * what the end of a round does. Most tests bring a battle to the command phase, replace enqueue or
 * applySkill with something that only records or adds a chosen step, and then play on to the next
 * command or the result. Time moves only through update, usually in frames of 0.05 seconds, so
 * durations can be checked exactly.
 */
import { expect, test, vi } from 'vitest'
import type { Fighter } from '../../src/battle/fighter'
import { on } from '../../src/core'
import { errorsOf } from '../harness'
import { hero, pet } from '../rules/characters'
import { fell, fight, play, until, withPets } from './fights'

test('both sides take their places, however many come', () => {
  const player = withPets(hero(), pet({ uid: 'p1' }), pet({ uid: 'p2', hp: 0 }), pet({ uid: 'p3' }))
  const { allies, enemies, log } = fight(player, Array<string>(7).fill('paopao'))
  expect(allies.map(({ slot, petUid, alive }) => [slot, petUid, alive])).toEqual([
    [1, null, true],
    [0, 'p1', true],
    [2, 'p2', false],
  ])
  // Ten units stand on eight places: three for the allies and five for the seven enemies, so some
  // enemies share one.
  expect(new Set([...allies, ...enemies].map(({ bx, by }) => `${bx},${by}`)).size, 'five places for enemies').toBe(8)
  expect(log).toEqual(['遭遇：7 只妖怪！'])
})

test('the first round waits for the battle to open, on the clock of the battle', () => {
  const asked = vi.fn()
  on('battle:command', asked)
  // At double speed a frame of 0.05 counts as 0.1, so seven frames make 0.7.
  const battle = Object.assign(fight(hero(), 'paopao'), { speed: 2 })
  const frames = (count: number) => {
    for (let i = 0; i < count; i++) battle.update(0.05)
    return battle.time
  }
  expect(frames(7)).toBeCloseTo(0.7)
  // Shorter than a frame, but it still costs a whole one: the clock stays at 0.7 and the next
  // frame brings it to 0.8.
  battle.hitStop = 0.04
  expect(frames(1), 'nothing moves when a blow lands').toBeCloseTo(0.7)
  expect([battle.phase, asked.mock.calls.length]).toEqual(['intro', 0])
  expect(frames(1)).toBeCloseTo(0.8)
  expect([battle.phase, battle.turn]).toEqual(['command', 1])
  expect(asked).toHaveBeenCalledExactlyOnceWith(battle.playerUnit)
  // The slow motion is used up within the first frame, which counts 0.1 × 0.35 = 0.035; the second
  // counts in full, so 0.8 becomes 0.935.
  Object.assign(battle, { slowT: 0.04, slowFactor: 0.35 })
  expect(frames(2), 'one frame in slow motion').toBeCloseTo(0.935)
})

test('steps run one after the other, and a failing one stops nothing', () => {
  const battle = until(fight(hero(), 'paopao'), 'command')
  const story: string[] = []
  battle.enqueue = (unit) => {
    const tell = (what: string) => () => void story.push(what)
    // The hero's step tells its start, then throws a SyntaxError at its end. The monster's bite
    // and the next turn must come all the same.
    if (unit.isPlayer) battle.addStep(tell('dash'), 0.1, () => JSON.parse('no step'))
    else battle.addStep(null, 0, tell('bite'))
  }
  expect(errorsOf(() => play(battle, { type: 'defend' }))).toMatchObject([['[battle]', expect.any(SyntaxError)]])
  // Sorted because the order of the two units isn't the question here.
  expect([story.sort(), battle.turn]).toEqual([['bite', 'dash'], 2])
})

test('who strikes by hand has come close by then, and goes back to his place', () => {
  const battle = until(fight(hero(), 'paopao'), 'command')
  const { playerUnit: me, enemies } = battle
  const ways: number[] = []
  battle.applySkill = ({ bx, by, ox, oy }, _, [target = me]) => {
    // Two distances for each strike: from the striker's own place to the target, and from where he
    // stands at that moment. Only the first pair is compared; without any strike the quotient is
    // NaN and the test fails.
    ways.push(Math.hypot(target.bx - bx, target.by - by), Math.hypot(target.bx - bx - ox, target.by - by - oy))
  }
  play(battle, { type: 'attack', targetUnit: enemies[0] })
  // One more second, which leaves the hero time to walk back.
  for (let i = 0; i < 20; i++) battle.update(0.05)
  const [start = 0, end = start] = ways
  expect([end / start < 0.5, Math.hypot(me.ox, me.oy) < 1]).toEqual([true, true])
})

test('nothing that was planned happens after a flight', () => {
  const battle = until(fight(hero(), 'paopao'), 'command')
  const bite = vi.fn()
  // The hero flees at the end of his step, while the monster's bite is planned for the same round
  // and must be dropped.
  battle.enqueue = (unit) => battle.addStep(null, 0.1, unit.isPlayer ? () => battle.finish('flee') : bite)
  play(battle, { type: 'flee' })
  for (let i = 0; i < 20; i++) battle.update(0.05)
  expect([battle.result?.result, battle.busy()]).toEqual(['flee', false])
  expect(bite).not.toHaveBeenCalled()
})

test('nobody waits for what the fallen had in mind', () => {
  const battle = until(fight(hero(), ['paopao', 'juwa']), 'command')
  const bite = vi.fn()
  battle.enqueue = (unit) => {
    // The bite would come at the start of a step of five seconds, so a battle that waited for it
    // would go far beyond the 0.3 allowed below.
    if (unit.isPlayer) battle.addStep(null, 0.1, () => fell(...battle.enemies))
    else battle.addStep(bite, 5)
  }
  const start = battle.time
  // Who flees acts first.
  play(battle, { type: 'flee' })
  expect([battle.result?.result, bite.mock.calls.length]).toEqual(['win', 0])
  expect(battle.time - start).toBeLessThan(0.3)
})

test('after the last foe has fallen nobody strikes, but wounds are healed', () => {
  const player = withPets(hero(), pet({ uid: 'p1' }), pet({ uid: 'p2' }))
  const battle = until(fight(player, 'paopao'), 'command')
  // Taken off the battle, both methods lose their this, hence the calls through call below.
  const { enqueue, applySkill } = battle
  const used: string[] = []
  battle.applySkill = (caster, skill, ...rest) => {
    used.push(skill.id)
    applySkill.call(battle, caster, skill, ...rest)
  }
  battle.enqueue = (unit) => {
    // The hero has submitted a flight, so he acts first, and both pets' orders come after the last
    // foe has fallen.
    if (unit.isPlayer) battle.addStep(null, 0.1, () => fell(...battle.enemies))
    else enqueue.call(battle, unit, { type: 'skill', skillId: unit.petUid === 'p1' ? 'atk' : 'tuina' })
  }
  play(battle, { type: 'flee' })
  expect([battle.result?.result, used]).toEqual(['win', ['tuina']])
})

test('medicine comes even when the last foe has fallen: who is not in the team stays wounded otherwise', () => {
  const guest = pet({ uid: 'p2' })
  const player = withPets(hero({ bag: [{ id: 'jc1', n: 1 }] }), pet(), guest)
  const battle = until(fight(player, 'paopao'), 'command')
  const { enqueue, allies } = battle
  const [, , patient] = allies as [Fighter, Fighter, Fighter]
  // Changed only now, so that the guest already fights but no longer belongs to the team when the
  // battle ends.
  player.team = ['p1']
  patient.hp = 1
  battle.enqueue = (unit, command) => {
    if (unit.isPlayer) enqueue.call(battle, unit, command)
    else battle.addStep(null, 0.1, () => fell(...battle.enemies))
  }
  // The round is already planned when the command phase begins, so its order is turned round by
  // hand: the pets fell the foe before the hero's medicine is due.
  battle.round = [...allies].reverse()
  play(battle, { type: 'item', itemId: 'jc1', targetUnit: patient })
  expect([battle.result?.result, guest.hp]).toEqual(['win', patient.maxHp])
})

test('the fastest act first, the exhausted sit out one round, and a flight comes before all', () => {
  const battle = until(fight(withPets(hero(), pet()), ['paopao', 'juwa']), 'command')
  const names = new Map(battle.units.map((unit, i) => [unit, ['hero', 'pet', 'foe', 'sealed'][i]]))
  const [me, friend, foe, sealed] = battle.units
  const acted: (string | undefined)[] = []
  battle.enqueue = (unit, command) => {
    acted.push(names.get(unit))
    if (unit === me) acted.push(command?.type)
  }
  const round = (type: 'defend' | 'flee') => {
    play(battle, { type })
    // Hands over what was noted and empties the list, so each round is read by itself.
    return acted.splice(0)
  }
  ;[me, friend, foe, sealed].forEach((unit, i) => {
    // The sealed foe is given the highest speed, so its absence can only come from the seal.
    if (unit) Object.assign(unit.base, { spd: [100, 300, 200, 400][i] })
  })
  sealed?.statuses.push({ type: 'seal', turns: 3 })
  // This round was planned with the old speeds, so its order isn't checked.
  round('defend')
  expect(round('defend')).toEqual(['pet', 'foe', 'hero', 'defend'])
  // The seal of three turns still keeps the foe out here; in the round after, it acts first.
  expect(round('flee'), 'the seal has ended').toEqual(['hero', 'flee', 'pet', 'foe'])
  expect(round('defend')).toEqual(['sealed', 'pet', 'foe', 'hero', 'defend'])

  for (const unit of [me, friend]) if (unit) unit.resting = true
  // The round that is already planned.
  expect(round('defend')).toEqual(['sealed', 'pet', 'foe', 'hero', 'defend', 'sealed', 'foe'])
  expect(battle.log.at(-1)).toBe('阿岚 力竭，休息一回合')
  expect(round('defend')).toHaveLength(5)
})

test('a round ends with what lasts: recovery, then poison, which kills even those who could rise again', () => {
  const battle = until(fight(withPets(hero(), pet()), ['paopao', 'paopao']), 'command')
  // Nobody acts, so every change below comes from the end of the round.
  battle.enqueue = () => {}
  const [, friend, foe] = battle.units
  if (!friend || !foe) throw new Error('nobody came')
  // Recovery gives 6% of 1000 and poison takes 5%: 500 + 60 - 50 = 510, and 520 a round later.
  Object.assign(friend, { hp: 500, maxHp: 1000, passives: { regen: 0.06 }, guarding: true })
  Object.assign(foe, { hp: 1, passives: { revive: 1 } })
  for (const unit of [friend, foe]) unit.statuses = [{ type: 'poison', turns: 2, value: 0.05 }]
  friend.statuses.push({ type: 'buff', stat: 'def', value: 1, turns: 1 })
  // Set wrong on purpose: def can only return to its base value if it is worked out again when the
  // buff ends.
  friend.def = 0
  play(battle, { type: 'defend' })
  expect(friend).toMatchObject({
    hp: 510,
    guarding: false,
    def: friend.base.def,
    statuses: [{ type: 'poison', turns: 1 }],
  })
  expect([foe.alive, foe.hp, battle.msg]).toEqual([false, 0, '浮泡灵 毒发身亡！'])
  play(battle, { type: 'defend' })
  expect([friend.hp, friend.statuses]).toEqual([520, []])
})

test('the bar of the wounded waits before it follows, and the fallen fade', () => {
  const battle = until(fight(hero(), ['paopao', 'paopao']), 'command')
  const [wounded, fallen] = battle.enemies
  if (!wounded || !fallen) throw new Error('nobody came')
  const after = (frames: number) => {
    for (let i = 0; i < frames; i++) battle.update(0.05)
    return wounded.hpGhost
  }
  const { maxHp } = wounded
  wounded.hp = 1
  fell(fallen)
  // Eight frames are 0.4 seconds, in which the bar stays put; after two more seconds it has nearly
  // reached the real value. Upwards it follows within a single frame.
  expect(after(8)).toBe(maxHp)
  expect(fallen.alpha).toBeCloseTo(0.36)
  expect(after(40)).toBeLessThan(2)
  expect(fallen.alpha).toBe(0)
  wounded.hp = maxHp
  expect(after(1)).toBe(maxHp)
})
