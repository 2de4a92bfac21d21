import { Maps } from '../../src/map'
import type { PlayerRecord } from '../../src/rules/records'
import type { Game } from '../../src/shell/game'
import { World } from '../../src/world'
import { standIn } from '../harness'
import { hero } from '../rules/characters'

/** Puts a new hero into the middle of the tile `@`, on a field without monsters and portals. Each `#` blocks. */
export function field(...rows: string[]): PlayerRecord {
  const player = hero()
  World.init(standIn<Game>({ player, state: 'world' }))
  World.enter('guojing', null)
  const map = Maps.get('guojing')
  const [tiles, w] = [rows.join(''), rows[0]?.length ?? 0]
  World.map = {
    ...map,
    def: { ...map.def, portals: [], encounter: 0 },
    w,
    h: rows.length,
    coll: Uint8Array.from(tiles, (tile) => Number(tile === '#')),
  }
  const start = tiles.indexOf('@')
  const [px, py] = middle(start % w, Math.floor(start / w))
  Object.assign(World, { px, py, input: { x: 0, y: 0 }, stepAcc: 0 })
  return player
}

/** The middle of a tile, in pixels. */
export function middle(x: number, y: number): [x: number, y: number] {
  return [32 * x + 16, 32 * y + 16]
}
