import type { Battle } from './battle'
import type { BattleCommand } from './commands'
import type { Fighter } from './fighter'

// How the player commands: what is refused, what asks for a target, and how one is chosen.

export function submit(_battle: Battle, _command: BattleCommand): boolean {
  return false
}

export function repeatLast(_battle: Battle): boolean {
  return false
}

/** The fighter whose body is nearest to a point of the screen, within a radius. */
export function hitUnit(_x: number, _y: number, _list: Fighter[], _radius = 92): Fighter | null {
  return null
}

export function pickTargetAt(_battle: Battle, _x: number, _y: number): boolean {
  return false
}

export function pickTargetUnit(_battle: Battle, _unit?: Fighter | null): boolean {
  return false
}
