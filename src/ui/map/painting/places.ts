import {
  arc,
  BRUSH_FACE,
  glow,
  type Ink,
  line,
  outlined,
  oval,
  type Point,
  placed,
  rgba,
  shape,
  stroke,
} from '../../../core'
import type { MapId } from '../../../data/words'
import { Maps } from '../../../map'
import type { MapDefinition } from '../../../map/definitions/definition'
import { drawIcon, drawLandmark, nodeColor } from './emblems'
import { at } from './grid'
import type { View } from './painting'

type Ctx = CanvasRenderingContext2D

/** Where the regions lie on the grid. Nobody has drawn those without a place on a map. */
// biome-ignore format: a table
const WORLD_POS: { readonly [map in MapId]: Point | null } = {
  changan:  [250, 500],
  dayanta:  [330, 430],
  jianye:   [520, 640],
  guojing:  [400, 560],
  donghai:  [720, 540],
  longgong: [820, 640],
  huaguo:   [640, 720],
  difu:     [420, 860],
  tiangong: [560, 220],
  yuegong:  [720, 140],
  kunlun:   null,
  guixu:    null,
}

export interface Place {
  definition: MapDefinition
  /** In pixels of the picture. */
  point: Point
}

export function places(): Place[] {
  return Maps.ids().flatMap((id) => placeOf(id) ?? [])
}

function placeOf(id: MapId): Place | null {
  const [definition, spot] = [Maps.def(id), WORLD_POS[id]]
  return definition && spot ? { definition, point: at(...spot) } : null
}

/** Every portal points to where it leads, so a way that goes both ways has an arrow at both ends. */
export function links(ctx: Ctx): void {
  ctx.lineCap = 'round'
  for (const { definition, point } of places()) {
    for (const { to } of definition.portals ?? []) {
      const target = placeOf(to)
      if (target) link(ctx, point, target.point)
    }
  }
}

function link(ctx: Ctx, from: Point, to: Point): void {
  const via = detour(from, to)
  line(ctx, 'rgba(8,18,36,0.45)', 4.5, from, [...via, ...to])
  line(ctx, 'rgba(150,220,255,0.38)', 1.6, from, [...via, ...to])
  const turn = Math.atan2(to[1] - via[1], to[0] - via[0])
  const [x, y] = [to[0] - 19 * Math.cos(turn), to[1] - 19 * Math.sin(turn)]
  placed(ctx, x, y, turn, () => shape(ctx, 'rgba(170,228,255,0.8)', [7, 0], [-4, 5.5], [-4, -5.5]))
}

/** What a way bends towards: its own middle, or a point below it where another place would hide the way. */
function detour(from: Point, to: Point): Point {
  const middle: Point = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2]
  const length = distance(from, to)
  const isHidden = places().some(({ point }) => {
    const [before, after] = [distance(from, point), distance(point, to)]
    return before > 1 && after > 1 && before + after < length + 2
  })
  if (!isHidden) return middle
  const sag = 84 / (from[0] < to[0] ? length : -length)
  return [middle[0] - sag * (to[1] - from[1]), middle[1] + sag * (to[0] - from[0])]
}

export function distance([x0, y0]: Point, [x1, y1]: Point): number {
  return Math.hypot(x1 - x0, y1 - y0)
}

export function nodes(ctx: Ctx, { time, visited, here }: View): void {
  for (const { definition, point } of places()) {
    const isVisited = Boolean(visited[definition.id])
    disc(ctx, point, isVisited ? nodeColor(definition) : null)
    if (isVisited) drawIcon(ctx, definition, point)
    drawLandmark(ctx, definition, point, isVisited)
    const [x, y] = point
    const shine = 0.55 + 0.45 * Math.abs(Math.sin(3 * time))
    if (definition.id === here) arc(ctx, rgba('#FFE9A8', shine), 2.5, x, y, 21, 0, 2 * Math.PI)
  }
}

const NAME: Ink = { font: `bold 13px ${BRUSH_FACE}`, fill: '#FDF6E6', outline: 'rgba(16,10,6,0.85)', width: 3.5 }
const STRANGE_NAME: Ink = { ...NAME, fill: '#9a9aa4' }

export function names(ctx: Ctx, { visited }: View): void {
  ctx.textAlign = 'center'
  for (const { definition, point } of places()) {
    const [x, y] = point
    outlined(ctx, visited[definition.id] ? NAME : STRANGE_NAME, definition.name, x, y + 30)
  }
}

/** A place without a colour is one that the hero hasn't seen. */
function disc(ctx: Ctx, [x, y]: Point, color: string | null): void {
  const [light, strength] = color ? ['#FFE9A8', 0.4] : ['#82828C', 0.12]
  oval(ctx, glow(ctx, [x, y, 2], [x, y, 26], { 0: rgba(light, strength), 1: rgba(light, 0) }), x, y, 26)
  oval(ctx, color ?? '#3a3a44', x, y, 13)
  stroke(ctx, color ? '#FFE9A8' : '#6a6a72', 2.2)
  arc(ctx, 'rgba(255,255,255,0.35)', 1, x - 3, y - 4, 5, Math.PI, 1.6 * Math.PI)
}
