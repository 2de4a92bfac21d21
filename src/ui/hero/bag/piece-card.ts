import { round } from '../../../core'
import { DATA } from '../../../data'
import type { EquipmentTemplate } from '../../../data/equipment/template'
import { E } from '../../../rules'
import type { BagEntry, PlayerRecord } from '../../../rules/records'
import { button, h } from '../../parts/elements'
import { goodsHead, kindLabel } from '../../parts/goods'
import { statGrid } from '../../parts/labels'
import type { PopUp } from '../../parts/layers'
import { affixLines, socketChips } from '../../parts/piece'
import { tell } from '../../parts/tell'
import { UI } from '../../ui'
import { hindrance, isSame, putOn, rebuild } from './acts'

/** A piece of equipment in the bag: whether it is any better than the worn one, and what can be made of it. */
export function showPiece(p: PlayerRecord, entry: BagEntry, template: EquipmentTemplate, pop: PopUp): void {
  const piece = E.instView(entry)
  const count = `×${entry.n}${entry.enh ? `（强化 +${entry.enh}）` : ''}`
  const about = [
    goodsHead(template, [kindLabel(template), count], piece?.q),
    statGrid(template.stats),
    h('div', { class: 'score', text: `评分 ${round(E.equipScoreInst(entry))}` }),
    piece && affixLines(piece),
    piece && socketChips(piece),
    comparison(p, entry, template),
    template.desc ? h('p', { text: template.desc }) : null,
    E.canEquip(p, entry) ? null : h('div', { class: 'down', text: `✗ ${hindrance(p, template, '本门派无法使用')}` }),
  ]
  pop.show(about, actions(p, entry, template))
}

/** How much better or worse it is than what the hero wears there. */
function comparison(p: PlayerRecord, entry: BagEntry, { slot }: EquipmentTemplate): HTMLElement | null {
  const worn = E.normInst(p.equip[slot])
  if (!worn || isSame(p, slot, entry)) return null
  const gain = E.equipScore(entry) - E.equipScore(p.equip[slot], p)
  const [style, words] =
    gain > 0 ? ['up', `✓ 更强 +${round(gain)}`] : gain < 0 ? ['down', `✗ 更弱 ${round(-gain)}`] : ['', '= 持平']
  return h('div', { class: 'verdict' }, [
    `对比「${DATA.EQUIPS[worn.id]?.name}」：`,
    h('span', { class: style, text: words }),
  ])
}

function actions(p: PlayerRecord, entry: BagEntry, template: EquipmentTemplate): HTMLElement[] {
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
