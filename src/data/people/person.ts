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

export interface NpcDefinition {
  id: string
  name: string
  map: MapId
  /** The tile. */
  x: number
  y: number
  role: Role
  art: HumanLook
  /** What the person says with a commission. */
  dialog: string[]
  quest?: string
  shop?: string
  warp?: { map: MapId; x: number; y: number }
  /** What the person says when nothing is to be done. */
  idle?: string[]
}
