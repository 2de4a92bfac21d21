import { H, W } from '../../core'
import { Maps } from '../../map'
import { World } from '../world'

export function draw(ctx: CanvasRenderingContext2D): void {
  if (World.map) Maps.draw(ctx, World.map, World.camX, World.camY, W, H, World.time)
}
