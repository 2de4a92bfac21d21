import { UI } from '../ui'
import { button } from './elements'

/** A button with which something is given up, once the player has confirmed it. */
export function giveUp(label: string, question: () => string, abandon: () => void): HTMLElement {
  return button('btn danger', label, () => UI.confirm(question(), abandon, '放弃', { danger: true }))
}
