/*
 * Builds small pictures as layers, listed from back to front on the icon's square of 56 units.
 * Each entry is a function, so its layers are made when it is called. Shapes without a colour take
 * the one the icon is painted in.
 */
import { PAL } from '../palette'
import { DYES, darker, lighter, white } from './colors'
import { fill, type Glyph, line, solid, turned } from './glyph'
import { box, disc, oval } from './shapes'

/** Single things that heroes are given or sent for, and the pet that they are for. */
export const sundries = {
  // Inside the turn, coordinates count from the icon's centre (28, 28), so the sheet runs from -18
  // to 18 across.
  letter: () => [
    turned(28, 28, 0.05, [
      solid(box(-18, -13, 36, 27, 2)),
      line('M-18-13 0 2 18-13', 1.6, darker(0.3)),
      solid(disc(0, 4, 4.4), PAL.red2, 1.2),
      line('M-2.4 4H2.4M0 1.6V6.4', 1.1, PAL.gold),
    ]),
  ],
  peach: () => [
    solid('M28 12Q14 12 12 28Q11 44 28 47Q45 44 44 28Q42 12 28 12Z'),
    line('M28 15Q26 30 28 44', 1.6, darker(0.25)),
    solid(oval(19, 10, 7, 3, -0.5), DYES.leaf, 1.2),
    solid(oval(37, 9, 7, 3, 0.45), DYES.leaf, 1.2),
    fill(oval(20, 24, 3.4, 6, 0.5), white(0.4)),
  ],
  // A jade vase with a drop of dew.
  dew: () => [
    solid('M22 12H34Q36 18 40 24Q45 32 40 40Q35 48 28 48Q21 48 16 40Q11 32 16 24Q20 18 22 12Z'),
    solid(box(21.5, 6, 13, 7, 2), DYES.cork, 1.5),
    fill(disc(28, 36, 6.5), white(0.75)),
    line('M24 37Q26 35 28 37Q30 39 32 37', 1.4, PAL.blue),
    fill(oval(18, 30, 2.4, 5, 0.35), white(0.4)),
  ],
  pet: () => [
    solid(oval(28, 34, 15, 13)),
    solid(oval(28, 20, 11, 10), lighter(0.15)),
    fill(oval(24, 19, 2, 2.6), PAL.ink),
    fill(oval(32, 19, 2, 2.6), PAL.ink),
  ],
  // A sheaf of grain.
  herb: () => [
    turned(28, 28, -0.12, [
      line('M-9 20-13-12M0 22V-16M9 20 13-12', 3, '#6A8A3A'),
      head(-13, -18),
      head(0, -22),
      head(13, -18),
      line('M-10 12Q0 16 10 12', 4, '#8A5F2A'),
    ]),
  ],
}

/** An ear of grain. */
function head(x: number, top: number): Glyph {
  const grains = [0, 1, 2].flatMap((row) => {
    // From row 0 to row 2 the pair closes in from 5 to 2.6 beside the stalk, while y drops by 11.
    const [out, y] = [5 - 1.2 * row, top + 5.5 * row]
    return [fill(oval(x - out, y, 4.2, 2.6)), fill(oval(x + out, y, 4.2, 2.6))]
  })
  // With `top` at -22 this grain reaches -27.8, just within the icon's edge at -28.
  return [grains, fill(oval(x, top - 3, 4.6, 2.8), lighter(0.25))]
}
