import { shade, table } from '../../core'
import { PAL } from '../palette'
import { gstar } from './motifs'
import type { IconFamily } from './painter'
import { type Pen, white } from './pen'

type Cut = (pen: Pen, col: string) => void

/** A gem with one lit facet. */
function faceted(outline: string, facet: string): Cut {
  return (pen, col) => {
    pen.path(outline).fill(col).ink(2)
    pen.path(facet).fill(white(0.45))
  }
}

/** A rounded gem with a glint. */
function polished(outline: string, x: number, y: number, r: number): Cut {
  return (pen, col) => {
    pen.path(outline).fill(col).ink(2)
    pen.circle(x, y, r).fill(white(0.5))
  }
}

// biome-ignore format: a table
const cuts = table<Cut>({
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
})

function ring(pen: Pen, col: string): void {
  pen.circle(28, 28, 12).cased(col, 13, 9.5)
  pen.arc(28, 28, 12, 1.1 * Math.PI, 1.6 * Math.PI).stroke(white(0.45), 2.6)
}

/** A wide bead with two threads of silk. */
function threaded(pen: Pen, col: string): void {
  pen.oval(28, 28, 19, 14).fill(col).ink(2)
  pen.path('M12 24Q28 30 44 24M12 32Q28 26 44 32').stroke(white(0.5), 1.4)
}

/** A round bead that holds waves. */
function bead(pen: Pen, col: string): void {
  pen.circle(28, 28, 19).fill(col).ink(2)
  pen.path('M13 26Q20 20 27 26Q34 32 43 26M15 34Q21 29 28 34Q35 39 41 34').stroke(PAL.blue, 1.8)
  pen.circle(22, 19, 3.4).fill(white(0.5))
}

export const gems = {
  /** The gem's id ends in its level. Each level is darker and has one more star. */
  gem(pen, col, id) {
    const cut = cuts[id.replace(/\d+$/, '')] ?? bead
    const level = Number(id.at(-1)) || 1
    cut(pen, level > 1 ? shade(col, -0.14 * (level - 1)) : col)
    if (level >= 2) gstar(pen, 45, 11, 4.5)
    if (level >= 3) gstar(pen, 37, 16, 3.5)
  },
} satisfies IconFamily
