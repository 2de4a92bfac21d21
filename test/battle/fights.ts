import { Battle } from '../../src/battle'
import type { BattleOptions } from '../../src/battle/battle'
import type { BattleCommand } from '../../src/battle/commands'
import { E } from '../../src/rules'
import type { PetRecord, PlayerRecord } from '../../src/rules/records'
import type { MonsterRef } from '../../src/rules/units'
import { chance } from '../harness'

/** A hero meets monsters: species at their usual level, or ready ones. The battle stands at its intro. */
export function fight(
  player: PlayerRecord,
  foes: string | (string | MonsterRef)[],
  options: Partial<BattleOptions> = {},
): Battle {
  const enemies = [foes].flat().map((foe) => (typeof foe === 'string' ? E.monsterRef(foe) : foe))
  return new Battle({ game: { player }, enemies, isBoss: false, ...options })
}

/** Gives a hero pets; the first two fight. */
export function withPets(player: PlayerRecord, ...pets: PetRecord[]): PlayerRecord {
  return Object.assign(player, { pets, team: pets.slice(0, 2).map(({ uid }) => uid) })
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

/** Has units fall, as a last blow leaves them. */
export function fell(...units: Battle['units']): void {
  for (const unit of units) Object.assign(unit, { alive: false, hp: 0 })
}
