import type { Battle } from '../../src/battle'
import type { BattleCommand } from '../../src/battle/commands'
import type { Fighter } from '../../src/battle/fighter'
import type { PlayerRecord } from '../../src/rules/records'
import { fight } from './fights'

interface Scene {
  battle: Battle
  me: Fighter
  /** The pets of the hero's team. */
  pets: Fighter[]
  foes: Fighter[]
}

/** A fight without a clock. */
export function scene(player: PlayerRecord, species: string[] = ['paopao'], isBoss = false): Scene {
  const battle = fight(player, species, { isBoss })
  const [, ...pets] = battle.allies
  return { battle, me: battle.playerUnit, pets, foes: battle.enemies }
}

/** Plays what is queued, step by step, and tells how long the steps take. */
export function play(battle: Battle, actor?: Fighter, command?: BattleCommand): number[] {
  if (actor) battle.enqueue(actor, command)
  const durations: number[] = []
  for (let step = battle.steps.shift(); step; step = battle.steps.shift()) {
    durations.push(step.dur)
    step.pre?.()
    step.post?.()
  }
  return durations
}
