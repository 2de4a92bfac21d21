import { BRUSH_FACE, lateTable } from '../../core'
import { PAL } from '../palette'
import { darker, lighter, own, white } from './colors'
import { weapon } from './equipment'
import { dashed, fill, type Glyph, line, solid, text, turned, whorl } from './glyph'
import { knobs } from './motifs'
import { box, disc, star } from './shapes'

const buttons = lateTable<Glyph>(() => ({
  // A tied bundle.
  bag: [
    solid('M28 14C40 18 46 30 42 40C38 50 18 50 14 40C10 30 16 18 28 14Z'),
    line('M22 15Q28 21 34 15', 2.4, PAL.ink),
    line('M16 34H40', 2.2, PAL.gold2),
  ],
  book: [
    solid('M28 18Q18 12 10 16V42Q18 38 28 44Z'),
    solid('M28 18Q38 12 46 16V42Q38 38 28 44Z', darker(0.12)),
    line('M28 18V44', 2, PAL.ink),
  ],
  // Who plays, with his hair tied up.
  hero: [solid(disc(28, 11, 5.5)), solid('M10 47Q10 32 28 32Q46 32 46 47Z'), solid(disc(28, 23, 9.5), lighter(0.14))],
  more: [box(11, 11, 14, 14, 4), box(31, 11, 14, 14, 4), box(11, 31, 14, 14, 4), box(31, 31, 14, 14, 4)].map((tile) =>
    solid(tile, own, 1.6),
  ),
  // Festivals: the full moon with its osmanthus tree, over clouds.
  moon: [
    solid(disc(28, 27, 15)),
    fill([disc(22.5, 21.5, 4.2), disc(33, 31, 2.6)], white(0.5)),
    fill([disc(34, 20, 2.4), disc(24, 33, 1.9)], darker(0.32)),
    line('M12 44Q22 39 32 44M28 48Q38 43 46 48', 2.6, darker(0.5)),
  ],
  gear: [whorl(8, fill(box(11.6, -3.4, 6.8, 6.8, 1.6))), solid(disc(28, 28, 11)), fill(disc(28, 28, 5), PAL.ink)],
  medal: [
    fill('M20 10 27 26 17 34 13 14ZM36 10 29 26 39 34 43 14Z', PAL.red),
    solid(disc(28, 36, 11), PAL.gold),
    fill(star(28, 36, 6, 2.6), '#FFF3D6'),
  ],
  // Check-in: today's page of the calendar, ticked off.
  sign: [
    solid(box(10, 14, 36, 32, 4), PAL.cloud),
    fill(box(10, 14, 36, 9, 4)),
    fill(box(10, 19, 36, 4)),
    line('M18 10V18M38 10V18', 2.4, PAL.ink),
    line('M19 34 25 40 37 26', 3, '#4C9A5A'),
  ],
  gift: [
    solid(box(13, 26, 30, 19, 3)),
    solid(box(11, 18, 34, 8, 2.5), lighter(0.14)),
    solid(box(25, 19, 6, 26), PAL.gold2, 1.6),
    knobs(PAL.red, 4, 1.8, [23, 13.5], [33, 13.5]),
    solid(disc(28, 14.5, 2.6), PAL.gold2, 1.6),
  ],
}))

/** What stands on the buttons of the menus and on achievements. */
export const badges = {
  menu: (id: string): Glyph => buttons(id) ?? solid(disc(28, 28, 12)),
  // Where the treasure lies.
  map: () => [
    turned(28, 28, -0.08, [
      solid('M-21-15 21-17 23 15-19 17Z', own, 2.2, '#6A4E28'),
      fill('M21-17 23 15 6 16 8-16Z', lighter(0.22)),
      line('M0-16 1 16', 1.4, 'rgba(106,78,40,0.55)'),
      dashed(4, 3, line('M-13 9Q-4-2 2 3Q8 8 11-6', 2, '#7A5A2E')),
      fill(disc(-13, 9, 2.4), '#5A4020'),
      line('M8-10 15-2M15-10 8-2', 3, '#C03828'),
    ]),
  ],
  // Always steel: achievements not yet reached look the same.
  sword: () => weapon('w_sword_2'),
  flag: () => [
    line('M17 50V8', 3.4, '#6B4A2E'),
    solid(disc(17, 6.5, 3.4), PAL.gold, 1.4),
    solid('M20 10Q31 14 42 10Q45 18 42 27Q31 31 20 27Z'),
    line('M25 16H37M25 21H37', 1.4, darker(0.28)),
  ],
}

/** Stands in for a picture that nobody has painted, so that its absence shows. */
export const placeholder = (): Glyph => [
  line(disc(28, 28, 17), 2, PAL.ink),
  text('？', 28, 29, `bold 22px ${BRUSH_FACE}`, PAL.ink),
]
