import type { Panels } from '../neighbours'
import type * as contents from './contents'
import type { HeroTab } from './shell/hero-center'
import type { TrackerSlot } from './world/tracker'

/** What the screens remember while the page is open. Nothing of it is saved. */
interface State {
  /** How many times faster than real time a battle runs. */
  battleSpeed: number
  /** Auto-battle is on. */
  autoFight: boolean
  /** The result card that is open. */
  _battleResult: { el: HTMLElement; finish(): void } | null
  /** Moves the open dialog on. */
  _dlgAdvance: (() => void) | null
  /** A layer that a panel has laid over itself; it goes with the panel. */
  popLayer: HTMLElement | null
  /** The player was told of low health, and the power that was shown last. */
  _lowWarned: boolean
  _lastPower: number | null
  /** Uids of the equipment that was told of, and the notices that wait for the end of a battle. */
  _gainNotified: Set<string>
  _pendingGain: (() => void) | null
  _pendingPoints: boolean
  /** The page of the hero's panel that was open last, and what was chosen there. */
  _heroTab: HeroTab
  _skillSub: 'active' | 'passive'
  _petSub: 'mypets' | 'dex'
  _petSel: string | null
  /** The world's clock at the last full refresh of its screen; -1 before the first. */
  _worldUiLast: number
  /** What the two rows of the quest tracker show. */
  _qtMain: TrackerSlot | null
  _qtSide: TrackerSlot | null
  _qtFolded: boolean
}

export type UI = State & typeof contents & Partial<Panels>

const state: State = {
  battleSpeed: 1,
  autoFight: false,
  _battleResult: null,
  _dlgAdvance: null,
  popLayer: null,
  _lowWarned: false,
  _lastPower: null,
  _gainNotified: new Set(),
  _pendingGain: null,
  _pendingPoints: false,
  _heroTab: 'attr',
  _skillSub: 'active',
  _petSub: 'mypets',
  _petSel: null,
  _worldUiLast: -1,
  _qtMain: null,
  _qtSide: null,
  _qtFolded: false,
}

/** The screens and panels above the canvas. */
export const UI = state as UI
