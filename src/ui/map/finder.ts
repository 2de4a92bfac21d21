/*
 * Lists the portals and people of a map in a window above it, portals first. Each row walks the
 * hero to its target, and the button at the end only closes the list.
 */
import type { MapInstance } from '../../map/instance'
import type { MoveTarget } from '../../world/world'
import { button, h, heading } from '../parts/elements'
import { openAbove } from '../parts/layers'
import { row } from '../parts/row'
import { peopleOn, toPerson, toPortal, walkTo } from './walk'

/** Lists everything on a map that the hero can walk to. */
export function showFinder(map: MapInstance): void {
  openAbove('查找目标', (close) => targets(map, close), 'intro-overlay')
}

function targets(map: MapInstance, close: () => void): HTMLElement[] {
  // A map may define no portals; the empty list then gives a count of 0 and no rows.
  const portals = map.def.portals ?? []
  const people = peopleOn(map)
  // `toPortal` and `toPerson` turn both kinds into a `MoveTarget` beforehand, so one builder
  // serves for every row.
  const line = (mark: string, name: string, target: MoveTarget) =>
    row({ icon: h('span', { class: 'finder-mark', text: mark }), name, style: 'slim', act: () => walkTo(target) })
  return [
    heading(`查找 · ${map.name}`),
    h('div', { class: 'note', text: `传送阵 ${portals.length} 处 · NPC ${people.length} 位` }),
    h('div', { class: 'finder-list scroll' }, [
      ...portals.map((portal) => line('➤', `传送·${portal.label || '他地'}`, toPortal(portal))),
      ...people.map((npc) => line('◈', npc.name, toPerson(npc))),
    ]),
    button('btn big', '返回地图', close, 'back'),
  ]
}
