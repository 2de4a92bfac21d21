import { button, h, write } from '../parts/elements'
import { sharpIcon } from '../parts/icon'
import { UI } from '../ui'

/** The panel that an entry opens, and by which it is told from the others. */
type Opener = 'openSystem' | 'openAchievements' | 'openCheckin' | 'openRedeem' | 'openFest'

interface MoreEntry {
  /** The label, and the menu icon beside it. */
  t: string
  ico: string
  opener: Opener
  f(): void
}

const entry = (t: string, ico: string, opener: Opener): MoreEntry => ({ t, ico, opener, f: () => UI[opener]() })

// biome-ignore format: a table
export const MORE_ENTRIES: MoreEntry[] = [
  entry('系统',     'gear',  'openSystem'),
  entry('成就',     'medal', 'openAchievements'),
  entry('七日签到', 'sign',  'openCheckin'),
  entry('兑换码',   'gift',  'openRedeem'),
  entry('节日',     'moon',  'openFest'),
]

export const moreMenu = h('div', { id: 'more-menu' })

let entries: (MoreEntry & { node: HTMLElement; label: HTMLElement })[] = []
let festivals = ''

export function buildMoreMenu(): HTMLElement {
  entries = MORE_ENTRIES.map((row) => {
    const label = h('span', { class: 'ce-txt', text: row.t })
    const choose = () => {
      closeMoreMenu()
      row.f()
    }
    const node = button('corner-entry more-entry plate', [sharpIcon('menu', row.ico, '#E9B84B', 26), label], choose)
    return { ...row, node, label }
  })
  moreMenu.append(...entries.map(({ node }) => node))
  refreshEntries()
  return moreMenu
}

/** The entry that opens a panel, once the menu is built. */
export function moreEntry(opener: Opener): HTMLElement | undefined {
  return entries.find((one) => one.opener === opener)?.node
}

export function toggleMoreMenu(): void {
  refreshEntries()
  moreMenu.classList.toggle('on')
}

export function closeMoreMenu(): void {
  moreMenu.classList.remove('on')
}

/** The entry of the festivals bears their names, and is there only while one is open. */
export function nameFestivals(names: string): void {
  festivals = names
  refreshEntries()
}

/** Shows the entries that have something to open. */
function refreshEntries(): void {
  for (const { t, opener, node, label } of entries) {
    const isFestival = opener === 'openFest'
    node.hidden = !UI[opener] || (isFestival && !festivals)
    if (isFestival) write(label, festivals || t)
  }
}
