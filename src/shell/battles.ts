import type { BattleResult } from '../neighbours'
import type { MonsterRef } from '../rules/units'

export function startBattle(_refs: MonsterRef[], _isBoss?: boolean, _isElite?: boolean): void {}

export function endBattle(_result: BattleResult): void {}
