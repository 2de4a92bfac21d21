import { DATA } from '../../data'
import { E } from '../../rules'
import type { BagEntry, PlayerRecord } from '../../rules/records'
import { UI } from '../ui'
import { tell } from './tell'

const nameOf = ({ id }: BagEntry): string => DATA.EQUIPS[id]?.name ?? ''

/** Sells a piece of equipment that the player was shown. Whether it is gone. */
export function sellPiece(p: PlayerRecord, entry: BagEntry): boolean {
  return tell(E.sellEquip(p, entry.uid ?? ''), ({ money }) => `出售 ${nameOf(entry)}（+${money} 银两）`, 'coin', {
    equipped: '已穿戴的装备不能出售',
    other: '出售失败',
  })
}

/** Asks before a piece goes into the furnace, with what is lost with it. `then` learns whether it is gone. */
export function askToSmelt(p: PlayerRecord, entry: BagEntry, then: (isGone: boolean) => void): void {
  const gems = entry.gems?.length ?? 0
  const loss = gems ? `，其中 ${gems} 颗已镶宝石将一并销毁（先拆卸可保留）` : ''
  UI.confirm(`熔炼「${nameOf(entry)}」获得 熔炼精粹×${E.salvageQtyOf(entry)}${loss}。确定吗？`, () => {
    const told = ({ jing, lostGems }: { jing: number; lostGems: number }) =>
      `熔炼成功：熔炼精粹 ×${jing}${lostGems ? `（${lostGems} 颗宝石已销毁）` : ''}`
    const refusals = { equipped: '已穿戴的装备不能熔炼', other: '熔炼失败' }
    then(tell(E.salvageEquip(p, entry.uid ?? ''), told, 'craft', refusals))
  })
}
