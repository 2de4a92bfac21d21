import type { LandmarkType } from '../../art/scenery'
import type { MapId } from '../../data/words'
import type { BuildingRow, DecoEntry, EncounterEntry, LandmarkRow, MapPortal, Rect } from './definition'

/** Constructors for the plans of the maps. Every place is a tile, every rectangle its top left tile and its size. */

export function area(x: number, y: number, w: number, h: number): Rect {
  return { x, y, w, h }
}

export function house(x: number, y: number, w: number, h: number, style: BuildingRow['style'], sign = ''): BuildingRow {
  return { x, y, w, h, style, sign }
}

/** Its size follows from its type. */
export function landmark(x: number, y: number, type: LandmarkType, sign?: string): LandmarkRow {
  return { x, y, type, sign }
}

export function spot(x: number, y: number, v?: number): DecoEntry {
  return v === undefined ? { x, y } : { x, y, v }
}

/** A way out, the opening that leads to it, and where one arrives on the other map. */
export function portal(x: number, y: number, gap: Rect, to: MapId, tx: number, ty: number, label: string): MapPortal {
  return { x, y, to, tx, ty, gap, label }
}

/** A species with its weight among the others and its levels. */
export function wild(id: string, w: number, min: number, max: number): EncounterEntry {
  return { id, w, min, max }
}
