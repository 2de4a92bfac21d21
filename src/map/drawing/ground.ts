import { Art } from '../../art'
import { BakeBudget, baked, hash2, Quality, RenderStats, TILE } from '../../core'
import type { MapInstance } from '../instance'
import { TT } from '../tiles'
import { chunks } from './caches'
import { GROUND_BASE, groundAt } from './ground-base'
import { drawDetails } from './ground-details'
import { drawSeams } from './seams'

type Ctx = GameContext

/** The edge of a chunk, in tiles and in pixels. */
const TILES = 8
const SIZE = TILES * TILE

/** A part of a map in tiles or chunks; the last row and column belong to it. */
interface Area {
  left: number
  top: number
  right: number
  bottom: number
}

/** The tiles under a view with so many more before and behind it, or null when it looks past the map. */
function tilesUnder(
  m: MapInstance,
  camX: number,
  camY: number,
  viewW: number,
  viewH: number,
  before: number,
  behind: number,
): Area | null {
  const left = Math.max(0, Math.floor(camX / TILE) - before)
  const top = Math.max(0, Math.floor(camY / TILE) - before)
  const right = Math.min(m.w - 1, Math.ceil((camX + viewW) / TILE) + behind)
  const bottom = Math.min(m.h - 1, Math.ceil((camY + viewH) / TILE) + behind)
  return left <= right && top <= bottom ? { left, top, right, bottom } : null
}

const chunkAt = (tile: number) => Math.floor(tile / TILES)

const keys = new WeakMap<MapInstance, string[]>()

/**
 * Names a chunk. Whoever changes a map finds its chunks by the map's id and the bar behind it. Each frame asks for some
 * fifty names, so they are kept.
 */
function keyOf(m: MapInstance, cx: number, cy: number, isFine: boolean): string {
  let known = keys.get(m)
  if (!known) {
    known = []
    keys.set(m, known)
  }
  const fine = isFine ? 1 : 0
  const place = 2 * (cy * m.w + cx) + fine
  known[place] ??= `${m.id}|${fine}|${cx},${cy}`
  return known[place]
}

function bake(m: MapInstance, cx: number, cy: number, isFine: boolean): HTMLCanvasElement {
  const picture = baked(SIZE, SIZE, (ctx) => paint(ctx, m, cx, cy, isFine))
  RenderStats.chunkBakes++
  return chunks.add(keyOf(m, cx, cy, isFine), picture)
}

/** The dry tiles of a chunk, row by row. */
function* landOf(m: MapInstance, cx: number, cy: number) {
  for (let ty = TILES * cy; ty < Math.min(m.h, TILES * (cy + 1)); ty++) {
    for (let tx = TILES * cx; tx < Math.min(m.w, TILES * (cx + 1)); tx++) {
      const kind = groundAt(m, tx, ty)
      if (kind !== 'water') yield { tx, ty, kind }
    }
  }
}

/** Each tile is finished before the next one, which may cover its details. Water moves, and is no part of the picture. */
function paint(ctx: Ctx, m: MapInstance, cx: number, cy: number, isFine: boolean): void {
  for (const { tx, ty, kind } of landOf(m, cx, cy)) {
    const [x, y] = [TILE * tx - SIZE * cx, TILE * ty - SIZE * cy]
    ctx.drawImage(Art.tile(kind, hash2(tx, ty) % 16), x, y)
    if (isFine) drawSeams(ctx, m, tx, ty, x, y)
    drawDetails(ctx, { m, tx, ty, x, y })
  }
}

/** What stands for a chunk until it is painted. */
function fallbackColor(m: MapInstance, cx: number, cy: number): string {
  const [first] = landOf(m, cx, cy)
  return GROUND_BASE[first?.kind ?? 'grass']
}

/**
 * Paints ground around the view before it is seen, the nearest first: at most `budget` chunks, and no more than this
 * frame may still build.
 */
export function preBakeChunks(
  m: MapInstance,
  camX: number,
  camY: number,
  viewW: number,
  viewH: number,
  budget: number,
): void {
  const tiles = tilesUnder(m, camX, camY, viewW, viewH, 9, 8)
  if (!tiles) return
  const isFine = Quality.high()
  const [left, right] = [chunkAt(tiles.left), chunkAt(tiles.right)]
  const [top, bottom] = [chunkAt(tiles.top), chunkAt(tiles.bottom)]
  const missing: { cx: number; cy: number; distance: number }[] = []
  for (let cy = top; cy <= bottom; cy++) {
    for (let cx = left; cx <= right; cx++) {
      if (chunks.entries.has(keyOf(m, cx, cy, isFine))) continue
      missing.push({ cx, cy, distance: (cx - (left + right) / 2) ** 2 + (cy - (top + bottom) / 2) ** 2 })
    }
  }
  missing.sort((a, b) => a.distance - b.distance)
  for (const { cx, cy } of missing.slice(0, budget)) {
    if (!BakeBudget.allow()) return
    bake(m, cx, cy, isFine)
  }
}

/** The ground under the view, and the water that moves on it. */
export function drawGround(
  ctx: Ctx,
  m: MapInstance,
  camX: number,
  camY: number,
  viewW: number,
  viewH: number,
  time: number,
): void {
  const tiles = tilesUnder(m, camX, camY, viewW, viewH, 1, 1)
  if (!tiles) return
  const isFine = Quality.high()
  for (let cy = chunkAt(tiles.top); cy <= chunkAt(tiles.bottom); cy++) {
    for (let cx = chunkAt(tiles.left); cx <= chunkAt(tiles.right); cx++) {
      const [x, y] = [Math.round(SIZE * cx - camX), Math.round(SIZE * cy - camY)]
      const picture = chunks.use(keyOf(m, cx, cy, isFine)) ?? (BakeBudget.allow() ? bake(m, cx, cy, isFine) : undefined)
      if (picture) ctx.drawImage(picture, x, y)
      else {
        ctx.fillStyle = fallbackColor(m, cx, cy)
        ctx.fillRect(x, y, Math.min(SIZE, TILE * m.w - SIZE * cx), Math.min(SIZE, TILE * m.h - SIZE * cy))
        RenderStats.chunkDefers++
      }
    }
  }
  drawWater(ctx, m, tiles, camX, camY, time, isFine)
}

/** Each tile of water is at one of four moments, which follow each other every quarter of a second. */
function drawWater(
  ctx: Ctx,
  m: MapInstance,
  { left, top, right, bottom }: Area,
  camX: number,
  camY: number,
  time: number,
  isFine: boolean,
): void {
  const now = Math.floor(4 * time) % 4
  const moments = [0, 1, 2, 3].map((k) => Art.tile('water', (now + k) % 4))
  for (let ty = top; ty <= bottom; ty++) {
    for (let tx = left; tx <= right; tx++) {
      if (m.ground[ty * m.w + tx] !== TT.WATER) continue
      const x = Math.round(TILE * tx - camX)
      const y = Math.round(TILE * ty - camY)
      const moment = moments[hash2(tx, ty) % 4]
      if (moment) ctx.drawImage(moment, x, y)
      if (isFine) drawSeams(ctx, m, tx, ty, x, y)
    }
  }
}
