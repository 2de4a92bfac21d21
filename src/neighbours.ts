/**
 * What the floors that stand ask of those still to come. When one is built, its own type takes the place of the one
 * here.
 */
import type { DynamicNpc } from './data/people/person'
import type { PlayerRecord } from './rules/records'
import type { MonsterRef } from './rules/units'
import type { Game } from './shell/game'
import type { Stage } from './world/clock'

/** States that activities keep in the player's record. */
export type FestivalState = object
export type TowerState = object

export type FestivalTheme = 'midautumn' | 'national' | 'halloween' | 'christmas'

export interface Festivals {
  /** The open ones. */
  all(): { name: string }[]
  /** The envoy, and the boss that a night may bring. */
  npc(): DynamicNpc | null
  bossNpc(stage: Stage): DynamicNpc | null
  decoTheme(map: string): FestivalTheme | null
}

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
  openFest(): void

  openGM(): void
  buildGMDebug(): void
  updateGMDebug(): void
}
