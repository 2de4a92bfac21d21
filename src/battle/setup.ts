import type { Battle } from './battle'

/** Has both sides take their places. */
export function setup(_battle: Battle): void {}

export function layout(_battle: Battle): void {}
