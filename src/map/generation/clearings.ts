import { DATA } from '../../data'
import { MAPDEFS } from '../definitions'
import type { MapDefinition } from '../definitions/definition'
import { TT } from '../tiles'
import { around, type Draft, tiles } from './draft'

/** A place that people need, and how many steps around it must be free. */
interface Clearing {
  x: number
  y: number
  steps: number
}

/** Where people stand, leave, arrive and fight on a map. */
export function clearings({ id, portals = [], spawn, boss }: MapDefinition): Clearing[] {
  const arrivals = Object.values(MAPDEFS)
    .flatMap((from) => from?.portals ?? [])
    .filter(({ to }) => to === id)
    .map(({ tx, ty }) => ({ x: tx, y: ty }))
  const people = DATA.NPCS.filter(({ map }) => map === id)
  return [
    ...[...people, ...portals, ...arrivals, spawn].map(({ x, y }) => ({ x, y, steps: 1 })),
    ...(boss ? [{ x: boss.x, y: boss.y, steps: 2 }] : []),
  ]
}

/** Makes firm ground of water, walls and floors. What stands there stays, and so does the outermost ring. */
export function clearGround(land: Draft, places: Clearing[]): void {
  const firm = land.def.theme === 'city' ? TT.STONE : TT.SAND
  for (const { x, y, steps } of places)
    for (const tile of tiles(around(x, y, steps)))
      if (land.inside(...tile, 1) && land.isTaken(...tile)) land.lay(...tile, firm)
}

/** Takes away what was scattered there; whatever was placed by hand remains. */
export function clearScatter(land: Draft, places: Clearing[]): void {
  land.objs = land.objs.filter(
    ({ decoCat, tx, ty }) =>
      !decoCat || !places.some(({ x, y, steps }) => Math.abs(tx - x) <= steps && Math.abs(ty - y) <= steps),
  )
}
