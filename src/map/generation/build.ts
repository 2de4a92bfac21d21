/*
 * Passes one draft through the steps in turn: ground and roads, then houses, landmarks and
 * decoration, then clearing around people. Collision and water mask are taken from the draft last,
 * so they match its final tiles and objects.
 */
import type { MapDefinition } from '../definitions/definition'
import type { MapInstance } from '../instance'
import { moorBoats } from './boats'
import { buildHouses, postGuardian, setUpGate, setUpLandmarks } from './buildings'
import { clearGround, clearings, clearScatter } from './clearings'
import { collision, waterMask } from './collision'
import { decorate } from './decoration/decorate'
import { Draft } from './draft'
import { fillLakes, spreadSand, varyGround, wearShores } from './ground'
import { rooted } from './roots'
import { openExits, paveRoads, raiseEdge } from './ways'

/** Makes a map walkable. Each step builds upon what the ones before it have left, so their order is part of every map. */
export function build(def: MapDefinition): MapInstance {
  const land = new Draft(def)
  varyGround(land)
  spreadSand(land)
  fillLakes(land)
  wearShores(land)
  paveRoads(land)
  raiseEdge(land)
  openExits(land)

  buildHouses(land)
  setUpLandmarks(land)
  // Scatter avoids the solid cells of objects present at this point, so houses and landmarks must
  // already stand.
  decorate(land)
  setUpGate(land)

  const places = clearings(def)
  clearGround(land, places)
  clearScatter(land, places)
  // Berths are sought on the water that clearing has left; moored earlier, a boat could end up on
  // sand or stone.
  moorBoats(land)
  postGuardian(land)

  const objs = land.objs.map(rooted).sort((a, b) => a.sortY - b.sortY)
  return {
    def,
    id: def.id,
    name: def.name,
    w: def.w,
    h: def.h,
    ground: land.ground,
    coll: collision(land),
    objs,
    bossObj: objs.find(({ type }) => type === 'boss') ?? null,
    waterMask: waterMask(land),
  }
}
