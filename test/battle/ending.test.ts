/*
 * Checks how a battle closes and what it leaves in the player's record: experience, silver, items,
 * levels, the loyalty of pets and everyone's health. The tests build a fight, set units to fallen
 * by hand where needed, and then call endRound, which finds the outcome itself, or finish with a
 * given one. The result object and the record are then compared, since both must tell the same
 * story.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { off, on } from '../../src/core'
import { YT } from '../../src/namespace'
import { E } from '../../src/rules'
import type { MonsterRef } from '../../src/rules/units'
import type { UI } from '../../src/ui/ui'
import { World } from '../../src/world'
import { chance, standIn } from '../harness'
import { hero, pet } from '../rules/characters'
import { fell, fight, until, withPets } from './fights'

afterEach(() => {
  vi.useRealTimers()
  World.setSky('day')
  YT.UI = undefined
})

/**
 * Drops start empty, so no item of the species itself turns up unless a test lists it.
 */
function foe(species: string, over: Partial<MonsterRef>): MonsterRef {
  return { ...E.monsterRef(species), drops: [], ...over }
}

test('a boss beaten at dusk: what was caught brings nothing, and everything is told in order', () => {
  const player = withPets(hero({ lv: 30, money: 1000, exp: E.expNeed(30) - 100 }), pet({ lv: 30 }))
  // The draw will be 0.5: yaodan at rate 1 falls, jc1 at 0.4 does not. The name constructor is one
  // that every plain object inherits, so a careless lookup would find something under it; it must
  // yield no item.
  const drops = [
    ['yaodan', 1],
    ['constructor', 1],
    ['jc1', 0.4],
  ] as const
  const battle = fight(
    player,
    [
      foe('paopao', { exp: 60, money: 100, drops: drops.map(([id, rate]) => ({ id, rate })) }),
      foe('huilang', { exp: 900, money: 900, drops: [{ id: 'jc1', rate: 1 }] }),
      foe('juwa', { exp: 40, money: 50 }),
    ],
    { isBoss: true },
  )
  fell(...battle.enemies)
  // The second foe counts as caught, so its 900 experience, 900 silver and certain jc1 must all
  // stay out of the reward.
  Object.assign(battle.enemies[1] ?? {}, { captured: true })
  World.setSky('dusk')
  const story: string[] = []
  // All three events write into one list, which makes their order visible: kills first, then the
  // level, then the end.
  const ears = [
    ['kill', on('kill', (species) => story.push(species))],
    ['levelup', on('levelup', ({ ups }) => story.push(`+${ups}`))],
    ['battle:end', on('battle:end', ({ result }) => story.push(result))],
  ] as const
  chance(0.5, () => battle.endRound())
  // The record is copied after the first ending. A second finish, even with another outcome, and a
  // second endRound must change nothing. The ears still listen meanwhile, so a repeated event
  // would show up in the story.
  const after = structuredClone(player)
  battle.finish('lose')
  battle.endRound()
  expect(player, 'it ends once').toEqual(after)
  for (const [name, ear] of ears) off(name, ear as never)

  expect(story).toEqual(['paopao', 'juwa', '+1', 'win'])
  // The two foes that count bring 60 + 40 experience and 100 + 50 silver, which the fight raises
  // to 140 and 210; the night adds 7, making 147. The hero was 100 short of his level, so he rises
  // to 31 with 47 left over.
  expect(battle.result).toMatchObject({
    exp: 147,
    nightExp: 7,
    money: 210,
    petExp: 88,
    levels: [{ name: '阿岚', lv: 31 }],
  })
  expect(battle.result?.items).toMatchObject([{ id: 'yaodan', n: 1 }, { id: player.bag.at(-1)?.id }])
  expect(player).toMatchObject({ lv: 31, exp: 47, money: 1210, kills: { paopao: 1, juwa: 1 } })
  expect([E.bagCount(player, 'jc1'), player.pets[0]?.exp]).toEqual([0, 88])
})

// biome-ignore format: a table
test.each([
  // level  experience  tower      lost: experience, silver
  [10,      5000,       undefined, 0,    0],
  [11,      3000,       undefined, -267, -500],
  [11,      100,        undefined, -100, -500],
  [11,      3000,       5,         0,    0],
])('a defeat at level %i with %i experience, on floor %s', (lv, exp, towerFloor, lostExp, lostMoney) => {
  // Up to level 10 a defeat is free, and so it is in the tower. At level 11 it takes 5% of the
  // silver, here 500 of 10000, and some experience, but never more than he has: with 100 he loses
  // 100, not 267.
  const player = hero({ lv, exp, money: 10000 })
  const battle = Object.assign(fight(player, 'paopao'), { towerFloor })
  fell(battle.playerUnit)
  battle.endRound()
  expect(battle.result).toMatchObject({ result: 'lose', exp: lostExp, money: lostMoney, noPenalty: lostMoney === 0 })
  expect([player.exp, player.money]).toEqual([exp + lostExp, 10000 + lostMoney])
})

test('pets remember a fight, are well after it, and speak only to their own master', () => {
  vi.useFakeTimers()
  const toast = vi.fn()
  YT.UI = standIn<UI>({ toast })
  const won = () => {
    const player = withPets(
      hero(),
      pet({ uid: 'p1', name: '小泡', loyalty: 79 }),
      pet({ uid: 'p2', name: '大泡', loyalty: 52 }),
    )
    // The test keeps hold of the game object so that it can put another player into it after the
    // fight.
    const game = { player }
    const battle = fight(player, 'paopao', { game })
    // The allies are the hero and his two pets in order, so slice(2) fells 大泡 alone. 小泡 stands and
    // rises from 79 to 80; 大泡 drops from 52 to 48, and both messages follow.
    fell(...battle.allies.slice(2), ...battle.enemies)
    battle.endRound()
    return { battle, game }
  }
  const { battle, game } = won()
  const messages = ['小泡 与你亲昵如初（忠诚 80）', '大泡 对你很不满意（忠诚 48，会经常罢工）']
  expect(battle.result?.loyaltyMsgs).toEqual(messages)
  expect(game.player.pets.map(({ hp }) => hp)).toEqual(game.player.pets.map((one) => E.derived(one).maxHp))
  vi.advanceTimersByTime(600)
  expect(toast.mock.calls.flat()).toEqual(messages)

  // The player is swapped before the timers run, so the messages of this second fight must not
  // appear and the count stays at 2.
  won().game.player = hero()
  vi.advanceTimersByTime(600)
  expect(toast).toHaveBeenCalledTimes(2)
})

test.each([
  ['win', 61],
  ['lose', 58],
  ['flee', 58],
] as const)('a pet that comes without health is not blamed for its fall: %s', (outcome, loyalty) => {
  // A win brings 1 point and any other outcome costs 2, the same for a pet that arrived with no
  // health. Had it been counted as fallen in this fight, the win could not have raised its
  // loyalty.
  const player = withPets(hero(), pet({ hp: 0, loyalty: 60 }))
  fight(player, 'paopao').finish(outcome)
  expect(player.pets[0]?.loyalty).toBe(loyalty)
})

test('who has no pets is promised nothing for them', () => {
  const battle = fight(hero(), 'paopao')
  battle.finish('win')
  expect(battle.result).toMatchObject({ exp: expect.any(Number), petExp: 0 })
})

test('who takes off his armour in a fight comes home with the health that he has room for', () => {
  const player = hero()
  player.equip.armor = E.newInst('a_0', { p: player })
  // The order matters: he is healed with the armour on, and the fighter is built from that. Once
  // the armour is off, the health carried through the fight has to be cut to the smaller maximum.
  E.healFull(player)
  const battle = fight(player, 'paopao')
  E.unequip(player, 'armor')
  battle.finish('flee')
  expect(player.hp).toBe(E.derived(player).maxHp)
})

test('the fallen stay fallen, but a hero whose pets win comes home alive', () => {
  const player = withPets(hero(), pet({ uid: 'p1', hp: 0 }), pet({ uid: 'p2' }), pet({ uid: 'p3' }))
  const battle = until(fight(player, 'paopao'), 'command')
  const [me, , second] = battle.allies
  if (!me || !second) throw new Error('nobody came')
  // The pet p1 entered with 0 health but stands in battle with 1. Copying that back would heal it
  // for nothing, so its record must keep 0.
  battle.syncToPlayer()
  expect(player.pets[0]?.hp, 'as a fighter it has 1').toBe(0)
  fell(second)
  // The summoned p3 takes the place of the fallen p2, which then no longer stands among the
  // allies. Its 0 health has to reach the record at this moment, or a later copy of the allies
  // would miss it.
  battle.doSummon(me, 'p3')
  expect(player.pets[1]?.hp, 'before the round ends').toBe(0)
  fell(me, ...battle.enemies)
  battle.endRound()
  expect([battle.result?.result, player.hp]).toEqual(['win', 1])
})
