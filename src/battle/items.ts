import type { Battle } from './battle'
import type { Fighter } from './fighter'

export function applyItem(_battle: Battle, _actor: Fighter, _itemId: string, _target?: Fighter): void {}
