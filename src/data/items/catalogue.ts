import { catalogue } from '../../core'
import { PASSIVE_DEFS, SKILLS } from '../skills'
import { CONSUMABLES } from './consumables'
import { GEM_ID, GEMS } from './gems'
import { type ItemDefinition, row } from './item'
import { MATERIALS } from './materials'
import { passiveScroll, SCROLLS } from './scrolls'

/** Each gem is an item of its own at each level. */
const GEM_ITEMS = Object.entries(GEMS).flatMap(([id, gem]) => {
  if (!gem) return []
  const item = (lv: number, numeral: string, q: 2 | 3 | 4) => {
    const desc = `${gem.desc}（${lv}级）`
    return row(GEM_ID(id, lv), `${gem.name}·${numeral}`, 'gem', q, 0, 30 * lv, 'gem', gem.color, { gem: id, lv }, desc)
  }
  return [item(1, '一', 2), item(2, '二', 3), item(3, '三', 4)]
})

/** Everything that can be carried, equipment aside, in the order of lists. */
export const ITEMS = catalogue<ItemDefinition>([...CONSUMABLES, ...SCROLLS, ...MATERIALS, ...GEM_ITEMS])

/** Adds a scroll for each passive of pets that has none. */
export function buildPassiveScrolls(): void {
  for (const [id, passive] of Object.entries(PASSIVE_DEFS)) {
    const skill = SKILLS[id]
    if (passive && skill) ITEMS[`mj_${id}`] ??= passiveScroll(skill, passive.tier, passive.color)
  }
}
buildPassiveScrolls()

export function item(id: string): ItemDefinition | undefined {
  return ITEMS[id]
}

/** One that no longer exists is called by its id. */
export function itemName(id: string): string {
  return ITEMS[id]?.name ?? id
}
