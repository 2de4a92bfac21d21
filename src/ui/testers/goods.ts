/*
 * Lists all items and equipment on named shelves, where a tap puts the goods into the bag. The
 * buttons share one number field and read it when tapped, so changing the amount needs no new
 * page.
 */
import { clamp } from '../../core'
import { DATA } from '../../data'
import { YT } from '../../namespace'
import { E } from '../../rules'
import { button, chapter, h } from '../parts/elements'
import { type Goods, goodsIcon, kindLabel } from '../parts/goods'
import { UI } from '../ui'

/**
 * Sets the order on the page and also decides what appears: goods whose shelfOf isn't named here
 * get no button.
 */
const SHELVES = ['消耗品', '捕捉道具', '藏宝图', '素材', '地脉精华', '宝石', '任务信物', '装备']

/** Hands out whatever there is, as much of it as the field says. */
export function goodsPage(): Node[] {
  const count = h('input', { class: 'field', type: 'number', inputmode: 'numeric', min: 1, max: 99, value: 1 })
  const all = [...Object.values(DATA.ITEMS), ...Object.values(DATA.EQUIPS)].filter((goods) => goods !== undefined)
  const shelves = SHELVES.flatMap((name) => {
    const goods = all.filter((one) => shelfOf(one) === name)
    // An empty shelf gets no heading either.
    if (goods.length === 0) return []
    return [h('div', { class: 'chapter', text: `—— ${name} ——` }), ...goods.map((one) => goodsButton(one, count))]
  })
  return [
    chapter('🎒 获得道具（点击即发放）'),
    h('label', { class: 'gm-count' }, ['发放数量', count]),
    h('div', { class: 'gm-shelves' }, shelves),
  ]
}

function shelfOf(goods: Goods): string {
  if (goods.kind === 'equip') return '装备'
  const kind = kindLabel(goods)
  // This one kind is shelved under another name; the others must match SHELVES by their own label.
  return kind === '材料' ? '素材' : kind
}

/**
 * The amount is cut to a whole number from 1 to 99: 2.7 gives 2, 250 gives 99, and an empty field
 * gives 1, since NaN falls through to it.
 */
function goodsButton(goods: Goods, count: HTMLInputElement): HTMLElement {
  const isPiece = goods.kind === 'equip'
  const label = isPiece ? `${goods.name}（${goods.lv}级${goods.artifact ? '·神器' : ''}）` : goods.name
  const content = [goodsIcon(goods, 20, true), h('span', { class: 'spoken', text: label })]
  // What the field can't read counts as one.
  return button('gm-goods card', content, () =>
    give(goods.id, label, clamp(Math.trunc(count.valueAsNumber) || 1, 1, 99)),
  )
}

function give(id: string, label: string, n: number): void {
  // Looked up at the tap, as the page can be built without a hero.
  const { player } = YT.Game
  if (!player) {
    UI.toast('无角色')
    return
  }
  E.bagAdd(player, id, n)
  UI.updateHUD()
  UI.toast(`获得 ${label} ×${n}`)
}
