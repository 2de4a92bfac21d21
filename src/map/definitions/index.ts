import type { Table } from '../../core'
import { table } from '../../core'
import type { MapDefinition } from './definition'

/** All maps by their id, in the order of the world. */
export const MAPDEFS: Table<MapDefinition> = table({})
