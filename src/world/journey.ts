import type { MapId } from '../data/words'
import { YT } from '../namespace'
import { hero } from './hero'
import { World } from './world'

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
