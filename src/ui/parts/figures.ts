import { clamp } from '../../core'
import { h } from './elements'
import './figures.css'

/** Figures side by side, each below its name. */
export function tiles(figures: readonly (readonly [name: string, value: string | number])[], style = ''): HTMLElement {
  const made = figures.map(([name, value]) =>
    h('div', { class: 'tile' }, [h('span', { text: name }), h('b', { text: value })]),
  )
  return h('div', { class: `tiles ${style}` }, made)
}

/** A slim bar, filled to so many per cent. */
export function gauge(style: string, percent: number): HTMLElement {
  return h('div', { class: `gauge ${style}` }, h('div', { style: `width: ${clamp(percent, 0, 100)}%` }))
}
