import type * as caches from './caches'
import type * as effects from './effects'
import type * as figures from './figures'
import type * as icons from './icons'
import type * as light from './light'
import type * as material from './material'
import type * as palette from './palette'
import type * as scenery from './scenery'
import type * as shading from './shading'
import type * as tokens from './tokens'

interface State {
  /**
   * From the top to the bottom of the figure that is being drawn, in its own units. While it is set, hexadecimal fills
   * become the light and dark of a material.
   */
  _sr: [top: number, bottom: number] | null
}

/** Every painter of the game. */
export type Art = State &
  typeof palette &
  typeof tokens &
  typeof light &
  typeof shading &
  typeof material &
  typeof scenery &
  typeof figures &
  typeof icons &
  typeof effects &
  typeof caches
export const Art = { _sr: null } as Art
