/*
 * Builds the top of the bag page: the equipment slots, with the hero's portrait and a summary of
 * his values between them. A tap on a slot opens its card in the shared pop-up, the small cross
 * takes the piece off, and the summary leads to the page of attributes. Nothing is kept here: the
 * figures are read from the player when the view is built, so a change shows only after a rebuild.
 */
import { Art } from '../../../art'
import { baked, round } from '../../../core'
import { DATA } from '../../../data'
import type { EquipSlot } from '../../../data/words'
import { E } from '../../../rules'
import type { PlayerRecord } from '../../../rules/records'
import { button, h, press } from '../../parts/elements'
import { goodsIcon, goodsName } from '../../parts/goods'
import { slotName } from '../../parts/labels'
import type { PopUp } from '../../parts/layers'
import { picture } from '../../parts/picture'
import { pieceMarks } from '../../parts/piece'
import { UI } from '../../ui'
import { takeOff } from './acts'
import { showSlot } from './slot-card'

/** The five slots around the hero. */
export function worn(p: PlayerRecord, pop: PopUp): HTMLElement {
  // The slot name also ends up in the class at-…, which gives the stylesheet a hold on each cell.
  const cells = (...slots: EquipSlot[]) => slots.map((slot) => slotCell(p, slot, pop))
  return h('div', { class: 'char-top' }, [
    ...cells('weapon', 'helm', 'neck'),
    portrait(p),
    summary(p),
    ...cells('armor', 'boot'),
  ])
}

function slotCell(p: PlayerRecord, slot: EquipSlot, pop: PopUp): HTMLElement {
  const piece = E.normInst(p.equip[slot])
  const template = piece && DATA.EQUIPS[piece.id]
  const cell = h('div', { class: `char-slot at-${slot}` }, h('span', { class: 'slot-name', text: slotName(slot) }))
  press(cell, () => showSlot(p, slot, pop))
  // An empty slot ends here, without the cross, the quality colour and the class on. It can still
  // be tapped, because press was called before.
  if (!template) {
    cell.append(h('span', { class: 'slot-empty', text: '空' }))
    return cell
  }
  // The preview can be null, and then no level is shown. Level 0 gets no badge either.
  const enh = E.enhInfo(p, slot)?.lv
  const marks = pieceMarks(piece)
  const off = button('slot-off', '✕', () => takeOff(p, slot), '')
  // The button shows only a cross, so a screen reader needs these words to tell which slot it
  // empties.
  off.ariaLabel = `卸下${slotName(slot)}`
  cell.classList.add('on')
  cell.style.setProperty('--quality', DATA.qColor(piece.q))
  cell.append(off, goodsIcon(template, 34), goodsName(template))
  if (enh) cell.append(h('b', { class: 'slot-enh', text: `+${enh}` }))
  if (marks) cell.append(h('span', { class: 'slot-marks', text: marks }))
  return cell
}

/**
 * In CSS pixels; bust multiplies it by the density of the display.
 */
const PORTRAIT = { w: 132, h: 172 }

function portrait(p: PlayerRecord): HTMLElement {
  // Rounded only after adding up, so the fractions of the single slots still count.
  const score = DATA.SLOTS.reduce((sum, { id }) => sum + E.equipScore(p.equip[id], p), 0)
  return h('div', { class: 'char-portrait' }, [
    bust(p),
    h('div', { class: 'char-who' }, [
      h('b', { class: 'one-line', text: p.name }),
      h('span', { text: `${DATA.sect(p.sect).name} · Lv${p.lv}` }),
      h('span', { class: 'char-score', text: `评价 ${round(score)}` }),
    ]),
  ])
}

/** Drawn with every pixel that the display has. */
function bust(p: PlayerRecord): HTMLCanvasElement {
  // At a ratio of 2 the canvas is 264 by 344 pixels. A page zoomed out below 1 still gets the full
  // 132 by 172.
  const density = Math.max(1, devicePixelRatio)
  const [width, height] = [round(PORTRAIT.w * density), round(PORTRAIT.h * density)]
  const look = E.look(p)
  return picture(look, width, height, () =>
    baked(width, height, (ctx) => {
      // After scaling, the portrait is drawn in the units of PORTRAIT and still fills the larger
      // canvas.
      ctx.scale(density, density)
      Art.drawPortrait(ctx, 0, 0, PORTRAIT.w, PORTRAIT.h, look)
    }),
  )
}

function summary(p: PlayerRecord): HTMLElement {
  const { maxHp, maxMp, atk, def, spd } = E.derived(p)
  const figures = (...pairs: [label: string, value: string | number][]) =>
    h(
      'div',
      {},
      pairs.map(([label, value]) => h('span', {}, [`${label} `, h('b', { text: value })])),
    )
  // Health and mana are cut off at 0 for display, so -3 would read 0; the player's record isn't
  // touched.
  return button(
    'char-summary',
    [
      figures(['气血', `${Math.max(0, round(p.hp))}/${maxHp}`], ['魔法', `${Math.max(0, round(p.mp))}/${maxMp}`]),
      figures(['攻击', round(atk)], ['防御', round(def)], ['速度', round(spd)]),
      h('div', { class: 'char-more', text: '▸ 点击查看人物状态' }),
    ],
    () => UI.openHeroCenter('attr'),
  )
}
