import type { MapInstance } from '../instance'
import { TILE_NAMES } from '../tiles'

type GroundName = (typeof TILE_NAMES)[number]

/** One colour for each kind of ground: where it fades into another, on small maps, and while its picture is awaited. */
// biome-ignore format: a table
export const GROUND_BASE: { readonly [name in GroundName]: string } = {
  grass:       '#6FA34E',
  grassTall:   '#5E9445',
  dirt:        '#B49163',
  stone:       '#8E8C86',
  brick:       '#B0846A',
  sand:        '#E0CD9C',
  water:       '#2E7FA6',
  wood:        '#A2724A',
  wall:        '#EFE6D2',
  carpet:      '#9E2B26',
  bone:        '#3B3630',
  lava:        '#5A2A18',
  qing:        '#8FA3A8',
  xuan:        '#5B6470',
  coral:       '#E7D9C0',
  jade:        '#EDE6CF',
  silver:      '#DDE6EE',
  sha:         '#D8C27A',
  slateJ:      '#7E9296',
  slateT:      '#A08B6A',
  goldbrick:   '#E3D3A8',
  silverbrick: '#C7D2DE',
  darkslate:   '#4E4552',
  gravel:      '#B99B72',
}

/** What the ground of a tile is called. */
export function groundAt(m: MapInstance, tx: number, ty: number): GroundName {
  return TILE_NAMES[m.ground[ty * m.w + tx] ?? 0] ?? 'grass'
}
