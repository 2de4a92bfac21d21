/*
 * Gathers the testers' pages into one panel with a strip of tabs. `PAGES` pairs each tab with a
 * function that builds its nodes, either a page of its own or a group of actions run through
 * `GM.act`. Every call of `openGM` makes new, empty pages, and `UI._gmTab` carries the open tab
 * from one call to the next.
 */
import { $, GM } from '../../core'
import { chapter, h } from '../parts/elements'
import { tabs } from '../parts/tabs'
import { UI } from '../ui'
import type { ActionGroup } from './actions/action'
import { BATTLE, FESTIVALS, HERO, MAPS, PETS, QUESTS, SAVING } from './actions/groups'
import './actions/act'
import { goodsPage } from './goods'
import { line } from './lines'
import { performancePage } from './performance'
import { teleportPage } from './teleport'
import { timePage } from './time'
import './testers.css'

declare module '../ui' {
  interface Remembered {
    /** The page of the testers' toolbox that was open last. */
    _gmTab: string | undefined
  }
}
UI._gmTab = undefined

interface Page {
  id: string
  label: string
  build(): Node[]
}

// biome-ignore format: a table
const PAGES: readonly [Page, ...Page[]] = [
  { id: 'tp',     label: '🌀 传送', build: teleportPage },
  { id: 'char',   label: '⚔ 角色',  build: () => actions(HERO) },
  { id: 'item',   label: '🎒 道具', build: goodsPage },
  { id: 'pet',    label: '🐾 灵宠', build: () => actions(PETS) },
  { id: 'quest',  label: '📜 任务', build: () => actions(QUESTS) },
  { id: 'map',    label: '🗺 地图', build: () => actions(MAPS) },
  { id: 'battle', label: '🛡 战斗', build: () => actions(BATTLE) },
  { id: 'save',   label: '💾 存档', build: () => actions(SAVING) },
  { id: 'time',   label: '☀ 时段',  build: () => [...timePage(), ...actions(FESTIVALS)] },
  { id: 'perf',   label: '📈 性能', build: performancePage },
]

/** Opens the testers' toolbox on its last page. To show a change, it is opened again, and stays where it was scrolled to. */
export function openGM(): void {
  // Read before the new panel is opened, while the old page can still be found. Nothing open gives
  // 0.
  const scrolled = $('.gm-page:not([hidden])')?.scrollTop ?? 0
  // Before the first turn `_gmTab` is undefined, which leads to the first page; the type of
  // `PAGES` rules out an empty table.
  const current = PAGES.find(({ id }) => id === UI._gmTab) ?? PAGES[0]
  const pages = PAGES.map(({ id, build }) => ({ id, build, node: h('div', { class: 'gm-page scroll' }) }))
  const turn = (to: string) => {
    UI._gmTab = to
    show(to)
  }
  const show = (shown: string) => {
    for (const { id, build, node } of pages) {
      node.hidden = id !== shown
      // A page is built when it is first shown and kept while the panel lasts, so turning back to
      // it doesn't refresh its values.
      if (id === shown && !node.hasChildNodes()) node.append(...build())
    }
  }
  show(current.id)
  const strip = tabs(PAGES, current.id, turn, { sound: 'click' })
  UI.openPanel('GM · 调试工具箱', (body) => body.append(strip, ...pages.map(({ node }) => node)), 'steady gm-panel')
  // Only a page that is laid out in the document can scroll, so this follows the opening.
  $('.gm-page:not([hidden])')?.scrollTo(0, scrolled)
}

function actions({ title, acts }: ActionGroup): Node[] {
  const lines = acts.map(({ id, label }) => line(typeof label === 'function' ? label() : label, () => GM.act(id)))
  return [chapter(title), ...lines]
}
