/*
 * Paints the effects of single skills in the same way as the families: each painter turns p and a
 * colour into one frame around the origin, mostly through the shared gestures. Some split p into
 * staggered clocks, so that cuts or darts set off one after another. Opacity is set before each
 * gesture that reads it, and is not put back here.
 */
import { arc, clamp, cut, disc, line, placed, shape } from '../../core'
import type { SignatureEffect } from '../../data/skill-effects'
import { around, blaze, droplets, type Effect, fadeFrom, hexagon, lightning } from './gestures'

/** The effects that belong to one skill of each sect. */
export const signatures: { [kind in SignatureEffect]: Effect } = {
  triple_slash(ctx, p, color) {
    for (let k = 0; k < 3; k++) {
      // Each cut has its own clock: it starts 0.18 after the one before and lasts 0.5. At p = 0.3
      // the three stand at 0.6, 0.24 and 0.
      const q = clamp((p - 0.18 * k) / 0.5, 0, 1)
      // A cut that has not begun must be skipped, since at q = 0 it would show at its strongest.
      if (q === 0) continue
      const middle = -1.1 + 0.5 * k
      ctx.globalAlpha = (1 - q) * 0.95
      cut(ctx, color, 8 * (1 - q) + 2, 44, middle - 0.6, middle + 0.6)
      cut(ctx, '#FFFFFF', 2.4, 44, middle - 0.45, middle + 0.1)
    }
  },

  dragonrain(ctx, p, color) {
    ctx.globalAlpha = 1 - p
    for (let d = 0; d < 4; d++) arc(ctx, color, 4, 0, 0, 8 + 50 * p + 10 * d, -0.4 + 0.2 * d, 1.2 + 0.2 * d)
    droplets(ctx, p, 10, 3 * p, 12 + 46 * p)
  },

  thunder_array(ctx, p, color) {
    ctx.globalAlpha = fadeFrom(0.5, p)
    // The constant assertion keeps grain and widths as pairs; plain arrays of numbers would not
    // fit the type that lightning asks for.
    const storm = { height: 110, joints: 6, sway: 18, grain: [9.1, 2.3], widths: [4, 9] } as const
    lightning(ctx, color, [-36, -18, 0, 18, 36], storm)
  },

  spring(ctx, p, color) {
    const r = 10 + 34 * p
    ctx.globalAlpha = 1 - 0.6 * p
    around(8, 1.4 * p, (cos, sin, i) => {
      disc(ctx, i % 2 ? '#FFE0A0' : color, cos * r * 0.7, -18 + sin * r * 0.4 + 40 * p, 4)
    })
    ctx.globalAlpha = 0.5 * (1 - p)
    arc(ctx, color, 3, 0, 0, 26 + 30 * p, 0, 2 * Math.PI)
  },

  /** A lotus that opens. */
  revive_lotus(ctx, p, color) {
    const r = 18 + 30 * p
    ctx.globalAlpha = 1 - p
    for (let i = 0; i < 8; i++) {
      // Every petal is drawn pointing up and turned by an eighth of a circle, so one path serves
      // all eight.
      placed(ctx, 0, 0, (i / 8) * 2 * Math.PI, () => {
        shape(ctx, i % 2 ? color : '#FFE0F0', [0, 0], [0.4 * r, -0.5 * r, 0, -r], [-0.4 * r, -0.5 * r, 0, 0])
      })
    }
    disc(ctx, '#FFF6C8', 0, 0, 6)
  },

  roar(ctx, p, color) {
    for (let r = 0; r < 4; r++) {
      ctx.globalAlpha = (1 - p) * (0.7 - 0.12 * r)
      for (const side of [0, Math.PI]) arc(ctx, color, 5 * (1 - p) + 1, 0, 0, 10 + 70 * p + 6 * r, side - 1, side + 1)
    }
  },

  inferno(ctx, p, color) {
    blaze(ctx, p, {
      size: 46 * (1 - 0.3 * p),
      rise: 14 * p,
      tones: ['rgba(255,240,180,0.95)', color],
      embers: 16,
      reach: 10 + 64 * p,
      lift: 30 * p,
      emberSize: 12 - 9 * p,
    })
  },

  soul_drain(ctx, p, color) {
    // The ring closes in, from 44 to nothing, so the motes are drawn to the centre instead of
    // flung out.
    const r = 44 * (1 - p)
    ctx.globalAlpha = 1 - p
    around(7, 2.4 * p, (cos, sin, i) => disc(ctx, i % 2 ? color : '#B07FE0', cos * r, sin * r * 0.7, 7 - 4 * p))
    disc(ctx, '#C8A0FF', 0, 0, 10 * (1 - 0.4 * p))
  },

  web(ctx, p, color) {
    const grown = 0.4 + 0.6 * p
    ctx.globalAlpha = 1 - p
    around(6, 0, (cos, sin) => line(ctx, color, 1.6, [0, 0], [cos * 50 * grown, sin * 50 * grown]))
    // The hexagons start at the same angle as the spokes and grow by the same factor, so their
    // corners stay on the threads.
    for (const r of [16, 32, 48]) hexagon(ctx, color, 1.6, r * grown)
  },

  sky_thunder(ctx, p, color) {
    ctx.globalAlpha = fadeFrom(0.5, p)
    // With a single bolt its index is 0, so the second grain has no influence on the shape.
    lightning(ctx, color, [0], { height: 130, joints: 8, sway: 22, grain: [7.7, 0], widths: [7, 14] })
  },

  /** The root that looks like a man, as it bursts with life. */
  ginseng(ctx, p, color) {
    const end = 30 + 18 * p
    const r = 24 + 26 * p
    ctx.globalAlpha = (1 - p) * 0.95
    disc(ctx, color, 0, 0, 16 + 14 * p)
    around(6, 0, (cos, sin) => line(ctx, '#FFE9A0', 4 * (1 - p) + 1, [0, 0], [cos * end, sin * end]))
    around(10, 2 * p, (cos, sin) => disc(ctx, '#FFF6C8', cos * r, sin * r, 3 - 1.5 * p))
  },

  darts(ctx, p, color) {
    around(12, 0, (cos, sin, i) => {
      // The darts leave 0.02 apart and fly for 0.7: the last, i = 11, starts at 0.22 and lands at
      // 0.92, before the effect ends.
      const q = clamp((p - 0.02 * i) / 0.7, 0, 1)
      if (q === 0) return
      const head = 60 * q
      ctx.globalAlpha = (1 - q) * 0.95
      line(ctx, color, 3, [cos * head, sin * head], [cos * (head - 8), sin * (head - 8)])
      disc(ctx, '#FFFFFF', cos * head, sin * head, 2.5)
    })
  },
}
