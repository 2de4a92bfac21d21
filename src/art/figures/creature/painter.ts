import { kept, placed } from '../../../core'
import { Art } from '../../art'
import { contactShadow } from '../../light'
import { TOK } from '../../tokens'
import { backLight, castLight } from '../lights'
import { aura } from './aura'
import { body, bodySheen, coat, occlusion } from './body'
import { ears, horns } from './ears'
import { eyes, mouth } from './face'
import { type Ctx, type Figure, figure } from './figure'
import { head, headSheen } from './head'
import { arms, drawLegs } from './limbs'
import { highestNod } from './neck'
import { feature, shell, spikes } from './ornaments'
import type { CreaturePose, CreatureSpec } from './spec'
import { tail } from './tails'
import { drawWings } from './wings'

/** Draws a creature with its feet at (x, y), `t` seconds into its breathing. */
export function creature(
  ctx: Ctx,
  x: number,
  y: number,
  spec: CreatureSpec,
  t = 0,
  scale = 1,
  boss = false,
  pose?: CreaturePose | null,
): void {
  placed(ctx, x, y, 0, () => {
    ctx.scale(scale, scale)
    drawCreatureBase(ctx, spec, t, boss, pose)
  })
}

/** Draws a creature with its feet at the origin. */
export function drawCreatureBase(ctx: Ctx, spec: CreatureSpec, t = 0, boss = false, pose?: CreaturePose | null): void {
  const it = figure(spec, t, boss, pose)
  kept(ctx, () => {
    ctx.lineJoin = 'round'
    ctx.lineCap = 'round'
    Art._sr = [-2 * it.bh, 0.6 * it.bh]
    try {
      layers(ctx, it)
    } finally {
      Art._sr = null
    }
  })
}

/** From the back to the front. */
function layers(ctx: Ctx, it: Figure): void {
  const { spec, t, boss, bw, bh, hr } = it
  // What lies on the ground stays there, whatever the creature does.
  contactShadow(ctx, 0, 1, (boss ? 0.62 : 0.55) * bw, 0.2 * bw, boss ? 0.28 : TOK.alpha.objectShadow)
  backLight(ctx, -0.5 * bh, 0.95 * bw, 1.1 * bh)
  strikePose(ctx, it)
  aura(ctx, it)
  drawWings(ctx, spec.wings, bw, bh, t, -1)
  tail(ctx, it)
  drawLegs(ctx, spec.legs, bw, bh, -1, t)
  kept(ctx, () => {
    breathe(ctx, it)
    body(ctx, it)
    bodySheen(ctx, it)
    coat(ctx, it)
    feature(ctx, it)
    occlusion(ctx, it)
    shell(ctx, it)
    spikes(ctx, it)
  })
  drawLegs(ctx, spec.legs, bw, bh, 1, t)
  arms(ctx, it)
  drawWings(ctx, spec.wings, bw, bh, t, 1)
  kept(ctx, () => {
    nod(ctx, it)
    ears(ctx, it)
    horns(ctx, it)
    head(ctx, it)
    headSheen(ctx, it)
    eyes(ctx, it)
    mouth(ctx, it)
    // The spell gathers over its head.
    castLight(ctx, 0, -1.25 * hr, 1.9 * hr, it.cast)
  })
}

/** Bobbing while it travels, trembling when hurt, drawn up by a spell, pressed down by defeat: all about the feet. */
function strikePose(ctx: Ctx, { t, bh, moving, cast, hurt, downed }: Figure): void {
  if (moving) ctx.translate(0, 1.6 * Math.sin(8.5 * t) * (1 - downed))
  ctx.rotate(0.05 * hurt * Math.sin(26 * t))
  ctx.scale(1 + 0.05 * hurt, 1 - 0.07 * hurt)
  ctx.scale(1 - 0.08 * cast, 1 + 0.14 * cast)
  ctx.translate(0, 0.1 * downed * bh)
  ctx.scale(1 + 0.16 * downed, 1 - 0.42 * downed)
}

/** By what share of its height the body sinks. */
const breathOf = ({ t }: Figure): number => 0.05 * Math.sin(2.1 * t)

function breathe(ctx: Ctx, it: Figure): void {
  const breath = breathOf(it)
  ctx.scale(1 + 0.2 * breath, 1 - breath)
}

/** To the centre of the head, which sinks in pain and rises for a spell, but not off the shoulders. */
function nod(ctx: Ctx, it: Figure): void {
  const { t, hr, hx, hy, cast, hurt, downed } = it
  const way = 0.8 * Math.sin(1.9 * t) + (0.55 * downed + 0.22 * hurt - 0.3 * cast) * hr
  ctx.translate(hx, hy + Math.max(way, highestNod(it, breathOf(it))))
}
