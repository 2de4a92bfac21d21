import { Battle } from '../../battle'
import { h } from '../parts/elements'

/** The character of an element. */
export function elementChar(element = ''): string {
  return Battle.ELEM_CHAR[element] ?? '?'
}

/** The character on a badge of its colour; nothing for those who have no element. */
export function elemBadge(element = 'none'): HTMLElement | null {
  const text = element === 'none' ? '' : Battle.ELEM_CHAR[element]
  return text ? h('span', { class: `elem-badge el-${element}`, text }) : null
}
