import { emit, H, W } from '../core'
import type { MapId } from '../data/words'
import { Maps } from '../map'
import type { MapPortal } from '../map/definitions/definition'
import { YT } from '../namespace'
import type { PlayerRecord } from '../rules/records'
import type { Game } from '../shell/game'
import { hero } from './hero'
import { feetOn } from './points'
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

  const tile = atTile ?? Maps.spawnFor(mapId, fromId)
  const isPlace = Number.isFinite(tile.x) && Number.isFinite(tile.y)
  const feet = feetOn(isPlace ? tile : { x: Math.floor(map.w / 2), y: Math.floor(map.h / 2) })
  World.map = map
  World.px = feet.x
  World.py = feet.y
  World.halt()
  // Whoever is taken elsewhere while the screen darkens never goes through the portal.
  if (World.pending?.type === 'map') World.pending = null
  World.noEncounter = 1.2
  World.fade = 1
  World.fadeDir = -1
  World.updateCamera(true)
  World.resetAmbient(map.def)
  // While the screen is still black.
  Maps.clearChunks()
  Maps.preBakeChunks(map, World.camX, World.camY, W, H, 99)
  emit('map:enter', { map: mapId, name: map.name })
}

/** Puts the hero on a point of his map, if one can stand there: the map may have changed since the point was saved. */
export function placeAt(x: unknown, y: unknown): void {
  if (!isPixels(x) || !isPixels(y) || !World.canStand(x, y)) return
  World.px = x
  World.py = y
  World.updateCamera(true)
}

const isPixels = (value: unknown): value is number => Number.isFinite(value)

/** Goes on in a map that was made anew. */
export function renewMap(): void {
  if (World.map) World.map = Maps.get(World.map.def.id)
}

/** Another game was begun or loaded: what the old hero had begun ends, while the clock and the night market go on. */
function forgetLastHero(): void {
  World.callOff()
  World.dropPending()
  World.channeling = null
  World.digging = null
  World._ghostCd = 0
  World._hintFor = null
  World._blackHintMap = null
  if (YT.Tower) YT.Tower._resume = false
}

/** Begins the way through a portal; the map changes when the screen is black. */
export function goPortal({ to }: MapPortal): void {
  if (World.pending || !World.map) return
  World.pending = { type: 'map', to, from: World.map.def.id }
  World.fadeDir = 1
  YT.sfx('teleport')
}
