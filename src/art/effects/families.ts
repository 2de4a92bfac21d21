/*
 * Paints one moment of each common kind of effect around the origin from the progress p alone, so
 * a frame needs nothing from the one before. fx merges these painters with the signatures, moves
 * the origin to the place of the strike and passes a colour, which some painters ignore for tints
 * of their own. They leave opacity and blending changed, and rely on fx to wrap each call in kept.
 */
import { arc, disc, ease, glow, line, oval, path, placed, shape, stroke } from '../../core'
import type { EffectFamily } from '../../data/skills'
import { fs } from '../shading'
import { around, blaze, droplets, type Effect, fadeFrom, hexagon, lightning } from './gestures'

/** What the elements look like when they strike, and `charge`, the power that a caster gathers. */
export const families: { [kind in EffectFamily | 'charge']: Effect } = {
  slash(ctx, p, color) {
    // The sweep runs from -0.9 to 1.1 radians and is over at p = 1 / 1.4, about 0.71, just as the
    // fade sets in at 0.7.
    const edge = -0.9 + 2 * ease.outCubic(Math.min(1, 1.4 * p))
    ctx.globalAlpha = fadeFrom(0.7, p)
    arc(ctx, color, 7, 0, 0, 40, edge - 0.7, edge)
    arc(ctx, '#FFFFFF', 2.6, 0, 0, 40, edge - 0.55, edge - 0.06)
    // Multiplied into the fade, so the flash weakens from the start: at p = 0.5 the blade is still
    // full, the flash at half.
    ctx.globalAlpha *= 1 - p
    ctx.globalCompositeOperation = 'lighter'
    disc(ctx, glow(ctx, [0, 0, 6], [0, 0, 50], { 0: 'rgba(255,255,255,0.35)', 1: 'rgba(255,255,255,0)' }), 0, 0, 50)
  },

  claw(ctx, p, color) {
    ctx.globalAlpha = fadeFrom(0.6, p)
    for (const x of [-12, 0, 12]) line(ctx, color, 4, [x - 34, -30], [x, 0, x + 30, -26])
    ctx.globalAlpha *= 0.6
    ctx.globalCompositeOperation = 'lighter'
    const warm = { 0: 'rgba(255,230,200,0.5)', 1: 'rgba(255,230,200,0)' }
    disc(ctx, glow(ctx, [0, -26, 4], [0, -26, 44], warm), 0, -26, 44)
  },

  fire(ctx, p) {
    blaze(ctx, p, {
      size: 36 * (1 - 0.3 * p),
      rise: 10 * p,
      tones: ['rgba(255,240,180,0.9)', 'rgba(255,140,40,0.7)'],
      embers: 11,
      reach: 10 + 52 * p,
      lift: 26 * p,
      emberSize: 11 - 8 * p,
    })
  },

  thunder(ctx, p, color) {
    // Set before the call, because lightning takes this opacity for its core and 0.4 of it for the
    // hem.
    ctx.globalAlpha = fadeFrom(0.5, p)
    lightning(ctx, color, [-22, 0, 22], { height: 120, joints: 7, sway: 26, grain: [12.9898, 3.1], widths: [5, 11] })
  },

  water(ctx, p, color) {
    ctx.globalAlpha = 1 - p
    for (let w = 0; w < 3; w++) arc(ctx, color, 4, 0, 0, 8 + 46 * p + 12 * w, 0, Math.PI * (1.2 - 0.2 * w))
    crest(ctx, p)
    droplets(ctx, p, 8, 2 * p, 10 + 40 * p)
  },

  /** A paper talisman that sinks onto its victim. */
  seal(ctx, p) {
    ctx.globalAlpha = fadeFrom(0.75, p)
    placed(ctx, 0, -60 + 40 * p, 0.08 * Math.sin(12 * p), () => {
      ctx.beginPath()
      ctx.rect(-14, -30, 28, 60)
      fs(ctx, '#F4E7C4', '#8A2A22', 2)
      line(ctx, '#C8352B', 3, [0, -26], [0, 26])
      for (const y of [-14, 0, 14]) line(ctx, '#C8352B', 3, [-8, y], [8, y])
    })
  },

  heal(ctx, p) {
    const r = 12 + 30 * p
    ctx.globalAlpha = 1 - 0.7 * p
    around(6, 1.6 * p, (cos, sin, i, angle) => {
      const y = -20 + sin * r * 0.4 + 34 * p
      oval(ctx, i % 2 ? '#FFD9E4' : '#FFF3C8', cos * r * 0.7, y, 6, 3.2, angle)
    })
    ctx.globalAlpha = 0.5 * (1 - p)
    arc(ctx, '#8FE3B0', 3, 0, 0, 26 + 26 * p, 0, 2 * Math.PI)
  },

  buff(ctx, p, color) {
    for (let b = 0; b < 3; b++) {
      // Three rings climb from 26 towards -34 and wrap round to the bottom: at p = 0.5 they lie at
      // -4, -24 and 16. They are faintest near the top, which softens the jump.
      const y = 26 - ((60 * p + 20 * b) % 60)
      ctx.globalAlpha = (1 - p) * (0.3 + 0.7 * (1 - Math.abs(y) / 40))
      path.ellipse(ctx, 0, y, 22, 7)
      stroke(ctx, color, 3.4)
    }
  },

  charge(ctx, p, color) {
    ctx.globalAlpha = 0.4 + 0.6 * p
    hexagon(ctx, color, 3, 28 + 16 * p, 3 * p)
    // The ring closes from 52 to 6 as it vanishes, while the hexagon reaches full opacity and
    // still stands at p = 1.
    ctx.globalAlpha = (1 - p) * 0.8
    arc(ctx, color, 2, 0, 0, 6 + 46 * (1 - p), 0, 2 * Math.PI)
  },

  poison(ctx, p) {
    ctx.globalAlpha = 1 - p
    for (let b = 0; b < 6; b++) {
      disc(ctx, b % 2 ? '#8FC24A' : '#5E9C32', 16 * Math.sin(6 * p + b), 6 - 40 * p - 6 * b, 5 - 3 * p)
    }
  },

  wind(ctx, p) {
    ctx.globalAlpha = 1 - p
    for (let s = 0; s < 4; s++) {
      const y = -30 + 18 * s
      line(ctx, '#DDF3FF', 3, [-46 + 12 * p, y], [0, y + 8 * Math.sin(10 * p + s), 46 - 12 * p, y])
    }
  },

  dark(ctx, p) {
    const r = 8 + 40 * p
    ctx.globalAlpha = 1 - p
    around(8, 3 * p, (cos, sin) => disc(ctx, 'rgba(60,20,80,0.8)', cos * r, sin * r * 0.7, 8 - 5 * p))
    disc(ctx, '#8A2AB0', 0, 0, 20 * (1 - 0.5 * p))
  },
}

/** The crest of a wave. */
function crest(ctx: GameContext, p: number): void {
  // The crest rises by 30 while the corners at y = 6 stay put, so the water grows taller.
  const wave = Array.from(
    { length: 13 },
    (_, w) => [-44 + (w * 88) / 12, 10 * Math.sin(0.9 * w + 6 * p) - 30 * p] as const,
  )
  shape(ctx, '#9FD8FF', [-44, 6], ...wave, [44, 6])
}
