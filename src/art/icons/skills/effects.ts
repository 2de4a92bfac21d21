import type { EffectFamily } from '../../../data/skills'
import { DYES } from '../colors'
import { fill, type Glyph, line, solid, turned } from '../glyph'
import { arc, bulb, disc, oval, ripple, shield, star } from '../shapes'

/** What a skill shows that has no picture of its own. */
export const effectGlyphs: { [family in EffectFamily]: Glyph } = {
  // Three cuts.
  slash: [line('M13 36 37 12', 3), line('M19 43 43 19M30 46 44 32', 2)],
  // Three rakes.
  claw: line('M12 16Q24 26 20 44M26 12Q37 25 33 46M40 16Q48 28 45 42', 3.4),
  // A drop over a wave.
  water: [fill(bulb(8, [12, 24], [14, 32], 36)), line(ripple(12, 43, 5), 2.4)],
  // A whirlwind.
  wind: [line(arc(28, 28, 15, 0.6, 5.2), 3), line(['M28 28 40 20', arc(28, 28, 7, 2.5, 6.5)], 2.4)],
  thunder: fill('M32 6 18 28 27 28 22 48 40 22 30 22 38 6Z'),
  // A flame with a hot core.
  fire: [
    fill('M28 6C40 18 44 26 42 36C40 46 32 50 28 50C24 50 16 46 14 36C12 26 20 16 28 6Z'),
    fill(bulb(26, [5, 33], [5, 38], 43), DYES.ember),
  ],
  // A talisman.
  seal: turned(0, 0, 0.12, [
    solid('M18 8H38V48H18Z', DYES.paper, 2, DYES.rust),
    line('M23 18H33M28 14V30M22 36H34', 2, '#C03028'),
  ]),
  // A cross.
  heal: fill('M24 10H32V22H44V30H32V44H24V30H12V22H24Z'),
  // A shield.
  buff: [line(shield(28), 3), line('M28 16V40M19 24H37', 2.4)],
  // A ghost's flame with two eyes.
  dark: [
    fill('M28 8C38 20 42 30 36 42C33 48 23 48 20 42C14 30 18 20 28 8Z'),
    fill([oval(24, 30, 2, 3.4), oval(32, 30, 2, 3.4)], '#101010'),
  ],
  // Bubbles.
  poison: [line([arc(22, 20, 9), arc(36, 26, 6.5), arc(27, 38, 5)], 2.4), fill(disc(19, 17, 2.6))],
}

const { slash, claw, water, fire, thunder, poison, wind, dark, buff } = effectGlyphs

/** The skills that are common to all fighters. */
export const commonGlyphs: { [skill: string]: Glyph } = {
  atk: slash,
  bite: claw,
  waterjet: water,
  flame: fire,
  thunderbolt: thunder,
  venom: poison,
  gust: wind,
  soul: dark,
  defend: buff,
  // A roar that spreads.
  howl: line([arc(14, 28, 6, -1.1, 1.1), arc(12, 28, 13, -1, 1), arc(10, 28, 20, -0.9, 0.9)], 3),
  // A star that bursts.
  yanbao: [fill(star(28, 28, 20, 9)), fill(disc(28, 28, 5), DYES.ember)],
  // Three bolts strike the ground.
  leiyu: [line('M18 12 8 34 12 34 7 44M32 6 22 30 26 30 21 40M46 12 36 34 40 34 35 44', 2.4), line('M10 48H46', 3)],
}
