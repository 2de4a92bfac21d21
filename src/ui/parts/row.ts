import { button, h, press } from './elements'
import './row.css'

type Content = Parameters<typeof h>[2]

/** One thing of a list. */
export interface Row {
  icon?: HTMLElement
  name: Content
  /** What is told of it below its name. */
  text?: Content
  /** At its right end: a price, or what is still missing. */
  end?: Content
  /** Buttons at its right end. A tap on them doesn't reach the row. */
  actions?: HTMLElement[]
  /** Marks its state: `disabled` only dims it. */
  style?: string
  /** Answers a tap on the row, and makes its own sound. */
  act?(): void
}

/** A slip of paper with an icon, a name, a text and one thing to do. */
export function row({ icon, name, text, end, actions = [], style = '', act }: Row): HTMLElement {
  const content = [
    icon,
    h('div', { class: 'si-main spoken' }, [
      h('div', { class: 'si-name name' }, name),
      text ? h('div', { class: 'si-desc' }, text) : null,
    ]),
    end ? h('div', { class: 'si-cost' }, end) : null,
    ...actions,
  ]
  // A button can't hold others.
  if (act && actions.length === 0) return button(`row card ${style}`, content, act, '')
  const made = h('div', { class: `row card ${style}` }, content)
  // What it opens may have buttons where it lay.
  if (act) press(made, act, '', ['open', made, 'gone'])
  return made
}
