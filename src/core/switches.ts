import { YT } from '../namespace'
import { looksMobile } from './device'
import { store } from './storage'
import { type Table, table } from './tables'

const KEY = 'lxy_fxopts'

/** The decoration that players can switch off. Whatever the game needs to be played is drawn all the same. */
const DEFAULTS = {
  skillFx: true,
  ambient: true,
  water: true,
  cloud: true,
  mist: true,
  shafts: true,
  nightLamp: true,
  portal: true,
  bossFx: true,
  objShadow: true,
  groundShadow: true,
  vignette: true,
  skyfar: true,
  uiAnim: true,
}

const names = Object.keys(DEFAULTS)
const switches: Table<boolean> = table(DEFAULTS)

function load(): void {
  const stored = store.get(KEY)
  const saved: Table<unknown> = table(typeof stored === 'object' && stored !== null ? { ...stored } : {})
  for (const name of names) if (name in saved) switches[name] = Boolean(saved[name])
  // Animated panels cost phones the most; there they wait until the player asks for them.
  if (!('uiAnim' in saved)) switches.uiAnim = !looksMobile()
  showRootClass()
}

function showRootClass(): void {
  document.documentElement.classList.toggle('no-ui-anim', !switches.uiAnim)
}

/** Stores the switches and drops every baked picture that may show an old one. */
function apply(): void {
  store.set(KEY, switches)
  attempt(() => YT.Map?.clearChunks())
  attempt(() => YT.World?.forgetFigures())
  attempt(showRootClass)
}

function attempt(step: () => void): void {
  try {
    step()
  } catch (error) {
    console.error(error)
  }
}

/** The switches for decorative effects, kept on the device. */
export const FXOpts = {
  DEFAULTS,

  /** A name that is no switch counts as on. */
  on: (k: string): boolean => switches[k] !== false,
  get: (k: string): boolean => switches[k] !== false,
  all: (): Table<boolean> => switches,

  set(k: string, v: unknown): void {
    if (k in switches) switches[k] = Boolean(v)
    apply()
  },

  /** Returns the new state. */
  toggle(k: string): boolean {
    FXOpts.set(k, !FXOpts.on(k))
    return FXOpts.on(k)
  },

  setAll(v: unknown): void {
    for (const name of names) switches[name] = Boolean(v)
    apply()
  },

  resetAll(): void {
    Object.assign(switches, DEFAULTS)
    apply()
  },
}

load()
