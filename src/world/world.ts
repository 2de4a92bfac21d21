import type { Direction } from '../art/figures/human/look'
import type { Bakes } from '../core'
import type { BlackMarketSpot } from '../data/black-market'
import type { DynamicNpc } from '../data/people/person'
import type { MapId } from '../data/words'
import type { MapBoss, MapPortal } from '../map/definitions/definition'
import type { EncounterGroup } from '../map/encounters'
import type { MapInstance } from '../map/instance'
import type { Game } from '../shell/game'
import type { AutoQuestState, ChannelState } from './autopilot/state'
import type * as contents from './contents'
import { newFigures } from './drawing/caches'
import type { BlackStockEntry } from './night-market'
import type { DigState } from './treasure'
import type { AmbientParticle } from './weather/particle'

/** The map change or battle that comes next; there is never more than one. */
export type PendingTransition =
  | { type: 'map'; to: MapId; from: MapId }
  | { type: 'battle'; group: EncounterGroup; elite: boolean }
  /** Without a level, that of the hero counts, at least 45. A tower floor brings its own enemies. */
  | { type: 'boss'; id: string; lv?: number; towerFloor?: number }

/** The point in map pixels to which the figure walks by itself, and what it does there. */
export interface MoveTarget {
  x: number
  y: number
  npc?: DynamicNpc
  portal?: MapPortal
  boss?: MapBoss
  /** The spot of a quest or of a treasure. */
  spotGoal?: true
}

export interface Waypoint {
  x: number
  y: number
}

/** What lives only as long as the page; the place on the map is saved by the shell. Pixels are those of the map. */
interface State {
  game: Game | null
  map: MapInstance | null
  /** The hero's feet. */
  px: number
  py: number
  dir: Direction
  moving: boolean
  /** Radians of walking and breathing; it only grows. */
  phase: number
  /** The direction asked for by joystick or keys, each part from -1 to 1. */
  input: { x: number; y: number }
  target: MoveTarget | null
  /** The way to the target's tile, the tile it was made for, and the next waypoint. */
  path: Waypoint[] | null
  pathKey: string | null
  pathIdx: number
  /** The way is looked for anew at the next step. */
  pathDirty: boolean
  /** Seconds without getting closer to the target, and the distance a step ago. */
  _stuckT: number
  _lastFd: number | undefined
  /** The top left corner of the view. */
  camX: number
  camY: number
  /** Pixels since the last step was counted. */
  stepAcc: number
  /** Seconds without wild monsters. */
  noEncounter: number
  /** What is within reach. */
  npcNear: DynamicNpc | null
  npcsNear: DynamicNpc[]
  portalNear: MapPortal | null
  bossNear: MapBoss | null
  /** Seconds in the world since the page was opened. */
  time: number
  /** The time of day from 0 to 1: 0 is midnight, 0.5 noon. */
  skyPhase: number
  /** Dawns since the page was opened. */
  day: number
  /** How black the screen is, from 0 to 1, and whether it darkens (1) or clears (-1). */
  fade: number
  fadeDir: -1 | 0 | 1
  pending: PendingTransition | null
  /** Where a journey across maps leads. */
  travelMap: MapId | null
  autoQuest: AutoQuestState | null
  channeling: ChannelState | null
  digging: DigState | null
  /** The last frame before a battle, and whether one is asked for. */
  battleSnap: HTMLCanvasElement | null
  _snapPending: boolean
  /** Seconds until the ghost king shows himself. */
  _ghostCd: number
  /** Seconds until the next look whether the map has grown too easy, and the map that was told of last. */
  _hintT: number
  _hintFor: MapId | null
  /** The clock's last time of day and stage, and the stage that was warned of. */
  _lastSky: number | undefined
  _lastStage: string | undefined
  _tipStage: string | null
  /** The night market: whether it is open, whether it was told tonight and on which map, its place and its goods. */
  blackActive: boolean
  blackNightTip: boolean
  _blackHintMap: MapId | null
  blackSpot: BlackMarketSpot | null
  blackStock: BlackStockEntry[] | null
  /** Seconds for which the map's name is shown. */
  mapNameT: number
  /** The weather. */
  amb: AmbientParticle[]
  /** Figures by look, pose and moment. */
  _humanBakes: Bakes
  readonly _humanBakeN: number
}

export type World = State & typeof contents

const state: State = {
  game: null,
  map: null,
  px: 0,
  py: 0,
  dir: 'down',
  moving: false,
  phase: 0,
  input: { x: 0, y: 0 },
  target: null,
  path: null,
  pathKey: null,
  pathIdx: 0,
  pathDirty: false,
  _stuckT: 0,
  _lastFd: undefined,
  camX: 0,
  camY: 0,
  stepAcc: 0,
  noEncounter: 0,
  npcNear: null,
  npcsNear: [],
  portalNear: null,
  bossNear: null,
  time: 0,
  skyPhase: 0.5,
  day: 0,
  fade: 0,
  fadeDir: 0,
  pending: null,
  travelMap: null,
  autoQuest: null,
  channeling: null,
  digging: null,
  battleSnap: null,
  _snapPending: false,
  _ghostCd: 0,
  _hintT: 0,
  _hintFor: null,
  _lastSky: undefined,
  _lastStage: undefined,
  _tipStage: null,
  blackActive: false,
  blackNightTip: false,
  _blackHintMap: null,
  blackSpot: null,
  blackStock: null,
  mapNameT: 0,
  amb: [],
  _humanBakes: newFigures(),
  get _humanBakeN(): number {
    return this._humanBakes.size
  },
}

/** The world while the hero walks it. */
export const World = state as World
