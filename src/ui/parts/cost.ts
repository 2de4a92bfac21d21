import { fmt } from '../../core'
import { DATA } from '../../data'
import { E } from '../../rules'
import type { PlayerRecord } from '../../rules/records'
import { h } from './elements'

/** One part of a price, and whether the hero has it. */
export interface Cost {
  text: string
  isHeld: boolean
}

export function silverCost({ money }: PlayerRecord, amount: number): Cost {
  return { text: `${fmt(amount)} 两`, isHeld: money >= amount }
}

export function materialCost(p: PlayerRecord, id: string, n: number, name = DATA.itemName(id)): Cost {
  return { text: `${name}×${n}`, isHeld: E.bagCount(p, id) >= n }
}

/** The looks of the button that something is paid with: who has all of it finds it at once. */
export function payStyle(costs: Cost[]): string {
  return costs.every(({ isHeld }) => isHeld) ? 'btn primary' : 'btn'
}

/** A price in one line. What is missing stands out. */
export function costLine(costs: Cost[]): HTMLElement {
  const parts = costs.map(({ text, isHeld }) => h('span', { class: isHeld ? undefined : 'lack', text }))
  return h(
    'div',
    { class: 'costs' },
    parts.flatMap((part, i) => (i ? [' + ', part] : [part])),
  )
}

export function costChips(costs: Cost[]): HTMLElement {
  const chips = costs.map(({ text, isHeld }) => h('span', { class: `chip ${isHeld ? 'have' : 'lack'}`, text }))
  return h('div', { class: 'chips' }, chips)
}

/** Materials that something takes, each with whether any of it is held. */
export function materialChips(materials: { name: string; count: number }[]): HTMLElement {
  return costChips(
    materials.map(({ name, count }) => ({ text: `${name} ${count > 0 ? '✓' : '✗'}`, isHeld: count > 0 })),
  )
}
