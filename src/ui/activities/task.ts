import { Art } from '../../art'
import { DATA } from '../../data'
import type { MapId } from '../../data/words'
import { Maps } from '../../map'
import { YT } from '../../namespace'
import { World } from '../../world'
import { button, h } from '../parts/elements'
import { squarePicture } from '../parts/picture'
import { refuse } from '../parts/tell'
import { UI } from '../ui'
import './task.css'

/** How large the picture of a task is. */
export const PICTURE = 112

/** Whoever gives a task. */
export function picture(npc: string): HTMLElement {
  const look = DATA.npc(npc)?.art ?? {}
  return squarePicture(look, 2 * PICTURE, PICTURE, () => Art.avatar(look, 2 * PICTURE))
}

/** Opens the panel of a task: who or what it is about, and below that how it stands. */
export function openTask(title: string, picture: HTMLElement, about: Node[], state: (Node | null)[]): void {
  const head = h('div', { class: 'task-head card' }, [picture, h('div', {}, about)])
  UI.openPanel(title, (body) => body.append(h('div', { class: 'task' }, [head, ...state])))
}

export function words(text: string, style = ''): HTMLElement {
  return h('div', { class: `spoken ${style}`, text })
}

/** So many lamps, of which some burn. A single one would say nothing. */
export function lamps(lit: number, total: number): HTMLElement | null {
  if (total < 2) return null
  const row = Array.from({ length: total }, (_, i) => h('i', { class: i < lit ? 'lit' : '' }))
  return h('div', { class: 'lamps' }, row)
}

/** Takes the hero to a map at once, also to the one he is on: a visit may be all that is asked for. */
export function goThere(map: MapId): HTMLElement {
  return button('btn primary', `直接前往${Maps.nameOf(map)}`, () => {
    UI.closePanel()
    // The autopilot hunts on while the panel is open.
    if (YT.Game.state !== 'world') {
      refuse('战斗中无法前往')
      return
    }
    // It would lead him away again, and so would a journey.
    World.stayPut('已手动操作，停止自动执行')
    YT.Game.enterMap(map, World.map?.def.id)
  })
}
