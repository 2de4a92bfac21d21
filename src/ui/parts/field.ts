import { type Attributes, h } from './elements'

/** A line to write in. Enter ends it, but for the one that only ends a word of an input method. */
export function field(attributes: Attributes, settle: () => void): HTMLInputElement {
  const made = h('input', { class: 'field', type: 'text', ...attributes })
  made.addEventListener('keydown', ({ key, isComposing, keyCode }) => {
    // Safari tells of that one when the word has ended. Only its code gives it away.
    if (key === 'Enter' && !isComposing && keyCode !== 229) settle()
  })
  return made
}
