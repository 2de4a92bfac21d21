/*
 * Builds the pop-up for a piece of equipment in the bag: its values, its score, a comparison with
 * the worn piece, and the buttons to wear, sell or smelt it. The view is rebuilt only after a deed
 * that went through.
 */
import { round } from '../../../core'
import type { EquipmentTemplate } from '../../../data/equipment/template'
import { E } from '../../../rules'
import type { BagEntry, PlayerRecord } from '../../../rules/records'
import { button, h } from '../../parts/elements'
import { goodsHead, kindLabel } from '../../parts/goods'
import { statGrid } from '../../parts/labels'
import type { PopUp } from '../../parts/layers'
import { askToSmelt, sellPiece } from '../../parts/parting'
import { affixLines, comparison, obstacle, socketChips } from '../../parts/piece'
import { isSame, putOn, rebuild } from './acts'

/** A piece of equipment in the bag: whether it is any better than the worn one, and what can be made of it. */
export function showPiece(p: PlayerRecord, entry: BagEntry, template: EquipmentTemplate, pop: PopUp): void {
  // May be missing, so the quality, the affixes and the sockets below are guarded; the template
  // still gives the head and the basic values.
  const piece = E.instView(entry)
  const count = `×${entry.n}${entry.enh ? `（强化 +${entry.enh}）` : ''}`
  const about = [
    goodsHead(template, [kindLabel(template), count], piece?.q),
    statGrid(template.stats),
    h('div', { class: 'score', text: `评分 ${round(E.equipScoreInst(entry))}` }),
    piece && affixLines(piece),
    piece && socketChips(piece),
    isSame(p, template.slot, entry) ? null : comparison(p, entry, template),
    template.desc ? h('p', { text: template.desc }) : null,
    obstacle(p, template),
  ]
  pop.show(about, actions(p, entry))
}

function actions(p: PlayerRecord, entry: BagEntry): HTMLElement[] {
  const wear = () => {
    if (putOn(p, entry)) rebuild()
  }
  // Serves both ways of parting: selling gives its answer at once, smelting gets this as a
  // callback for later.
  const then = (isGone: boolean) => {
    if (isGone) rebuild()
  }
  // A piece that he can't wear keeps its button, with another look; putOn still has the last word
  // on a tap.
  return [
    button(`btn primary ${E.canEquip(p, entry) ? '' : 'disabled'}`, '装备', wear, ''),
    button('btn', `出售 ${E.sellPriceOf(entry)}`, () => then(sellPiece(p, entry)), ''),
    button('btn danger', `熔炼 +${E.salvageQtyOf(entry)}精粹`, () => askToSmelt(p, entry, then)),
  ]
}
