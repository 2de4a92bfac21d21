/*
 * Paints the street decorations of the festivals, two for each theme, and a string of lights that
 * lies over a pine. `festivePiece` moves the origin to the foot of the piece, lays a shadow there
 * and hands over to the painter that `PIECES` lists, so those painters build upwards with negative
 * y. `pineLights` moves nothing and counts from the corner of its own picture. Depth comes from
 * the order of the calls alone: what is painted later covers what came before.
 */
import type { FestivalTheme } from '../../activities/festivals/festival'
import { box, glow, line, oval, petals, shape, tones } from '../../core'
import { contactShadow, spec } from '../light'
import { ball, inked, slab } from './carpentry'
import { obj, type Sprite } from './sprites'

type Ctx = CanvasRenderingContext2D
type Painter = (ctx: Ctx) => void

/** What people put up for each festival. All of it stands on the origin. */
const PIECES: { readonly [theme in FestivalTheme]: readonly [Painter, Painter] } = {
  midautumn: [jadeRabbit, mooncakes],
  national: [chrysanthemums, drum],
  halloween: [jackOLantern, pumpkins],
  christmas: [presents, fir],
}

/** Where a festive piece stands in its picture. */
export const FESTIVE_FOOT = { x: 24, y: 46 }

/** One of two things that stand in the streets while a festival is held. */
export function festivePiece(theme: FestivalTheme, v = 0): Sprite {
  // Narrows any number to the two places of the pair: 3 gives 1 and 4 gives 0, while -1 and
  // fractions also give 0.
  const variant = v % 2 === 1 ? 1 : 0
  // The key takes the narrowed variant rather than `v`, so 1 and 3 name the same picture. Whatever
  // else comes to shape a piece must go into the key too.
  return obj(`festive|${theme}|${variant}`, 48, 50, (ctx) => {
    // Leaves a painter 24 to either side, 46 above the ground and 4 below it.
    ctx.translate(FESTIVE_FOOT.x, FESTIVE_FOOT.y)
    contactShadow(ctx, 0, -1, 17, 4)
    PIECES[theme][variant](ctx)
  })
}

/**
 * `PIECES` names the painters while the module loads, before these lines are reached. That works
 * because function declarations are hoisted; a `const` arrow would fail there.
 */
function jadeRabbit(ctx: Ctx): void {
  const [fur, ink] = ['#FBF7F0', '#8E8290']
  ball(ctx, fur, ink, 1.4, 14, -7, 3.4)
  ball(ctx, fur, ink, 1.4, 5, -9, 10, 8.5)
  // The ears come before the head, which hides their lower ends: they reach down to about -21, and
  // the head begins at about -25.
  ear(ctx, -8, -0.25)
  ear(ctx, -1, 0.2)
  ball(ctx, fur, ink, 1.4, -5, -18, 8.4, 7.4)
  oval(ctx, '#C8352B', -8.5, -18.5, 1.3, 1.7)
  oval(ctx, '#C8352B', -1.5, -18.5, 1.3, 1.7)
  oval(ctx, '#F4B8C0', -5, -15, 1.3, 0.9)
  line(ctx, '#C8352B', 2.4, [-10, -12], [-4, -9, 2, -12.5])
  oval(ctx, '#E9B84B', -4, -9.6, 1.8)
  spec(ctx, 2, -13, 7, '#FFFFFF', 0.7)
  mooncake(ctx, -11, -4)
}

/**
 * The first oval is 1.2 larger all round than the second, and that margin is the outline. One
 * `turn` for the three keeps them nested.
 */
function ear(ctx: Ctx, x: number, turn: number): void {
  oval(ctx, '#8E8290', x, -30, 3.6, 8.6, turn)
  oval(ctx, '#FBF7F0', x, -30, 2.4, 7.4, turn)
  oval(ctx, '#F4B8C0', x, -29, 1.1, 5, turn)
}

/** Piled up on a low table, with a twig of osmanthus. */
function mooncakes(ctx: Ctx): void {
  for (const x of [-13, 10]) box(ctx, '#5A1E18', x, -7, 3, 7)
  slab(ctx, tones(ctx, [0, -11], [0, -6], { 0: '#C8442E', 1: '#8E2A1E' }), '#4E1812', 1.3, -18, -11, 36, 5, 2)
  // Builds from the bottom up, so that upper cakes overlap lower ones. Row 0 has x at -10, 0 and
  // 10, row 1 at -5 and 5, row 2 at 0.
  for (let row = 0; row < 3; row++) {
    for (let k = 0; k < 3 - row; k++) mooncake(ctx, 10 * k + 5 * row - 10, -14 - 6 * row)
  }
  line(ctx, '#5E7A34', 1.4, [12, -17], [17, -26, 15, -33])
  oval(ctx, '#5E8A3E', 18, -25, 3.6, 1.5, 0.6)
  oval(ctx, '#5E8A3E', 12, -29, 3.6, 1.5, -0.6)
  petals(ctx, '#F5C84A', 15, -33, 4, 1.5, 1.2)
  petals(ctx, '#F5C84A', 17, -29, 4, 1.5, 1.2)
  petals(ctx, '#F5C84A', 14, -25, 4, 1.5, 1.2)
}

/**
 * `x` and `y` are the centre, not the foot. The rabbit's cake at y -4 therefore rests almost on
 * the ground, as it is 3.8 high to either side.
 */
function mooncake(ctx: Ctx, x: number, y: number): void {
  ball(ctx, '#C07A2A', '#7A4616', 1.2, x, y, 5.6, 3.8)
  oval(ctx, '#EDBE62', x, y - 1, 4.4, 2.4)
  oval(ctx, '#B8742A', x, y - 1, 1.5, 0.8)
}

function chrysanthemums(ctx: Ctx): void {
  for (const x of [-10, 0, 10]) oval(ctx, '#3E6E34', x, -16.5, 8, 4.5)
  const clay = tones(ctx, [-11, 0], [11, 0], { 0: '#D8583C', 0.5: '#B8402C', 1: '#8A2A1E' })
  inked(ctx, clay, '#4E1812', 1.3, [-10, -13], [10, -13], [7, 0], [-7, 0])
  // The rim spans -15.5 to -11.5 and so hides both the top edge of the pot at -13 and the lower
  // edge of the leaves.
  slab(ctx, '#D8583C', '#4E1812', 1.2, -12, -15.5, 24, 4, 1.5)
  line(ctx, '#E9B84B', 2, [-9, -7], [9, -7])
  oval(ctx, '#F6D27A', -3, -7, 3, 1.8, 0.4)
  oval(ctx, '#F6D27A', 3, -7, 3, 1.8, -0.4)
  for (const x of [-11, 11]) bloom(ctx, x, -21, '#E0A020', '#FFD95A')
  bloom(ctx, 0, -31, '#E0A020', '#FFD95A')
  for (const x of [-6, 7]) bloom(ctx, x, -27, '#B82E22', '#F0604A')
  bloom(ctx, 0, -20, '#E0A020', '#FFE27A')
}

function bloom(ctx: Ctx, x: number, y: number, color: string, light: string): void {
  petals(ctx, color, x, y, 10, 4, 2.1)
  petals(ctx, light, x, y, 8, 2.2, 1.7)
  oval(ctx, '#FFF3C8', x, y, 1.2)
}

function drum(ctx: Ctx): void {
  // The legs cross at (0, -6), where the barrel then covers them.
  line(ctx, '#6E3A22', 3, [-12, 0], [8, -10])
  line(ctx, '#6E3A22', 3, [12, 0], [-8, -10])
  const barrel = tones(ctx, [-16, 0], [16, 0], { 0: '#B8322A', 0.35: '#E8543E', 1: '#861E1A' })
  inked(ctx, barrel, '#4E1812', 1.5, [-14, -27], [-18, -16, -13, -6], [0, -2, 13, -6], [18, -16, 14, -27])
  // Both rows of nails sag towards the middle to follow the round rims: the upper one lies at
  // -20.4 for k = 0 and at -23.55 for k = 3, just under the edge of the drumhead.
  for (let k = -3; k <= 3; k++) {
    oval(ctx, '#F6D27A', 4.2 * k, -5.2 - 0.2 * k * k + 0.6, 1.1)
    oval(ctx, '#F6D27A', 4.3 * k, -20.4 - 0.35 * k * k, 1.1)
  }
  ball(ctx, '#F8EBCB', '#7A4616', 1.5, 0, -27, 14, 5.4)
  oval(ctx, 'rgba(200,60,40,0.55)', 0, -27, 5, 2)
  line(ctx, '#8E5A2E', 2, [-12, -36], [1, -29])
  line(ctx, '#8E5A2E', 2, [12, -37], [3, -29])
  oval(ctx, '#C8352B', -12, -36, 2.2)
  oval(ctx, '#C8352B', 12, -37, 2.2)
}

function pumpkin(ctx: Ctx, x: number, r: number): void {
  // Centre and half height are equal in size, so a pumpkin of any `r` touches the ground: 17 gives
  // a centre at -13.26 and a top at -26.52.
  const [y, ry] = [-0.78 * r, 0.78 * r]
  ball(ctx, '#D8661E', '#6E2E0E', 1.5, x, y, r, ry)
  // The side ribs reach 0.94 of `r` and stay inside the body. The middle rib follows, to cover
  // their inner edges.
  for (const k of [-0.52, 0.52]) ball(ctx, '#E87A2A', '#A84A14', 0.9, x + k * r, y, 0.42 * r, 0.94 * ry)
  ball(ctx, '#F48E3A', '#A84A14', 0.9, x, y, 0.4 * r, 0.97 * ry)
  line(ctx, '#5E7A34', 3, [x, y - ry + 1], [x + 1, y - ry - 4, x + 4, y - ry - 4])
  spec(ctx, x - 0.4 * r, y - 0.5 * ry, 0.4 * r, '#FFE2B0', 0.6)
}

function jackOLantern(ctx: Ctx): void {
  pumpkin(ctx, 0, 17)
  // One gradient serves eyes, nose and mouth. It is fixed to the canvas and not to a shape, so
  // they seem lit by a single flame; the corners of the mouth, about 11.2 from its centre, still
  // lie within its radius of 13.
  const flame = glow(ctx, [0, -11, 1], [0, -11, 13], { 0: '#FFFBD0', 0.6: '#FFD24A', 1: '#F08A1E' })
  inked(ctx, flame, '#6E2E0E', 1, [-10, -14], [-6, -20], [-2.5, -14])
  inked(ctx, flame, '#6E2E0E', 1, [10, -14], [6, -20], [2.5, -14])
  inked(ctx, flame, '#6E2E0E', 1, [-1.6, -10.5], [0, -13], [1.6, -10.5])
  // Eight points run along the jagged upper edge from left to right, and three return along the
  // lower one.
  inked(
    ctx,
    flame,
    '#6E2E0E',
    1,
    [-11, -9],
    [-6, -7.5],
    [-4, -9],
    [-2, -7],
    [2, -7],
    [4, -9],
    [6, -7.5],
    [11, -9],
    [6, -3],
    [0, -2],
    [-6, -3],
  )
}

function pumpkins(ctx: Ctx): void {
  pumpkin(ctx, 8, 12)
  pumpkin(ctx, -9, 10)
  candy(ctx, '#8E5AC8', -2, -1)
  candy(ctx, '#5EB87A', 18, 0)
  candy(ctx, '#E0567A', -19, 0)
}

function candy(ctx: Ctx, color: string, x: number, y: number): void {
  // The outline passes through the centre twice, which makes two triangles, the twisted ends of
  // the wrapper. The ball then covers the crossing.
  shape(ctx, color, [x - 5, y - 2], [x, y], [x + 5, y - 2], [x + 5, y + 2], [x, y], [x - 5, y + 2])
  ball(ctx, color, 'rgba(40,16,50,0.7)', 0.8, x, y, 2.6)
  oval(ctx, 'rgba(255,255,255,0.7)', x - 0.7, y - 0.8, 0.8)
}

function present(ctx: Ctx, color: string, ribbon: string, x: number, w: number, h: number): void {
  slab(ctx, color, 'rgba(40,14,16,0.85)', 1.3, x, -h, w, h, 1.5)
  // The shaded side goes on before the ribbon, which therefore stays bright. Being inset by 1
  // keeps the outline visible.
  box(ctx, 'rgba(0,0,0,0.16)', x + 0.72 * w, 1 - h, 0.26 * w, h - 2)
  const middle = x + w / 2
  box(ctx, ribbon, middle - 1.6, 1 - h, 3.2, h - 2)
  box(ctx, ribbon, x + 1, -0.5 * h, w - 2, 2.6)
  for (const side of [-1, 1]) ball(ctx, ribbon, 'rgba(60,30,16,0.6)', 0.8, middle + 3.4 * side, -h - 2.4, 3.4, 2.2)
  oval(ctx, ribbon, middle, -h - 1.6, 1.7)
}

/** In the snow. */
function presents(ctx: Ctx): void {
  present(ctx, '#C23A34', '#F6D27A', -16, 19, 22)
  present(ctx, '#3E8A66', '#FBF7F0', 1, 15, 13)
  oval(ctx, '#F4F9FF', -17, -0.5, 4.5, 2.2)
  oval(ctx, '#F4F9FF', 17, -0.5, 4, 2.2)
  oval(ctx, '#F4F9FF', 0, -0.5, 3, 2.2)
}

function fir(ctx: Ctx): void {
  inked(ctx, '#B8402C', '#4E1812', 1.2, [-6, -7], [6, -7], [4.5, 0], [-4.5, 0])
  // From the lowest tier to the highest, so that each covers the tip of the one below. The last
  // tip is at -25 - 15 = -40, where the star sits.
  branches(ctx, -6, 15)
  branches(ctx, -16, 12)
  branches(ctx, -25, 8.5)
  bauble(ctx, '#F0604A', -6, -9)
  bauble(ctx, '#FFD95A', 5, -8)
  bauble(ctx, '#8CC4E8', 0, -13)
  bauble(ctx, '#FFD95A', -4, -20)
  bauble(ctx, '#F0604A', 4, -18)
  bauble(ctx, '#FFD95A', 1, -27)
  petals(ctx, '#FFD95A', 0, -40, 5, 2, 1.6, 1.6, -Math.PI / 2)
  oval(ctx, '#FFF3C8', 0, -40, 1.6)
}

/** With snow on them. */
function branches(ctx: Ctx, y: number, w: number): void {
  // `w` is half the width, and the tip stands 15 above `y`.
  const green = tones(ctx, [-w, 0], [w, 0], { 0: '#4E9A6E', 1: '#245A42' })
  inked(ctx, green, '#163A2C', 1.2, [0, y - 15], [w, y], [0, y + 4, -w, y])
  line(ctx, '#F4F9FF', 2.4, [-w + 1, y], [-w / 2, y + 2.4, -1, y + 1.8])
}

function bauble(ctx: Ctx, color: string, x: number, y: number, r = 1.9): void {
  oval(ctx, color, x, y, r)
  oval(ctx, 'rgba(255,255,255,0.8)', x - 0.3 * r, y - 0.3 * r, 0.3 * r)
}

const LIGHTS = ['#FFD95A', '#F0604A', '#8CC4E8', '#F4F9FF']

/** Lights and a star for a pine, whose picture they cover exactly. */
export function pineLights(): Sprite {
  return obj('festive|pine', 80, 120, (ctx) => {
    for (const [row, reach] of [18, 21, 19, 16, 13].entries()) {
      const y = 36 + 15 * row
      line(ctx, '#F6D27A', 1.2, [40 - reach, y], [40, y + 9, 40 + reach, y])
      // Bulbs hang slightly below the wire: 5.5 under `y` in the middle, 1.1 at the ends. Adding
      // `row` to the colour index shifts the colours by one from wire to wire.
      for (const k of [0, 1, 2, 3, 4]) {
        bauble(
          ctx,
          LIGHTS[(row + k) % LIGHTS.length] ?? '',
          40 + 0.46 * reach * (k - 2),
          y + 5.5 - 1.1 * (k - 2) ** 2,
          2.3,
        )
      }
    }
    // Ten corners, 36 degrees apart, alternate between radius 8 and 3.6. Angle 0 points straight
    // up, so the first corner is (40, 5).
    const points = Array.from({ length: 10 }, (_, k) => {
      const [r, angle] = [k % 2 === 0 ? 8 : 3.6, (k * Math.PI) / 5]
      return [40 + r * Math.sin(angle), 13 - r * Math.cos(angle)] as const
    })
    inked(ctx, '#FFD95A', '#8E5A1E', 1.2, ...points)
  })
}
