import { clamp, randi } from '../core'
import { DATA } from '../data'
import type { MonsterDefinition } from '../data/monsters/monster'
import { E } from '../rules'
import type { PlayerRecord } from '../rules/records'
import type { MonsterRef } from '../rules/units'
import type { EncounterEntry } from './definitions/definition'
import type { MapInstance } from './instance'

/** One to five wild monsters of one species, each with its own level. */
export type EncounterGroup = MonsterRef[]

/** How much more often one meets a monster that a quest asks for. */
const QUEST_BOOST = 2.4
const TOP_LEVEL = 200

/** How many come when the chance falls below the first number; above all of them, as many as may. */
// biome-ignore format: a table
const SIZES = [
  [0.24, 1],
  [0.60, 2],
  [0.86, 3],
] as const

/** Who attacks a player, or someone of a level, on a map; without either, a newcomer. Null where nothing lives. */
export function rollEncounter(
  m: Pick<MapInstance, 'def'>,
  playerOrLv?: PlayerRecord | number | null,
): EncounterGroup | null {
  const player = typeof playerOrLv === 'number' ? undefined : playerOrLv
  const playerLv = typeof playerOrLv === 'number' ? playerOrLv : playerOrLv?.lv || 1
  const entry = pickEntry(m.def.monsters ?? [], player)
  if (!entry) return null
  const lv = levelOf(entry, playerLv)
  const size = sizeOf(DATA.monster(entry.id), playerLv)
  return Array.from({ length: size }, () => E.monsterRef(entry.id, clamp(lv + randi(-1, 1), 1, TOP_LEVEL)))
}

function pickEntry(entries: EncounterEntry[], player?: PlayerRecord | null): EncounterEntry | undefined {
  if (!entries.length) return undefined
  let sum = 0
  const upTo = entries.map((entry) => {
    sum += entry.w * questMonsterBoost(entry, player)
    return { entry, sum }
  })
  const r = Math.random() * sum
  return (upTo.find((reached) => r <= reached.sum) ?? upTo[0])?.entry
}

/** Several quests that ask for the same monster count like one. */
function questMonsterBoost({ id }: EncounterEntry, player?: PlayerRecord | null): number {
  const quests = player?.quests ?? {}
  const isWanted = DATA.QUESTS.some(({ id: quest, type, target }) => {
    if (quests[quest]?.state !== 'active') return false
    if (type === 'kill' || type === 'boss') return target.monster === id || target.any?.includes(id)
    return type === 'collect' && monsterDropsItem(DATA.monster(id), target.item)
  })
  return isWanted ? QUEST_BOOST : 1
}

function monsterDropsItem({ drops }: MonsterDefinition, item?: string): boolean {
  return drops.some(({ id }) => id === item)
}

/** A level of the species' band, bent towards the player's: gently for newcomers, and upwards for those far above it. */
function levelOf({ min, max }: EncounterEntry, playerLv: number): number {
  let lv = randi(min, Math.min(max, Math.max(min, playerLv + 2)))
  if (playerLv <= 12) lv = Math.min(lv, playerLv + 3)
  const above = playerLv - max
  if (above > 6) lv = Math.min(max + 12, lv + Math.floor(above * 0.5))
  return clamp(lv, 1, TOP_LEVEL)
}

/** Guardians come alone. Of the others, the more the stronger the player is, but not too many strong ones. */
function sizeOf(species: MonsterDefinition, playerLv: number): number {
  if (species.boss) return 1
  const most = Math.min(clamp(1 + Math.floor(playerLv / 6), 2, 5), species.lv >= 24 ? 4 : 5)
  const r = Math.random()
  return Math.min(SIZES.find(([below]) => r < below)?.[1] ?? most, most)
}
