import { lettered, TILE } from '../core'
import { DATA } from '../data'
import type { NpcDefinition } from '../data/people/person'
import type { MapId } from '../data/words'
import { MAPDEFS } from './definitions'
import type { MapBoss, MapDefinition, MapPortal } from './definitions/definition'
import { chunks } from './drawing/caches'
import { build } from './generation/build'
import type { MapInstance } from './instance'
import { applyLayoutOfPage } from './overrides'

/** Whatever stands on a map holds its picture. */
const instances = lettered(new Map<string, MapInstance>())

/** The walkable map of an id. It is made at the first request and then stays the same. */
export function get(id: MapId): MapInstance {
  applyLayoutOfPage()
  let map = instances.get(id)
  if (!map) {
    map = build(defined(id))
    instances.set(id, map)
  }
  return map
}

export function def(id: string): MapDefinition | undefined {
  return MAPDEFS[id]
}

/** How players call a map. One that no longer exists is called by its id. */
export function nameOf(id: string): string {
  return MAPDEFS[id]?.name ?? id
}

export function ids(): MapId[] {
  return Object.keys(MAPDEFS) as MapId[]
}

function defined(id: MapId): MapDefinition {
  const definition = MAPDEFS[id]
  if (!definition) throw new Error(`there is no map "${id}"`)
  return definition
}

/** Where one arrives: at the portal of the map one comes from, else at the map's own start. */
export function spawnFor(id: MapId, fromId?: string | null): { x: number; y: number } {
  const way = MAPDEFS[fromId ?? '']?.portals?.find(({ to }) => to === id)
  const { x, y } = defined(id).spawn
  return way ? { x: way.tx, y: way.ty } : { x, y }
}

/** Whether a tile blocks. So does everything outside the map. */
export function solidAtTile(m: MapInstance, tx: number, ty: number): boolean {
  return tx < 0 || ty < 0 || tx >= m.w || ty >= m.h || m.coll[ty * m.w + tx] === 1
}

export function solidAtPx(m: MapInstance, px: number, py: number): boolean {
  return solidAtTile(m, Math.floor(px / TILE), Math.floor(py / TILE))
}

export function portalAt(m: MapInstance, tx: number, ty: number): MapPortal | null {
  return m.def.portals?.find(({ x, y }) => x === tx && y === ty) ?? null
}

/** The guardian that can be challenged from a tile: from its own and those around it. */
export function bossAt(m: MapInstance, tx: number, ty: number): MapBoss | null {
  const { boss } = m.def
  return boss && Math.abs(boss.x - tx) <= 1 && Math.abs(boss.y - ty) <= 1 ? boss : null
}

export function npcAt(m: MapInstance, tx: number, ty: number): NpcDefinition | null {
  return DATA.NPCS.find(({ map, x, y }) => map === m.id && x === tx && y === ty) ?? null
}

/** Has a map made and painted anew when it is needed next; without an id, all of them. */
export function invalidate(id?: string): void {
  if (id) instances.delete(id)
  else instances.clear()
  for (const key of chunks.entries.keys()) if (!id || key.startsWith(`${id}|`)) chunks.entries.delete(key)
}
