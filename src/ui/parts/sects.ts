import { rgba } from '../../core'
import type { SectDefinition } from '../../data/sects'
import { button, h } from './elements'
import './sects.css'

/** In which a sect is shown. */
export function sectLight({ color }: SectDefinition): string {
  return rgba(color.robe, 0.5)
}

/** One of the sects to choose from. */
export function sectCell(sect: SectDefinition, act: () => void): HTMLElement {
  const cell = button('sect-cell sect-light', [h('b', { text: sect.short }), h('span', { text: sect.role })], act)
  cell.style.setProperty('--sect', sectLight(sect))
  return cell
}
