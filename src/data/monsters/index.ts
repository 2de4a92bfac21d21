export { MAP_ESSENCE, MONSTER_MAP } from './homes'
export type { Drop, Growth, MonsterDefinition } from './monster'
export { type ItemSource, itemSources, MONSTERS, monster } from './monsters'
export { RARE_MONSTERS } from './traits'
