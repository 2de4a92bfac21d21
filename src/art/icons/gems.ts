/*
 * Builds the picture of a gem from its id as layers that `painted` later draws from back to front.
 * The id without its trailing digits picks a cut from a table, and its last character sets the
 * level, which decides the shade and the stars. Parts left without a colour of their own take the
 * colour the icon is asked for, while the white lights and blue waves stay fixed at each level.
 */
import { lateTable } from '../../core'
import { PAL } from '../palette'
import { darker, white } from './colors'
import { blunt, cased, fill, type Glyph, line, solid, tinted } from './glyph'
import { arc, disc, glint, oval } from './shapes'

/** A gem with one lit facet. */
const faceted = (outline: string, facet: string): Glyph => [solid(outline), fill(facet, white(0.45))]

/** A rounded gem with a glint. */
const polished = (outline: string, x: number, y: number, r: number): Glyph => [
  solid(outline),
  fill(disc(x, y, r), white(0.5)),
]

/**
 * The casing reaches (13 - 9.5) / 2 = 1.75 past the band on either side, which makes both dark
 * rims. The light runs clockwise from just above 9 o'clock to just past 12.
 */
const ring: Glyph = [
  cased(disc(28, 28, 12), 13, 9.5),
  blunt(line(arc(28, 28, 12, 1.1 * Math.PI, 1.6 * Math.PI), 2.6, white(0.45))),
]

/** A wide bead with two threads of silk. */
const threaded: Glyph = [solid(oval(28, 28, 19, 14)), line('M12 24Q28 30 44 24M12 32Q28 26 44 32', 1.4, white(0.5))]

/** A round bead that holds waves. */
const bead: Glyph = [
  solid(disc(28, 28, 19)),
  line('M13 26Q20 20 27 26Q34 32 43 26M15 34Q21 29 28 34Q35 39 41 34', 1.8, PAL.blue),
  fill(disc(22, 19, 3.4), white(0.5)),
]

// biome-ignore format: a table
const cuts = lateTable<Glyph>(() => ({
  g_yaogu:   faceted('M28 6 40 15V41L28 50 16 41V15Z',                                    'M28 6 40 15 28 24 16 15Z'),
  g_bengke:  faceted('M28 48 10 24Q10 8 28 8Q46 8 46 24Z',                                'M28 44 17 20 28 12Z'),
  g_lingzhi: faceted('M28 9 45 37H11Z',                                                   'M28 9 36 28H20Z'),
  g_guike:   faceted('M28 6 45 17V39L28 50 11 39V17Z',                                    'M28 6 45 17 28 27 11 17Z'),
  g_wapi:    faceted('M21 12H35Q44 12 44 21V35Q44 44 35 44H21Q12 44 12 35V21Q12 12 21 12Z', 'M20 12 28 22 36 12Z'),
  g_shoupi:  faceted('M28 10 46 28 28 46 10 28Z',                                         'M28 10 40 28H16Z'),
  g_hugu:    faceted('M28 6Q45 20 28 50Q11 20 28 6Z',                                     'M28 6 35 20 28 27Z'),
  g_shigu:   faceted('M28 6 46 20 39 46H17L10 20Z',                                       'M28 6 36 20H20Z'),
  g_shiyou:  faceted('M28 9 47 43H9Z',                                                    'M28 9 35 34H21Z'),
  g_huaban:  faceted('M28 8Q45 13 44 27Q43 43 28 46Q13 43 12 27Q11 13 28 8Z',             'M28 8 38 20 28 24 18 20Z'),
  g_xianlu:  polished('M28 7Q42 26 42 34A14 14 0 0 1 14 34Q14 26 28 7Z',                  23, 30, 4),
  g_shedan:  polished('M28 8Q36 22 40 36A12 12 0 0 1 16 36Q20 22 28 8Z',                  24, 34, 3.5),
  g_chifen:  polished('M28 46Q8 30 14 18Q20 8 28 18Q36 8 42 18Q48 30 28 46Z',             22, 20, 3.4),
  g_chongsi: ring,
  g_zhusi:   threaded,
}))

/** The golden star that marks a gem's level. */
function gstar(x: number, y: number, r: number): Glyph {
  // Both colours are fixed, so the star stays gold whatever colour the gem has.
  return solid(glint(x, y, r, 0.35 * r), PAL.gold, 1, PAL.gold2)
}

/**
 * `icon.ts` spreads this into its table of kinds, so the key `gem` must stay equal to the kind's
 * name.
 */
export const gems = {
  /** The gem's id ends in its level. Each level is darker and has one more star. */
  gem(id: string): Glyph {
    // `g_hugu3` gives the cut `g_hugu` at level 3: darkened by 0.14 * 2 = 0.28, under two stars.
    // An id without a final digit, or an empty one, counts as level 1, and an unknown cut becomes
    // the bead. The stars stand outside `tinted` and come last, so they lie on top; an empty list
    // draws nothing.
    const cut = cuts(id.replace(/\d+$/, '')) ?? bead
    const level = Number(id.at(-1)) || 1
    return [
      level > 1 ? tinted(darker(0.14 * (level - 1)), cut) : cut,
      level >= 2 ? gstar(45, 11, 4.5) : [],
      level >= 3 ? gstar(37, 16, 3.5) : [],
    ]
  },
}
