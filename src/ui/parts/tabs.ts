import type { SoundName } from '../../audio/effects'
import { YT } from '../../namespace'
import { UI } from '../ui'
import { button, h } from './elements'
import './tabs.css'

interface Page<Id> {
  id: Id
  label: string
}

interface Turning {
  sound?: SoundName
  /** Whether the current page is turned to once more when its tab is tapped; else that tap does nothing. */
  again?: boolean
}

/** A strip of pages, the current one marked. A tap on another one marks it and turns to it. */
export function tabs<Id>(
  pages: readonly Page<Id>[],
  current: Id,
  turn: (to: Id) => void,
  { sound = 'page', again = true }: Turning = {},
): HTMLElement {
  let shown = current
  const strip = pages.map(({ id, label }) => ({ id, tab: button('tab', label, () => choose(id), '') }))
  const choose = (id: Id) => {
    if (id === shown && !again) return
    YT.sfx(sound)
    shown = id
    UI.pagesShown++
    mark()
    turn(id)
  }
  const mark = () => {
    for (const { id, tab } of strip) tab.classList.toggle('on', id === shown)
  }
  mark()
  const nodes = strip.map(({ tab }) => tab)
  return h('div', { class: 'tabs' }, nodes)
}
