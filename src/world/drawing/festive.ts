import { Art } from '../../art'
import type { Sprite } from '../../art/pictures'
import { H, hash2, round, TILE, W } from '../../core'
import type { CharacterLayer } from '../../map/drawing/frame'
import type { MapInstance, MapObject } from '../../map/instance'
import { YT } from '../../namespace'
import { feetOn } from '../points'
import { World } from '../world'

/** What lights a street. Festive things stand at its foot: there they are seen at night, and in nobody's way. */
const LAMPS: ReadonlySet<string> = new Set(['lamp', 'soulLamp'])

const lamps = new WeakMap<MapInstance, MapObject[]>()

function lampsOn(map: MapInstance): MapObject[] {
  let known = lamps.get(map)
  if (!known) {
    known = map.objs.filter(({ type }) => LAMPS.has(type))
    lamps.set(map, known)
  }
  return known
}

/** How far from an envoy his festival's things stand, to either side. */
const STALL = 36

/** What a festival puts up in the streets that are in view, and around its envoy, who is found by it. */
export function festivePieces(ctx: CanvasRenderingContext2D, map: MapInstance): CharacterLayer[] {
  const theme = YT.Fest?.decoTheme(map.id)
  if (!theme) return []
  const place = (variant: number, x: number, y: number) => pieceAt(ctx, Art.festivePiece(theme, variant), x, y)
  // The last bits would be alike along a street. A thing stands before its post, and behind whoever stands before that.
  const street = lampsOn(map).flatMap(({ tx, ty, vb }) => place(hash2(tx, ty) >>> 9, TILE * (tx + 0.5), vb))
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
  return [{ y: footY - camY + 1, draw: () => ctx.drawImage(piece, round(x), round(y)) }]
}
