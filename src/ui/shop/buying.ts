/*
 * Turns the offers of a shop visit into rows for its shelf. Each row works out price, means and
 * fitness from the visit's player when it is built, so it has to be built again to show a change.
 * The button goes straight to buyOne, while a tap on the row opens the offer's card.
 */
import { fmt } from '../../core'
import { DATA } from '../../data'
import { YT } from '../../namespace'
import type { Offer } from '../../rules/buying'
import type { PlayerRecord } from '../../rules/records'
import { button, h } from '../parts/elements'
import { type Goods, goodsIcon, goodsName, goodsOf } from '../parts/goods'
import { statLabel } from '../parts/labels'
import { row } from '../parts/row'
import { buyOne } from './deals'
import { showOffer } from './offer-card'
import type { Visit } from './visit'

/** Everything that the shop has, in its order. */
export function shelf(visit: Visit): (() => HTMLElement)[] {
  // An offer whose id yields no goods becomes an empty array, which flatMap drops. The others
  // become functions, so no row is built until the caller asks for it.
  return visit.offers.flatMap((offer) => {
    const goods = goodsOf(offer.id)
    return goods ? () => offerRow(visit, offer, goods) : []
  })
}

function offerRow(visit: Visit, offer: Offer, goods: Goods): HTMLElement {
  const { p, isNight } = visit
  const isForOthers = isUseless(p, goods)
  // The offer's own price comes first, even one of 0; only null or undefined falls back to that of
  // the goods.
  const price = offer.price ?? goods.price
  // Having exactly the price is enough. Too little money only changes the looks here: the button
  // still calls buyOne.
  const canPay = p.money >= price
  const buy = () => buyOne(visit, offer, goods)
  return row({
    icon: goodsIcon(goods, 42),
    name: goodsName(goods, goods.kind === 'equip' ? `（${goods.lv}级${isForOthers ? '·不可用' : ''}）` : ''),
    text: about(goods),
    end: [
      h('b', { class: canPay || offer.sold ? 'price' : 'price lack', text: fmt(price) }),
      isNight && h('span', { class: 'note', text: '（黑市价）' }),
    ],
    actions: [
      offer.sold
        ? h('span', { class: 'btn disabled', text: '售罄' })
        : button(canPay && !isForOthers ? 'btn primary' : 'btn', '购买', buy, 'click', ['buy', offer]),
    ],
    style: `ware ${isForOthers ? 'useless' : ''} ${offer.sold ? 'sold' : ''}`,
    act: () => {
      YT.sfx('click')
      showOffer(visit, offer, goods)
    },
  })
}

/** A weapon that the hero's sect never wields. He may still buy it. */
function isUseless({ sect }: PlayerRecord, goods: Goods): boolean {
  // Only weapons are compared with the sect; other equipment is never marked, whatever its level.
  return goods.kind === 'equip' && goods.slot === 'weapon' && goods.wtype !== DATA.sect(sect).weapon
}

function about(goods: Goods): string {
  if (goods.kind !== 'equip') return goods.desc
  return Object.entries(goods.stats)
    .map(([key, value]) => `${statLabel(key)}+${value}`)
    .join(' ')
}
