/*
 * Builds a page that lists maps under a heading for their theme; pressing a map's line sends the
 * hero there and closes the panel.
 */
import type { MapId } from '../../data/words'
import { Maps } from '../../map'
import type { MapDefinition } from '../../map/definitions/definition'
import { World } from '../../world'
import { chapter } from '../parts/elements'
import { UI } from '../ui'
import { line } from './lines'

// biome-ignore format: a table
const REGIONS: readonly { name: string; theme: MapDefinition['theme'] }[] = [
  { name: '主城',        theme: 'city' },
  { name: '野外',        theme: 'field' },
  { name: '山地 / 副本', theme: 'mountain' },
]

/** Leads to every map. */
export function teleportPage(): Node[] {
  const maps = Maps.ids().flatMap((id) => Maps.def(id) ?? [])
  // A theme without maps yields an empty list, so no bare heading appears. A map whose theme has
  // no row in `REGIONS` gets no line.
  return REGIONS.flatMap(({ name, theme }) => {
    const here = maps.filter((map) => map.theme === theme)
    return here.length > 0 ? [chapter(`🌀 传送 · ${name}`), ...here.map(wayTo)] : []
  })
}

function wayTo({ id, name, safeCity }: MapDefinition): HTMLElement {
  return line(`${name}${safeCity ? '（安全区）' : ''}`, () => teleport(id))
}

function teleport(to: MapId): void {
  World.stayPut()
  World.enter(to, null)
  UI.closePanel()
}
