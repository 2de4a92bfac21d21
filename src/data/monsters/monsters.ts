import { YT } from '../../namespace'
import { SKILLS } from '../skills'
import type { Element } from '../words'
import { MAP_ESSENCE, MONSTER_MAP } from './homes'
import type { Drop, MonsterDefinition, Species } from './monster'
import { rows } from './rows'
import { evolutions, profiles, RARE_MONSTERS } from './traits'

const ESSENCE_RATE = 0.05
const ESSENCE_BOSS_RATE = 0.5

/** That of the first skill that has one. */
function elementOf(skills: string[]): Element {
  const elements = skills.map((id) => SKILLS[id]?.element ?? 'none')
  return elements.find((element) => element !== 'none') ?? 'none'
}

function essenceOf({ id, capture }: Species): Drop[] {
  const essence = MAP_ESSENCE[MONSTER_MAP[id] ?? '']
  return essence ? [{ id: essence, rate: capture ? ESSENCE_RATE : ESSENCE_BOSS_RATE }] : []
}

/** Adds to a row what other tables say of the species. */
function complete(row: Species): MonsterDefinition {
  return {
    ...row,
    drops: [...row.drops, ...essenceOf(row)],
    // Whatever can't be caught is a boss.
    boss: row.capture ? undefined : true,
    ai: profiles[row.id],
    element: elementOf(row.skills),
    rare: RARE_MONSTERS[row.id],
    evolve: evolutions[row.id],
  }
}

const [first, ...others] = rows

/** All species. The pet dex numbers them in this order. */
export const MONSTERS: [MonsterDefinition, ...MonsterDefinition[]] = [complete(first), ...others.map(complete)]

/** The first species stands in for an unknown one, so that every stored pet has a look. */
export function monster(id?: string): MonsterDefinition {
  return MONSTERS.find((species) => species.id === id) ?? MONSTERS[0]
}

export interface ItemSource {
  /** The name of the species. */
  monster: string
  mid: string
  rate: number
  /** The name of its home map. */
  map: string
}

/** Which monsters drop an item. */
export function itemSources(item: string): ItemSource[] {
  return MONSTERS.flatMap(({ id: mid, name, drops }) => {
    const home = MONSTER_MAP[mid] ?? ''
    const map = YT.MAPDEFS?.[home]?.name ?? home
    return drops.filter(({ id }) => id === item).map(({ rate }) => ({ monster: name, mid, rate, map }))
  })
}
