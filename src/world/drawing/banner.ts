import { clamp, kept, lettering, line, on, rounded, stroke, W } from '../../core'
import { World } from '../world'

/** Seconds for which the name of an entered map shows. */
const SHOWN = 2.2

on('map:enter', () => {
  World.mapNameT = SHOWN
})

/** The world's clock at the last frame. */
let lastTime = 0

/** The name of the map that was entered, which fades in and out. */
export function drawMapName(ctx: GameContext): void {
  const passed = clamp(World.time - lastTime, 0, 0.1)
  lastTime = World.time
  const { map, mapNameT } = World
  if (!map || mapNameT <= 0) return
  World.mapNameT -= passed

  const progress = 1 - World.mapNameT / SHOWN
  const alpha = progress < 0.15 ? progress / 0.15 : progress > 0.6 ? (1 - progress) / 0.4 : 1
  const [x, y] = [W / 2, 150]
  kept(ctx, () => {
    ctx.globalAlpha = clamp(alpha, 0, 1)
    rounded(ctx, 'rgba(18,11,5,0.55)', x - 100, y - 24, 200, 48, 12)
    stroke(ctx, 'rgba(233,184,75,0.92)', 2)
    for (const edge of [y - 18, y + 18]) line(ctx, 'rgba(233,184,75,0.5)', 1, [x - 80, edge], [x + 80, edge])
    ctx.shadowColor = 'rgba(255,210,90,0.85)'
    ctx.shadowBlur = 14
    lettering(ctx, '#FFE9A8', 26, map.name, x, y)
  })
}
