/*
 * Checks what automatic fighting orders in a battle. The advice of the battle's AI and the damage
 * estimates are replaced by fixed values, so a decision depends only on health, bag and quest.
 * Switching automatic fighting on gives an order at once, and ordersTo collects the orders for
 * comparison. The later tests follow the timer that repeats the orders and the answers to an open
 * question for a target.
 */
import { afterEach, expect, test, vi } from 'vitest'
import type { BattleCommand } from '../../src/battle/commands'
import type { Fighter } from '../../src/battle/fighter'
import { DATA } from '../../src/data'
import type { QuestDefinition } from '../../src/data/quests/quest'
import { E } from '../../src/rules'
import { Game } from '../../src/shell/game'
import { UI } from '../../src/ui'
import { World } from '../../src/world'
import { hero, pet } from '../rules/characters'
import { fight, ordersTo } from './fights'
import { buildScreens, texts } from './playing'

buildScreens()
// The quest and the game state are shared, and a later test would otherwise inherit them.
afterEach(() => {
  World.autoQuest = null
  Game.setState('title')
})

/** It asks for a pet. */
const quest = DATA.QUESTS.find(({ type }) => type === 'capture') as QuestDefinition
const species = quest.target.monster ?? ''

/**
 * What is left out takes the default of firstMove: full health, one pet, weak blows, both tools.
 * Leaving out caught means that no quest is being played by the autopilot, which differs from
 * null.
 */
interface Situation {
  /** Percent of health: the hero's, his pet's and that of each enemy. The first is no wanted pet, the others are. */
  hp?: number
  petHp?: number
  enemies?: [number, number, number]
  advice?: Partial<BattleCommand>
  /** How many the quest has got, while the autopilot plays it; null before it is taken. */
  caught?: number | null
  pets?: number
  /** What a plain blow of his takes from an enemy, and what a skill does. */
  blows?: [number, number]
  tools?: string[]
}

/** What the hero does first, and to whom. */
function firstMove({
  hp = 100,
  petHp = 100,
  enemies = [100, 100, 100],
  advice,
  caught,
  pets = 1,
  blows: [plain, hard] = [10, 10],
  tools = ['p_net', 'p_rope'],
}: Situation): string {
  // Only p1 is in the team. Further pets merely fill the stable, which is full at 6.
  const player = hero({ lv: 50, pets: Array.from({ length: pets }, (_, i) => pet({ uid: `p${i + 1}` })), team: ['p1'] })
  for (const id of ['baozi', 'jc1', 'jiuzhuan', ...tools]) E.bagAdd(player, id)
  const battle = fight(player, ['haiturtle', species, species])
  const [boar, first, second] = battle.enemies
  const [me, ally] = battle.allies
  const names = new Map<Fighter | undefined, string>([
    [me, '自己'],
    [ally, '灵宠'],
    [boar, '旁人'],
    [first, '甲'],
    [second, '乙'],
  ])
  for (const [i, unit] of [me, ally, boar, first, second].entries()) {
    // With a maximum of 100, health reads as percent. The units must stand in the same order as
    // the values: hero, pet, then the enemies.
    Object.assign(unit ?? {}, { maxHp: 100, hp: [hp, petHp, ...enemies][i] })
  }
  // The advice is spread last, so it can override the type and the target of the plain attack.
  vi.spyOn(battle, 'chooseAIAction').mockReturnValue({ type: 'attack', targetUnit: boar, ...advice })
  vi.spyOn(battle, 'estimateDamage').mockImplementation((_, __, { id }) => (id === 'atk' ? plain : hard))
  if (caught !== undefined) {
    World.autoQuest = { q: quest, onlyThis: false, actionCd: 0, wanderT: 0, dialogNpc: null }
    // For null the autopilot has its quest, but the player has no entry for it.
    if (caught !== null) player.quests[quest.id] = { state: 'active', prog: caught }
  }
  const orders = ordersTo(battle)
  UI.setAutoFight(true)
  UI.setAutoFight(false)
  // Parts that are missing drop out, which gives for example "item jc1 自己". Only the first order
  // counts.
  return (
    orders.map(({ type, skillId, itemId, targetUnit }) =>
      [type, skillId ?? itemId, names.get(targetUnit)].filter(Boolean).join(' '),
    )[0] ?? ''
  )
}

/**
 * The explicit undefined clears the default target, so the choice of whom to heal is left to the
 * automatic fighter.
 */
const heal = { type: 'skill', skillId: 'tuina', targetUnit: undefined } as const

// biome-ignore format: a table
test.each<[string, string, Situation]>([
  ['the advice is followed',                    'attack 旁人',        {}],
  ['two fifths of health are enough',           'attack 旁人',        { hp: 40 }],
  ['with less, the best potion is drunk',       'item jc1 自己',      { hp: 39 }],
  ['unless a healing skill does it',            'skill tuina 自己',   { hp: 39, advice: heal }],
  ['which goes to the most wounded',            'skill tuina 灵宠',   { hp: 39, petHp: 20, advice: heal }],
  ['a wanted pet is weakened first',            'attack 乙',          { caught: 0, enemies: [9, 60, 46] }],
  ['by skills on one enemy too',                'skill hfrz 乙',      { caught: 0, enemies: [9, 60, 46], advice: { type: 'skill', skillId: 'hfrz' } }],
  ['while sweeping skills stay as they are',    'skill shzf 旁人',    { caught: 0, enemies: [9, 60, 46], advice: { type: 'skill', skillId: 'shzf' } }],
  ['then the cheapest tool is thrown',          'capture p_rope 乙',  { caught: 0, enemies: [9, 46, 45], hp: 20 }],
  ['also when a lucky blow could kill it',      'capture p_rope 乙',  { caught: 0, enemies: [9, 99, 46], blows: [40, 40] }],
  ['a skill that could is spared',              'attack 乙',          { caught: 0, enemies: [9, 99, 46], blows: [39, 40], advice: { type: 'skill', skillId: 'shzf' } }],
  ['unless there is nothing to throw',          'skill hfrz 乙',      { caught: 0, enemies: [9, 99, 46], blows: [40, 40], tools: [], advice: { type: 'skill', skillId: 'hfrz' } }],
  ['not when the quest has enough',             'attack 旁人',        { caught: quest.need, enemies: [9, 20, 30] }],
  ['nor before it is taken',                    'attack 旁人',        { caught: null, enemies: [9, 20, 30] }],
  ['nor when there is no room',                 'attack 旁人',        { caught: 0, enemies: [9, 20, 30], pets: 6 }],
])('by himself, the hero fights well: %s', (_, order, situation) => {
  // The rows mark the limits. A wanted pet at 46 health is still struck, and at 45 the rope is
  // thrown, even when the hero himself is down to 20. With 46 left, an estimated blow of 40
  // already counts as possibly deadly, while 39 does not. The other enemy's 9 never draws the
  // attack, as it is not the wanted kind.
  expect(firstMove(situation)).toBe(order)
})

test('a full stable is told of once in a battle', () => {
  firstMove({ caught: 0, pets: 6 })
  // The same battle is still on, and firstMove has already caused the message once.
  UI.setAutoFight(true)
  expect(texts('.toast')).toEqual(['灵宠栏已满（6/6），无法收服——请在灵宠面板放生后再试'])
})

test('one hand acts, as long as the battle lasts', () => {
  UI.setAutoFight(true)
  const battle = fight(hero())
  const orders = ordersTo(battle)
  // Switching on again must not start a second timer or give a second order.
  UI.setAutoFight(true)
  UI.setAutoFight(true)
  expect(orders).toHaveLength(1)
  vi.advanceTimersByTime(200)
  UI.setAutoFight(false)
  UI.setAutoFight(true)
  expect(orders).toHaveLength(2)
  vi.advanceTimersByTime(2000)
  // Four orders in 2000 ms. A timer left over from before the restart would add to them.
  expect(orders).toHaveLength(6)
  battle.phase = 'resolve'
  vi.advanceTimersByTime(2000)
  expect(orders).toHaveLength(6)
  // Back in the command phase, so the silence that follows comes from leaving the battle alone.
  battle.phase = 'command'
  Game.setState('world')
  vi.advanceTimersByTime(2000)
  expect([orders.length, UI.autoFight, document.querySelector('#battle-ui.on')]).toEqual([6, false, null])
})

test('a question for a target is answered; for the fallen it is dropped when nobody fell', () => {
  const battle = fight(hero({ pets: [pet()], team: ['p1'] }), ['yezhu', 'yezhu'])
  const [me, ally] = battle.allies
  const [fallen, next] = battle.enemies
  Object.assign(fallen ?? {}, { alive: false })
  const answer = (side: 'enemy' | 'ally' | 'deadAlly') => {
    // The question is set by hand and the pick is a stub, so the battle does not clear targeting
    // by itself.
    battle.targeting = { cmd: { type: 'item' }, side }
    const pick = vi.spyOn(battle, 'pickTargetUnit').mockReturnValue(true)
    UI.setAutoFight(true)
    UI.setAutoFight(false)
    // Taking the calls out keeps one answer from showing up in the next; flat leaves just the
    // units picked.
    return pick.mock.calls.splice(0).flat()
  }
  expect([answer('enemy'), answer('ally'), answer('deadAlly')]).toEqual([[next], [me], []])
  // With nobody fallen there is no one to pick, so the question is withdrawn instead of blocking
  // the turn.
  expect(battle.targeting).toBe(null)
  Object.assign(ally ?? {}, { alive: false })
  expect(answer('deadAlly')).toEqual([ally])
})
