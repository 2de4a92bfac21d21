import type { Sprite } from '../../art/pictures'
import { BakeBudget, baked, groundShadow, RenderStats, shape, TILE } from '../../core'
import { footOf } from '../generation/roots'
import type { MapObject } from '../instance'
import { type Composite, composites, smallCanvas } from './caches'

/** Where an object touches the ground. */
export interface Shadow {
  /** Buildings also cast a long shadow to the lower right. */
  isLong: boolean
  /** Half its width and half its height. */
  rx: number
  ry: number
  /** Its centre, counted from the corner of the object's picture: below the middle, at the foot. */
  x: number
  y: number
}

export function shadowOf(o: MapObject, sprite: Sprite, isLong: boolean): Shadow {
  const { tw = 1, th = 1 } = o
  const [wide, deep] = isLong ? [0.52, 0.14] : [0.42, 0.1]
  return {
    isLong,
    rx: Math.round(wide * TILE * tw),
    ry: Math.round(deep * TILE * th),
    x: Math.round(sprite.width / 2),
    y: footOf(sprite),
  }
}

/** The box around a shadow, counted like its centre. */
function box({ isLong, rx, ry, x, y }: Shadow): { left: number; top: number; w: number; h: number } {
  const [right, below] = isLong ? [30, 26] : [10, 10]
  return { left: x - rx - 5, top: y - ry - 5, w: 2 * rx + right, h: 2 * ry + below }
}

function picture(shadow: Shadow): HTMLCanvasElement {
  const { isLong, rx, ry } = shadow
  const { w, h } = box(shadow)
  return smallCanvas(`cshadow|${Number(isLong)}|${rx}|${ry}`, w, h, (ctx) => {
    const [x, y] = [rx + 5, ry + 5]
    groundShadow(ctx, x, y, rx, ry, 0, 0, isLong ? 0.32 : 0.22)
    if (!isLong) return
    const [near, far] = [x + 0.8 * rx + 20, x - 0.5 * rx + 20]
    shape(ctx, 'rgba(18,12,6,0.15)', [x + 0.3 * rx, y], [near, y + 14], [far, y + 18], [x - 0.8 * rx, y + 4])
  })
}

export function drawShadow(ctx: GameContext, shadow: Shadow, px: number, py: number): void {
  const { left, top } = box(shadow)
  ctx.drawImage(picture(shadow), px + left, py + top)
}

/** An object in one picture with its shadow, or nothing when this frame has built enough. */
export function composite(sprite: Sprite, shadow: Shadow, isShadowOn: boolean): Composite | undefined {
  const { isLong, rx, ry } = shadow
  const key = `${sprite._objKey}|${Number(isLong)}|${rx}|${ry}|${Number(isShadowOn)}`
  const known = composites.use(key)
  if (known || !BakeBudget.allow()) return known

  const { left, top, w, h } = box(shadow)
  const [_offX, _offY] = [Math.min(0, left), Math.min(0, top)]
  const right = Math.max(sprite.width, left + w)
  const bottom = Math.max(sprite.height, top + h)
  const made = baked(right - _offX, bottom - _offY, (ctx) => {
    if (isShadowOn) drawShadow(ctx, shadow, -_offX, -_offY)
    ctx.drawImage(sprite, -_offX, -_offY)
  })
  RenderStats.objCompositeBakes++
  return composites.add(key, Object.assign(made, { _offX, _offY }))
}
