import type { Sprite } from '../../art/pictures'
import { box, hash2, line, rgba, TILE } from '../../core'
import { isDecoration } from '../generation/decoration/catalogue'
import type { MapInstance } from '../instance'
import { barrierOf, landColor } from './barriers'
import { smallCanvas } from './caches'

type Ctx = GameContext

/** The land is divided into squares of so many pixels. Most of them hold one thing. */
const SQUARE = 72

/** The land around a map bears what stands on the map too, dim and far. The corner of the map is at (left, top). */
export function drawWilds(ctx: Ctx, m: MapInstance, left: number, top: number, viewW: number, viewH: number): void {
  const [right, bottom] = [left + TILE * m.w, top + TILE * m.h]
  if (left <= 0 && top <= 0 && right >= viewW && bottom >= viewH) return
  const things = thingsAround(m)
  // Things reach out of their squares, trees far upwards.
  for (let j = Math.floor(-top / SQUARE) - 1; j * SQUARE < viewH - top + 120; j++) {
    for (let i = Math.floor(-left / SQUARE) - 2; i * SQUARE < viewW - left + SQUARE; i++) {
      const hash = hash2(i, j)
      const thing = hash % 8 < 5 && things[(hash >>> 8) % things.length]
      if (!thing) continue
      const { width, height } = thing
      const x = left + i * SQUARE + ((hash >>> 4) % SQUARE) - Math.round(width / 2)
      const y = top + j * SQUARE + ((hash >>> 12) % 40) - height
      const isBeyond = x > right + TILE || y > bottom + TILE || x + width < left - TILE || y + height < top - TILE
      if (isBeyond) ctx.drawImage(thing, x, y)
    }
  }
}

const known = new WeakMap<MapInstance, HTMLCanvasElement[]>()

/** The pictures on the map that can stand outside, each as often as there. */
function thingsAround(m: MapInstance): HTMLCanvasElement[] {
  const things = known.get(m) ?? gather(m)
  known.set(m, things)
  return things
}

function gather({ def, objs }: MapInstance): HTMLCanvasElement[] {
  const barrier = barrierOf(def)
  const isSea = barrier === 'water'
  const haze = rgba(landColor(barrier), 0.6)
  return objs.flatMap((thing) => {
    const { sprite } = thing
    if (!sprite || !isDecoration(thing, isSea ? 'floats' : 'grows')) return []
    return isSea ? [distant(sprite, haze), swell(), swell(), swell()] : [distant(sprite, haze)]
  })
}

function distant(sprite: Sprite, haze: string): HTMLCanvasElement {
  const { width, height, _objKey } = sprite
  return smallCanvas(`${_objKey}|${haze}`, width, height, (ctx) => {
    ctx.drawImage(sprite, 0, 0)
    ctx.globalCompositeOperation = 'source-atop'
    box(ctx, haze, 0, 0, width, height)
  })
}

function swell(): HTMLCanvasElement {
  return smallCanvas('swell', 90, 24, (ctx) => {
    ctx.lineCap = 'round'
    const crest = (x: number, y: number, w: number) =>
      line(ctx, 'rgba(150,200,225,0.25)', 1.6, [x, y], [x + w / 2, y - 6, x + w, y])
    crest(14, 8, 26)
    crest(38, 14, 40)
    crest(4, 20, 22)
  })
}
