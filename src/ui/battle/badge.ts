import { Battle } from '../../battle'
import { h } from '../elements'

/** The character of an element. */
export function elementSign(element = ''): string {
  return Battle.ELEM_CHAR[element] ?? '?'
}

/** The sign of an element; nothing for those who have none. */
export function elemBadge(element = 'none'): HTMLElement | null {
  const text = element === 'none' ? '' : Battle.ELEM_CHAR[element]
  return text ? h('span', { class: `elem-badge el-${element}`, text }) : null
}
