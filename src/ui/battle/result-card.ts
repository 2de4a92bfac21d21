import type { BattleResult } from '../../battle/result'

/** Shows how the battle went; `onConfirm` runs once, when the player has seen it. */
export function showBattleResult(_result: BattleResult, _onConfirm: () => void): void {}

export function closeBattleResult(): void {}
