/*
 * Turns the bag into the rows of the sale list. Each row is handed over as a function, so nothing
 * is built until the list calls it. The bag entry itself, not its id, goes to the row cache and to
 * sellOne, which looks for that same object in the bag.
 */
import { fmt } from '../../core'
import { E } from '../../rules'
import type { BagEntry } from '../../rules/records'
import { button, h } from '../parts/elements'
import { type Goods, goodsIcon, goodsName, goodsOf } from '../parts/goods'
import { listed } from '../parts/long-list'
import { row } from '../parts/row'
import { sellOne } from './deals'
import type { Visit } from './visit'

/** Everything in the bag that can be sold. What a quest still needs can't. */
export function saleList(visit: Visit): (() => HTMLElement)[] {
  const rows = visit.p.bag.flatMap((entry) => {
    const goods = goodsOf(entry.id)
    if (!goods || ('noSell' in goods && goods.noSell)) return []
    return () => listed(visit.shown, entry, () => saleRow(visit, entry, goods))
  })
  return rows.length ? rows : [() => h('div', { class: 'nothing', text: '没有可出售的物品' })]
}

function saleRow(visit: Visit, entry: BagEntry, goods: Goods): HTMLElement {
  const isPiece = goods.kind === 'equip'
  // Pieces are priced by their own entry, the rest by their kind; a stack shows goods.sell without
  // multiplying by entry.n.
  const price = isPiece ? E.sellPriceOf(entry) : goods.sell
  return row({
    icon: goodsIcon(goods, 42, true),
    name: goodsName(goods, isPiece ? pieceMarks(entry) : ` ×${entry.n}`, isPiece ? entry.q : undefined),
    text: goods.desc,
    end: h('b', { class: 'price', text: fmt(price) }),
    actions: [button('btn', '出售', () => sellOne(visit, entry, goods), 'click', ['sell', entry])],
    style: 'ware',
  })
}

function pieceMarks({ enh, aff }: BagEntry): string {
  // An enh of 3 with two aff gives " +3（词条2）"; zero or an empty list adds nothing.
  return `${enh ? ` +${enh}` : ''}${aff?.length ? `（词条${aff.length}）` : ''}`
}
