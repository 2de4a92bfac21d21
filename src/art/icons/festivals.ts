/*
 * Builds the pictures of festival currencies as lists of shapes, ordered from back to front. Tones
 * made by `darker` and `lighter` follow the colour that the icon is asked for in, while fixed ones
 * such as the cream stay as they are. The mooncake's rim is worked out once on loading, the rest
 * at each call.
 */
import { shade } from '../../core'
import { PAL } from '../palette'
import { DYES, darker, lighter } from './colors'
import { cased, dashed, fill, line, solid, turned } from './glyph'
import { arc, around, beads, box, disc, rays } from './shapes'

/**
 * Twelve curves of 30 degrees each. They end at radius 16 and bend towards 19.4, so a bulge peaks
 * near 17.4. The last ends at 360 degrees, where the outline began.
 */
const scallops = Array.from({ length: 12 }, (_, n) => {
  const [bend, end] = [around(28, 30, 19.4, ((n + 0.5) * Math.PI) / 6), around(28, 30, 16, ((n + 1) * Math.PI) / 6)]
  return `Q${bend} ${end}`
})

/** What festivals are paid in. */
export const festivals = {
  mooncake: () => [
    solid(`M${around(28, 30, 16, 0)}${scallops.join('')}Z`),
    line(disc(28, 30, 10.5), 1.8, darker(0.42)),
    solid(disc(28, 30, 5.2), darker(0.2), 1.4),
    fill([disc(28, 17.5, 1.7), disc(40.5, 30, 1.7), disc(28, 42.5, 1.7), disc(15.5, 30, 1.7)], darker(0.5)),
    line(arc(28, 30, 12.6, -2.4, -1.2), 2.2, 'rgba(255,244,214,0.85)'),
  ],
  // The turn of 0 just moves the origin to (28, 30). Rays and sparks share the angle 0.35: change
  // both together.
  firework: () => [
    turned(28, 30, 0, [
      cased(rays(0, 0, 5.5, 15.5, 0.35), 3.4, 1.6),
      beads(0, 0, 17.1, 1.7, 0.35).map((spark) => fill(spark, lighter(0.25))),
      solid(disc(0, 0, 4.6), lighter(0.35), 1.6),
      fill(disc(-1.2, -1.2, 1.6), '#FFF3D8'),
      dashed(3, 3, line('M-17 19-6 8', 1.4, darker(0.25))),
    ]),
  ],
  candypouch: () => [
    solid('M28 19C39 22 43 33 41 40C39 46 17 46 15 40C13 33 17 22 28 19Z'),
    line('M21 21.5Q28 26 35 21.5', 1.6, PAL.ink),
    line('M22 31Q24 36 22 41M34 31Q32 36 34 41', 1.3, darker(0.35)),
    solid(disc(24.5, 16.5, 3.4), DYES.cream, 1.3, darker(0.35)),
    solid(disc(31.5, 15.5, 3), DYES.cream, 1.3, darker(0.35)),
    line('M20.5 15.2 17.5 13.6M35.2 14.6 38.2 13', 1.2, darker(0.2)),
    line(arc(26, 36, 9, -2.6, -1.7), 2, 'rgba(255,244,214,0.8)'),
  ],
  // The ribbon follows box and lid to cross both. Its knot needs `shade`, as `darker` would start
  // from the asked colour, not the cream.
  giftbox: () => [
    solid(box(14, 24, 28, 22)),
    solid(box(11.5, 16, 33, 9)),
    line('M13.5 25H42.5', 1.4, darker(0.35)),
    solid(box(25, 16, 6, 30), DYES.cream, 1.4),
    solid('M28 16C21 8 14 12 20 16.5ZM28 16C35 8 42 12 36 16.5Z', DYES.cream, 1.4),
    solid(disc(28, 15.5, 2.6), shade(DYES.cream, -0.12), 1.4),
  ],
}
