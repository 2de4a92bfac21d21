import type { Battle } from './battle'

/** One frame of the battle, so many seconds after the last. */
export function advance(_battle: Battle, _dt: number): void {}
