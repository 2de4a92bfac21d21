/*
 * Gives the autopilot's calls bodies that do nothing, with fixed answers where a result is due,
 * and adds an event that carries a string to the game's events.
 */
import type { QuestDefinition } from '../../data/quests/quest'
import type { MapId } from '../../data/words'
import type { MapPortal } from '../../map/definitions/definition'
import type { BossRequest } from '../encounters'
import type { DailyRun } from './state'

declare module '../../core/events' {
  interface GameEvents {
    'spot:done': string
  }
}

export function startAutoQuest(_q?: QuestDefinition): void {}

export function stopAutoQuest(_reason?: string): void {}

export function startAutoDaily(_sys: DailyRun): void {}

export function updateAutoQuest(_dt: number): void {}

export function updateChannel(_dt: number): void {}

/**
 * The answer is the same as the runner's while no run is on.
 */
export function autoReady(): boolean {
  return true
}

export function autoActed(): void {}

/** One step of the way to a map: towards the next portal. */
export function autoTravelTo(_mapId: MapId): void {}

/** The first portal of the shortest way. */
export function portalStep(_fromMap: MapId, _toMap: MapId): MapPortal | null {
  // The result type allows null, so a caller has to be ready for there being no portal to take.
  return null
}

export function spotNear(_g: { x: number; y: number }): boolean {
  return false
}

export function autoBossConfirm(_b: BossRequest): void {}
