import type { HumanLook } from '../../art/figures/human/look'
import type { MapId } from '../words'

/** The service that a person offers after the talk. The last three belong to people who come and go. */
export type Role =
  | 'quest'
  | 'talk'
  | 'shop'
  | 'inn'
  | 'heal'
  | 'warp'
  | 'sect'
  | 'ghost'
  | 'secttask'
  | 'bounty'
  | 'fest'
  | 'festboss'
  | 'tower'

/** Whoever can be met on a map, also people who come and go: the night's merchant, festival guests, the tower's keeper. */
export interface DynamicNpc {
  id: string
  name: string
  map: MapId
  /** The tile. */
  x: number
  y: number
  role: Role
  art?: HumanLook
  /** What the person says with a commission. */
  dialog?: string[]
  shop?: string
  /** Sells at the night market. */
  black?: true
  /** The festival of an envoy or a night boss, and the boss's species. */
  festId?: string
  festBoss?: string
}

/** Somebody who always stands at the same place. */
export interface NpcDefinition extends DynamicNpc {
  art: HumanLook
  dialog: string[]
  /** The one quest for which "!" stands over its giver. Whoever has one comes to quests before his service. */
  quest?: string
  warp?: { map: MapId; x: number; y: number }
  /** What the person says when nothing is to be done. */
  idle?: string[]
}
