/*
 * Each kind of weather is a record of how many particles it has, what they start with, how they
 * move and how they are drawn. `_mkAmb` lays the result of `begin` over its defaults,
 * `updateAmbient` calls `move` and then brings back what has left the view, and `drawAmbient` sets
 * opacity and blending before `draw`. One record serves all particles of its kind, so whatever
 * changes must live in the particle. Names are looked up through `kindOf`.
 */
import { H, pick, rand, type Table, table, W } from '../../core'
import { bank, shine, spark, stamp, streak, turned, twinkle } from './painting'
import type { AmbientParticle as Particle } from './particle'
import * as sprites from './sprites'

/** One kind of weather. */
export interface Kind {
  /** How many there are at full strength. */
  count: number
  /** Behind the names and marks of people. */
  isFar?: boolean
  /** Its light is added to what lies behind it. */
  shines?: boolean
  /** Where it comes back when it has left the view; else anywhere. */
  comesBack?: 'above' | 'opposite'
  /** What it has of its own, in a view of w × h. The order of the fields is that of the random draws. */
  begin?(w: number, h: number, wind: number): Partial<Particle>
  /**
   * The shift of the camera is already taken off when this runs, and the check for leaving the
   * view comes after it. A kind that wants its own way back must therefore act here, before the
   * margin of 48 pixels is passed.
   */
  move(p: Particle, dt: number): void
  /** Its opacity is set already. */
  draw(ctx: GameContext, p: Particle, time: number): void
}

/** Puts it anywhere in the view. */
export function scatter(p: Particle): void {
  p.x = rand(0, W)
  p.y = rand(0, H)
}

function fly(p: Particle, dt: number): void {
  p.x += p.vx * dt
  p.y += p.vy * dt
}

/** Falls or rises, and sways from side to side. */
function sway(p: Particle, dt: number, width: number, pace: number): void {
  p.y += p.vy * dt
  // `width` is a speed, not a distance: the swing from side to side is 2 * width / pace pixels.
  // Snow with s = 1 has width 10 and pace 1, so it swings over 20 pixels.
  p.x += width * Math.sin(p.ph) * dt
  p.ph += pace * dt
}

const rain: Kind = {
  count: 200,
  comesBack: 'above',
  begin: (_w, h) => ({
    y: rand(-48, h + 48),
    vy: rand(460, 660),
    vx: rand(70, 100),
    len: rand(11, 21),
    a: rand(0.2, 0.4),
    s: rand(1.1, 2.1),
  }),
  move: fly,
  // The tail points against the flight: vx = 100 and len = 20 give (-2, -20), up and slightly
  // back. Only the middle half of the picture is painted, so a drawn width of 2 * s shows a drop s
  // pixels wide.
  draw: (ctx, p) => streak(ctx, sprites.drop('rgba(190,214,238,1)'), p, -0.02 * p.vx, -(p.len ?? 0), 2 * p.s),
}

const splash: Kind = {
  count: 60,
  begin: (w, h) => ({ x: rand(0, w), y: rand(0, h), s: rand(0.5, 1.2), a: 0.55, life: rand(0.35, 0.65) }),
  move(p, dt) {
    p.life -= dt
    if (p.life > 0) return
    scatter(p)
    // `_mkAmb` copied the first `life` into `max`, so each splash keeps its own span through all
    // its returns. Renewing it here also keeps `left` above 0 when it is drawn.
    p.life = p.max
    p.s = rand(0.5, 1.2)
  },
  draw(ctx, p) {
    const left = p.life / p.max
    ctx.globalAlpha = p.a * left
    // The outer ring has radius 10 in a picture of 24, hence the factor 2.4: what follows is the
    // radius in pixels. It grows from 2 * s to nearly 7 * s while the splash fades.
    stamp(ctx, sprites.splash('rgba(202,226,246,1)'), p.x, p.y, 2.4 * (2 + 5 * (1 - left)) * p.s)
  },
}

const spray: Kind = {
  count: 55,
  begin: (w, h) => ({
    x: rand(0, w),
    y: rand(0, h),
    vx: rand(-13, 13),
    vy: rand(-8, -30),
    a: rand(0.35, 0.65),
    s: rand(0.5, 1.3),
    life: rand(0.5, 1.3),
  }),
  move(p, dt) {
    // Gravity: a drop thrown up at 30 pixels a second turns after half a second, some 7.5 pixels
    // higher.
    p.vy += 60 * dt
    fly(p, dt)
    p.life -= dt
    if (p.life > 0) return
    scatter(p)
    p.vx = rand(-13, 13)
    // Gravity has changed `vy` by now. Without a new throw, the drop would start its next life
    // with the speed of its fall.
    p.vy = rand(-8, -30)
    p.life = p.max
  },
  draw(ctx, p) {
    const left = p.life / p.max
    ctx.globalAlpha = p.a * left
    // The ring has radius 7 in a picture of 16, so 16 / 7 turns the radius, from 1.5 * s to almost
    // 5.5 * s, into the picture's size.
    stamp(ctx, sprites.spray('#EAF6FF'), p.x, p.y, (16 / 7) * (1.5 + 4 * (1 - left)) * p.s)
  },
}

const snow: Kind = {
  count: 130,
  comesBack: 'above',
  begin: () => ({ vy: rand(24, 54), s: rand(0.9, 2.5), a: rand(0.55, 0.95) }),
  move: (p, dt) => sway(p, dt, 10, 0.7 + 0.3 * p.s),
  draw: (ctx, p) => stamp(ctx, sprites.disc('#FFFFFF'), p.x, p.y, 4.4 * p.s),
}

const petals: Kind = {
  count: 70,
  begin: () => ({
    vy: rand(18, 42),
    s: rand(0.8, 2),
    a: rand(0.65, 0.95),
    c: pick(['#F6C9D8', '#FBE3EC', '#F2DCA8', '#E8D2B0']),
  }),
  move(p, dt) {
    sway(p, dt, 16, 1)
    p.rot += p.vr * dt
  },
  draw: (ctx, p) => turned(ctx, sprites.petal(p.c), p, p.rot, -8 * p.s, -6 * p.s, 16 * p.s, 12 * p.s),
}

const osmanthus: Kind = {
  count: 60,
  begin: () => ({
    vy: rand(14, 32),
    s: rand(0.7, 1.7),
    a: rand(0.6, 0.9),
    rot: rand(0, 6.28),
    c: pick(['#F2C84A', '#E8B84A', '#F5D878', '#D8A83A']),
  }),
  move(p, dt) {
    sway(p, dt, 12, 0.8)
    p.rot += 0.6 * p.vr * dt
  },
  draw: (ctx, p) => turned(ctx, sprites.osmanthus(p.c), p, p.rot, -8 * p.s, -8 * p.s, 16 * p.s, 16 * p.s),
}

const sand: Kind = {
  count: 120,
  begin: () => ({
    vy: rand(-7, 7),
    vx: rand(110, 200),
    s: rand(0.9, 2.2),
    a: rand(0.34, 0.64),
    c: pick(['#D8BE8C', '#C9A877', '#E2CE9C']),
  }),
  move(p, dt) {
    fly(p, dt)
    // Taken back at 10 pixels past the right edge, before the general check could scatter it, so
    // the sand keeps streaming in from the left.
    if (p.x <= W + 10) return
    p.x = -10
    p.y = rand(0, H)
  },
  draw: (ctx, p) => streak(ctx, sprites.grain(p.c), p, -0.04 * p.vx, -0.04 * p.vy, 1.4 * p.s),
}

const bubbles: Kind = {
  count: 95,
  begin: (_w, h) => ({
    y: rand(0, h),
    vy: rand(-28, -68),
    vx: rand(-4, 4),
    s: rand(0.8, 2.2),
    a: rand(0.22, 0.4),
    c: pick(['#BFE6FF', '#9FD0F0', '#DFF4FF', '#CFEFFF']),
  }),
  move(p, dt) {
    // `vx` serves as the width of the sway here, not as a steady drift; its sign decides to which
    // side the bubble leans first.
    sway(p, dt, p.vx, 1)
    if (p.y >= -24) return
    scatter(p)
    p.ph = rand(0, 6.28)
  },
  draw: (ctx, p) => stamp(ctx, sprites.bubble(p.c), p.x, p.y, 12 * p.s),
}

const fog: Kind = {
  count: 18,
  isFar: true,
  comesBack: 'opposite',
  begin: (_w, _h, wind) => ({
    vx: wind * rand(10, 26),
    w: rand(200, 440),
    h: rand(70, 150),
    a: rand(0.1, 0.2),
    c: pick(['#AEB9C6', '#9FB0C4', '#C3CBD6']),
  }),
  move: fly,
  draw: bank,
}

const mist: Kind = {
  ...fog,
  count: 24,
  begin: (_w, h, wind) => ({
    y: rand(0.45 * h, h),
    vx: wind * rand(10, 26),
    w: rand(240, 520),
    h: rand(90, 190),
    a: rand(0.12, 0.22),
    c: pick(['#9FC4D8', '#B6D2E0', '#A9C8DA']),
  }),
}

const cloud: Kind = {
  count: 12,
  isFar: true,
  begin: (_w, h) => ({
    y: rand(0, 0.42 * h),
    vx: rand(8, 18),
    w: rand(120, 290),
    h: rand(30, 64),
    a: rand(0.06, 0.12),
    c: '#FFFFFF',
  }),
  move: fly,
  // `w` is half the drawn width: w = 200 and h = 40 give a picture of 400 × 60 around the
  // particle.
  draw: (ctx, { x, y, c, w = 0, h = 0 }) => ctx.drawImage(sprites.cloud(c), x - w, y - 0.75 * h, 2 * w, 1.5 * h),
}

const fireflies: Kind = {
  count: 55,
  shines: true,
  begin: (_w, h) => ({
    y: rand(0.05 * h, 0.95 * h),
    vx: rand(-11, 11),
    vy: rand(-8, 8),
    s: rand(1, 2.6),
    a: 0.7,
    c: pick(['#C8FF8C', '#DFFBA0', '#BFF0A0']),
  }),
  move(p, dt) {
    p.x += (p.vx + 10 * Math.sin(p.ph)) * dt
    // The height swings at 0.7 of the pace of the sideways motion, so the path doesn't close into
    // a plain loop.
    p.y += (p.vy + 8 * Math.cos(0.7 * p.ph)) * dt
    p.ph += 1.6 * dt
  },
  // `spark` sets the opacity itself, so `p.a` has to be multiplied in: 0.7 * 0.9 = 0.63 at the
  // brightest.
  draw: (ctx, p, time) => spark(ctx, p, p.a * twinkle(p, time, 1.6, 0.35, 0.55), 1.8, 5, 0.4),
}

const ghostfire: Kind = {
  count: 46,
  shines: true,
  begin: (_w, h) => ({ y: rand(0.4 * h, h), vy: rand(-16, -38), vx: rand(-7, 7), s: rand(1.4, 3.4), a: 0.6 }),
  move: (p, dt) => sway(p, dt, p.vx, 2.2),
  draw(ctx, p, time) {
    const light = twinkle(p, time, 3, 0.4, 0.5)
    shine(ctx, '#5FC8FF', p.x, p.y, 2.2 * p.s, light)
    shine(ctx, '#3C8CFF', p.x, p.y - 2 * p.s, 4.4 * p.s, 0.45 * light)
  },
}

const embers: Kind = {
  count: 48,
  shines: true,
  begin: (_w, h) => ({
    y: rand(0.5 * h, h),
    vy: rand(-22, -52),
    vx: rand(-8, 8),
    s: rand(0.7, 1.8),
    a: 0.6,
    c: pick(['#FF9A3C', '#FFB24A', '#FF7A30']),
  }),
  move: (p, dt) => sway(p, dt, p.vx, 2),
  draw: (ctx, p, time) => spark(ctx, p, twinkle(p, time, 2, 0.4, 0.5), 1.8, 4, 0.4),
}

const stars: Kind = {
  count: 120,
  isFar: true,
  shines: true,
  begin: (_w, h) => ({ y: rand(0, 0.6 * h), s: rand(0.6, 2), a: 0.9, c: pick(['#FFFFFF', '#FFF6D8', '#DCEBFF']) }),
  move(p, dt) {
    // Stars don't move by themselves. `twinkle` adds this phase to the time, so larger stars
    // flicker faster.
    p.ph += (1 + p.s) * dt
  },
  draw: (ctx, p, time) => spark(ctx, p, p.a * twinkle(p, time, 1.5, 0.5, 0.5), 1.8, 4.5, 0.5),
}

const galaxy: Kind = {
  ...stars,
  count: 90,
  begin: (_w, h) => ({
    y: rand(0, 0.55 * h),
    s: rand(0.7, 2.3),
    a: 0.9,
    c: pick(['#FFFFFF', '#FFF6DC', '#DCEBFF', '#FFE6C8']),
  }),
  draw(ctx, p, time) {
    const light = p.a * twinkle(p, time, 1.4, 0.5, 0.5)
    spark(ctx, p, light, 1.9, 5.5, 0.5)
    // `spark` leaves the opacity of its halo behind, so the cross needs its own.
    ctx.globalAlpha = 0.7 * light
    stamp(ctx, sprites.cross(p.c), p.x, p.y, 12 * p.s)
  },
}

const light: Kind = {
  count: 24,
  shines: true,
  begin: () => ({
    vy: rand(-8, -18),
    vx: rand(-7, 7),
    s: rand(0.8, 2.2),
    a: 0.6,
    c: pick(['#FFF2C0', '#FFE0A0', '#FFD27A']),
  }),
  move: fly,
  draw: (ctx, p, time) => spark(ctx, p, twinkle(p, time, 1.2, 0.3, 0.4), 2, 6, 0.4),
}

/** Whatever else the layout of a page may name falls as white discs. */
const other: Kind = {
  count: 70,
  move(p, dt) {
    // Without a `begin`, `vy` stays 0 and the fall is 20 pixels a second.
    p.y += (p.vy || 20) * dt
  },
  draw(ctx, p) {
    ctx.globalAlpha = 0.6
    stamp(ctx, sprites.disc(p.c), p.x, p.y, 10 * p.s)
  },
}

/**
 * `satisfies` checks each record and yet keeps the exact names, from which `Weather` is made.
 */
const kinds = {
  ...{ rain, splash, spray, snow, petals, osmanthus, sand, bubbles, fog, mist, cloud },
  ...{ fireflies, ghostfire, embers, stars, galaxy, light },
  // A few of the same.
  bubble: { ...bubbles, count: 20 },
  ember: { ...embers, count: 22 },
  star: { ...stars, count: 22, isFar: false },
} satisfies { [name: string]: Kind }

export type Weather = keyof typeof kinds

const KINDS: Table<Kind> = table<Kind>(kinds)

/**
 * Never undefined, so callers may take the record apart at once.
 */
export const kindOf = (name: string): Kind => KINDS[name] ?? other
