import type { MapInstance } from '../../map/instance'
import type { MoveTarget } from '../../world/world'
import { button, h } from '../elements'
import { UI } from '../ui'
import { peopleOn, toPerson, toPortal, walkTo } from './walk'

/** Lists everything on a map that the hero can walk to. */
export function showFinder(map: MapInstance): void {
  const portals = map.def.portals ?? []
  const people = peopleOn(map)
  UI.openAbove('查找目标', (close) => {
    const row = (mark: string, name: string, target: MoveTarget) => {
      const text = [h('span', { class: 'finder-mark', text: mark }), h('span', { text: name })]
      return button('finder-row', text, () => walkTo(target), '')
    }
    return [
      h('div', { class: 'heading', text: `查找 · ${map.name}` }),
      h('div', { class: 'note', text: `传送阵 ${portals.length} 处 · NPC ${people.length} 位` }),
      h('div', { class: 'finder-list scroll' }, [
        ...portals.map((portal) => row('➤', `传送·${portal.label || '他地'}`, toPortal(portal))),
        ...people.map((npc) => row('◈', npc.name, toPerson(npc))),
      ]),
      button('btn big', '返回地图', close, 'back'),
    ]
  })
}
