/*
 * Opens a panel with two tabs above one shared view; each turn of a tab empties the view and hands
 * it to that page's function to fill.
 */
import { clear, h } from '../parts/elements'
import { tabs } from '../parts/tabs'
import { UI } from '../ui'
import { showCur } from './current-map'
import { showWorld } from './world-map'
import './map.css'

const PAGES = [
  { id: showCur, label: '当前地图' },
  { id: showWorld, label: '世界地图' },
]

export function openMap(): void {
  const view = h('div', { class: 'map-view' })
  const turnTo = (show: typeof showCur) => {
    clear(view)
    show(view)
  }
  const pages = tabs(PAGES, showCur, turnTo, { sound: 'click' })
  UI.openPanel('三界地图', (body) => body.append(pages, view), 'map-panel')
  // Comes after openPanel, so the first page is built in a view already handed to the panel.
  turnTo(showCur)
}
