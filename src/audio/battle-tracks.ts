import { chance, table } from '../core'
import type { MapId } from '../data/words'
import type { TrackName } from './sequencer'

type Flavor = 'bcity' | 'bsea' | 'bplain' | 'bunder' | 'bsky' | 'btemple'

/** How fights sound on each map. */
const COMBAT_FLAVOR = table<Flavor>({
  jianye: 'bcity',
  changan: 'bcity',
  donghai: 'bsea',
  guojing: 'bplain',
  huaguo: 'bplain',
  longgong: 'bsea',
  difu: 'bunder',
  tiangong: 'bsky',
  yuegong: 'bsky',
  dayanta: 'btemple',
  kunlun: 'bsky',
  guixu: 'bunder',
} satisfies Record<MapId, Flavor>)

/** The track of a fight: each map has a calm one and a fierce one, and the bosses share two. */
export function combatBgm(map: string, tier: 'normal' | 'elite' | 'boss'): TrackName {
  if (tier === 'boss') return chance(0.5) ? 'boss' : 'boss2'
  const flavor = COMBAT_FLAVOR[map] ?? 'bplain'
  return tier !== 'elite' && chance(0.5) ? `${flavor}_a` : `${flavor}_b`
}
