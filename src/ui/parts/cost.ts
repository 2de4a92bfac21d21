import { h } from './elements'

/** Materials that something takes, each with whether any of it is held. */
export function materialChips(materials: { name: string; count: number }[]): HTMLElement {
  const chips = materials.map(({ name, count }) =>
    h('span', { class: `chip ${count > 0 ? 'have' : 'lack'}`, text: `${name} ${count > 0 ? '✓' : '✗'}` }),
  )
  return h('div', { class: 'chips' }, chips)
}
