import { baked, box, clamp, FXOpts, glow, H, kept, round, TILE, table, W } from '../../core'
import { World } from '../world'
import { perKey } from './caches'

type Ctx = GameContext
type Color = readonly [r: number, g: number, b: number]

export interface SkyTint {
  r: number
  g: number
  b: number
  a: number
}

/** The colour that lies over the world: brown towards dusk, blue at night. */
export function skyTint(): SkyTint {
  const dusk = Math.max(0, 1 - Math.abs((World.skyPhase - 0.72) / 0.13))
  return {
    r: Math.trunc(16 + 120 * dusk),
    g: Math.trunc(24 + 56 * dusk),
    b: Math.trunc(62 - 26 * dusk),
    a: Math.min(0.62, 0.55 * World.nightFactor() + 0.1 * dusk),
  }
}

interface Lamp {
  radius: number
  /** How bright it is at midnight. */
  strength: number
  color: Color
  /** Flames flicker. */
  isFlame: boolean
}

// biome-ignore format: a table
const HERO_LAMP: Lamp = { radius: 150, strength: 0.36, color: [255, 198, 112], isFlame: true }

/** What shines on a map, by the type of the object. */
// biome-ignore format: a table
const LAMPS = table<Lamp>({
  lamp:     { radius: 132, strength: 0.30, color: [255, 184,  96], isFlame: true },
  soulLamp: { radius: 120, strength: 0.30, color: [150, 122, 255], isFlame: false },
  incense:  { radius:  86, strength: 0.26, color: [255, 170,  96], isFlame: false },
})

/** The night falls over everything in the world, and lamps shine through it. */
export function drawNight(ctx: Ctx): void {
  const night = World.nightFactor()
  if (night <= 0.01) return
  const { r, g, b, a } = World.skyTint()
  kept(ctx, () => {
    box(ctx, `rgba(${r},${g},${b},${a})`, 0, 0, W, H)
    if (!FXOpts.on('nightLamp')) return
    ctx.globalCompositeOperation = 'lighter'
    drawLamps(ctx, night)
  })
}

function drawLamps(ctx: Ctx, night: number): void {
  const { map, px, py, camX, camY, time } = World
  const flicker = 0.88 + 0.12 * Math.sin(7 * time)
  const shine = ({ radius, strength, color, isFlame }: Lamp, x: number, y: number) =>
    World._drawLampGlow(ctx, x, y, radius, strength * night * (isFlame ? flicker : 1), color)

  shine(HERO_LAMP, px - camX, py - camY - 24)
  for (const { type, tx, ty } of map?.objs ?? []) {
    const known = LAMPS[type]
    if (!known) continue
    const [x, y] = [TILE * tx + 16 - camX, TILE * ty + 18 - camY]
    if (x >= -220 && x <= W + 220 && y >= -220 && y <= H + 220) shine(known, x, y)
  }
}

/** Adds the light of a lamp. Its size goes by steps of 48 pixels, so that there are few pictures, none of them scaled. */
export function _drawLampGlow(ctx: Ctx, x: number, y: number, rad: number, a: number, col: Color): void {
  const size = Math.max(64, 48 * round((2 * rad) / 48))
  ctx.globalAlpha = clamp(a, 0, 1)
  ctx.drawImage(halo(`${col}`)(size), round(x - size / 2), round(y - size / 2))
  ctx.globalAlpha = 1
}

const halo = perKey((color: string) =>
  perKey((size: number) =>
    baked(size, size, (ctx) => {
      const r = size / 2
      const fading = { 0: `rgba(${color},1)`, 0.45: `rgba(${color},0.4)`, 1: `rgba(${color},0)` }
      box(ctx, glow(ctx, [r, r, 0], [r, r, r], fading), 0, 0, size, size)
    }),
  ),
)
