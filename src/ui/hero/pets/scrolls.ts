import { DATA } from '../../../data'
import type { ItemDefinition } from '../../../data/items/item'
import type { PlayerRecord } from '../../../rules/records'

export interface Scroll {
  item: ItemDefinition
  /** The skill that it teaches. */
  skill: string
  n: number
}

/** The skill scrolls in the bag. */
export function scrollsOf({ bag }: PlayerRecord): Scroll[] {
  return bag.flatMap(({ id, n }) => {
    const item = DATA.ITEMS[id]
    const skill = item?.use?.petSkill
    return item && skill && n > 0 ? { item, skill, n } : []
  })
}
