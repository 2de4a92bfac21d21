import { round } from '../../../core'
import { DATA } from '../../../data'
import type { EquipmentTemplate } from '../../../data/equipment/template'
import type { ItemDefinition } from '../../../data/items/item'
import { E } from '../../../rules'
import type { BagEntry, EquipInstance, PlayerRecord } from '../../../rules/records'
import { button, h } from '../../parts/elements'
import { goodsHead, goodsOf, kindLabel } from '../../parts/goods'
import { statGrid } from '../../parts/labels'
import type { PopUp } from '../../parts/layers'
import { affixLines, socketChips } from '../../parts/piece'
import { tell } from '../../parts/tell'
import { UI } from '../../ui'
import { hindrance, putOn, rebuild } from './acts'
import { isSame } from './slot-card'
import { placeName, useItem } from './use'

/** What lies in the bag, and what can be done with it. */
export function showItem(p: PlayerRecord, entry: BagEntry, pop: PopUp): void {
  const goods = goodsOf(entry.id)
  if (!goods) return
  const piece = goods.kind === 'equip' ? E.instView(entry) : null
  const count = `×${entry.n}${piece?.enh ? `（强化 +${piece.enh}）` : ''}`
  const actions = goods.kind === 'equip' ? pieceActions(p, entry, goods) : itemActions(p, entry, goods)
  pop.show(
    [
      goodsHead(goods, [kindLabel(goods), count], piece?.q),
      ...(piece && goods.kind === 'equip' ? pieceLines(p, entry, piece, goods) : []),
      goods.desc ? h('p', { class: 'goods-desc', text: goods.desc }) : null,
      entry.spot ? h('div', { class: 'note', text: `藏宝于：${placeName(entry.spot)}` }) : null,
    ],
    actions.length ? actions : [h('span', { class: 'note', text: '（任务信物，暂无操作）' })],
  )
}

function pieceLines(
  p: PlayerRecord,
  entry: BagEntry,
  piece: EquipInstance,
  template: EquipmentTemplate,
): (HTMLElement | null)[] {
  const canWear = E.canEquip(p, entry)
  return [
    statGrid(template.stats),
    affixLines(piece),
    socketChips(piece),
    h('div', { class: 'verdict' }, [
      h('b', { text: `评分 ${round(E.equipScoreInst(piece))}` }),
      comparison(p, entry, template),
    ]),
    canWear ? null : h('div', { class: 'down', text: `✗ ${hindrance(p, template, '本门派无法使用')}` }),
  ]
}

/** How much better or worse it is than what the hero wears there. */
function comparison(p: PlayerRecord, entry: BagEntry, { slot }: EquipmentTemplate): HTMLElement | null {
  const worn = E.normInst(p.equip[slot])
  if (!worn || isSame(p, slot, entry)) return null
  const gain = E.equipScore(entry) - E.equipScore(p.equip[slot], p)
  const [style, words] =
    gain > 0 ? ['up', `✓ 更强 +${round(gain)}`] : gain < 0 ? ['down', `✗ 更弱 ${round(-gain)}`] : ['', '= 持平']
  return h('div', {}, [`对比「${DATA.EQUIPS[worn.id]?.name}」：`, h('span', { class: style, text: words })])
}

function pieceActions(p: PlayerRecord, entry: BagEntry, template: EquipmentTemplate): HTMLElement[] {
  const uid = entry.uid ?? ''
  const wear = () => {
    if (putOn(p, entry)) rebuild()
  }
  const sell = () => {
    const isSold = tell(E.sellEquip(p, uid), ({ money }) => `出售 ${template.name}（+${money} 银两）`, 'coin', {
      equipped: '已穿戴的装备不能出售',
      other: '出售失败',
    })
    if (isSold) rebuild()
  }
  return [
    button(`btn primary ${E.canEquip(p, entry) ? '' : 'disabled'}`, '装备', wear, ''),
    button('btn', `出售 ${E.sellPriceOf(entry)}`, sell, ''),
    button('btn danger', `熔炼 +${E.salvageQtyOf(entry)}精粹`, () => askToSmelt(p, entry, template)),
  ]
}

function askToSmelt(p: PlayerRecord, entry: BagEntry, { name }: EquipmentTemplate): void {
  const gems = entry.gems?.length ?? 0
  const loss = gems ? `，其中 ${gems} 颗已镶宝石将一并销毁（先拆卸可保留）` : ''
  UI.confirm(`熔炼「${name}」获得 熔炼精粹×${E.salvageQtyOf(entry)}${loss}。确定吗？`, () => {
    const told = ({ jing, lostGems }: { jing: number; lostGems: number }) =>
      `熔炼成功：熔炼精粹 ×${jing}${lostGems ? `（${lostGems} 颗宝石已销毁）` : ''}`
    const isSmelted = tell(E.salvageEquip(p, entry.uid ?? ''), told, 'craft', {
      equipped: '已穿戴的装备不能熔炼',
      other: '熔炼失败',
    })
    if (isSmelted) rebuild()
  })
}

function itemActions(p: PlayerRecord, entry: BagEntry, item: ItemDefinition): HTMLElement[] {
  const use = () => {
    if (useItem(p, item, entry)) UI.closePanel()
  }
  const sell = (n: number) => {
    const isSold = tell(E.sellGoods(p, entry, n), () => `出售 ${item.name} ×${n}`, 'coin', { other: '出售失败' })
    if (isSold) rebuild()
  }
  const { n } = entry
  const hasPrice = item.price > 0 && !item.noSell
  return [
    ...(item.kind === 'use' ? [button('btn primary', '使用', use, '')] : []),
    ...(item.kind === 'tmap' ? [button('btn primary', '展开', use, '')] : []),
    ...(hasPrice ? [button('btn', `出售 ${item.sell}`, () => sell(1), '')] : []),
    ...(hasPrice && n > 1 ? [button('btn', `全部出售 ${item.sell * n}`, () => sell(n), '')] : []),
  ]
}
