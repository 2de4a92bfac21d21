import type { MapId } from '../../data/words'
import { Maps } from '../../map'
import type { MapPortal } from '../../map/definitions/definition'
import { inTransition } from '../hero'
import { pointOf } from '../points'
import { World } from '../world'

/** One step of the way to another map: towards the next portal. */
export function autoTravelTo(mapId: MapId): void {
  if (!World.map || inTransition()) return
  const portal = World.portalStep(World.map.def.id, mapId)
  if (portal) {
    World.target = { ...pointOf(portal), portal }
    return
  }
  // A treasure's map may come from an old game. Whoever wanted to go there must not try again in every frame.
  World.cancelTreasureHunt()
  World.stopAutoQuest(`无法前往 ${mapId}`)
}

/** The first portal of the shortest way. Of equally short ones, that of the earlier portal counts. */
export function portalStep(fromMap: MapId, toMap: MapId): MapPortal | null {
  /** The maps found so far, each with the portal through which one leaves for it. */
  const first = new Map<MapId, MapPortal | null>([[fromMap, null]])
  // The loop also visits the maps that it adds, the nearest first.
  for (const [map, leaving] of first) {
    for (const portal of Maps.def(map)?.portals ?? []) {
      if (!first.has(portal.to)) first.set(portal.to, leaving ?? portal)
    }
  }
  return first.get(toMap) ?? null
}
