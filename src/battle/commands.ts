import type { Fighter } from './fighter'

/** The last two only the AI gives: a boss gathers power, a pet refuses. */
export type CommandType = 'attack' | 'skill' | 'item' | 'capture' | 'summon' | 'defend' | 'flee' | 'charge' | 'sulk'

/** What one unit does in a round. */
export interface BattleCommand {
  type: CommandType
  skillId?: string
  /** The item to use or to throw; without one, the cheapest tool is thrown. */
  itemId?: string
  petUid?: string
  targetUnit?: Fighter
  /** The blow after a charge. */
  charged?: true
}

/** A command that still needs its target, and who may be chosen. */
export interface TargetingState {
  cmd: BattleCommand
  side: 'enemy' | 'ally' | 'deadAlly'
}
