import { Fest } from '../../../activities'
import type { FestivalShopRow, FestivalState } from '../../../activities/festivals/festival'
import { DATA } from '../../../data'
import { button, idle } from '../../parts/elements'
import { goodsIcon, goodsName } from '../../parts/goods'
import { row } from '../../parts/row'
import type { Visit } from './panel'

/** What tokens buy. Goods that there aren't are left out; the others keep their places in the list. */
export function wares({ p, fest, act }: Visit, state: FestivalState, token: string): HTMLElement[] {
  return fest.shop.flatMap((offer, index) => {
    const goods = DATA.item(offer.id)
    if (!goods) return []
    const { text, isOut } = limitOf(offer, state)
    return row({
      icon: goodsIcon(goods, 42),
      name: goodsName(goods, ` ×${offer.n ?? 1}`),
      text,
      end: `${offer.price} ${token}`,
      actions: [isOut ? idle('已兑完') : button('btn', '兑 换', () => act(() => Fest.exchange(p, fest.id, index)), '')],
      style: isOut ? 'sold' : '',
    })
  })
}

/** How much of it was taken, and whether that was the last. */
function limitOf(offer: FestivalShopRow, state: FestivalState): { text?: string; isOut: boolean } {
  const { daily, limit } = offer
  const [today, ever] = [Fest.todayCount(state, offer), Fest.boughtCount(state, offer)]
  if (daily) return { text: `每日 ${today}/${daily}`, isOut: today >= daily }
  if (limit) return { text: `限购 ${ever}/${limit}`, isOut: ever >= limit }
  return { isOut: false }
}
