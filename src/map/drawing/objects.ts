import type { Sprite } from '../../art/pictures'
import { FXOpts, glow, hash2, kept, oval } from '../../core'
import { YT } from '../../namespace'
import type { MapObject } from '../instance'
import { fitCanvas } from './caches'
import { composite, drawShadow, type Shadow, shadowOf } from './shadows'

type Ctx = GameContext

export const OBJ_COMPOSITE_DEFAULT = true
let isComposed: boolean = OBJ_COMPOSITE_DEFAULT

/** Whether objects are kept together with their shadows. It changes the speed, not the picture. */
export function _setObjComposite(on: unknown): void {
  isComposed = Boolean(on)
}

/** What people live in or look up to: at night it glows. */
const buildings: ReadonlySet<string> = new Set(['house', 'gate', 'landmark'])

/** Draws an object whose picture has its corner at (px, py) on the screen, `time` in seconds. */
export function drawMapObj(ctx: Ctx, o: MapObject, px: number, py: number, time: number): void {
  const { sprite, sprite2, type } = o
  if (!sprite) return
  const isBuilding = buildings.has(type)
  const shadow = shadowOf(o, sprite, isBuilding)
  if (type === 'tree') canopyShade(ctx, o, 0.22 * sprite.width, px + shadow.x, py + shadow.y, time)
  // A banner sways every 0.8 seconds.
  const isSwayed = Math.floor(1.25 * time) % 2 === 1
  stand(ctx, (isSwayed && sprite2) || sprite, shadow, Math.round(px), Math.round(py))
  if (isBuilding) warmGlow(ctx, o, sprite, px, py)
}

function stand(ctx: Ctx, sprite: Sprite, shadow: Shadow, x: number, y: number): void {
  const isShadowOn = FXOpts.on('objShadow')
  const whole = isComposed && composite(sprite, shadow, isShadowOn)
  if (whole) {
    ctx.drawImage(whole, x + whole._offX, y + whole._offY)
    return
  }
  if (isShadowOn) drawShadow(ctx, shadow, x, y)
  ctx.drawImage(sprite, x, y)
}

/** The shade under a tree, which breathes, and the sun that falls through the leaves. */
function canopyShade(ctx: Ctx, { tx, ty }: MapObject, r: number, x: number, y: number, time: number): void {
  const seed = hash2(tx + 7, ty + 13)
  const size = Math.max(32, 16 * Math.round((2 * r) / 16))
  const shade = fitCanvas(`treeshadow|${size}`, size, size, 64, 64, (c) => {
    const dark = { 0: 'rgba(10,16,8,0.15)', 0.45: 'rgba(10,16,8,0.06)', 1: 'rgba(10,16,8,0)' }
    c.fillStyle = glow(c, [32, 32, 6.4], [32, 32, 32], dark)
    c.fillRect(0, 0, 64, 64)
  })
  kept(ctx, () => {
    ctx.globalAlpha = 0.8 + 0.2 * Math.sin(1.2 * time + seed)
    ctx.drawImage(shade, Math.round(x - size / 2), Math.round(y - size / 2))
    ctx.globalCompositeOperation = 'lighter'
    ctx.globalAlpha = 0.09
    ctx.fillStyle = 'rgba(255,240,180,1)'
    ctx.beginPath()
    for (let k = 0; k < 4; k++) {
      const angle = (0.7 * seed + 1.9 * k) % 6.2832
      // The shift takes the seed as a signed number: some flecks lie on the opposite side.
      const distance = r * (0.25 + ((seed >> (k + 1)) % 10) / 24)
      const [fx, fy] = [x + distance * Math.cos(angle), y + 0.8 * distance * Math.sin(angle)]
      ctx.moveTo(fx + 0.1 * r, fy)
      ctx.arc(fx, fy, 0.1 * r, 0, 2 * Math.PI)
    }
    ctx.fill()
  })
}

/** The light of a building, which grows with the night; in the dark some of its windows are lit. */
function warmGlow(ctx: Ctx, { tx, ty }: MapObject, { width, height }: Sprite, px: number, py: number): void {
  const night = YT.World?.nightFactor() ?? 0.25
  const size = Math.max(48, 32 * Math.round((2 * width * (0.42 + 0.16 * night)) / 32))
  const light = fitCanvas(`warmglow|${size}`, size, size, 64, 64, (c) => {
    c.fillStyle = glow(c, [32, 32, 2], [32, 32, 32], { 0: 'rgba(255,182,92,1)', 1: 'rgba(255,182,92,0)' })
    c.fillRect(0, 0, 64, 64)
  })
  kept(ctx, () => {
    ctx.globalCompositeOperation = 'lighter'
    ctx.globalAlpha = Math.min(0.34, 0.04 + 0.26 * night)
    ctx.drawImage(light, Math.round(px + 0.5 * width - size / 2), Math.round(py + 0.44 * height - size / 2))
    if (night <= 0.35) return
    ctx.globalAlpha = 0.25 + 0.3 * night
    const windows = (hash2(tx, ty) % 3) + 1
    for (let i = 0; i < windows; i++) {
      const across = 0.2 + (hash2(tx + i, ty + 2) % 6) / 10
      const down = 0.34 + (hash2(tx, ty + i + 1) % 5) / 9
      oval(ctx, '#FFD98A', px + across * width, py + down * height, 1.6)
    }
  })
}
