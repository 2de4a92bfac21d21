import type { DynamicNpc } from '../data/people/person'
import type { MapBoss, MapPortal } from '../map/definitions/definition'

/** One thing that can be done where the hero stands. */
export type InteractItem = { label: string; id?: string } & (
  | { kind: 'npc'; id: string; npc: DynamicNpc }
  | { kind: 'portal'; portal: MapPortal }
  | { kind: 'boss'; boss: MapBoss }
)

export function updateNearby(): void {}

export function interactList(): InteractItem[] {
  return []
}
