/*
 * Paints one frame from back to front, and does nothing while there is no map. The cast of the map
 * comes first: its figures go into the map's own drawing, its labels wait until that is done.
 */
import { Art } from '../../art'
import { baked, box, FXOpts, glow, H, W } from '../../core'
import { Maps } from '../../map'
import { World } from '../world'
import { drawMapName } from './banner'
import { castOf } from './people'
import { drawPointer } from './pointer'

/** Draws the world as the player sees it. What comes later lies above. */
export function draw(ctx: GameContext): void {
  const { map, camX, camY, time, fade } = World
  if (!map) return
  const { figures, labels } = castOf(ctx, map)
  Maps.draw(ctx, map, camX, camY, W, H, time, { layers: figures })

  const isAiry = FXOpts.on('ambient')
  if (isAiry) World.drawAmbient(ctx, true)
  for (const label of labels) label()
  if (isAiry) World.drawAmbient(ctx, false)
  if (FXOpts.on('cloud')) Art.drawClouds(ctx, camX, camY, W, H, time)
  World.drawFestDeco(ctx, World.skyName())
  if (FXOpts.on('vignette')) drawVignette(ctx)
  // The night also darkens names and marks. The pointer and the map's name come after it and keep
  // their colours.
  World.drawNight(ctx)

  drawPointer(ctx)
  drawMapName(ctx)
  if (fade > 0) box(ctx, `rgba(0,0,0,${fade})`, 0, 0, W, H)
}

let vignette: HTMLCanvasElement | undefined

/** The edges of the view lie in the shade. */
function drawVignette(ctx: GameContext): void {
  // Painted once, then reused. In units of 36 by 64 the corners lie 36.7 from the centre, within
  // the radius of 46.08, so they stay below the full 0.20.
  vignette ??= baked(W, H, (edges) => {
    const shade = { 0: 'rgba(0,0,0,0)', 0.72: 'rgba(0,0,0,0.03)', 1: 'rgba(10,7,14,0.20)' }
    edges.scale(W / 36, H / 64)
    box(edges, glow(edges, [18, 29.44, 12.24], [18, 32, 46.08], shade), 0, 0, 36, 64)
  })
  ctx.drawImage(vignette, 0, 0)
}
