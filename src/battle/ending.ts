import type { Battle } from './battle'
import type { BattleResult } from './result'

/** Writes health and mana back into the records. */
export function syncToPlayer(_battle: Battle): void {}

/** Ends the battle, once. */
export function finish(_battle: Battle, _result: BattleResult['result']): void {}
