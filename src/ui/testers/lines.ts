import { button } from '../parts/elements'

/** Does one thing. Nothing in the toolbox is ever disabled: what can't be done says why. */
export function line(text: string, act: () => void): HTMLElement {
  return button('btn big', text, act)
}
