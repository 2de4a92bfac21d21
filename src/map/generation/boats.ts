import { TILE } from '../../core'
import type { Rect } from '../definitions/definition'
import { TT } from '../tiles'
import { type Draft, tiles } from './draft'

/** Brings every boat that was scattered to the nearest water where it lies neither on land nor on another boat. */
export function moorBoats(land: Draft): void {
  const boats = land.objs.filter(({ type }) => type === 'boat')
  if (boats.length === 0) return
  const berths = [...tiles({ x: 0, y: 0, w: land.w, h: land.h })]
    .map((tile) => hull(...tile))
    .filter((place) => isAfloat(land, place))
  for (const boat of boats) {
    if (boat.explicit) continue
    const { tx, ty } = boat
    const others = boats.filter((other) => other !== boat).map((other) => hull(other.tx, other.ty))
    const away = ({ x, y }: Rect) => (x - tx) ** 2 + (y - ty) ** 2
    const [berth] = berths
      .filter((place) => !others.some((other) => isOverlapping(place, other)))
      .sort((a, b) => away(a) - away(b))
    if (berth) Object.assign(boat, { tx: berth.x, ty: berth.y, sortY: (berth.y + 1) * TILE })
  }
}

/** The tiles that a boat covers; its mast rises above them. */
const hull = (x: number, y: number): Rect => ({ x, y, w: 4, h: 2 })

function isAfloat(land: Draft, place: Rect): boolean {
  for (const tile of tiles(place)) if (land.at(...tile) !== TT.WATER) return false
  return true
}

function isOverlapping(a: Rect, b: Rect): boolean {
  return a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h
}
