import { DATA } from '../data'
import { MAPDEFS } from './definitions'
import type { MapDefinition } from './definitions/definition'

/** What a layout editor exports: parts of maps that take the place of the written ones, and tiles for people. */
interface LayoutOverrides {
  version: number
  maps?: { [map: string]: Partial<MapDefinition> | undefined }
  npcs?: { [npc: string]: { x?: number; y?: number } | undefined }
}

const page = globalThis as { YT_LAYOUT_OVERRIDES?: LayoutOverrides }
/** A page may bring a layout of its own, in a script before the game's. */
page.YT_LAYOUT_OVERRIDES ??= { version: 0, maps: {}, npcs: {} }

let applied = false

/** Lays a layout over the written one. Only the first counts, since maps are made from it. */
export function applyOverrides(layout?: LayoutOverrides | null): void {
  if (!layout || applied) return
  for (const [id, part] of Object.entries(layout.maps ?? {})) {
    const def = MAPDEFS[id]
    if (def) Object.assign(def, part)
  }
  for (const person of DATA.NPCS) {
    const { x, y } = layout.npcs?.[person.id] ?? {}
    if (typeof x === 'number') person.x = x
    if (typeof y === 'number') person.y = y
  }
  applied = true
}

export function overridesApplied(): boolean {
  return applied
}

export function applyLayoutOfPage(): void {
  applyOverrides(page.YT_LAYOUT_OVERRIDES)
}
