import { emit, H, TILE, W } from '../core'
import type { MapId } from '../data/words'
import { Maps } from '../map'
import type { MapPortal } from '../map/definitions/definition'
import { YT } from '../namespace'
import type { PlayerRecord } from '../rules/records'
import type { Game } from '../shell/game'
import { hero } from './hero'
import { World } from './world'

declare module '../core/events' {
  interface GameEvents {
    'map:enter': { map: MapId; name: string }
  }
}

/** Who entered a map last. */
let lastHero: PlayerRecord | null = null

export function init(game: Game): void {
  World.game = game
}

/** Puts the hero on a map: on a tile, else where the portal from `fromId` leads, else at the map's start. */
export function enter(mapId: MapId, fromId: MapId | null, atTile?: { x: number; y: number } | null): void {
  const map = Maps.get(mapId)
  const player = hero()
  if (lastHero && lastHero !== player) forgetLastHero()
  lastHero = player
  if (player) {
    player.map = mapId
    player.visited ??= {}
    player.visited[mapId] = true
  }

  let { x, y } = atTile ?? Maps.spawnFor(mapId, fromId)
  if (!Number.isFinite(x) || !Number.isFinite(y)) [x, y] = [Math.floor(map.w / 2), Math.floor(map.h / 2)]
  Object.assign(World, { map, px: TILE * x + 16, py: TILE * y + 28 })
  Object.assign(World, { target: null, path: null, pathKey: null, pathIdx: 0, pathDirty: false })
  Object.assign(World, { _stuckT: 0, _lastFd: undefined })
  Object.assign(World, { noEncounter: 1.2, fade: 1, fadeDir: -1 })
  World.updateCamera(true)
  World.resetAmbient(map.def)
  // While the screen is still black.
  Maps.clearChunks()
  Maps.preBakeChunks(map, World.camX, World.camY, W, H, 99)
  emit('map:enter', { map: mapId, name: map.name })
}

/** Another game was begun or loaded: what the old hero had begun ends, while the clock and the night market go on. */
function forgetLastHero(): void {
  if (World.autoQuest) World.stopAutoQuest()
  Object.assign(World, { pending: null, travelMap: null, channeling: null, digging: null })
  Object.assign(World, { _ghostCd: 0, _hintFor: null, _blackHintMap: null })
}

/** Begins the way through a portal; the map changes when the screen is black. */
export function goPortal({ to }: MapPortal): void {
  if (World.pending || !World.map) return
  World.pending = { type: 'map', to, from: World.map.def.id }
  World.fadeDir = 1
  YT.sfx('teleport')
}
