import { Art } from '../../../art'
import { DATA } from '../../../data'
import { h } from '../../parts/elements'
import { openAbove } from '../../parts/layers'
import { effectWords, skillTags } from './skill-words'
import './skills.css'

/** Skills without a colour of their own have this one. */
const GOLD = '#FFD98A'

/** Explains a skill, above whatever is open. */
export function openSkillDetail(id: string): void {
  const skill = DATA.SKILLS[id]
  const name = skill?.name ?? id
  const isPassive = skill?.type === 'passive'
  const effects = skill ? effectWords(skill) : []
  openAbove(name, () => [
    h('div', { class: isPassive ? 'skill-portrait passive' : 'skill-portrait' }, Art.skillIcon(id)),
    h('div', { class: 'skill-name heading', style: `color: ${skill?.color || GOLD}`, text: name }),
    chips('chip', skillTags(skill)),
    effects.length > 0 ? chips('chip have', effects) : null,
    h('p', { class: 'skill-text spoken', text: skill?.desc || '——' }),
  ])
}

/** The name of a skill in its own colour, and whether it works by itself. */
export function skillName(id: string): HTMLElement {
  const { name = id, color = GOLD, type, pvTier } = DATA.SKILLS[id] ?? {}
  const kind = type !== 'passive' ? '' : pvTier === 2 ? ' ·被动·高级' : ' ·被动'
  return h('span', { style: `color: ${color}`, text: name + kind })
}

function chips(style: string, texts: string[]): HTMLElement {
  return h(
    'div',
    { class: 'chips skill-facts' },
    texts.map((text) => h('span', { class: style, text })),
  )
}
