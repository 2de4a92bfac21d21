import { emit } from '../core'
import { Maps } from '../map'
import { YT } from '../namespace'
import type { PlayerRecord, TreasureSpot } from '../rules/records'
import { hero } from './hero'
import { pointOf } from './points'
import { World } from './world'

declare module '../core/events' {
  interface GameEvents {
    'treasure:dig': TreasureSpot
  }
}

/** A dig in progress: seconds dug, seconds needed, and the name of the spot. */
export interface DigState {
  t: number
  dur: number
  name: string
}

/** Seconds that it takes to dig for a treasure. */
export const DIG_TIME = 5

/** Sends the hero to a spot. A running hunt is never replaced, or one could go on asking for a better spot. */
export function startTreasureHunt(spot: TreasureSpot | null): boolean {
  const player = hero()
  if (!spot || !player || player.treasureHunt) return false
  World.callOff()
  const { map, x, y, name } = spot
  player.treasureHunt = { map, x, y, name }
  World.digging = null
  return true
}

/** One step of the hunt: to the map of the spot, to the spot, and digging. */
export function updateTreasure(dt: number): void {
  const player = hero()
  const hunt = player?.treasureHunt
  if (!player || !hunt) {
    World.digging = null
    return
  }
  const isSteered = World.input.x !== 0 || World.input.y !== 0
  // An old game may hunt on a map that is no more.
  if (isSteered || !Maps.def(hunt.map)) {
    World.cancelTreasureHunt()
    return
  }
  if (World.map?.id === hunt.map && World.spotNear(hunt)) {
    dig(player, hunt, dt)
  } else {
    World.digging = null
    walkTo(hunt)
  }
}

function walkTo(spot: TreasureSpot): void {
  if (World.map?.id !== spot.map) World.autoTravelTo(spot.map)
  else if (!World.target?.spotGoal) World.target = { ...pointOf(spot), spotGoal: true }
}

function dig(player: PlayerRecord, hunt: TreasureSpot, dt: number): void {
  World.halt()
  if (!World.digging) {
    World.digging = { t: 0, dur: DIG_TIME, name: hunt.name }
    YT.sfx('page')
    YT.UI?.toast(`开始挖掘：${hunt.name}……`)
  }
  World.digging.t += dt
  if (World.digging.t < World.digging.dur) return
  World.digging = null
  player.treasureHunt = null
  emit('treasure:dig', hunt)
}

/** Ends the walk to a treasure; its map stays in the bag. */
export function cancelTreasureHunt(): void {
  const player = hero()
  if (!player?.treasureHunt) return
  player.treasureHunt = null
  World.travelMap = null
  World.digging = null
  World.halt()
  YT.UI?.toast('已终止藏宝图寻路（藏宝图仍在背包，可重新使用）')
}
