import { BakeBudget, H, TILE, W } from '../../src/core'
import { Maps } from '../../src/map'
import type { MapInstance } from '../../src/map/instance'
import { YT } from '../../src/namespace'
import { type Picture, picture } from './sheet'

/**
 * A map as the player sees it. What it is told, in any order:
 *   jianye           the map; without one it shows them all
 *   17,20            a tile: the view around it instead of the whole map
 *   18 or 18:30      the time of day; without one it shows noon, and of a view midnight as well
 */
export default function map(...told: string[]): Picture[] {
  const place = told.find((word) => word.includes(','))
  const hours = told.filter((word) => /^[\d.:]+$/.test(word))
  const ids = Maps.ids().filter((id) => told.includes(id))
  return (ids.length > 0 ? ids : Maps.ids()).flatMap((id) => {
    const m = Maps.get(id)
    if (!place) return (hours.length > 0 ? hours : ['12']).map((hour) => whole(m, hour))
    const [tx = 0, ty = 0] = place.split(',').map(Number)
    const x = TILE * (tx + 0.5) - W / 2
    const y = TILE * (ty + 0.5) - H / 2
    return (hours.length > 0 ? hours : ['12', '0']).map((hour) => view(m, x, y, W, H, hour))
  })
}

/** With one tile of what surrounds it. */
const whole = (m: MapInstance, hour: string) => view(m, -TILE, -TILE, TILE * (m.w + 2), TILE * (m.h + 2), hour)

function view(m: MapInstance, x: number, y: number, w: number, h: number, hour: string): Picture {
  const [hours = 0, minutes = 0] = hour.split(':').map(Number)
  const skyPhase = (hours + minutes / 60) / 24
  const nightFactor = () => (1 + Math.cos(2 * Math.PI * skyPhase)) / 2
  const [world, limit] = [YT.World, BakeBudget.frameLimit]
  YT.World = Object.assign(Object.create(world ?? null), { skyPhase, nightFactor })
  BakeBudget.frameLimit = Number.POSITIVE_INFINITY
  try {
    return picture(`${m.name}, ${hour}`, w, h, (ctx) => Maps.draw(ctx, m, x, y, w, h, 12))
  } finally {
    YT.World = world
    BakeBudget.frameLimit = limit
  }
}
