/**
 * What the floors that stand ask of those still to come. When one is built, its own type takes the place of the one
 * here.
 */
import type { DynamicNpc } from './data/people/person'
import type { PlayerRecord } from './rules/records'
import type { MonsterRef } from './rules/units'
import type { Game } from './shell/game'

/** States that activities keep in the player's record. */
export type TowerState = object

export interface Tower {
  npc(): DynamicNpc | null
  battleRefs(floor: number): MonsterRef[]
  isBossFloor(floor: number): boolean
  /** Opens its panel again after a won floor, when `_resume` is set. */
  tick(): void
  _resume?: unknown
}

/** The guide for new players. */
export interface Tutorial {
  init(game: Game): void
  resume(player: PlayerRecord): void
  /** The step that waits for the player, and what moves it on. */
  current(): string | null
  advance(event: string): void
  onWelcomeClose(): void
}

export interface Achievements {
  /** Marks what the hero has achieved, and tells of it; how many rewards there are. */
  check(player: PlayerRecord): number
}

export interface RedDots {
  update(): void
}

/** The panels and screens of `UI` that are still to come. */
export interface Panels {
  openTower(): void
  openAchievements(): void
  openCheckin(): void
  openRedeem(): void

  openGM(): void
  buildGMDebug(): void
  updateGMDebug(): void
}
