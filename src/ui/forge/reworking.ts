/*
 * Builds the page that changes a chosen piece: one more socket, new random lines, or a lock on a
 * line. `withPiece` supplies the picker and calls back only when a piece is chosen and still
 * found. Each button hands the piece's uid to a rule and the outcome to `done`, which tells the
 * result and renders, so that sockets, lines and prices are read anew.
 */
import { fmt } from '../../core'
import { DATA } from '../../data'
import { E } from '../../rules'
import type { EquipInstance } from '../../rules/records'
import { type Cost, costLine, materialCost, payStyle, silverCost } from '../parts/cost'
import { button, h } from '../parts/elements'
import { statLabel } from '../parts/labels'
import { row } from '../parts/row'
import { UI } from '../ui'
import { type Bench, done } from './bench'
import { withPiece } from './choosing'

/** More sockets, and other random lines. */
export function opsTab(bench: Bench): HTMLElement[] {
  return withPiece(bench, (piece) => [
    h('div', {
      class: 'note',
      text: `${DATA.qName(piece.q)} · 孔位上限 ${E.socketCap(piece)}\u3000·\u3000改造会重掷随机属性或增加孔位，消耗稀有素材`,
    }),
    ...operations(bench, piece),
    ...lineLocks(bench, piece),
  ])
}

function operations(bench: Bench, piece: EquipInstance): HTMLElement[] {
  const { p } = bench
  // These values are as they were when the page was built. The messages about missing lines rely
  // on `aff`, which holds because `done` renders after each piece of work.
  const { uid, aff, sock } = piece
  const { GEM_CRAFT: cost } = DATA
  const expand = () =>
    done(bench, E.expandSocket(p, uid), (now) => `扩孔成功：孔位 ${now.sock}/${now.cap}`, {
      // A function, since the limit to be told comes with the refusal itself.
      cap: ({ cap }) => `已达该品阶孔位上限（${cap}）`,
      'no-tianshu': '天枢石不足',
      'no-money': '银两不足',
      other: '扩孔失败',
    })
  // The rules don't say whether there is no such line, or none that isn't locked.
  const reroll = () =>
    done(bench, E.rerollAff(p, uid), () => '词条已重掷（锁定的词条保持不变）', {
      'no-aff': aff.length ? '词条都已锁定，没有可重掷的' : '这件装备没有随机词条',
      'no-yaodan': '妖丹不足',
      'no-money': '银两不足',
      other: '重掷失败',
    })
  // As above, one refusal covers two cases: a piece with an attack line must have it locked, while
  // one without has nothing to reroll.
  const rerollAttack = () =>
    done(bench, E.rerollAtk(p, uid), () => '攻击词条已重掷', {
      'no-atk': aff.some(({ k }) => k === 'atk') ? '攻击词条都已锁定，没有可重掷的' : '这件装备没有攻击词条',
      'no-niujiao': '牛角不足',
      'no-money': '银两不足',
      other: '重掷失败',
    })
  const price = (material: string, n: number, silver: number) => [materialCost(p, material, n), silverCost(p, silver)]
  // Only the price of a socket grows: a piece with 2 sockets pays 3 times `expandSilver`, one with
  // none pays it once. The rerolls cost the same for any piece.
  return [
    opRow('扩孔', price('tianshu', cost.expandTianshu, cost.expandSilver * (sock + 1)), '扩 孔', expand),
    opRow('重掷词条', price('yaodan', cost.rerollYaodan, cost.rerollSilver), '重 掷', reroll),
    opRow('攻击词条重掷', price('niujiao', cost.rerollAtkNiujiao, cost.rerollAtkSilver), '重 掷', rerollAttack),
  ]
}

/**
 * The costs shown and the style of the button come from the same list.
 */
function opRow(name: string, costs: Cost[], label: string, act: () => void): HTMLElement {
  return row({ name, text: costLine(costs), actions: [button(payStyle(costs), label, act)] })
}

/** A line that is locked stays as it is, for good. */
function lineLocks(bench: Bench, { uid, aff, lock }: EquipInstance): HTMLElement[] {
  if (!aff.length) return [h('div', { class: 'note', text: '这件装备没有可锁定的随机词条' })]
  const { lockPantao, lockSilver } = DATA.GEM_CRAFT
  // A line is known by its place: `lock` runs parallel to `aff`, and the same index goes to
  // `lockLine`. Sorting or filtering the chips without keeping that index would lock the wrong
  // line.
  const chips = aff.map(({ k, v }, at) => {
    const text = `${statLabel(k)} +${v}`
    // A locked line stays a button, but pressing it only says so and changes nothing.
    if (lock[at]) return button('btn line on', `${text} 🔒`, () => UI.toast('该词条已锁定'), '')
    const protect = () =>
      done(bench, E.lockLine(bench.p, uid, at), () => '词条已锁定', {
        'no-pantao': '蟠桃不足',
        'no-money': '银两不足',
        locked: '已锁定',
        other: '锁定失败',
      })
    // This one isn't dimmed when peaches or silver are short; the refusal tells it.
    return button('btn line', text, protect)
  })
  return [
    h('div', {
      class: 'note',
      text: `词条锁定（蟠桃×${lockPantao}+${fmt(lockSilver)}两/条，锁定后重掷不影响该条）`,
    }),
    h('div', { class: 'chips' }, chips),
  ]
}
