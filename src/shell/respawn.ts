import { round } from '../core'
import { type Table, table } from '../core/tables'
import type { MapId } from '../data/words'
import { Maps } from '../map'
import { E } from '../rules'
import type { PlayerRecord } from '../rules/records'

/** Where a map sends its fallen when they remember no town. */
const RESPAWN: Table<MapId> = table<MapId>({
  jianye: 'jianye',
  changan: 'changan',
  donghai: 'jianye',
  guojing: 'jianye',
  huaguo: 'changan',
})

/** The town in which a fallen hero wakes up: the last one that he entered. */
export function respawnTown({ lastCity, map }: PlayerRecord): MapId {
  return Maps.def(lastCity) ? lastCity : (RESPAWN[map] ?? 'jianye')
}

/** Leaves the hero half of his strength, even if he had more. */
export function halvePools(player: PlayerRecord): void {
  const { maxHp, maxMp } = E.derived(player)
  player.hp = Math.max(1, round(0.5 * maxHp))
  player.mp = round(0.5 * maxMp)
}
