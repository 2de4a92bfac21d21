/*
 * Paints still pictures of whole battles without playing them. fight builds a Battle and writes
 * its state by hand, and shown draws it once at the size of the game. Two exported lists feed
 * them: one pairs maps with times of day and enemies, the other puts two fixed line-ups through
 * each change of state in MOMENTS. Every picture gets a new battle, so a change made for one does
 * not reach the next; the sky is shared and stays as it was last set.
 */
import { Battle } from '../../src/battle'
import type { Fighter } from '../../src/battle/fighter'
import { H, W } from '../../src/core'
import type { MapId } from '../../src/data/words'
import { E } from '../../src/rules'
import type { StatusEffect } from '../../src/rules/statuses'
import { World } from '../../src/world'
import { type Picture, picture } from './sheet'

/** A fight in its third round, in which the hero waits for a command. */
function fight(mapId: MapId, enemies: string[], isBoss = false): Battle {
  const player = E.newPlayer('阿岚', 'datang', 'm')
  for (const id of ['paopao', 'fengling']) E.addPet(player, E.newPet(id, 12, player))
  const battle = new Battle({ game: { player }, enemies: enemies.map((id) => E.monsterRef(id)), isBoss, mapId })
  const { playerUnit: actor, units } = battle
  // Writes the state straight on instead of playing two rounds. toSorted copies, so units keeps
  // its own order while the round goes from the highest spd to the lowest.
  return Object.assign(battle, { turn: 3, phase: 'command', actor, round: units.toSorted((a, b) => b.spd - a.spd) })
}

function shown(name: string, battle: Battle): Picture {
  return picture(name, W, H, (ctx) => {
    ctx.imageSmoothingEnabled = true
    battle.draw(ctx, W, H)
  })
}

/** A map for each stage, at a time of day, with one to five enemies or a boss. */
// biome-ignore format: a table
const PLACES: readonly [MapId, hour: string, enemies: string[], isBoss?: true][] = [
  ['jianye',   'day',   ['paopao']],
  ['changan',  'dusk',  ['juwa', 'huoling']],
  ['donghai',  'night', ['shuijing', 'paopao', 'leique']],
  ['guojing',  'deep',  ['xuelang', 'huayao', 'shimao', 'bingcan']],
  ['huaguo',   'day',   ['shimao', 'fengling', 'jinchan', 'moqilin', 'qingluan']],
  ['difu',     'night', ['yanluowang'], true],
  ['tiangong', 'day',   ['erlang', 'tianbing', 'tianjiang'], true],
  ['yuegong',  'deep',  ['change', 'yutu'], true],
  ['dayanta',  'dusk',  ['taling', 'luohan', 'jingfan', 'taling', 'luohan']],
  ['guixu',    'deep',  ['xiangliu'], true],
]

export const places = (): Picture[] =>
  PLACES.map(([map, hour, enemies, isBoss]) => {
    // Set before the battle is drawn, which relies on picture painting at once. moments sets no
    // hour and takes the sky as it finds it.
    World.setSky(hour)
    return shown(`${map}, ${hour}`, fight(map, enemies, isBoss))
  })

const status = (type: StatusEffect['type'], turns: number): StatusEffect => ({ type, turns })
const bubble = (text: string, col: string): Partial<Fighter> => ({ bubble: { text, col, t: 0.6, life: 1.3 } })

/** What can befall each fighter, in one fight after the other. */
const MOMENTS: { [name: string]: (battle: Battle) => void } = {
  statuses({ units }) {
    const all = [status('buff', 3), status('poison', 2), status('seal', 1), status('sleep', 12), status('buff', 5)]
    // Unit i gets the first 1 + i % 5 statuses: the first unit one, the fifth all five, a sixth
    // one again. slice copies the list, but the units share the status objects in it.
    for (const [i, unit] of units.entries()) unit.statuses = all.slice(0, 1 + (i % 5))
  },
  'a target among the enemies'(battle) {
    battle.targeting = { cmd: { type: 'attack' }, side: 'enemy' }
    // Leaves a different share of health to each: 15 % to the first unit, 30 % to the second, 90 %
    // to the sixth.
    for (const [i, unit] of battle.units.entries()) unit.hp *= 0.15 * (i + 1)
  },
  'a target among the allies'(battle) {
    battle.targeting = { cmd: { type: 'item' }, side: 'ally' }
    // Both values are read before either is written: from 100 hp, hpGhost becomes 100 and hp 30.
    for (const unit of battle.units) Object.assign(unit, { hpGhost: unit.hp, hp: 0.3 * unit.hp })
  },
  blows(battle) {
    const {
      units,
      enemies: [first, second, third],
      playerUnit,
    } = battle
    Object.assign(battle, { phase: 'resolve', _curActor: playerUnit })
    // Everyone is struck first, and the lines below take it back for those who act. The order
    // matters, as the later assignment wins.
    for (const unit of units) Object.assign(unit, { hurtPose: 1, flash: 0.8 })
    Object.assign(playerUnit, { atkPose: 1, flash: 0, hurtPose: 0 }, bubble('横扫千军', '#FFD24A'))
    Object.assign(first ?? {}, { castPose: 1, flash: 0, hurtPose: 0 }, bubble('龙卷雨击', '#7FC8FF'))
    Object.assign(second ?? {}, { alive: false, alpha: 0.5 })
    Object.assign(third ?? {}, { capturing: true, captureStart: -0.7, flash: 0 })
  },
  'a boss gathers power'({ enemies: [boss] }) {
    Object.assign(boss ?? {}, { charging: true })
  },
}

export const moments = (): Picture[] =>
  Object.entries(MOMENTS).flatMap(([name, befall]) =>
    [
      fight('guojing', ['xuelang', 'huayao', 'shimao', 'bingcan', 'fengling']),
      fight('difu', ['yanluowang', 'guijiang', 'yecha'], true),
    ].map((battle) => {
      befall(battle)
      battle.say('灰狼 使出了 撕咬！', 1)
      return shown(name, battle)
    }),
  )
