import { TILE } from '../../core'
import { DATA } from '../../data'
import type { NpcDefinition } from '../../data/people/person'
import type { MapPortal } from '../../map/definitions/definition'
import type { MapInstance } from '../../map/instance'
import { World } from '../../world'
import type { MoveTarget } from '../../world/world'
import { UI } from '../ui'

/** Everyone who always stands on a map. */
export function peopleOn({ id }: MapInstance): NpcDefinition[] {
  return DATA.NPCS.filter(({ map }) => map === id)
}

/** Through the portal, once the hero is there. */
export function toPortal(portal: MapPortal): MoveTarget {
  return { x: portal.x * TILE + 16, y: portal.y * TILE + 16, portal }
}

/** For a talk. */
export function toPerson(npc: NpcDefinition): MoveTarget {
  return { x: npc.x * TILE + 16, y: npc.y * TILE + 28, npc }
}

/** Sends the hero off. */
export function walkTo(target: MoveTarget): void {
  World.walkTo(target)
  // While a panel is open, nobody walks.
  UI.closePanel()
}
