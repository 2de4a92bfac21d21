import { Art } from '../../art'
import { hash2, TILE } from '../../core'
import { LANDMARK_COLL, LANDMARK_SIZE } from '../landmarks'
import { TT } from '../tiles'
import { type Draft, type Point, tiles } from './draft'

type Cell = [dx: number, dy: number]

/** Builds houses. Only the front blocks, and not at its door, so that people can pass behind a house. */
export function buildHouses(land: Draft): void {
  for (const building of land.def.buildings ?? []) {
    const { x, y, w, h, style, sign, arch = land.def.arch } = building
    const door = Math.floor(w / 2)
    for (const tile of tiles(building)) land.lay(...tile, TT.WOOD)
    land.lay(x + door, y + h - 1, TT.STONE)
    land.objs.push({
      type: 'house',
      tx: x,
      ty: y,
      tw: w,
      th: h,
      sprite: Art.house(w, h, style, sign, arch, hash2(x * 7, y * 13) % 3),
      ox: -TILE / 2,
      oy: -TILE,
      sortY: (y + h) * TILE,
      solid: row(w, h - 1).filter(([dx]) => dx !== door),
    })
  }
}

/** Sets up the landmarks, each in the middle of its footprint and on its lower edge. */
export function setUpLandmarks(land: Draft): void {
  for (const { x, y, type, sign } of land.def.landmarks ?? []) {
    const size = LANDMARK_SIZE[type]
    const sprite = size && Art.landmark(type, sign)
    if (!sprite) continue
    const [w, h] = size
    const { solid, deck } = footing(type, w, h)
    land.decks.push(...deck.map(([dx, dy]): Point => [x + dx, y + dy]))
    land.objs.push({
      type: 'landmark',
      tx: x,
      ty: y,
      tw: w,
      th: h,
      sprite,
      ox: (w * TILE - sprite.width) / 2,
      oy: h * TILE - sprite.height,
      sortY: (y + h) * TILE,
      // A bridge hides nobody who crosses it: only its rear railing stands behind them.
      ...(deck.length > 0 && { vb: (y + 1) * TILE }),
      solid,
    })
  }
}

/** The cells of a landmark that block, and those of a bridge that one walks over. */
function footing(type: string, w: number, h: number): { solid: Cell[]; deck: Cell[] } {
  const rule = LANDMARK_COLL[type] ?? { rows: 1 }
  const rows = Array.from({ length: h }, (_, dy) => row(w, dy))
  if ('rows' in rule) return { solid: rows.slice(-rule.rows).flat(), deck: [] }
  if (rule.cells !== 'rails') return { solid: rule.cells, deck: [] }
  return { solid: [...row(w, 0), ...row(w, h - 1)], deck: rows.slice(1, -1).flat() }
}

function row(w: number, dy: number): Cell[] {
  return Array.from({ length: w }, (_, dx) => [dx, dy])
}

/** Sets up the gate of a city; one passes through its middle. */
export function setUpGate(land: Draft): void {
  const { gate } = land.def
  if (!gate) return
  land.objs.push({
    type: 'gate',
    tx: gate.x,
    ty: gate.y - 3,
    tw: 5,
    th: 4,
    sprite: Art.gate(gate.sign),
    ox: 0,
    oy: 0,
    sortY: (gate.y + 1) * TILE,
    solid: row(5, 3).filter(([dx]) => dx !== 2),
  })
}

/** Leaves a place in the order of drawing for the guardian, who is painted anew in every frame. */
export function postGuardian(land: Draft): void {
  const { boss } = land.def
  if (boss) land.objs.push({ type: 'boss', tx: boss.x, ty: boss.y, sprite: null, sortY: (boss.y + 1) * TILE })
}
