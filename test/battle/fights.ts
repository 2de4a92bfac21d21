import { Battle } from '../../src/battle'
import type { BattleOptions } from '../../src/battle/battle'
import type { BattleCommand } from '../../src/battle/commands'
import { type Fighter, fighter as newcomer } from '../../src/battle/fighter'
import { E } from '../../src/rules'
import type { PetRecord, PlayerRecord } from '../../src/rules/records'
import type { Character } from '../../src/rules/stats'
import type { MonsterRef } from '../../src/rules/units'
import { chance } from '../harness'
import { hero } from '../rules/characters'

/** A hero meets monsters: species at their usual level, or ready ones. The battle stands at its intro. */
export function fight(
  player: PlayerRecord,
  foes: string | (string | MonsterRef)[],
  options: Partial<BattleOptions> = {},
): Battle {
  const enemies = [foes].flat().map((foe) => (typeof foe === 'string' ? E.monsterRef(foe) : foe))
  return new Battle({ game: { player }, enemies, isBoss: false, ...options })
}

interface Parties {
  battle: Battle
  me: Fighter
  /** The pets of the hero's team. */
  pets: Fighter[]
  foes: Fighter[]
}

/** A fight, and who takes part in it. */
export function meet(player: PlayerRecord, species: string[] = ['paopao'], isBoss = false): Parties {
  const battle = fight(player, species, { isBoss })
  const [me, ...pets] = battle.allies as [Fighter, ...Fighter[]]
  return { battle, me, pets, foes: battle.enemies }
}

/** Gives a hero pets; the first two fight. */
export function withPets(player: PlayerRecord, ...pets: PetRecord[]): PlayerRecord {
  return Object.assign(player, { pets, team: pets.slice(0, 2).map(({ uid }) => uid) })
}

/** Someone of level 20 with figures that are easy to reckon with. */
export function fighter(ref: Character, over: Partial<Fighter> = {}): Fighter {
  const base = { atk: 100, def: 50, spd: 50, spr: 80, crit: 0 }
  const pools = { hp: 1000, maxHp: 1000, mp: 100, maxMp: 200 }
  return {
    ...newcomer(ref, ref.kind === 'monster' ? 'enemy' : 'ally', 0),
    ...{ lv: 20, hit: 95, dodge: 0, element: 'none', passives: {}, ...base, base, ...pools },
    ...over,
  }
}

/** A fight in its third round, between the hero's side, himself first, and their enemies. */
export function arena(allies: Fighter[], enemies: Fighter[]): Battle {
  const [playerUnit = fighter(hero())] = allies
  playerUnit.isPlayer = true
  return Object.assign(fight(hero(), []), { allies, enemies, playerUnit, units: [...allies, ...enemies], turn: 3 })
}

/**
 * Lets the battle run until it comes to a phase. All random numbers are the same; at 0.5 every blow lands, none is
 * critical, and damage has its middle value.
 */
export function until(battle: Battle, phase: Battle['phase'], draw = 0.5): Battle {
  return run(battle, () => battle.phase === phase, draw)
}

/** Gives the hero's command, and lets the battle run until it waits for the next one or is over. */
export function play(battle: Battle, command: BattleCommand, draw = 0.5): Battle {
  if (!chance(draw, () => battle.submit(command))) throw new Error(`${command.type} was refused: ${battle.msg}`)
  return run(battle, () => battle.phase !== 'resolve', draw)
}

function run(battle: Battle, isThere: () => boolean, draw: number): Battle {
  return chance(draw, () => {
    for (let frame = 0; !isThere(); frame++) {
      if (frame > 4000) throw new Error(`the battle hangs in its phase ${battle.phase}`)
      battle.update(0.05)
    }
    return battle
  })
}

/** Has someone act at once, or those whose steps are queued, without a clock. Tells how long the steps take. */
export function perform(battle: Battle, actor?: Fighter, command?: BattleCommand): number[] {
  if (actor) battle.enqueue(actor, command)
  const durations: number[] = []
  for (let step = battle.steps.shift(); step; step = battle.steps.shift()) {
    durations.push(step.dur)
    step.pre?.()
    step.post?.()
  }
  return durations
}

/** Has units fall, as a last blow leaves them. */
export function fell(...units: Battle['units']): void {
  for (const unit of units) Object.assign(unit, { alive: false, hp: 0 })
}
