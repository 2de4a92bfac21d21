import type { MapId } from '../data/words'
import { YT } from '../namespace'
import { hero } from './hero'
import { type MoveTarget, World } from './world'

/** Sends the hero to a point of his map. Whatever else leads him would call him back at once. */
export function walkTo(target: MoveTarget): void {
  World.cancelTreasureHunt()
  World.callOff()
  World.target = target
}

/** Begins a journey across maps, to one that the hero knows. */
export function goToMap(mapId: MapId): void {
  if (!World.map || !mapId) return
  if (!hero()?.visited[mapId]) {
    YT.UI?.toast('尚未踏足该地区，无法自动寻路')
    return
  }
  if (World.map.id === mapId) {
    World.travelMap = null
    YT.UI?.toast('已在此地图')
    return
  }
  World.cancelTreasureHunt()
  World.callOff()
  World.travelMap = mapId
  World.autoTravelTo(mapId)
  YT.UI?.toast('正在前往…')
}
