import { DATA } from '../../data'
import { Maps } from '../../map'
import type { EncounterEntry } from '../../map/definitions/definition'

/** The wild monsters of a map that may leave an item behind. */
export function droppers(map: string, item: string): EncounterEntry[] {
  const roaming = Maps.def(map)?.monsters ?? []
  return roaming.filter(({ id }) => DATA.monster(id).drops.some((drop) => drop.id === item))
}
