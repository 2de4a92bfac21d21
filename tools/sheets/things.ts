import { BakeBudget, TILE } from '../../src/core'
import { Maps } from '../../src/map'
import { drawMapObj } from '../../src/map/drawing/objects'
import type { MapInstance, MapObject } from '../../src/map/instance'
import { YT } from '../../src/namespace'
import type { World } from '../../src/world/world'
import { type Picture, picture } from './sheet'

const maps = (): MapInstance[] => Maps.ids().map(Maps.get)

/** Draws at an hour, from 0 at noon to 1 at midnight, while nothing has to wait for a later frame. */
function at(night: number, draw: () => void): void {
  const { frameLimit } = BakeBudget
  BakeBudget.frameLimit = Number.POSITIVE_INFINITY
  YT.World = { skyPhase: 0.5 - night / 2, nightFactor: () => night } as World
  draw()
  BakeBudget.frameLimit = frameLimit
}

/** "tree|pine|2" is a pine. */
const nameOf = ({ type, sprite }: MapObject) => sprite?._objKey.split('|').slice(0, 2).join(' ') ?? type

/** One of each kind of things. */
const things = (night: number): Picture[] => {
  const kinds = new Map(maps().flatMap(({ objs }) => objs.map((o) => [nameOf(o), o])))
  return [...kinds].flatMap(([name, o]) => {
    if (!o.sprite) return []
    const { width, height } = o.sprite
    return picture(name, width + 60, height + 50, (ctx) => {
      ctx.fillStyle = '#7E9296'
      ctx.fillRect(0, 0, width + 60, height + 50)
      at(night, () => drawMapObj(ctx, o, 30, 20, 0))
    })
  })
}
export const noon = (): Picture[] => things(0)
export const midnight = (): Picture[] => things(1)

/** Around each guardian, at two moments. */
export const guardians = (): Picture[] =>
  maps().flatMap((m) => {
    const { boss } = m.def
    if (!boss) return []
    return [0, 1.4].map((time) =>
      picture(m.name, 240, 290, (ctx) => {
        const [x, y] = [TILE * boss.x - 104, TILE * boss.y - 190]
        at(0, () => {
          Maps.draw(ctx, m, x, y, 240, 290, time)
          Maps.drawBoss(ctx, m, x, y, time, true)
        })
      }),
    )
  })

/** The upper left corner of each map, and its lower edge on the right. */
export const surroundings = (): Picture[] =>
  maps().flatMap((m) =>
    [
      [-270, -300],
      [TILE * m.w - 270, TILE * m.h - 300],
    ].map(([x = 0, y = 0]) => picture(m.name, 540, 600, (ctx) => at(0, () => Maps.draw(ctx, m, x, y, 540, 600, 0)))),
  )

export const minimaps = (): Picture[] =>
  maps().flatMap((m) => {
    const [x, y] = [TILE * m.def.spawn.x + 16, TILE * m.def.spawn.y + 16]
    return [
      picture(m.name, 400, 400, (ctx) => Maps.miniDraw(ctx, m, 400, 400)),
      picture('around the start', 120, 120, (ctx) => Maps.miniDrawLocal(ctx, m, x, y, 120, 120, 13)),
    ]
  })
