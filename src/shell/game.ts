import type { Battle } from '../battle/battle'
import type { Backend } from '../render/backend'
import type { PlayerRecord } from '../rules/records'
import type * as battles from './battles'
import type * as boot from './boot'
import type * as flow from './flow'
import type * as places from './places'
import { perf } from './profile'
import type * as resolution from './resolution'
import type * as saving from './saving'
import type * as states from './states'

export type GameState = 'title' | 'create' | 'world' | 'battle'

interface State {
  state: GameState
  /** The hero being played; it stays after a return to the title. */
  player: PlayerRecord | null
  battle: Battle | null
  /** Seconds of all frames that ran, in every state. */
  time: number
  /** Seconds in the world since the last automatic save. */
  autoSaveT: number
  started: boolean
  /** The save slot in use, 0 to 19. */
  slot: number
  /** The GPU renderer's context, when it draws the main canvas. Whoever asks for it early has the GPU begin at once. */
  _gl?: Backend
  /** When the last frame ran, in milliseconds: an old time means that the loop is held up. */
  frameTs?: number
  perf: typeof perf
}

export type Game = State &
  typeof flow &
  typeof saving &
  typeof battles &
  typeof places &
  Pick<typeof boot, 'boot'> &
  Pick<typeof resolution, 'applyDisplayOpts'> &
  Pick<typeof states, 'setState'>

/** The shell: what is being played, and the steps from one state to the next. */
export const Game = {
  state: 'title',
  player: null,
  battle: null,
  time: 0,
  autoSaveT: 0,
  started: false,
  slot: 0,
  perf,
} as State as Game
