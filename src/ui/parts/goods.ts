import { DATA } from '../../data'
import type { EquipmentTemplate } from '../../data/equipment/template'
import type { ItemDefinition } from '../../data/items/item'
import { button, h } from './elements'
import { sharpIcon } from './icon'
import { slotName } from './labels'
import './goods.css'

/** What the catalogue says of a thing that lies in a bag or in a shop. */
export type Goods = ItemDefinition | EquipmentTemplate

export function goodsOf(id: string): Goods | undefined {
  return DATA.ITEMS[id] ?? DATA.EQUIPS[id]
}

/**
 * Its picture. The wide margin that all of them have hangs over, so that what it shows fills the size. In a long list it
 * waits until it comes into view: a bag holds hundreds of things, and a phone shows fifteen.
 */
export function goodsIcon({ icon, id, color }: Goods, size: number, isLong = false): HTMLCanvasElement {
  const made = sharpIcon(icon, id, color, 1.4 * size, isLong)
  made.style.margin = `${-0.2 * size}px`
  return made
}

const KINDS = { use: '消耗品', capture: '捕捉道具', tmap: '藏宝图', gem: '宝石' }

/** What sort of thing it is. */
export function kindLabel(goods: Goods): string {
  if (goods.kind === 'equip') return slotName(goods.slot)
  if (goods.kind !== 'mat') return KINDS[goods.kind]
  if (goods.essence) return '地脉精华'
  return goods.quest ? '任务信物' : '材料'
}

/** Its name, in the colour of its quality: a piece of equipment may be better made than others of its template. */
export function goodsName(goods: Goods, more = '', q: number = goods.q): HTMLElement {
  const made = h('div', { class: 'goods-name', text: goods.name + more })
  made.style.color = DATA.qColor(q)
  return made
}

/** What a card about it begins with. */
export function goodsHead(goods: Goods, remarks: string[], q: number = goods.q): HTMLElement {
  const badge = h('span', { class: 'quality', text: DATA.qName(q) })
  const head = h('div', { class: 'goods-head' }, [
    h('div', { class: 'goods-icon' }, goodsIcon(goods, 54)),
    h('div', { class: 'goods-main' }, [
      goodsName(goods, '', q),
      h('div', { class: 'goods-remarks' }, [badge, ...remarks.map((text) => h('span', { text }))]),
    ]),
  ])
  head.style.setProperty('--quality', DATA.qColor(q))
  return head
}

interface CellLooks {
  style?: string
  /** How many there are. */
  n?: number
  enh?: number
  /** A line below the name. */
  note?: string
  /** A word in the corner. */
  sign?: string
  /** It stands further down in a long list. */
  far?: boolean
}

/** A square of a grid: a picture, a name, and how many there are. */
export function goodsCell(goods: Goods, act: () => void, looks: CellLooks = {}): HTMLButtonElement {
  const { style = '', n = 1, enh, note, sign, far } = looks
  const content = [
    goodsIcon(goods, 40, far),
    goodsName(goods),
    enh ? h('b', { class: 'cell-enh', text: `+${enh}` }) : null,
    note ? h('span', { class: 'cell-note', text: note }) : null,
    sign ? h('span', { class: 'cell-sign', text: sign }) : null,
    n > 1 ? h('b', { class: 'cell-sign', text: `×${n}` }) : null,
  ]
  return button(`cell ${style} ${far ? 'far' : ''}`, content, act)
}
