import { E } from '../../rules'
import type { Offer } from '../../rules/buying'
import type { BagEntry } from '../../rules/records'
import type { Goods } from '../parts/goods'
import { tell } from '../parts/tell'
import { UI } from '../ui'
import type { Visit } from './visit'

/** Buys one piece. Whether it was bought. */
export function buyOne({ p, id, render }: Visit, offer: Offer, { name }: Goods): boolean {
  const refusals = { sold: '已售罄', other: '银两不足' }
  const isBought = tell(E.buy(p, id, offer), () => `购买了 ${name}`, 'buy', refusals)
  if (isBought) {
    UI.updateHUD()
    render()
  }
  return isBought
}

/** Sells one piece, wherever in the bag it lies by now. What has left the bag only leaves the list. */
export function sellOne({ p, render }: Visit, entry: BagEntry, { name, kind }: Goods): void {
  if (p.bag.includes(entry)) {
    const sold = kind === 'equip' ? E.sellEquip(p, entry.uid ?? '') : E.sellGoods(p, entry)
    tell(sold, () => `出售了 ${name}`, 'sell', { other: '出售失败' })
    UI.updateHUD()
  }
  render()
}
