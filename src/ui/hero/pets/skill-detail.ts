/*
 * Shows one skill in a window of its own: icon, coloured name, tags, effects and description, with
 * the wording taken from the skill-words helpers.
 */
import { Art } from '../../../art'
import { DATA } from '../../../data'
import { h } from '../../parts/elements'
import { openAbove } from '../../parts/layers'
import { colorOf, effectWords, nameOf, skillTags } from './skill-words'
import './skills.css'

/** Explains a skill, above whatever is open. */
export function openSkillDetail(id: string): void {
  // The id may have no definition. The window opens all the same, with the id as its title, a dash
  // for the description and no effects.
  const skill = DATA.SKILLS[id]
  const isPassive = skill?.type === 'passive'
  // A skill without passive effects gives an empty list, and the row of effect chips is then left
  // out.
  const effects = skill ? effectWords(skill) : []
  openAbove(nameOf(id), () => [
    h('div', { class: isPassive ? 'skill-portrait passive' : 'skill-portrait' }, Art.skillIcon(id)),
    h('div', { class: 'skill-name heading', style: `color: ${colorOf(id)}`, text: nameOf(id) }),
    chips('chip', skillTags(skill)),
    effects.length > 0 ? chips('chip have', effects) : null,
    h('p', { class: 'skill-text spoken', text: skill?.desc || '——' }),
  ])
}

function chips(style: string, texts: string[]): HTMLElement {
  return h(
    'div',
    { class: 'chips skill-facts' },
    texts.map((text) => h('span', { class: style, text })),
  )
}
