import { SOLID_TILE, TT } from '../tiles'
import type { Draft } from './draft'

/** 1 where the ground blocks, or something that stands on it. */
export function obstacles(land: Draft): Uint8Array {
  const blocked = land.ground.map((code) => (SOLID_TILE.has(code) ? 1 : 0))
  for (const { tx, ty, solid = [] } of land.objs)
    for (const [dx, dy] of solid) if (land.inside(tx + dx, ty + dy)) blocked[(ty + dy) * land.w + tx + dx] = 1
  return blocked
}

/** 1 where one can't walk: bridges lead over whatever blocks below them. */
export function collision(land: Draft): Uint8Array {
  const blocked = obstacles(land)
  for (const [x, y] of land.decks) if (land.inside(x, y)) blocked[y * land.w + x] = 0
  return blocked
}

/** 1 where the ground is water. */
export function waterMask(land: Draft): Uint8Array {
  return land.ground.map((code) => (code === TT.WATER ? 1 : 0))
}
