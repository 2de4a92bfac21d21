import type { Battle } from './battle'
import type { Fighter } from './fighter'

export function doSummon(_battle: Battle, _actor: Fighter, _petUid: string): void {}
