import { DATA } from '../../data'
import { E } from '../../rules'
import type { PetRecord } from '../../rules/records'
import { button, h } from './elements'
import { portrait } from './portrait'
import './goods.css'
import './pet-card.css'

/** The qualities of goods that are as good as a pet of each grade. */
const QUALITIES: { [grade: string]: number } = { normal: 0, good: 1, rare: 3, best: 4 }

/** How well a pet grows, in the colour that goods of such a quality have. */
export function petGrade(pet: PetRecord): HTMLElement {
  const { label, cls } = E.petQuality(pet)
  return h('span', { class: `quality ${cls}`, style: `--quality: ${DATA.qColor(QUALITIES[cls])}`, text: label })
}

/** One of several pets to choose from, and what its place marks on it. */
export function petCard(
  pet: PetRecord,
  size: number,
  marks: (Node | false | undefined)[],
  style: string,
  act: () => void,
): HTMLElement {
  const content = [
    portrait(E.petArt(pet), size),
    h('div', { class: 'pet-name one-line', text: pet.name }),
    h('span', { class: 'note', text: `Lv.${pet.lv}` }),
    ...marks,
  ]
  return button(`pet-card card ${style}`, content, act)
}

/** Cards side by side. A finger moves them along. */
export function petStrip(cards: HTMLElement[]): HTMLElement {
  return h('div', { class: 'strip pet-strip' }, cards)
}
