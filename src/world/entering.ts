import { emit } from '../core'
import type { MapId } from '../data/words'
import { Maps } from '../map'
import type { MapPortal } from '../map/definitions/definition'
import type { Game } from '../shell/game'
import type { InteractItem } from './reach'
import { World } from './world'

declare module '../core/events' {
  interface GameEvents {
    'map:enter': { map: MapId; name: string }
    'npc:talk': import('../data/people/person').DynamicNpc
  }
}

export function init(game: Game): void {
  World.game = game
}

/** Puts the hero on a map: on a tile, else where the portal from `fromId` leads, else at the map's start. */
export function enter(mapId: MapId, fromId: MapId | null, atTile?: { x: number; y: number } | null): void {
  const map = Maps.get(mapId)
  const { x, y } = atTile ?? Maps.spawnFor(mapId, fromId)
  Object.assign(World, { map, px: 32 * x + 16, py: 32 * y + 28 })
  World.updateCamera(true)
  emit('map:enter', { map: mapId, name: map.name })
}

export function goPortal(_portal: MapPortal): void {}

export function setInput(_x: number, _y: number): void {}

export function interact(): boolean {
  return false
}

export function doInteract(_item: InteractItem): boolean {
  return false
}
