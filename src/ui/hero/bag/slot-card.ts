/*
 * Shows one equipment slot in the pop-up: the worn piece with its enhancement, then the pieces
 * from the bag that fit there. The preview from the rules decides what the enhancement card says,
 * and the same comparison of entry and slot decides which row counts as worn. Enhancing or
 * swapping changes the player through the rules and then rebuilds the view with the slot handed
 * on, so the caller can return to it.
 */
import { DATA } from '../../../data'
import type { EquipmentTemplate } from '../../../data/equipment/template'
import type { EquipSlot } from '../../../data/words'
import { E } from '../../../rules'
import type { EnhancementPreview } from '../../../rules/equipment/enhancing'
import type { BagEntry, PlayerRecord } from '../../../rules/records'
import { materialChips } from '../../parts/cost'
import { button, chapter, h, heading } from '../../parts/elements'
import { goodsHead, goodsIcon, goodsName } from '../../parts/goods'
import { slotName, statGrid, statLabel } from '../../parts/labels'
import type { PopUp } from '../../parts/layers'
import { fill } from '../../parts/long-list'
import { affixLines, hindrance, pieceMarks, socketChips } from '../../parts/piece'
import { row } from '../../parts/row'
import { tell } from '../../parts/tell'
import { UI } from '../../ui'
import { isSame, putOn, rebuild, takeOff } from './acts'

/** What is worn there, what would make it stronger, and what the bag has in its place. */
export function showSlot(p: PlayerRecord, slot: EquipSlot, pop: PopUp): void {
  // An empty slot and an id that DATA.EQUIPS doesn't know both end without a template; then only
  // the heading for an empty slot stands above the choices.
  const piece = E.normInst(p.equip[slot])
  const template = piece && DATA.EQUIPS[piece.id]
  const about = template
    ? [
        goodsHead(template, [`${slotName(slot)} · Lv${template.lv}`], piece.q),
        statGrid(template.stats),
        affixLines(piece),
        socketChips(piece),
        enhancement(p, slot, template),
      ]
    : [heading(`${slotName(slot)}（空）`)]
  pop.show([...about, ...choices(p, slot, template?.name ?? '空')])
}

function enhancement(p: PlayerRecord, slot: EquipSlot, template: EquipmentTemplate): HTMLElement | null {
  const info = E.enhInfo(p, slot)
  // Without a preview the whole card is left out, and the button for taking the piece off goes
  // with it.
  if (!info) return null
  const isComplete = info.lv >= info.max
  const off = button('btn', '卸下', () => takeOff(p, slot), '')
  // Gold and material only decide whether the button stands out. It can be tapped without them,
  // and the refusal then names what is lacking.
  const style = p.money >= info.gold && info.have ? 'btn primary' : 'btn'
  // The arrow function is needed here: enhance is declared below, and handing it over directly
  // would read it too early and throw.
  const up = button(style, '强化 +1', () => enhance(), '', ['enhance', slot])
  const enhance = () => {
    const done = tell(E.enhanceEquip(p, slot), ({ lv }) => `${template.name} 强化至 +${lv}`, 'craft', {
      'no-money': '银两不足',
      'no-mat': info.inst ? '熔炼精粹不足（熔炼装备可获得）' : '缺少淬炼素材（灵芝/仙露/蚌壳/妖骨）',
      max: '已满级',
      empty: '该槽位未装备',
      other: '无法强化',
    })
    // After a refusal the card stays as it is, since nothing in it has changed.
    if (done) rebuild(slot)
  }
  return h('div', { class: 'enhancement card' }, [
    h('div', { class: 'enh-level name', text: `强化 +${info.lv}${isComplete ? '（已满级）' : ''}` }),
    ...(isComplete ? [] : [h('div', { class: 'note', text: price(info) }), materialChips(info.mats)]),
    h('div', { class: 'btn-row' }, [!isComplete && up, off]),
  ])
}

/**
 * With gold 200, jing 3 and inst set, the price reads 200 银两 + 熔炼精粹×3; without inst, jing is not
 * mentioned.
 */
function price({ gold, jing, inst }: EnhancementPreview): string {
  return `下一级：${gold} 银两 + ${inst ? `熔炼精粹×${jing}` : '任一淬炼素材'}`
}

/** Pieces that a phone shows at once. */
const IN_VIEW = 8

function choices(p: PlayerRecord, slot: EquipSlot, current: string): HTMLElement[] {
  // Filtering comes before numbering, so i counts fitting pieces and not places in the bag. The
  // first eight (0 to 7) are near, the ninth is the first far one. Ids without a template drop out
  // here.
  const fitting = p.bag
    .filter(({ id }) => DATA.EQUIPS[id]?.slot === slot)
    .map((entry, i) => () => choice(p, slot, entry, i >= IN_VIEW))
  const list = h('div')
  fill(list, fitting, UI._bagKnown)
  return [
    chapter(`更换 ${slotName(slot)}`),
    h('div', { class: 'note', text: `当前：${current}` }),
    fitting.length ? list : h('p', { text: `背包里没有可更换的「${slotName(slot)}」` }),
  ]
}

function choice(p: PlayerRecord, slot: EquipSlot, entry: BagEntry, isFar: boolean): HTMLElement {
  // The cast holds because choices lets through only entries whose template was found.
  const template = DATA.EQUIPS[entry.id] as EquipmentTemplate
  const piece = E.instView(entry)
  const marks = piece && pieceMarks(piece, true)
  const isWorn = isSame(p, slot, entry)
  const canWear = E.canEquip(p, entry)
  // A worn piece at +3 without marks gets the ending " +3（已装备）"; parts that don't apply add
  // nothing.
  const name = [entry.enh ? ` +${entry.enh}` : '', marks ? `（${marks}）` : '', isWorn ? '（已装备）' : ''].join('')
  const stats = Object.entries(template.stats).map(([key, value]) => `${statLabel(key)} +${value}`)
  const wear = () => {
    if (putOn(p, entry)) rebuild(slot)
  }
  // The button needs both a wearable piece and one that isn't worn yet. A piece he can't wear
  // shows the hindrance in place of the trend.
  return row({
    icon: goodsIcon(template, 36, isFar),
    name: goodsName(template, name),
    text: [
      h('div', { text: stats.join('\u3000') }),
      canWear
        ? !isWorn && trend(p, slot, entry)
        : h('div', { text: `🔒 ${hindrance(p, template, '门派不符，无法装备')}` }),
    ],
    end: isWorn ? '装备中' : undefined,
    actions: canWear && !isWorn ? [button('btn primary', '装备', wear, '')] : [],
    style: `${isFar ? 'listed' : ''} ${isWorn ? 'cur' : ''} ${canWear ? '' : 'locked'}`,
  })
}

/** Whether it would make the hero stronger. Nothing is said of equals. */
function trend(p: PlayerRecord, slot: EquipSlot, entry: BagEntry): HTMLElement | null {
  // Scores are fractions, so tiny differences from rounding count as equal. A gain of 2.5 shows
  // the rising mark, -2.5 the falling one, and 1e-12 shows nothing.
  const gain = E.equipScore(entry) - E.equipScore(p.equip[slot], p)
  if (Math.abs(gain) <= 1e-9) return null
  return gain > 0 ? h('div', { class: 'up', text: '▲ 变强' }) : h('div', { class: 'down', text: '▼ 变弱' })
}
