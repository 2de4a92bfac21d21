import { h } from '../parts/elements'
import './menus.css'

export function line(text: string, style = ''): HTMLElement {
  return h('p', { class: style, text })
}

/** A line of a list, which hangs on its dot. */
export function dotted(text: string): HTMLElement {
  return h('p', { class: 'dotted' }, [h('span', { text: '● ' }), text])
}
