import type { MapId } from '../data/words'
import { hero } from './hero'

/** Whom to fight. Without a level, the hero's counts, at least 45. */
export interface BossRequest {
  id: string
  lv?: number
}

/** The level at which a guardian fights. */
export function bossLevel({ lv }: BossRequest): number {
  return lv ?? Math.max(45, hero()?.lv ?? 1)
}

/** Whether wild monsters attack during a step of so many seconds. */
export function meetWild(_dt: number): void {}

export function startEncounter(): void {}

export function startBoss(_request: BossRequest): void {}

export function startTower(_floor: number): void {}

/** Begins a journey across maps. */
export function goToMap(_mapId: MapId): void {}
