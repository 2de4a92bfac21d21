/*
 * Draws a creature's trunk and everything painted on it. A table holds the outlines in units of
 * the body, and bodyPath scales one of them to the figure and leaves it as the current path. The
 * base coat fills and inks that path, while sheen, coat and occlusion trace it again as a clip, so
 * their ovals may be larger than the body without spilling over its edge.
 */
import { glow, kept, rgba, shade, table } from '../../../core'
import { contactShadow, rimLight, softAO } from '../../light'
import { ellipseBez } from '../../shading'
import { TOK } from '../../tokens'
import { Brush, type Outline } from '../brush'
import { type Ctx, type Figure, SIDES } from './figure'
import { marking } from './markings'
import type { BodyShape, CreatureSpec } from './spec'

/**
 * Touches the ground at 0 and the top at -1. It has a name because it is also the fallback for
 * shapes that the table lacks.
 */
const ROUND: Outline = (body) => body.oval(0, -0.5, 0.5)

/** In units of the body, which stands on the ground and looks to the right. */
// biome-ignore format: tables
export const BODIES = table<Outline>({
  round:    ROUND,
  // The corner is measured in body widths, not heights: at a width of 26 it is about 10.9.
  tall:     (body) => body.box(-0.5, -1, 1, 1, 0.42),
  // Two bezier swings make the whole outline. The back arches to about 1.3 body heights, above the
  // nominal top at -1.
  snake:    (body) => body.outline(
    [0.5, -0.2],    [0.55, -1.5, -0.2, -1.7, -0.45, -0.6], [-0.6, 0.05, 0.2, 0.05, 0.5, -0.2]),
  // The first pair is the starting point, and each group of four is a control point and an end.
  // The last end repeats the start, so closing the path adds no straight edge.
  quad:     (body) => body.outline(
    [-0.48, -0.14], [-0.56, -0.84, -0.18, -0.86], [-0.04, -0.72, 0.12, -0.76],  [0.54, -0.82, 0.48, -0.3],
                    [0.42, -0.1, 0.24, -0.08],    [0, -0.18, -0.48, -0.14]),
  coil:     (body) => body.outline(
    [-0.5, -0.1],   [-0.58, -0.72, -0.14, -0.7],  [0.16, -0.68, 0.2, -0.34],    [0.22, -0.9, 0.46, -0.88],
                    [0.6, -0.5, 0.38, -0.24],     [0.1, -0.42, -0.06, -0.48],   [-0.38, -0.5, -0.5, -0.1]),
  avian:    (body) => body.outline(
    [-0.5, -0.44],  [-0.46, -1, 0.06, -1],        [0.5, -0.8, 0.4, -0.34],      [0.34, -0.2, 0.16, -0.28],
                    [0.2, -0.04, 0.04, -0.18],    [-0.16, -0.02, -0.2, -0.28],  [-0.36, -0.18, -0.5, -0.44]),
  insect:   (body) => body.outline(
    [-0.34, -0.86], [0, -1.02, 0.34, -0.86],
                    [0.4, -0.66, 0.3, -0.58],     [0.46, -0.5, 0.4, -0.36],     [0.28, -0.3, 0.36, -0.18],
                    [0, 0.04, -0.36, -0.18],
                    [-0.28, -0.3, -0.4, -0.36],   [-0.46, -0.5, -0.3, -0.58],   [-0.4, -0.66, -0.34, -0.86]),
  humanoid: (body) => body.outline(
    [-0.44, -0.12], [-0.5, -0.36, -0.26, -0.34],  [-0.44, -0.56, -0.46, -0.66], [-0.24, -0.98, 0.02, -0.96],
                    [0.28, -0.94, 0.46, -0.66],   [0.24, -0.56, 0.26, -0.34],   [0.5, -0.36, 0.44, -0.12],
                    [0, 0.08, -0.44, -0.12]),
  // Four lobes hang from the hem and end above 0, so this body hovers over the ground.
  float:    (body) => body.outline(
    [-0.5, -0.34],  [-0.44, -1, 0, -1],           [0.44, -1, 0.5, -0.34],       [0.4, -0.1, 0.22, -0.24],
                    [0.1, -0.04, 0, -0.24],       [-0.1, -0.04, -0.22, -0.24],  [-0.4, -0.1, -0.5, -0.34]),
} satisfies { [shape in BodyShape]: Outline })

/** Begins the path around the body: the same edge for its colour and for all that is painted on it. */
export function bodyPath(ctx: Ctx, body: CreatureSpec['body'], bw: number, bh: number): Brush {
  // A missing body or shape means round, and so does a shape that is not in the table.
  const outline = BODIES[body?.shape ?? 'round'] ?? ROUND
  return outline(new Brush(ctx, bw, bh))
}

export function body(ctx: Ctx, { spec, boss, bw, bh, bc }: Figure): void {
  const { light, rim, outline } = TOK
  const brush = bodyPath(ctx, spec.body, bw, bh).fill(bc, boss ? 'boss' : 'skin')
  // The offset points along the light from the centre of the body, at half its height; the rim
  // runs from there to the point opposite.
  const [x, y] = [0.5 * bw * light.dx, 0.5 * bw * light.dy]
  rimLight(ctx, rim.color, rim.w, 0.85 * rim.alpha, x, -0.5 * bh + y, -x, -0.5 * bh - y)
  // Strokes the path begun above, so nothing in between may start another one. The width is in
  // pixels and doesn't grow with the body.
  brush.ink(boss ? outline.major : 1.5)
}

/** The light on its back. */
export function bodySheen(ctx: Ctx, { spec, bw, bh, bc }: Figure): void {
  const bright = shade(bc, 0.55)
  kept(ctx, () => {
    bodyPath(ctx, spec.body, bw, bh)
    ctx.clip()
    ctx.globalCompositeOperation = 'lighter'
    const sheen = { 0: rgba(bright, 0.55), 1: rgba(bright, 0) }
    ctx.fillStyle = glow(ctx, [0, -0.92 * bh, 1], [0, -0.7 * bh, 0.55 * bw], sheen)
    // The ellipse reaches up to 1.18 body heights, so it is the clip that keeps the light on the
    // body.
    ellipseBez(ctx, 0, -0.68 * bh, 0.5 * bw, 0.5 * bh)
    ctx.fill()
  })
}

/** Belly and markings, and the heavy lower half of a boss: none of them crosses the edge of the body. */
export function coat(ctx: Ctx, it: Figure): void {
  const { spec, boss, bw, bh, bc } = it
  kept(ctx, () => {
    const brush = bodyPath(ctx, spec.body, bw, bh)
    ctx.clip()
    // The belly hangs 0.22 below the ground line and is cut off by the clip. An empty colour also
    // falls back to a lighter tone of the body.
    brush.oval(0, -0.14, 0.34, 0.36).fill(spec.body?.belly || shade(bc, 0.32))
    marking(ctx, it)
    if (boss) contactShadow(ctx, 0, -0.04 * bh, 0.52 * bw, 0.3 * bh)
  })
}

/** The soft dark where head, limbs and ground meet the body. */
export function occlusion(ctx: Ctx, { spec, boss, bw, bh, hr, hx, hy }: Figure): void {
  kept(ctx, () => {
    const brush = bodyPath(ctx, spec.body, bw, bh)
    ctx.clip()
    // Measured in head radii, so the shadow under the head follows wherever the head is placed.
    softAO(ctx, hx, hy + 0.62 * hr, 0.95 * hr, 0.46 * hr, 0.24)
    brush.shade(-0.42, -0.32, 0.14, 0.1, 0.2)
    for (const side of SIDES) brush.shade(0.34 * side, -0.16, 0.13, 0.09, 0.22)
    if (spec.arms) for (const side of SIDES) brush.shade(0.42 * side, -0.52, 0.12, 0.1, 0.2)
    // A boss is left out because coat has already darkened its lower half.
    if (!boss) brush.shade(0, -0.06, 0.44, 0.13, 0.16)
  })
}
