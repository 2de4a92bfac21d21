import { E } from '../rules'
import type { Battle } from './battle'
import { type Fighter, fighter } from './fighter'

type Point = readonly [x: number, y: number]

/** Where the last of five enemies stands, and whoever comes after it. */
const LAST_POS: Point = [365, 446]
const CROWD: readonly Point[] = [[270, 296], [130, 360], [410, 360], [175, 446], LAST_POS]

/** Where fewer enemies stand: a row for each number of them. */
// biome-ignore format: a table
const ENEMY_POS: readonly (readonly Point[])[] = [
  [[270, 360]],
  [[180, 348], [360, 348]],
  [[270, 318], [140, 402], [400, 402]],
  [[180, 342], [360, 342], [180, 454], [360, 454]],
]

const HERO_POS: Point = [270, 610]
const ALLY_POS: readonly Point[] = [[120, 556], HERO_POS, [420, 556]]

/** Has both sides take their places. */
export function setup(battle: Battle): void {
  const { player, playerUnit, enemyRefs, isBoss } = battle
  // The hero stands between his pets, in slot 1.
  const team = E.team(player).slice(0, 2)
  const pets = team.map((pet, i) => ({ ...fighter(pet, 'ally', 2 * i), alive: pet.hp > 0 }))
  battle.cameFallen = team.filter(({ hp }) => hp <= 0)
  battle.allies = [playerUnit, ...pets]
  battle.enemies = enemyRefs.map((ref, i) => fighter(ref, 'enemy', i))
  battle.layout()
  battle.units = [...battle.allies, ...battle.enemies]
  battle.pushLog(`${isBoss ? '强敌' : '遭遇'}：${enemyRefs.length} 只妖怪！`)
}

export function layout({ allies, enemies }: Battle): void {
  const places = ENEMY_POS[enemies.length - 1] ?? CROWD
  for (const unit of enemies) {
    const [bx, by] = places[unit.slot] ?? LAST_POS
    // A boss stands lower: above it runs the strip with the order of the round.
    Object.assign(unit, unit.boss ? { bx, by: by + 26, scale: 1.62 } : { bx, by, scale: scaleOf(unit) })
  }
  allies.forEach(placeAlly)
}

/** Puts one of the hero's side where its slot is. */
export function placeAlly(unit: Fighter): void {
  const [bx, by] = ALLY_POS[unit.slot] ?? HERO_POS
  Object.assign(unit, { bx, by, scale: unit.isPlayer ? 1.3 : scaleOf(unit) })
}

function scaleOf({ lv }: Fighter): number {
  return 1.25 + Math.min(0.1, 0.002 * lv)
}
