import type { Battle } from '../battle'
import type { BattleCommand } from '../commands'
import type { Fighter } from '../fighter'

/** Queues the steps in which a unit carries out its command. */
export function enqueue(_battle: Battle, _actor: Fighter, _command?: BattleCommand | null): void {}
