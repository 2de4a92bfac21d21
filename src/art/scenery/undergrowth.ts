/*
 * Paints the small things that grow or lie on the ground, each in a box of fixed size. Every
 * exported function hands obj a key, a width, a height and a painter whose coordinates belong to
 * that box. Paint goes on from back to front, so a line moved earlier may vanish under a later
 * one. Rocks and bushes draw their irregularities from one generator seeded by the variant: an
 * extra or missing call to r changes whatever is drawn after it.
 */
import { box, hash2, line, outline, oval, type Point, petals, seeded, shade, shape, stroke } from '../../core'
import { contactShadow } from '../light'
import { within } from './carpentry'
import { obj, type Sprite } from './sprites'

type Ctx = CanvasRenderingContext2D

/** What a variant has of the choices. */
function choice<T>(choices: readonly [T, ...T[]], v: number): T {
  // The index wraps, and Math.abs keeps it from going negative: -4 among three choices gives 1. A
  // fraction or NaN finds no entry and falls back to the first.
  return choices[Math.abs(v) % choices.length] ?? choices[0]
}

export function rock(v: number): Sprite {
  return obj(`rock|${v}`, 40, 40, (ctx) => {
    const r = seeded(hash2(v, 91) + 55)
    const color = choice(['#9A948A', '#8E887E', '#A39D92'], v)
    contactShadow(ctx, 20, 33, 15, 4.5)
    const edge = boulder(r)
    shape(ctx, color, ...edge)
    within(ctx, edge, () => {
      facets(ctx, color)
      weathering(ctx, r)
    })
    outline(ctx, ...edge)
    stroke(ctx, 'rgba(58,52,44,0.6)', 1.4)
    for (let k = 0; k < 3; k++) {
      const x = 9 + 9 * k + 3 * r()
      oval(ctx, shade(color, -0.05), x, 34, 3, 2)
      oval(ctx, 'rgba(255,255,255,0.18)', x - 0.8, 33.2, 1.2, 0.9)
    }
  })
}

/**
 * Ten corners, 36 degrees apart from the top onwards, each 11 to 15.5 from the centre (20, 26) and
 * flattened to 0.82 in height. The angles only grow, so the outline can't cross itself. A first
 * draw of 0.5 gives the radius 13.25 and the corner (20, 15.1).
 */
function boulder(r: () => number): Point[] {
  return Array.from({ length: 10 }, (_, k) => {
    const angle = -Math.PI / 2 + (k * 2 * Math.PI) / 10
    const radius = 11 + 4.5 * r()
    return [20 + Math.cos(angle) * radius, 26 + Math.sin(angle) * radius * 0.82]
  })
}

function facets(ctx: Ctx, color: string): void {
  shape(ctx, shade(color, 0.22), [4, 20], [22, 16], [21, 29], [4, 31])
  shape(ctx, shade(color, -0.22), [22, 29], [36, 21], [36, 34], [21, 34])
  box(ctx, shade(color, -0.32), 4, 29, 32, 6)
}

/** A crack with a lit edge, moss, and the grain of granite. */
function weathering(ctx: Ctx, r: () => number): void {
  const crack = (color: string, width: number) => line(ctx, color, width, [15, 17], [19, 24], [24, 21], [22, 29])
  crack('rgba(255,255,255,0.20)', 1.6)
  crack('rgba(50,44,36,0.55)', 1.05)
  for (let i = 0; i < 6; i++) oval(ctx, 'rgba(86,128,66,0.5)', 12 + 16 * r(), 19 + 5 * r(), 2 + 1.6 * r(), 1.4 + r())
  for (let i = 0; i < 10; i++) {
    const grain = r() < 0.5 ? 'rgba(255,255,255,0.12)' : 'rgba(40,36,30,0.16)'
    oval(ctx, grain, 7 + 26 * r(), 15 + 18 * r(), 1)
  }
}

export function bush(v: number): Sprite {
  return obj(`bush|${v}`, 36, 32, (ctx) => {
    const r = seeded(hash2(v, 73) + 31)
    ctx.lineCap = 'round'
    contactShadow(ctx, 18, 28, 13, 3.5)
    for (const x of [12, 18, 24]) line(ctx, '#5A3F26', 1.5, [x, 28], [x + (r() - 0.5) * 4, 20, x + (r() - 0.5) * 6, 14])
    for (const [i, lobe] of lobes.entries()) {
      // Adding i makes successive lobes differ in green: variant 1 takes the entries 1, 2, 3, 0,
      // 1, 2.
      leafLobe(ctx, choice(['#4E8F45', '#5AA04F', '#69AE5A', '#3E7F3A'], i + v), ...lobe)
    }
    for (let i = 0; i < 10; i++) {
      const x = 6 + 24 * r()
      const y = 10 + 14 * r()
      line(ctx, 'rgba(40,80,40,0.35)', 0.9, [x, y], [x + (r() - 0.5) * 4, y - 2 - 3 * r()])
    }
    const berry = choice(['#E0433E', '#C77FD0', '#F0C24A', '#E86AA0'], v)
    for (let i = 0; i < 5; i++) {
      const x = 7 + 22 * r()
      const y = 12 + 12 * r()
      oval(ctx, berry, x, y, 2)
      oval(ctx, 'rgba(255,255,255,0.6)', x - 0.7, y - 0.7, 0.8)
    }
  })
}

/** From the back to the front. */
const lobes: (readonly [x: number, y: number, radius: number])[] = [
  [9, 17, 8],
  [27, 17, 8],
  [18, 12, 9.5],
  [14, 21, 7],
  [22, 21, 7],
  [18, 18, 8],
]

function leafLobe(ctx: Ctx, color: string, x: number, y: number, radius: number): void {
  oval(ctx, shade(color, -0.18), x, y + 2, radius, 0.92 * radius)
  oval(ctx, color, x, y, radius, 0.92 * radius)
  oval(ctx, 'rgba(160,215,130,0.5)', x - 2, y - 3, 0.42 * radius, 0.32 * radius)
}

type Petals = readonly [outer: string, inner: string]
const petalColors: readonly [Petals, ...Petals[]] = [
  ['#E84A5A', '#F7A8B2'],
  ['#F0C24A', '#FBE6A0'],
  ['#C77FD0', '#EAC7EE'],
  ['#8FB7F0', '#CDE0F8'],
  ['#E88FC0', '#F4C2DE'],
]

const blooms = [
  { x: 14, y: 12, R: 4.4 },
  { x: 8, y: 17, R: 3.2 },
  { x: 20, y: 16, R: 3.4 },
]

/**
 * The variant changes only the petal colours, by remainder: 7 picks the third of the five pairs.
 */
export function flower(v: number): Sprite {
  return obj(`flower|${v}`, 28, 28, (ctx) => {
    ctx.lineCap = 'round'
    for (const x of [9, 19]) oval(ctx, '#4E8F45', x, 22, 4, 2)
    for (const x of [9, 19]) oval(ctx, shade('#4E8F45', -0.14), x, 23, 3, 1.4)
    for (const { x, y } of blooms) line(ctx, '#3E7F3A', 1.4, [14, 25], [14 + (x - 14) / 2, 21, x, y + 4])
    const [outer, inner] = choice(petalColors, v)
    for (const [b, { x, y, R }] of blooms.entries()) {
      // Both rings take the same 0.4 * b, so they change together from head to head: 0, 0.4, 0.8.
      petals(ctx, outer, x, y, 6, R, 0.78 * R, 0.9 * R, 0.4 * b)
      petals(ctx, inner, x, y, 6, 0.5 * R, 0.4 * R, 0.45 * R, 0.4 * b)
      oval(ctx, '#F4C84A', x, y, 0.5 * R)
      petals(ctx, 'rgba(150,90,20,0.8)', x, y, 5, 0.28 * R, 0.7)
      oval(ctx, 'rgba(255,255,255,0.5)', x - 0.3 * R, y - 0.4 * R, 0.25 * R, 0.2 * R)
    }
  })
}

export function reed(): Sprite {
  return obj('reed', 42, 58, (ctx) => {
    ctx.lineCap = 'round'
    contactShadow(ctx, 21, 55, 14, 4)
    // Odd stalks lean right and even ones left, so some neighbours cross: those rooted at 11 and
    // 16 end at 16 and 11.
    for (let i = 0; i < 7; i++) reedStalk(ctx, 6 + 5 * i, i % 2 ? 1 : -1)
  })
}

/** A stalk that leans to a side: -1 left, 1 right. */
function reedStalk(ctx: Ctx, x: number, side: number): void {
  const lean = 3 * side
  const tip = x + 5 * side
  // Both halves of the stalk use this point, so they meet without a gap. For x = 11 and side 1 it
  // is (12.2, 34), and the tip stands at 16.
  const knee = [x + 0.4 * lean, 34] as const
  const node = x + 0.35 * lean
  line(ctx, '#7E8444', 2, [x, 56], knee)
  line(ctx, '#9AA05A', 2, knee, [x + lean, 22, tip, 10])
  line(ctx, '#7E8444', 2, [node, 40], [node + 3.5, 37])
  oval(ctx, '#B6A24C', tip, 8, 2.6, 5.5)
  oval(ctx, '#CDBB66', tip - 0.9, 6.5, 1.2, 3.4)
  line(ctx, 'rgba(230,214,140,0.7)', 0.8, [tip, 3], [tip + 1.5, -1])
}

export function wheat(): Sprite {
  return obj('wheat', 44, 34, (ctx) => {
    ctx.lineCap = 'round'
    contactShadow(ctx, 22, 31, 15, 3.5)
    for (let i = 0; i < 9; i++) wheatStem(ctx, 4 + 4.5 * i)
  })
}

/**
 * The order matters: the stem covers the feet of the leaves, and the ear, from y = 6 to 16, hides
 * the top of the stem at 13. Ears are 4.8 wide but stand 4.5 apart, so neighbours overlap
 * slightly.
 */
function wheatStem(ctx: Ctx, x: number): void {
  line(ctx, '#8FA045', 1.4, [x, 32], [x - 3, 27, x - 5, 24])
  line(ctx, '#8FA045', 1.4, [x, 32], [x + 3, 28, x + 4.5, 25])
  line(ctx, '#C9A24A', 1.8, [x, 32], [x, 13])
  oval(ctx, '#E0B85A', x, 11, 2.4, 5)
  line(ctx, 'rgba(240,214,120,0.8)', 0.7, [x - 1.5, 8], [x - 3, 3])
  line(ctx, 'rgba(240,214,120,0.8)', 0.7, [x, 6.5], [x, 1.5])
  line(ctx, 'rgba(240,214,120,0.8)', 0.7, [x + 1.5, 8], [x + 3, 3])
  box(ctx, 'rgba(255,238,170,0.55)', x - 1.6, 8, 1.2, 6)
}
