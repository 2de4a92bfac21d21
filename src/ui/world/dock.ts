import { round } from '../../core'
import { World } from '../../world'
import type { InteractItem } from '../../world/reach'
import { button, h } from '../parts/elements'
import { UI } from '../ui'

/** How far above the hero's feet the lowest button ends. */
const ABOVE_FEET = 96

/** The buttons above the hero: one for each thing that can be done where he stands. */
export const actDock = h('div', { id: 'act-dock' })

let shown: InteractItem[] = []
let [left, top] = [Number.NaN, Number.NaN]

/** Follows the hero, in every frame. The buttons are made anew only when there is something else to do. */
export function updateDock(): void {
  const items = World.interactList()
  if (!areSame(items, shown)) {
    shown = items
    actDock.replaceChildren(...items.map(actButton))
  }
  // Who is being talked to offers no second talk.
  actDock.classList.toggle('on', items.length > 0 && !UI.isTalking())
  place(round(World.px - World.camX), round(World.py - World.camY - ABOVE_FEET))
}

function areSame(some: InteractItem[], others: InteractItem[]): boolean {
  if (some.length !== others.length) return false
  for (const [i, { id, label, kind }] of some.entries()) {
    const other = others[i]
    if (kind !== other?.kind || (id ?? label) !== (other.id ?? other.label)) return false
  }
  return true
}

/** What is done makes its own sound. */
function actButton(item: InteractItem): HTMLElement {
  return button(`act-btn reach ${item.kind}`, item.label, () => World.doInteract(item), '')
}

function place(x: number, y: number): void {
  if (x === left && y === top) return
  left = x
  top = y
  actDock.style.left = `${x}px`
  actDock.style.top = `${y}px`
}
