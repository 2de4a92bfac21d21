import { context, kept } from '../../../core'
import type { MapId } from '../../../data/words'
import type { PlayerRecord } from '../../../rules/records'
import { moonlight, sea, underworld } from './depths'
import { capital, mountains, plains, river } from './land'
import { links, names, nodes } from './places'
import { border, corners, title } from './scroll'
import { clouds, cranes, driftingMist, moon, sky, stars, twinklingStars } from './sky'

export interface View {
  /** The moment of the picture, in seconds. */
  time: number
  visited: PlayerRecord['visited']
  /** Where the hero is. */
  here: MapId | null
}

type Layer = (ctx: CanvasRenderingContext2D, view: View) => void

/** The three realms from back to front: heaven above, the land with its sea, and the dead below. */
// biome-ignore format: a list of layers
export const REALMS: readonly Layer[] = [
  sky, stars, moon, twinklingStars, cranes, clouds,
  mountains, plains, capital, river,
  sea, moonlight, underworld, driftingMist,
]

/** What leads from place to place, and the frame. */
export const WAYS: readonly Layer[] = [links, border, corners]

/** What is read on it. */
export const PLACES: readonly Layer[] = [nodes, names, title]

export function paintLayer(on: HTMLCanvasElement, layer: Layer, view: View): void {
  const ctx = context(on)
  kept(ctx, () => layer(ctx, view))
}
