import { round } from '../../core'
import { DATA } from '../../data'
import { E } from '../../rules'
import type { EquipInstance, PlayerRecord } from '../../rules/records'
import { button, h } from '../parts/elements'
import { goodsIcon, goodsName, goodsOf } from '../parts/goods'
import { fill, listed } from '../parts/long-list'
import type { Bench } from './bench'

interface Choice {
  piece: EquipInstance
  isWorn: boolean
}

/** Shows all pieces to choose from, and below them what `work` makes of the chosen one. */
export function withPiece(bench: Bench, work: (piece: EquipInstance) => HTMLElement[]): HTMLElement[] {
  const piece = selEntry(bench)
  return [
    h('div', { class: `note ${piece ? 'chosen' : ''}`, text: '选择装备' }),
    equipPicker(bench),
    piece
      ? h('div', { class: 'scroll work' }, [eqCard(piece), ...work(piece)])
      : h('div', { class: 'nothing', text: '先选择一件装备' }),
  ]
}

/** The chosen piece, unless it is gone. */
function selEntry({ p, selUid }: Bench): EquipInstance | null {
  return E.normInst(E.findEquip(p, selUid ?? '')?.entry)
}

/** What the hero wears, then what he carries. A slot of an old game that holds only a name is left out. */
function allEquip(p: PlayerRecord): Choice[] {
  const worn = DATA.SLOTS.map(({ id }) => ({ piece: E.eqInst(p, id), isWorn: true }))
  const carried = p.bag.map((entry) => ({ piece: DATA.EQUIPS[entry.id] ? E.instView(entry) : null, isWorn: false }))
  return [...worn, ...carried].filter((one): one is Choice => one.piece !== null)
}

function equipPicker(bench: Bench): HTMLElement {
  const choices = allEquip(bench.p)
  const buttons = choices.map((choice) => () => {
    const made = listed(bench.shown, choice.piece, () => pieceButton(bench, choice))
    made.classList.toggle('on', choice.piece.uid === bench.selUid)
    return made
  })
  if (!buttons.length) return h('div', { class: 'nothing', text: '没有装备' })
  const list = h('div', { class: 'scroll pairs choices' })
  // The chosen one is scrolled to.
  const chosen = choices.findIndex(({ piece }) => piece.uid === bench.selUid)
  fill(list, buttons, Math.max(bench.known, chosen + 1))
  return list
}

function pieceButton(bench: Bench, { piece, isWorn }: Choice): HTMLElement {
  const template = goodsOf(piece.id)
  const content = [
    template && goodsIcon(template, 36, true),
    h('div', { class: 'spoken' }, [
      template && goodsName(template, enhancement(piece), piece.q),
      h('div', { class: 'note', text: `${marks(piece)}${isWorn ? '（穿戴中）' : ''}` }),
    ]),
  ]
  const pick = () => {
    bench.selUid = piece.uid
    bench.render()
  }
  return button('choice card', content, pick, '')
}

const enhancement = ({ enh }: EquipInstance): string => (enh > 0 ? ` +${enh}` : '')

/** What makes a piece more than its template, in a few words. */
function marks(piece: EquipInstance): string {
  const { aff, sock, gems } = piece
  const lines = aff.length ? `（词条${aff.length}）` : ''
  return `${lines}${sock ? ` 孔${sock}/${gems.length}` : ''} 评分${round(E.equipScoreInst(piece))}`
}

/** The piece on the bench. */
function eqCard(piece: EquipInstance): HTMLElement {
  const { q, sock, gems } = piece
  const template = goodsOf(piece.id)
  const holes = sock ? ` · 孔位 ${'●'.repeat(gems.length)}${'○'.repeat(Math.max(0, sock - gems.length))}` : ''
  const card = h('div', { class: 'on-bench' }, [
    template && goodsIcon(template, 52),
    h('div', {}, [
      template && goodsName(template, enhancement(piece), q),
      h('div', { text: `${DATA.qName(q)} · 评分 ${round(E.equipScoreInst(piece))}${holes}` }),
    ]),
  ])
  card.style.setProperty('--quality', DATA.qColor(q))
  return card
}
