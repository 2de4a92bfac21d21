/*
 * Builds the pop-up for a bag entry that isn't equipment: facts about it above, and below them the
 * buttons that its kind and price allow. Using goes through useItem and closes the panel, while
 * selling goes through the rules and rebuilds the view. Neither follow-up happens when the deed is
 * refused.
 */
import type { ItemDefinition } from '../../../data/items/item'
import { E } from '../../../rules'
import type { BagEntry, PlayerRecord } from '../../../rules/records'
import { button, h } from '../../parts/elements'
import { goodsHead, kindLabel } from '../../parts/goods'
import type { PopUp } from '../../parts/layers'
import { tell } from '../../parts/tell'
import { UI } from '../../ui'
import { rebuild } from './acts'
import { placeName, useItem } from './use'

/** A thing in the bag that nobody wears, and what can be done with it. */
export function showItem(p: PlayerRecord, entry: BagEntry, item: ItemDefinition, pop: PopUp): void {
  const possible = actions(p, entry, item)
  const about = [
    goodsHead(item, [kindLabel(item), `×${entry.n}`]),
    item.desc ? h('p', { text: item.desc }) : null,
    entry.spot ? h('div', { class: 'note', text: `藏宝于：${placeName(entry.spot)}` }) : null,
  ]
  // An empty list of buttons gives way to a note, so the pop-up doesn't end without a word.
  pop.show(about, possible.length ? possible : [h('span', { class: 'note', text: '（任务信物，暂无操作）' })])
}

function actions(p: PlayerRecord, entry: BagEntry, item: ItemDefinition): HTMLElement[] {
  // A map comes through here too: once its hunt has started, the panel closes.
  const use = () => {
    if (useItem(p, item, entry)) UI.closePanel()
  }
  const sell = (n: number) => {
    const isSold = tell(E.sellGoods(p, entry, n), () => `出售 ${item.name} ×${n}`, 'coin', { other: '出售失败' })
    if (isSold) rebuild()
  }
  const { n } = entry
  const hasPrice = item.price > 0 && !item.noSell
  // With a sell value of 5 and n = 3 the buttons read 5 and 15; a single piece gets no second
  // button.
  return [
    ...(item.kind === 'use' ? [button('btn primary', '使用', use, '')] : []),
    ...(item.kind === 'tmap' ? [button('btn primary', '展开', use, '')] : []),
    ...(hasPrice ? [button('btn', `出售 ${item.sell}`, () => sell(1), '')] : []),
    ...(hasPrice && n > 1 ? [button('btn', `全部出售 ${item.sell * n}`, () => sell(n), '')] : []),
  ]
}
