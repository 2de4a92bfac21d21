import { Art } from '../../src/art'
import { baked, TILE } from '../../src/core'
import { Maps } from '../../src/map'
import type { MapInstance } from '../../src/map/instance'
import { TILE_NAMES } from '../../src/map/tiles'
import { type Picture, picture } from './sheet'

const SIDE = 12

/** What grows is green and pink, what lies about is grey, what is built is red, and the guardian white. */
const dots: { [type: string]: string } = {
  tree: '#1E5A24',
  bush: '#3E8A3A',
  flower: '#E87AB0',
  rock: '#5A5A5A',
  house: '#C8352B',
  landmark: '#C8352B',
  gate: '#C8352B',
  boss: '#FFFFFF',
}

/** The ground of a map, each tile as large as asked. */
const ground = ({ w, h, ground }: MapInstance, side: number) =>
  baked(w * side, h * side, (ctx) => {
    ctx.imageSmoothingEnabled = true
    ctx.imageSmoothingQuality = 'high'
    for (const [i, code] of ground.entries())
      ctx.drawImage(Art.tile(TILE_NAMES[code] ?? ''), (i % w) * side, Math.floor(i / w) * side, side, side)
  })

/** Every tile in the colour of its ground, struck out where it blocks; things are dots, exits blue. */
const plan = (map: MapInstance): Picture =>
  picture(map.name, map.w * SIDE, map.h * SIDE, (ctx) => {
    ctx.drawImage(ground(map, 1), 0, 0, map.w * SIDE, map.h * SIDE)
    ctx.scale(SIDE, SIDE)
    ctx.fillStyle = '#2A6AF0'
    for (const { x, y } of map.def.portals ?? []) ctx.fillRect(x, y, 1, 1)
    ctx.strokeStyle = 'rgba(0,0,0,0.5)'
    ctx.lineWidth = 0.1
    ctx.beginPath()
    for (const [i, blocked] of map.coll.entries()) {
      if (!blocked) continue
      const [x, y] = [i % map.w, Math.floor(i / map.w)]
      ctx.moveTo(x, y)
      ctx.lineTo(x + 1, y + 1)
    }
    ctx.stroke()
    for (const { type, tx, ty, tw = 1, th = 1 } of map.objs) {
      ctx.fillStyle = dots[type] ?? '#F4D24A'
      ctx.fillRect(tx + tw / 2 - 0.2, ty + th / 2 - 0.2, 0.4, 0.4)
    }
  })

/** Half as large as in the game, with all that stands there. */
const view = (map: MapInstance): Picture =>
  picture(map.name, (map.w * TILE) / 2, (map.h * TILE) / 2, (ctx) => {
    ctx.scale(0.5, 0.5)
    ctx.drawImage(ground(map, TILE), 0, 0)
    for (const { sprite, tx, ty, ox = 0, oy = 0 } of map.objs)
      if (sprite) ctx.drawImage(sprite, tx * TILE + ox, ty * TILE + oy)
  })

const maps = () => Maps.ids().map(Maps.get)

export const plans = (): Picture[] => maps().map(plan)
export const views = (): Picture[] => maps().map(view)
