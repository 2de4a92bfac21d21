import { button, h } from '../parts/elements'

/** What the lines below it are about. */
export function heading(text: string): HTMLElement {
  return h('div', { class: 'heading', text })
}

/** Does one thing. Nothing in the toolbox is ever disabled: what can't be done says why. */
export function line(text: string, act: () => void): HTMLElement {
  return button('btn big', text, act)
}
