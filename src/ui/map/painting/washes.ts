import { baked, box, tones } from '../../../core'
import { HEIGHT, WIDTH } from './grid'

type Ctx = CanvasRenderingContext2D

/** Where a colour begins to run out, and where it is gone. */
type Edge = readonly [x0: number, y0: number, x1: number, y1: number]

/** Paints with much water: the colour runs out towards the edges, where it would end in a cut. */
export function wash(ctx: Ctx, paint: (layer: Ctx) => void, ...edges: Edge[]): void {
  const layer = baked(WIDTH, HEIGHT, (wet) => {
    paint(wet)
    wet.globalCompositeOperation = 'destination-in'
    for (const [x0, y0, x1, y1] of edges)
      box(wet, tones(wet, [x0, y0], [x1, y1], { 0: '#000', 1: '#0000' }), 0, 0, WIDTH, HEIGHT)
  })
  ctx.drawImage(layer, 0, 0)
}
