/*
 * Gives a region its look on the world map: a colour for its disc, a small sign within the disc
 * and a larger landmark above it. Colour and sign follow from the region's tint and theme, the
 * landmark from its id. The drawing functions work around the origin, which placed has moved to
 * the region's point beforehand, so their numbers are offsets in pixels and negative y is up.
 */
import { arc, box, line, type Point, placed, shape } from '../../../core'
import type { MapId } from '../../../data/words'
import type { MapDefinition } from '../../../map/definitions/definition'

type Ctx = CanvasRenderingContext2D

// What marks a region on the map, in pixels around its point.

export function nodeColor({ tint, theme }: MapDefinition): string {
  // Tints come before themes: a mountain with the tint 'sea' is blue, not green.
  if (tint === 'heaven' || tint === 'moon') return '#DDE6EE'
  if (tint === 'sea') return '#5FA8D8'
  if (tint === 'ghost') return '#9B6FD0'
  if (theme === 'mountain') return '#7CB85E'
  if (theme === 'city') return '#E9B84B'
  return '#6FA34E'
}

/** The sign within the disc. */
export function drawIcon(ctx: Ctx, { tint, theme }: MapDefinition, [x, y]: Point): void {
  placed(ctx, x, y, 0, () => {
    // The order isn't that of nodeColor. Here the theme 'mountain' wins over 'heaven' and 'moon',
    // so such a region has a peak on a pale disc.
    if (tint === 'sea') waves(ctx)
    else if (theme === 'mountain' || tint === 'ghost') peak(ctx)
    else if (tint === 'heaven' || tint === 'moon') hall(ctx, 'rgba(255,255,255,0.7)', [-4, -2, 8, 2], 4, 4)
    else house(ctx)
  })
}

function waves(ctx: Ctx): void {
  // Canvas angles grow clockwise from the right, so minus a quarter turn points up and both arcs
  // become crests.
  const up = -Math.PI / 2
  ctx.lineCap = 'round'
  arc(ctx, 'rgba(255,255,255,0.75)', 1.4, 0, 2, 4.5, up - 0.7, up + 0.7)
  arc(ctx, 'rgba(255,255,255,0.75)', 1.4, -2, 3.5, 3, up - 0.5, up + 0.8)
}

function peak(ctx: Ctx): void {
  shape(ctx, 'rgba(22,18,12,0.6)', [-5, 3], [0, -5], [5, 3])
  shape(ctx, 'rgba(255,255,255,0.25)', [-2, 3], [0, -3], [2, 3])
}

function house(ctx: Ctx): void {
  hall(ctx, 'rgba(24,16,10,0.6)', [-3, 0, 6, 4], 4, 5)
  box(ctx, 'rgba(255,233,168,0.5)', -3, 1, 6, 1.6)
}

/** Walls, and on them a roof with flying eaves that is so wide to either side and so high. */
function hall(
  ctx: Ctx,
  color: string,
  walls: readonly [number, number, number, number],
  eaves: number,
  height: number,
) {
  // The roof's lower edge is the top of the walls. For the house (walls from 0 down, eaves 4,
  // height 5) it goes from (-4, 0) to the tip (0, -5) and on to (4, 0). The control points at (-1,
  // -1.25) and (1, -1.25) lie close to the middle and low, which bends both slopes inwards.
  const top = walls[1]
  const slope = top - 0.25 * height
  box(ctx, color, ...walls)
  shape(ctx, color, [-eaves, top], [-0.25 * eaves, slope, 0, top - height], [0.25 * eaves, slope, eaves, top])
}

const STONE = 'rgba(255,236,190,0.35)'

/** What one sees of the region from afar. It stands on the rim of the disc. */
export function drawLandmark(ctx: Ctx, { id }: MapDefinition, [x, y]: Point, isVisited: boolean): void {
  placed(ctx, x, y - 12, 0, () => {
    // Multiplies with the colour's own opacity: STONE at 0.35 comes out at about 0.12.
    if (!isVisited) ctx.globalAlpha = 0.35
    ctx.lineCap = ctx.lineJoin = 'round'
    // A region without an entry, such as guojing, gets the plain stone.
    const draw = LANDMARKS[id] ?? borderStone
    draw(ctx)
  })
}

/**
 * Read when the module loads, before the functions below it are reached. That works because
 * function declarations are hoisted; as const arrows they would throw here.
 */
const LANDMARKS: { readonly [map in MapId]?: (ctx: Ctx) => void } = {
  dayanta: pagoda,
  huaguo: waterfallCave,
  changan: (ctx) => hall(ctx, STONE, [-8, -6, 16, 8], 9, 9),
  tiangong: cloudTerrace,
  yuegong: cloudTerrace,
  difu: ghostGate,
  longgong: dome,
  jianye: (ctx) => hall(ctx, STONE, [-6, -4, 12, 6], 7, 7),
}

function pagoda(ctx: Ctx): void {
  box(ctx, STONE, -3, -18, 6, 22)
  // Three roofs, 7 pixels apart. Where they cross the tower two coats of 0.35 add up to about
  // 0.58, so they stand out in the same colour.
  for (const h of [-18, -11, -4]) shape(ctx, STONE, [-9, h], [9, h], [5, h + 4], [-5, h + 4])
  shape(ctx, STONE, [-5, -18], [5, -18], [0, -25])
}

function waterfallCave(ctx: Ctx): void {
  shape(ctx, STONE, [-9, -2], [-9, -14, 0, -14], [9, -14, 9, -2])
  for (const x of [-4, 2]) line(ctx, 'rgba(255,255,255,0.6)', 1.2, [x, -14], [x, -2])
}

function cloudTerrace(ctx: Ctx): void {
  hall(ctx, STONE, [-7, -8, 14, 6], 7, 9)
  box(ctx, STONE, -5, 0, 10, 2)
}

function ghostGate(ctx: Ctx): void {
  line(ctx, 'rgba(170,220,255,0.5)', 1.3, [-10, 0], [-10, -16], [10, -16], [10, 0])
  line(ctx, 'rgba(170,220,255,0.5)', 1.3, [-6, -16], [-6, -22], [6, -22], [6, -16])
}

function dome(ctx: Ctx): void {
  // A curve only goes halfway to its control point: the top is at -9, not -14, and the bottom at
  // -1, not 2.
  line(ctx, 'rgba(255,236,190,0.5)', 1.3, [-8, -4], [0, -14, 8, -4], [0, 2, -8, -4])
}

function borderStone(ctx: Ctx): void {
  shape(ctx, STONE, [-6, 0], [0, -12], [6, 0])
}
