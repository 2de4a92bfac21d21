import { type Table, table } from '../../../core'
import type { Sprite } from '../sprites'
import { pailou } from '../street'
import { bridge } from './bridge'
import { dragonPalace, palace } from './palaces'
import { boat, coral, pearl, redFlower } from './shore'
import { arena, cave, statue } from './stonework'
import { lighthouse, pagoda, pavilion, tower } from './towers'

type Painter = (sign?: string | null) => Sprite

/** Who paints each type of landmark. Not all of them show the sign. */
const painters = {
  palace,
  arena,
  pagoda,
  tower,
  dragonPalace,
  cave,
  lighthouse,
  boat: () => boat(),
  bridge,
  statue,
  pavilion,
  coral: () => coral(),
  pearl,
  redFlower,
  pailou,
} satisfies { [type: string]: Painter }

export type LandmarkType = keyof typeof painters

const landmarks: Table<Painter> = table<Painter>(painters)

/** The sprite of a landmark of a map. A type that nobody paints has none. */
export function landmark(type: string, sign?: string | null): Sprite | null {
  return landmarks[type]?.(sign) ?? null
}
