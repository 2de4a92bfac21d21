/*
 * Builds the page that turns essences into gems. The essence in use decides which recipes come up
 * and the level named above them; without one, only the essence strip or its hint is left. Each
 * recipe carries its own costs into a card, and crafting ends in `done`, so the counts and the
 * essence in use are looked up again after every attempt.
 */
import { DATA } from '../../data'
import { E } from '../../rules'
import type { GemRecipe } from '../../rules/equipment/gems'
import { costLine, materialCost, payStyle, silverCost } from '../parts/cost'
import { button, h } from '../parts/elements'
import { goodsIcon, goodsOf } from '../parts/goods'
import { type Bench, done } from './bench'
import { essButtons, essenceInUse } from './essences'
import { gemBonus } from './gem-words'

/**
 * Indexed by gem level, so the first entry is blank: level 2 reads 二. A higher level than 3 needs
 * an entry here.
 */
const NUMERALS = ['', '一', '二', '三']

/** The gems that an essence can become. */
export function gemTab(bench: Bench): HTMLElement[] {
  const { p, render } = bench
  // The pick is kept apart from the one for equipment, so choosing here leaves the crafting page
  // as it was.
  const essence = essenceInUse(p, bench.gemEss)
  const pick = (id: string) => {
    bench.gemEss = id
    render()
  }
  return [
    ...(essence ? recipes(bench, essence) : []),
    h('div', { class: 'note', text: '选择地脉精华（品阶决定宝石等级）' }),
    essButtons(p, essence, pick),
  ]
}

function recipes(bench: Bench, essence: string): HTMLElement[] {
  // Each kind of gem is tried with this essence, and one without a recipe is left out.
  const cards = Object.keys(DATA.GEMS).flatMap((gem) => {
    const recipe = E.craftGemInfo(gem, essence)
    return recipe ? gemCard(bench, essence, recipe) : []
  })
  return [
    h('div', { class: 'note' }, [
      h('div', { text: '把地脉精华炼成宝石——宝石镶进装备孔位可提升属性（去「镶嵌」页操作）' }),
      h('div', { text: `以「${DATA.ITEMS[essence]?.name}」炼制 ${E.gemLevelOfEssence(essence)} 级宝石` }),
    ]),
    h('div', { class: 'scroll pairs' }, cards),
  ]
}

function gemCard(bench: Bench, essence: string, recipe: GemRecipe): HTMLElement {
  const { p } = bench
  const { gemId, lv, itemId, base, baseMat, jing, silver } = recipe
  const made = goodsOf(itemId)
  // The rules get the gem and the essence, not the costs shown, and their outcome decides which
  // message is told.
  const make = () =>
    done(bench, E.craftGem(p, gemId, essence), (gem) => `炼成 ${goodsOf(gem.itemId)?.name}`, {
      'no-base': '基础素材不足',
      'no-jing': '熔炼精粹不足',
      'no-essence': '地脉精华不足',
      'no-money': '银两不足',
      other: '无法炼制',
    })
  // One list feeds both the cost line and the style of the button, so the two can't disagree.
  const costs = [materialCost(p, base, baseMat), materialCost(p, 'rongjing', jing, '精粹'), silverCost(p, silver)]
  return h('div', { class: 'gem-card card' }, [
    h('div', { class: 'gem-head name' }, [
      made && goodsIcon(made, 36),
      h('b', { text: `${DATA.GEMS[gemId]?.name}·${NUMERALS[lv]}` }),
    ]),
    h('div', { class: 'gem-bonus', text: gemBonus(gemId, lv) }),
    costLine(costs),
    button(payStyle(costs), '炼 制', make),
  ])
}
