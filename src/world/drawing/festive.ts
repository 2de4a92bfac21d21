import type { FestivalTheme } from '../../activities/festivals/festival'
import { Art } from '../../art'
import type { Sprite } from '../../art/pictures'
import { H, hash2, round, TILE, W } from '../../core'
import type { CharacterLayer } from '../../map/drawing/frame'
import { isDecoration } from '../../map/generation/decoration/catalogue'
import type { MapInstance, MapObject } from '../../map/instance'
import { YT } from '../../namespace'
import { feetOn } from '../points'
import { World } from '../world'
import { perKey } from './caches'

/** Something that a festival puts up, before a post, a wall or a tree. */
interface Piece {
  picture: Sprite
  /** Its corner on the map, in pixels. */
  x: number
  y: number
  /** The height at which it stands there. */
  foot: number
}

/** How far from an envoy his festival's things stand, to either side. */
const STALL = 36

/** What a festival puts up on a map, as far as it is in view, and around its envoy, who is found by it. */
export function festivePieces(ctx: GameContext, map: MapInstance): CharacterLayer[] {
  const theme = YT.Fest?.decoTheme(map.id)
  if (!theme) return []
  const envoy = YT.Fest?.npc()
  const stall = envoy?.map === map.id ? stallOf(theme, feetOn(envoy)) : []
  const { camX, camY } = World
  return [...dressOf(theme)(map), ...stall].flatMap(({ picture, x: left, y: top, foot }) => {
    const [x, y] = [left - camX, top - camY]
    if (x < -picture.width || x > W || y < -picture.height || y > H) return []
    // Behind whoever stands before it.
    return [{ y: foot - camY + 1, draw: () => ctx.drawImage(picture, round(x), round(y)) }]
  })
}

const dressOf = perKey((theme: FestivalTheme) =>
  perKey((map: MapInstance) => map.objs.flatMap((object) => dress(theme, object))),
)

/** Things stand where they are in nobody's way: at the foot of a lamp, where they are seen at night, and beside a door. */
function dress(theme: FestivalTheme, object: MapObject): Piece[] {
  const { type, kind, tx, ty, tw = 1, ox = 0, oy = 0, vb } = object
  // The last bits would be alike along a street.
  const variant = hash2(tx, ty) >>> 9
  if (isDecoration(object, 'lights')) return [standing(theme, variant, TILE * (tx + 0.5), vb)]
  if (type === 'house' || type === 'landmark') return [standing(theme, variant, TILE * (tx + tw) - 18, vb + 8)]
  const isLit = theme === 'christmas' && type === 'tree' && kind === 'pine'
  return isLit ? [{ picture: Art.pineLights(), x: TILE * tx + ox, y: TILE * ty + oy, foot: vb }] : []
}

function stallOf(theme: FestivalTheme, { x, y }: { x: number; y: number }): Piece[] {
  return [standing(theme, 0, x - STALL, y - 6), standing(theme, 1, x + STALL, y - 6)]
}

/** One of the festival's two things, with its foot at a point of the map. */
function standing(theme: FestivalTheme, variant: number, x: number, foot: number): Piece {
  const { x: dx, y: dy } = Art.FESTIVE_FOOT
  return { picture: Art.festivePiece(theme, variant), x: x - dx, y: foot - dy, foot }
}
