/**
 * What the floors that stand ask of those still to come. When one is built, its own type takes the place of the one
 * here.
 */
import type { DynamicNpc } from './data/people/person'
import type { MapId } from './data/words'
import type { PlayerRecord } from './rules/records'
import type { MonsterRef } from './rules/units'
import type { Game } from './shell/game'

/** States that activities keep in the player's record. */
export type TowerState = object
export type BountyTask = object

export interface GhostTask {
  map: MapId
  monster: string
  done?: boolean
}

/** The sect's tasks of one day. */
export interface SectDailyState {
  day: string
  /** The round that is running, from 0, and how many there are. */
  ring: number
  total: number
  rings: SectRing[]
  claimable: boolean
}

export type SectRing = { map: MapId; need: number; prog: number } & (
  | { type: 'kill'; monster: string }
  | { type: 'collect'; item: string }
  | { type: 'travel' }
)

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
  openShop(shop: string, seller: string): void
  acceptGhost(): boolean
  claimGhost(): boolean
  ghostMapInBand(lv: number, map: MapId): boolean
  ghostUnlocked(player: PlayerRecord | null): boolean
  ghostQuotaLeft(player: PlayerRecord): number
  openGhost(npc?: DynamicNpc): void
  abandonGhost(): boolean
  sectEnsure(player: PlayerRecord): 'claimed' | 'claim' | 'run'
  sectClaim(): boolean
  sectTravel(map: MapId): void
  sectSync(): void
  openSectTasks(npc?: DynamicNpc): void
  abandonSect(): boolean
  openSectChange(): void
  openBounty(npc?: DynamicNpc): void
  openTower(): void
  openAchievements(): void
  openCheckin(): void
  openRedeem(): void
  openTowerJump(): void
}

/** A context that records a frame and lets the GPU draw it. */
export interface GLContext extends CanvasRenderingContext2D {
  present?(): void
  onCanvasResize?(): void
  /** Make everything drawn so far visible on the canvas. */
  _flush?(): void
  _drainNow?(): void
}

export interface GLBackend {
  attach(canvas: HTMLCanvasElement): GLContext | null
}
