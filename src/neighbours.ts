/**
 * What the floors that stand ask of those still to come. When one is built, its own type takes the place of the one
 * here.
 */
import type { BattleUnit } from './rules/units'

/** States that activities keep in the player's record. */
export type FestivalState = object
export type TowerState = object
export type SectDailyState = object
export type BountyTask = object

export interface GhostTask {
  map: string
  monster: string
  done?: boolean
}

export interface World {
  init(game: unknown): void
  /** The direction to walk in, each part from -1 to 1. */
  setInput(x: number, y: number): void
  /** Talks to, challenges or enters what is in reach. */
  interact(): boolean
  update(dt: number): void
  draw(ctx: CanvasRenderingContext2D): void
  /** Copies the frame just drawn, if the world has asked for it. */
  capturePendingSnap?(): void
  /** The time of day from 0 to 1: 0 is midnight, 0.5 noon. */
  skyPhase: number
  /** How dark it is, from 0 at noon to 1 at midnight. */
  nightFactor(): number
  stopAutoQuest(reason?: string): void
  cancelTreasureHunt?(): void
  /** Where the figure walks by itself. */
  target: unknown
  /** What the autopilot is doing. */
  autoQuest: unknown
  /** Baked figures by their key, and how many there are. */
  _humanBakes: Map<string, HTMLCanvasElement>
  _humanBakeN: number
}

export interface BattleResult {
  result: 'win' | 'lose' | 'flee'
}

export interface Battle {
  phase: 'intro' | 'command' | 'resolve' | 'result'
  /** The choice of a target that the battle waits for. */
  targeting: unknown
  result?: BattleResult
  /** Set by the frame loop once it has taken the result. */
  shown?: boolean
  update(dt: number): void
  draw(ctx: CanvasRenderingContext2D, w: number, h: number): void
  unitAt(x: number, y: number): BattleUnit | null
  submit(command: { type: 'attack'; targetUnit: BattleUnit }): boolean
  pickTargetAt(x: number, y: number): boolean
}

export interface UI {
  init(game: unknown): void
  setState(state: string): void
  isPanelOpen(): boolean
  closePanel(): void
  toast(text: string): void
  showStick(x: number, y: number): void
  moveStickKnob(dx: number, dy: number): void
  hideStick(): void
  showUnitCard(unit: BattleUnit): void
  updateWorldUI(): void
  updateBattleUI(): void
  updateHUD(): void
  showBattleResult(result: BattleResult, confirm: () => void): void
  /** The result card that is open. */
  _battleResult?: { finish(): void } | null
  autoFight: boolean
  openGM?(): void
  updateGMDebug?(): void
}

/** Steps of the game flow. */
export interface Flow {
  saveGame(silent?: boolean): boolean
  endBattle(result: BattleResult): void
}

export interface Audio {
  load(): void
  unlock(): void
}

/** A context that records a frame and lets the GPU draw it. */
export interface GLContext extends CanvasRenderingContext2D {
  present?(): void
  onCanvasResize?(): void
}

export interface GLBackend {
  attach(canvas: HTMLCanvasElement): GLContext | null
}

export interface CloudSave {
  /** A slot has been written on this device. */
  onLocalSave?(): void
}
