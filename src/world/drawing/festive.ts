import type { FestivalTheme } from '../../activities/festivals/festival'
import { Art } from '../../art'
import { H, hash2, round, TILE, W } from '../../core'
import type { CharacterLayer } from '../../map/drawing/frame'
import type { MapInstance, MapObject } from '../../map/instance'
import { YT } from '../../namespace'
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

/** What a festival puts up in the streets that are in view. */
export function festivePieces(ctx: CanvasRenderingContext2D, map: MapInstance): CharacterLayer[] {
  const theme = YT.Fest?.decoTheme(map.id)
  return theme ? lampsOn(map).flatMap((lamp) => pieceAt(ctx, theme, lamp)) : []
}

function pieceAt(ctx: CanvasRenderingContext2D, theme: FestivalTheme, { tx, ty, vb }: MapObject): CharacterLayer[] {
  const { camX, camY } = World
  // The last bits would be alike along a street.
  const piece = Art.festivePiece(theme, hash2(tx, ty) >>> 9)
  const x = TILE * (tx + 0.5) - camX - Art.FESTIVE_FOOT.x
  const y = vb - camY - Art.FESTIVE_FOOT.y
  if (x < -piece.width || x > W || y < -piece.height || y > H) return []
  // Before the post, and behind whoever stands before that.
  return [{ y: vb - camY + 1, draw: () => ctx.drawImage(piece, round(x), round(y)) }]
}
