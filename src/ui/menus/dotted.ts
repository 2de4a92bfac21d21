import { h } from '../elements'

/** A line of a list, which hangs on its dot. */
export function dotted(text: string): HTMLElement {
  return h('p', { class: 'dotted' }, [h('span', { text: '● ' }), text])
}
