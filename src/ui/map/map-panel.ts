import { button, clear, h } from '../elements'
import { UI } from '../ui'
import { showCur } from './current-map'
import { showWorld } from './world-map'
import './map.css'

const PAGES = [
  { name: '当前地图', show: showCur },
  { name: '世界地图', show: showWorld },
]

export function openMap(): void {
  const view = h('div', { class: 'map-view' })
  const tabs = PAGES.map((page) => button('tab', page.name, () => turnTo(page)))
  const turnTo = (page: (typeof PAGES)[number] | undefined) => {
    for (const [i, tab] of tabs.entries()) tab.classList.toggle('on', PAGES[i] === page)
    clear(view)
    page?.show(view)
  }
  UI.openPanel('三界地图', (body) => body.append(h('div', { class: 'tabs' }, tabs), view), 'map-panel')
  turnTo(PAGES[0])
}
