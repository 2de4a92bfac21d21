import { table } from '../../core'
import { TT } from '../tiles'
import { type Draft, tiles } from './draft'

/** What roads are paved with, by the mood of a map. */
const paving = table<number>({
  jiang: TT.SLATEJ,
  temple: TT.SLATEJ,
  tang: TT.SLATET,
  heaven: TT.GOLDBRICK,
  moon: TT.SILVERBRICK,
  ghost: TT.DARKSLATE,
})

const pavingOf = (land: Draft) => paving[land.def.tint] ?? TT.GRAVEL

/** Paves roads and paths, over water and sand alike; they end before the edge of the map. */
export function paveRoads(land: Draft): void {
  const { roads = [], paths = [] } = land.def
  for (const road of [...roads, ...paths])
    for (const [x, y] of tiles(road)) if (land.inside(x, y, 2)) land.lay(x, y, pavingOf(land))
}

/** Closes the map with two rings of wall or water. */
export function raiseEdge(land: Draft): void {
  for (const [x, y] of tiles({ x: 0, y: 0, w: land.w, h: land.h }))
    if (!land.inside(x, y, 2)) land.lay(x, y, land.def.edge)
}

/** Opens the edge where one leaves the map: a city has a paved exit, the wilds a sandy one. */
export function openExits(land: Draft): void {
  const atEdge = land.def.theme === 'city' ? pavingOf(land) : TT.SAND
  for (const { gap } of land.def.portals ?? []) {
    if (!gap) continue
    for (const [x, y] of tiles(gap)) land.lay(x, y, land.inside(x, y, 2) ? pavingOf(land) : atEdge)
  }
}
