import { kept } from '../../../core'
import type { MapId } from '../../../data/words'
import type { PlayerRecord } from '../../../rules/records'
import { moonlight, sea, underworld } from './depths'
import { capital, mountains, plains, river } from './land'
import { links, nodes } from './places'
import { border, corners, title } from './scroll'
import { clouds, cranes, driftingMist, moon, sky, stars, twinklingStars } from './sky'

export interface View {
  /** The moment of the picture, in seconds. */
  time: number
  visited: PlayerRecord['visited']
  /** Where the hero is. */
  here: MapId | null
}

/** The three realms from back to front: heaven above, the land with its sea, the dead below, and the ways on top. */
// biome-ignore format: a list of layers
const LAYERS: ((ctx: CanvasRenderingContext2D, view: View) => void)[] = [
  sky, stars, moon, twinklingStars, cranes, clouds,
  mountains, plains, capital, river,
  sea, moonlight, underworld, driftingMist,
  links, nodes,
  border, corners, title,
]

export function paintWorld(ctx: CanvasRenderingContext2D, view: View): void {
  for (const layer of LAYERS) kept(ctx, () => layer(ctx, view))
}
