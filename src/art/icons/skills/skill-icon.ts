import { baked, lateTable, once } from '../../../core'
import { DATA } from '../../../data'
import { PAL } from '../../palette'
import { dashed, faint, fill, type Glyph, line, lit, painted, SIZE } from '../glyph'
import { advancedBadge } from '../motifs'
import { arc, disc } from '../shapes'
import { commonGlyphs, effectGlyphs } from './effects'
import { firstSects } from './first-sects'
import { lastSects } from './last-sects'
import { heroPassiveGlyphs, mechanismGlyphs } from './passives'

const glyphs = {
  skill: lateTable<Glyph>(() => ({ ...firstSects(), ...lastSects(), ...commonGlyphs })),
  effect: lateTable<Glyph>(() => effectGlyphs),
  passive: lateTable<Glyph>(() => ({ ...mechanismGlyphs(), ...heroPassiveGlyphs() })),
}

/** The skills that have a picture of their own: all that the sects teach. */
export const SKILL_ICON_PER_ID: ReadonlySet<string> = new Set(Object.values(DATA.SECTS).flatMap(({ skills }) => skills))

/** By the skill's id alone: they are never painted anew. */
const masters = new Map<string, HTMLCanvasElement>()

/** The round icon of a skill, in an element that is the caller's: one element can stand in one place only. */
export function skillIcon(id?: string | null, size?: number): HTMLCanvasElement {
  const skill = id || 'atk'
  const master = once(masters, skill, () => painted(glyphOf(skill), DATA.SKILLS[skill]?.color || PAL.gold))
  const side = size || SIZE
  const copy = baked(side, side, (ctx) => ctx.drawImage(master, 0, 0, side, side))
  // Without a size of its own, the style sheet decides.
  if (side !== SIZE) copy.style.width = copy.style.height = `${side}px`
  return copy
}

/** A dark hollow in a ring. */
const hollow: Glyph = [
  lit(arc(28, 28, 24), [26, 22, 3], [28, 28, 25], 'rgba(78,60,30,.96)', 'rgba(18,11,4,.96)'),
  faint(0.9, line(arc(28, 28, 24), 2.2)),
]

/** The second ring, which tells passives from what a hero casts. */
const dashes = faint(0.5, dashed(3, 3, line(arc(28, 28, 26.5), 1.2)))

const dot = fill(disc(28, 28, 10))

function glyphOf(id: string): Glyph {
  const skill = DATA.SKILLS[id]
  if (skill?.type !== 'passive') return [hollow, glyphs.skill(id) ?? glyphs.effect(skill ? skill.fx : 'slash') ?? dot]
  const badge = skill.pvTier === 2 ? advancedBadge(arc(45, 12, 8), 1.4, 45, 10) : []
  return [hollow, dashes, glyphs.passive(skill.pvMech ?? id) ?? dot, badge]
}
