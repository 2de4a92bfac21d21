import type { LandmarkType } from '../art/scenery'
import { table } from '../core'

/** Which cells of a landmark's footprint block: so many of its lowest rows, certain cells, or the rails of a bridge. */
type Blocking = { rows: number } | { cells: [dx: number, dy: number][] | 'rails' }

// biome-ignore format: a table
const landmarks: { [type in LandmarkType]: { size: [w: number, h: number]; blocks?: Blocking } } = {
  palace:       { size: [9, 6], blocks: { rows: 2 } },
  arena:        { size: [5, 4], blocks: { rows: 4 } },
  pagoda:       { size: [4, 8], blocks: { rows: 2 } },
  tower:        { size: [3, 5], blocks: { rows: 2 } },
  dragonPalace: { size: [9, 5], blocks: { rows: 2 } },
  cave:         { size: [6, 5], blocks: { rows: 2 } },
  lighthouse:   { size: [3, 6], blocks: { rows: 2 } },
  boat:         { size: [4, 2], blocks: { rows: 2 } },
  bridge:       { size: [6, 4], blocks: { cells: 'rails' } },
  statue:       { size: [1, 2], blocks: { rows: 2 } },
  pavilion:     { size: [3, 3], blocks: { rows: 3 } },
  coral:        { size: [1, 1] },
  pearl:        { size: [1, 1] },
  redFlower:    { size: [1, 1] },
  pailou:       { size: [4, 2], blocks: { cells: [[0, 1], [3, 1]] } },
}

/** Footprints in tiles. A landmark without one isn't built. */
export const LANDMARK_SIZE = table(
  Object.fromEntries(Object.entries(landmarks).map(([type, { size }]) => [type, size])),
)

/** What blocks; without an entry it is the lowest row. People walk behind the rest of a tall picture. */
export const LANDMARK_COLL = table(
  Object.fromEntries(Object.entries(landmarks).flatMap(([type, { blocks }]) => (blocks ? [[type, blocks]] : []))),
)
