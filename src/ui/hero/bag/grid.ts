import { round } from '../../../core'
import { DATA } from '../../../data'
import { E } from '../../../rules'
import type { BagEntry, PlayerRecord } from '../../../rules/records'
import { h } from '../../parts/elements'
import { type Goods, goodsCell, goodsOf } from '../../parts/goods'
import type { PopUp } from '../../parts/layers'
import { fill } from '../../parts/long-list'
import { tabs } from '../../parts/tabs'
import { UI } from '../../ui'
import { showItem } from './item-card'
import { showPiece } from './piece-card'

type BagTab = 'all' | 'use' | 'equip' | 'mat' | 'quest'

declare module '../../ui' {
  interface Remembered {
    /** What the bag shows; at first everything. */
    _bagTab?: BagTab
    /** How many things it has at once when it is shown anew after a deed: down to the last one in view. */
    _bagKnown: number
  }
}
UI._bagKnown = 0

interface Filter {
  id: BagTab
  label: string
  /** What is missing when it shows nothing. */
  name: string
  lists(goods: Goods): boolean
}

// biome-ignore format: a table
const FILTERS: [Filter, ...Filter[]] = [
  { id: 'all',   label: '全部', name: '全部',   lists: () => true },
  { id: 'use',   label: '消耗', name: '消耗品', lists: ({ kind }) => kind === 'use' || kind === 'capture' || kind === 'tmap' },
  { id: 'equip', label: '装备', name: '装备',   lists: ({ kind }) => kind === 'equip' },
  { id: 'mat',   label: '素材', name: '素材',   lists: (goods) => goods.kind === 'mat' && !goods.quest },
  { id: 'quest', label: '任务', name: '任务',   lists: (goods) => goods.kind !== 'equip' && goods.quest === true },
]

/** A grid looks like one even when the bag is nearly empty. */
const LEAST_CELLS = 20

/** The tabs, and the grid that they fill. */
export function bagGrid(p: PlayerRecord, pop: PopUp): HTMLElement[] {
  const grid = h('div', { class: 'bag-grid scroll' })
  const show = (id: BagTab) => {
    const filter = FILTERS.find((one) => one.id === id)
    grid.scrollTop = 0
    grid.replaceChildren(...cells(p, pop, filter))
  }
  const turn = (to: BagTab) => {
    UI._bagTab = to
    show(to)
  }
  const current = UI._bagTab ?? 'all'
  show(current)
  return [tabs(FILTERS, current, turn), grid]
}

function cells(p: PlayerRecord, pop: PopUp, { lists, name }: Filter = FILTERS[0]): HTMLElement[] {
  const shown: (() => HTMLElement)[] = []
  for (const entry of p.bag) {
    const goods = goodsOf(entry.id)
    if (!goods || !lists(goods)) continue
    // Those close to view are laid out sooner when nothing has to find out whether they are seen.
    const isFar = shown.length >= Math.max(3 * LEAST_CELLS, UI._bagKnown)
    shown.push(() => cell(p, entry, goods, pop, isFar))
  }
  const none = h('div', { class: 'nothing bag-none', text: `（${name}）空空如也` })
  const grid = h('div', { class: 'cells' })
  const free = Array.from(
    { length: Math.max(0, LEAST_CELLS - shown.length) },
    () => () => h('div', { class: 'cell ph' }),
  )
  fill(grid, [...shown, ...free], UI._bagKnown, LEAST_CELLS)
  return [...(shown.length > 0 ? [] : [none]), grid]
}

function cell(p: PlayerRecord, entry: BagEntry, goods: Goods, pop: PopUp, far: boolean): HTMLElement {
  const { n } = entry
  if (goods.kind !== 'equip') {
    const made = goodsCell(goods, () => showItem(p, entry, goods, pop), { n, far })
    made.style.borderColor = DATA.qColor(goods.q)
    return made
  }
  const canWear = E.canEquip(p, entry)
  return goodsCell(goods, () => showPiece(p, entry, goods, pop), {
    n,
    far,
    style: canWear ? 'can' : 'no',
    enh: entry.enh,
    note: `评${round(E.equipScoreInst(entry))}`,
    sign: canWear ? '可穿' : '不可穿',
  })
}
