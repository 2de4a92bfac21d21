import type { Rect } from '../definitions/definition'
import { smoothNoise } from '../noise'
import { TT } from '../tiles'
import { beside, type Draft, grown, tiles } from './draft'

/** Lets tall grass grow on a meadow, and earth show between stones. */
export function varyGround(land: Draft): void {
  const { id, ground } = land.def
  for (const [x, y] of tiles({ x: 0, y: 0, w: land.w, h: land.h })) {
    const n = smoothNoise(x / 5.5, y / 5.5, id.length * 31 + 7)
    if (ground === TT.GRASS && n > 0.62) land.lay(x, y, TT.GRASSTALL)
    if (ground === TT.STONE && n < 0.32) land.lay(x, y, TT.DIRT)
  }
}

/** Spreads sand; its outermost tiles are ragged. */
export function spreadSand(land: Draft): void {
  for (const patch of land.def.sand ?? []) {
    const { x: left, y: top, w, h } = patch
    for (const [x, y] of tiles(patch)) {
      const rim = x === left || x === left + w - 1 || y === top || y === top + h - 1
      if (!rim || smoothNoise(x / 3.2, y / 3.2, 91) > 0.45) land.lay(x, y, TT.SAND)
    }
  }
}

/** Whether the water of a lake covers a tile: it fills an uneven oval in the lake's rectangle. */
export function floods({ x, y, w, h }: Rect, tx: number, ty: number): boolean {
  const dx = (tx - (x + w / 2)) / (w / 2)
  const dy = (ty - (y + h / 2)) / (h / 2)
  return dx * dx + dy * dy < 0.95 + 0.35 * smoothNoise(tx / 4, ty / 4, 55)
}

export function fillLakes(land: Draft): void {
  for (const lake of land.def.water ?? [])
    for (const [x, y] of tiles(lake)) if (floods(lake, x, y)) land.lay(x, y, TT.WATER)
}

/** Silts up bays and washes sand ashore. Each tile sees what the ones before it have become. */
export function wearShores(land: Draft): void {
  const isWater = (x: number, y: number) => land.at(x, y) === TT.WATER
  for (const lake of land.def.water ?? []) {
    for (const [x, y] of tiles(grown(lake, 1))) {
      if (!land.inside(x, y, 1) || !isWater(x, y) || beside(x, y).every((next) => isWater(...next))) continue
      if (smoothNoise(x / 2.3, y / 2.3, 3131) < 0.42) land.lay(x, y, TT.SAND)
    }
    for (const [x, y] of tiles(grown(lake, 2))) {
      const isShore = land.inside(x, y, 1) && !isWater(x, y) && beside(x, y).some((next) => isWater(...next))
      if (isShore && !land.isRoad(x, y) && smoothNoise(x / 1.8, y / 1.8, 9241) > 0.58) land.lay(x, y, TT.SAND)
    }
  }
}
