import { TT } from '../../tiles'
import type { Point } from '../draft'
import type { Scene } from './scene'

/** So many pieces of a category that need places. */
export interface Order {
  category: string
  count: number
  solid: boolean
  /** Sets up one piece; its variant is drawn unless it is given. */
  put(x: number, y: number, v?: number): void
}

export type Placement = (scene: Scene, order: Order) => void

/** Random tiles that suit, one for each piece, as long as there are tries left. */
function* found(
  scene: Scene,
  count: number,
  rings: number,
  tries: number,
  suits: (x: number, y: number) => boolean,
): Generator<Point> {
  for (let left = count; left > 0 && tries > 0; tries--) {
    const tile = scene.anywhere(rings)
    if (!suits(...tile)) continue
    yield tile
    left--
  }
}

/** How likely one more piece joins its kind, so many steps from the next one. */
type Company = (steps: number, scene: Scene, x: number, y: number) => number

export const groves: Company = (steps) => (steps < 3 ? 0.9 : steps < 6 ? 0.34 : 0.1)
export const piles: Company = (steps) => (steps < 2 ? 0.85 : steps < 5 ? 0.3 : 0.12)
export const thickets: Company = (steps) => (steps >= 1 && steps <= 4 ? 0.8 : 0.3)
export const bands: Company = (_, scene, x, y) => (scene.isNearShoreOrRoad(x, y) ? 0.85 : 0.3)
const rows: Company = (steps) => (steps <= 6 ? 0.8 : steps <= 12 ? 0.35 : 0.12)

/** All over the map, with so many free tiles around. What blocks shares its tile with nothing. */
export function strewn(room: number, company?: Company): Placement {
  return (scene, { category, count, solid, put }) => {
    const suits = (x: number, y: number) =>
      (solid ? !scene.on(x, y) : scene.on(x, y) !== category) &&
      !scene.isOpen(x, y) &&
      scene.chance(scene.density(x, y)) &&
      (!company || scene.chance(company(scene.distance(x, y, category), scene, x, y))) &&
      scene.hasRoom(x, y, room)
    for (const [x, y] of found(scene, count, 3, count * 80, suits)) {
      scene.scatter(category, x, y, solid)
      put(x, y)
    }
  }
}

/** In rows near the water. */
export const ashore: Placement = (scene, { category, count, solid, put }) => {
  const suits = (x: number, y: number) =>
    !scene.on(x, y) &&
    !scene.isOpen(x, y) &&
    scene.chance(rows(scene.distance(x, y, category), scene, x, y)) &&
    scene.isAshore(x, y) &&
    scene.chance(0.85) &&
    scene.hasRoom(x, y, 1)
  for (const [x, y] of found(scene, count, 3, count * 90, suits)) {
    scene.scatter(category, x, y, solid)
    put(x, y)
  }
}

/** In pairs on both sides of the first road; where there is no list of roads, of the first path. */
export const alongRoad: Placement = (scene, { count, put }) => {
  const { roads, paths } = scene.land.def
  const road = (roads ?? paths)?.[0]
  if (!road) return
  const { x, y, w, h } = road
  let placed = 0
  const tryAt = (tx: number, ty: number) => {
    if (placed === count || !scene.hasRoom(tx, ty, 0)) return
    put(tx, ty)
    placed++
  }
  for (let along = 3; along < Math.max(w, h) - 3; along += 5) {
    if (w >= h) {
      tryAt(x + along, y - 1)
      tryAt(x + along, y + h)
    } else {
      tryAt(x - 1, y + along)
      tryAt(x + w, y + along)
    }
  }
}

/** Wherever there is room, also where people arrive. */
export const inTheOpen: Placement = (scene, { count, put }) => {
  for (const tile of found(scene, count, 4, 400, (x, y) => scene.hasRoom(x, y, 1))) put(...tile)
}

/** One on each side of the passage, facing each other, however many are wanted. */
export const besideGate: Placement = (scene, { put }) => {
  const { gate } = scene.land.def
  if (!gate) return
  put(gate.x - 1, gate.y + 1, 0)
  put(gate.x + 4, gate.y + 1, 1)
}

export const afloat: Placement = (scene, { count, put }) => {
  for (const tile of found(scene, count, 4, 600, (x, y) => scene.land.at(x, y) === TT.WATER)) put(...tile)
}

/** On the water, each on a tile of its own. */
export const afloatApart: Placement = (scene, { count, put }) => {
  const berths = new Set<string>()
  const suits = (x: number, y: number) => scene.land.at(x, y) === TT.WATER && !berths.has(`${x},${y}`)
  for (const [x, y] of found(scene, count, 4, 800, suits)) {
    berths.add(`${x},${y}`)
    put(x, y)
  }
}
