import { button } from '../parts/elements'

/** Does one thing. Nothing in the toolbox is ever disabled: what can't be done says why. */
export function line(text: string, act: () => void): HTMLElement {
  // After the colon, a switch says how it stands.
  const [name = ''] = text.split('：')
  return button('btn big', text, act, 'click', [name, 'toolbox'])
}
