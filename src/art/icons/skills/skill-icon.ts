import { baked, table } from '../../../core'
import { DATA } from '../../../data'
import type { SkillDefinition } from '../../../data/skills'
import { PAL } from '../../palette'
import { once } from '../../pictures'
import { commonGlyphs, effectGlyphs } from './effects'
import { firstSects } from './first-sects'
import { lastSects } from './last-sects'
import { faint, fill, type Glyph, type Layer, line, solid, stack } from './layers'
import { heroPassiveGlyphs, mechanismGlyphs } from './passives'
import { disc } from './shapes'

const SIZE = 56

const sectGlyphs = { ...firstSects, ...lastSects }
const glyphs = {
  skills: table<Glyph>({ ...sectGlyphs, ...commonGlyphs }),
  effects: table<Glyph>(effectGlyphs),
  passives: table<Glyph>({ ...mechanismGlyphs, ...heroPassiveGlyphs }),
}

/** The skills of sects that have a picture of their own. */
export const SKILL_ICON_PER_ID: ReadonlySet<string> = new Set(Object.keys(sectGlyphs))

/** By the skill's id alone: they are never painted anew. */
const masters = new Map<string, HTMLCanvasElement>()

/** The round icon of a skill, in an element that is the caller's: one element can stand in one place only. */
export function skillIcon(id?: string | null, size?: number): HTMLCanvasElement {
  const skill = id || 'atk'
  const master = once(masters, skill, () => painted(skill))
  const side = size || SIZE
  const copy = baked(side, side, (ctx) => ctx.drawImage(master, 0, 0, side, side))
  // Without a size of its own, the style sheet decides.
  if (side !== SIZE) copy.style.width = copy.style.height = `${side}px`
  return copy
}

function painted(id: string): HTMLCanvasElement {
  const skill = DATA.SKILLS[id]
  const passive = skill?.type === 'passive'
  const icon = stack(
    hollow,
    ring,
    ...(passive ? [dashes] : []),
    ...glyphOf(id, skill),
    ...(passive && skill.pvTier === 2 ? [advancedBadge] : []),
  )
  return baked(SIZE, SIZE, (ctx) => {
    ctx.lineJoin = 'round'
    ctx.lineCap = 'round'
    icon(ctx, skill?.color || PAL.gold)
  })
}

function glyphOf(id: string, skill?: SkillDefinition): Glyph {
  const glyph =
    skill?.type === 'passive'
      ? glyphs.passives[skill.pvMech ?? id]
      : (glyphs.skills[id] ?? glyphs.effects[skill ? skill.fx : 'slash'])
  return glyph ?? [fill(disc(28, 28, 10))]
}

const rim = disc(28, 28, 24)

/** The dark hollow in which every glyph lies. */
const hollow: Layer = (ctx) => {
  const bronze = ctx.createRadialGradient(26, 22, 3, 28, 28, 25)
  bronze.addColorStop(0, 'rgba(78,60,30,.96)')
  bronze.addColorStop(1, 'rgba(18,11,4,.96)')
  ctx.fillStyle = bronze
  ctx.fill(rim)
}

const ring = faint(0.9, line(rim, 2.2))

/** The second ring, which tells passives from what a hero casts. */
const dashes = faint(0.5, (ctx) => ctx.setLineDash([3, 3]), line(disc(28, 28, 26.5), 1.2))

const advancedBadge: Layer = (ctx, color) => {
  solid(disc(45, 12, 8), '#8A5A18', 1.4, '#FFE2A0')(ctx, color)
  ctx.fillStyle = '#FFE8B0'
  ctx.font = 'bold 10px sans-serif'
  ctx.textAlign = 'center'
  ctx.textBaseline = 'middle'
  ctx.fillText('高', 45, 12.5)
}
