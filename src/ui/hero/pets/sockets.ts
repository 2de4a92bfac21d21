/*
 * Draws a pet's skills as a row of sockets, filled ones first and then empty ones up to the cap. A
 * filled socket opens that skill's details, the help button opens the book of all pet skills, and
 * an empty one does nothing.
 */
import { DATA } from '../../../data'
import { E } from '../../../rules'
import type { PetRecord } from '../../../rules/records'
import { button, h } from '../../parts/elements'
import { skillIcon } from '../../parts/icon'
import { UI } from '../../ui'
import { nameOf } from './skill-words'

/** What the pet has learnt, and the room that it has left. */
export function sockets({ skills }: PetRecord): HTMLElement {
  const help = button('socket-help reach', '?', () => UI.openSkillBook())
  // The button shows nothing but a question mark, so its purpose is given as a tooltip and to
  // screen readers.
  help.title = help.ariaLabel = '查看全部灵宠技能'
  // With a cap of 8, five skills would leave 3 empty sockets. A pet that has more skills than the
  // cap shows them all and gets 0 empty ones.
  const free = Math.max(0, E.PET_SKILL_CAP - skills.length)
  return h('div', {}, [
    h('div', { class: 'socket-head' }, [
      h('b', { text: `技能 ${skills.length}/${E.PET_SKILL_CAP}` }),
      h('span', { class: 'note', text: '点技能图标查看详情' }),
      help,
    ]),
    h('div', { class: 'sockets' }, [...skills.map(socket), ...Array.from({ length: free }, emptySocket)]),
  ])
}

function socket(id: string): HTMLElement {
  const skill = DATA.SKILLS[id]
  const isPassive = skill?.type === 'passive'
  const name = h('span', { text: `${nameOf(id)}${isPassive ? ' ·被' : ''}` })
  return button(isPassive ? 'socket passive' : 'socket', [skillIcon(id, 56), name], () => UI.openSkillDetail(id))
}

function emptySocket(): HTMLElement {
  return h('div', { class: 'socket empty' }, [h('b', { text: '+' }), h('span', { text: '空槽' })])
}
