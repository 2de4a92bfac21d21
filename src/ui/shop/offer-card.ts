/*
 * Builds the pop-up card for one offer: what it is, how a piece of equipment compares with what
 * the hero has, the price and a button. The button goes through buyOne, which also redraws the
 * shop, and the card closes only when that returns true, so a refusal leaves it open.
 */
import { fmt } from '../../core'
import type { Offer } from '../../rules/buying'
import { button, h } from '../parts/elements'
import { type Goods, goodsHead, kindLabel } from '../parts/goods'
import { statGrid } from '../parts/labels'
import { comparison, obstacle } from '../parts/piece'
import { buyOne } from './deals'
import type { Visit } from './visit'

/** What a merchant tells of his goods, and whether they are any better than what the hero wears. */
export function showOffer(visit: Visit, offer: Offer, goods: Goods): void {
  const { p, pop, isNight } = visit
  const price = offer.price ?? goods.price
  // With goods.price 100 and an offer at 150 by night, 100 is struck out before 150.
  const isDearer = isNight && goods.price > 0 && goods.price !== price
  const buy = () => {
    if (buyOne(visit, offer, goods)) pop.hide()
  }
  pop.show(
    [
      goodsHead(goods, [kindLabel(goods)]),
      ...(goods.kind === 'equip' ? [statGrid(goods.stats), comparison(p, goods.id, goods), obstacle(p, goods)] : []),
      goods.desc ? h('p', { text: goods.desc }) : null,
      h('div', { class: 'price-tag' }, [
        isDearer && h('s', { class: 'note', text: `原价 ${fmt(goods.price)}` }),
        `${isDearer ? '\u3000' : ''}售价 ${fmt(price)}${isNight ? '（黑市价）' : ''}`,
      ]),
    ],
    [offer.sold ? h('span', { class: 'btn disabled', text: '已售罄' }) : button('btn primary', '购 买', buy)],
  )
}
