import type { Battle } from './battle'
import type { Fighter } from './fighter'

export function roundOrder(_battle: Battle): Fighter[] {
  return []
}

export function startRound(_battle: Battle): void {}

/** Decides what everybody does, and queues it. */
export function buildRound(_battle: Battle): void {}

export function endRound(_battle: Battle): void {}
