import type { MapDefinition } from '../definitions/definition'
import type { MapInstance } from '../instance'

/** Makes a map walkable. */
export function build(def: MapDefinition): MapInstance {
  throw new Error(`${def.id} can't be built yet`)
}
