/*
 * Builds the sprite of a whole house from its size in tiles, style, sign, architecture and
 * variant. `house` turns these into a key, a palette and one `Walls` object, from which the
 * painters of the front take their positions, so that door, windows and hangings stay aligned.
 * They run from back to front: the door covers the posts, the roof covers the wall, and the name
 * board and hangings come last. The roof works from the width of the sprite instead.
 */
import { box, boxOutline, line, oval, shade, shape, TILE, tones } from '../../core'
import { type Palette, toned } from './architecture'
import { inked, signboard, WOODEN } from './carpentry'
import { hangings, type Walls } from './hangings'
import { ridged } from './roofs'
import { obj, type Sprite } from './sprites'

type Ctx = CanvasRenderingContext2D

/**
 * A house over so many tiles: an "inn", a "shop", a "temple" or else a dwelling. The eaves reach 16 pixels further to both
 * sides, and the roof one tile higher. The variant, 0 to 2, chooses the tone of its colours and what hangs outside.
 */
export function house(
  w: number,
  h: number,
  style: string,
  sign?: string | null,
  arch?: string | null,
  variant = 0,
): Sprite {
  // Truncates, then wraps: 4 and 1.5 both give 1. `%` keeps the sign, so the range 0 to 2 holds
  // for variants from 0 up.
  const v = (variant | 0) % 3
  // Holds every input that changes the picture. A null, undefined or empty sign paints the same
  // house and so shares one key.
  const key = ['house', w, h, style, sign || '', arch || '', v].join('|')
  return obj(key, w * TILE + 32, (h + 1) * TILE, (ctx) => {
    const colors = toned(arch || '', v)
    // The middle must stay halfway between the walls, (18 + w * TILE + 14) / 2, because the
    // windows are mirrored around it. It is also half the width of the sprite, where the roof has
    // its peak.
    const walls: Walls = {
      left: 18,
      right: w * TILE + 14,
      top: TILE,
      foot: (h + 0.6) * TILE,
      middle: (w * TILE) / 2 + 16,
    }
    wall(ctx, walls, style === 'inn' ? colors.wall2 : colors.wall, colors)
    posts(ctx, walls, w >= 4, colors)
    door(ctx, walls, colors)
    if (w >= 3) windows(ctx, walls, colors)
    roof(ctx, w * TILE + 32, colors)
    if (sign) nameBoard(ctx, walls, style, sign)
    hangings(ctx, style, walls, v)
  })
}

/** The front, and the right side going back. */
function wall(ctx: Ctx, { left, right, top, foot }: Walls, color: string, colors: Palette): void {
  shape(ctx, shade(color, -0.3), [right, top], [right + 10, top - 6], [right + 10, foot], [right, foot])
  box(ctx, shade(colors.sideSkirt, -0.2), right, foot - 10, 10, 12)
  box(ctx, shade(colors.pillar, -0.2), right, top, 10, 8)
  box(ctx, shade(colors.pillar, -0.2), right, foot - 14, 10, 14)
  const w = right - left
  box(ctx, color, left, top, w, foot - top)
  boxOutline(ctx, shade(colors.wall, -0.18), 1, left + 0.5, top + 0.5, w - 1, foot - top - 1)
  box(ctx, colors.eave, left, top + 6, w, 6)
  // Diamonds 8 pixels wide, 13 apart, on the beam. The first begins at left + 1 and the last ends
  // before right - 1.
  for (let x = left + 5; x < right - 5; x += 13) {
    shape(ctx, 'rgba(233,184,75,0.55)', [x - 4, top + 9.5], [x, top + 7], [x + 4, top + 9.5], [x, top + 12])
  }
  box(ctx, colors.sideSkirt, left, foot - 10, w, 10)
}

function posts(ctx: Ctx, { left, right, top, foot, middle }: Walls, three: boolean, { pillar }: Palette): void {
  // The middle post stands where the door goes. The door is painted later, which leaves only the
  // part above its frame visible.
  for (const x of three ? [left, right - 8, middle - 4] : [left, right - 8]) box(ctx, pillar, x, top, 8, foot - top)
}

/** Its frame is 3 pixels wider to both sides. */
function doorWidth({ left, right }: Walls): number {
  // A front 100 pixels wide gets a door of 34; from about 135 on it stays at 46. `windows` uses
  // the same width to keep clear of the door.
  return Math.min(46, 0.34 * (right - left))
}

function door(ctx: Ctx, walls: Walls, { eave, trim }: Palette): void {
  const { top, foot, middle } = walls
  const w = doorWidth(walls)
  const h = Math.min(56, 0.62 * (foot - top))
  const x = middle - w / 2
  const y = foot - h
  box(ctx, shade(eave, -0.1), x - 3, y - 4, w + 6, h + 4)
  box(ctx, '#33271C', x, y, w, h)
  boxOutline(ctx, trim, 1.6, x + 3, y + 3, w - 6, h - 6)
  for (const side of [-6, 6]) oval(ctx, trim, middle + side, y + 0.52 * h, 2.6)
  for (const row of [0.14, 0.3, 0.46]) {
    for (const column of [0.2, 0.5, 0.8]) oval(ctx, 'rgba(233,184,75,0.55)', x + column * w, y + row * h, 1.5)
  }
}

/** One to each side of the door, with some wall between. */
function windows(ctx: Ctx, walls: Walls, { pillar }: Palette): void {
  const { left, right, top, foot, middle } = walls
  // Ends 7 pixels before the door, so 4 before its frame. A front of 140 gives 70 - 23 - 7 - 14 =
  // 26. Below about 64 nothing would be left, hence the least width in `house`.
  const w = Math.min(30, middle - doorWidth(walls) / 2 - 7 - (left + 14))
  const y = top + 0.22 * (foot - top)
  for (const x of [left + 14, right - 14 - w]) {
    box(ctx, pillar, x, y, w, 26)
    box(ctx, '#E3D3A8', x + 2, y + 2, w - 4, 22)
    for (const bar of [26 / 3, 52 / 3]) line(ctx, pillar, 1.4, [x, y + bar], [x + w, y + bar])
    for (let bar = 10; bar < w - 2; bar += 10) line(ctx, pillar, 1.4, [x + bar, y], [x + bar, y + 26])
  }
}

/** That of a temple hangs lower, below its motto. */
function nameBoard(ctx: Ctx, { left, right, top, middle }: Walls, style: string, sign: string): void {
  const y = top + (style === 'temple' ? 38 : 25)
  signboard(ctx, WOODEN, middle, y, Math.min(96, 0.7 * (right - left)), 26, 19, sign)
}

/** It reaches over the whole sprite, whose edges cut its corners. */
function roof(ctx: Ctx, w: number, colors: Palette): void {
  const middle = w / 2
  const eaves = 38
  const peak = 2.56
  // Runs back from the right end to the left one and closes both layers of the roof, so their
  // lower edges coincide.
  const lowerEdge = [middle, 37.12, -12, eaves] as const
  ridged(ctx, middle, 8, 0.23 * w, 5, colors.ridge, () => {
    // The rear layer has its peak 4 pixels further right and 3 higher, and shows as a rim once the
    // front layer covers it.
    inked(
      ctx,
      colors.roofTop,
      shade(colors.roofTop, -0.25),
      1.2,
      [-10, 34],
      [0.18 * w, 11.4, middle + 4, peak - 3],
      [0.82 * w + 4, 11.4, w + 15, 34],
      [w + 12, eaves],
      lowerEdge,
    )
    inked(
      ctx,
      tones(ctx, [0, peak], [0, 37.12], { 0: colors.roofA, 0.55: colors.roofB, 1: colors.roofC }),
      colors.roofStroke,
      2,
      [-12, eaves],
      [0.18 * w, 14.4, middle, peak],
      [0.82 * w, 14.4, w + 12, eaves],
      lowerEdge,
    )
    for (let i = 1; i < 10; i++) {
      // Nine lines, evenly spread along the eaves, draw together to 12% of their distance from the
      // middle. In a sprite 128 wide the first runs from x = 3.2 to about 56.7; the fifth is
      // upright.
      const x = -12 + (i / 10) * (w + 24)
      const bend = [(x + middle) / 2, eaves + 0.55 * (peak - eaves)] as const
      line(ctx, colors.tile, 1.4, [x, eaves], [...bend, middle + 0.12 * (x - middle), peak + 3])
    }
    for (let x = -9; x < w + 10; x += 6) oval(ctx, colors.roofBase, x, 37, 2.1)
  })
}
