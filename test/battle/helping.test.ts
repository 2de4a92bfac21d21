/*
 * Checks the turns that deal no blow: using medicine, catching a monster and summoning a pet. A
 * command is queued and its steps are run at once by perform, or the battle's method is called
 * directly, and the tests then compare the units, the battle's message and the player's bag, pets
 * and team. Much of it concerns refusals, which must leave the player's record as it was.
 */
import { afterEach, expect, test } from 'vitest'
import type { Fighter } from '../../src/battle/fighter'
import { fx, off, on } from '../../src/core'
import { DATA } from '../../src/data'
import type { ItemDefinition } from '../../src/data/items/item'
import { E } from '../../src/rules'
import type { PetRecord } from '../../src/rules/records'
import { World } from '../../src/world'
import { chance } from '../harness'
import { hero, pet } from '../rules/characters'
import { meet, perform } from './fights'

afterEach(() => fx.clear())

const pets = (count: number) => Array.from({ length: count }, (_, i) => pet({ uid: `p${i + 1}`, name: `宠${i + 1}` }))
/**
 * The team may name fewer pets than he owns. petSeq stands at their number, so the next pet caught
 * gets a fresh uid: p2 for an owner of one.
 */
const owner = (team: string[], count = team.length) => hero({ pets: pets(count), team, petSeq: count })

test('medicine restores those who stand, and one pill calls back the fallen', () => {
  const player = owner(['p1', 'p2'])
  const { battle, me, pets } = meet(player)
  const [friend, fallen] = pets as [Fighter, Fighter]
  const health = () => [me, friend, fallen].map(({ hp, mp }) => [hp, mp])
  // Everyone starts at half health and low mana, so that healing has room to show. The third ally
  // is then felled with a seal on him, which the revival must clear.
  for (const unit of battle.allies) Object.assign(unit, { maxHp: 1000, maxMp: 300, hp: 500, mp: 50 })
  Object.assign(fallen, { alive: false, hp: 0, alpha: 0, statuses: [{ type: 'seal', turns: 2 }] })
  const use = (itemId: string, targetUnit: Fighter) => perform(battle, me, { type: 'item', itemId, targetUnit })

  use('dadao', me)
  expect(health(), 'an empty bag').toEqual([
    [500, 50],
    [500, 50],
    [0, 50],
  ])
  for (const id of ['jc1', 'dadao', 'jiuzhuan', 'foguang']) E.bagAdd(player, id)
  use('jc1', friend)
  use('dadao', me)
  // The log is emptied after the successful uses. The later search for 使用了 can then find a line
  // only if the refused pill was told as used.
  battle.log = []
  expect(health()).toEqual([
    [1000, 250],
    [1000, 250],
    [0, 50],
  ])
  E.bagAdd(player, 'jc1')
  use('jc1', fallen)
  expect([battle.msg, E.bagCount(player, 'jc1')], 'who has fallen meanwhile').toEqual(['目标已倒下', 1])
  expect(battle.log.some((line) => line.includes('使用了'))).toBe(false)
  // The refused pill is still in the bag. It is taken out by hand so that the closing check for an
  // empty bag covers just what was really used.
  E.bagRemove(player, 'jc1')
  use('jiuzhuan', fallen)
  expect(fallen).toMatchObject({ alive: true, alpha: 1, hp: 600, statuses: [] })
  friend.statuses = [
    { type: 'poison', turns: 2 },
    { type: 'buff', turns: 2 },
  ]
  me.alive = false
  // This is called past the queue with a user who has fallen. The poison must stay, and the one
  // foguang must still be there for the proper use that follows, which lifts the poison and keeps
  // the buff.
  battle.applyItem(me, DATA.ITEMS.foguang as ItemDefinition, friend)
  expect(friend.statuses.length, 'who has fallen uses nothing').toBe(2)
  me.alive = true
  use('foguang', friend)
  expect(friend.statuses).toEqual([{ type: 'buff', turns: 2 }])
  expect(player.bag.filter(({ id }) => ['jc1', 'dadao', 'jiuzhuan', 'foguang'].includes(id))).toEqual([])
})

// biome-ignore format: a table
test.each([
  // species    level and health  hero  tool         time  chance
  ['paopao',    10, 0.3,          12,   'p_rope',    0.5,  0.7595],
  ['xuelang',   30, 1,            20,   'p_rope',    0.5,  0.1323],
  ['xuelang',   30, 1,            20,   'p_moonnet', 0.5,  0.1588],
  ['xuelang',   30, 1,            20,   'p_moonnet', 0.86, 0.2858],
  ['xuelang',   30, 1,            20,   'p_fuse',    0.86, 0.2931],
  ['xuelang',   70, 1,            1,    'p_rope',    0.5,  0.04],
  ['paopao',    1,  0.001,        70,   'p_rope',    0.5,  0.95],
])('%s of level %i with %f of its health gives in to a hero of level %i and %s at %f with %f', (
  species, lv, health, level, tool, skyPhase, odds,
) => {
  const player = hero({ lv: level })
  E.bagAdd(player, tool)
  const { battle, me, foes } = meet(player, [species])
  // Level and health are set by hand, so the odds do not hang on the species' usual figures. At
  // 0.3 the foe has 300 of 1000.
  const foe = Object.assign(foes[0] as Fighter, { lv, maxHp: 1000, hp: 1000 * health })
  World.skyPhase = skyPhase
  // The moon net is worth 1.2 ropes by day, 0.1323 × 1.2 = 0.1588, and 1.8 times as much again at
  // sky phase 0.86. The last two rows show that a hopeless throw keeps 0.04 and an easy one stops
  // at 0.95.
  const check = battle.computeCapture(me, foe, tool)
  // The sky goes back before the check, so a failing row cannot leave its night to the next one.
  World.skyPhase = 0.5
  expect(check).toMatchObject({ invalid: false, itemId: tool, rate: expect.closeTo(odds, 4) })
})

test('a throw ends as it was rolled, and costs the cheapest tool either way', () => {
  const player = owner(['p1'])
  const { battle, me, foes } = meet(player, ['paopao', 'huilang'])
  const [foe, other] = foes as [Fighter, Fighter]
  for (const id of ['p_fuse', 'p_rope', 'p_net']) E.bagAdd(player, id)
  const tools = () => E.captureItems(player)
  const caught: PetRecord[] = []
  const ear = on('capture', (caughtPet) => caught.push(caughtPet))

  // The throw is decided when it is queued. Here it fails at 0.999, and although the foe then
  // drops to 1 health and the draw to 0, running the steps must not roll again. The rope is lost
  // all the same.
  chance(0.999, () => battle.enqueue(me, { type: 'capture', targetUnit: foe }))
  foe.hp = 1
  chance(0, () => perform(battle))
  expect([foe.alive, foe.capturing, battle.msg, tools()]).toEqual([
    true,
    false,
    `捕兽索裂开了，${foe.name} 挣脱了！`,
    ['p_net', 'p_fuse'],
  ])

  // This time the lucky draw covers the queueing alone. The steps run without it and must still
  // end in a catch, paid with the net, the cheapest tool left.
  chance(0, () => battle.enqueue(me, { type: 'capture', targetUnit: foe }))
  perform(battle)
  off('capture', ear)
  const [, pet] = player.pets
  expect(foe).toMatchObject({ alive: false, hp: 0, captured: true })
  expect(pet).toMatchObject({ mid: 'paopao', lv: foe.lv, uid: 'p2' })
  expect([caught, battle.newPets, player.team, tools()]).toEqual([[pet], [pet], ['p1', 'p2'], ['p_fuse']])
  expect(battle.log.at(-1)).toBe(`★ 收服了 ${pet?.name}（Lv${pet?.lv}）`)

  // Called without an outcome, doCapture rolls for itself.
  chance(0, () => battle.doCapture(me, other))
  expect([other.captured, tools()], 'rolled afresh, with the last tool').toEqual([true, []])
})

// biome-ignore format: a table
test.each([
  // refusal                                  species    pets  held        thrown
  ['目标已倒下',                              'paopao',  0,    'p_rope',   undefined],
  ['鬼王 无法被收服！',                       'guiwang', 0,    'p_rope',   undefined],
  ['灵宠栏已满！',                            'paopao',  6,    'p_rope',   undefined],
  ['没有捕捉道具！杂货铺有捕兽索出售。',      'paopao',  5,    'jc1',      undefined],
  ['没有捕捉道具！杂货铺有捕兽索出售。',      'paopao',  0,    'jc1',      'jc1'],
  ['没有捕捉道具！杂货铺有捕兽索出售。',      'paopao',  0,    'p_rope',   'p_fuse'],
])('“%s” costs nothing but the round', (msg, species, count, held, itemId) => {
  const player = owner([], count)
  E.bagAdd(player, held)
  const { battle, me, foes } = meet(player, [species])
  const foe = foes[0] as Fighter
  // One row needs a foe that is already down; the others are refused for their own reasons.
  foe.alive = msg !== '目标已倒下'
  const before = structuredClone(player)
  // A thrown tool has to be both a tool for catching and in the bag. A held jc1 fails the first,
  // and a p_fuse he lacks fails the second, without the held rope being thrown instead. Six pets
  // are too many, while five still leave room.
  perform(battle, me, { type: 'capture', targetUnit: foe, itemId })
  expect(battle.msg).toBe(msg)
  // The message is cleared so that the direct call has to set it again. It must refuse on its own,
  // as things may have changed since the command was queued.
  battle.msg = ''
  battle.doCapture(me, foe, true, itemId)
  expect([battle.msg, foe.captured, player]).toEqual([msg, undefined, before])
})

// biome-ignore format: a table
test.each([
  // team        fallen     who stands where afterwards
  [[],           undefined, [['p3', 0], [null, 1]]],
  [['p1'],       undefined, [['p1', 0], [null, 1], ['p3', 2]]],
  [['p1', 'p2'], 'p2',      [['p1', 0], [null, 1], ['p3', 2]]],
  [['p1', 'p2'], 'p1',      [['p3', 0], [null, 1], ['p2', 2]]],
])('beside a team of %j, of which %s has fallen, a summoned pet finds its place', (team, gone, places) => {
  const player = owner(team, 3)
  const { battle, me, pets } = meet(player)
  // A pet that has fallen gives up its slot and its position in the list: p3 stands at 0 in place
  // of p1, or at 2 in place of p2. With free room slot 0 comes first, then 2, as the hero holds 1.
  for (const unit of pets) if (unit.petUid === gone) unit.alive = false
  perform(battle, me, { type: 'summon', petUid: 'p3' })
  expect(battle.allies.map(({ petUid, slot }) => [petUid, slot])).toEqual(places)
  expect(battle.units).toEqual([...battle.allies, ...battle.enemies])
  expect(battle.allies.find(({ petUid }) => petUid === 'p3')).toMatchObject({ alive: true, alpha: 1, dir: 'up' })
  // The replaced pet is recorded with 0 health, and the team for later fights stays as the player
  // chose it.
  expect(player.pets.filter(({ hp }) => hp === 0).map(({ uid }) => uid)).toEqual(gone ? [gone] : [])
  expect(player.team).toEqual(team)
})

test('nobody is summoned twice, or without room', () => {
  const { battle, me } = meet(owner(['p1', 'p2'], 3))
  // The list is kept to compare by identity: a refused summon must not put a new one in its place.
  const { allies } = battle
  const summon = (petUid: string) => {
    battle.msg = ''
    battle.doSummon(me, petUid)
    return battle.msg
  }
  // p1 already fights, p3 finds both places taken by standing pets, and p9 belongs to nobody here,
  // which passes without a message.
  expect(['p1', 'p3', 'p9'].map(summon)).toEqual(['无法召唤！', '出战位置已满！', ''])
  expect(battle.allies).toBe(allies)
})
