/*
 * Paints what stands along a street: lamps, a flag, a well, a windmill, a stall and a gateway.
 * Arguments are first brought to a small set of values, then put into the key and used by the
 * painter, so that equal pictures can share one sprite. Helpers such as `paperLantern`, `produce`
 * and `awning` draw into the context of their caller and rely on its layout and on the moment at
 * which they are called.
 */
import { box, boxOutline, glow, inscription, lettering, line, oval, type Point, shape, stroke, tones } from '../../core'
import { contactShadow, spec } from '../light'
import { ball, inked, slab } from './carpentry'
import { obj, type Sprite } from './sprites'

type Ctx = CanvasRenderingContext2D

/** A red paper lantern on its post. */
export function lamp(): Sprite {
  return obj('lamp', 40, 80, (ctx) => {
    contactShadow(ctx, 20, 76, 14, 4.5)
    box(ctx, '#5A4028', 17, 30, 6, 48)
    box(ctx, 'rgba(255,255,255,0.14)', 17, 30, 2, 48)
    box(ctx, '#3A2A1A', 10, 74, 20, 5)
    box(ctx, '#4E3822', 10, 74, 20, 2)
    // The post starts at y = 30 and the lantern reaches down to 35, so the lantern must come later
    // to hide the top of the post.
    paperLantern(ctx)
    for (const y of [6, 30]) box(ctx, '#E9B84B', 8, y, 24, 4)
    box(ctx, '#C8922E', 8, 9, 24, 1)
    for (const i of [-1, 0, 1]) {
      // The outer ribs bow by 1.5 pixels away from the middle, and the middle one stays straight,
      // which makes the paper look round.
      line(ctx, 'rgba(140,40,24,0.55)', 1, [20 + 6 * i, 8], [20 + 7.5 * i, 20, 20 + 6 * i, 32])
    }
    for (let k = 0; k < 5; k++) box(ctx, '#E9B84B', 18, 34 + 3 * k, 4, 2)
    box(ctx, '#C8922E', 18, 46, 4, 1.6)
  })
}

function paperLantern(ctx: Ctx): void {
  // The bright spot sits 3 pixels above the middle. The outer circle of 17 is larger than the oval
  // of 13 by 15, so even the rim falls short of the darkest red.
  const light = glow(ctx, [20, 17, 2], [20, 20, 17], { 0: '#FFD98A', 0.45: '#F0703E', 1: '#C22C20' })
  oval(ctx, light, 20, 20, 13, 15)
  stroke(ctx, '#8E2018', 1.6)
  spec(ctx, 15, 13, 5.5, '#FFF3C8', 0.75)
}

/** A lantern that lights the way of ghosts. */
export function soulLamp(): Sprite {
  return obj('soulLamp', 44, 92, (ctx) => {
    box(ctx, '#3A2E22', 19, 28, 6, 60)
    box(ctx, '#241A12', 10, 84, 24, 6)
    box(ctx, '#4A3A2A', 19, 26, 16, 5)
    ball(ctx, '#7FE0C8', '#2E6A5A', 1.6, 22, 16, 13, 15)
    oval(ctx, 'rgba(190,255,240,0.9)', 22, 14, 7, 8)
    for (const y of [4, 30]) box(ctx, '#CFF7E8', 10, y, 24, 3)
    shape(ctx, '#BFF7E8', [22, 6], [19, 2, 22, -2], [25, 2, 22, 6])
  })
}

/** A flag with up to three characters, one below the other. It sways between frame 0 and any other. */
export function banner(color?: string, text?: string, frame = 0): Sprite {
  // `||` lets an empty string fall back as well as a missing one. The key is built from the
  // results, so a call without arguments shares its sprite with one that names the defaults.
  const cloth = color || '#C8352B'
  const letters = text || '酒'
  const swayed = Math.trunc(frame)
  return obj(`banner|${cloth}${letters}|${swayed}`, 44, 120, (ctx) => {
    // The edge at the pole keeps its x of 26. In the wind the free edge moves from 42 to 45 at its
    // top, and its lower corner rises from 84 to 80.
    const [sway, lift] = swayed ? [3, 4] : [0, 0]
    box(ctx, '#4A3C2C', 19, 10, 6, 108)
    const foot = 90 - 0.6 * lift
    inked(ctx, cloth, '#5A1E18', 1.6, [26, 14], [42 + sway, 20 + 0.4 * lift], [42 + 1.4 * sway, 84 - lift], [26, foot])
    box(ctx, 'rgba(0,0,0,0.16)', 36, 16 + 0.4 * lift, 3, 66 - lift)
    // A longer text stands as if all of it were there.
    const all = [...letters]
    // The height passed on is the middle of the column, and a step is 24. Five characters around
    // 52 would stand at 4, 28, 52, 76 and 100; the first three have their middle at 28, which is
    // 52 - 12 * 2.
    const shown = all.slice(0, 3)
    inscription(ctx, '#F3EAD6', 22, shown.join(''), 34, 52 - 0.3 * lift - 12 * (all.length - shown.length), 24)
  })
}

export function well(): Sprite {
  return obj('well', 56, 56, (ctx) => {
    contactShadow(ctx, 28, 50, 20, 6)
    ball(ctx, '#A5A29A', '#6B655D', 1.6, 28, 40, 19, 11)
    oval(ctx, '#2A3A46', 28, 38, 13, 7)
    line(ctx, '#6E4B2C', 4, [12, 36], [14, 12])
    line(ctx, '#6E4B2C', 4, [44, 36], [42, 12])
    line(ctx, '#6E4B2C', 3, [14, 12], [42, 12])
    // The roof goes last and covers the upper ends of the posts.
    inked(ctx, '#7C4A32', '#4E3020', 1.4, [8, 14], [48, 14], [40, 4], [16, 4])
  })
}

export function windmill(): Sprite {
  return obj('windmill', 58, 112, (ctx) => {
    inked(ctx, '#A9744A', '#6E4A2E', 1.4, [20, 108], [26, 40], [34, 40], [40, 108])
    box(ctx, '#6E4A2E', 24, 36, 12, 6)
    for (let k = 0; k < 4; k++) {
      // Gives a point by its distance from the hub and its turn from arm k. For k = 0 the sail has
      // its corners at (52, 38), about (44.9, 48.2), and (36, 38). The same turn on all four arms
      // sets the sails on the same side.
      const from = (distance: number, turn: number): Point => {
        const angle = (k * Math.PI) / 2 + turn
        return [30 + Math.cos(angle) * distance, 38 + Math.sin(angle) * distance]
      }
      line(ctx, '#8B5E3C', 3, [30, 38], from(22, 0))
      shape(ctx, 'rgba(240,230,200,0.85)', from(22, 0), from(18, 0.6), from(6, 0))
    }
    oval(ctx, '#5A3A22', 30, 38, 3)
  })
}

/** A market stall: 0 sells cloth, 1 what the fields yield. */
export function stall(v = 0): Sprite {
  // Fractions are dropped before the parity is taken: 2.9 counts as 0 and 3 as 1.
  const variant = Math.trunc(v) % 2
  return obj(`stall|${variant}`, 64, 58, (ctx) => {
    contactShadow(ctx, 32, 54, 20, 4.5)
    box(ctx, tones(ctx, [0, 34], [0, 44], { 0: '#B08A52', 1: '#8E6C3C' }), 8, 34, 48, 9)
    boxOutline(ctx, '#5E4822', 1.2, 8.5, 34.5, 47, 8)
    for (const x of [12, 52]) line(ctx, '#7E6438', 3, [x, 43], [x, 52])
    if (variant) produce(ctx)
    else boltsOfCloth(ctx)
    for (const x of [10, 51]) box(ctx, '#5E4822', x, 8, 3, 27)
    awning(ctx, variant ? ['#8E5A9E', '#6E4278'] : ['#B04A3A', '#8A3629'])
  })
}

function boltsOfCloth(ctx: Ctx): void {
  box(ctx, '#7A9EC0', 12, 28, 10, 6)
  box(ctx, '#C0708A', 23, 28, 10, 6)
  box(ctx, '#8FA045', 34, 28, 10, 6)
  box(ctx, 'rgba(255,255,255,0.2)', 12, 28, 32, 1.6)
}

function produce(ctx: Ctx): void {
  oval(ctx, '#E0B850', 16, 31, 4.4, 3)
  oval(ctx, '#C86A3A', 26, 31, 4.4, 3)
  oval(ctx, '#9E5A3A', 36, 31, 4.4, 3)
  for (const x of [13, 23, 33]) box(ctx, 'rgba(255,255,255,0.3)', x, 29, 2, 1)
}

/** A cloth with a scalloped edge. */
function awning(ctx: Ctx, [top, bottom]: readonly [string, string]): void {
  // A scallop hangs from y = 10 and is pulled towards 16, so its lowest point is at 13. The first
  // starts at the left corner, x = 6, and the six end at 12, 21 and so on up to 57.
  const scallops = Array.from({ length: 6 }, (_, k) => [9 + 9 * k, 16, 12 + 9 * k, 10] as const)
  shape(ctx, tones(ctx, [0, 4], [0, 14], { 0: top, 1: bottom }), [6, 10], ...scallops, [58, 4], [6, 4])
  stroke(ctx, '#4A3020', 1)
}

/** A gateway arch with its name on a board. */
export function pailou(sign?: string | null): Sprite {
  return obj(`pailou|${sign ?? ''}`, 110, 108, (ctx) => {
    contactShadow(ctx, 55, 102, 42, 6)
    for (const x of [14, 84]) pillar(ctx, x)
    inked(ctx, '#4A4A52', '#2E2E36', 1.8, [2, 20], [55, 2, 108, 20], [55, 30, 2, 20])
    box(ctx, '#38383F', 8, 20, 94, 5)
    box(ctx, 'rgba(255,255,255,0.14)', 8, 20, 94, 1.6)
    slab(ctx, '#22304A', '#C8A24A', 1.2, 38, 30, 34, 18, 3)
    // An empty sign gets the single character too, not a blank board.
    lettering(ctx, '#E9C84B', 12, sign || '坊', 55, 39.5)
    for (const x of [20, 70]) {
      box(ctx, '#8B3A2E', x, 40, 20, 42)
      box(ctx, 'rgba(0,0,0,0.25)', x + 4, 44, 12, 34)
      boxOutline(ctx, '#E9B84B', 1, x + 4, 44, 12, 34)
    }
  })
}

function pillar(ctx: Ctx, x: number): void {
  box(ctx, tones(ctx, [x, 0], [x + 10, 0], { 0: '#A64A38', 0.45: '#8B3A2E', 1: '#6E2A20' }), x, 18, 10, 82)
  box(ctx, '#5A4432', x - 2, 96, 14, 6)
  box(ctx, '#E9B84B', x + 3, 26, 1.6, 66)
}
