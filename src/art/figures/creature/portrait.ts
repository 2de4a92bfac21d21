import { baked, context, rgba } from '../../../core'
import { Art } from '../../art'
import { framed } from '../frame'
import type { Ctx } from './figure'
import { drawCreatureBase } from './painter'
import type { CreatureSpec } from './spec'

/** The edge of the square on which a creature is measured, and where its feet stand on it. */
export const CREATURE_M = 200
const FEET = { x: CREATURE_M / 2, y: 0.9 * CREATURE_M }

/** Fainter pixels, such as those of a halo's rim, don't count. */
const SOLID = 40

/** In whole pixels of the measuring square. */
export interface CreatureBox {
  x: number
  y: number
  w: number
  h: number
}

/** Where nearly all species stand. It serves in browsers that tell no page what its pictures look like. */
const USUAL: CreatureBox = { x: 60, y: 114, w: 72, h: 76 }

/** One box for each record: a species hands out the same one to all who show it. */
const boxes = new WeakMap<CreatureSpec, CreatureBox>()

/** The space that a creature at rest really fills. */
export function measureCreature(spec: CreatureSpec): CreatureBox {
  let box = boxes.get(spec)
  if (!box) {
    box = solidBox(
      baked(CREATURE_M, CREATURE_M, (ctx) => {
        ctx.translate(FEET.x, FEET.y)
        drawCreatureBase(ctx, spec)
      }),
    )
    boxes.set(spec, box)
    // For tools that look into the running game.
    Object.assign(Art, { __creatureBox: measureCreature })
  }
  return box
}

function solidBox(canvas: HTMLCanvasElement): CreatureBox {
  const { width, height } = canvas
  const { data } = context(canvas).getImageData(0, 0, width, height)
  let [left, top, right, bottom] = [width, height, -1, -1]
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if ((data[4 * (y * width + x) + 3] ?? 0) <= SOLID) continue
      left = Math.min(left, x)
      right = Math.max(right, x)
      top = Math.min(top, y)
      bottom = y
    }
  }
  const [w, h] = [right - left + 1, bottom - top + 1]
  // No creature fills the square, or is invisible: the pixels are forged, which may leave some columns at the rim empty.
  if (bottom < 0 || (w > 0.9 * width && h > 0.9 * height)) return USUAL
  return { x: left, y: top, w, h }
}

/** A still portrait. */
export function petAvatar(spec: CreatureSpec, size = 76): HTMLCanvasElement {
  const edge = size || 76
  return baked(edge, edge, (ctx) => petAvatarFrame(ctx, spec, edge))
}

/** Paints a portrait over the square at the origin. `shrink` widens the margin, to leave room for what moves. */
export function petAvatarFrame(ctx: Ctx, spec: CreatureSpec, size = 76, t = 0, shrink = 0): void {
  const edge = size || 76
  const { x, y, w, h } = measureCreature(spec)
  const room = edge - 2 * Math.max(3, 0.07 * edge) * (1 + shrink)
  const scale = Math.min(room / w, room / h)
  framed(ctx, edge, '#2E3A2A', rgba(spec.body?.color || '#7A8', 0.45), 0.45, () => {
    ctx.translate(edge / 2 + scale * (FEET.x - (x + w / 2)), edge / 2 + scale * (FEET.y - (y + h / 2)))
    ctx.scale(scale, scale)
    drawCreatureBase(ctx, spec, t)
  })
}
