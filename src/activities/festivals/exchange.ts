import { DATA } from '../../data'
import type { ItemDefinition } from '../../data/items/item'
import { YT } from '../../namespace'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { active } from './calendar'
import { FEST_DATA } from './catalogue'
import type { FestivalShopRow, FestivalState } from './festival'
import { ensure } from './state'
import { tokenName } from './tokens'

/** How often the goods of a row were taken: in all, and today. */
export function boughtCount({ bought }: FestivalState, { id }: FestivalShopRow): number {
  return bought[id] ?? 0
}

export function todayCount({ todayBuy }: FestivalState, { id }: FestivalShopRow): number {
  return todayBuy[id] ?? 0
}

/** Gives goods for tokens, by their row in the festival's list. Says why, if not. */
export function exchange(p: PlayerRecord, id: string, index: number): boolean {
  const fest = FEST_DATA[id]
  const row = fest?.shop[index]
  const goods = row && DATA.item(row.id)
  if (!fest || !goods || !active(id)) return false
  const state = ensure(p, id)
  const obstacle = E.bagCount(p, fest.coin) < row.price ? `${tokenName(fest)}不足` : soldOut(state, row, goods)
  if (obstacle) {
    YT.sfx('error')
    YT.UI?.toast(obstacle)
    return false
  }
  const { price, n = 1, daily } = row
  E.bagRemove(p, fest.coin, price)
  E.bagAdd(p, row.id, n)
  state.bought[row.id] = boughtCount(state, row) + 1
  if (daily) state.todayBuy[row.id] = todayCount(state, row) + 1
  YT.sfx('buy')
  YT.UI?.toast(`兑换成功：${goods.name} ×${n}`)
  YT.UI?.updateHUD()
  return true
}

/** Says that there is no more of it, in all or today. */
function soldOut(state: FestivalState, row: FestivalShopRow, { name }: ItemDefinition): string {
  if (row.limit && boughtCount(state, row) >= row.limit) return `「${name}」已兑完`
  if (row.daily && todayCount(state, row) >= row.daily) return `今日「${name}」已兑完，明天再来`
  return ''
}
