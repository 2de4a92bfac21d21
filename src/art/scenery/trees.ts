/*
 * Paints trees of several kinds, on pictures of 80 by 120 with the trunk at x = 40 and the ground
 * at y = 113. `tree` picks a painter by kind and gives it one seeded random source, which the
 * painter passes on to the helpers for trunk, crown, fronds and blossoms. They all draw from that
 * one sequence, so a draw that is added, dropped or moved changes everything painted after it.
 * Most layers overlap, and their order decides what stays visible.
 */
import { clamp, hash2, line, oval, type Point, petals, placed, seeded, shade, shape, table, tones } from '../../core'
import { contactShadow } from '../light'
import { obj, type Sprite } from './sprites'

type Ctx = CanvasRenderingContext2D
/** The next random number. The order of the draws is part of each picture. */
type Random = () => number
type Oval = readonly [x: number, y: number, rx: number, ry: number]

interface Leaves {
  base: string
  mid: string
  light: string
  dark: string
  bright: string
}
/**
 * The order of the arguments is that of the columns in the table below.
 */
const leaves = (base: string, mid: string, light: string, dark: string, bright: string): Leaves => {
  return { base, mid, light, dark, bright }
}

// biome-ignore format: a table
const foliage = {
  //                 base       clumps     highlights dark leaf  bright leaf
  willow:    leaves('#5AA04F', '#6FB258', '#8CC46A', '#4E8F45', '#7CC066'),
  peach:     leaves('#B96A84', '#D98AA0', '#F3B6C6', '#C97F96', '#F7C8D4'),
  osmanthus: leaves('#3F6E3A', '#4E8F45', '#69AE5A', '#3A7038', '#5AA04F'),
  broadleaf: leaves('#2F5E2F', '#4E8F45', '#7CC066', '#3A7038', '#69AE5A'),
}

/** All but these are broadleaf trees. */
const kinds = table<(ctx: Ctx, r: Random) => void>({ pine, willow, peach, palm, osmanthus })

export function tree(kind: string, v = 0): Sprite {
  // An unknown kind is painted as a broadleaf tree but keeps a key of its own.
  return obj(`tree|${kind}|${v}`, 80, 120, (ctx) => {
    const paint = kinds[kind] ?? broadleaf
    ctx.lineCap = 'round'
    contactShadow(ctx, 40, 113, 26, 7)
    // The same kind and v give the same seed, and so the same tree each time. Only the length of
    // the name counts: pine and palm share their random numbers and differ by their painters.
    paint(ctx, seeded(hash2(v, kind.length * 31) + 777))
  })
}

/** Five tiers of needles, the widest on top. */
function pine(ctx: Ctx, r: Random): void {
  trunk(ctx, r, 64, 5, 9, '#6B4A2E')
  for (const [t, color] of ['#2F6B45', '#387A4E', '#438A58', '#2F6B45', '#387A4E'].entries()) {
    const top = 16 + 15 * t
    const base = top + 26
    const w = 30 - 4 * t
    // The dark triangle is the shade. The lighter one on top is narrower and moved up and to the
    // left, so a dark rim stays on the right and below.
    shape(ctx, shade(color, -0.18), [40, top], [40 + w, base], [40 - w, base])
    shape(ctx, color, [38, top - 2], [40 + 0.7 * w, base - 4], [40 - 0.7 * w, base - 4])
    // Needles show on the tiers, not in the air beside them.
    ctx.globalCompositeOperation = 'source-atop'
    for (let i = 0; i < 28; i++) {
      const x = 40 - w + r() * 2 * w
      const y = top + r() * 26
      // Needles lean away from the trunk on both sides.
      line(ctx, shade(color, 0.22), 1, [x, y], [x + (x < 40 ? -2 : 2), y + 4 + 3 * r()])
    }
    // Without this the next tier would show only where something is already painted, and its tips
    // would be lost.
    ctx.globalCompositeOperation = 'source-over'
  }
}

function willow(ctx: Ctx, r: Random): void {
  trunk(ctx, r, 46, 5, 9, '#7A5535')
  line(ctx, '#6B4A2E', 3, [40, 46], [26, 30, 18, 24])
  line(ctx, '#6B4A2E', 3, [40, 46], [54, 30, 62, 24])
  canopy(ctx, r, [40, 26, 34, 15], foliage.willow)
  // Strands start 2.4 pixels apart, from x = 8 to about 73, each shifted by up to one pixel. They
  // are 30 to 56 long, so they end between y = 58 and 84.
  for (let i = 0; i < 28; i++) {
    const x = 8 + 2.4 * i + (r() - 0.5) * 2
    const y = 28 + (r() - 0.5) * 6
    const length = 30 + 26 * r()
    const bend = x + (r() - 0.5) * 10
    line(ctx, '#5AA04F', 1.4, [x, y], [bend, 28 + 0.6 * length, x + (r() - 0.5) * 8, 28 + length])
  }
  for (let i = 0; i < 44; i++) oval(ctx, '#7CC066', 10 + 60 * r(), 34 + 46 * r(), 2, 1.4)
}

function peach(ctx: Ctx, r: Random): void {
  trunk(ctx, r, 50, 5, 9, '#8A5F3B')
  canopy(ctx, r, [40, 38, 33, 22], foliage.peach)
  blossoms(r, 18, [40, 38, 30, 20], (x, y) => {
    petals(ctx, '#FCE3EC', x, y, 5, 1.6, 1.44)
    oval(ctx, '#FFF3C8', x, y, 1.12)
  })
  // The plain `r()` as the share crowds these leaves towards the middle, unlike the blossoms,
  // which spread evenly.
  for (let i = 0; i < 12; i++) oval(ctx, '#5AA04F', ...within([40, 38, 27, 17], angle(r), r()), 3, 2)
}

function palm(ctx: Ctx, r: Random): void {
  const [top, foot, bark] = [52, 8, '#7A5535'] as const
  trunk(ctx, r, top, 4, foot, bark)
  // The scars of old fronds.
  for (let i = 0; i < 7; i++) {
    const y = top + 6 + (i * (107 - top)) / 7
    const w = foot * (0.5 + (0.5 * (113 - y)) / (113 - top))
    line(ctx, shade(bark, -0.26), 1.4, [40 - w, y], [40, y + 2.5, 40 + w, y])
  }
  // Frond k is turned by -2.4 + 0.6 * k: the first points up to the left, the fifth straight to
  // the right, the last down to the left.
  for (let k = 0; k < 9; k++) placed(ctx, 40, top, -2.4 + 0.6 * k, () => frond(ctx, r))
  for (const x of [36, 41, 46]) oval(ctx, '#6E4A2E', x, 56, 3)
}

function osmanthus(ctx: Ctx, r: Random): void {
  trunk(ctx, r, 50, 5, 9, '#8A5F3B')
  canopy(ctx, r, [40, 38, 31, 21], foliage.osmanthus)
  blossoms(r, 44, [40, 38, 28, 19], (x, y) => {
    petals(ctx, '#F4D24A', x, y, 4, 1.4, 1.4)
    oval(ctx, '#FFE9A0', x, y, 1)
  })
}

function broadleaf(ctx: Ctx, r: Random): void {
  trunk(ctx, r, 54, 5, 10, '#8A5F3B')
  line(ctx, '#6B4A2E', 4, [40, 54], [24, 40, 16, 34])
  line(ctx, '#6B4A2E', 4, [40, 54], [56, 40, 64, 34])
  canopy(ctx, r, [40, 34, 34, 24], foliage.broadleaf)
  oval(ctx, 'rgba(150,210,120,0.5)', 30, 26, 8, 5)
}

/** Just short of a full turn. */
const angle = (r: Random) => 6.28 * r()

/** The point of an oval in a direction, at a share of the way to its edge. */
function within([x, y, rx, ry]: Oval, turn: number, share: number): Point {
  // A share of 0 is the centre and 1 the edge. For the oval [40, 38, 27, 17], turn 0 and share 0.5
  // give (53.5, 38).
  return [x + Math.cos(turn) * rx * share, y + Math.sin(turn) * ry * share]
}

/** From the ground up to `top`; `tip` and `foot` are half its width there. */
function trunk(ctx: Ctx, r: Random, top: number, tip: number, foot: number, color: string): void {
  const [left, right] = [40 - foot, 40 + foot]
  const bark = tones(ctx, [left, 0], [right, 0], {
    0: shade(color, -0.3),
    0.42: color,
    0.58: shade(color, 0.2),
    1: shade(color, -0.36),
  })
  shape(ctx, bark, [left, 113], [left - 4, 78, 40 - tip, top], [40 + tip, top], [right + 4, 78, right, 113])
  const flare = shade(color, -0.16)
  // The roots reach 12 pixels past the foot on both sides: with a foot of 9 they span 19 to 61.
  shape(ctx, flare, [left, 113], [left - 9, 109, left - 12, 115], [36, 113, 44, 113], [right + 9, 109, right + 12, 115])
  for (let i = 0; i < 6; i++) {
    // Cracks start at least 3 pixels inside the foot, for a foot of 9 between x = 34 and 46.
    const x = left + 3 + r() * (2 * foot - 6)
    line(ctx, shade(color, -0.34), 1, [x, 112], [x + (r() - 0.5) * 3, top + 8])
  }
  for (let i = 0; i < 2; i++) {
    const y = 86 + 22 * r()
    oval(ctx, shade(color, -0.22), 40 + (r() - 0.5) * foot, y, 1.8 + 1.4 * r())
  }
  line(ctx, shade(color, 0.3), 1.6, [41 - tip, top], [left - 2, 78, left + 2, 112])
}

/** A frond that grows to the right from the origin. */
function frond(ctx: Ctx, r: Random): void {
  line(ctx, '#4E7A2E', 2, [0, 0], [20, 2, 34, 6])
  for (let j = 0; j < 12; j++) {
    const x = 6 + (30 * j) / 12
    const y = 1 + (5 * j) / 12
    // Leaflets stand in pairs, and each draws its own length. As the fronds share one source, no
    // frond simply repeats the numbers of the last.
    line(ctx, '#3E8F45', 1.2, [x, y], [x + 2, y - 5 - 2 * r()])
    line(ctx, '#3E8F45', 1.2, [x, y], [x + 2, y + 5 + 2 * r()])
  }
}

/** Clumps of leaves, lit from the upper left, with single leaves and gaps. */
function canopy(ctx: Ctx, r: Random, crown: Oval, { base, mid, light, dark, bright }: Leaves): void {
  const [x, y, rx, ry] = crown
  oval(ctx, base, ...crown)
  for (let i = 0; i < 9; i++) {
    const [cx, cy] = within(crown, angle(r), 0.2 + 0.6 * r())
    // At most 0.6 of rx. It has to stay below 40, or the limits of the clamp would cross; the
    // widest crown here, 34, gives 20.4.
    const w = rx * (0.38 + 0.22 * r())
    // A clump that reached over the edge of the picture would be cut off straight.
    oval(ctx, mid, clamp(cx, w, 80 - w), cy - 0.12 * ry, w, ry * (0.38 + 0.22 * r()))
  }
  for (let i = 0; i < 6; i++) {
    // For the crown [40, 34, 34, 24] the highlights gather around (31.5, 26.8), within 11.9 pixels
    // sideways and 6.6 up or down.
    const lit = [x - 0.25 * rx + (r() - 0.5) * 0.7 * rx, y - 0.3 * ry + (r() - 0.5) * 0.55 * ry] as const
    oval(ctx, light, ...lit, 0.3 * rx, 0.3 * ry)
  }
  for (let i = 0; i < 60; i++) {
    // One turn serves twice: it places the leaf and tilts it, so that leaves point outwards from
    // the middle.
    const turn = angle(r)
    const leaf = within(crown, turn, Math.sqrt(r()))
    oval(ctx, r() < 0.5 ? dark : bright, ...leaf, 1.7 + 1.7 * r(), 1.3 + 1.4 * r(), turn)
  }
  for (let i = 0; i < 6; i++) {
    const gap = within(crown, angle(r), 0.25 + 0.6 * r())
    oval(ctx, 'rgba(18,38,18,0.16)', ...gap, 2 + 2.5 * r(), 2 + 2.5 * r())
  }
}

/** Spread evenly over a crown. */
function blossoms(r: Random, count: number, crown: Oval, open: (x: number, y: number) => void): void {
  // The root makes up for the area, which grows with the square of the distance: half way out lies
  // a quarter of the crown, and a draw of 0.25 gives a share of 0.5.
  for (let i = 0; i < count; i++) open(...within(crown, angle(r), Math.sqrt(r())))
}
