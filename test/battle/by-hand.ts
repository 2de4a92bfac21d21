import { Battle } from '../../src/battle'
import type { BattleCommand } from '../../src/battle/commands'
import { type Fighter, newFighter } from '../../src/battle/fighter'
import { E } from '../../src/rules'
import type { PlayerRecord } from '../../src/rules/records'
import type { BattleUnit } from '../../src/rules/units'

interface Scene {
  battle: Battle
  me: Fighter
  /** The pets of the hero's team. */
  pets: Fighter[]
  foes: Fighter[]
}

/** A fight without a clock: the hero in the middle below, a pet on either side, and the enemies above. */
export function scene(player: PlayerRecord, species: string[] = ['paopao'], isBoss = false): Scene {
  const enemies = species.map((id) => E.monsterRef(id))
  const battle = new Battle({ game: { player }, enemies, isBoss })
  const placed = (unit: BattleUnit, slot: number, by: number) =>
    Object.assign(newFighter(unit, slot), { bx: 100 + 100 * slot, by })
  const me = Object.assign(placed(E.makeUnit(player, 'ally'), 1, 600), { isPlayer: true as const })
  const pets = E.team(player).map((pet, i) =>
    Object.assign(placed(E.makeUnit(pet, 'ally'), 2 * i, 600), { petUid: pet.uid }),
  )
  const foes = enemies.map((ref, i) => placed(E.makeUnit(ref, 'enemy'), i, 300))
  const allies = [me, ...pets]
  Object.assign(battle, { playerUnit: me, allies, enemies: foes, units: [...allies, ...foes] })
  return { battle, me, pets, foes }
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
