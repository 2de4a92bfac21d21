/*
 * Lists the equipment in the bag with what each piece would bring when sold or smelted. Both ways
 * out ask first and work on the bag entry itself, not on its place in the list, and both are given
 * the bench's `render` so that the list is rebuilt afterwards.
 */
import { round } from '../../core'
import { DATA } from '../../data'
import type { EquipmentTemplate } from '../../data/equipment/template'
import { E } from '../../rules'
import type { BagEntry } from '../../rules/records'
import { button, h } from '../parts/elements'
import { goodsIcon, goodsName } from '../parts/goods'
import { fill, listed } from '../parts/long-list'
import { askToSmelt, sellPiece } from '../parts/parting'
import { row } from '../parts/row'
import { UI } from '../ui'
import type { Bench } from './bench'

/** The pieces in the bag, to be sold or melted down. */
export function salvageTab(bench: Bench): HTMLElement[] {
  // Entries without an equipment template, such as materials, drop out. The others become
  // functions that register their row under the entry in `bench.shown`.
  const rows = bench.p.bag.flatMap((entry) => {
    const template = DATA.EQUIPS[entry.id]
    return template ? () => listed(bench.shown, entry, () => pieceRow(bench, entry, template)) : []
  })
  const list = h('div', { class: 'scroll' })
  // The empty message goes through `fill` as well, so the page has a list in either case.
  fill(list, rows.length ? rows : [() => h('div', { class: 'nothing', text: '背包里没有装备' })], bench.known)
  return [list, h('div', { class: 'note', text: '出售获得银两；熔炼获得熔炼精粹（宝石制造与强化的通用材料）' })]
}

function pieceRow({ p, render }: Bench, entry: BagEntry, template: EquipmentTemplate): HTMLElement {
  // Worked out once for the row, so that the line and the question name the same price.
  const price = E.sellPriceOf(entry)
  const sell = () => {
    // The sale must come before `render`, or the sold piece would still be listed.
    sellPiece(p, entry)
    render()
  }
  const askToSell = () => UI.confirm(`出售「${template.name}」获得 ${price} 银两。确定吗？`, sell)
  return row({
    icon: goodsIcon(template, 40, true),
    style: 'spoil',
    name: goodsName(template, entry.enh ? ` +${entry.enh}` : '', entry.q),
    text: [
      `评分 ${round(E.equipScoreInst(entry))}`,
      h('span', { class: 'dot', text: ' · ' }),
      `出售 ${price} 两 / 熔炼 +${E.salvageQtyOf(entry)} 精粹`,
    ],
    actions: [button('btn', '出售', askToSell), button('btn danger', '熔炼', () => askToSmelt(p, entry, render))],
  })
}
