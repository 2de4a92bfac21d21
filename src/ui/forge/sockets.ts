/*
 * Builds the page for the gems of a chosen piece: those set in it, with buttons to take them out
 * or raise them, then the loose ones from the bag. A set gem is addressed by the piece's uid and
 * its position, a loose one by its item id. Every action goes through `done`, which renders again;
 * that matters here, since taking a gem out may shift the positions of the others.
 */
import { fmt } from '../../core'
import { DATA } from '../../data'
import { E } from '../../rules'
import type { BagEntry, EquipInstance } from '../../rules/records'
import { materialCost, payStyle, silverCost } from '../parts/cost'
import { button, chapter, h } from '../parts/elements'
import { goodsIcon } from '../parts/goods'
import { row } from '../parts/row'
import { type Bench, done } from './bench'
import { withPiece } from './choosing'
import { gemBonus } from './gem-words'

/** The gems in a piece, and those that could go there. */
export function socketTab(bench: Bench): HTMLElement[] {
  return withPiece(bench, (piece) => [
    h('div', {
      class: 'note',
      text: `孔位 ${piece.gems.length}/${piece.sock}\u3000·\u3000同类型宝石可重复镶嵌，属性叠加`,
    }),
    ...piece.gems.map(({ id }, at) => setGem(bench, piece, id, at)),
    ...looseGems(bench, piece),
  ])
}

/**
 * The position tells apart equal gems, as the same one may be set twice; the id serves only to
 * look up its name, its bonus and its next level.
 */
function setGem(bench: Bench, { uid }: EquipInstance, id: string, at: number): HTMLElement {
  const gem = DATA.ITEMS[id]
  return row({
    icon: gem && goodsIcon(gem, 34),
    name: gem?.name ?? id,
    text: gem?.gem && gemBonus(gem.gem, gem.lv ?? 1),
    actions: [removal(bench, uid, at), raising(bench, uid, id, at)],
    style: 'set-gem',
  })
}

/** Feathers go first; without one, smelting essence does. */
function removal(bench: Bench, uid: string, at: number): HTMLElement {
  const { p } = bench
  const { unsocketFengyu, unsocketJingcui } = DATA.GEM_CRAFT
  // Decided when the button is built and used for the price, the style and the payment alike, so
  // the player pays with what the label names. If a removal costs 2 feathers and he holds 1, the
  // label names smelting essence and the last argument of `unsocketGem` is true.
  const hasFeather = E.bagCount(p, 'fengyu') >= unsocketFengyu
  const canPay = hasFeather || E.bagCount(p, 'rongjing') >= unsocketJingcui
  const remove = () =>
    done(
      bench,
      E.unsocketGem(p, uid, at, !hasFeather),
      ({ gemId }) => `拆下 ${DATA.ITEMS[gemId]?.name}（已放回背包）`,
      {
        'no-fengyu': `凤羽不足（也可用精粹×${unsocketJingcui}替代）`,
        'no-jing': '熔炼精粹不足',
        'bad-gem-idx': '宝石不存在',
        other: '拆卸失败',
      },
    )
  // With too little of either, the price in smelting essence is shown and the button is dimmed,
  // but it can still be pressed to hear the refusal.
  const price = hasFeather ? `凤羽×${unsocketFengyu}` : `精粹×${unsocketJingcui}`
  return button(canPay ? 'btn' : 'btn disabled', `拆卸 ${price}`, remove)
}

function raising(bench: Bench, uid: string, id: string, at: number): HTMLElement {
  // No next step means that the gem is at its highest level, so a plain word takes the place of
  // the button.
  const step = E.upgradeGemInfo(id)
  if (!step) return h('span', { class: 'gem-top', text: '已满级' })
  const { p } = bench
  const { longlin, jing, silver } = step
  const raise = () =>
    done(bench, E.upgradeGem(p, uid, at), ({ gemId }) => `宝石升为 ${DATA.ITEMS[gemId]?.name}`, {
      max: `已达 ${DATA.GEM_LV_MAX} 级`,
      'no-longlin': '龙鳞不足',
      'no-jing': '熔炼精粹不足',
      'no-money': '银两不足',
      other: '升级失败',
    })
  // These only set the style of the button; the amounts are written out in its label, so a new
  // kind of cost has to be added in both places.
  const costs = [materialCost(p, 'longlin', longlin), materialCost(p, 'rongjing', jing), silverCost(p, silver)]
  return button(`${payStyle(costs)} raise`, `升级（龙鳞×${longlin}+精粹×${jing}+${fmt(silver)}两）`, raise)
}

function looseGems(bench: Bench, piece: EquipInstance): HTMLElement[] {
  // Free sockets are checked before the bag. A full piece therefore shows the hint about expanding
  // even when there are gems to set.
  if (!E.socketFree(piece)) return [h('div', { class: 'note lack', text: '没有空孔位——可用「改造」扩孔' })]
  const gems = bench.p.bag.filter(({ id }) => DATA.ITEMS[id]?.kind === 'gem')
  if (!gems.length) return [h('div', { class: 'note', text: '背包里没有宝石——先在「宝石」页炼制' })]
  return [
    chapter('镶嵌背包中的宝石'),
    h(
      'div',
      { class: 'pairs' },
      gems.map((entry) => looseGem(bench, piece, entry)),
    ),
  ]
}

/**
 * One card stands for a whole stack, with its number; pressing it asks the rules to set one gem of
 * that id.
 */
function looseGem(bench: Bench, { uid }: EquipInstance, { id, n }: BagEntry): HTMLElement {
  const gem = DATA.ITEMS[id]
  const set = () =>
    done(bench, E.socketGem(bench.p, uid, id), ({ gems, sock }) => `镶嵌成功（${gems}/${sock}）`, {
      'no-socket': '没有空孔位',
      'no-gem': '宝石不足',
      'bad-gem': '无效宝石',
      other: '镶嵌失败',
    })
  const content = [
    gem && goodsIcon(gem, 30),
    h('div', {}, [
      h('b', { text: `${gem?.name} ×${n}` }),
      h('div', { class: 'gem-bonus', text: gem?.gem && gemBonus(gem.gem, gem.lv ?? 1) }),
    ]),
  ]
  return button('choice card', content, set, 'click', ['set', id, 'gone'])
}
