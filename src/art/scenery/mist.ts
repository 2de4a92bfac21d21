import { baked, box, glow, hash2, kept, once, Quality, TILE } from '../../core'
import { airOver, type LandPainter } from './land'

/** Puffs by colour and width. Widths go by steps of 48 pixels, so there are few of them. */
export const _mistSprites = new Map<string, HTMLCanvasElement>()

/** Flat puffs that drift over the ground with the wind. */
export const drawGroundMist: LandPainter = (ctx, land, camX, camY, viewW, viewH, t) => {
  const air = airOver(land)
  const { mist = 0, fog = 0 } = land.def.weather ?? {}
  const weather = Math.max(mist, fog)
  const density = weather > 0.02 ? weather : air.mist
  if (!(density > 0.02)) return

  const count = Math.round((Quality.high() ? 12 : 6) * Math.min(1.2, density))
  const seed = 131 * land.id.length + 17 * land.w + land.h
  const [mapW, mapH] = [TILE * land.w, TILE * land.h]
  kept(ctx, () => {
    for (let i = 0; i < count; i++) {
      const dice = hash2(seed + 7 * i + 1, 977 + i)
      const isFar = i % 2 === 0
      const r = isFar ? 110 + (dice % 50) : 60 + (dice % 34)

      // A puff leaves the map wholly on its right before it comes back on its left.
      const wind = 12 + 3 * (dice % 7)
      const way = (((dice % 1000) / 1000) * mapW + wind * t) % (mapW + 4 * r)
      const x = (way < 0 ? way + mapW + 4 * r : way) - 2 * r + 12 * Math.sin(0.11 * t + 1.7 * i) - camX
      // The shift takes the dice as a signed number: half of the puffs lie above the map, and the mist stays thin.
      const y = (((dice >> 10) % 1000) / 1000) * mapH + 12 * Math.sin(0.09 * t + 2.3 * i) - camY
      if (x < -2 * r || x > viewW + 2 * r || y < -1.5 * r || y > viewH + 1.5 * r) continue

      const breath = 0.72 + 0.28 * Math.sin(0.23 * t + 2.1 * i)
      const alpha = (isFar ? 0.042 : 0.062) * air.mistKept * Math.min(1.25, density) * breath
      if (alpha <= 0.004) continue
      const picture = puff(air.mistColor, Math.max(64, Math.round((2 * r) / 48) * 48))
      ctx.globalAlpha = alpha
      ctx.drawImage(picture, Math.round(x - picture.width / 2), Math.round(y - picture.height / 2))
    }
  })
}

/** A soft ball of mist, pressed flat. */
function puff(color: string, w: number): HTMLCanvasElement {
  return once(_mistSprites, `${color}|${w}`, () => {
    const h = Math.round(0.62 * w)
    return baked(w, h, (ctx) => {
      const soft = { 0: `rgba(${color},0.9)`, 0.55: `rgba(${color},0.42)`, 1: `rgba(${color},0)` }
      ctx.scale(1, h / w)
      box(ctx, glow(ctx, [w / 2, w / 2, w / 32], [w / 2, w / 2, w / 2], soft), 0, 0, w, w)
    })
  })
}
