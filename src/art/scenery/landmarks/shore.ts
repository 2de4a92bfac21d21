/*
 * Paints boats, corals, a pearl and flowers, each as a sprite measured from the middle of its
 * foot. Boats and flowers use `rooted` and get no shadow, while corals and the pearl use
 * `erected`, which lays one down first. Steps of two numbers are points, and those of four add the
 * control point of a curve before its end. Corals draw their shapes from a seeded generator, so
 * the sequence of calls to `r` shapes the result.
 */
import { box, line, oval, type Step, seeded, shape } from '../../../core'
import { contactShadow } from '../../light'
import { ball, inked, within } from '../carpentry'
import type { Sprite } from '../sprites'
import { erected, rooted } from './site'

type Ctx = CanvasRenderingContext2D

/** A fishing boat under sail, or a covered boat ("wupeng") with a black canopy. */
export function boat(kind?: string): Sprite {
  return kind === 'wupeng' ? rooted('boat|wupeng', 128, 88, 2, coveredBoat) : rooted('boat', 128, 88, 2, fishingBoat)
}

function fishingBoat(ctx: Ctx): void {
  shape(ctx, '#5E3A1A', [-48, -26], [48, -26], [0, -8, -48, -26])
  inked(ctx, '#8B5E3C', '#5E3A1A', 2, [-56, -18], [0, 6, 56, -18], [48, -26], [0, -8, -48, -26])
  box(ctx, '#A2724A', -46, -26, 92, 6)
  box(ctx, '#5E3A1A', -2, -72, 4, 48)
  // The control point at x = 40 pulls the sail out to 22, halfway between it and the mast side at
  // 4.
  inked(ctx, '#F3EAD6', '#C9B998', 1.6, [4, -70], [40, -50, 4, -30])
  box(ctx, '#C8352B', -10, -72, 14, 8)
}

function coveredBoat(ctx: Ctx): void {
  shape(ctx, '#4E3018', [-50, -24], [50, -24], [0, -6, -50, -24])
  inked(ctx, '#8B5E3C', '#4E3018', 2, [-56, -16], [0, 8, 56, -16], [50, -24], [0, -6, -50, -24])
  box(ctx, '#A2724A', -46, -24, 92, 6)
  const canopy: Step[] = [
    [-30, -24],
    [0, -62, 30, -24],
  ]
  inked(ctx, '#33333A', '#16161A', 2, ...canopy)
  within(ctx, canopy, () => {
    // The ribs aim at -52, but the canopy is only 43 high in the middle, so they are drawn within
    // its outline.
    for (let r = -22; r <= 18; r += 8) line(ctx, '#4A4A52', 2, [r, -24], [0.6 * r, -52])
  })
  line(ctx, '#C8A24A', 1.6, ...canopy)
  line(ctx, '#8B5E3C', 3, [40, -22], [62, -30])
}

interface CoralColors {
  main: string
  light: string
  dark: string
}
const staghorn: CoralColors = { main: '#E8836B', light: '#F2A088', dark: '#C85A48' }
const cluster: CoralColors = { main: '#F0A0B8', light: '#F8C0D0', dark: '#D07890' }
const seaFan: CoralColors = { main: '#A06BD8', light: '#C090E8', dark: '#7E4FB0' }

export function coral(variant = 0): Sprite {
  const v = (variant | 0) % 3
  return erected(`coral|${v}`, 48, 56, 2, (ctx) => {
    // Has the same centre as the shadow from `erected` but is smaller, 13 by 4 against 19.2 by 8,
    // which darkens the ground close to the foot.
    contactShadow(ctx, 0, -1, 13, 4)
    // The seed depends only on the variant, so a variant keeps its shape. The two branching corals
    // differ in shape as well as colour.
    const r = seeded(9091 + 77 * v)
    if (v === 1) bubbles(ctx, r, cluster)
    else {
      branches(ctx, r, v === 2 ? seaFan : staghorn)
      oval(ctx, 'rgba(255,255,255,0.45)', -4, -30 - 3 * v, 1.6)
    }
  })
}

/** The order of the random draws is part of both pictures. */
function bubbles(ctx: Ctx, r: () => number, { main, light, dark }: CoralColors): void {
  // Takes three draws for each head, in the order x, y, size, before anything is painted.
  const heads = Array.from({ length: 6 }, () => ({ x: -14 + 28 * r(), y: -10 - 24 * r(), size: 4 + 4.5 * r() }))
  ctx.lineCap = 'round'
  // All stalks come before the first head, so that no stalk crosses one. The control point above
  // the foot makes each rise straight and then bend over.
  for (const { x, y } of heads) line(ctx, dark, 2.6, [0, -2], [0, y, x, y])
  for (const { x, y, size } of heads) {
    oval(ctx, main, x, y, size, 0.85 * size)
    oval(ctx, light, x - 0.25 * size, y - 0.3 * size, 0.55 * size, 0.5 * size)
  }
  for (let i = 0; i < 4; i++) oval(ctx, 'rgba(255,255,255,0.5)', -12 + 24 * r(), -14 - 22 * r(), 1.1)
}

function branches(ctx: Ctx, r: () => number, { main, light, dark }: CoralColors): void {
  ctx.lineCap = 'round'
  for (let b = 0; b < 4; b++) {
    const x = -13 + 8 * b + 3 * r()
    const top = -22 - 14 * r()
    const side = b % 2 ? 1 : -1
    line(ctx, main, 3.4, [x, -2], [x - 3, top + 12, x + 5 * side, top])
    // Keeps 0.5 to 0.8 pixels left of the branch, like light from that side. The end is 5 * side -
    // 0.5, written out for both sides.
    line(ctx, light, 1.6, [x - 0.8, -4], [x - 3.8, top + 12, x + (b % 2 ? 4.5 : -5.5), top - 0.8])
    line(ctx, dark, 2, [x + 5 * side, top], [x + 9 * side, top + 6 - 3 * r()])
    oval(ctx, light, x + 5 * side, top, 2.2)
  }
}

/** On its open shell. */
export function pearl(): Sprite {
  return erected('pearl', 48, 40, 2, (ctx) => {
    inked(ctx, '#F0E8D8', '#C9A0A0', 1.6, [-18, 0], [0, -22, 18, 0])
    // The ribs meet at -18, above the rim of the shell at -11. The pearl covers that point, as it
    // spans -21 to -7, so it must come after them.
    for (let i = 0; i < 5; i++) line(ctx, '#D8B0B0', 1.4, [-16 + 7 * i, 0], [0, -18])
    ball(ctx, '#FFFFFF', '#CFE0E8', 1.6, 0, -14, 7)
    oval(ctx, 'rgba(255,255,255,0.8)', -2, -16, 2.4)
  })
}

/** The red spider lilies that flower where the dead pass. */
export function redFlower(): Sprite {
  return rooted('redFlower', 40, 48, 2, (ctx) => {
    ctx.lineCap = 'round'
    // The stems end at 5 * s and -30, exactly where the flowers are placed below; move both
    // together.
    for (const s of [-1, 0, 1]) line(ctx, '#7A2A22', 2.2, [6 * s, 0], [10 * s, -16, 5 * s, -30])
    for (const f of [-1, 0, 1]) lily(ctx, 5 * f, -30)
  })
}

function lily(ctx: Ctx, x: number, y: number): void {
  // `lift` raises a point without changing its angle. Spreading two results into one step makes a
  // curve: the first is the control point, the second the end.
  const at = (angle: number, distance: number, lift = 0) =>
    [x + distance * Math.cos(angle), y + distance * Math.sin(angle) - lift] as const
  const petals = [0, 1, 2, 3, 4, 5].map((p) => (p * 6.283) / 6 - Math.PI / 2)
  for (const a of petals) line(ctx, '#E13829', 2.4, [x, y], [...at(a, 5, 2), ...at(a, 8)])
  for (const a of petals) oval(ctx, 'rgba(224,48,32,0.9)', ...at(a, 5), 2.4)
  // Stamens are turned by 0.3, about 17 degrees, so they fall between petals that stand 60 degrees
  // apart. The separate loops keep them above all petals.
  for (const a of petals) {
    const tip = at(a + 0.3, 6)
    line(ctx, '#F2D24A', 1.1, [x, y], [...at(a + 0.3, 4, 3), ...tip])
    oval(ctx, '#E8B43A', ...tip, 1.3)
  }
  oval(ctx, '#C82018', x, y, 2.6)
}
