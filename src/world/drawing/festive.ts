import { Art } from '../../art'
import type { Sprite } from '../../art/pictures'
import { H, hash2, round, TILE, W } from '../../core'
import type { CharacterLayer } from '../../map/drawing/frame'
import type { MapInstance } from '../../map/instance'
import { YT } from '../../namespace'
import { feetOn } from '../points'
import { World } from '../world'
import { perKey } from './caches'

/** Where a festive thing stands on a map, in pixels, and which of the two it is. */
interface Spot {
  x: number
  y: number
  variant: number
}

/**
 * Festive things stand at the foot of what lights a street, where they are seen at night, and beside the doors of houses:
 * in nobody's way.
 */
const spots = perKey((map: MapInstance): Spot[] =>
  map.objs.flatMap(({ type, tx, ty, tw = 1, vb }) => {
    // The last bits would be alike along a street.
    const variant = hash2(tx, ty) >>> 9
    if (type === 'lamp' || type === 'soulLamp') return { x: TILE * (tx + 0.5), y: vb, variant }
    return type === 'house' ? { x: TILE * (tx + tw) - 18, y: vb + 8, variant } : []
  }),
)

/** How far from an envoy his festival's things stand, to either side. */
const STALL = 36

/** What a festival puts up in the streets that are in view, and around its envoy, who is found by it. */
export function festivePieces(ctx: CanvasRenderingContext2D, map: MapInstance): CharacterLayer[] {
  const theme = YT.Fest?.decoTheme(map.id)
  if (!theme) return []
  const place = (variant: number, x: number, y: number) => pieceAt(ctx, Art.festivePiece(theme, variant), x, y)
  const street = spots(map).flatMap(({ x, y, variant }) => place(variant, x, y))
  const envoy = YT.Fest?.npc()
  if (envoy?.map !== map.id) return street
  const { x, y } = feetOn(envoy)
  return [...street, ...place(0, x - STALL, y - 6), ...place(1, x + STALL, y - 6)]
}

/** A thing with its foot at a point of the map, if that is in view. */
function pieceAt(ctx: CanvasRenderingContext2D, piece: Sprite, footX: number, footY: number): CharacterLayer[] {
  const { camX, camY } = World
  const x = footX - camX - Art.FESTIVE_FOOT.x
  const y = footY - camY - Art.FESTIVE_FOOT.y
  if (x < -piece.width || x > W || y < -piece.height || y > H) return []
  // Before the post or the wall, and behind whoever stands before that.
  return [{ y: footY - camY + 1, draw: () => ctx.drawImage(piece, round(x), round(y)) }]
}
