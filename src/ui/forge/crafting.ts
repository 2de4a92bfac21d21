/*
 * Builds the page for making equipment: a strip of essences on top, and below it a list of plan
 * cards grouped by tier. One essence is settled on for the whole page and handed to the preview of
 * each slot and tier; a preview that gives a plan becomes a card. Headings and cards travel as
 * functions up to `fill`, which gets them in their final order. Making a piece ends in `done`,
 * which renders the bench again, so costs and the essence in use are worked out afresh.
 */
import { fmt } from '../../core'
import { DATA } from '../../data'
import type { EquipSlot } from '../../data/words'
import { E } from '../../rules'
import type { CraftPreview } from '../../rules/equipment/making'
import { costChips } from '../parts/cost'
import { button, chapter, h } from '../parts/elements'
import { goodsIcon, goodsName, goodsOf } from '../parts/goods'
import { fill } from '../parts/long-list'
import { type Bench, done } from './bench'
import { essButtons, essenceInUse } from './essences'

/** All that the hero could make, from the best tier that he can wear down to the first. */
export function craftTab(bench: Bench): HTMLElement[] {
  const { p, render } = bench
  // A fallback essence is not written back to the bench, so the player's own pick counts again as
  // soon as he holds it once more.
  const essence = essenceInUse(p, bench.craftEss)
  const pick = (id: string) => {
    bench.craftEss = id
    render()
  }
  // Tiers count from 0, hence the + 1: a band tier of 2 gives the tiers 0, 1 and 2.
  const tiers = Array.from({ length: E.bandTier(p.lv) + 1 }, (_, tier) => tierCards(bench, essence, tier))
  const list = h('div', { class: 'scroll' })
  // The tiers are turned round before they are flattened. The other way about, each heading would
  // end up below its cards.
  fill(list, tiers.toReversed().flat(), bench.known)
  return [
    essButtons(p, essence, pick),
    h('div', { class: 'note', text: '打造消耗 银两 + 熔炼精粹 + 地脉精华×1（品阶决定品质，武器自动匹配门派）：' }),
    list,
  ]
}

/**
 * A slot without a plan drops out through the empty array, and a tier without plans gives no
 * heading either.
 */
function tierCards(bench: Bench, essence: string | null, tier: number): (() => HTMLElement)[] {
  const plans = DATA.SLOTS.flatMap(({ id: slot }) => {
    const plan = E.craftEquipInfo(bench.p, slot, essence, tier)
    return plan ? { slot, plan } : []
  })
  if (!plans[0]) return []
  const { lv } = plans[0].plan
  return [
    () => chapter(`Lv${lv} 级装备`),
    ...plans.map(
      ({ slot, plan }) =>
        () =>
          planCard(bench, slot, plan),
    ),
  ]
}

/** One piece that can be made, with what it takes. Whoever presses it in vain is told what is missing. */
function planCard(bench: Bench, slot: EquipSlot, plan: CraftPreview): HTMLElement {
  const { p } = bench
  const { tid, lv, q, tier, silver, jing, essence } = plan
  const template = goodsOf(tid)
  const held = { jing: E.bagCount(p, 'rongjing'), essence: E.bagCount(p, essence ?? '') }
  const costs = [
    { text: `银两 ${fmt(silver)}`, isHeld: p.money >= silver },
    { text: `精粹×${jing}（${held.jing}）`, isHeld: held.jing >= jing },
    { text: `精华×1（${essence ? held.essence : '无'}）`, isHeld: held.essence > 0 },
  ]
  // This decides only the look and the label. The button works even when something is lacking,
  // because the refusal from `craftEquip` is what names the missing thing.
  const isReady = costs.every(({ isHeld }) => isHeld)
  const make = () =>
    done(
      bench,
      E.craftEquip(p, slot, essence, null, tier),
      ({ inst: { id, q: made, aff, sock } }) =>
        `打造成功：${DATA.EQUIPS[id]?.name}（${DATA.qName(made)}，词条${aff.length} 条 / 孔位 ${sock}）`,
      {
        'no-essence': '需要 1 枚地脉精华（上方选择）',
        'no-jing': '熔炼精粹不足',
        'no-money': '银两不足',
        other: '无法打造',
      },
    )
  const card = h('div', { class: 'plan' }, [
    template && goodsIcon(template, 54),
    h('div', { class: 'plan-main' }, [
      template && goodsName(template, '', q),
      h('div', { class: 'note', text: `Lv${lv} · ${DATA.qName(q)}${slot === 'weapon' ? ' · 门派武器' : ''}` }),
    ]),
    costChips(costs),
    button(isReady ? 'btn primary' : 'btn disabled', isReady ? '打 造' : '材料不足', make),
  ])
  card.style.setProperty('--quality', DATA.qColor(q))
  return card
}
