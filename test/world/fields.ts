import { Maps } from '../../src/map'
import type { PlayerRecord } from '../../src/rules/records'
import { abroad, given } from './abroad'

/** Puts a new hero into the middle of the tile `@`, on a field without monsters and portals. Each `#` blocks. */
export function field(...rows: string[]): PlayerRecord {
  const { player } = abroad('guojing', 20, 20)
  const map = Maps.get('guojing')
  const [tiles, w] = [rows.join(''), rows[0]?.length ?? 0]
  const start = tiles.indexOf('@')
  const [px, py] = middle(start % w, Math.floor(start / w))
  const land = {
    ...map,
    def: { ...map.def, portals: [], encounter: 0 },
    w,
    h: rows.length,
    coll: Uint8Array.from(tiles, (tile) => Number(tile === '#')),
  }
  given({ map: land, px, py })
  return player
}

/** The middle of a tile, in pixels. */
export function middle(x: number, y: number): [x: number, y: number] {
  return [32 * x + 16, 32 * y + 16]
}
