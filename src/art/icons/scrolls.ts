import { BRUSH_FACE } from '../../core'
import { DATA } from '../../data'
import { Art } from '../art'
import { PAL } from '../palette'
import { DYES, lighter, white } from './colors'
import { fill, type Glyph, line, lit, solid, text } from './glyph'
import { advancedBadge, knobs } from './motifs'
import { box, disc } from './shapes'

const sheet: Glyph = [
  solid(box(12, 13, 32, 30, 3), DYES.paper),
  fill([box(15, 16, 26, 2.6), box(15, 37.4, 26, 2.6)]),
  solid(box(9, 8, 38, 7, 3.5), DYES.rust, 1.8),
  solid(box(9, 41, 38, 7, 3.5), DYES.rust, 1.8),
  knobs(PAL.gold, 2.6, 1.2, [6.5, 11.5], [49.5, 11.5], [6.5, 44.5], [49.5, 44.5]),
]

const script = line('M18 22H38M18 28H38M18 34H38', 1.4, DYES.twig)

export const scrolls = {
  /** The scroll that teaches a skill shows its icon; any other one is written on. */
  scroll(id: string): Glyph {
    const skill = id.startsWith('mj_') ? DATA.SKILLS[id.slice(3)] : undefined
    if (!skill) return [sheet, script]
    const emblem: Glyph = (ctx) => ctx.drawImage(Art.skillIcon(skill.id), 15, 16, 26, 26)
    const advanced = skill.type === 'passive' && DATA.ITEMS[id]?.use?.mjKeep
    return [sheet, emblem, advanced ? advancedBadge(disc(43.5, 12, 6.5), 1.2, 43.5, 8) : []]
  },
  /** A disc with the first character of a skill. */
  skill: (id: string): Glyph => [
    // A text that names no colour would stop a gradient: `lighter(0)` makes it one.
    lit(disc(28, 26, 21), [28, 26, 2], [28, 26, 24], lighter(0.5), lighter(0)),
    line(disc(28, 26, 21), 2.2, PAL.ink),
    text([...id][0] ?? '技', 28, 27, `bold 22px ${BRUSH_FACE}`, white(0.85)),
  ],
}
