/*
 * Checks how the player's orders are accepted, refused, aimed and repeated. A battle is brought to
 * its command phase with enqueue replaced, so a submitted command is noted in a list and has no
 * effect on the fight. An order that still needs a target opens a choice in battle.targeting,
 * which a tap or a direct pick completes. The tests then look at the list, the phase and the open
 * choice.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { Battle } from '../../src/battle'
import type { BattleCommand } from '../../src/battle/commands'
import type { Fighter } from '../../src/battle/fighter'
import { E } from '../../src/rules'
import { hero, pet } from '../rules/characters'
import { fell, fight, until, withPets } from './fights'

afterEach(() => vi.restoreAllMocks())

/** A battle that waits for a command. What the hero does is only noted. */
function asked(player = hero()) {
  const battle = until(fight(player, ['paopao', 'juwa']), 'command')
  const done: (BattleCommand | null | undefined)[] = []
  // Replaced only after the battle has reached the command phase. With no steps planned, rounds
  // pass without a blow, so health and mana stay as a test set them.
  battle.enqueue = (unit, command) => {
    if (unit.isPlayer) done.push(command)
  }
  return { battle, done }
}

/**
 * Aims 46 scaled pixels above the unit's base point. The last argument is taken off y as well, so
 * it moves the tap further up. A missing unit counts as a miss.
 */
function tap(battle: Battle, unit?: Fighter, beside = 0): boolean {
  return unit !== undefined && battle.pickTargetAt(unit.bx, unit.by - 46 * unit.scale - beside)
}

// biome-ignore format: a table
test.each([
  ['an unknown skill',      { type: 'skill', skillId: 'constructor' }, undefined],
  ['too little mana',       { type: 'skill', skillId: 'hfrz' },        '魔法不足！'],
  ['an unknown item',       { type: 'item', itemId: 'constructor' },   undefined],
  ['an item used up',       { type: 'item', itemId: 'jc1' },           '道具不足！'],
  ['food for pets',         { type: 'item', itemId: 'lingliang' },     '此物战斗中无用！'],
  ['a pet that fell',       { type: 'summon', petUid: 'fallen' },      '无法召唤！'],
  ['a pet that fights',     { type: 'summon', petUid: 'fighter' },     '无法召唤！'],
  ['a pet of someone else', { type: 'summon', petUid: 'stranger' },    '无法召唤！'],
] as const)('a refused command costs nothing: %s', (_, command, reason) => {
  // The id "constructor" in the table is a property every plain object inherits, so a careless
  // lookup would find something there; it has to be refused like any unknown id.
  const player = withPets(hero(), ...['fighter', 'second', 'fallen'].map((uid) => pet({ uid })))
  Object.assign(player.pets[2] ?? {}, { hp: 0 })
  E.bagAdd(player, 'lingliang')
  const { battle, done } = asked(player)
  // 17 is too little for hfrz. The message is emptied next, so that a refusal without a reason can
  // be told from one with a reason.
  battle.playerUnit.mp = 17
  battle.msg = ''
  expect(battle.submit(command)).toBe(false)
  expect([battle.msg, battle.phase, battle.targeting, done]).toEqual([reason ?? '', 'command', null, []])
  expect(E.bagCount(player, 'lingliang')).toBe(1)
})

test('a choice ends with the command phase, whatever ends it', () => {
  const { battle, done } = asked()
  const [foe] = battle.enemies
  battle.submit({ type: 'attack' })
  battle.submit({ type: 'defend' })
  expect([battle.phase, battle.targeting, battle.actor]).toEqual(['resolve', null, null])
  // The choice is reopened by hand to show that the phase alone already blocks taps, picks and new
  // commands.
  battle.targeting = { cmd: { type: 'attack' }, side: 'enemy' }
  expect([tap(battle, foe), battle.pickTargetUnit(foe), battle.submit({ type: 'attack', targetUnit: foe })]).toEqual([
    false,
    false,
    false,
  ])
  expect(done).toEqual([{ type: 'defend' }])

  until(battle, 'command').submit({ type: 'attack' })
  battle.finish('win')
  expect(battle.targeting).toBeNull()
})

test('a target is chosen by a tap on its body, and only among those who can be meant', () => {
  const player = withPets(hero(), pet())
  E.bagAdd(player, 'jiuzhuan')
  const { battle, done } = asked(player)
  const [me, friend] = battle.allies
  const [gone, foe] = battle.enemies
  if (gone) fell(gone)
  const attack = { type: 'attack' } as const
  battle.submit(attack)
  // A fallen foe, an ally and a point too high are all refused, and the choice stays open for the
  // next tap. The limit lies between 91.9 and 92.1 above the aiming point.
  expect([tap(battle, gone), battle.pickTargetUnit(me), tap(battle, foe, 92.1)]).toEqual([false, false, false])
  expect([tap(battle, foe, 91.9), done[0]?.targetUnit === foe]).toEqual([true, true])
  expect(attack, 'the button keeps its command for the next round').toEqual({ type: 'attack' })

  until(battle, 'command').submit({ type: 'item', itemId: 'jiuzhuan' })
  expect([tap(battle, friend), battle.pickTargetUnit(friend)], 'the living need no revival').toEqual([false, false])
  // The same tap on the same pet counts as soon as it has fallen, because this item is meant for
  // the fallen.
  if (friend) fell(friend)
  expect([tap(battle, friend), done[1]?.targetUnit === friend]).toEqual([true, true])
})

test('the last command can be repeated; what is no longer possible becomes an attack', () => {
  const player = hero()
  E.bagAdd(player, 'jc1')
  const { battle, done } = asked(player)
  const [foe] = battle.enemies
  // Optionally gives a command, goes on to the next command phase, refills the mana and repeats.
  // The repeated order is either sent at once, and then stands in the list, or waits for a target
  // in battle.targeting. Cancelling closes that choice before the next call.
  const repeated = (command?: BattleCommand, over: Partial<Fighter> = {}) => {
    if (command) until(battle, 'command').submit(command)
    until(battle, 'command')
    Object.assign(battle.playerUnit, { mp: 100 }, over)
    done.length = 0
    expect(battle.repeatLast()).toBe(true)
    const { targetUnit, ...last } = done[0] ?? battle.targeting?.cmd ?? {}
    battle.cancelTarget()
    return [last, targetUnit && (targetUnit === foe ? 'foe' : 'hero')]
  }
  const strike = { type: 'skill', skillId: 'hfrz' } as const
  const attack = [{ type: 'attack' }, 'foe']
  // Nothing has been ordered yet, so repeating falls back to an attack on the first foe.
  expect(repeated()).toEqual(attack)
  expect(repeated({ ...strike, targetUnit: foe })).toEqual([strike, 'foe'])
  expect(repeated({ type: 'defend' }), 'a defence is not remembered').toEqual([strike, 'foe'])
  // The 17 overrides the refill to 100, so the remembered skill can't be paid for.
  expect(repeated(undefined, { mp: 17 })).toEqual(attack)
  expect(repeated({ type: 'capture', itemId: 'p_net', targetUnit: foe })).toEqual([
    { type: 'capture', itemId: 'p_net' },
    'foe',
  ])
  const potion = { type: 'item', itemId: 'jc1' } as const
  expect(repeated({ ...potion, targetUnit: battle.playerUnit }), 'for whom, is asked again').toEqual([
    potion,
    undefined,
  ])
  E.bagRemove(player, 'jc1')
  expect(repeated()).toEqual(attack)
})
