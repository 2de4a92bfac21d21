import { box, boxOutline, oval, stroke, TILE } from '../../core'
import { DATA } from '../../data'
import type { MapInstance } from '../instance'
import { GROUND_BASE, groundAt } from './ground-base'

type Ctx = CanvasRenderingContext2D

/** A little more than a cell, so that no gap shows between two of them. */
const SEAM = 0.7

/** The whole map in W × H pixels, with its houses, landmarks and exits. */
export function miniDraw(ctx: Ctx, m: MapInstance, W: number, H: number): void {
  const [cw, ch] = [W / m.w, H / m.h]
  for (let ty = 0; ty < m.h; ty++)
    for (let tx = 0; tx < m.w; tx++) box(ctx, GROUND_BASE[groundAt(m, tx, ty)], tx * cw, ty * ch, cw + SEAM, ch + SEAM)

  for (const { type, tx, ty, tw = 1, th = 1 } of m.objs) {
    const [x, y, w, h] = [tx * cw, ty * ch, tw * cw, th * ch]
    if (type === 'house') box(ctx, 'rgba(62,44,30,0.92)', x, y, w, h)
    if (type === 'landmark') boxOutline(ctx, 'rgba(255,214,120,0.85)', 1, x + 0.5, y + 0.5, w - 1, h - 1)
  }
  for (const { x, y } of m.def.portals ?? [])
    oval(ctx, 'rgba(255,220,120,0.9)', (x + 0.5) * cw, (y + 0.5) * ch, Math.max(2, 0.5 * cw))
}

/** So many tiles around a point of the map, given in pixels, with the exits and the people. */
export function miniDrawLocal(
  ctx: Ctx,
  m: MapInstance,
  cxp: number,
  cyp: number,
  W: number,
  H: number,
  viewTiles: number,
): void {
  const [cw, ch] = [W / viewTiles, H / viewTiles]
  const [left, top] = [cxp / TILE - viewTiles / 2, cyp / TILE - viewTiles / 2]
  // One more each way: the first and the last are cut off.
  for (let ty = Math.floor(top); ty <= Math.floor(top) + viewTiles; ty++) {
    for (let tx = Math.floor(left); tx <= Math.floor(left) + viewTiles; tx++) {
      const isInside = tx >= 0 && ty >= 0 && tx < m.w && ty < m.h
      const color = isInside ? GROUND_BASE[groundAt(m, tx, ty)] : '#1c1720'
      box(ctx, color, (tx - left) * cw, (ty - top) * ch, cw + SEAM, ch + SEAM)
    }
  }

  const mark = (color: string, tx: number, ty: number, r: number) => {
    const [x, y] = [(tx + 0.5 - left) * cw, (ty + 0.5 - top) * ch]
    if (x >= -8 && y >= -8 && x <= W + 8 && y <= H + 8) oval(ctx, color, x, y, r)
  }
  for (const { x, y } of m.def.portals ?? []) mark('#FFE9A8', x, y, Math.max(3, 0.42 * cw))
  for (const { map, x, y } of DATA.NPCS) if (map === m.id) mark('#4FD28A', x, y, Math.max(2.4, 0.3 * cw))

  oval(ctx, '#FF5A4A', W / 2, H / 2, Math.max(4, 0.5 * cw))
  stroke(ctx, '#FFF', 1.5)
}
