import { YT } from '../namespace'
import { looksMobile } from './device'

/** How much decoration a device is asked to draw. */
export interface QualityTier {
  id: 'high' | 'mobile'
  /** The most canvas pixels per logical pixel. */
  supersample: number
  /** Ambient particles of the battle scene. */
  ambientMax: number
  /** Screen effects at once, before further decoration is refused. */
  fxMax: number
}

type TierId = QualityTier['id']

const TIERS: { readonly [Id in TierId]: Readonly<QualityTier> } = {
  high: { id: 'high', supersample: 2, ambientMax: 16, fxMax: 140 },
  mobile: { id: 'mobile', supersample: 1, ambientMax: 8, fxMax: 80 },
}

let current: TierId = looksMobile() ? 'mobile' : 'high'
const listeners: ((id: TierId) => void)[] = []

/** The quality tier. It is found anew at every start and never stored. */
export const Quality = {
  TIERS,

  get: (): TierId => current,
  cap: <K extends keyof QualityTier>(key: K): QualityTier[K] => TIERS[current][key],
  is: (name: string): boolean => current === name,
  high: (): boolean => current === 'high',

  /** Switches the tier and returns the one now in force; a name that is no tier changes nothing. */
  set(name: string): TierId {
    if (name === current || (name !== 'high' && name !== 'mobile')) return current
    current = name
    YT.Map?.clearChunks()
    for (const listener of listeners) {
      try {
        listener(current)
      } catch (error) {
        console.error(error)
      }
    }
    return current
  },

  /** Calls `fn` with the new tier after every switch. */
  onChange(fn: (id: TierId) => void): void {
    if (typeof fn === 'function') listeners.push(fn)
  },
}
